/*
 * Carries out a firmware update for the progress screen and returns the percentage and text to
 * show. On mount it keeps the phone awake, listens for progress, sets three time limits and starts
 * the transfer. Whichever comes first, the answer or a limit, goes through one finishing function
 * that releases these and opens the next page. A success that arrives after a limit has passed may
 * still open its own page.
 */
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {KTLRNLogger} from '../../core/logger';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import {useScreenParams} from '../../core/screenProps';
import {numberOfLogin} from '../../api/personalData';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {TavrKeepAwake} from '../../native/keepAwake';
import {trackerEvents} from '../../native/trackerManager';
import {TrackerModels} from '../vocabulary';
import {UpdatedResult, type FirmwareUpdate} from './firmwareRoutes';
import {updateFirmware} from './updateFirmware';

// From the start of the update.
export const SAYS_IT_TAKES_LONGER_MS = 180_000;
export const GIVES_UP_MS = 300_000;
/** The tracker may have everything and still not answer. */
export const GIVES_UP_AT_FULL_PROGRESS_MS = 420_000;
const FULL = 100;

/** Runs the update once, when the page opens, and leads to its outcome. */
export function useFWUpdateProgressEffect() {
  const update = useScreenParams<'FirmwareUpdateProgressScreen'>() as FirmwareUpdate;
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const [progress, setProgress] = useState(0);
  const [isLate, setIsLate] = useState(false);
  // Repeats the progress in a ref, because the timers were created in the first run and would see
  // the state as it was then, 0.
  const latest = useRef(0);

  const run = useEffectEvent(() => {
    // Compared again at the end, so an outcome isn't shown after the login has changed.
    const login = numberOfLogin();
    TavrKeepAwake.activate();
    const subscription = trackerEvents.addListener('FirmwareUpdateProgress', percent => {
      KTLRNLogger.info('Brisko', `updating progress: ${percent}`);
      latest.current = percent;
      setProgress(percent);
      setIsLate(false);
    });
    // Looks at the progress when the timer fires. At 300,000 ms an update at 99 fails, while one
    // at 100 has until 420,000 ms.
    const unlessFull = (act: () => void) => () => {
      if (latest.current < FULL) act();
    };
    const fail = () => finish(UpdatedResult.Failure);
    const watchdogs = [
      setTimeout(
        unlessFull(() => setIsLate(true)),
        SAYS_IT_TAKES_LONGER_MS,
      ),
      setTimeout(unlessFull(fail), GIVES_UP_MS),
      setTimeout(fail, GIVES_UP_AT_FULL_PROGRESS_MS),
    ];
    let hasFinished = false;
    let isGone = false;
    // Runs at the outcome and again on unmount, so its steps have to bear being repeated.
    const release = () => {
      TavrKeepAwake.deactivate();
      subscription.remove();
      watchdogs.forEach(clearTimeout);
    };
    // A tracker that answers after all has its new firmware, and its user hears of it.
    const finish = (updatedResult: UpdatedResult) => {
      // A page closed before any outcome opens nothing. After a reported failure a success still
      // gets through, even if the page has closed since.
      if ((isGone && !hasFinished) || numberOfLogin() !== login) return;
      hasFinished = true;
      release();
      openOutcome(update, updatedResult);
    };
    updateFirmware(update).then(
      () => finish(UpdatedResult.Successful),
      error => {
        KTLRNLogger.error('Brisko', {message: 'The firmware update failed', error});
        // A limit may have reported the failure already; a late error must not open that page
        // twice.
        if (!hasFinished) fail();
      },
    );
    // Stops listening and timing, not the transfer, which runs on to its end.
    return () => {
      isGone = true;
      release();
    };
  });
  // The empty list ties the update to mounting; a dependency here could start a second transfer on
  // a later render.
  useEffect(() => run(), []);

  const description = isLate
    ? t('UpdateFitnessTracker-InProgress-Desc-LongerThanExpected')
    : t('UpdateFitnessTracker-InProgress-Desc', {progress});
  return {progress, description};
}

/**
 * A failure carries no version, since the new one wasn't confirmed on the tracker.
 */
function openOutcome({activeTracker, trackerFirmware}: FirmwareUpdate, updatedResult: UpdatedResult): void {
  const isSuccessful = updatedResult === UpdatedResult.Successful;
  const firmwareVersion = isSuccessful ? trackerFirmware.version : undefined;
  // These trackers lose the time with an update.
  if (isSuccessful && activeTracker.model === TrackerModels.RUDIV_FIT_3)
    NavigationService.navigate(Navigation.FirmwareUpdatedSetDateTimeScreen, {activeTracker, firmwareVersion});
  else NavigationService.navigate(Navigation.FirmwareUpdatedResultScreen, {updatedResult, firmwareVersion});
}
