// Dates as the app shows and compares them: formatted in the configured time zone, compared by
// calendar day at UTC+8. Month names are always English. README.md tells which "today" is whose.
import dayjs, {type ConfigType, type Dayjs, type OpUnitType} from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import isoWeek from 'dayjs/plugin/isoWeek';
import utc from 'dayjs/plugin/utc';
import {AppConfig} from './appConfig';

dayjs.extend(utc);
dayjs.extend(isoWeek);
dayjs.extend(customParseFormat);

export {dayjs};
export type {Dayjs};

export const ISO_DATE = 'YYYY-MM-DD';
export const CALENDAR_DATE = 'DD/MM/YYYY';
export const BIG_DATE = 'D MMM YYYY';
export const BIG_DATE_PLUS_TIME = 'D MMM YYYY, HH:mm';
export const DAY_MONTH_FORMAT = 'D MMM';
export const TWELVE_HOUR_TIME_FORMAT = 'hh:mm A';
export const SHORT_TIME_12H_FORMAT = 'h.mma';
export const SHORT_TIME_24H_FORMAT = 'HH:mm';

const SINGAPORE = 'Asia/Singapore';
const SINGAPORE_MINUTES = 8 * 60;
const MS_PER_MINUTE = 60_000;

const zoneFormats = new Map<string, Intl.DateTimeFormat>();

function formatOf(timeZone: string): Intl.DateTimeFormat {
  const known = zoneFormats.get(timeZone);
  if (known) return known;
  const format = new Intl.DateTimeFormat('en-US', {
    timeZone,
    hourCycle: 'h23',
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
    second: 'numeric',
  });
  zoneFormats.set(timeZone, format);
  return format;
}

/** Minutes east of UTC in a zone at an instant. */
function offsetMinutes(instant: number, timeZone: string): number {
  // The default zone has no summer time, and long lists of dates needn't ask the phone for each one.
  if (timeZone === SINGAPORE) return SINGAPORE_MINUTES;
  const parts: Record<string, number> = {};
  for (const {type, value} of formatOf(timeZone).formatToParts(new Date(instant)))
    parts[type] = Number(value);
  const {year = 0, month = 1, day, hour = 0, minute, second} = parts;
  // Some engines write midnight as hour 24.
  const shown = Date.UTC(year, month - 1, day, hour % 24, minute, second);
  return Math.round((shown - instant) / MS_PER_MINUTE);
}

const CALENDAR_DAY = /^\d{4}-\d{2}-\d{2}$/;
/** A day without a time is the same day everywhere; dayjs takes it for midnight on the phone. */
const isCalendarDay = (date: ConfigType): date is string =>
  typeof date === 'string' && CALENDAR_DAY.test(date);

// A zone's clock, held as if it were UTC. dayjs's own offsets read the phone's local clock, which
// skips an hour when summer time begins.
function wallClock(date: ConfigType, timeZone: string): Dayjs {
  if (isCalendarDay(date)) return dayjs.utc(date);
  const instant = dayjs(date);
  if (!instant.isValid()) return instant;
  return dayjs.utc(instant.valueOf()).add(offsetMinutes(instant.valueOf(), timeZone), 'minute');
}

/** The same instant at UTC+8, whatever the configured zone. */
export const convertToZoneSG = (date: ConfigType): Dayjs =>
  // From the bare instant: dayjs gives a wrong clock when a value that has an offset gets another.
  dayjs(dayjs(isCalendarDay(date) ? `${date}T00:00+08:00` : date).valueOf()).utcOffset(SINGAPORE_MINUTES);

export const isInSameSGDay = (a: ConfigType, b: ConfigType): boolean =>
  wallClock(a, SINGAPORE).isSame(wallClock(b, SINGAPORE), 'day');

export const isToday = (date: ConfigType, reference: ConfigType = Date.now()): boolean =>
  isInSameSGDay(date, reference);

export const convertToDefaultZoneWithFormat = (date: ConfigType, pattern: string): string =>
  wallClock(date, AppConfig.defaultTimeZone).format(pattern);

/** Today in the configured time zone, the same for people abroad. */
export const appToday = (now: ConfigType = Date.now()): string =>
  convertToDefaultZoneWithFormat(now, ISO_DATE);

/** Today by the phone's own calendar. */
export const phoneToday = (now: ConfigType = Date.now()): string => dayjs(now).format(ISO_DATE);
export const phoneYear = (): number => dayjs().year();

export const formatDateWithTimezone = (date: Dayjs, pattern: string): string =>
  convertToDefaultZoneWithFormat(date, pattern);

/** In the phone's own time zone. */
export const convertToDateString = (date: ConfigType, pattern: string): string => dayjs(date).format(pattern);

/** "14:00" gives "2pm", "09:30" gives "9.30am". */
export const convert24HTo12H = (time: string): string =>
  dayjs.utc(time, SHORT_TIME_24H_FORMAT).format(SHORT_TIME_12H_FORMAT).replace('.00', '');

export function getStartAndEndDateFor(date: string, unit: 'isoWeek' | 'month') {
  const day = dayjs(date);
  // The week plugin extends these calls at run time; their types know only the plain units.
  return {
    startDate: day.startOf(unit as OpUnitType).format(ISO_DATE),
    endDate: day.endOf(unit as OpUnitType).format(ISO_DATE),
  };
}

/** Stops a chart's range at today. */
export function setFutureEndDateToCurrentDate(
  {startDate, endDate}: {startDate: string; endDate: string},
  now: ConfigType,
) {
  const today = appToday(now);
  const end = dayjs(endDate).format(ISO_DATE);
  return {startDate, endDate: end >= today ? today : end};
}

export const nextDateOf = (date: Dayjs): Dayjs => date.add(1, 'day');

export const startDateOfMonth = (date: Dayjs): string => date.startOf('month').format(ISO_DATE);

/** ISO 8601 with seconds and the phone's offset. */
export const formatIsoWithOffset = (date: ConfigType): string => dayjs(date).format();
