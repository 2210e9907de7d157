/*
 * Reduces the back end's answer to the newest day, taking steps and mvpa each from their own list.
 * No answer gives an empty result, whereas an answer with an empty list throws.
 */
import type {ActivitySyncAnswer} from './syncApi';
import type {LatestDayActivity} from './syncTypes';

/**
 * Turns 01/05/2023 into 2023-05-01, whose order as text is the order in time.
 */
const sortable = (day: string) => day.split('/').reverse().join('-');

/** Of two entries of the same day the later one in the list holds. */
function newestOf<Day>(days: readonly Day[], dateOf: (day: Day) => string): Day {
  // Sorts a copy, so the answer stays as it is. The sort is stable: equal dates keep their order,
  // and the last one wins.
  const newest = [...days].sort((a, b) => sortable(dateOf(a)).localeCompare(sortable(dateOf(b)))).at(-1);
  if (!newest) throw new Error('The answer holds no day');
  return newest;
}

export function getLatestDayActivityFromSyncResult(
  answer: ActivitySyncAnswer | null | undefined,
  warning?: unknown,
): LatestDayActivity {
  if (!answer?.data) return {};
  const {steps, mvpa, lastSyncedAt, sleepDuration, forceRefreshDashboard = false} = answer.data;
  const newestMvpa = newestOf(mvpa, ({mvpaDate}) => mvpaDate);
  return {
    steps: newestOf(steps, ({stepDate}) => stepDate).stepCount,
    mvpa: {mins: newestMvpa.mvpa, vigorousMins: newestMvpa.vigorousMvpa},
    forceRefreshDashboard,
    ...(lastSyncedAt && {lastSyncedAt}),
    ...(typeof sleepDuration === 'number' && {sleepDuration}),
    ...(warning !== undefined && {warning}),
  };
}
