// The user's active tracker, as the back end returned it and the phone keeps it.
import {AsyncStorageUtils} from '../core/storage';
import {KTLTrackerManager} from '../native/trackerManager';
import type {TrackerFirmware} from './trackerApi';

export const TRACKER_STORAGE_KEYS = {
  ACTIVE_TRACKER: 'REGISTERED_ACTIVE_TRACKER',
  ACTIVE_TRACKER_HARDWARE_INFO: 'ACTIVE_TRACKER_HARDWARE_INFO',
} as const;

export interface ActiveTracker {
  deviceId: string;
  type?: string;
  name: string;
  model: string;
  displayInformation?: {name?: string};
}

/** What the last hardware check found. */
export interface TrackerHardwareInfo {
  currentVersion: string;
  /** There once a battery reading was taken. */
  battery?: unknown;
  updateAvailable?: boolean;
  /** What `updateAvailable` offers; the two are written together. */
  trackerFirmware?: TrackerFirmware;
  /** Milliseconds. */
  timestamp?: number;
}

export const readActiveTracker = () =>
  AsyncStorageUtils.getObject<ActiveTracker>(TRACKER_STORAGE_KEYS.ACTIVE_TRACKER);

export const readCachedHardwareInfo = () =>
  AsyncStorageUtils.getObject<TrackerHardwareInfo>(TRACKER_STORAGE_KEYS.ACTIVE_TRACKER_HARDWARE_INFO);

export async function updateCachedHardwareInfo(fields: Partial<TrackerHardwareInfo>): Promise<void> {
  const info = {...(await readCachedHardwareInfo()), ...fields, timestamp: Date.now()};
  await AsyncStorageUtils.setObject(TRACKER_STORAGE_KEYS.ACTIVE_TRACKER_HARDWARE_INFO, info);
}

/** Can this phone read the tracker? */
export const checkCompatibleTracker = ({model}: {model: string}): boolean =>
  !!KTLTrackerManager.supportList?.includes(model);
