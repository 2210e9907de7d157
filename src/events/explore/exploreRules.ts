// What a search for events asks for. All days are texts like "2026-12-24", in the configured time zone.
import {AppConfig} from '../../core/appConfig';
import {appToday, dayjs, ISO_DATE} from '../../core/dates';
import type {EventsCountByDate, ExploreEventsQuery} from '../eventsService';

/** The choices of the filter screen; a key is there only while it holds a choice. */
export interface EventFilters {
  /** The first and the last day. */
  eventDate?: [string, string];
  /** Between which times sessions start. */
  eventTime?: [string, string];
  /** The label is for the user alone. */
  geoLocation?: [latitude: string, longitude: string, label: string];
  geoLocationRange?: [string];
  /** Those of the check boxes, by the type of their group. */
  [type: string]: string[] | undefined;
}

/** Sessions can be found so many days after today. */
export const DAYS_AHEAD = 27;

/** So many sessions are loaded at a time. */
export const SESSIONS_PER_WINDOW = 12;

export const isEventsFilterOn = () => AppConfig.eventsFilter === 'true';

export const getDateByDefaultTimeZone = (date?: Date | number): string => appToday(date);

export const daysAfter = (day: string, days: number): string =>
  dayjs.utc(day).add(days, 'day').format(ISO_DATE);

/** "Today" and "tomorrow" as keys of their texts. */
export function getDate(day: string, today = getDateByDefaultTimeZone()): string {
  if (!day || day === today) return 'Global-Label-Today';
  if (day === daysAfter(today, 1)) return 'Global-Label-Tomorrow';
  return dayjs.utc(day).format('ddd, MMM D');
}

export const hasFilters = (filters: EventFilters): boolean => Object.keys(filters).length > 0;

/** A place counts once with its distance, and so does a day with its time. */
export function getTotalFilterCount(filters: EventFilters): number {
  const isPair = (a: string, b: string) => (a in filters && b in filters ? 1 : 0);
  return (
    Object.keys(filters).length - isPair('geoLocation', 'geoLocationRange') - isPair('eventDate', 'eventTime')
  );
}

/** As it is sent: without the place's label, which may be somebody's address. */
export function formatReqParams<Query extends ExploreEventsQuery>(query: Query): Query {
  const {geoLocation} = (query.filters ?? {}) as EventFilters;
  if (!geoLocation) return query;
  return {...query, filters: {...query.filters, geoLocation: geoLocation.slice(0, 2)}};
}

/** The next days that hold a dozen sessions together, of those that have any. */
export function nextWindow(days: readonly EventsCountByDate[]): EventsCountByDate[] {
  let total = 0;
  const last = days.findIndex(({count}) => (total += count) >= SESSIONS_PER_WINDOW);
  return last < 0 ? [...days] : days.slice(0, last + 1);
}
