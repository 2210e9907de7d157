/*
 * Checks which days the app asks the back end for, and how answers and declarations change the one
 * stored record of unfit days. The first table stores a record and reads back the range to ask
 * for. The second calls mergeHistory directly, with a fixed time and no storage. The last test
 * logs in, because a declaration takes its date from the server's clock, and follows one record
 * through several changes. They share a single storage key, which is emptied before each test.
 */
import {createWorld} from '../../../sandbox/state/world';
import {AsyncStorageUtils, StorageKeys} from '../../core/storage';
import {logIn} from '../../testing/logIn';
import {
  adjustDateRangeConsideringCache,
  mergeHistory,
  setGAQStatusList,
  setGAQUnfitCacheDataForDuration,
  updateGAQStatusInCacheIfPresent,
  type GaqUnfitDaysCache,
} from './unfitDays';

/**
 * Days inside the range that aren't named count as known and not unfit, so a record without unfit
 * dates still claims its whole stretch.
 */
const record = (startDate: string, endDate: string, ...unfit: string[]): GaqUnfitDaysCache => ({
  startDate,
  endDate,
  status: Object.fromEntries(unfit.map(date => [date, 'unfit'])),
});
/**
 * Counts as 20 May, so mergeHistory keeps days from 1 March: the start of May, less two months.
 */
const NOW = Date.parse('2026-05-20T04:00:00Z');
const stored = () => AsyncStorageUtils.getObject<GaqUnfitDaysCache>(StorageKeys.GAQ_UNFIT_DAYS);

beforeEach(() => AsyncStorageUtils.removeObject(StorageKeys.GAQ_UNFIT_DAYS));

test.each([
  ['nothing stored', null, ['2026-05-13', '2026-05-15'], ['2026-05-13', '2026-05-15']],
  [
    'a small hole',
    record('2026-05-01', '2026-05-15'),
    ['2026-05-20', '2026-05-20'],
    ['2026-05-16', '2026-05-20'],
  ],
  [
    'a month away',
    record('2026-05-01', '2026-05-15'),
    ['2026-06-17', '2026-06-20'],
    ['2026-06-17', '2026-06-20'],
  ],
])('asks for what is missing: %s', async (_case, known, [startDate, endDate], expected) => {
  // With null, the range itself stands in for the record, and the gap from its end back to its
  // start is below 1. From 15 to 20 May the gap is 5 days, so asking begins on the 16th; from 15
  // May to 17 June it is 33, above the limit of 31, and the range stays as it is.
  if (known) await setGAQStatusList(known);
  const asked = await adjustDateRangeConsideringCache({startDate: startDate!, endDate: endDate!});
  expect([asked.startDate, asked.endDate]).toEqual(expected);
});

// A gap of one day means that the stretches touch and can be joined. A later answer further off
// replaces the record, and an earlier one further off is ignored.
test.each([
  [
    'joins what follows',
    record('2026-05-01', '2026-05-15', '2026-05-03'),
    record('2026-05-16', '2026-05-20', '2026-05-18'),
    record('2026-05-01', '2026-05-20', '2026-05-03', '2026-05-18'),
  ],
  [
    'replaces days asked for again',
    record('2026-05-01', '2026-05-15', '2026-05-14'),
    record('2026-05-13', '2026-05-17'),
    record('2026-05-01', '2026-05-17'),
  ],
  [
    'drops days older than two months',
    record('2026-02-10', '2026-05-15', '2026-02-11'),
    record('2026-05-16', '2026-05-20'),
    record('2026-03-01', '2026-05-20'),
  ],
  [
    'begins anew after a long time',
    record('2026-04-01', '2026-04-10', '2026-04-02'),
    record('2026-05-18', '2026-05-20', '2026-05-19'),
    record('2026-05-18', '2026-05-20', '2026-05-19'),
  ],
  [
    'claims no days between',
    record('2026-05-18', '2026-05-20', '2026-05-19'),
    record('2026-04-01', '2026-04-30', '2026-04-02'),
    record('2026-05-18', '2026-05-20', '2026-05-19'),
  ],
])('a new answer %s', (_case, known, answer, expected) => {
  const history = Object.fromEntries(Object.entries(answer.status).map(([date, status]) => [date, {status}]));
  expect(mergeHistory(known, {history, range: answer, now: NOW})).toEqual(expected);
});

test('a declaration changes today, and no answer that is being stored undoes it', async () => {
  await logIn('amara', createWorld('demo', {now: () => NOW}));
  const today = '2026-05-20';
  // With nothing stored, a record of today alone is begun, so today counts as covered and the
  // declaration is written.
  await updateGAQStatusInCacheIfPresent({status: 'unfit'});
  expect(await stored()).toEqual(record(today, today, today));

  // Both changes start together, but the second waits for the first. If both read the same old
  // record, the later write would lose either the longer range or the new declaration.
  await Promise.all([
    setGAQUnfitCacheDataForDuration({[today]: {status: 'unfit'}}, {startDate: '2026-05-18', endDate: today}),
    updateGAQStatusInCacheIfPresent({status: 'fit'}),
  ]);
  expect(await stored()).toEqual(record('2026-05-18', today));

  // The record now ends yesterday. A declaration must not stretch it, so the update leaves without
  // writing.
  await setGAQStatusList(record('2026-05-18', '2026-05-19'));
  await updateGAQStatusInCacheIfPresent({status: 'unfit'});
  expect(await stored()).toEqual(record('2026-05-18', '2026-05-19'));
});
