// The user's step source, as the back end returned it and the phone keeps it, and what the phone has
// learnt of its hardware. Both stay at a log-out and go when somebody else logs in.
import {AsyncStorageUtils} from '../core/storage';
import {KTLTrackerManager} from '../native/trackerManager';
import type {TrackerFirmware} from './trackerApi';
import {TRACKER_STORAGE_KEYS, TrackerModels} from './vocabulary';

export interface ActiveTracker {
  deviceId: string;
  /** One of `TrackerType`. */
  type?: string;
  /** The Bluetooth friendly name of the agency's trackers, else the app's name. */
  name: string;
  /** One of `TrackerModels`. */
  model: string;
  registeredAt?: string;
  /** Missing before the first sync. */
  lastSyncedAt?: string;
  /** Above 0 when another tracker was registered before this one. */
  deviceIndex?: number;
  displayInformation?: {name: string};
  /** What a fitness app's user has allowed. */
  grantedScopes?: string[];
  warrantyDate?: string;
  /** "ERROR" when the back end has none to give. */
  nextEligibleCollectionDate?: string;
  isSleepSupported?: boolean;
}

/** What the last hardware check found. */
export interface TrackerHardwareInfo {
  currentVersion: string;
  /** There once a battery reading was taken. */
  battery?: TrackerBattery;
  updateAvailable?: boolean;
  /** What `updateAvailable` offers; the two are written together. */
  trackerFirmware?: TrackerFirmware;
  /** Milliseconds. */
  timestamp?: number;
}

export interface TrackerBattery {
  /** Percent. */
  batteryLevel: number;
  isCharging: boolean;
}

const {getObject, getText, setObject} = AsyncStorageUtils;
const {ACTIVE_TRACKER, ACTIVE_TRACKER_HARDWARE_INFO} = TRACKER_STORAGE_KEYS;

/** The device whose firmware and battery are stored. */
const HARDWARE_INFO_DEVICE_ID = 'ACTIVE_TRACKER_HARDWARE_INFO_DEVICE_ID';

export const readActiveTracker = () => getObject<ActiveTracker>(ACTIVE_TRACKER);

export const storeActiveTracker = (tracker: ActiveTracker) => setObject(ACTIVE_TRACKER, tracker);

type Source = Pick<ActiveTracker, 'deviceId' | 'model'>;

// A new phone registers its Apple Health under a new id; for its user it is still the same source.
export const isSameTracker = (a: Source, b: Source): boolean =>
  String(a.deviceId) === String(b.deviceId) ||
  (a.model === TrackerModels.HEALTH_KIT && b.model === TrackerModels.HEALTH_KIT);

/** After a sync. The user may have changed to another tracker meanwhile, which then stays as it is. */
export async function rememberLastSync(synced: ActiveTracker, lastSyncedAt?: string): Promise<void> {
  const stored = await readActiveTracker();
  if (lastSyncedAt && stored && isSameTracker(stored, synced))
    await storeActiveTracker({...stored, lastSyncedAt});
}

/** Nothing for a tracker that was never checked: what another one said isn't true of this one. */
export async function readCachedHardwareInfo(): Promise<TrackerHardwareInfo | null> {
  const info = await getObject<TrackerHardwareInfo>(ACTIVE_TRACKER_HARDWARE_INFO);
  const tracker = await readActiveTracker();
  if (!info || !tracker) return null;
  const checkedDevice = await getText(HARDWARE_INFO_DEVICE_ID);
  // Earlier versions of the app kept no device beside the record.
  if (!checkedDevice) await setObject(HARDWARE_INFO_DEVICE_ID, String(tracker.deviceId));
  return !checkedDevice || checkedDevice === String(tracker.deviceId) ? info : null;
}

/** Replaces everything that was known. */
export async function storeHardwareInfo(
  {deviceId}: Pick<ActiveTracker, 'deviceId'>,
  info: Partial<TrackerHardwareInfo>,
): Promise<TrackerHardwareInfo> {
  const stamped = {...info, timestamp: Date.now()} as TrackerHardwareInfo;
  await setObject(HARDWARE_INFO_DEVICE_ID, String(deviceId));
  await setObject(ACTIVE_TRACKER_HARDWARE_INFO, stamped);
  return stamped;
}

/** Changes these fields only. They are lost when their tracker is no longer the active one. */
export async function updateCachedHardwareInfo(
  fields: Partial<TrackerHardwareInfo>,
  of?: Pick<ActiveTracker, 'deviceId'>,
): Promise<void> {
  const tracker = await readActiveTracker();
  if (!tracker || (of && String(of.deviceId) !== String(tracker.deviceId))) return;
  await storeHardwareInfo(tracker, {...(await readCachedHardwareInfo()), ...fields});
}

/** Can this phone read the tracker? */
export const checkCompatibleTracker = ({model}: {model: string}): boolean =>
  !!KTLTrackerManager.supportList?.includes(model);
