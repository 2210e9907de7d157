// What each person has scanned. Refusals, stamps, histories and pending transactions are counted from it.
import {HOUR_MS, dayOf} from './calendar';
import {perPerson} from './perPerson';
import type {Person} from './people';
import type {Owner, World} from './types';

/** What a code is, and gives. */
interface Code {
  /** As the transactions show it. */
  reason: string;
  zestCoins: number;
  voucher?: string;
  /** The passport that gets a stamp. */
  stamp?: 'food' | 'drink' | 'grocery';
  /** Where it hangs, for "Scan & Win". */
  outletId?: string;
  /** The shop takes so long to tell what was bought. */
  daysToWait?: number;
}

const meal: Code = {
  reason: 'Healthier meal',
  zestCoins: 25,
  voucher: '$1 off your next healthier drink',
  stamp: 'food',
};
const atOutlet = (outletId: string): Code => ({reason: 'Scan & Win', zestCoins: 10, outletId});

/** By their text. */
export const codes: Partial<Record<string, Code>> = {
  'tavr://receipt/meal': meal,
  'tavr://receipt/in-part': {...meal, voucher: undefined},
  'tavr://receipt/without-consent': meal,
  'tavr://receipt/drink': {reason: 'Healthier drink', zestCoins: 10, stamp: 'drink'},
  'tavr://receipt/groceries': {reason: 'Healthier groceries', zestCoins: 40, stamp: 'grocery'},
  'tavr://receipt/not-ready': {...meal, voucher: undefined, daysToWait: 7},
  'tavr://gift/zestcoins': {reason: 'Health fair', zestCoins: 50},
  'tavr://gift/voucher': {reason: 'Health fair', zestCoins: 0, voucher: '$3 Oriole Bakery voucher'},
  'tavr://scanwin/lakeside': atOutlet('lakeside'),
  'tavr://scanwin/heron': atOutlet('heron'),
  'tavr://scanwin/oriole': atOutlet('oriole'),
};

export interface Scan extends Code {
  id: string;
  /** The code's text. */
  text: string;
  at: number;
  /** Its coins and its stamp come then. */
  paidAt: number;
}

const earlier: [hoursAgo: number, text: string][] = [
  [290, 'tavr://scanwin/heron'],
  [149, 'tavr://receipt/groceries'],
  [100, 'tavr://receipt/meal'],
  [74, 'tavr://scanwin/oriole'],
  [52, 'tavr://receipt/drink'],
  [49, 'tavr://receipt/not-ready'],
  [28, 'tavr://receipt/meal'],
  [27, 'tavr://scanwin/heron'],
  [26, 'tavr://scanwin/lakeside'],
];

function scanOf(number: number, text: string, at: number): Scan {
  const code = codes[text]!;
  const paidAt = at + (code.daysToWait ?? 0) * 24 * HOUR_MS;
  return {...code, id: `NT-${5500 + number}`, text, at, paidAt};
}

/** The oldest first. */
export const scansBefore = ({startedAt}: World, {hasHistory}: Person): Scan[] =>
  hasHistory
    ? earlier.map(([hoursAgo, text], number) => scanOf(number, text, startedAt - hoursAgo * HOUR_MS))
    : [];

const bookOf = perPerson(scansBefore);

/** The newest first. */
export const scansOf = (owner: Owner): Scan[] => [...bookOf(owner)].reverse();

export function addScan(owner: Owner, text: string): Scan {
  const book = bookOf(owner);
  const scan = scanOf(book.length, text, owner.world.now());
  book.push(scan);
  return scan;
}

export function scansOfToday(owner: Owner): Scan[] {
  const today = dayOf(owner.world.now());
  return scansOf(owner).filter(({at}) => dayOf(at) === today);
}
