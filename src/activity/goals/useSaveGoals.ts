/*
 * Wraps the goal writes so that callers can await a plain boolean. useConfirmedWrite notes in a
 * ref whether the success handler ran, and useSaveGoals adds the banner and the refresh of the
 * dashboard prompt. setGoals refreshes only after a success, updateGoals in either case, and
 * acknowledgeBaseline does neither.
 */
import {useRef} from 'react';
import {useAppStateSetters} from '../../core/appState';
import {refreshDashboardArcPrompt} from '../../core/refreshFlags';
import type {ApiResult} from '../../api/httpClient';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {ACTIVITY_CHALLENGE_DASHBOARD} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BannerNotification} from '../../ui/overlays/banners';
import {activityDashboardApi} from '../activityDashboardApi';

/** A write that tells whether it succeeded. The user has seen why not. */
function useConfirmedWrite<Argument>(service: (argument: Argument) => Promise<ApiResult<unknown>>) {
  // A ref, not state: the value must be readable right after the await in the same call. Each use
  // of the hook has its own, so the writes do not mix up their outcomes.
  const hasSucceeded = useRef(false);
  const [send] = usePostApiEffect(service, {
    showsLoader: true,
    didReceiveDataHandler: () => {
      hasSucceeded.current = true;
    },
  });
  return async (argument: Argument): Promise<boolean> => {
    // Without this reset, a failure after an earlier success would still return true. The result
    // relies on the data handler having run before send resolves.
    hasSucceeded.current = false;
    await (send as (argument: Argument) => Promise<void>)(argument);
    return hasSucceeded.current;
  };
}

/** Each resolves to whether the goals stand as wanted. */
export function useSaveGoals() {
  const {t} = useTranslation(ACTIVITY_CHALLENGE_DASHBOARD);
  const setters = useAppStateSetters();
  const set = useConfirmedWrite(activityDashboardApi.setGoalsForMetrics);
  const update = useConfirmedWrite(activityDashboardApi.updateGoalsForMetrics);
  const acknowledge = useConfirmedWrite(activityDashboardApi.acknowledgeBaseline);

  return {
    acknowledgeBaseline: acknowledge,
    async setGoals(goals: Parameters<typeof set>[0]) {
      const isSaved = await set(goals);
      if (!isSaved) return false;
      BannerNotification.success(t('ActivityChallenge-Set-Goal-Modal-Success-Text'));
      refreshDashboardArcPrompt(setters);
      return true;
    },
    async updateGoals(change: Parameters<typeof update>[0]) {
      const isSaved = await update(change);
      if (isSaved) BannerNotification.success(t('ActivityChallenge-Update-Goal-Modal-Success-Text'));
      // Also after a failure: the answer alone may have been lost.
      refreshDashboardArcPrompt(setters);
      return isSaved;
    },
  };
}
