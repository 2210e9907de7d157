// A sync from home: each outcome of the run is a state of the board, and for some a way on.
import {useState} from 'react';
import {AppConfig} from '../../core/appConfig';
import {useAppStateSetters} from '../../core/appState';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {getDefaultIfFails} from '../../core/getDefaultIfFails';
import {Navigation, type RouteName} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {TRACKER_STATE} from '../../core/sharedTypes';
import {useNewest} from '../../core/useNewest';
import {readActiveTracker, type ActiveTracker} from '../../tracker/activeTracker';
import {checkAndLogBluetoothError} from '../../tracker/bluetoothErrors';
import {SourceReplacedError} from '../../tracker/deviceSession';
import {useConnectFitbitOAuthEffect} from '../../tracker/fitbitAuthorisation';
import {getTrackerHardwareInfo} from '../../tracker/hardwareInfo';
import {startSync} from '../../tracker/sync/startSync';
import {codeOf} from '../../tracker/sync/syncErrors';
import {createSyncPlace} from '../../tracker/sync/syncPlace';
import type {LatestDayActivity, SyncCallbacks} from '../../tracker/sync/syncTypes';
import {alertBluetoothOffError} from '../../tracker/trackerUtils';
import {TrackerModels} from '../../tracker/vocabulary';
import {BottomModalBox, ModalContentType} from '../../ui/overlays/BottomModalBox';
import {showTrackerUpdatePermissionsModal} from './updatePermissionsSheet';

/**
 * Taken apart once so that the handlers below can name a state directly. IDLE is both the starting
 * state and the one a run falls back to when it ends without an error.
 */
const {IDLE, SYNCING, ERROR_GENERIC, ERROR_TRACKER_NOT_FOUND} = TRACKER_STATE;

/** Home offers their updates before a sync. */
const updatedOverTheAir: readonly string[] = [TrackerModels.ACTXA_TEMPO_4C, TrackerModels.RUDIV_FIT_3];

interface DailySync {
  /**
   * Used here just for the Bluetooth check after a failure. The firmware offer reads the active
   * tracker from storage itself.
   */
  tracker?: ActiveTracker;
  onCompleted: (latestDay: LatestDayActivity) => void;
}

/**
 * A call to sync() marks its place, shows SYNCING, tries the firmware offer and then hands the
 * callbacks to startSync. The engine reports an outcome through one of them, which sets the state
 * and may open a screen or sheet. The state is kept twice: locally for the caller, and in the
 * app's state.
 */
