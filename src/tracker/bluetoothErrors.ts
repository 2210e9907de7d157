// Remembers when Bluetooth failed within the last hour. Who fails often is offered help first.
import {AsyncStorageUtils} from '../core/storage';
import type {ActiveTracker} from './activeTracker';
import {bluetoothSyncErrors, TrackerType} from './vocabulary';

export const TRACKER_BLUETOOTH_ERROR_TIMES = 'TRACKER_BLUETOOTH_ERROR_TIMES';
const HOUR_MS = 3_600_000;
const MOST_ERRORS = 10;

/** Gives how many there are now. */
export async function logBluetoothError(time = Date.now()): Promise<number> {
  const stored = (await AsyncStorageUtils.getObject<number[]>(TRACKER_BLUETOOTH_ERROR_TIMES)) ?? [];
  const recent = stored.filter(earlier => earlier > time - HOUR_MS && earlier < time);
  const times = [...recent.slice(1 - MOST_ERRORS), time];
  await AsyncStorageUtils.setObject(TRACKER_BLUETOOTH_ERROR_TIMES, times);
  return times.length;
}

export const clearBluetoothErrorCount = (): Promise<void> =>
  AsyncStorageUtils.setObject(TRACKER_BLUETOOTH_ERROR_TIMES, []);

/** Counts a failed sync if the radio was to blame, and hands on the new count. */
export async function checkAndLogBluetoothError(
  code: string | undefined,
  tracker: Pick<ActiveTracker, 'type'> | null | undefined,
  setErrorCount: (count: number) => void,
): Promise<void> {
  if (tracker?.type !== TrackerType.MVL_TRACKER || !code || !bluetoothSyncErrors.includes(code)) return;
  setErrorCount(await logBluetoothError());
}
