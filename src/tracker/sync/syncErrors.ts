import {IncompatibleTrackerError, TRACKER_ERRORS} from '../vocabulary';
import type {SyncCallbacks} from './syncTypes';

/** Of a failure of the tracker manager; every other failure has none. */
export const codeOf = (error: unknown): string | undefined =>
  (error as {code?: string} | null | undefined)?.code;

export const isTrackerNotFoundError = (code?: string): boolean =>
  code === TRACKER_ERRORS.TRACKER_NOT_FOUND || code === TRACKER_ERRORS.SCANNING_TIMEOUT;

/** Ends a run of a source on the phone in the one callback that fits the failure. */
export function dispatchSyncError(error: unknown, callbacks: SyncCallbacks): void {
  const code = codeOf(error);
  if (error instanceof IncompatibleTrackerError) return callbacks.onIncompatibleTrackerError();
  if (isTrackerNotFoundError(code)) return callbacks.onTrackerNotFoundError(error);
  switch (code) {
    case TRACKER_ERRORS.BLE_IS_OFF:
      return callbacks.onBluetoothOffError(error);
    case TRACKER_ERRORS.LOCATION_NOT_GRANTED:
      return callbacks.onLocationNotGrantedError(error);
    case TRACKER_ERRORS.SAMSUNG_DEVICE_ID_NOT_FOUND:
      return callbacks.onSamsungDeviceIdNotFoundError();
    case TRACKER_ERRORS.ACTXA_DEVICE_ID_MISMATCH:
      return callbacks.onActxaDeviceIdMismatchError();
    case TRACKER_ERRORS.BLUETOOTH_CONNECT_PERMISSION_NOT_GRANTED:
      return callbacks.onBluetoothConnectNotGrantedError();
    default:
      return callbacks.onGenericError(error);
  }
}
