import {BIG_DATE, convertToDateString} from '../../core/dates';
import type {HistorySection} from '../../ui/cards/HistoryList';
import type {PdrScan} from './outletsApi';

/** Days and scans in the back end's order: each day stands where it is first named. */
export function scansByDay(scans: readonly PdrScan[]): HistorySection<PdrScan>[] {
  const days = new Map<string, PdrScan[]>();
  for (const scan of scans) days.set(scan.scanDate, [...(days.get(scan.scanDate) ?? []), scan]);
  return [...days].map(([day, data]) => ({title: convertToDateString(day, BIG_DATE), data}));
}
