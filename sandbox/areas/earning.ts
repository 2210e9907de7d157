// Who earns Zestcoins by walking and sleeping, and for what: whoever takes part in the step season.
import {dayOf} from '../state/calendar';
import {diaryDay} from '../state/diary';
import {earnedBy, reachedOn, type Metric, type Reached} from '../state/milestones';
import {transactionsOf} from '../state/purse';
import type {Owner} from '../state/types';
import {challengeOf, daysOfChallenge} from './challenges';

const SEASON = 'step-season-7';

export function takesPart(owner: Owner, day = dayOf(owner.world.now())): boolean {
  const {hasRegistered, hasWithdrawn} = challengeOf(owner, SEASON);
  const {firstDay, lastDay} = daysOfChallenge(owner, SEASON);
  return !!hasRegistered && !hasWithdrawn && day >= firstDay && day <= lastDay;
}

/** Everything that a day has earned, paid already or not. */
export const earnedOn = (owner: Owner, day: string): Reached[] =>
  takesPart(owner, day) ? earnedBy(owner, day) : [];

/** What its owner has got for it. */
export function paidFor(owner: Owner, metric: Metric, day: string): number {
  const paid = new Set(transactionsOf(owner).map(({what}) => what));
  return reachedOn({day, ...diaryDay(owner, day)}, [metric])
    .filter(({what}) => paid.has(what))
    .reduce((sum, {zestCoins}) => sum + zestCoins, 0);
}