export function useDailySync({tracker, onCompleted}: DailySync) {
  const [state, setState] = useState(IDLE);
  const [bluetoothErrorCount, setBluetoothErrorCount] = useState(0);
  const setters = useAppStateSetters();
  const {navigate, push} = useScreenNavigation();
  const [, {generateAuthUrl}] = useConnectFitbitOAuthEffect();
  const isFitbitInBrowser = useFeatureFlag(featureToggleNames.fitbitLoginInAppBrowserToggle);
  const asksHuaweiForSleep = useFeatureFlag(featureToggleNames.huaweiHealthSleepTrackerToggle);
  const asksSamsungForSleep = useFeatureFlag(featureToggleNames.samsungHealthSleepTrackerToggle);
  const canTellSleepStatus = useFeatureFlag(featureToggleNames.tracker2023SleepStatusCommandToggle);
  // The callbacks below are created on the first render and kept, so a plain variable in them
  // would stay at its first value. Through newest.current they read the tracker, flags and
  // handlers of the latest render.
  const newest = useNewest({
    tracker,
    onCompleted,
    generateAuthUrl,
    isFitbitInBrowser,
    asksHuaweiForSleep,
    asksSamsungForSleep,
    canTellSleepStatus,
  });

  // One place for the life of the hook, shared by the callbacks and sync(). Each run notes it
  // anew, and later steps ask it whether they may still write state or open a screen.
  const [place] = useState(createSyncPlace);
  const enter = (next: TRACKER_STATE) => {
    // The app's state is the next person's by now.
    if (!place.isSameLogin()) return;
    setState(next);
    setters.setTrackerState(next);
  };
  // The login is asked again because enter() gives no sign of having skipped its work. Without
  // that second check, a late error would still be run through the Bluetooth check and could
  // change the error count.
  const fail = (error: unknown, next = ERROR_GENERIC) => {
    enter(next);
    if (!place.isSameLogin()) return;
    void checkAndLogBluetoothError(codeOf(error), newest.current.tracker, setBluetoothErrorCount);
  };
  /** Going back from it leads to the choice of fitness apps. */
  const reconnect = (screen: RouteName) => {
    // Two pushes, in this order, put the choice of apps beneath the target screen.
    push(Navigation.FitnessAppsSelection);
    push(screen);
  };
  // The error state is set even when the place no longer allows a screen to open, so the board
  // still shows that the run failed.
  const failAndReconnect = (screen: RouteName) => {
    enter(ERROR_GENERIC);
    if (place.canLeadOn()) reconnect(screen);
  };

  // Made once: the engine knows a second tap by its callbacks.
  const [callbacks] = useState<SyncCallbacks>(() => ({
    // A function rather than a fixed object, so the flags are read when the engine asks for them.
    onFetchTrackerToggles: () => ({
      [featureToggleNames.tracker2023SleepStatusCommandToggle]: newest.current.canTellSleepStatus,
      [featureToggleNames.samsungHealthSleepTrackerToggle]: newest.current.asksSamsungForSleep,
    }),
    onSyncStarted: () => enter(SYNCING),
    onSyncCompleted(latestDay) {
      enter(IDLE);
      if (place.isSameLogin()) newest.current.onCompleted(latestDay);
    },
    onTrackerNotFoundError: error => fail(error, ERROR_TRACKER_NOT_FOUND),
    // Whoever has chosen another source finds that one here, not a failure of the one before.
    onGenericError: error => (error instanceof SourceReplacedError ? enter(IDLE) : fail(error)),
    onBluetoothOffError() {
      enter(IDLE);
      if (place.isSameLogin()) alertBluetoothOffError();
    },
    onLocationNotGrantedError: () => enter(IDLE),
    onIncompatibleTrackerError() {
      enter(ERROR_GENERIC);
      if (place.canLeadOn()) BottomModalBox.showModal(ModalContentType.IncompatibleTrackerModal);
    },
    onFitbitPermissionError() {
      if (!newest.current.isFitbitInBrowser) return failAndReconnect(Navigation.ConnectFitbit);
      enter(ERROR_GENERIC);
      if (place.canLeadOn()) void newest.current.generateAuthUrl();
    },
    onPolarPermissionError: () => failAndReconnect(Navigation.ConnectPolar),
    onHuaweiPermissionError() {
      if (!newest.current.asksHuaweiForSleep) return failAndReconnect(Navigation.ConnectHuawei);
      enter(ERROR_GENERIC);
      if (place.canLeadOn())
        showTrackerUpdatePermissionsModal(SHEET, () => reconnect(Navigation.ConnectHuawei));
    },
    // Sets no state, unlike its neighbours. The board stays at SYNCING until startSync resolves,
    // and the end of sync() then turns it to IDLE.
    onGarminPermissionError() {
      if (place.canLeadOn()) reconnect(Navigation.ConnectGarmin);
    },
    onSamsungDeviceIdNotFoundError() {
      enter(ERROR_GENERIC);
      if (place.canLeadOn())
        navigate(Navigation.FitnessAppsSelection, {selection: TrackerModels.SAMSUNG_HEALTH});
    },
    onActxaDeviceIdMismatchError: () => failAndReconnect(Navigation.ConnectActxa),
    onBluetoothConnectNotGrantedError() {
      enter(ERROR_GENERIC);
      if (place.canLeadOn()) navigate('Unauthorized', {screenType: 'androidNearbyDevice'});
    },
    // The engine's retry is handed to the sheet as its action, so nothing is repeated at this
    // point. With the Samsung sleep flag off, the error state is all that happens.
    onSamsungHealthPermissionError(retry) {
      enter(ERROR_GENERIC);
      if (newest.current.asksSamsungForSleep && place.canLeadOn()) {
        showTrackerUpdatePermissionsModal(SHEET, () => void retry());
      }
    },
  }));

  /** Opens the offer of a firmware update, if one waits. Asking the tracker takes seconds. */
  async function offersUpdate(): Promise<boolean> {
    const activeTracker = await readActiveTracker();
    // The cheap check comes first: a model outside the list returns false before the slow question
    // to the hardware.
    if (!activeTracker || !updatedOverTheAir.includes(activeTracker.model)) return false;
    const info = await getTrackerHardwareInfo(true);
    // The place is asked after the slow answer, since the user may have moved on in the meantime.
    // Returning false lets the sync go ahead without the offer.
    if (!info?.updateAvailable || !info.trackerFirmware || !place.canLeadOn()) return false;
    // A true result makes sync() return early, before its closing reset, so SYNCING has to be
    // cleared here.
    enter(IDLE);
    navigate(Navigation.UpdateTrackerFirmwareScreen, {
      activeTracker,
      batteryPercentage: info.battery?.batteryLevel,
      trackerFirmware: info.trackerFirmware,
      currentVersion: info.currentVersion,
      getBatteryLevel: false,
    });
    return true;
  }

  return {
    state,
    bluetoothErrorCount,
    async sync(): Promise<void> {
      place.note();
      // At once: finding out whether there is anything to sync takes its time.
      enter(SYNCING);
      // A check that breaks holds up no sync.
      if (AppConfig.firmwareUpdate === 'true' && (await getDefaultIfFails(offersUpdate, false))) return;
      // The firmware check may have taken seconds. If the login changed during it, no sync is
      // started for the next person.
      if (!place.isSameLogin()) return;
      await startSync(callbacks, setters);
      // The two setters below don't go through enter(), so they need this check of their own.
      if (!place.isSameLogin()) return;
      // Some runs have nothing to sync and nothing to say.
      setState(now => (now === SYNCING ? IDLE : now));
      // The updater form looks at the state as it is now, not as it was at the tap. If a callback
      // has set ERROR_TRACKER_NOT_FOUND, that stays; a state still at SYNCING becomes IDLE.
      setters.setTrackerState(now => (now === SYNCING ? IDLE : now));
    },
  };
}

/**
 * Declared below the hook, yet set in time: the callbacks read it when they run, long after the
 * module has loaded.
 */
const SHEET = 'UpdateTrackerPermissionsModal';
