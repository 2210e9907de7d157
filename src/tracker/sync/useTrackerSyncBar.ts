// The logic of a sync control outside home: one bar, one completed sync.
import {useRef, useState} from 'react';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {NavigationService} from '../../core/navigationService';
import {Navigation, type RouteName} from '../../core/routeNames';
import {TRACKER_STATE} from '../../core/sharedTypes';
import {useNewest} from '../../core/useNewest';
import {useTranslation} from '../../i18n/useTranslation';
import {BottomModalBox, ModalContentType} from '../../ui/overlays/BottomModalBox';
import {rememberLastSync, type ActiveTracker} from '../activeTracker';
import {checkAndLogBluetoothError, clearBluetoothErrorCount} from '../bluetoothErrors';
import {delay, DELAY_FOR_TRACKER_TO_BE_READY_FOR_BLE_SCAN} from '../deviceSession';
import {useConnectFitbitOAuthEffect} from '../fitbitAuthorisation';
import {alertBluetoothOffError, getSoftPairedSyncInfo, getSoftPairedSyncInfoV2} from '../trackerUtils';
import {TrackerModels} from '../vocabulary';
import {startSync} from './startSync';
import {tellOfSync} from './finishedSyncs';
import {codeOf} from './syncErrors';
import {createSyncPlace} from './syncPlace';
import type {LatestDayActivity, SyncCallbacks} from './syncTypes';

const {IDLE, SYNCING, ERROR_GENERIC, ERROR_TRACKER_NOT_FOUND} = TRACKER_STATE;
/** With one more, help is offered. */
const FAILURES_BEFORE_SUPPORT = 2;

export interface TrackerSyncBarInput {
  /**
   * Used for noting errors and the time of the last sync. The engine reads the stored active
   * tracker instead.
   */
  trackerInfo: ActiveTracker;
  /**
   * Hears every state that the bar enters. Only IDLE with the flag set means synced: IDLE also follows
   * Bluetooth that is off.
   */
  onSyncCompleted?: (state: TRACKER_STATE, isSyncCompleted: boolean) => void;
  /** The bar shows itself syncing from its first frame. Whoever draws it starts the sync. */
  showAutoSync?: boolean;
}

/**
 * A press shows SYNCING and hands the engine one lasting set of callbacks. These turn the outcome
 * into a state, which `enter` both draws and tells the owner. Since the callbacks date from the
 * first render, whatever they use must be a ref, a state setter or `place`; plain props or state
 * would stay as they were then.
 */
