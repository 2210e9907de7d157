// Singapore's calendar, as its back end keeps it, on machines in any time zone. Days are written "2026-12-23".
export const HOUR_MS = 60 * 60_000;
/** Singapore never puts its clocks forward or back. */
export const DAY_MS = 24 * HOUR_MS;

/** Writes instants as the app does: only "Sept" is foreign to it. */
export function inSingapore(options: Intl.DateTimeFormatOptions, locale = 'en-GB') {
  const format = new Intl.DateTimeFormat(locale, {...options, timeZone: 'Asia/Singapore'});
  return (at: number): string => format.format(at).replace(/Sept\b/, 'Sep');
}

/** "23 Dec 2026". */
export const shownDay = inSingapore({day: 'numeric', month: 'short', year: 'numeric'});
/** "09:30". */
export const shownTime = inSingapore({hour: '2-digit', minute: '2-digit'});
/** "9:30 AM". */
export const shownClock = inSingapore({hour: 'numeric', minute: '2-digit', hour12: true}, 'en-US');

export const dayOf = inSingapore({dateStyle: 'short'}, 'en-CA');
export const yearOf = (at: number): number => Number(dayOf(at).slice(0, 4));
export const midnight = (day: string): number => Date.parse(`${day}T00:00:00+08:00`);
/** Backwards with a negative count. */
export const daysAfter = (day: string, count: number): string => dayOf(midnight(day) + count * DAY_MS);
/** 0 on a Monday. */
export const weekdayOf = (day: string): number => (new Date(`${day}T12:00:00Z`).getUTCDay() + 6) % 7;

/** In whole years. */
export function ageOf(dateOfBirth: string, at: number): number {
  const hadBirthday = dayOf(at).slice(5) >= dateOfBirth.slice(5);
  return yearOf(at) - Number(dateOfBirth.slice(0, 4)) - (hadBirthday ? 0 : 1);
}
