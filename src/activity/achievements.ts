// A day's metrics as values against goals. "-" stands for what is missing.
import {ColorType, defaultColor} from '../ui/theme/theme';
import {Metric, METRICS, type MetricAchievement} from './activityDashboardApi';

export const MISSING = '-';
export type MetricValue = number | typeof MISSING;
export type MetricGoals = Record<Metric, MetricValue>;
export type MetricProgress = Record<Metric, MetricValue | undefined>;

export const METRIC_COLORS: Record<Metric, string> = {
  STEPS: defaultColor(ColorType.Primary, 0),
  MVPA: defaultColor(ColorType.Secondary, 0),
  SLEEP: defaultColor(ColorType.Secondary, 1),
};

/** For a day without a record: nothing done, and never a reached goal. */
export const DEFAULT_EMPTY_DAILY_ACHIEVEMENTS: {metrics: MetricAchievement[]} = {
  metrics: METRICS.map(metric => ({metric, goal: 1, progress: 0})),
};

/** A goal of 0 is none. */
export const getTargetOrDefault = (value: number | string | null | undefined): MetricValue =>
  typeof value === 'number' && value ? value : MISSING;

export const getMetricRank = (metric: string): number => METRICS.indexOf(metric.toUpperCase() as Metric);

const mapOf = <Value>(valueOf: (metric: Metric) => Value) =>
  Object.fromEntries(METRICS.map(metric => [metric, valueOf(metric)])) as Record<Metric, Value>;

export function getMetricAchievements(
  metrics: MetricAchievement[] | undefined,
  asksForPlaceholders = false,
): {goals: MetricGoals; progress: MetricProgress} {
  if (asksForPlaceholders) return {goals: mapOf(() => MISSING), progress: mapOf(() => MISSING)};
  // The back end writes a name now in capitals, now not.
  const recordOf = (metric: Metric) => metrics?.find(record => record.metric.toUpperCase() === metric);
  return {
    goals: mapOf(metric => getTargetOrDefault(recordOf(metric)?.goal)),
    progress: mapOf(metric => recordOf(metric)?.progress),
  };
}

type Targets = Partial<Record<'step' | 'mvpa' | 'sleep', {target?: number}>>;

export const getMetricTargets = (targets: Targets | undefined): MetricGoals => ({
  STEPS: getTargetOrDefault(targets?.step?.target),
  MVPA: getTargetOrDefault(targets?.mvpa?.target),
  SLEEP: getTargetOrDefault(targets?.sleep?.target),
});

/** Whole per cent, rounded down; 150 stays 150. */
export const progressInPercentage = (value: unknown, target: unknown): number =>
  typeof value === 'number' && typeof target === 'number' && target > 0
    ? // Multiplied first: 0.58 * 100 is a little less than 58.
      Math.floor((value * 100) / target)
    : 0;
