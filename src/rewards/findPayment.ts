import {soon} from '../api/patience';
import {fetchServerTime} from '../api/serverTimeApi';

const MINUTE_MS = 60_000;

interface Doubt<Entry> {
  price: number;
  /** Just before the payment, if it could be had. */
  balanceBefore?: number;
  /** Of the phone's clock, which may be hours ahead. */
  sentAt: number;
  balance: Promise<number>;
  /** The history's entries of exactly this price. */
  entries: Promise<Entry[]>;
  paidAt: (entry: Entry) => string;
}

/** In whole seconds by the back end's clock, rather too early than too late. */
async function serverTimeOf(moment: number): Promise<number> {
  const {data} = await fetchServerTime();
  return Math.floor(data.timestamp - (Date.now() - moment) / 1000);
}

/**
 * What came of a payment whose answer got lost: its entry in the history, `{}` when only the balance tells that it was
 * paid, or undefined. Whatever was paid before is never taken for it.
 */
export async function findPayment<Entry extends object>({
  price,
  balanceBefore,
  sentAt,
  balance,
  entries,
  paidAt,
}: Doubt<Entry>): Promise<Partial<Entry> | undefined> {
  const search = Promise.all([entries, serverTimeOf(sentAt)]).then(([all, since]) => ({
    entry: all.find(entry => Date.parse(paidAt(entry)) / 1000 >= since),
  }));
  const quickSearch = soon(search).catch(() => undefined);
  const now = await soon(balance).catch(() => undefined);
  const spent = balanceBefore === undefined || now === undefined ? undefined : balanceBefore - now;
  const isUntouched = price > 0 && spent === 0;
  // Later, as much may have been earned since. Until then, an entry is from the very second before.
  if (isUntouched && Date.now() - sentAt < MINUTE_MS) return undefined;
  const found = await quickSearch;
  if (found?.entry) return found.entry;
  if (price > 0 && spent === price) return {};
  return found || isUntouched ? undefined : (await search).entry;
}
