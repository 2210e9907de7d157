// What is known of each person's steps, active minutes and sleep, by day. Uploads write it; home, the
// history, goals and challenges read it.
import {dayOf, daysAfter, midnight} from './calendar';
import {beganUnfit} from './declarations';
import {perPerson} from './perPerson';
import type {Person} from './people';
import type {World} from './types';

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

interface Owner {
  world: World;
  person: Person;
}

const HOUR_MS = 60 * 60_000;
const DAY_MS = 24 * HOUR_MS;
/** So much is there of the time before the sandbox started. */
export const DAYS_OF_HISTORY = 60;

export const activeMinutes = (day: DiaryDay) => day.moderateMinutes + day.vigorousMinutes;
export const sleepHours = ({sleep}: DiaryDay) =>
  sleep.reduce((hours, {start, end}) => hours + (end - start) / HOUR_MS, 0);

const nothing: DiaryDay = {steps: 0, moderateMinutes: 0, vigorousMinutes: 0, sleep: []};

/** From 0 to 1: the same for the same text, and unlike for the next. */
function chance(text: string): number {
  let hash = 2166136261;
  for (const character of text) hash = Math.imul(hash ^ character.charCodeAt(0), 16777619);
  hash = Math.imul(hash ^ (hash >>> 15), 2246822507);
  return ((hash ^ (hash >>> 13)) >>> 0) / 2 ** 32;
}

const night = (day: string, hoursBeforeMidnight: number, hours: number): SleepSession => {
  const start = midnight(day) - hoursBeforeMidnight * HOUR_MS;
  return {start, end: start + Math.round(hours * 60) * 60_000};
};

function usualDay(owner: Owner, day: string): DiaryDay {
  const {id} = owner.person;
  const isFit = !beganUnfit(owner, day);
  const between = (what: string, least: number, most: number) =>
    least + (most - least) * chance(`${id} ${day} ${what}`);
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

const firstDay = (owner: Owner, day: string): DiaryDay => ({
  steps: 6240,
  moderateMinutes: beganUnfit(owner, day) ? 0 : 14,
  vigorousMinutes: beganUnfit(owner, day) ? 0 : 4,
  sleep: [night(day, 1, 7.2)],
});

const bookOf = perPerson((world, person) => {
  const today = dayOf(world.now());
  const written = new Map<string, DiaryDay>();
  if (person.hasHistory) written.set(today, firstDay({world, person}, today));
  return {written, start: daysAfter(today, -DAYS_OF_HISTORY)};
});

/** A day of which nothing is known is empty. Without a day: today. */
export function diaryDay(owner: Owner, day = dayOf(owner.world.now())): DiaryDay {
  const {written, start} = bookOf(owner);
  // Of days that went by while the clock was moved, the tracker has told meanwhile; not yet of today.
  const isTold = owner.person.hasHistory && day >= start && day < dayOf(owner.world.now());
  return written.get(day) ?? (isTold ? usualDay(owner, day) : nothing);
}

/** The given values replace the day's own, so that what is uploaded twice counts once. */
export function writeDay(owner: Owner, day: string, values: Partial<DiaryDay>): void {
  bookOf(owner).written.set(day, {...diaryDay(owner, day), ...values});
}

/** From the first day to the last, both included. */
export function diaryDays(owner: Owner, from: string, to: string): (DiaryDay & {day: string})[] {
  const count = Math.round((midnight(to) - midnight(from)) / DAY_MS) + 1;
  return Array.from({length: Math.max(0, count)}, (_, index) => {
    const day = daysAfter(from, index);
    return {day, ...diaryDay(owner, day)};
  });
}
