import type {TrackerToggles} from '../deviceSession';

/** The newest day that the back end has counted. Everything is missing when it answered nothing. */
export interface LatestDayActivity {
  steps?: number;
  mvpa?: {mins: number; vigorousMins: number};
  lastSyncedAt?: string;
  forceRefreshDashboard?: boolean;
  /** Hours. */
  sleepDuration?: number;
  /** The tracker's own, as it came. */
  warning?: unknown;
}

/**
 * How a run is told to its caller, who keeps the tracker state. At most one of the endings is called;
 * none without an active tracker, and none for a Garmin whose authorisation holds.
 */
export interface SyncCallbacks {
  onFetchTrackerToggles: () => TrackerToggles;
  /** Twice in a run of Samsung Health. */
  onSyncStarted: () => void;
  /** The run waits for it. */
  onActivitiesDataUploaded?: () => unknown;

  onSyncCompleted: (latestDay: LatestDayActivity) => void;
  onGenericError: (error: unknown) => void;
  onTrackerNotFoundError: (error: unknown) => void;
  onBluetoothOffError: (error: unknown) => void;
  onLocationNotGrantedError: (error: unknown) => void;
  onIncompatibleTrackerError: () => void;
  onSamsungDeviceIdNotFoundError: () => void;
  onActxaDeviceIdMismatchError: () => void;
  onBluetoothConnectNotGrantedError: () => void;
  /** The retry asks the user for the permissions. It doesn't go on with the run. */
  onSamsungHealthPermissionError: (retry: () => Promise<void>) => void;
  onFitbitPermissionError: () => void;
  onPolarPermissionError: () => void;
  onHuaweiPermissionError: () => void;
  onGarminPermissionError: () => void;
}
