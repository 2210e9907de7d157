/*
 * Answers the schedule and calendar calls with sandbox data. The schedule gathers the registered
 * sessions out of each slot's dashboard; the calendar gets two fixed bookings, dated from the
 * world's clock and only for people with a history.
 */
import type {CalendarBooking} from '../../src/events/calendarSync';
import {signedIn, type Handlers} from '../calls/calls';
import {ok} from '../calls/http';
import {perPerson} from '../state/perPerson';

const HOUR_MS = 60 * 60_000;
const DAY_MS = 24 * HOUR_MS;

/** What the person's calendar is told of. */
export const calendarBookingsOf = perPerson<{bookings: CalendarBooking[]}>((world, {hasHistory}) => {
  const booking = (name: string, address: string, inDays: number): CalendarBooking => {
    // Rounds up to a UTC midnight before adding the days: at 10:00 UTC on the 3rd, inDays 2 gives
    // 00:00 UTC on the 6th.
    const start = Math.ceil(world.now() / DAY_MS) * DAY_MS + inDays * DAY_MS;
    return {
      name,
      address,
      startTimestamp: new Date(start).toISOString(),
      endTimestamp: new Date(start + HOUR_MS).toISOString(),
    };
  };
  const bookings = [
    booking('Qigong in the Park', 'Sunbird Park, by the pond', 2),
    booking('Family Swim', 'Heron Pool, 4 Heron Road', 9),
  ];
  return {bookings: hasHistory ? bookings : []};
});

export const eventsHandlers: Handlers = {
  'GET /my-schedule': signedIn(({world, person}) => {
    const upcoming = world.slots.flatMap(
      slot => slot.dashboard?.({world, person}).registeredSessions?.data ?? [],
    );
    return ok({upcoming, attended: []});
  }),
  'GET /sync-calendar': signedIn(call => ok(calendarBookingsOf(call).bookings)),
};
