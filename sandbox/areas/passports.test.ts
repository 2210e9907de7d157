/*
 * Checks stamps, bonuses, pending receipts and outlet scans by playing through days on a sandbox
 * phone. Each test starts a phone of its own with startPhone, sends calls and compares the
 * answers. Time moves when a test raises world.ahead, so the order of scanning, joining and
 * sleeping decides in which week a stamp falls.
 */
import {phoneOf} from '../phoneOf';
import {DAY_MS} from '../state/calendar';

/** Noel's phone on a Monday. */
function startPhone() {
  const {world, person, call} = phoneOf('noel', {startsAt: '2026-12-21T12:00:00+08:00'});
  return {
    world,
    person,
    call,
    join: (challengeId: string) => call('POST /register-challenge', {challengeId}),
    scan: (text: string) => call('POST /scan', {qrData: `tavr://receipt/${text}`}),
    scanAt: (outlet: string) => {
      const scan = {qrData: `tavr://scanwin/${outlet}`, latitude: 1.35, locationCapturedAt: 'now'};
      return call('POST /scan/scanwin-qr', {data: JSON.stringify(scan), signature: 'hers'});
    },
    stamps: () => {
      const {metric} = call('GET /challenge-ntvo-progress');
      // The expected arrays follow this order, so [5, 1, 0, 5] is five food stamps, one drink, no
      // grocery and five days with meals.
      return ['food', 'drink', 'grocery', 'meal_log'].map(name => metric[name].total);
    },
    sleep: (days = 1) => (world.ahead += days * DAY_MS),
  };
}

test('a week of receipts and meals fills the passports, and a full row pays what it promises', () => {
  const {world, person, call, join, scan, stamps, sleep} = startPhone();
  join('eat-well');
  const eat = (date: string) =>
    call('POST /food/logs', [{date, mealBandId: 3, foodId: call('GET /food')[0].id, quantity: 1}]);
  for (let day = 21; day <= 25; day++) {
    expect(scan('meal')).toHaveProperty('purchaseId');
    // A second meal receipt on one day is turned down, while a second meal is logged but adds no
    // stamp, as meal_log counts days.
    expect(scan('meal').code).toBe('Tavr-BFF-SCAN-002');
    eat(`2026-12-${day}`);
    eat(`2026-12-${day}`);
    if (day < 25) sleep();
  }
  scan('drink');
  // Five of ten food stamps reach the half bonus of 50, and five of five meal days the full one of
  // 200.
  expect(stamps()).toEqual([5, 1, 0, 5]);
  // Five meals, a drink, half of a passport and a whole one.
  expect(person.zestCoins).toBe(5 * 25 + 10 + 50 + 200);

  // On Monday a new week begins; drinks count on.
  world.ahead = 7 * DAY_MS;
  expect(stamps()).toEqual([0, 1, 0, 0]);
});

test('what was scanned and eaten earlier on the day of joining counts', () => {
  const {call, join, scan, stamps} = startPhone();
  scan('meal');
  call('POST /food/logs', [
    {date: '2026-12-21', mealBandId: 2, foodId: call('GET /food')[0].id, quantity: 1},
  ]);
  // Joining comes after the scan and the meal, yet both count, as countsFrom goes back to
  // midnight.
  join('eat-well');
  expect(stamps()).toEqual([1, 0, 0, 1]);
});

test('a receipt that isn’t ready is pending for a week, and then pays', () => {
  const {call, join, scan, stamps, sleep} = startPhone();
  join('eat-well');
  const {purchaseId} = scan('not-ready');
  const pending = () => call('GET /zc-transactions').pending.flatMap(({items}: {items: object[]}) => items);
  expect(call('GET /ntvo-purchase-result', undefined, {purchaseId}).code).toBe('Tavr-BFF-SCAN-007');
  expect([pending(), stamps()[0]]).toMatchObject([[{id: purchaseId}], 0]);
  // The receipt is paid on 28 December, and its stamp counts for that week and not for the week of
  // the scan.
  sleep(7);
  expect([pending(), stamps()[0], call('GET /dashboard').zestCoins.data]).toEqual([[], 1, 25]);
});

test('"Scan & Win" takes two codes a day of whoever has joined, and remembers them', () => {
  const {call, join, scanAt, sleep} = startPhone();
  expect(scanAt('heron')).toMatchObject({
    code: 'Tavr-BFF-SCAN-022',
    extras: {challengeId: 'step-season-7'},
  });
  join('step-season-7');
  const [first, again, second, third] = ['heron', 'heron', 'oriole', 'lakeside'].map(scanAt);
  expect(first.eligibleChallenges).toEqual([{id: 'step-season-7', name: 'National Step Challenge'}]);
  expect(second).toHaveProperty('eligibleChallenges');
  // The second "heron" is a repeat and doesn't use up the limit, so "oriole" still counts and
  // "lakeside" is the one too many.
  expect([again.code, third.code]).toEqual(['Tavr-BFF-SCAN-020', 'Tavr-BFF-SCAN-021']);
  sleep();
  scanAt('heron');
  const history = call('GET /scan/user-scan-history').items;
  expect(
    history.map(({scanDate, outletName}: Record<string, string>) => `${scanDate} ${outletName}`),
  ).toEqual([
    '2026-12-22 Heron Road Market',
    '2026-12-21 Oriole Sports Hall',
    '2026-12-21 Heron Road Market',
  ]);
});
