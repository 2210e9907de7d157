// Sources that the phone reads itself: the agency's trackers and the health platforms.
import {featureToggleNames} from '../../core/featureToggles';
import {KTLRNLogger} from '../../core/logger';
import {AsyncStorageUtils} from '../../core/storage';
import {deviceInfoService} from '../../api/deviceInfoService';
import {KTLTrackerManager} from '../../native/trackerManager';
import {isSleepSwitchedOn, setupTracker, type TrackerToggles} from '../deviceSession';
import {forgetWhereItStopped} from '../registeredAgain';
import {TRACKER_STORAGE_KEYS} from '../vocabulary';
import {getLatestDayActivityFromSyncResult} from './latestDay';
import {getRawSleepSessions} from './sleepSessionParser';
import {syncApi, type ActivitySyncPayload} from './syncApi';
import {dispatchSyncError} from './syncErrors';
import {reportTrackerError, timed, type SyncRun} from './syncRun';
import type {LatestDayActivity} from './syncTypes';

const log = (line: string) => KTLRNLogger.info('Brisko', line);

/**
 * Success and failure both just note their closing callback in `end`, which is called after the
 * session is closed. Whoever hears of the end can therefore use the tracker at once, for example
 * to start over.
 */
export async function runDeviceSync(run: SyncRun): Promise<void> {
  const {tracker, callbacks, session} = run;
  const device = await deviceInfoService.getDeviceInfoAsObject();
  log(`Start to sync-ble-tracker on device: [${JSON.stringify(device)}]`);
  callbacks.onSyncStarted();
  let end: () => void;
  try {
    const latestDay = await moveActivities(run);
    // From now on the tracker's record says where to go on.
    if (latestDay.lastSyncedAt) await forgetWhereItStopped();
    end = () => callbacks.onSyncCompleted(latestDay);
  } catch (error) {
    run.refreshArcPrompt();
    // The log gets the error before the session closes; the callbacks hear of it afterwards
    // through dispatchSyncError.
    reportTrackerError(tracker, error, line => KTLRNLogger.error('Brisko', line));
    end = () => dispatchSyncError(error, callbacks);
  }
  await session.close();
  end();
  log('Finished sync-ble-tracker');
}

/**
 * The order protects the data: read, upload, and only then mark the tracker as synced. A failed
 * upload throws before the flag is set, so the next run can read the same days again.
 */
async function moveActivities(run: SyncRun): Promise<LatestDayActivity> {
  const {tracker, callbacks, session, mustStillCount, upload} = run;
  // Asked for before the tracker is set up, so a back end out of reach ends the run without
  // touching the device.
  const date = await readServerTime();
  const toggles = callbacks.onFetchTrackerToggles();
  await setupTracker(session, tracker, {toggles});

  log('Begin to sync data');
  // The two reads run one after the other, since the first is awaited before the second begins.
  // The outer timing spans both, the inner ones measure them singly.
  const {counts, sleep} = await timed('TrackerRawData', tracker, async () => ({
    counts: await readStepsAndMvpa(run),
    sleep: await readSleepSessions(run, toggles),
  }));

  const {data: answer} = await upload(() =>
    syncApi.sync({date, ...counts, rawSleepSessions: sleep.data, enableActivityAsync: true}),
  );
  log(`Response of uploading/sync data to server is: ${JSON.stringify(answer)}`);

  // The tracker answers in JSON text; an answer that can't be parsed throws and ends the run as a
  // failure, although the upload has been made.
  const flag = JSON.parse(await session.use(() => KTLTrackerManager.setLastSyncedFlag()));
  log(`Set last-synced-flag on the tracker, result: ${JSON.stringify(flag)}`);
  // A run that has lost its claim meanwhile stops here, before anybody is told of an upload and
  // before the sleep flag is stored.
  mustStillCount();
  await callbacks.onActivitiesDataUploaded?.();
  await updateLastSleepSyncFlag(run, toggles);
  return getLatestDayActivityFromSyncResult(answer, sleep.warning);
}

/**
 * The timestamp is sent as the upload's date, so the back end's clock counts and not the phone's.
 * An answer without data throws.
 */
async function readServerTime(): Promise<number> {
  const {data} = await syncApi.fetchServerTimestamp();
  if (data) return data.timestamp;
  KTLRNLogger.error('Brisko', 'Begin sync from tracker, failed to get server time');
  throw new Error('Fetch server time failed');
}

/**
 * The part of the upload that comes from the step reading; the native plural names are mapped to
 * the payload's singular ones below.
 */
type Counts = Pick<ActivitySyncPayload, 'steps' | 'mvpa' | 'vigorousMvpa' | 'raw'>;

const readStepsAndMvpa = ({tracker, session}: SyncRun): Promise<Counts> =>
  timed('TrackerActivityRawData', tracker, async () => {
    const counts = await session.use(() => KTLTrackerManager.getStepsAndMvpaData(0));
    const {steps, mvpas, vigorousMvpas, raw} = counts;
    log(`Retrieved steps/mvpa from device is: ${JSON.stringify(steps)}, ${JSON.stringify(mvpas)}`);
    return {steps, mvpa: mvpas, vigorousMvpa: vigorousMvpas, raw};
  });

/**
 * Has the form of a tracker's answer, so that switched-off sleep takes the same way through the
 * parser and ends as an empty list without a warning.
 */
const NO_SLEEP = '{"data":[]}';

const readSleepSessions = ({tracker, session}: SyncRun, toggles: TrackerToggles) =>
  timed('TrackerSleepRawData', tracker, async () => {
    const text = isSleepSwitchedOn(tracker.model, toggles)
      ? await session.use(() => KTLTrackerManager.getSleepData(0))
      : NO_SLEEP;
    log(`Retrieved sleep-sessions from device are: ${text}`);
    return getRawSleepSessions(text);
  });

/** The next session tells the tracker whether it has to hand over its last night again. */
async function updateLastSleepSyncFlag({session}: SyncRun, toggles: TrackerToggles): Promise<void> {
  // Unless the toggle is exactly true, the tracker isn't asked and its sleep counts as complete.
  const canTell = toggles[featureToggleNames.tracker2023SleepStatusCommandToggle] === true;
  const isComplete = canTell
    ? await session.use(() => KTLTrackerManager.isSleepDataProcessingCompleted())
    : true;
  log(`Update isSleepDataProcessingCompleted in local storage with ${isComplete}`);
  await AsyncStorageUtils.setObject(TRACKER_STORAGE_KEYS.IS_LAST_SLEEP_SYNC_COMPLETE, isComplete);
}
