import {useState} from 'react';
import {isToday} from '../../core/dates';
import {isDeepEqual} from '../../core/equality';
import type {ActivitySummary} from '../../activity/activitySummary';

/** A summary speaks of the day on which it came: the next morning it counts as none. */
export function useTodaysSummary() {
  const [kept, setKept] = useState<{summary: ActivitySummary; receivedAt: number}>();
  return {
    summary: kept && isToday(kept.receivedAt) ? kept.summary : undefined,
    keepSummary: (summary: ActivitySummary | undefined) =>
      setKept(known =>
        known && isToday(known.receivedAt) && isDeepEqual(known.summary, summary)
          ? known
          : summary && {summary, receivedAt: Date.now()},
      ),
  };
}
