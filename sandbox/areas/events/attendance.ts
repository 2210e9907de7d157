// The codes at the door of an event. They name no session: whoever scans one means the one that is on.
import {BFFErrorCodes} from '../../../src/api/errorCodes';
import type {EventAttendanceScanResult} from '../../../src/scan/scanApi';
import type {SignedInCall} from '../../calls/calls';
import {ok, refuse, type Answer} from '../../calls/http';
import {declarationOf} from '../../state/declarations';
import {earnOnce} from '../../state/purse';
import type {Owner} from '../../state/types';
import {addBooking, bookingFor, bookingsOf, placesLeft} from './bookings';
import {dependentsInfoOf} from './detail';
import {sessionOf, sessionsOf, type Session} from './timetable';

/** The door opens so long before a session, and people can check out so long after it. */
export const DOOR_MS = 30 * 60_000;
const COINS = 20;

const refuseWith = (code: string, message: string, extras?: object) => refuse({code, message, extras});
const closed = () => refuseWith(BFFErrorCodes.CHECKIN_AND_CHECKOUT_CLOSED, 'No session is on now');

/**
 * Sessions at a real place whose door is open. For one from 10:00 to 11:00 that is from 9:30 until
 * just before 11:00; checkOut passes DOOR_MS as lateMs and so still finds it until 11:30.
 */
const heldSince = ({world}: Owner, lateMs = 0): Session[] =>
  sessionsOf(world).filter(
    ({event, change, start, end}) =>
      !event.platform &&
      change !== 'canceled' &&
      start - DOOR_MS <= world.now() &&
      world.now() < end + lateMs,
  );

/**
 * Needs a booking to exist, and reads its attendance after the caller has changed it: the same
 * function reports 20 coins for a check-in and 0 for a check-out.
 */
function attendanceOf(owner: Owner, {id, event, venue, start, end}: Session): EventAttendanceScanResult {
  const {registrationId, dependentIds, attendance} = bookingFor(owner, id)!;
  const isCheckin = attendance === 'checked in';
  return {
    eventName: event.name,
    sessionId: id,
    attendanceId: registrationId,
    area: venue?.area,
    location: venue?.location,
    startTimestamp: new Date(start).toISOString(),
    endTimestamp: new Date(end).toISOString(),
    isCheckin,
    isBookOnBehalf: dependentIds.length > 0,
    ...dependentsInfoOf(owner, id),
    zestCoins: isCheckin ? COINS : 0,
  };
}

function enter(owner: Owner, session: Session): Answer {
  // Comes before anything is written, so a refused person gets neither a booking nor coins.
  if (session.event.isGAQRequired && declarationOf(owner).status === 'unfit')
    return refuseWith(BFFErrorCodes.USER_GAQ_DECLARATION_STATUS_IS_UNFIT, 'You are not well enough');
  // Whoever walks in has no booking yet. They get one for themselves alone, because attendance is
  // kept on the booking.
  const booking = bookingFor(owner, session.id) ?? addBooking(owner, session.id, []);
  booking.attendance = 'checked in';
  // attendAll uses the same key, so both ways of attending a session name the same earning.
  earnOnce(owner, `session ${session.id}`, session.event.name, COINS);
  return ok(attendanceOf(owner, session));
}

/**
 * Booked sessions go first; only a person with no booking among the sessions that are on can walk
 * in without one.
 */
function checkIn(owner: Owner): Answer {
  const held = heldSince(owner);
  const booked = held.filter(({id}) => bookingFor(owner, id));
  const attendanceAt = ({id}: Session) => bookingFor(owner, id)!.attendance;
  // Whoever is at one session has to leave it before the next.
  const isInside = booked.some(session => attendanceAt(session) === 'checked in');
  // A session that was checked out of still has an attendance and is skipped, so the next booked
  // one can be entered.
  const expected = isInside ? undefined : booked.find(session => !attendanceAt(session));
  if (expected) return enter(owner, expected);
  if (booked.length)
    return refuseWith(BFFErrorCodes.ATTENDANCE_ALREADY_CHECKIN, 'You have checked in already');

  // Sessions with an entry code are not open to walk-ins.
  const open = held.filter(({event}) => !event.entryCode);
  if (!open.length) return closed();
  const free = open.filter(session => placesLeft(owner, session));
  const [first] = free;
  if (!first) return refuseWith(BFFErrorCodes.SESSION_TO_ATTEND_FULL, 'This session is full');
  // For a 10:00 session a walk-in at 9:45 is refused, with the ids needed to book it; from 10:00
  // on the same scan books and checks in.
  if (first.start <= owner.world.now()) return enter(owner, first);
  // Until it begins, places are for those who book.
  const session = {eventId: first.event.id, sessionId: first.id, isBeforeSessionStart: true};
  return refuseWith(BFFErrorCodes.SESSION_UNREGISTERED, 'You have not booked this session', session);
}

function checkOut(owner: Owner): Answer {
  const attended = heldSince(owner, DOOR_MS).filter(({id}) => bookingFor(owner, id)?.attendance);
  // Looks for the session the person is still inside, so that one they left earlier does not hide
  // it.
  const session = attended.find(({id}) => bookingFor(owner, id)!.attendance === 'checked in');
  if (session) {
    bookingFor(owner, session.id)!.attendance = 'checked out';
    return ok(attendanceOf(owner, session));
  }
  return attended.length
    ? refuseWith(BFFErrorCodes.ATTENDANCE_ALREADY_CHECKOUT, 'You have checked out already')
    : closed();
}

/** Until somebody plays a person, they go wherever they have booked. */
export function attendAll(owner: Owner): void {
  const {startedAt, now} = owner.world;
  for (const booking of bookingsOf(owner).booked) {
    const {id, event, start, end, change} = sessionOf(owner.world, booking.sessionId)!;
    if (end > now() || change === 'canceled') continue;
    // Ended sessions count as attended even if they lie before the start of the world, but only
    // those that began after it earn coins.
    booking.attendance = 'checked out';
    if (start > startedAt && !event.platform) earnOnce(owner, `session ${id}`, event.name, COINS, start);
  }
}

/** By the text of the code. */
export const doorCodes: Record<string, (owner: Owner) => Answer> = {
  'tavr://event/check-in': checkIn,
  'tavr://event/check-out': checkOut,
};

export function checkInChildren(call: SignedInCall, {id}: Session): Answer {
  const {dependentIds = []} = call.request.body as {dependentIds?: string[]};
  const booking = bookingFor(call, id);
  // The person must have checked in first, and each child named must be on the booking.
  if (!booking?.attendance || !dependentIds.every(child => booking.dependentIds.includes(child)))
    return refuse({message: 'These children are not booked for this session'});
  if (booking.areChildrenIn)
    return refuseWith(BFFErrorCodes.DEPENDENT_ATTENDANCE_ALREADY_CHECKIN, 'They have checked in already');
  // One flag stands for all children of the booking, so a second call is refused whichever
  // children it names.
  booking.areChildrenIn = true;
  return ok({});
}
