// Each person's goals and averages. A new average is worked out with each month, and asks for a review.
import {dayOf, daysAfter} from './calendar';
import {activeMinutes, diaryDays, sleepHours, type DiaryDay} from './diary';
import {perPerson} from './perPerson';
import type {Owner} from './types';

const DAYS_OF_AVERAGE = 28;
const monthOf = ({world}: Owner) => dayOf(world.now()).slice(0, 7);

interface Goals {
  step: number;
  mvpa: number;
  sleep: number;
}

export const goalsOf = perPerson((world, person) => ({
  step: 10_000,
  mvpa: 30,
  sleep: 7,
  /** Those before, each with the last day it held on; the oldest first. */
  earlier: [] as (Goals & {until: string})[],
  /** The month of the last average that the user has answered: at first, the one the sandbox began in. */
  answered: person.hasHistory ? dayOf(world.now()).slice(0, 7) : '',
}));

/** They hold from today on. */
export function setGoals(owner: Owner, changed: Partial<Goals>): void {
  const goals = goalsOf(owner);
  const {step, mvpa, sleep, earlier} = goals;
  const until = daysAfter(dayOf(owner.world.now()), -1);
  if (earlier.at(-1)?.until !== until) earlier.push({step, mvpa, sleep, until});
  Object.assign(goals, changed);
}

export function goalsOn(owner: Owner, day: string): Goals {
  const goals = goalsOf(owner);
  return goals.earlier.find(({until}) => day <= until) ?? goals;
}

export function baselineOf(owner: Owner) {
  const month = monthOf(owner);
  const {answered} = goalsOf(owner);
  const yesterday = daysAfter(dayOf(owner.world.now()), -1);
  // Of days that no sync has told of, nothing is known.
  const lately = diaryDays(owner, daysAfter(yesterday, 1 - DAYS_OF_AVERAGE), yesterday).filter(
    ({steps, sleep}) => steps > 0 || sleep.length > 0,
  );
  // Nobody's average counts the days before they had a tracker, nor the night before its first day.
  const averageOf = (read: (day: DiaryDay) => number) => {
    const values = lately.map(read);
    const counted = values.slice(values.findIndex(value => value > 0));
    return (
      Math.round((counted.reduce((sum, value) => sum + value, 0) / Math.max(1, counted.length)) * 10) / 10
    );
  };
  const steps = averageOf(day => day.steps);
  return {
    id: month,
    type: answered ? ('REEVALUATED' as const) : ('INITIAL' as const),
    status: steps || !answered ? ('LIVE' as const) : ('EXPIRED' as const),
    isAcknowledged: answered === month,
    metrics: [
      {name: 'STEPS', value: Math.round(steps)},
      {name: 'MVPA', value: Math.round(averageOf(activeMinutes))},
      {name: 'SLEEP', value: averageOf(sleepHours)},
    ],
  };
}

const steps = (from: number, to: number, step: number) =>
  Array.from({length: Math.round((to - from) / step) + 1}, (_, index) => from + index * step);

const eligibleGoals = [
  {metric: 'STEPS', recommended: 7500, defaultGoal: 5000, options: steps(2000, 20_000, 500)},
  {metric: 'MVPA', recommended: 25, defaultGoal: 20, options: steps(10, 60, 5)},
  {metric: 'SLEEP', recommended: 7.5, defaultGoal: 7, options: steps(6, 9, 0.5)},
];

/** A little more than the average is recommended, where there is one. */
export function eligibleGoalsOf(owner: Owner) {
  const {metrics} = baselineOf(owner);
  return eligibleGoals.map(goal => {
    const average = metrics.find(({name}) => name === goal.metric)?.value;
    const next = average && (goal.options.find(option => option > average) ?? goal.options.at(-1));
    return {...goal, recommended: next || goal.recommended};
  });
}

export function answerBaseline(owner: Owner): void {
  goalsOf(owner).answered = monthOf(owner);
}
