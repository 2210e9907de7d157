import {typeWordOfOnlyTab, withoutSleep} from './progressTabs';

test.each([
  ['This Week', 'This Week'],
  ['MVPA minutes', 'MVPA'],
  ['mealLog', 'meal'],
  ['', ''],
])('a page whose only tab is "%s" is about "%s"', (label, word) =>
  expect(typeWordOfOnlyTab(label)).toBe(word),
);

test('the sleep tab goes, unless it is the only one', () => {
  const [steps, sleep] = [{value: 'steps'}, {value: 'sleep'}];
  expect([withoutSleep([steps, sleep]), withoutSleep([sleep])]).toEqual([[steps], [sleep]]);
});
