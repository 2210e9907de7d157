// What home asks about goals: to set them after a first average, to review them after a new one.
import {getCachedOrActiveTracker} from '../../tracker/trackerApi';
import {
  activityDashboardApi,
  BaselineStatus,
  BaselineType,
  Metric,
  METRICS,
  type BaselineWithEligibleGoals,
  type EligibleGoal,
  type MetricGoal,
} from '../activityDashboardApi';
import {
  getMetricName,
  getRoundedValueForMetric,
  isMetricMvpaAndHealthStatusUnfit,
  noGoals,
  Reason,
  type GoalMap,
} from '../goalValues';

export enum ModalType {
  READY_TO_GET_STARTED = 'READY_TO_GET_STARTED',
  SET_GOALS = 'SET_GOALS',
  BASELINE_PROGRESS = 'BASELINE_PROGRESS',
  UPDATE_GOALS = 'UPDATE_GOALS',
}

/** "SetGoals" of "SET_GOALS". */
export const popupName = (type: ModalType): string =>
  type.toLowerCase().replace(/(?:^|_)(.)/g, (_, letter: string) => letter.toUpperCase());
export const getScreenName = (type: ModalType): string => `${popupName(type)}Popup`;

export interface Baseline {
  baselineType: `${BaselineType}`;
  /** Too little recent data for an average. */
  isExpiredBaseline: boolean;
  baselines: GoalMap;
  eligibleGoals: EligibleGoal[];
}

/** With `editMode` the last known averages stay, also when they are old. */
export function readBaseline(
  {baseline, eligibleGoals}: BaselineWithEligibleGoals,
  editMode: boolean,
): Baseline {
  const isExpiredBaseline = baseline.status === BaselineStatus.EXPIRED;
  const baselines = noGoals();
  if (!isExpiredBaseline || editMode) {
    for (const metric of METRICS)
      baselines[metric] = baseline.metrics.find(({name}) => name === metric)?.value || 0;
  }
  return {
    baselineType: baseline.type,
    isExpiredBaseline,
    baselines,
    eligibleGoals: METRICS.flatMap(metric => eligibleGoals.find(goal => goal.metric === metric) ?? []),
  };
}

export interface GoalQuestion extends Baseline {
  id: string | number;
  /** Only when goals are reviewed. */
  currentGoals?: GoalMap;
}

/** Null when there is nothing to ask. */
export async function fetchGoalQuestion(): Promise<{data: GoalQuestion | null}> {
  const [tracker, {data}] = await Promise.all([
    getCachedOrActiveTracker(),
    activityDashboardApi.fetchBaselineWithEligibleGoals({editMode: 'false'}),
  ]);
  if (!tracker || data.baseline.isAcknowledged) return {data: null};
  const question = {...readBaseline(data, false), id: data.baseline.id};
  if (question.baselineType === BaselineType.INITIAL) return {data: question};
  const {step, mvpa, sleep} = (await activityDashboardApi.getGoals()).data;
  return {data: {...question, currentGoals: {STEPS: step, MVPA: mvpa, SLEEP: sleep}}};
}

/** MVPA has no card for whoever is unfit. */
export const getShownGoals = (goals: EligibleGoal[], isUserGAQFit: boolean | undefined): EligibleGoal[] =>
  goals.filter(({metric}) => !isMetricMvpaAndHealthStatusUnfit(metric, isUserGAQFit));

export const hasBaselineFor = (goals: EligibleGoal[], baselines: GoalMap): boolean =>
  goals.some(({metric}) => getRoundedValueForMetric(baselines[metric], metric) > 0);

/** Whoever is unfit still gets an MVPA goal, the lowest, unseen. */
export const getFirstGoals = (
  goals: EligibleGoal[],
  isUserGAQFit: boolean | undefined,
  kind: 'recommended' | 'defaultGoal',
): MetricGoal[] =>
  goals.map(goal => {
    const metric = getMetricName(goal.metric)!;
    if (isMetricMvpaAndHealthStatusUnfit(goal.metric, isUserGAQFit))
      return {metric, value: goal.options[0] ?? goal.defaultGoal, reason: Reason.gaqUnfit};
    return {metric, value: goal[kind], reason: kind === 'recommended' ? Reason.recommended : Reason.default};
  });

/** All three, unchanged. */
export const getKeptGoals = (current: Partial<GoalMap>): MetricGoal[] =>
  METRICS.flatMap(metric => {
    const value = current[metric];
    return typeof value === 'number' ? [{metric: getMetricName(metric)!, value, reason: Reason.current}] : [];
  });

/** What the plus and minus buttons lead through, with a present goal that is no longer an option. */
export function getRange(
  {options, metric}: EligibleGoal,
  current?: Partial<Record<Metric, unknown>>,
): number[] {
  const present = current?.[metric];
  const isExtra = typeof present === 'number' && present !== 0 && !options.includes(present);
  return [...options, ...(isExtra ? [present] : [])].sort((a, b) => a - b);
}
