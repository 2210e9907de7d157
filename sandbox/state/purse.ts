// Each person's Zestcoins. The balance is `person.zestCoins`; here is how it came about.
import {perPerson} from './perPerson';
import type {Person} from './people';
import type {World} from './types';

export interface Transaction {
  /** As the history shows it. */
  reason: string;
  type: 'credited' | 'redeemed' | 'claimed' | 'expired' | 'capExceeded';
  /** Never negative: the type tells which way. */
  zestCoins: number;
  happenedAt: number;
}

interface Owner {
  world: World;
  person: Person;
}

const DAY_MS = 24 * 60 * 60_000;

const earlier: [daysAgo: number, type: Transaction['type'], zestCoins: number, reason: string][] = [
  [0, 'credited', 10, 'Steps of the day'],
  [1, 'credited', 25, 'Steps of the day'],
  [3, 'credited', 150, 'Healthier breakfast'],
  [6, 'redeemed', 450, '$3 Oriole Bakery voucher'],
  [6, 'credited', 25, 'Steps of the day'],
  [13, 'credited', 300, 'National Step Challenge'],
  [20, 'capExceeded', 40, 'Partner programmes'],
  [34, 'expired', 75, 'Zestcoins expired'],
  [41, 'claimed', 750, '$5 transit top-up'],
  [58, 'credited', 500, 'Welcome to the season'],
];

const bookOf = perPerson<Transaction[]>((world, {hasHistory}) =>
  hasHistory
    ? earlier.map(([daysAgo, type, zestCoins, reason]) => ({
        reason,
        type,
        zestCoins,
        happenedAt: world.now() - daysAgo * DAY_MS,
      }))
    : [],
);

/** The newest first. */
export const transactionsOf = (owner: Owner): readonly Transaction[] => bookOf(owner);

export function earn(owner: Owner, reason: string, zestCoins: number): void {
  owner.person.zestCoins += zestCoins;
  bookOf(owner).unshift({reason, type: 'credited', zestCoins, happenedAt: owner.world.now()});
}

/** False, and nothing happens, when the purse holds too little. */
export function spend(
  owner: Owner,
  reason: string,
  zestCoins: number,
  type: 'redeemed' | 'claimed' = 'redeemed',
): boolean {
  if (owner.person.zestCoins < zestCoins) return false;
  owner.person.zestCoins -= zestCoins;
  bookOf(owner).unshift({reason, type, zestCoins, happenedAt: owner.world.now()});
  return true;
}
