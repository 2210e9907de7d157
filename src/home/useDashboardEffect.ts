// The home page's data: yesterday's record at once, today's as soon as it has come.
import {useCallback, useEffect, useMemo, useRef, useState} from 'react';
import {useAppState, useAppStateSetters} from '../core/appState';
import {useFeatureFlag} from '../core/featureFlags';
import {featureToggleNames} from '../core/featureToggles';
import {useScreenNavigation, useScreenParams} from '../core/screenProps';
import {StorageKeys} from '../core/storage';
import {useGoOnEffect} from '../core/useGoOnEffect';
import {useGetApiEffect} from '../api/useGetApiEffect';
import {dashboardApi} from './dashboardApi';
import type {DashboardData, SessionToRate} from './dashboardData';
import {reactToFreshRecord} from './dashboardReactions';
import {homeDay, homeRecordOf} from './homeRecord';
import {alertInvalidOnboardingId} from './invalidOnboardingAlert';
import {readDashboard} from './readDashboard';
import {useAnswerState} from './useAnswerState';
import {useHomeOpeningEffect} from './useHomeOpeningEffect';
import {useLocalStorageCache} from './useLocalStorageCache';
import {useRefreshRules} from './useRefreshRules';

export function useDashboardEffect() {
  const {vktOnboardingId: onboardingId} = useScreenParams<'HomeScreen'>();
  const skipRequestsOnAppLoad = useAppState('skipRequestsOnAppLoad');
  const [fresh, fetch] = useGetApiEffect(
    dashboardApi.syncDashboardData,
    {onboardingId},
    {autoFetch: !skipRequestsOnAppLoad},
  );
  // Before the reactions: whoever hears of a fresh record from them reads it from storage.
  const shown = useLocalStorageCache(fresh, {
    key: StorageKeys.DASHBOARD_DATA,
    read: stored => ({...readDashboard(stored), isStored: true}),
  });
  const rating = useReactionsEffect(fresh);
  useRefreshRules(fetch);
  useHomeOpeningEffect();

  const day = homeDay();
  return {
    home: useMemo(() => homeRecordOf(shown, day), [shown, day]),
    /** There is a record, if only that of the last visit. */
    isKnown: !!shown,
    ...rating,
    fetch,
  };
}

function useReactionsEffect(fresh: DashboardData | null) {
  const appState = useAppStateSetters();
  const navigation = useScreenNavigation();
  const isNewTrackerOfferedByTabBar = useFeatureFlag(
    featureToggleNames.tavrShowBottomModalToNudgeUserToHardPairTrackerToggle,
  );
  const [sessionToRate, setSessionToRate] = useAnswerState<SessionToRate | null>(null);
  // Home's next record doesn't ask for it any more, and may come before the thanks have been read.
  const [rated, setRated] = useState<SessionToRate | null>(null);
  const hasAlerted = useRef(false);
  const atHome = useGoOnEffect();

  useEffect(() => {
    if (!fresh) return;
    reactToFreshRecord(fresh, {appState, navigation, setSessionToRate, isNewTrackerOfferedByTabBar});
    if (fresh.hasValidOnboardingId === false && !hasAlerted.current) {
      hasAlerted.current = true;
      // Its only way on is to log out: never in the middle of something else.
      atHome(() => alertInvalidOnboardingId(navigation.navigate));
    }
  }, [fresh]); // eslint-disable-line react-hooks/exhaustive-deps -- once for each record

  const hideFeedback = useCallback(() => {
    setRated(null);
    setSessionToRate(null);
  }, [setSessionToRate]);
  return {sessionToRate: rated ?? sessionToRate, isRated: !!rated, setRated, hideFeedback};
}
