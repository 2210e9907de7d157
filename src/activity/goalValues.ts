// How goals and progress are written, and why a goal is sent.
import {commaSeparateDigits} from '../core/text';
import {Metric, type EligibleGoal, type MetricGoal} from './activityDashboardApi';

/**
 * Travels with a goal to tell where its value came from. getReason picks among the first three;
 * the others are set where goals are built without it.
 */
export enum Reason {
  default = 'MVL-Default-Goal',
  recommended = 'MVL-Recommended-Goal',
  custom = 'Custom-Goal',
  /** Never sent. */
  notFound = 'Goal-Not-Found',
  /** Kept unchanged. */
  current = 'Current-User-Goal',
  /**
   * Given by getFirstGoals to the MVPA goal of whoever isn't known to be fit.
   */
  gaqUnfit = 'GAQ-Unfit-Minimum-Goal',
}

/** By metric; 0 where there is none. */
export type GoalMap = Record<Metric, number>;
/**
 * A function, not a shared constant, because readBaseline writes its averages into the object it
 * gets.
 */
export const noGoals = (): GoalMap => ({STEPS: 0, MVPA: 0, SLEEP: 0});

/**
 * Goals are sent under these mixed-case names, while the rest of the code keys by upper case. A
 * metric that isn't listed, such as CALORIES, has no name.
 */
const names: Record<string, string> = {STEPS: 'Steps', MVPA: 'MVPA', SLEEP: 'Sleep'};
export const getMetricName = (metric: string): string | undefined => names[metric];

/**
 * Sleep counts in tenths, so an average of 0.04 hours becomes 0; other metrics pass through as
 * they are.
 */
export const getRoundedValueForMetric = (value: number, metric: string): number =>
  metric === Metric.SLEEP ? Number(value.toFixed(1)) : value;

/** "-" for whatever is no number. */
export function getLocalisedValue(value: unknown, metric: string): string {
  if (typeof value !== 'number' || Number.isNaN(value)) return '-';
  // The decimal stays even when it is zero: 7 is written "7.0".
  if (metric === Metric.SLEEP) return value.toFixed(1);
  return /^(STEPS|MVPA|CALORIES)$/.test(metric) ? commaSeparateDigits(Math.round(value)) : '-';
}

const units: Record<string, string> = {MVPA: 'min', SLEEP: 'hour'};

/** The units are English in every language. */
export function formatGoalValue(value: number | undefined, metric: string): string {
  const unit = units[metric] ?? '';
  // Compares the rounded value, so 1.04 hours of sleep reads "1.0 hour", while 0 minutes reads "0
  // mins". Steps have no unit, and the trim takes away the space left behind.
  const isOne = value !== undefined && getRoundedValueForMetric(value, metric) === 1;
  return `${getLocalisedValue(value, metric)} ${unit && !isOne ? `${unit}s` : unit}`.trim();
}

/**
 * The order decides: a value that is both recommended and the default counts as recommended, and a
 * default that is also an option counts as custom. An empty string means that none of them fits.
 */
export function getReason(value: number, {recommended, options, defaultGoal}: EligibleGoal): Reason | '' {
  if (value === recommended) return Reason.recommended;
  if (options.includes(value)) return Reason.custom;
  return value === defaultGoal ? Reason.default : '';
}

/** Whoever isn't known to be fit counts as unfit. */
export const isMetricMvpaAndHealthStatusUnfit = (metric: string, isUserGAQFit: boolean | undefined) =>
  metric === Metric.MVPA && !isUserGAQFit;

export const getSelectedGoals = (eligible: EligibleGoal[], current: Partial<GoalMap>): MetricGoal[] =>
  eligible.flatMap(goal => {
    const value = current[goal.metric];
    const metric = getMetricName(goal.metric);
    // A goal of 0 is a number and stays; a missing one is left out.
    if (typeof value !== 'number' || !metric) return [];
    return [{metric, value, reason: getReason(value, goal) || Reason.custom}];
  });

/**
 * Swaps the one reason that must not be sent for the custom one. The copy leaves the caller's goal
 * untouched.
 */
const sent = (goal: MetricGoal): MetricGoal =>
  goal.reason === Reason.notFound ? {...goal, reason: Reason.custom} : goal;

/** Only what differs from the present goals. */
export const getFilteredGoals = (goals: MetricGoal[], current: Partial<GoalMap>): MetricGoal[] =>
  goals.filter(({metric, value}) => current[metric.toUpperCase() as Metric] !== value).map(sent);

export const getMappedReasonFor = (goals: MetricGoal[]): MetricGoal[] => goals.map(sent);
