// The shared words of everything that touches a step source. The values are what is stored and sent.

export const TrackerType = {
  /** One of the agency's own Bluetooth trackers. */
  MVL_TRACKER: 'MVLTracker',
  /** A fitness app or the phone's health platform. */
  FITNESS_APP: 'FitnessApp',
} as const;

export const TrackerModels = {
  RUDIV_FIT: 'RUDIV_FIT',
  RUDIV_FIT_2: 'RUDIV_FIT_2',
  RUDIV_FIT_3: 'RUDIV3',
  RUDIV_FIT_4: 'RUDIV4',
  ACTXA_TEMPO_2: '1810',
  ACTXA_TEMPO_3C: '1811',
  ACTXA_TEMPO_4C: '1963',
  ACTXA_TEMPO_5C: '2228',
  CAREEACH_HR: 'WP-809',
  GLIDE_HR: 'BX02',
  HEALTH_KIT: 'HealthKit',
  FITBIT: 'Fitbit',
  SAMSUNG_HEALTH: 'SamsungHealth',
  GARMIN: 'Garmin',
  ACTXA: 'Actxa',
  POLAR: 'Polar',
  HUAWEI_HEALTH: 'HuaweiHealth',
} as const;

/** The authorisation that a fitness app asks of its user before it gives sleep data. */
export const CommercialTrackerSleepScope: Readonly<Record<string, string>> = {
  [TrackerModels.FITBIT]: 'sleep',
};

export const TRACKER_STORAGE_KEYS = {
  ACTIVE_TRACKER: 'REGISTERED_ACTIVE_TRACKER',
  ACTIVE_TRACKER_HARDWARE_INFO: 'ACTIVE_TRACKER_HARDWARE_INFO',
  /** Whether the tracker has handed over its last night. */
  IS_LAST_SLEEP_SYNC_COMPLETE: 'IS_LAST_SLEEP_SYNC_COMPLETE',
} as const;

export const ACTIVITY_WIDGET_KEYS = {
  /** Written by home, as plain digits. */
  AGE: 'age',
} as const;

/** In the secure store: the id under which this phone's Apple Health is registered. */
export const APPLE_HEALTH_KEY = 'APPLE_HEALTH_KEY';

/** Text keys of a sync control's status line. */
export const SyncStatusText = {
  EMPTY: '',
  GENERIC_ERROR: 'Home-DailyProgress-Error-SthWentWrong',
  TRACKER_NOT_FOUND: 'Home-DailyProgress-Error-CannotFindTracker',
} as const;

/** Text keys of a sync button. */
export const SyncLinkButtonText = {
  NO_LAST_SYNC: 'Global-CTA-NoLastSync',
  TRY_AGAIN: 'Global-CTA-TryAgain',
  SYNC_AGAIN: 'Global-CTA-SyncAgain',
  SYNC_NOW: 'Global-CTA-SyncNow',
  SYNCING: 'Global-CTA-Syncing',
  SYNC_NEW_TRACKER_NOW: 'Global-CTA-SyncNew',
} as const;

/** How far the back end is with what was uploaded. */
export const SyncStatus = {
  FAILED: 'FAILED',
  PROCESSING: 'PROCESSING',
  SUCCESS: 'SUCCESS',
} as const;

/** The codes with which the phone's tracker manager fails. */
export const TRACKER_ERRORS = {
  UNKNOWN: '0',
  SCANNING_TIMEOUT: '1',
  PARAM_INVALID: '2',
  IS_SCANNING: '3',
  BLE_IS_OFF: '4',
  TRACKER_NOT_FOUND: '5',
  CONNECTING_FAILED: '6',
  INVALID_CHARACTERISTIC: '7',
  WRITE_FAILED: '8',
  READ_FAILED: '9',
  PARSE_FAILED: '10',
  AMBIGUOUS_ID: '11',
  SERVER_TIME_NOT_AVAILABLE: '12',
  HEALTHKIT_NOT_AVAILABLE: '13',
  PERMISSION_NOT_GRANTED: '14',
  OPERATION_TIMED_OUT: '15',
  LOCATION_NOT_GRANTED: '16',
  INCOMPATIBLE_TRACKER: '17',
  SAMSUNG_HEALTH_NOT_AVAILABLE: '18',
  SAMSUNG_HEALTH_PERMISSIONS_NOT_GRANTED: '19',
  SAMSUNG_DEVICE_ID_NOT_FOUND: '21',
  ACTXA_DEVICE_ID_MISMATCH: '22',
  ACTXA_ACCOUNT_HAS_NO_DEVICE: '23',
  BLUETOOTH_CONNECT_PERMISSION_NOT_GRANTED: '106',
} as const;

/** Failures of the radio itself: several within an hour mean that the user needs help. */
export const bluetoothSyncErrors: readonly string[] = [
  TRACKER_ERRORS.SCANNING_TIMEOUT,
  TRACKER_ERRORS.TRACKER_NOT_FOUND,
  TRACKER_ERRORS.CONNECTING_FAILED,
  TRACKER_ERRORS.INVALID_CHARACTERISTIC,
  TRACKER_ERRORS.WRITE_FAILED,
  TRACKER_ERRORS.READ_FAILED,
  TRACKER_ERRORS.PARSE_FAILED,
  TRACKER_ERRORS.AMBIGUOUS_ID,
  TRACKER_ERRORS.OPERATION_TIMED_OUT,
];

/** What the back end says when a fitness app's authorisation has ended. */
export const COMMERCIAL_TRACKER_ERROR = {
  FITBIT_INVALID_TOKEN: 'Invalid token',
  FITBIT_REQUEST_LIMIT: 'Request limit',
  POLAR_INVALID_TOKEN: 'User needs to get a new polar token',
  GARMIN_INVALID_TOKEN: 'User needs to get a new garmin token',
  HUAWEI_INVALID_TOKEN: 'User needs to get a new huawei token',
} as const;

export enum TrackerFirmwareStatus {
  /** A newer firmware exists. */
  Ok = 'Ok',
  NoUpdateAvailable = 'NoUpdateAvailable',
  AlreadyOnLatest = 'AlreadyOnLatest',
}

export enum SleepType {
  CLASSIC = 'CLASSIC',
  STAGE = 'STAGE',
  HEALTHKIT = 'HEALTHKIT',
  UNKNOWN = 'UNKNOWN',
}

/** "S" and "C" tell the awake of the two kinds of sleep record apart. */
export enum SleepStageCategory {
  SAWAKE = 'SAWAKE',
  LIGHT = 'LIGHT',
  REM = 'REM',
  DEEP = 'DEEP',
  CAWAKE = 'CAWAKE',
  RESTLESS = 'RESTLESS',
  ASLEEP = 'ASLEEP',
  UNKNOWN = 'UNKNOWN',
}

/** This phone's tracker manager can't read the user's tracker. */
export class IncompatibleTrackerError extends Error {
  constructor(message = 'Incompatible Tracker') {
    super(message);
  }
}

export class TrackerDataMigrationError extends Error {
  constructor(message = 'Tracker name or model is missing') {
    super(message);
  }
}

export class Timer {
  readonly startTimestamp = Date.now();

  get elapsedTimeInMilliseconds(): number {
    return Date.now() - this.startTimestamp;
  }
}
