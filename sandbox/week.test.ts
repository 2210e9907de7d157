import {phoneOf} from './phoneOf';
import {HOUR_MS, dayOf, daysAfter} from './state/calendar';

/* eslint-disable @typescript-eslint/no-explicit-any -- any call's answer */
const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);
const itemsOf = (days: any[]): any[] => days.flatMap(({items}) => items);

test.each(['noel', 'amara'])('what %s does in a week is the same on every page, and stays so', id => {
  // A Monday evening.
  const {world, call} = phoneOf(id, {startsAt: '2026-12-21T20:00:00+08:00'});
  const today = () => dayOf(world.now());
  const tracker = {deviceId: `${id}-at-garmin`, type: 'FitnessApp', name: 'Garmin Connect', model: 'Garmin'};
  call('POST /register-tracker', tracker);
  for (const challengeId of ['step-season-7', 'eat-well']) call('POST /register-challenge', {challengeId});
  call('POST /series/ten-calm-days/register');
  const qigong = {eventId: 'qigong', sessionIds: ['qigong-1'], dependentIds: []};
  call('POST /register-sessions', qigong);

  const [food] = call('GET /food');
  let past: any[] = [];
  let earned: string[] = [];
  for (let evening = 0; evening < 7; evening++) {
    call('GET /garmin/dailies');
    const meal = {date: today(), mealBandId: 5, foodId: food.id, quantity: 1};
    call('POST /food/logs', [meal]);
    call('POST /scan', {qrData: 'tavr://receipt/meal'});
    if (evening === 6) {
      // Back to the morning's session, which lies before this evening.
      expect(call('GET /my-schedule').attended.map(({id: session}: any) => session)).toContain('qigong-1');
    }

    const home = call('GET /dashboard');
    const history = call('GET /zc-transactions');
    const gained = itemsOf(history.earned);
    const balance = sum(gained.map(coinsOf)) - sum(itemsOf(history.used).map(coinsOf));
    expect([home.zestCoins.data, call('GET /wallet/zestcoins').total]).toEqual([balance, balance]);

    const {steps} = call('GET /activity-summary');
    const range = {startDate: today(), endDate: today()};
    const [{progress}] = call('GET /activity-dashboard/daily-achievements', undefined, range)[today()]
      .metrics;
    const days = call('GET /step-history', undefined, {type: 'day', amount: '14'});
    expect([home.activityInfo.data.step.steps, progress, days.at(-1).steps]).toEqual([steps, steps, steps]);
    // No sync changes a day that was over and told.
    expect(days).toEqual(expect.arrayContaining(past.slice(evening)));
    past = days.slice(0, -1);

    // Each coin that the challenge shows for a day's steps has been paid.
    const {tabs} = call('GET /challenge-progress', undefined, {challengeId: 'step-season-7'}).visualization;
    const week = tabs[0].series.find(({type}: any) => type === 'WeeklySummaryCard').config.features;
    const shown = sum(week.map(({bottomLabel}: any) => Number(bottomLabel.text) || 0));
    const paid = gained.filter(({reason}: any) => / steps on /.test(reason));
    expect(shown).toBe(sum(paid.filter(isOfLastDays(today())).map(coinsOf)));

    const [eaten] = call('GET /food/dashboard/summary', undefined, {from: today(), to: today()});
    expect(home.mealLog.data.totalEnergy).toBe(eaten.totalEnergy);
    const {food: stamps, meal_log: meals} = call('GET /challenge-ntvo-progress').metric;
    const receipts = gained.filter(
      ({reason, happenedAt}: any) => reason === 'Healthier meal' && Date.parse(happenedAt) >= world.startedAt,
    );
    expect([stamps.total, meals.total]).toEqual([receipts.length, Math.min(5, evening + 1)]);

    if (evening === 6) expect([shown > 0, stamps.total > 5]).toEqual([true, true]);

    const inbox = call('GET /users/messages');
    expect(home.unreadMessagesCount.data).toBe(inbox.unreadCount);
    // What has been paid stands where it stood.
    const reasons = gained.map(({reason, happenedAt}: any) => `${reason} ${happenedAt}`);
    expect(reasons).toEqual(expect.arrayContaining(earned));
    earned = reasons;

    if (evening === 5) {
      world.ahead += 12 * HOUR_MS;
      call('POST /scan', {qrData: 'tavr://event/check-in'});
      world.ahead += 12 * HOUR_MS;
    } else world.ahead += 24 * HOUR_MS;
  }
});

const coinsOf = ({type, zestCoins}: any): number => (type === 'capExceeded' ? 0 : zestCoins);
const isOfLastDays =
  (today: string) =>
  ({reason}: any): boolean =>
    dayOf(Date.parse(`${reason.split(' on ')[1]} 12:00 +08:00`)) >= daysAfter(today, -6);
