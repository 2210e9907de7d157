/*
 * Checks the two rules for joining values: mergeDay for a sync against what home knew, and
 * summaryAfterSync for a summary that may be older than the sync.
 */
import {mergeDay, summaryAfterSync} from './dayValues';

const known = {steps: 6000, mvpa: 20, sleep: 7};
/**
 * Steps are fewer and minutes more than known, so each case shows which side won.
 */
const run = (lastSyncedAt: string, steps = 4000, mins = 25, sleepDuration: number | undefined = 6.5) => ({
  lastSyncedAt,
  steps,
  mvpa: {mins, vigorousMins: 0},
  sleepDuration,
});

// From 23:00 to 08:00 the date changes, so 4000 steps replace 6000; twelve hours earlier both fall
// on the 22nd, so the longer sleep, 7, stays.
test.each([
  ['later that day', '2026-12-23T15:00:00', run('2026-12-23T18:00:00'), {steps: 6000, mvpa: 25, sleep: 7}],
  ['the next morning', '2026-12-22T23:00:00', run('2026-12-23T08:00:00'), {steps: 4000, mvpa: 25, sleep: 7}],
  ['over noon', '2026-12-23T11:00:00', run('2026-12-23T13:00:00'), {steps: 6000, mvpa: 25, sleep: 6.5}],
  ['a first sync', undefined, run('2026-12-23T13:00:00'), {steps: 6000, mvpa: 25, sleep: 7}],
  ['without an answer', '2026-12-23T11:00:00', {}, {steps: 6000, mvpa: 20, sleep: undefined}],
])('a sync %s', (_case, before, synced, expected) => {
  expect(mergeDay(known, synced, before)).toEqual(expected);
});

test.each([
  [
    'is from before the sync',
    {steps: 6240, mvpa: {mins: 18}},
    {steps: 6740, mvpa: {mins: 20}, sleepDuration: 7},
  ],
  ['knows of more', {steps: 7000, sleepDuration: 8}, {steps: 7000, mvpa: {mins: 20}, sleepDuration: 8}],
  ['says nothing', {}, {steps: 6740, mvpa: {mins: 20}, sleepDuration: 7}],
])('a summary that is still being made and %s takes nothing away', (_what, summary, expected) => {
  const synced = {steps: 6740, mvpa: 20, sleep: 7};
  expect(summaryAfterSync({status: 'PROCESSING', ...summary}, synced)).toMatchObject(expected);
  // Done, it is right, whatever it says.
  expect(summaryAfterSync({status: 'COMPLETED' as never, ...summary}, synced)).toMatchObject(summary);
});
