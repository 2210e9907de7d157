import {dayjs, type Dayjs} from '../../core/dates';
import {isProcessing, type ActivitySummary} from '../../activity/activitySummary';
import type {LatestDayActivity} from '../../tracker/sync/syncTypes';
import type {DailyActivity} from '../dashboardData';

export interface DayValues {
  steps: number;
  /** Minutes. */
  mvpa: number;
  /** Hours; missing when none were counted. */
  sleep?: number;
}

export const dayValuesOf = (info?: Partial<DailyActivity>): DayValues => ({
  steps: info?.step?.steps ?? 0,
  mvpa: info?.mvpa?.mins ?? 0,
  sleep: info?.sleep?.hours ?? undefined,
});

const isSameDay = (a: Dayjs, b: Dayjs) => a.isSame(b, 'day');
/** A night belongs to the day that it ends on: its days run from noon to noon. */
const NOON_HOURS = 12;

/**
 * What home shows after a sync. Of the same day the larger value counts: another source may have counted more.
 * Days are those of the phone's own clock.
 */
export function mergeDay(known: DayValues, synced: LatestDayActivity, lastSyncBefore?: string): DayValues {
  const now = dayjs(synced.lastSyncedAt);
  const before = dayjs(lastSyncBefore ?? synced.lastSyncedAt);
  const larger = (old: number, value: number | undefined) =>
    value === undefined ? old : isSameDay(before, now) ? Math.max(old, value) : value;
  const isSameNight = isSameDay(before.subtract(NOON_HOURS, 'hour'), now.subtract(NOON_HOURS, 'hour'));
  const {sleepDuration} = synced;
  return {
    steps: larger(known.steps, synced.steps),
    mvpa: larger(known.mvpa, synced.mvpa?.mins),
    sleep:
      isSameNight && known.sleep !== undefined && sleepDuration !== undefined
        ? Math.max(known.sleep, sleepDuration)
        : sleepDuration,
  };
}

/**
 * While the back end works on an upload, its summary may be from before it: what the user has just seen arrive
 * must not go away again. Both are of today.
 */
export function summaryAfterSync(
  summary: ActivitySummary | undefined,
  synced: DayValues,
): ActivitySummary | undefined {
  if (!summary || !isProcessing(summary)) return summary;
  const {steps, mvpa, sleepDuration} = summary;
  return {
    ...summary,
    steps: Math.max(steps ?? 0, synced.steps),
    mvpa: {...mvpa, mins: Math.max(mvpa?.mins ?? 0, synced.mvpa)},
    sleepDuration: Math.max(sleepDuration ?? 0, synced.sleep ?? 0) || undefined,
  };
}