export function useTrackerSyncBar(input: TrackerSyncBarInput) {
  const [syncState, setSyncState] = useState(input.showAutoSync ? SYNCING : IDLE);
  const [isSyncCompleted, setIsSyncCompleted] = useState(false);
  // Counts calls of `fail` since the bar was mounted and decides on support: the third gives 3 >
  // 2. `errorCount` is separate, set by the Bluetooth error log.
  const [failureCount, setFailureCount] = useState(0);
  const [errorCount, setErrorCount] = useState(0);
  // Doubles the state below for `enter`, which runs before the next render and from an old
  // closure, where `isSyncCompleted` would still be false.
  const hasCompleted = useRef(false);
  // Whether a state was entered since the last press. `startSync` needs it to notice a run that
  // ended without a callback.
  const hasHeard = useRef(false);
  const [place] = useState(createSyncPlace);

  useTranslation(); // draws again when the language changes
  const isInSheet = useFeatureFlag(featureToggleNames.tavrShowBottomModalToNudgeUserToHardPairTrackerToggle);
  const isFitbitInBrowser = useFeatureFlag(featureToggleNames.fitbitLoginInAppBrowserToggle);
  const canTellSleepStatus = useFeatureFlag(featureToggleNames.tracker2023SleepStatusCommandToggle);
  const [, {generateAuthUrl}] = useConnectFitbitOAuthEffect();
  const newest = useNewest({...input, isFitbitInBrowser, canTellSleepStatus, generateAuthUrl});

  // The one way to the owner. The SYNCING set by a press doesn't pass here, so the owner hears
  // SYNCING only when the engine reports a start.
  const enter = (state: TRACKER_STATE) => {
    hasHeard.current = true;
    setSyncState(state);
    newest.current.onSyncCompleted?.(state, hasCompleted.current);
  };
  const fail = (error: unknown, state = ERROR_GENERIC) => {
    enter(state);
    // The updater form matters: this closure is from the first render, where `failureCount` is 0,
    // so adding to that would stop at 1.
    setFailureCount(count => count + 1);
    void checkAndLogBluetoothError(codeOf(error), newest.current.trackerInfo, setErrorCount);
  };
  // Goes past `fail`, so a missing authorisation doesn't count towards support. The screens open
  // in the order given, the connect screen last.
  const failAndOpen = (...screens: RouteName[]) => {
    enter(ERROR_GENERIC);
    if (place.canLeadOn()) for (const screen of screens) NavigationService.navigate(screen);
  };
  const complete = async ({lastSyncedAt}: LatestDayActivity) => {
    // The bar goes on showing SYNCING until the tracker can be scanned for again; entering IDLE
    // sooner would invite a press too early.
    await delay(DELAY_FOR_TRACKER_TO_BE_READY_FOR_BLE_SCAN);
    // Must come before `enter`, which passes this flag on; otherwise the owner would hear IDLE as
    // not synced.
    hasCompleted.current = true;
    setIsSyncCompleted(true);
    enter(IDLE);
    await rememberLastSync(newest.current.trackerInfo, lastSyncedAt);
    await clearBluetoothErrorCount();
  };

  // Made once: the engine knows a second tap by its callbacks.
  const [callbacks] = useState<SyncCallbacks>(() => ({
    onFetchTrackerToggles: () => ({
      [featureToggleNames.tracker2023SleepStatusCommandToggle]: newest.current.canTellSleepStatus,
    }),
    onSyncStarted: () => enter(SYNCING),
    onSyncCompleted(latestDay) {
      // A result that arrives after the login has changed belongs to the earlier user, so it is
      // neither told nor stored.
      if (!place.isSameLogin()) return;
      tellOfSync(latestDay);
      // Not waited for, so the engine's run can end while the delay in `complete` still goes on.
      void complete(latestDay);
    },
    onGenericError: error => fail(error),
    onTrackerNotFoundError: error => fail(error, ERROR_TRACKER_NOT_FOUND),
    // Enters IDLE without `fail`, so neither count grows. The alert needs only the same login, not
    // the same place.
    onBluetoothOffError: () => {
      enter(IDLE);
      if (place.isSameLogin()) alertBluetoothOffError();
    },
    onLocationNotGrantedError: () => enter(IDLE),
    onBluetoothConnectNotGrantedError: () => {
      enter(ERROR_GENERIC);
      if (place.canLeadOn()) NavigationService.navigate('Unauthorized', {screenType: 'androidNearbyDevice'});
    },
    onIncompatibleTrackerError: () => {
      enter(ERROR_GENERIC);
      if (place.canLeadOn()) BottomModalBox.showModal(ModalContentType.IncompatibleTrackerModal);
    },
    onFitbitPermissionError: () => {
      // Without the browser login the user goes through the app's own screens; with it, the
      // authorisation opens straight away, if they are still here.
      if (!newest.current.isFitbitInBrowser)
        return failAndOpen(Navigation.FitnessAppsSelection, Navigation.ConnectFitbit);
      enter(ERROR_GENERIC);
      if (place.canLeadOn()) void newest.current.generateAuthUrl();
    },
    onPolarPermissionError: () => failAndOpen(Navigation.FitnessAppsSelection, Navigation.ConnectPolar),
    onHuaweiPermissionError: () => failAndOpen(Navigation.FitnessAppsSelection, Navigation.ConnectHuawei),
    onGarminPermissionError: () => failAndOpen(Navigation.FitnessAppsSelection, Navigation.ConnectGarmin),
    onActxaDeviceIdMismatchError: () => failAndOpen(Navigation.FitnessAppsSelection, Navigation.ConnectActxa),
    onSamsungDeviceIdNotFoundError: () => {
      enter(ERROR_GENERIC);
      if (place.canLeadOn())
        NavigationService.navigate(Navigation.FitnessAppsSelection, {
          selection: TrackerModels.SAMSUNG_HEALTH,
        });
    },
    onSamsungHealthPermissionError: () => enter(ERROR_GENERIC),
  }));

  const infoOf = isInSheet ? getSoftPairedSyncInfoV2 : getSoftPairedSyncInfo;
  const {statusText, actionLinkText} = infoOf(syncState, isSyncCompleted);
  return {
    isLoading: syncState === SYNCING,
    isSyncCompleted,
    showGetSupport: failureCount > FAILURES_BEFORE_SUPPORT,
    errorCount,
    syncBtnText: actionLinkText,
    /** A key of home's texts; empty without a status. */
    syncStatusText: statusText,
    // Sets SYNCING itself so that a press shows at once, even if the run stays silent. Clearing
    // `hasHeard` and noting the place must come before the engine starts, because its callbacks
    // rely on both. The `startSync` awaited inside is the imported engine, not this method; it
    // reports failures through the callbacks, so the check after it is still reached.
    async startSync() {
      setSyncState(SYNCING);
      hasHeard.current = false;
      place.note();
      await startSync(callbacks);
      // Some runs have nothing to sync and nothing to say.
      if (!hasHeard.current) enter(IDLE);
    },
  };
}
