// What a day's steps, active minutes and sleep earn. Every page that promises coins for them reads this table,
// and uploads pay by it, each milestone once.
import {dayOf, daysAfter, midnight, shownDay, weekdayOf} from './calendar';
import {activeMinutes, diaryDay, livedOn, sleepHours, type DiaryDay} from './diary';
import type {Person} from './people';
import type {Owner, World} from './types';

export interface Metric {
  name: 'STEPS' | 'MVPA' | 'SLEEP';
  label: string;
  unit: string;
  /** Each pays its own Zestcoins. */
  milestones: [value: number, zestCoins: number][];
  read: (day: DiaryDay) => number;
}

export const metrics: Metric[] = [
  {
    name: 'STEPS',
    label: 'Steps',
    unit: 'steps',
    milestones: [
      [5000, 10],
      [7500, 15],
      [10_000, 15],
    ],
    read: day => day.steps,
  },
  {
    name: 'MVPA',
    label: 'MVPA',
    unit: 'active minutes',
    milestones: [
      [10, 5],
      [20, 5],
      [30, 10],
    ],
    read: activeMinutes,
  },
  {name: 'SLEEP', label: 'Sleep', unit: 'hours of sleep', milestones: [[7, 10]], read: sleepHours},
];

export interface Reached {
  /** No other milestone is called so, in whatever words `reason` tells it. */
  what: string;
  reason: string;
  zestCoins: number;
}

export const reachedOn = (diary: DiaryDay & {day: string}, of: readonly Metric[] = metrics): Reached[] =>
  of.flatMap(({name, unit, milestones, read}) =>
    milestones
      .filter(([value]) => read(diary) >= value)
      .map(([value, zestCoins]) => ({
        what: `${name} ${value} ${diary.day}`,
        reason: `${value.toLocaleString('en')} ${unit} on ${shownDay(midnight(diary.day))}`,
        zestCoins,
      })),
  );

/** A goal for some days of each week, beside the milestones of each day. */
interface WeekGoal {
  title: string;
  picture: string;
  /** From the week in which the sandbox started, which is 0. */
  firstWeek: number;
  weeks: number;
  metric: Metric['name'];
  isMet: (day: DiaryDay) => boolean;
  times: number;
  zestCoins: number;
}

const weekGoals: WeekGoal[] = [
  {
    title: 'Year-end steps',
    picture: 'activity-challenge-dashboard-hero-image',
    firstWeek: -1,
    weeks: 4,
    metric: 'STEPS',
    isMet: ({steps}) => steps >= 5000,
    times: 5,
    zestCoins: 100,
  },
  {
    title: 'Sleep Better Week',
    picture: 'activity-challenge-dashboard-special-challenge-default-image',
    firstWeek: 0,
    weeks: 1,
    metric: 'SLEEP',
    isMet: day => sleepHours(day) >= 6,
    times: 5,
    zestCoins: 50,
  },
];

export const mondayOf = (day: string): string => daysAfter(day, -weekdayOf(day));

type DiaryOf = (day: string) => DiaryDay;

/** Those of this day's week, with what has been done of them. */
export function weekGoalsOn(owner: Owner, day: string, diaryOf: DiaryOf = one => diaryDay(owner, one)) {
  const monday = mondayOf(day);
  const days = [0, 1, 2, 3, 4, 5, 6].map(count => daysAfter(monday, count));
  return weekGoals.flatMap(goal => {
    const first = daysAfter(mondayOf(dayOf(owner.world.startedAt)), 7 * goal.firstWeek);
    const week =
      Array.from({length: goal.weeks}, (_, index) => daysAfter(first, 7 * index)).indexOf(monday) + 1;
    const progress = days.map(date => ({date, completed: goal.isMet(diaryOf(date))}));
    return week ? {...goal, week, days: progress} : [];
  });
}

/** A week's goal belongs to the day on which it was reached. */
export function earnedBy(
  owner: Owner,
  day: string,
  diaryOf: DiaryOf = one => diaryDay(owner, one),
): Reached[] {
  const metGoals = weekGoalsOn(owner, day, diaryOf).filter(
    ({days, times}) => days.filter(({completed}) => completed)[times - 1]?.date === day,
  );
  return [
    ...reachedOn({day, ...diaryOf(day)}),
    ...metGoals.map(({title, week, zestCoins}) => {
      const reason = `${title}, week ${week}`;
      return {what: reason, reason, zestCoins};
    }),
  ];
}

/** What somebody with a history had been paid by the sandbox's start: as far back as pages show it. */
export function milestonesBefore(world: World, person: Person): (Reached & {paidAt: number})[] {
  const today = dayOf(world.startedAt);
  return [0, 1, 2, 3, 4, 5, 6].flatMap(daysAgo => {
    const day = daysAfter(today, -daysAgo);
    const paidAt = Math.min(world.startedAt, midnight(daysAfter(day, 1)) - 1);
    const owner = {world, person};
    const earned = earnedBy(owner, day, one => livedOn(owner, one, 0, world.startedAt));
    return earned.map(reached => ({...reached, paidAt}));
  });
}
