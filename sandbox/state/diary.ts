// Each person's steps, active minutes and sleep, by day: `livedOn` is what they really do, and what trackers count;
// `diaryDay` what is known of it, which home, the history, goals and challenges read. Uploads write it.
import {DAY_MS, HOUR_MS, dayOf, daysAfter, midnight} from './calendar';
import {beganUnfit} from './declarations';
import {perPerson} from './perPerson';
import type {Owner} from './types';

export interface SleepSession {
  start: number;
  end: number;
}

export interface DiaryDay {
  steps: number;
  /** Without the vigorous ones. */
  moderateMinutes: number;
  vigorousMinutes: number;
  /** Of the night before the day, and of naps during it. */
  sleep: SleepSession[];
}

/** So much is there of the time before the sandbox started. */
export const DAYS_OF_HISTORY = 60;

export const activeMinutes = (day: DiaryDay) => day.moderateMinutes + day.vigorousMinutes;
/** In tenths, as pages show them: whoever reads "7" has reached 7. */
export const sleepHours = ({sleep}: DiaryDay) =>
  Math.round(sleep.reduce((hours, {start, end}) => hours + (end - start) / HOUR_MS, 0) * 10) / 10;

const nothing: DiaryDay = {steps: 0, moderateMinutes: 0, vigorousMinutes: 0, sleep: []};

/** From 0 to 1: the same for the same text, and unlike for the next. */
function chance(text: string): number {
  let hash = 2166136261;
  for (const character of text) hash = Math.imul(hash ^ character.charCodeAt(0), 16777619);
  hash = Math.imul(hash ^ (hash >>> 15), 2246822507);
  return ((hash ^ (hash >>> 13)) >>> 0) / 2 ** 32;
}

const night = (day: string, hoursBeforeMidnight: number, hours: number): SleepSession => {
  const start = midnight(day) - Math.round(hoursBeforeMidnight * 60) * 60_000;
  return {start, end: start + Math.round(hours * 60) * 60_000};
};

function wholeDay({world, person}: Owner, day: string): DiaryDay {
  // What new people declare on their first days mustn't change what they have walked by then.
  const isFit = !person.hasHistory || !beganUnfit({world, person}, day);
  const between = (what: string, least: number, most: number) =>
    least + (most - least) * chance(`${person.id} ${day} ${what}`);
  const nap = midnight(day) + 14 * HOUR_MS;
  return {
    steps: Math.round(isFit ? between('steps', 4200, 13_800) : between('steps', 900, 3400)),
    moderateMinutes: isFit ? Math.round(between('moderate', 6, 42)) : 0,
    vigorousMinutes: isFit ? Math.max(0, Math.round(between('vigorous', -8, 16))) : 0,
    sleep: [
      night(day, between('bedtime', 0.2, 1.8), between('sleep', 5.6, 8.1)),
      ...(between('nap', 0, 1) > 0.85 ? [{start: nap, end: nap + HOUR_MS / 2}] : []),
    ],
  };
}

/** How the steps of a day are spread over its hours. */
const HOURLY = [0, 0, 0, 0, 0, 1, 5, 11, 8, 4, 4, 4, 9, 6, 4, 3, 4, 7, 12, 11, 7, 4, 1, 0];
const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);

function shareOfDay(day: string, at: number): number {
  const hours = Math.min(24, Math.max(0, (at - midnight(day)) / HOUR_MS));
  const hour = Math.floor(hours);
  return (sum(HOURLY.slice(0, hour)) + (HOURLY[hour] ?? 0) * (hours - hour)) / sum(HOURLY);
}

/** From ten in the morning on, the sandbox's first day looks the same whenever it starts. */
const MORNING_MS = 10 * HOUR_MS;

/** The sandbox's first day up to its start: before ten, as much less as the day is younger. */
function firstHours(owner: Owner, day: string): DiaryDay {
  const {startedAt} = owner.world;
  const share = Math.min(1, shareOfDay(day, startedAt) / shareOfDay(day, midnight(day) + MORNING_MS));
  const isFit = !beganUnfit(owner, day);
  return {
    steps: Math.round(6240 * share),
    moderateMinutes: isFit ? Math.round(14 * share) : 0,
    vigorousMinutes: isFit ? Math.round(4 * share) : 0,
    sleep: [night(day, 1, 7.2)],
  };
}

/** What somebody really does on a day between two moments, whether anything counts it or not. */
export function livedOn(owner: Owner, day: string, from: number, until: number): DiaryDay {
  const {startedAt} = owner.world;
  const whole = wholeDay(owner, day);
  const isFirst = day === dayOf(startedAt);
  const before = isFirst && from < startedAt ? firstHours(owner, day) : nothing;
  const [start, end] = [isFirst ? Math.max(from, startedAt) : from, until].map(at => shareOfDay(day, at));
  const part = (value: number) => Math.max(0, Math.round(value * end!) - Math.round(value * start!));
  return {
    steps: before.steps + part(whole.steps),
    moderateMinutes: before.moderateMinutes + part(whole.moderateMinutes),
    vigorousMinutes: before.vigorousMinutes + part(whole.vigorousMinutes),
    sleep: isFirst
      ? before.sleep.filter(({end: wokenAt}) => wokenAt <= until)
      : whole.sleep.filter(session => session.start >= from && session.end <= until),
  };
}

/** Until somebody plays a person, their phone syncs by itself, once an hour. */
export function syncedByItselfUntil({world, person}: Owner): number {
  const {startedAt} = world;
  return startedAt + Math.floor(((person.playedSince ?? world.now()) - startedAt) / HOUR_MS) * HOUR_MS;
}

const bookOf = perPerson(() => new Map<string, DiaryDay>());

/** A day of which nothing is known is empty. Without a day: today. */
export function diaryDay(owner: Owner, day = dayOf(owner.world.now())): DiaryDay {
  const written = bookOf(owner).get(day);
  if (written) return written;
  const start = daysAfter(dayOf(owner.world.startedAt), -DAYS_OF_HISTORY);
  return owner.person.hasHistory && day >= start
    ? livedOn(owner, day, 0, syncedByItselfUntil(owner))
    : nothing;
}

/** The given values replace the day's own, so that what is uploaded twice counts once. */
export function writeDay(owner: Owner, day: string, values: Partial<DiaryDay>): void {
  bookOf(owner).set(day, {...diaryDay(owner, day), ...values});
}

/** From the first day to the last, both included. */
export function diaryDays(owner: Owner, from: string, to: string): (DiaryDay & {day: string})[] {
  const count = Math.round((midnight(to) - midnight(from)) / DAY_MS) + 1;
  return Array.from({length: Math.max(0, count)}, (_, index) => {
    const day = daysAfter(from, index);
    return {day, ...diaryDay(owner, day)};
  });
}
