import {useRef} from 'react';
import {useAppStateSetters} from '../../core/appState';
import {refreshDashboardArcPrompt} from '../../core/refreshFlags';
import {tryOnce} from '../../api/attempts';
import type {ApiResult} from '../../api/httpClient';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {ACTIVITY_CHALLENGE_DASHBOARD} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BannerNotification} from '../../ui/overlays/banners';
import {activityDashboardApi, type MetricGoal} from '../activityDashboardApi';
import {getFilteredGoals} from '../goalValues';

interface Saving {
  goals: MetricGoal[];
  /** The user has answered what home asks with each new average. */
  isAnswer: boolean;
  send: () => Promise<ApiResult<unknown>>;
}

/** When the answer gets lost, what stands now tells whether the back end has taken them. */
const saveOnce = ({goals, isAnswer, send}: Saving) =>
  tryOnce<unknown>({
    wish: `goals ${JSON.stringify(goals)}`,
    send,
    async findOut() {
      const {baseline} = (await activityDashboardApi.fetchBaselineWithEligibleGoals({editMode: 'false'}))
        .data;
      const {step, mvpa, sleep} = (await activityDashboardApi.getGoals()).data;
      const isMissing = getFilteredGoals(goals, {STEPS: step, MVPA: mvpa, SLEEP: sleep}).length > 0;
      return isMissing || (isAnswer && !baseline.isAcknowledged) ? undefined : {data: undefined};
    },
  });

const {setGoalsForMetrics, updateGoalsForMetrics, acknowledgeBaseline} = activityDashboardApi;
const setOnce = (goals: MetricGoal[]) =>
  saveOnce({goals, isAnswer: true, send: () => setGoalsForMetrics(goals)});
const updateOnce = (change: Parameters<typeof updateGoalsForMetrics>[0]) =>
  saveOnce({goals: change.goals, isAnswer: !!change.baselineId, send: () => updateGoalsForMetrics(change)});
const acknowledgeOnce = (id: string | number) =>
  saveOnce({goals: [], isAnswer: true, send: () => acknowledgeBaseline(id)});

/** A write that tells whether it succeeded. The user has seen why not. */
function useConfirmedWrite<Argument>(service: (argument: Argument) => Promise<ApiResult<unknown>>) {
  const hasSucceeded = useRef(false);
  const [send] = usePostApiEffect(service, {
    showsLoader: true,
    didReceiveDataHandler: () => {
      hasSucceeded.current = true;
    },
  });
  return async (argument: Argument): Promise<boolean> => {
    hasSucceeded.current = false;
    await (send as (argument: Argument) => Promise<void>)(argument);
    return hasSucceeded.current;
  };
}

/** Each resolves to whether the goals stand as wanted. */
export function useSaveGoals() {
  const {t} = useTranslation(ACTIVITY_CHALLENGE_DASHBOARD);
  const setters = useAppStateSetters();
  const set = useConfirmedWrite(setOnce);
  const update = useConfirmedWrite(updateOnce);
  const acknowledge = useConfirmedWrite(acknowledgeOnce);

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
