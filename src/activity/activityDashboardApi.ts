// Goals, the averages they are set from, and what has been achieved.
import {itemsWith, needRecord, numbersOf} from '../api/answers';
import {client, harmlessly, type ApiResult} from '../api/httpClient';

export enum Metric {
  STEPS = 'STEPS',
  MVPA = 'MVPA',
  SLEEP = 'SLEEP',
}
/** In the order in which they are always listed. */
export const METRICS: readonly Metric[] = [Metric.STEPS, Metric.MVPA, Metric.SLEEP];

export enum Frequency {
  WEEKLY = 'WEEKLY',
  DAILY = 'DAILY',
}
export enum BaselineType {
  INITIAL = 'INITIAL',
  REEVALUATED = 'REEVALUATED',
}
export enum BaselineStatus {
  LIVE = 'LIVE',
  /** Too little recent data for an average. */
  EXPIRED = 'EXPIRED',
}
/** Of the partner health programme. */
export enum GlintaraAccountStatus {
  ACTIVE = 'ACTIVE',
  WITHDRAWN_IN_CURRENT_WEEK = 'WITHDRAWN_IN_CURRENT_WEEK',
}

export interface EligibleGoal {
  metric: Metric;
  /** One of the options. */
  recommended: number;
  /** Rising. */
  options: number[];
  /** For whoever skips. */
  defaultGoal: number;
}

export interface BaselineWithEligibleGoals {
  baseline: {
    id: string | number;
    type: `${BaselineType}`;
    status: `${BaselineStatus}`;
    /** The user has set, changed or skipped the goals of this baseline. */
    isAcknowledged: boolean;
    /** Averages, in steps, minutes and hours. */
    metrics: {name: Metric; value: number}[];
  };
  /** One for each metric that can have a goal. */
  eligibleGoals: EligibleGoal[];
}

export interface UserGoals {
  step: number;
  mvpa: number;
  sleep: number;
}

/** As it is sent: named "Steps", "MVPA" or "Sleep". */
export interface MetricGoal {
  metric: string;
  value: number;
  reason: string;
}

export interface MetricAchievement {
  metric: string;
  goal: number;
  /** Steps, minutes, or hours with decimals. */
  progress: number;
}
/** By day, "YYYY-MM-DD"; a day without a record may be missing. */
export type DailyAchievements = Record<string, {metrics: MetricAchievement[]}>;

export interface ActivityChallenge {
  metric: string;
  frequency: `${Frequency}`;
  progress: number;
  milestones?: {value: number; zestcoins: number}[];
}
export interface ChallengeProgressSummary {
  userAge: number;
  glintaraAccountStatus?: `${GlintaraAccountStatus}`;
  isUserUnfitDuringWeek?: boolean;
  gaqDeclarationStatus?: string;
  challengeProgress?: ActivityChallenge[];
}

/** An empty answer is one without records: each day then stands empty. */
const readDays = (result: ApiResult<DailyAchievements | null>): ApiResult<DailyAchievements> => ({
  ...result,
  data: Object.fromEntries(
    Object.entries(result.data ?? {}).map(([date, day]) => [
      date,
      {metrics: itemsWith(day?.metrics, 'metric')},
    ]),
  ),
});

export const fetchDailyAchievementsForRange = (range: {startDate: string; endDate: string}) =>
  client().get<DailyAchievements | null>('activity-dashboard/daily-achievements', range).then(readDays);

const hasTexts = ({metric, frequency}: ActivityChallenge) =>
  METRICS.includes(metric as Metric) && frequency in Frequency;

const readChallenges = (
  result: ApiResult<ChallengeProgressSummary>,
): ApiResult<ChallengeProgressSummary> => ({
  ...result,
  data: {
    ...result.data,
    challengeProgress: itemsWith(result.data.challengeProgress, 'metric', 'frequency')
      .filter(hasTexts)
      .map(challenge => ({
        ...challenge,
        progress: challenge.progress ?? 0,
        milestones: itemsWith(challenge.milestones, 'value').map(({value, zestcoins}) => ({
          value,
          zestcoins: zestcoins ?? 0,
        })),
      })),
  },
});

export const activityDashboardApi = {
  async fetchBaselineWithEligibleGoals(query: {editMode: 'true' | 'false'}) {
    const {data} = await client()
      .get<BaselineWithEligibleGoals>('activity-dashboard/baseline-with-eligible-goals', query)
      .then(needRecord('baseline'));
    const {baseline, eligibleGoals} = data;
    return {
      data: {
        baseline: {...baseline, metrics: itemsWith(baseline.metrics, 'name')},
        eligibleGoals: itemsWith(eligibleGoals, 'metric')
          .map(goal => ({...goal, options: numbersOf(goal.options)}))
          .filter(({options}) => options.length),
      },
    };
  },
  getGoals: () => client().get<UserGoals>('activity-dashboard/goals').then(needRecord()),
  setGoalsForMetrics: (goals: MetricGoal[]) => harmlessly().post('activity-dashboard/goals', {goals}),
  updateGoalsForMetrics: (change: {
    goals: MetricGoal[];
    baselineId?: BaselineWithEligibleGoals['baseline']['id'];
  }) => harmlessly().put('activity-dashboard/goals', change),
  acknowledgeBaseline: (id: string | number) =>
    harmlessly().put(`activity-dashboard/baselines/${encodeURIComponent(id)}`, {}),
  fetchDailyAchievementsForRange,
  getActivityChallengeProgress: () =>
    client()
      .get<ChallengeProgressSummary>('activity-dashboard/challenge-progress')
      .then(needRecord())
      .then(readChallenges),
};
