// Each person's Zestcoins: how they came about, and what is still to come or to go.
import {DAY_MS} from './calendar';
import {milestonesBefore} from './milestones';
import {perPerson} from './perPerson';
import {scansBefore} from './scans';
import type {Owner} from './types';

export interface Transaction {
  /** As the history shows it. */
  reason: string;
  type: 'credited' | 'redeemed' | 'claimed' | 'expired' | 'capExceeded';
  /** Never negative: the type tells which way. */
  zestCoins: number;
  happenedAt: number;
  /** For what is paid once: a milestone of a day, a session, a stamp. */
  what?: string;
}

/** Those with a negative day are still to come. */
const known: (readonly [daysAgo: number, type: Transaction['type'], zestCoins: number, reason: string])[] = [
  [-8, 'expired', 120, 'Zestcoins expired'],
  ...[1, 2].map(day => [day, 'credited', 20, 'Ten Calm Days: task of the day'] as const),
  ...[1, 2, 3, 4].map(day => [day, 'credited', 20, 'Strong at Home: task of the day'] as const),
  ...[1, 3].map(day => [day, 'credited', 20, 'Zumba after Work'] as const),
  [6, 'redeemed', 450, '$3 Oriole Bakery voucher'],
  [13, 'credited', 300, 'National Step Challenge'],
  [20, 'capExceeded', 40, 'Partner programmes'],
  [34, 'expired', 75, 'Zestcoins expired'],
  [41, 'claimed', 750, '$5 transit top-up'],
];

/** What a transaction does to the balance. */
const effectOf = ({type, zestCoins}: Transaction) =>
  type === 'credited' ? zestCoins : type === 'capExceeded' ? 0 : -zestCoins;

const credited = (reason: string, zestCoins: number, happenedAt: number, what?: string) =>
  ({reason, type: 'credited', zestCoins, happenedAt, what}) satisfies Transaction;

const newestFirst = (one: Transaction, other: Transaction) => other.happenedAt - one.happenedAt;

interface Purse {
  /** The newest first. */
  booked: Transaction[];
  /** Scans that are being looked at, and coins that expire: the next one last. */
  coming: Transaction[];
}

const everythingOf = perPerson<Purse>((world, person) => {
  if (!person.hasHistory) return {booked: [], coming: []};
  const at = (daysAgo: number) => world.now() - daysAgo * DAY_MS;
  const all = [
    ...known.map(([daysAgo, type, zestCoins, reason]): Transaction => ({
      reason,
      type,
      zestCoins,
      happenedAt: at(daysAgo),
    })),
    ...scansBefore(world, person).map(({reason, zestCoins, paidAt}) => credited(reason, zestCoins, paidAt)),
    ...milestonesBefore(world, person).map(({reason, zestCoins, paidAt, what}) =>
      credited(reason, zestCoins, paidAt, what),
    ),
  ].sort(newestFirst);
  const booked = all.filter(({happenedAt}) => happenedAt <= world.now());
  const before = person.zestCoins - booked.reduce((sum, transaction) => sum + effectOf(transaction), 0);
  booked.push({reason: 'From last season', type: 'credited', zestCoins: before, happenedAt: at(58)});
  return {booked, coming: all.filter(({happenedAt}) => happenedAt > world.now())};
});

function book(owner: Owner, {booked}: Purse, transaction: Transaction): void {
  owner.person.zestCoins += effectOf(transaction);
  booked.unshift(transaction);
  booked.sort(newestFirst);
}

/** What has become due by now is booked, each at its own time. */
function purseOf(owner: Owner): Purse {
  const purse = everythingOf(owner);
  while ((purse.coming.at(-1)?.happenedAt ?? Infinity) <= owner.world.now())
    book(owner, purse, purse.coming.pop()!);
  return purse;
}

export function balanceOf(owner: Owner): number {
  purseOf(owner);
  return owner.person.zestCoins;
}

/** The newest first. */
export const transactionsOf = (owner: Owner): readonly Transaction[] => purseOf(owner).booked;

/** The next one last. */
export const comingTransactionsOf = (owner: Owner): readonly Transaction[] => purseOf(owner).coming;

function receive(owner: Owner, transaction: Transaction): void {
  const purse = purseOf(owner);
  purse.coming = [...purse.coming, transaction].sort(newestFirst);
  purseOf(owner);
}

/** At once, or at a time to come. */
export const earn = (owner: Owner, reason: string, zestCoins: number, at = owner.world.now()): void =>
  receive(owner, credited(reason, zestCoins, at));

/** For what is earned once. Asked again, it pays nothing. */
export function earnOnce(
  owner: Owner,
  what: string,
  reason: string,
  zestCoins: number,
  at = owner.world.now(),
): void {
  const {booked, coming} = purseOf(owner);
  const isPaid = [...booked, ...coming].some(transaction => transaction.what === what);
  if (zestCoins && !isPaid) receive(owner, credited(reason, zestCoins, at, what));
}

/** False, and nothing happens, when the purse holds too little. */
export function spend(
  owner: Owner,
  reason: string,
  zestCoins: number,
  type: 'redeemed' | 'claimed' = 'redeemed',
): boolean {
  const purse = purseOf(owner);
  if (owner.person.zestCoins < zestCoins) return false;
  book(owner, purse, {reason, type, zestCoins, happenedAt: owner.world.now()});
  // The oldest are spent first, which are those that expire.
  const expiring = purse.coming.find(coming => coming.type === 'expired');
  if (expiring) expiring.zestCoins = Math.max(0, expiring.zestCoins - zestCoins);
  purse.coming = purse.coming.filter(coming => coming.zestCoins);
  return true;
}
