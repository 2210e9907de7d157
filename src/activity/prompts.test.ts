/*
 * Checks which text key, or a blank, the arc's line gets for given metrics, date, tracker and
 * page.
 */
import {getIntegratedDashboardMessage} from './prompts';

/**
 * Entries are keyed by position, and each has a value, so none counts as not yet known.
 */
const day = (...percentages: number[]) =>
  Object.fromEntries(
    percentages.map((progressPercentage, index) => [index, {progressPercentage, progressValue: 1}]),
  );
const today = '2026-12-23';
const now = Date.parse(`${today}T04:00:00Z`);
/**
 * Needed because the function takes the tracker as absent by default; the last rows rely on that
 * default.
 */
const withTracker = {isTrackerAbsent: false, now};

// Each percentage is capped at 100 before averaging: 150 and 50 give 75, not 100. The average is
// rounded down, so 100, 100 and 99 stay at 99, short of "Title4".
test.each([
  ['nothing yet', {...withTracker, metrics: day(0, 0)}, 'Title1'],
  ['no metrics', {...withTracker, metrics: {}}, 'Title1'],
  ['more than enough of one, half of another', {...withTracker, metrics: day(150, 50)}, 'Title3'],
  ['nearly all', {...withTracker, metrics: day(100, 100, 99)}, 'Title3'],
  ['all', {...withTracker, metrics: day(250)}, 'Title4'],
  ['another day', {...withTracker, metrics: day(100), selectedDate: '2026-12-22'}, ' '],
  ['today by its date', {...withTracker, metrics: day(100), selectedDate: today}, 'Title4'],
  [
    'a value not yet known',
    {...withTracker, metrics: {a: {progressPercentage: 0}}, isProgressPage: true},
    ' ',
  ],
  ['no tracker at home', {metrics: day(100), now}, 'Title4'],
  ['no tracker at home, with prompts', {metrics: day(100), hasPrompts: true, now}, 'Title1'],
  ['no tracker on the progress page', {metrics: day(100), isProgressPage: true, now}, 'Title6'],
])('the line in the arc: %s', (_case, given, expected) => {
  const line = getIntegratedDashboardMessage(given);
  expect(line).toBe(expected === ' ' ? ' ' : `Home-DailyProgress-${expected}`);
});
