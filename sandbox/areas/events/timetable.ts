// All sessions, always four weeks ahead of the sandbox's clock.
import {
  HOUR_MS,
  dayOf,
  daysAfter,
  inSingapore,
  midnight,
  shownClock,
  shownDay,
  weekdayOf,
} from '../../state/calendar';
import type {World} from '../../state/types';
import {plannedEvents, type PlannedEvent, type Venue} from './programme';

export interface Session {
  id: string;
  event: PlannedEvent;
  start: number;
  end: number;
  /** Missing for virtual ones. */
  venue?: Venue;
  /** Places that people outside the sandbox have booked. */
  taken: number;
  /** What the organiser has changed since. */
  change?: 'canceled' | 'venue_updated' | 'intensity_updated' | 'event_updated';
}

const DAYS_AHEAD = 30;
const MINUTE_MS = 60_000;

/**
 * One growing list for each world. Sessions are kept and not rebuilt, so a `change` set on one
 * survives the next call.
 */
const timetables = new WeakMap<World, Session[]>();

function startOf({first, weekday, everyDays}: PlannedEvent, number: number, startedAt: number): number {
  const today = dayOf(startedAt);
  const earliest = daysAfter(today, first.inDays);
  // Days until the wanted weekday, from 0 to 6. If the earliest day is a Friday (4), Sunday (6)
  // gives 2 and Monday (0) gives 3; adding 7 avoids a negative remainder.
  const wait = weekday === undefined ? 0 : (weekday - weekdayOf(earliest) + 7) % 7;
  // Without a time, the next ten-minute mark at least a minute away: started at 09:29:30, it
  // begins at 09:40.
  const sinceMidnight = first.time
    ? Number(first.time.slice(0, 2)) * HOUR_MS + Number(first.time.slice(3)) * MINUTE_MS
    : Math.ceil((startedAt + MINUTE_MS - midnight(today)) / (10 * MINUTE_MS)) * 10 * MINUTE_MS;
  return midnight(daysAfter(earliest, wait + (number - first.number) * everyDays)) + sinceMidnight;
}

/** In the order of their start. */
export function sessionsOf(world: World): Session[] {
  const sessions = timetables.get(world) ?? [];
  timetables.set(world, sessions);
  const until = world.now() + DAYS_AHEAD * 24 * HOUR_MS;
  for (const event of plannedEvents) {
    // Numbers have no gaps and sessions are never removed here, so the count gives the next
    // number: after 33 sessions of zumba, 10 to 42, comes 43.
    let number = event.first.number + sessions.filter(session => session.event === event).length;
    for (; startOf(event, number, world.startedAt) < until; number++) {
      const start = startOf(event, number, world.startedAt);
      const taken = event.taken?.(number) ?? Math.floor(event.places / 3);
      const end = start + event.minutes * MINUTE_MS;
      sessions.push({id: `${event.id}-${number}`, event, start, end, venue: event.venue, taken});
    }
  }
  // Sorts the stored list itself, since new sessions were appended plan by plan. Callers get that
  // same array and must not reorder or cut it.
  return sessions.sort((a, b) => a.start - b.start);
}

export const sessionOf = (world: World, id: string): Session | undefined =>
  sessionsOf(world).find(session => session.id === id);

/**
 * Sessions that merely touch, one ending as the other starts, don't overlap.
 */
export const overlap = (a: Session, b: Session) => a.start < b.end && b.start < a.end;

const weekday = inSingapore({weekday: 'long'});
export const shownShortDate = inSingapore({weekday: 'short', day: 'numeric', month: 'short'});

/** As the app shows them. */
export const shownTimes = ({start, end}: Session) => ({
  weekdayFull: weekday(start),
  date: shownDay(start),
  startTime: shownClock(start),
  endTime: shownClock(end),
});
