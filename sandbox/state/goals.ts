// Each person's goals and averages. A new average is worked out with each month, and asks for a review.
import {dayOf, daysAfter} from './calendar';
import {activeMinutes, diaryDays, sleepHours} from './diary';
import {perPerson} from './perPerson';
import type {Person} from './people';
import type {World} from './types';

interface Owner {
  world: World;
  person: Person;
}

const DAYS_OF_AVERAGE = 28;
const monthOf = ({world}: Owner) => dayOf(world.now()).slice(0, 7);

export const goalsOf = perPerson((world, person) => ({
  step: 10_000,
  mvpa: 30,
  sleep: 7,
  /** The month of the last average that the user has answered: at first, the one the sandbox began in. */
  answered: person.hasHistory ? dayOf(world.now() - world.ahead).slice(0, 7) : '',
}));

export function baselineOf(owner: Owner) {
  const month = monthOf(owner);
  const {answered} = goalsOf(owner);
  const yesterday = daysAfter(dayOf(owner.world.now()), -1);
  const days = diaryDays(owner, daysAfter(yesterday, 1 - DAYS_OF_AVERAGE), yesterday);
  const average = (values: number[]) =>
    Math.round((values.reduce((sum, value) => sum + value, 0) / DAYS_OF_AVERAGE) * 10) / 10;
  const steps = average(days.map(({steps}) => steps));
  return {
    id: month,
    type: answered ? ('REEVALUATED' as const) : ('INITIAL' as const),
    status: steps || !answered ? ('LIVE' as const) : ('EXPIRED' as const),
    isAcknowledged: answered === month,
    metrics: [
      {name: 'STEPS', value: Math.round(steps)},
      {name: 'MVPA', value: Math.round(average(days.map(activeMinutes)))},
      {name: 'SLEEP', value: average(days.map(sleepHours))},
    ],
  };
}

export function answerBaseline(owner: Owner): void {
  goalsOf(owner).answered = monthOf(owner);
}
