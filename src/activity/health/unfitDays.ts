// The days for which the user's health declaration rules out vigorous activity. The phone keeps them for
// one unbroken stretch of recent days, so that moving between days, weeks and months asks the back end
// only for days that it has not seen.
import {appToday, dayjs, ISO_DATE} from '../../core/dates';
import {AsyncStorageUtils, remember, StorageKeys} from '../../core/storage';
import {fetchNow} from '../../api/serverTimeApi';
import {isGaqStatusUnfit} from './healthDeclaration';

/** Calendar days "YYYY-MM-DD", both included. */
export interface DateRange {
  startDate: string;
  endDate: string;
}

/** By calendar day; a day without a record may be missing. */
export type GaqDailyHistory = Record<string, {status: string}>;

/** Every day of the range is known; one that `status` lacks is not an unfit day. */
export interface GaqUnfitDaysCache extends DateRange {
  status: Record<string, string>;
}

export const MAX_ALLOWED_DIFF_OF_CACHE_END_AND_REQ_START = 1;
const LONGEST_GAP_TO_FILL = 31;
const MONTHS_KEPT = 2;

const daysBetween = (from: string, to: string): number => dayjs.utc(to).diff(dayjs.utc(from), 'day');
const addDays = (date: string, days: number): string => dayjs.utc(date).add(days, 'day').format(ISO_DATE);
const earlier = (a: string, b: string) => (a < b ? a : b);
const later = (a: string, b: string) => (a > b ? a : b);

const firstDayKept = (now: number): string =>
  dayjs.utc(appToday(now)).startOf('month').subtract(MONTHS_KEPT, 'month').format(ISO_DATE);

/** Null when nothing usable is stored. */
async function readStored(): Promise<GaqUnfitDaysCache | null> {
  const stored = await AsyncStorageUtils.getObject<GaqUnfitDaysCache>(StorageKeys.GAQ_UNFIT_DAYS);
  return stored?.startDate && stored.endDate && stored.status ? stored : null;
}

/** With nothing stored, a new record for the range, to merge into: its days are not known yet. */
export const getGAQStatusListFromCache = async ({
  startDate,
  endDate,
}: DateRange): Promise<GaqUnfitDaysCache> => (await readStored()) ?? {startDate, endDate, status: {}};

export const setGAQStatusList = (record: GaqUnfitDaysCache): Promise<void> =>
  remember(StorageKeys.GAQ_UNFIT_DAYS, record);

export const checkGAQUnfitCacheDataAvailability = (
  record: Partial<DateRange> | null | undefined,
  {startDate, endDate}: DateRange,
): boolean =>
  !!record?.startDate && !!record.endDate && record.startDate <= startDate && record.endDate >= endDate;

export function retrieveGAQUnfitCacheDataForDuration(
  status: GaqUnfitDaysCache['status'],
  {startDate, endDate}: DateRange,
): string[] {
  const isInside = (date: string) => date >= startDate && date <= endDate;
  return Object.keys(status)
    .filter(date => isInside(date) && status[date])
    .sort();
}

export const getGAQUnfitCacheData = (history: GaqDailyHistory): string[] =>
  Object.entries(history).flatMap(([date, record]) => (isGaqStatusUnfit(record) ? [date] : []));

export const findNumberOfDaysGAQStatusMissedInCache = (range: DateRange, record: DateRange): number =>
  daysBetween(record.endDate, range.startDate);

/** Begins right after the known stretch when that is near, so that no hole is left between the two. */
export async function adjustDateRangeConsideringCache(range: DateRange): Promise<DateRange> {
  const known = await getGAQStatusListFromCache(range);
  const gap = findNumberOfDaysGAQStatusMissedInCache(range, known);
  if (gap < 1 || gap > LONGEST_GAP_TO_FILL) return range;
  return {...range, startDate: addDays(known.endDate, MAX_ALLOWED_DIFF_OF_CACHE_END_AND_REQ_START)};
}

export function mergeHistory(
  known: GaqUnfitDaysCache,
  {history, range, now}: {history: GaqDailyHistory; range: DateRange; now: number},
): GaqUnfitDaysCache {
  const unfit = Object.fromEntries(
    Object.entries(history).flatMap(([date, record]) =>
      isGaqStatusUnfit(record) ? [[date, record.status]] : [],
    ),
  );
  if (findNumberOfDaysGAQStatusMissedInCache(range, known) > MAX_ALLOWED_DIFF_OF_CACHE_END_AND_REQ_START)
    return {...range, status: unfit};
  // Older days that don't touch the known stretch: it is worth more, and must not claim the days between.
  if (daysBetween(range.endDate, known.startDate) > MAX_ALLOWED_DIFF_OF_CACHE_END_AND_REQ_START) return known;

  const firstKept = firstDayKept(now);
  const isAskedFor = (date: string) => date >= range.startDate && date <= range.endDate;
  const kept = Object.entries(known.status).filter(([date]) => date >= firstKept && !isAskedFor(date));
  return {
    startDate: earlier(range.startDate, later(known.startDate, firstKept)),
    endDate: later(range.endDate, known.endDate),
    status: {...Object.fromEntries(kept), ...unfit},
  };
}

// Each change reads, merges and writes the one record: the next waits for it, or it would be undone.
let lastChange: Promise<unknown> = Promise.resolve();
function oneByOne<Result>(change: () => Promise<Result>): Promise<Result> {
  const next = lastChange.then(change, change);
  lastChange = next.catch(() => undefined);
  return next;
}

/** With what was declared or answered a moment ago. Null when nothing usable is stored. */
export const readKnownDays = () => oneByOne(readStored);

/** Stores an answer of the back end under the days that it was asked for. */
export const setGAQUnfitCacheDataForDuration = (history: GaqDailyHistory, range: DateRange): Promise<void> =>
  oneByOne(async () => {
    const known = await getGAQStatusListFromCache(range);
    await setGAQStatusList(mergeHistory(known, {history, range, now: Date.now()}));
  });

/** Call it once the back end has accepted a declaration: it holds from today on. */
export const updateGAQStatusInCacheIfPresent = (declared: {status: string}): Promise<void> =>
  oneByOne(async () => {
    const today = appToday(await fetchNow());
    const onlyToday = {startDate: today, endDate: today};
    const known = await getGAQStatusListFromCache(onlyToday);
    if (!checkGAQUnfitCacheDataAvailability(known, onlyToday)) return;
    const {[today]: _replaced, ...otherDays} = known.status;
    const status = isGaqStatusUnfit(declared) ? {...otherDays, [today]: declared.status} : otherDays;
    await setGAQStatusList({...known, status});
  });
