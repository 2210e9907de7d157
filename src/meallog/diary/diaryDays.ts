// Days of the diary are the phone's own, as "2026-12-23".
import {dayjs, ISO_DATE, phoneToday} from '../../core/dates';

const DAYS_OF_WEEK = 7;
/** So far back the diary can be read. */
const OLDEST_DAY = 30;

export const dayAfter = (day: string, count = 1): string => dayjs(day).add(count, 'day').format(ISO_DATE);
/** Negative for days to come. */
export const daysAgo = (day: string): number => dayjs(phoneToday()).diff(dayjs(day), 'day');

export const hasDayBefore = (day: string): boolean => daysAgo(day) < OLDEST_DAY;
export const hasDayAfter = (day: string): boolean => daysAgo(day) > 0;
export const isEditable = (day: string): boolean => daysAgo(day) === 0 || daysAgo(day) === 1;

/** The diary is asked for by weeks, each ending with the day that was looked at. */
export const weekUntil = (day: string) => ({from: dayAfter(day, 1 - DAYS_OF_WEEK), to: day});
export const isInWeekUntil = (lastDay: string, day: string): boolean =>
  day <= lastDay && day >= weekUntil(lastDay).from;
