/*
 * Writes a few diary days for someone without a history, then checks that averages skip the days
 * before the first record and that pages round a night alike.
 */
import {phoneOf} from '../phoneOf';
import {midnight} from './calendar';
import {writeDay} from './diary';

const MINUTE_MS = 60_000;

test('whoever begins at noon has averages of what was counted, and one length of the night on all pages', () => {
  const phone = phoneOf('noel', {startsAt: '2026-12-24T09:00:00+08:00'});
  const start = midnight('2026-12-23');
  writeDay(phone, '2026-12-22', {steps: 3000});
  // Steps average (3000 + 9000) / 2 = 6000. The night's 447 minutes are 7.45 hours, shown as 7.5;
  // the day before has no sleep and isn't counted.
  writeDay(phone, '2026-12-23', {steps: 9000, sleep: [{start, end: start + 447 * MINUTE_MS}]});
  const {baseline} = phone.call('GET /activity-dashboard/baseline-with-eligible-goals');
  expect(baseline.metrics).toEqual([
    {name: 'STEPS', value: 6000},
    {name: 'MVPA', value: 0},
    {name: 'SLEEP', value: 7.5},
  ]);

  const today = midnight('2026-12-24');
  writeDay(phone, '2026-12-24', {sleep: [{start: today, end: today + 447 * MINUTE_MS}]});
  const home = phone.call('GET /dashboard').activityInfo.data.sleep.hours;
  expect([home, phone.call('GET /activity-summary').sleepDuration]).toEqual([7.5, 7.5]);
});
