/*
 * Decides what a press in the list of fitness apps leads to, and keeps the error shown there.
 * Samsung Health is set up on the spot, while other apps are reached by their page or, for Fitbit,
 * by a login in the browser. An app that doesn't cover sleep for this user goes through a reminder
 * first, which is told where to go on. For Samsung Health that is the list itself, so its set-up
 * starts from the route's selection instead of the press.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {useAppState} from '../../core/appState';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {KTLRNLogger} from '../../core/logger';
import {Navigation, type RouteName} from '../../core/routeNames';
import {useScreenNavigation, useScreenParams} from '../../core/screenProps';
import {authTokenStore} from '../../api/authTokenStore';
import {notePlace} from '../../api/presence';
import {BannerNotification} from '../../ui/overlays/banners';
import {whileLoading} from '../../ui/overlays/FullScreenLoader';
import {useConnectFitbitOAuthEffect} from '../../tracker/fitbitAuthorisation';
import {tearDownDevice} from '../../tracker/deviceSession';
import {setupSamsungHealth} from '../../tracker/pairingSession';
import type {TrackerModelInfo} from '../../tracker/trackerApi';
import {isSleepCompatibleTracker} from '../../tracker/trackerUtils';
import {TRACKER_ERRORS, TrackerModels} from '../../tracker/vocabulary';
import {couldNotConnect, type ConnectionError} from './connectionError';
import type {FitnessApp} from './fitnessApps';

const {FITBIT, SAMSUNG_HEALTH} = TrackerModels;

/**
 * Functions rather than finished texts, so that the translation happens when the failure does and
 * not when the module loads, at which point the language might not be set.
 */
const samsungErrors: Record<string, () => ConnectionError> = {
  [TRACKER_ERRORS.SAMSUNG_HEALTH_NOT_AVAILABLE]: () =>
    couldNotConnect('Samsung Health', 'PairFitnessApps-SamsungHealth-CouldNotConnect-Desc-UndetectedApp'),
  [TRACKER_ERRORS.SAMSUNG_HEALTH_PERMISSIONS_NOT_GRANTED]: () =>
    couldNotConnect('Samsung Health', 'PairFitnessApps-SamsungHealth-CouldNotConnect-Desc-NoPermission'),
};

/** What a press on an app does, and what went wrong with the last one. */
export function useConnectFitnessApp(models: readonly TrackerModelInfo[] | null) {
  const navigation = useScreenNavigation();
  const params = useScreenParams<'FitnessAppsSelection'>();
  const isSleepEligible = useAppState('isSleepEligible');
  const opensFitbitInBrowser = useFeatureFlag(featureToggleNames.fitbitLoginInAppBrowserToggle);
  const isSamsungSleepOn = useFeatureFlag(featureToggleNames.samsungHealthSleepTrackerToggle);
  const [, {generateAuthUrl}] = useConnectFitbitOAuthEffect();
  const [error, setError] = useState<ConnectionError | undefined>(params.error);

  // Another failed connection comes back to the same screen.
  const [shownParam, setShownParam] = useState(params.error);
  // Sets state during the render, so the new error shows without an extra pass through an effect.
  // The comparison is by reference, so a second failure with the same text counts as new. A
  // parameter that becomes undefined is noted but doesn't remove the error on show.
  if (params.error !== shownParam) {
    setShownParam(params.error);
    if (params.error) setError(params.error);
  }

  const setUpSamsungHealth = () =>
    whileLoading(async () => {
      // Set-up can take a while. The place is noted before it, so that a user who has moved on
      // isn't pulled to the device list afterwards.
      const isStillHere = notePlace();
      try {
        await setupSamsungHealth(isSamsungSleepOn);
        if (isStillHere()) navigation.navigate(Navigation.SamsungHealthDeviceSelectionScreen);
      } catch (failure) {
        // A failure whose code isn't in the table, or that has none, gets the general banner and
        // leaves the error card alone.
        const known = samsungErrors[(failure as {code?: string} | null)?.code ?? ''];
        if (known) setError(known());
        else BannerNotification.genericError();
      } finally {
        await tearDownDevice();
      }
    });

  // The reminder about sleep comes back with the selection, and may do so again.
  const takeSelection = useEffectEvent(() => {
    // Cleared first, because the effect below runs only when the value changes. If it stayed
    // "SamsungHealth", a second return with the same selection would start nothing.
    navigation.setParams({selection: undefined});
    void setUpSamsungHealth();
  });
  useEffect(() => {
    if (params.selection === SAMSUNG_HEALTH) takeSelection();
  }, [params.selection]);

  /** Straight to the app, or first to what it leaves out. */
  const goOn = async (model: string, target: RouteName | (() => unknown)) => {
    // The target is either a route or a function that starts a login, so both paths out of here
    // have to handle the two kinds.
    if (isSleepCompatibleTracker(model, models, isSleepEligible)) {
      if (typeof target === 'function') await target();
      else navigation.navigate(target);
      return;
    }
    // The wrapper drops the function's promise, so the reminder gets a plain callback. A route
    // name is passed on as it is.
    const redirect = typeof target === 'function' ? () => void target() : target;
    navigation.navigate(Navigation.NonPDR6TrackerReminderForFitnessAppScreen, {redirect, selection: model});
  };

  // Clears the last error before anything else, so that an old message doesn't stand beside a new
  // attempt.
  const connect = async ({model, route, needsToken}: FitnessApp) => {
    setError(undefined);
    if (model === SAMSUNG_HEALTH) {
      const isFine = isSleepCompatibleTracker(model, models, isSleepEligible);
      // Without sleep support the reminder is given this very screen as its target. It comes back
      // with the model as selection, and the effect above then starts the set-up.
      return isFine ? setUpSamsungHealth() : goOn(model, Navigation.FitnessAppsSelection);
    }
    // Only Fitbit can swap its page for the browser login. For example, Garmin keeps
    // Navigation.ConnectGarmin whatever the flag says.
    const target = model === FITBIT && opensFitbitInBrowser ? generateAuthUrl : route;
    if (!target) return;
    if (!needsToken) return goOn(model, target);
    await whileLoading(async () => {
      try {
        // The token itself isn't used here. Asking for it makes sure that one can be had before
        // the login page opens; if that rejects, the user stays on the list and sees a banner.
        await authTokenStore.getAccessToken();
        await goOn(model, target);
      } catch (failure) {
        const place = typeof target === 'function' ? 'its login' : target;
        KTLRNLogger.error(
          'Brisko',
          `Failed to connect fitness app: ${model} at: ${place} with error: ${String(failure)}`,
        );
        BannerNotification.genericError();
      }
    });
  };

  return {error, connect};
}
