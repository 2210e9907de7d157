// The tracker's battery and firmware: whether an update can be offered.
import {AnalyticsEvents, logAnalyticsEvent} from '../core/analytics';
import {KTLRNLogger} from '../core/logger';
import {deviceInfoService} from '../api/deviceInfoService';
import {KTLTrackerManager} from '../native/trackerManager';
import {
  readActiveTracker,
  readCachedHardwareInfo,
  storeHardwareInfo,
  type ActiveTracker,
  type TrackerBattery,
  type TrackerHardwareInfo,
} from './activeTracker';
import {
  checkTrackerFirmware,
  DELAY_FOR_TRACKER_TO_BE_READY_FOR_BLE_SCAN,
  openSession,
  setupTracker,
  type DeviceSession,
} from './deviceSession';
import {reportTrackerError} from './sync/syncRun';
import {Timer, TrackerFirmwareStatus} from './vocabulary';

/**
 * Every field is optional because each outcome fills a different part. A failure gives
 * `updateAvailable: false` with `error`, no update gives `updateAvailable: false` with
 * `currentVersion`, and an update brings the battery and firmware too. `error` must stay out of
 * what is stored, so `getTrackerHardwareInfo` takes it off first.
 */
export type HardwareCheck = Partial<Omit<TrackerHardwareInfo, 'timestamp'>> & {error?: unknown};

const info = (line: string) => KTLRNLogger.info('Brisko', line);
const error = (line: string) => KTLRNLogger.error('Brisko', line);
const unableToFetchBattery = ({model}: ActiveTracker) =>
  `Unable to fetch the battery level for tracker: ${model}`;

/** Undefined when the tracker doesn't know. */
async function readBattery(session: DeviceSession): Promise<TrackerBattery | undefined> {
  const text = await session.use(() => KTLTrackerManager.getBatteryLevel());
  info(`Retrieved tracker battery level is : ${text}`);
  // This test has to come before the parsing, because the bare word isn't JSON and `JSON.parse`
  // would throw on it. A text like {"batteryLevel":80,"isCharging":false} goes on and gives level
  // 80, not charging.
  if (text === 'UNKNOWN') return undefined;
  const {batteryLevel, isCharging} = JSON.parse(text) as TrackerBattery;
  // Builds a new object, so that further fields in the tracker's text don't reach the result.
  return {batteryLevel, isCharging};
}

/** Never fails: a failure is part of the result. */
export async function checkTrackerFirmwareAndBattery(tracker: ActiveTracker): Promise<HardwareCheck> {
  const device = await deviceInfoService.getDeviceInfoAsObject();
  info(`Start to checkTrackerFirmwareAndBattery on device: [${JSON.stringify(device)}]`);
  const session = openSession();
  let result: HardwareCheck;
  try {
    await setupTracker(session, tracker);
    result = await lookForUpdate(session, tracker);
  } catch (failure) {
    reportTrackerError(tracker, failure, error);
    // The failure is handed on as data. No update is offered then, and `getTrackerHardwareInfo`
    // stores nothing when it sees `error`.
    result = {updateAvailable: false, error: failure};
  }
  // Success and failure both get here, since the catch doesn't throw again. The close is awaited,
  // so the caller has its answer only after the session has ended, unlike in
  // `checkTrackerBattery`.
  await session.close();
  info('Finished getting tracker battery');
  return result;
}

async function lookForUpdate(session: DeviceSession, tracker: ActiveTracker): Promise<HardwareCheck> {
  const {resp, currentVersion} = await session.use(() => checkTrackerFirmware(tracker));
  // Any other status, or no response, means no update, and the battery isn't read at all. The
  // version still goes back, so that the result can be stored.
  if (resp?.status !== TrackerFirmwareStatus.Ok) return {updateAvailable: false, currentVersion};

  const {model, name} = tracker;
  // Started after the firmware check, so the logged time covers the battery reading alone. An
  // unknown level is logged too, but a reading that throws is not.
  const timer = new Timer();
  const battery = await readBattery(session);
  logAnalyticsEvent({
    name: AnalyticsEvents.TrackerBatteryLevelData,
    params: {model, name, timeInMilliseconds: timer.elapsedTimeInMilliseconds},
  });
  // An update is offered only with a known battery level. The throw ends in the catch of
  // `checkTrackerFirmwareAndBattery`, so the version found above is dropped with it.
  if (!battery) throw new Error(unableToFetchBattery(tracker));
  return {updateAvailable: true, battery, trackerFirmware: resp.data, currentVersion};
}

/** Undefined when it can't be read. The tracker stays busy for a while after the answer. */
export async function checkTrackerBattery(tracker: ActiveTracker): Promise<TrackerBattery | undefined> {
  const session = openSession();
  try {
    await setupTracker(session, tracker);
    const battery = await readBattery(session);
    if (!battery) info(unableToFetchBattery(tracker));
    return battery;
  } catch {
    error(`Got Error: ${unableToFetchBattery(tracker)}`);
    return undefined;
  } finally {
    // Not awaited: the answer goes back at once while the close, with its delay, is still running.
    // It runs after a failure as well.
    void session.close(DELAY_FOR_TRACKER_TO_BE_READY_FOR_BLE_SCAN);
  }
}

/** What is known of the active tracker; with `refresh`, the tracker is asked. */
export async function getTrackerHardwareInfo(refresh = false): Promise<TrackerHardwareInfo | undefined> {
  if (!refresh) return (await readCachedHardwareInfo()) ?? undefined;
  const tracker = await readActiveTracker();
  if (!tracker) return undefined;
  const {error: failure, ...found} = await checkTrackerFirmwareAndBattery(tracker);
  // Only a check without a failure and with a version is stored. {updateAvailable: false} with a
  // version is kept, while the same with `error` gives undefined and writes nothing.
  return failure || !found.currentVersion ? undefined : storeHardwareInfo(tracker, found);
}
