/*
 * Checks that coins paid, coins booked and coins shown agree. The first test feeds uploads
 * straight into takeUpload and compares the balance, the list of transactions and what paidFor
 * reports. The second goes through the calls of a phone and holds what the screens show as done
 * against the reasons in the transactions. Both move the world's clock by setting its "ahead"
 * before they act.
 */
import type {SignedInCall} from '../calls/calls';
import {phoneOf} from '../phoneOf';
import {DAY_MS} from '../state/calendar';
import {diaryDay} from '../state/diary';
import {metrics} from '../state/milestones';
import {transactionsOf} from '../state/purse';
import {createWorld} from '../state/world';
import {takeUpload} from './activity';
import {paidFor} from './earning';

const steps = (stepDate: string, stepCount: number) => ({steps: [{stepDate, stepCount}]});

// Nothing is known of the 23rd and the 24th before these uploads.
test.each([
  {what: 'one step too few', uploads: [steps('24/12/2026', 4999)], coins: 0},
  {what: 'a milestone', uploads: [steps('24/12/2026', 5000)], coins: 10},
  {what: 'the same again', uploads: [steps('24/12/2026', 5000), steps('24/12/2026', 5000)], coins: 10},
  {what: 'one after the other', uploads: [steps('24/12/2026', 8000), steps('24/12/2026', 12_000)], coins: 40},
  {what: 'all at once', uploads: [steps('24/12/2026', 12_000)], coins: 40},
  {what: 'two days', uploads: [steps('24/12/2026', 7500), steps('23/12/2026', 5000)], coins: 35},
  {what: 'somebody who has not joined', who: 'noel', uploads: [steps('24/12/2026', 12_000)], coins: 0},
])('milestones are paid once: $what', ({who = 'amara', uploads, coins}) => {
  const world = createWorld('demo', {now: () => Date.parse('2026-12-22T12:00:00+08:00')});
  const person = world.people.get(who)!;
  person.playedSince = world.startedAt;
  // Two days on, the clock stands at noon on the 24th. Both uploaded days then lie after the
  // start, and the 24th is today, which the check of the diary reads.
  world.ahead = 2 * DAY_MS;
  // An empty request is enough, since takeUpload gets the upload as an argument of its own.
  const call = {world, person, request: {}} as SignedInCall;
  const [before, booked] = [person.zestCoins, transactionsOf(call).length];
  for (const upload of uploads) takeUpload(call, upload);
  expect(diaryDay(call).steps).toBeGreaterThan(0);
  expect(person.zestCoins - before).toBe(coins);
  // The newest transactions stand first, so the new ones are the front of the list, as many as it
  // has grown by. This leaves out what was booked before the uploads.
  const paid = transactionsOf(call).slice(0, transactionsOf(call).length - booked);
  expect(paid.reduce((sum, {zestCoins}) => sum + zestCoins, 0)).toBe(coins);
  // The third view of the same sum. For the two days it is 25 for 7500 steps plus 10 for 5000,
  // which makes 35.
  const shown = ['2026-12-23', '2026-12-24'].map(day => paidFor(call, metrics[0]!, day));
  expect(shown[0]! + shown[1]!).toBe(coins);
});

/* eslint-disable @typescript-eslint/no-explicit-any -- any call's answer */
test.each([
  {what: 'at once, on a Sunday', startsAt: '2026-12-27T10:00:00+08:00', days: 0},
  {what: 'six days later', startsAt: '2026-12-24T18:30:00+08:00', days: 6},
])('whoever logs in $what has been paid for all that is shown as done', ({startsAt, days}) => {
  const {world, call} = phoneOf('mei', {startsAt});
  // The clock moves before the first call, so all answers below are given for the later day.
  world.ahead = days * DAY_MS;
  const paid: string[] = call('GET /zc-transactions').earned.flatMap(({items}: any) =>
    items.map(({reason}: any) => reason),
  );
  const reached = call('GET /special-challenges').filter(
    ({progress, timesGoalMustBeAchieved}: any) =>
      progress.filter(({completed}: any) => completed).length >= timesGoalMustBeAchieved,
  );
  for (const {title, currentParticipationWeek} of reached)
    expect(paid).toContain(`${title}, week ${currentParticipationWeek}`);
  const {tabs} = call('GET /challenge-progress', undefined, {challengeId: 'step-season-7'}).visualization;
  const week = tabs[0].series.find(({type}: any) => type === 'WeeklySummaryCard').config.features;
  // Works in both directions: a grey tick must have no coins, and any other tick must have some.
  for (const {progressIndicator, bottomLabel} of week)
    expect(bottomLabel.text === '-').toBe(progressIndicator.image === 'greyTick');
  const attended = call('GET /my-schedule').attended.filter(({isVirtual}: any) => !isVirtual);
  const names: string[] = attended.map(({eventName}: any) => eventName);
  // Comparing lengths finds an event that was not paid, which makes the list shorter, and one paid
  // twice, which makes it longer.
  expect(paid.filter(reason => names.includes(reason))).toHaveLength(names.length);
  // Guards against a test that checks nothing: at zero days at least one challenge must have been
  // reached, or the loop over them would pass while empty.
  expect(reached.length + days).toBeGreaterThan(0);
});
