// The sync engine. One run moves what the user's step source has counted to the back end and tells its
// caller how it ended. Runs keep no state between them and never retry: what one leaves, the next one sends.
import type {AppStateSetters} from '../../core/appState';
import {featureToggleNames} from '../../core/featureToggles';
import {getDefaultIfFails} from '../../core/getDefaultIfFails';
import {KTLRNLogger} from '../../core/logger';
import {refreshDashboard, refreshDashboardArcPrompt} from '../../core/refreshFlags';
import {isUnanswered} from '../../api/errors';
import {numberOfLogin} from '../../api/personalData';
import {isInternetReachable} from '../../native/reachability';
import {BannerNotification} from '../../ui/overlays/banners';
import {isSameTracker, readActiveTracker, storeActiveTracker, type ActiveTracker} from '../activeTracker';
import {openSession, setupTracker, SourceReplacedError} from '../deviceSession';
import {numberOfSource, whileUploading} from '../sourceInUse';
import {trackerApi} from '../trackerApi';
import {TRACKER_ERRORS, TrackerModels} from '../vocabulary';
import {checkGarminToken, runCommercialTrackerSync} from './commercialSync';
import {runDeviceSync} from './deviceSync';
import {codeOf, dispatchSyncError} from './syncErrors';
import {timed, type SyncRun} from './syncRun';
import type {SyncCallbacks} from './syncTypes';

/** The back end fetches their data by itself. */
const fetchedByBackEnd: readonly string[] = [
  TrackerModels.FITBIT,
  TrackerModels.POLAR,
  TrackerModels.HUAWEI_HEALTH,
];

const runs = new Map<SyncCallbacks, Promise<void>>();

/**
 * Resolves when the run has ended. Never fails: every outcome goes to a callback. A second call with the same
 * callbacks starts nothing while their run goes on.
 */
export function startSync(callbacks: SyncCallbacks, appState?: Partial<AppStateSetters>): Promise<void> {
  const underWay = runs.get(callbacks);
  if (underWay) return underWay;
  const run = runSync(callbacks, appState)
    .catch(error => callbacks.onGenericError(error))
    .finally(() => runs.delete(callbacks));
  runs.set(callbacks, run);
  return run;
}

async function runSync(callbacks: SyncCallbacks, appState?: Partial<AppStateSetters>): Promise<void> {
  const login = numberOfLogin();
  const source = numberOfSource();
  const isOnline = await getDefaultIfFails(isInternetReachable, undefined);
  const toggles = callbacks.onFetchTrackerToggles();
  if (!isOnline) {
    callbacks.onGenericError({code: 'Network error', message: 'Internet not available'});
    return BannerNotification.networkError();
  }

  const refreshArcPrompt = () => refreshDashboardArcPrompt(appState);
  const tracker = await readActiveTracker();
  if (!tracker) {
    refreshArcPrompt();
    return KTLRNLogger.error('Brisko', 'Can not get active-tracker from AsyncStorage');
  }

  const mustStillCount = () => {
    if (numberOfLogin() !== login) throw new Error('The login that began the sync has ended');
    if (numberOfSource() !== source) throw new SourceReplacedError();
  };
  const mustBeInUse = async () => {
    if (await isStillInUse(tracker)) return;
    mustStillCount();
    refreshDashboard(appState);
    throw new SourceReplacedError();
  };
  const run: SyncRun = {
    tracker,
    callbacks,
    session: openSession(),
    refreshArcPrompt,
    mustStillCount,
    async upload(send) {
      await mustBeInUse();
      mustStillCount();
      const sendTwiceAtMost = () =>
        send().catch(async failure => {
          if (!isUnanswered(failure)) throw failure;
          await mustBeInUse();
          return send();
        });
      return timed('TrackerUploadData', tracker, () => whileUploading(sendTwiceAtMost));
    },
  };
  const {model} = tracker;
  if (fetchedByBackEnd.includes(model)) return runCommercialTrackerSync(run);
  if (model === TrackerModels.GARMIN) {
    refreshArcPrompt();
    return checkGarminToken(run);
  }
  const isSamsungPrepared =
    model !== TrackerModels.SAMSUNG_HEALTH ||
    !toggles[featureToggleNames.samsungHealthSleepTrackerToggle] ||
    (await prepareSamsungHealth(run));
  if (isSamsungPrepared) await runDeviceSync(run);
}

/** The user may have chosen another source on another phone. The next run is about that one. */
async function isStillInUse(tracker: ActiveTracker): Promise<boolean> {
  const {current} = (await trackerApi.fetchActiveTracker()).data;
  if (current && isSameTracker(current, tracker)) return true;
  if (current) await storeActiveTracker(current);
  return false;
}

/** Finds out whether the permissions are there, without asking the user for them. */
async function prepareSamsungHealth(run: SyncRun): Promise<boolean> {
  const {tracker, callbacks, session} = run;
  callbacks.onSyncStarted();
  const toggles = callbacks.onFetchTrackerToggles();
  try {
    await setupTracker(session, tracker, {toggles, isPopupAllowed: false});
    return true;
  } catch (error) {
    run.refreshArcPrompt();
    if (codeOf(error) === TRACKER_ERRORS.SAMSUNG_HEALTH_PERMISSIONS_NOT_GRANTED)
      callbacks.onSamsungHealthPermissionError(() => setupTracker(openSession(), tracker, {toggles}));
    else dispatchSyncError(error, callbacks);
    return false;
  }
}
