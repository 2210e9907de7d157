import {useEffect, useRef} from 'react';
import {useAppState, useAppStateSetters, type AppStateSetters} from '../core/appState';
import {resetRefreshDashboardToggle} from '../core/refreshFlags';
import {useScreenNavigation} from '../core/screenProps';
import {DashboardRefreshStatus} from '../core/sharedTypes';
import {useAppStateEffect} from '../core/useAppStateEffect';
import {useNewDayEffect} from '../core/useNewDayEffect';
import {useRefocusEffect} from '../core/useRefocusEffect';
import type {ApiFetchState} from '../ui/states/fetchState';
import {homeDay} from './homeRecord';
import {useCheckSleepPilotEligibility} from './useCheckSleepPilotEligibility';
import {useRewardStatusEffect} from './useRewardStatusEffect';

/**
 * Home's sheets begin anew. The notice of an earning cap waits for a fresh record: call this before asking for it,
 * or the answer may be forgotten with the old one.
 */
export function greetAgain({setRewardsCategoriesSummary, setRefreshDashboardModals}: AppStateSetters): void {
  setRewardsCategoriesSummary(null);
  setRefreshDashboardModals(true);
}

/** When home and its companions are fetched again without the user asking for it. */
export function useRefreshRules(dashboard: ApiFetchState): void {
  const isDeferred = useAppState('skipRequestsOnAppLoad');
  const refreshDashboardToggle = useAppState('refreshDashboardToggle');
  const setters = useAppStateSetters();
  const navigation = useScreenNavigation();
  const askForRewardStatus = useRewardStatusEffect();
  const {fetchSleepPilotEligibility} = useCheckSleepPilotEligibility();

  const refetch = () => {
    dashboard.retry();
    askForRewardStatus();
  };

  useRefocusEffect(() => {
    greetAgain(setters);
    dashboard.retry();
    fetchSleepPilotEligibility.retry();
  });

  useNewDayEffect(
    () => {
      if (!isDeferred) refetch();
    },
    {period: homeDay},
  );

  useAppStateEffect({
    onForeground() {
      if (!isDeferred && !dashboard.isLoading && !dashboard.isRefreshing) refetch();
    },
  });

  useEffect(() => {
    if (refreshDashboardToggle !== DashboardRefreshStatus.REFRESH) return;
    dashboard.retry();
    resetRefreshDashboardToggle(setters);
  }, [refreshDashboardToggle]); // eslint-disable-line react-hooks/exhaustive-deps -- only raising the flag counts

  const wasDeferred = useRef(isDeferred);
  useEffect(() => {
    // The linked screen that home waited for never opened, so no return to home will load it.
    if (wasDeferred.current && !isDeferred && navigation.isFocused()) refetch();
    wasDeferred.current = isDeferred;
  }, [isDeferred]); // eslint-disable-line react-hooks/exhaustive-deps -- only the end of the waiting counts
}
