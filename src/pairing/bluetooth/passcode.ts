import {syncApi} from '../../tracker/sync/syncApi';

export interface Passcode {
  /** Unix seconds: what the tracker's clock is set to. It then shows the passcode. */
  randomTimestamp: number;
  generatedPasscode: string;
}

// Seconds. Singapore's clock never changes.
const HOUR = 3600;
const DAY = 24 * HOUR;
const SINGAPORE = 8 * HOUR;

const MINUTE_MS = 60_000;
/** Between the clock's start and the page that asks for the passcode. */
const START_TAKES_MS = 5000;

const randomBelow = (count: number) => Math.floor(Math.random() * count);
const twoDigits = (value: number) => String(value).padStart(2, '0');

/**
 * A time of today from 01:00 to 11:59, which a clock with twelve hours shows as one with twenty-four does.
 * It proves who holds the tracker, so it is never logged or stored.
 */
export async function generateRandomTimestampPasscode(): Promise<Passcode> {
  const {data} = await syncApi.fetchServerTimestamp();
  if (!data?.timestamp) throw new Error('Something went wrong');
  const midnight = data.timestamp - ((data.timestamp + SINGAPORE) % DAY);
  const hour = 1 + randomBelow(11);
  const minute = randomBelow(60);
  return {
    randomTimestamp: midnight + HOUR * hour + 60 * minute,
    generatedPasscode: twoDigits(hour) + twoDigits(minute),
  };
}

/** NaN, which is equal to nothing, for what no clock shows. */
const minutesOf = (shown: string): number =>
  /^\d\d[0-5]\d$/.test(shown) ? 60 * Number(shown.slice(0, 2)) + Number(shown.slice(2)) : Number.NaN;

/** The tracker's clock runs on. Whatever it has shown since it was set proves the same. */
export function hasBeenShown(typed: string, passcode: string, passedMs: number): boolean {
  const minutesLater = minutesOf(typed) - minutesOf(passcode);
  return minutesLater >= 0 && minutesLater <= (passedMs + START_TAKES_MS) / MINUTE_MS;
}
