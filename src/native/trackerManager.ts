import {NativeEventEmitter, NativeModules} from 'react-native';

/** What a source has counted. The app hands it to the back end unread. */
export interface TrackerCounts {
  steps: unknown[];
  mvpas: unknown[];
  vigorousMvpas: unknown[];
  raw: unknown;
}

export interface SamsungHealthDevice {
  deviceId: string;
  model: string;
  manufacturer: string;
  customName: string;
}

/**
 * The phone's tracker manager: the agency's Bluetooth trackers and the phone's health platforms, one at a
 * time. A call that fails rejects with `{code, message}`.
 */
export interface TrackerManager {
  /** Model codes that this phone can read. */
  supportList?: readonly string[];
  /** Chooses the source, in place of the one before. */
  buildTracker(config: object): Promise<void>;
  /** Connects it. */
  setup(options: object): Promise<void>;
  /** Releases the source; never waited for. */
  teardownDevice(): void;
  getStepsAndMvpaData(from: 0): Promise<TrackerCounts>;
  /** A JSON text of sleep sessions. */
  getSleepData(from: 0): Promise<string>;
  isSleepDataProcessingCompleted(): Promise<boolean>;
  /** Marks the upload on the source; gives a JSON text. */
  setLastSyncedFlag(): Promise<string>;
  /** "UNKNOWN", or a JSON text with `batteryLevel` in percent and `isCharging`. */
  getBatteryLevel(): Promise<string>;
  getFirmwareVersion(): Promise<string>;
  /** Resolves when the tracker runs the new firmware; tells its progress by events. */
  updateFirmware(friendlyName: string, filePath: string): Promise<void>;
  getMacAddress(): Promise<string>;
  setTime(unixSeconds: number): Promise<void>;
  /** True when granted. */
  requestHealthKitPermission(withSleep: boolean): Promise<boolean>;
  requestActxaPermission(): Promise<boolean>;
  getAvailableDeviceList(): Promise<SamsungHealthDevice[]>;
  /** Looks for trackers whose friendly name begins so; tells them by events until it is stopped. */
  batchScanByModel(friendlyNamePrefix: string): Promise<void>;
  stopScan(): Promise<void>;
}

export interface TrackerEventPayloads {
  /** Percent. */
  FirmwareUpdateProgress: number;
  /** The friendly names found so far. */
  BatchScanResult: string[];
  BatchScanError: string;
}

export interface TrackerEvents {
  addListener<Name extends keyof TrackerEventPayloads>(
    name: Name,
    listener: (payload: TrackerEventPayloads[Name]) => void,
  ): {remove(): void};
}

const manager = NativeModules.KTLTrackerManager;

const absent = async (): Promise<never> => {
  throw Object.assign(new Error('This phone has no tracker manager'), {code: '0'});
};

export const KTLTrackerManager: TrackerManager = manager ?? {
  buildTracker: absent,
  setup: absent,
  teardownDevice: () => undefined,
  getStepsAndMvpaData: absent,
  getSleepData: absent,
  isSleepDataProcessingCompleted: absent,
  setLastSyncedFlag: absent,
  getBatteryLevel: absent,
  getFirmwareVersion: absent,
  updateFirmware: absent,
  getMacAddress: absent,
  setTime: absent,
  requestHealthKitPermission: absent,
  requestActxaPermission: absent,
  getAvailableDeviceList: absent,
  batchScanByModel: absent,
  stopScan: absent,
};

export const trackerEvents: TrackerEvents = {
  addListener: (name, listener) =>
    manager ? new NativeEventEmitter(manager).addListener(name, listener) : {remove: () => undefined},
};
