// What a day's small arc shows.
import type {ArcSegment} from '../../ui/charts/IntegratedProgressBar';
import {
  DEFAULT_EMPTY_DAILY_ACHIEVEMENTS,
  getMetricRank,
  METRIC_COLORS,
  progressInPercentage,
} from '../achievements';
import {Metric, type MetricAchievement} from '../activityDashboardApi';

const FUTURE = {color: '#B2B0AD', strokeColor: '#7B7874'};

interface Day {
  /** None on a day without a record. */
  metrics?: MetricAchievement[];
  /** MVPA doesn't count then. */
  isUnfit: boolean;
  isFuture: boolean;
}

export function dayArc({metrics, isUnfit, isFuture}: Day): {segments: ArcSegment[]; isEveryGoalMet: boolean} {
  const known = (metrics ?? []).filter(({metric}) => getMetricRank(metric) >= 0);
  // A missing list, an empty one and one with unknown metrics only all end here, so the arc falls
  // back to the default empty records.
  const shown = known.length ? known : DEFAULT_EMPTY_DAILY_ACHIEVEMENTS.metrics;
  // Sorted as a copy, because sort works in place and would reorder the shared default records.
  const sorted = [...shown].sort((a, b) => getMetricRank(a.metric) - getMetricRank(b.metric));
  // On an unfit day MVPA keeps its segment, at 0, but has no say in whether the goals are met.
  const counts = ({metric}: MetricAchievement) => !isUnfit || metric.toUpperCase() !== Metric.MVPA;
  // A goal of 0 is none, and can't be met.
  const counted = sorted.filter(record => counts(record) && record.goal > 0);
  // `every` is true for an empty list, so the length check keeps a day without countable goals
  // from passing as met.
  return {
    segments: sorted.map(record => ({
      progressPercentage: counts(record) ? progressInPercentage(record.progress, record.goal) : 0,
      ...(isFuture ? FUTURE : {color: METRIC_COLORS[record.metric.toUpperCase() as Metric]}),
    })),
    isEveryGoalMet: counted.length > 0 && counted.every(({progress, goal}) => progress >= goal),
  };
}
