// Who earns Zestcoins by walking and sleeping, and for what: whoever takes part in the step season.
import {dayOf} from '../state/calendar';
import {diaryDay} from '../state/diary';
import {earnedBy, reachedOn, type Metric, type Reached} from '../state/milestones';
import type {Person} from '../state/people';
import {transactionsOf} from '../state/purse';
import type {World} from '../state/types';
import {challengeOf, daysOfChallenge} from './challenges';

interface Owner {
  world: World;
  person: Person;
}

const SEASON = 'step-season-7';

export function takesPart(owner: Owner, day = dayOf(owner.world.now())): boolean {
  const {hasRegistered, hasWithdrawn} = challengeOf(owner, SEASON);
  const {firstDay, lastDay} = daysOfChallenge(owner, SEASON);
  return !!hasRegistered && !hasWithdrawn && day >= firstDay && day <= lastDay;
}

/** Everything that a day has earned, paid already or not. */
export const earnedOn = (owner: Owner, day: string): Reached[] =>
  takesPart(owner, day) ? earnedBy(owner, day) : [];

/** By the transactions. */
export function paidFor(owner: Owner, metric: Metric, day: string): number {
  const paid = new Set(transactionsOf(owner).map(({reason}) => reason));
  return reachedOn({day, ...diaryDay(owner, day)}, [metric])
    .filter(({reason}) => paid.has(reason))
    .reduce((sum, {zestCoins}) => sum + zestCoins, 0);
}
