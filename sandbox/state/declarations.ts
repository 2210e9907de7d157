// Each person's health declarations: the newest holds for half a year.
import type {HealthDeclarationStatus} from '../../src/api/userService';
import {DAY_MS, dayOf, shownDay} from './calendar';
import {perPerson} from './perPerson';
import type {Owner} from './types';

interface Declaration {
  status: string;
  declaredAt: number;
}

const VALID_DAYS = 182;
const SOON_DAYS = 14;

/** The newest first. Who is unwell declared it longest ago, and is soon asked again. */
const bookOf = perPerson<Declaration[]>((world, {hasHistory, isFit}) => {
  // Earlier than anything in the diary.
  const daysAgo = isFit ? 100 : VALID_DAYS - 5;
  return hasHistory ? [{status: isFit ? 'fit' : 'unfit', declaredAt: world.now() - daysAgo * DAY_MS}] : [];
});

const hasLapsed = ({declaredAt}: Declaration, at: number) => at - declaredAt > VALID_DAYS * DAY_MS;

export function declarationOf(owner: Owner): HealthDeclarationStatus {
  const now = owner.world.now();
  const [newest] = bookOf(owner);
  if (!newest) {
    return {status: 'none', validity: 'none', validityText: 'NOT DECLARED', hasDeclaredToday: false};
  }
  if (hasLapsed(newest, now)) {
    return {status: 'expired', validity: 'expired', validityText: 'EXPIRED', hasDeclaredToday: false};
  }
  const end = newest.declaredAt + VALID_DAYS * DAY_MS;
  const isEnding = end - now < SOON_DAYS * DAY_MS;
  return {
    status: newest.status,
    validity: isEnding ? 'expiring' : 'valid',
    validityText: isEnding ? 'EXPIRING SOON' : `VALID TILL ${shownDay(end).toUpperCase()}`,
    hasDeclaredToday: dayOf(newest.declaredAt) === dayOf(now),
  };
}

export function declare(owner: Owner, status: string): void {
  bookOf(owner).unshift({status, declaredAt: owner.world.now()});
  owner.person.isFit = status !== 'unfit';
}

/** Whether a day began so. What is declared during it, or later, changes nothing that has been counted. */
export function beganUnfit(owner: Owner, day: string): boolean {
  const book = bookOf(owner);
  const held = book.find(({declaredAt}) => dayOf(declaredAt) < day) ?? book.at(-1);
  return held?.status === 'unfit';
}

/** What held on each day from start to end, both included and written "YYYY-MM-DD". */
export function declarationHistory(
  owner: Owner,
  start: string,
  end: string,
): Record<string, {status: string}> {
  const days: Record<string, {status: string}> = {};
  for (let at = Date.parse(`${start}T12:00:00+08:00`); dayOf(at) <= end; at += DAY_MS) {
    const held = bookOf(owner).find(({declaredAt}) => dayOf(declaredAt) <= dayOf(at));
    days[dayOf(at)] = {status: !held ? 'none' : hasLapsed(held, at) ? 'expired' : held.status};
  }
  return days;
}
