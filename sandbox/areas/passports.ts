// Stamp passports and scan cycles, from what people have scanned and eaten.
import type {
  ChallengeRewardItem,
  MetricPassport,
  ProgressCardPageData,
  ProgressCardTab,
  StampPassportProgress,
} from '../../src/challenges/progress/progressApi';
import {signedIn, type Handlers} from '../calls/calls';
import {ok} from '../calls/http';
import {dayOf, daysAfter, midnight} from '../state/calendar';
import {mondayOf} from '../state/milestones';
import {earnOnce} from '../state/purse';
import {scansOf} from '../state/scans';
import type {Owner} from '../state/types';
import {daysOfChallenge, membershipOf} from './challenges';
import {eatenOn} from './meallog/eaten';

function scanWeek(owner: Owner, value: string, label: string, monday: string): ProgressCardTab {
  const sunday = daysAfter(monday, 6);
  // Days are strings of the form 2026-12-21, which sort as the calendar does; Monday and Sunday
  // both belong to the week.
  const isCounted = (day: string) => monday <= day && day <= sunday;
  const scans = scansOf(owner).filter(({outletId, at}) => outletId && isCounted(dayOf(at)));
  // Two scans a day for seven days make the 14. The markers at 4, 8 and 14 read 40, 80 and 140.
  return {
    value,
    label,
    title: 'Your scan cycles',
    series: [
      {
        type: 'ProgressCard',
        order: 0,
        config: {
          title: `${scans.length} of 14 scans`,
          features: [
            {
              progress: scans.length,
              markers: [4, 8, 14].map(position => ({
                position,
                bottomLabel: `${position * 10}`,
                bottomIcon: 'heart',
              })),
              style: {barColor: 'delightGreen'},
            },
          ],
          link: 'pdr-scan-history?challengeId=step-season-7',
        },
      },
    ],
  };
}

const CHALLENGE = 'eat-well';
/**
 * A passport of 10 has a half bonus at stamp 5 and the full one at 10; one of 5 has the full one
 * alone. A size that isn't a multiple of 5 would have no full bonus.
 */
const BONUS_EVERY = 5;

const passports = {
  food: {size: 10, isWeekly: true},
  drink: {size: 10, isWeekly: false},
  grocery: {size: 5, isWeekly: true},
  // A stamp for each day.
  meal_log: {size: 5, isWeekly: true},
};
type Metric = keyof typeof passports;

function stampsSince(owner: Owner, metric: Metric, from: number): number {
  // Goes by paidAt and not by the time of the scan, so a pending receipt gives no stamp until its
  // paidAt has come.
  if (metric !== 'meal_log')
    return scansOf(owner).filter(
      ({stamp, paidAt}) => stamp === metric && from <= paidAt && paidAt <= owner.world.now(),
    ).length;
  // Counts days and not meals: two meals on one day make one stamp. Today is included.
  let days = 0;
  for (let day = dayOf(from); day <= dayOf(owner.world.now()); day = daysAfter(day, 1))
    if (eatenOn(owner, day).length) days++;
  return days;
}

/** The day of joining counts as a whole: a meal has no time of day. */
const countsFrom = (owner: Owner) =>
  midnight(dayOf(membershipOf(owner, CHALLENGE)?.registeredAt ?? owner.world.now()));

function passportOf(owner: Owner, metric: Metric): MetricPassport {
  const {size, isWeekly} = passports[metric];
  const {lastDay} = daysOfChallenge(owner, CHALLENGE);
  const monday = mondayOf(dayOf(owner.world.now()));
  const sunday = daysAfter(monday, 6);
  const joined = countsFrom(owner);
  const start = isWeekly ? midnight(monday) : joined;
  // Whoever joined on Wednesday has stamps from Wednesday on, though the week shown starts on
  // Monday. Stamps beyond the size are cut off: 12 drinks show as 10.
  const total = Math.min(size, stampsSince(owner, metric, Math.max(start, joined)));
  return {
    total,
    maxCredit: size,
    resetLimit: isWeekly,
    isFinalInterval: lastDay <= sunday,
    intervalStart: new Date(start).toISOString(),
    intervalEnd: new Date(midnight(isWeekly ? sunday : lastDay)).toISOString(),
    stampsData: Array.from({length: size}, (_, index) => {
      // Counts from 1, so that the fifth stamp, and not the sixth, is a bonus.
      const number = index + 1;
      const isBonus = number % BONUS_EVERY === 0;
      return {
        number,
        type: isBonus ? 'bonus' : 'normal',
        collected: number <= total,
        ...(isBonus && {rewardsBasketId: number === size ? 'full' : 'half'}),
      };
    }),
  };
}

const passportsOf = (owner: Owner) =>
  Object.fromEntries((Object.keys(passports) as Metric[]).map(metric => [metric, passportOf(owner, metric)]));

/**
 * Whatever isn't "full" is worth 50, a missing id included. payStamps and challenge-rewards share
 * this, so the reward shown is the one paid.
 */
const coinsIn = (basket = '') => (basket === 'full' ? 200 : 50);

/** Whoever has just got a stamp may have got a bonus with it. */
export function payStamps(owner: Owner): void {
  // Lets through just those who have joined and not withdrawn: without a membership the value is
  // undefined, which isn't false either.
  if (membershipOf(owner, CHALLENGE)?.hasWithdrawn !== false) return;
  // Goes through the passports afresh at each call, bonuses paid before included. The key of
  // metric, start of interval and number tells one bonus from another, so a weekly passport can
  // pay anew in a new week.
  for (const [metric, {intervalStart, stampsData}] of Object.entries(passportsOf(owner)))
    for (const {number, collected, rewardsBasketId} of stampsData)
      if (collected && rewardsBasketId)
        earnOnce(
          owner,
          `${metric} ${intervalStart} ${number}`,
          'Eat, Drink, Shop Healthy',
          coinsIn(rewardsBasketId),
        );
}

export const passportHandlers: Handlers = {
  'GET /challenge-progress/progress-history': signedIn(call => {
    const monday = mondayOf(dayOf(call.world.now()));
    const page: ProgressCardPageData = {
      tabs: [
        scanWeek(call, 'thisWeek', 'This Week', monday),
        scanWeek(call, 'lastWeek', 'Last Week', daysAfter(monday, -7)),
      ],
    };
    return ok(page);
  }),
  'GET /challenge-ntvo-progress': signedIn(call => {
    const progress: StampPassportProgress = {
      registeredDate: new Date(countsFrom(call)).toISOString(),
      metric: passportsOf(call),
    };
    return ok(progress);
  }),
  'GET /challenge-rewards': signedIn(({request}) => {
    const coins = coinsIn(request.query.rewardsBasketId);
    const rewards: ChallengeRewardItem[] = [{name: `${coins} Zestcoins`, imageUrl: '', type: 'zestcoin'}];
    return ok(rewards);
  }),
};
