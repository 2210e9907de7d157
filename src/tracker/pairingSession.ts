// Sessions with a source that isn't registered yet. `tearDownDevice` ends each.
import {AppConfig} from '../core/appConfig';
import {formatIsoWithOffset} from '../core/dates';
import {featureToggleNames} from '../core/featureToggles';
import {KTLRNLogger} from '../core/logger';
import {KTLTrackerManager, type SamsungHealthDevice} from '../native/trackerManager';
import {serverTimeUrl, type DeviceConfig} from './deviceConfig';
import {buildSetupParams, isSleepSwitchedOn, openSession, type DeviceSession} from './deviceSession';
import {TrackerModels} from './vocabulary';

/**
 * Builds first, then sets up, as the setup needs the built device. The session is returned open,
 * for the caller to go on with.
 */
export async function connectTracker(config: DeviceConfig): Promise<DeviceSession> {
  const session = openSession();
  await session.build(config);
  await session.use(() => KTLTrackerManager.setup({}));
  return session;
}

export async function getMacAddress(): Promise<string> {
  const address = await KTLTrackerManager.getMacAddress();
  KTLRNLogger.info('Brisko', `Mac Address: ${address}`);
  return address;
}

/** Takes Unix seconds. */
export async function setTime(unixSeconds: number): Promise<void> {
  // `Date.now()` gives milliseconds, so a caller has to divide by 1000 first: 1700000000000
  // becomes 1700000000.
  await KTLTrackerManager.setTime(unixSeconds);
  KTLRNLogger.info('Brisko', "The tracker's time is set");
}

export const requestHealthKitPermission = (): Promise<boolean> =>
  KTLTrackerManager.requestHealthKitPermission(isSleepSwitchedOn(TrackerModels.HEALTH_KIT));

/** Connects Samsung Health before any of its devices is registered. */
export async function setupSamsungHealth(isSleepOn: boolean): Promise<void> {
  // The caller's choice about sleep goes in as a toggle value of its own, under the name of the
  // feature toggle.
  const toggles = {[featureToggleNames.samsungHealthSleepTrackerToggle]: isSleepOn};
  const params = await buildSetupParams(TrackerModels.SAMSUNG_HEALTH, {toggles});
  // Used for both times below, so the source counts as registered and last synced at the very same
  // moment.
  const now = formatIsoWithOffset(Date.now());
  // Opened only after the parameters are ready: if building them fails, no session is left open.
  const session = openSession();
  await session.build({
    type: 'SamsungHealth',
    model: TrackerModels.SAMSUNG_HEALTH,
    name: 'dummyName',
    age: '30',
    uuid: '',
    lastSyncedAt: now,
    registeredAt: now,
    timeoutInSeconds: '60',
    serverTimeUrl: serverTimeUrl(),
    password: AppConfig.tempSamsungHealthTrackerPassword,
  });
  // Unlike `connectTracker`, this gives no session back, but leaves it open for what follows.
  await session.use(() => KTLTrackerManager.setup(params));
}

export async function getSamsungDeviceList(): Promise<SamsungHealthDevice[]> {
  const devices: unknown = await KTLTrackerManager.getAvailableDeviceList();
  // Anything but an array becomes an empty list, so callers can loop without a check. The entries
  // themselves are only cast, not examined.
  return Array.isArray(devices) ? (devices as SamsungHealthDevice[]) : [];
}
