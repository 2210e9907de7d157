/*
 * Checks how goals and progress are turned into percentages, texts and the reasons sent with them.
 * The functions are called directly with plain values, without mocks or set-up.
 */
import {getMetricAchievements, getTargetOrDefault, progressInPercentage} from './achievements';
import {Metric} from './activityDashboardApi';
import {formatGoalValue, getFilteredGoals, getReason, getSelectedGoals} from './goalValues';

// Rounding down keeps 7499 of 7500 at 99, so 100 means reached. 2900 of 5000 guards the order of
// the arithmetic: dividing first would end at 57.
test.each([
  [2900, 5000, 58],
  [9000, 7500, 120],
  [7499, 7500, 99],
  ['-', 7500, 0],
  [5, 0, 0],
  [5, '-', 0],
])('%s of %s is %i per cent', (value, target, expected) =>
  expect(progressInPercentage(value, target)).toBe(expected),
);

test('a goal of 0 is none, and names are compared without their case', () => {
  expect(getTargetOrDefault(0)).toBe('-');
  const {goals, progress} = getMetricAchievements([{metric: 'Mvpa', goal: 30, progress: 12}]);
  // Where no record exists, the goal becomes "-" but the progress stays undefined.
  expect(goals).toEqual({STEPS: '-', MVPA: 30, SLEEP: '-'});
  expect(progress).toEqual({STEPS: undefined, MVPA: 12, SLEEP: undefined});
});

// The singular follows the rounded number: 1.04 reads "1.0 hour", 1.06 "1.1 hours".
test.each([
  [7500, 'STEPS', '7,500'],
  [0, 'MVPA', '0 mins'],
  [1, 'MVPA', '1 min'],
  [7, 'SLEEP', '7.0 hours'],
  [1.04, 'SLEEP', '1.0 hour'],
  [1.06, 'SLEEP', '1.1 hours'],
  [undefined, 'STEPS', '-'],
  [undefined, 'SLEEP', '- hours'],
])('%s %s reads "%s"', (value, metric, text) => expect(formatGoalValue(value, metric)).toBe(text));

test('why a goal is sent', () => {
  const goal = {metric: Metric.STEPS, recommended: 8000, options: [5000, 8000, 10_000], defaultGoal: 5000};
  // 8000 is also an option, but being recommended wins; 6000 is neither and gets an empty reason.
  expect([8000, 5000, 6000].map(value => getReason(value, goal))).toEqual([
    'MVL-Recommended-Goal',
    'Custom-Goal',
    '',
  ]);
  const selected = getSelectedGoals([goal], {STEPS: 6000});
  expect(selected).toEqual([{metric: 'Steps', value: 6000, reason: 'Custom-Goal'}]);
  // A goal equal to the current one is dropped.
  expect(getFilteredGoals(selected, {STEPS: 6000})).toEqual([]);
  expect(getFilteredGoals([{metric: 'Steps', value: 1, reason: 'Goal-Not-Found'}], {STEPS: 2})).toEqual([
    {metric: 'Steps', value: 1, reason: 'Custom-Goal'},
  ]);
});
