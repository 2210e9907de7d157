// What the history's bar charts show.
import {trackerTargetConfig} from '../../core/trackerTargetConfig';
import type {BarChartData} from '../../ui/charts/BarChart';
import type {ChartLimitLine} from '../../ui/charts/chartFrame';
import {ColorType, defaultColor} from '../../ui/theme/theme';
import type {ActivityHistoryEntry, HistoryQuery} from './historyApi';

/**
 * The values matter as strings: tabs are compared with them, the tables below are keyed by them,
 * and `useActivityHistoryEffect` builds a label key from them, "sleep" giving
 * "Global-Label-Sleep".
 */
export enum ChartType {
  Steps = 'steps',
  Mvpa = 'mvpa',
  Sleep = 'sleep',
  Calories = 'calories',
}
export type Grouping = 'days' | 'weeks' | 'months';

export const historyColors = {
  Steps: defaultColor(ColorType.Primary, 0),
  MvpaMins: defaultColor(ColorType.Secondary, 0),
  MvpaVigorousMins: defaultColor(ColorType.Accent, 0),
  Sleep: defaultColor(ColorType.Secondary, 1),
  Calories: defaultColor(ColorType.Base, 8),
} as const;

/**
 * How many entries to ask for. It is more than the 7 that `chartDataOf` sets as the visible range.
 */
const amounts: Record<Grouping, number> = {days: 60, weeks: 24, months: 12};
const types = {days: 'day', weeks: 'week', months: 'month'} as const;

/**
 * Calories ask for 7 whatever the grouping, though the type still follows it: weeks give 7 of type
 * "week".
 */
export const queryFor = (tab: string, grouping: Grouping): HistoryQuery => ({
  amount: tab === ChartType.Calories ? 7 : amounts[grouping],
  type: types[grouping],
});

/** By the first entry: an answer may be older than the chosen tab. */
export function kindOf([first]: readonly ActivityHistoryEntry[]): ChartType {
  // The order decides when an entry has several values: minutes win over hours, and hours over
  // calories. The checks are for undefined and not for zero, so a first day of 0 minutes is still
  // Mvpa. An empty answer falls through to steps.
  if (first?.mins !== undefined) return ChartType.Mvpa;
  if (first?.hours !== undefined) return ChartType.Sleep;
  return first?.calories !== undefined ? ChartType.Calories : ChartType.Steps;
}

const colors: Record<ChartType, string[]> = {
  steps: [historyColors.Steps],
  mvpa: [historyColors.MvpaMins, historyColors.MvpaVigorousMins],
  sleep: [historyColors.Sleep],
  calories: [historyColors.Calories],
};
/** For screen readers. */
const units: Record<ChartType, string> = {steps: 'steps', mvpa: 'mins', sleep: 'hours', calories: 'kcal'};
/**
 * One number for each part of a bar, in the same order as `colors` and the labels from the hook.
 * An absent value becomes 0, so the other bars keep their places.
 */
const valuesOf: Record<ChartType, (entry: ActivityHistoryEntry) => number[]> = {
  steps: ({steps = 0}) => [steps],
  mvpa: ({mins = 0, vigorousMins = 0}) => [mins, vigorousMins],
  sleep: ({hours = 0}) => [hours],
  calories: ({calories = 0}) => [calories],
};

/** The recommended levels. */
export function getLimitLineByGroupType(kind: ChartType, grouping: Grouping): ChartLimitLine[] {
  // The label is written by hand, so it has to change together with the value.
  const line = (value: number, label: string) => ({value, label, color: defaultColor(ColorType.Primary, 0)});
  // With the step target setting on there is one level, otherwise two. The weekly levels are seven
  // times the daily ones: 7 * 5000 is 35,000.
  const steps = trackerTargetConfig.isStepTargetEnable
    ? {days: [line(5000, '5,000')], weeks: [line(35_000, '35,000')]}
    : {
        days: [line(7500, '7,500'), line(10_000, '10,000')],
        weeks: [line(52_500, '52,500'), line(70_000, '70,000')],
      };
  const lines: Partial<Record<ChartType, Partial<Record<Grouping, ChartLimitLine[]>>>> = {
    steps,
    mvpa: {days: [line(30, '30 mins')], weeks: [line(150, '150 mins')]},
    sleep: {days: [line(7, '7 hr')], weeks: [line(49, '49 hr')]},
  };
  // Calories have no levels and no kind has any for months, so both end in the empty list.
  return lines[kind]?.[grouping] ?? [];
}

/** A day's heart rates and sleep sessions are a press away. */
export const shouldEnableBarHighlight = (grouping: Grouping, tab: string): boolean =>
  grouping === 'days' && (tab === ChartType.Mvpa || tab === ChartType.Sleep);

interface Selection {
  tab: string;
  grouping: Grouping;
  /** With goals of their own, nobody is shown the general ones. */
  hasPersonalGoals: boolean;
  /** Of the parts of a bar, for screen readers. */
  labels: string[];
}

/** Undefined when there is nothing to see. */
export function chartDataOf(
  entries: readonly ActivityHistoryEntry[],
  {tab, grouping, hasPersonalGoals, labels}: Selection,
): BarChartData | undefined {
  const kind = kindOf(entries);
  // Values, colours, unit and limits follow the kind found in the answer, so they fit each other
  // even when the tab has moved on. The bar highlight follows the tab instead.
  const y = entries.map(valuesOf[kind]);
  // One value above zero in any part of any bar is enough: [[0, 0], [12, 3]] is drawn, [[0, 0],
  // [0, 0]] is not.
  if (!y.flat().some(value => value > 0)) return undefined;
  return {
    x: entries.map(({date}) => date),
    y,
    chartType: kind,
    type: grouping,
    colors: colors[kind],
    labels,
    unit: units[kind],
    labelColor: defaultColor(ColorType.Base, 1),
    xLabelColor: defaultColor(ColorType.Base, 3),
    visibleXRangeMaximum: 7,
    enableBarHighlight: shouldEnableBarHighlight(grouping, tab),
    limits: hasPersonalGoals ? [] : getLimitLineByGroupType(kind, grouping),
    fixed: kind === ChartType.Sleep ? 1 : undefined,
  };
}

/** From beats per minute upwards, by the usual estimate of 220 minus the age. */
export function heartRateZones(age: number) {
  // At 50 years this is 170. The limits are 108.8 and 129.2 before rounding, so moderate starts at
  // 108 and vigorous at 129.
  const maximum = 220 - age;
  return {maximum, moderate: Math.floor(0.64 * maximum), vigorous: Math.floor(0.76 * maximum)};
}
