// Who has booked what. Everything that shows a session to somebody asks here.
import type {EventSessionStatus, EventSessionSummary} from '../../../src/api/myScheduleApi';
import type {
  BookingRequest,
  SessionRegistrationOutcome,
  SessionRegistrationResult,
} from '../../../src/events/eventsService';
import {pictureUrl} from '../../calls/pages';
import {DAY_MS} from '../../state/calendar';
import {declarationOf} from '../../state/declarations';
import {perPerson} from '../../state/perPerson';
import type {Owner} from '../../state/types';
import {childrenOf} from '../profile/children';
import {overlap, sessionOf, shownShortDate, shownTimes, type Session} from './timetable';

/**
 * Attendance, children and rating are changed in place by the check-in and handler code, through
 * the object that bookingFor returns.
 */
interface Booking {
  /**
   * Booking a session anew gives a new id, which lets a late cancellation of the old booking be
   * told apart.
   */
  registrationId: string;
  sessionId: string;
  /**
   * Each child takes a place of its own, beside the one of the person.
   */
  dependentIds: string[];
  /** Missing until the person has checked in. */
  attendance?: 'checked in' | 'checked out';
  areChildrenIn?: boolean;
  isRated?: boolean;
}

interface Bookings {
  booked: Booking[];
  /** After a late cancellation. */
  penaltyEndsAt: number;
  /**
   * Only grows, so an id is not handed out again after a cancellation.
   */
  nextId: number;
}

const MINUTE_MS = 60_000;
/** So early a virtual session can be joined. */
const LEAD_MINUTES = 15;
const FEW_PLACES = 3;
/** Upcoming ones. */
const MOST_BOOKINGS = 6;

/**
 * The bookings a person starts with. Callers push to and replace parts of the returned object, so
 * they depend on getting the same one for a person each time.
 */
export const bookingsOf = perPerson<Bookings>((world, person) => {
  const book = (sessionId: string, dependentIds: string[] = []) => ({
    registrationId: `${person.id}-${sessionId}`,
    sessionId,
    dependentIds,
  });
  const [child] = childrenOf({world, person});
  const cancelled = sessionOf(world, 'badminton-1');
  // Changes the session itself, not a booking, so the cancellation shows to everybody who looks at
  // this session of the world.
  if (cancelled) cancelled.change = 'canceled';
  // Past sessions start without attendance; attendAll fills it in. Until then penaltyEndOf sees
  // them as missed.
  const past = [book('zumba-10'), {...book('zumba-12'), isRated: !['amara', 'mei'].includes(person.id)}];
  const booked = [...past, book('stretch-1'), book('qigong-1'), book('badminton-1')];
  if (child) booked.push(book('family-swim-4', [child.dependentId]));
  return {
    booked: person.hasHistory ? booked : [],
    penaltyEndsAt: person.id === 'tan' ? world.now() + 5 * DAY_MS : 0,
    nextId: 1,
  };
});

/**
 * Finds the one booking a person can have for a session: bookOne and the check-in look here before
 * they add another.
 */
export const bookingFor = (owner: Owner, sessionId: string): Booking | undefined =>
  bookingsOf(owner).booked.find(booking => booking.sessionId === sessionId);

/**
 * Checks neither places, clashes nor an existing booking; callers have to do that first.
 */
export function addBooking(owner: Owner, sessionId: string, dependentIds: string[]): Booking {
  const book = bookingsOf(owner);
  const registrationId = `${owner.person.id}-${sessionId}-${book.nextId++}`;
  const booking: Booking = {registrationId, sessionId, dependentIds};
  book.booked.push(booking);
  return booking;
}

export const hasAttended = (owner: Owner, {id}: Session): boolean => !!bookingFor(owner, id)?.attendance;

/**
 * Bookings whose session is not in the timetable drop out. The sort works on the new array from
 * flatMap, so the stored order stays as it was.
 */
const bookedSessionsOf = (owner: Owner): Session[] =>
  bookingsOf(owner)
    .booked.flatMap(({sessionId}) => sessionOf(owner.world, sessionId) ?? [])
    .sort((a, b) => a.start - b.start);

/** A virtual session can be joined again until its end. */
const isDoneWith = (owner: Owner, session: Session) =>
  session.end <= owner.world.now() || (!session.event.platform && hasAttended(owner, session));

/**
 * Cancelled sessions stay in here until their end, so people can still see what happened to them.
 * A session at a real place leaves the list at check-in.
 */
export const upcomingOf = (owner: Owner): Session[] =>
  bookedSessionsOf(owner).filter(session => !isDoneWith(owner, session));

/**
 * A virtual session appears here only after its end, even if it was joined before. A missed one is
 * in neither list.
 */
export const attendedOf = (owner: Owner): Session[] =>
  bookedSessionsOf(owner).filter(session => isDoneWith(owner, session) && hasAttended(owner, session));

/** Late cancellations and missed sessions keep people from booking for a while. */
export function penaltyEndOf(owner: Owner): number {
  const missed = bookedSessionsOf(owner).filter(
    session =>
      session.end <= owner.world.now() && session.change !== 'canceled' && !hasAttended(owner, session),
  );
  // A missed session that ended on the 3rd at 11:00 with 7 penalty days blocks until the 10th at
  // 11:00. The latest end counts, and 0 stands for no penalty.
  const ends = missed.map(({end, event}) => end + event.penaltyDays * DAY_MS);
  return Math.max(bookingsOf(owner).penaltyEndsAt, ...ends);
}

export const hasPenalty = (owner: Owner) => penaltyEndOf(owner) > owner.world.now();

/** Places that are left, for the people of the sandbox too. */
export function placesLeft({world}: Owner, {id, event, taken}: Session): number {
  // Counts the bookings of all people in the world, on top of the places that the session has as
  // taken. With 20 places, 12 taken and one person with two children, 5 are left. The floor of 0
  // matters when the panel fills a session that already has bookings.
  const everybody = [...world.people.values()].map(person => bookingFor({world, person}, id));
  const own = everybody.flatMap(booking => (booking ? [1 + booking.dependentIds.length] : []));
  return Math.max(0, event.places - taken - own.reduce((sum, places) => sum + places, 0));
}

/**
 * Leaves out the session itself, or a booked one would clash with its own booking, and cancelled
 * ones, which no longer take up time.
 */
const clashes = (owner: Owner, session: Session) =>
  upcomingOf(owner).filter(
    other => other.id !== session.id && other.change !== 'canceled' && overlap(other, session),
  );

/** Children who are elsewhere at that time. */
export const busyChildren = (owner: Owner, session: Session): string[] =>
  clashes(owner, session).flatMap(({id}) => bookingFor(owner, id)!.dependentIds);

/**
 * The order decides: a cancellation beats everything, and a booking comes before the count of
 * places, so whoever has booked a session does not see it as full.
 */
export function statusOf(owner: Owner, session: Session): `${EventSessionStatus}` {
  const {start, end, change, event} = session;
  const now = owner.world.now();
  if (change === 'canceled') return 'canceled';
  if (bookingFor(owner, session.id)) {
    // A virtual session at 10:00 can be joined from 9:45 until its end.
    if (event.platform && now >= start - LEAD_MINUTES * MINUTE_MS && now < end) return 'can_join';
    // Any other change, such as a new venue, is shown only to those who have booked.
    return change ?? 'booked';
  }
  // A full session is reported as full even if it also clashes. Of the rest, 1 to 3 places left
  // count as few.
  const left = placesLeft(owner, session);
  if (!left) return 'full';
  if (clashes(owner, session).length) return 'time_conflicted';
  return left <= FEW_PLACES ? 'few_slots_left' : 'available';
}

/** As lists show it. */
export function summaryOf(owner: Owner, session: Session): EventSessionSummary {
  const {id, event, venue, start} = session;
  const {startTime, endTime} = shownTimes(session);
  return {
    id,
    eventId: event.id,
    eventName: event.name,
    programme: event.programme,
    startDate: shownShortDate(start),
    startTime,
    endTime,
    status: statusOf(owner, session),
    mode: event.platform ? 'Virtual' : 'OnGround',
    isVirtual: !!event.platform,
    virtualPlatform: event.platform,
    area: venue?.area,
    location: venue?.location,
    agencyUrl: pictureUrl(owner.world, 'icons-stay-active'),
    intensity: event.intensity,
    isGAQRequired: event.isGAQRequired,
    availableSlots: placesLeft(owner, session),
    registrationId: bookingFor(owner, id)?.registrationId,
    leadTimeInMins: event.platform ? LEAD_MINUTES : undefined,
  };
}

/**
 * Only states that stop a booking are listed. A status without an entry, also that of a session
 * booked already, lets bookOne go on.
 */
const failures: Partial<
  Record<EventSessionStatus, Pick<SessionRegistrationOutcome, 'status' | 'statusReason'>>
> = {
  full: {status: 'Full', statusReason: 'Somebody was faster: this session is full.'},
  canceled: {status: 'Session cancelled', statusReason: 'The organiser has cancelled this session.'},
  time_conflicted: {status: 'System error', statusReason: 'You have another booking at this time.'},
};

/**
 * The order of the ids does not matter. Comparing lengths is enough only as long as neither list
 * names a child twice.
 */
const isSameChoice = (one: string[], other: string[]) =>
  one.length === other.length && one.every(id => other.includes(id));

/**
 * Gives one outcome, or an empty list for an unknown session, which flatMap in register then
 * drops.
 */
function bookOne(owner: Owner, sessionId: string, dependentIds: string[]): SessionRegistrationOutcome[] {
  const session = sessionOf(owner.world, sessionId);
  if (!session) return [];
  const outcome = {id: sessionId, ...shownTimes(session)};
  // statusOf does not look at the start of an unbooked session, so this has to be checked here.
  if (session.start <= owner.world.now())
    return [{...outcome, status: 'System error', statusReason: 'This session has already begun.'}];
  const failure = failures[statusOf(owner, session)];
  if (failure) return [{...outcome, ...failure}];
  // Sending the same booking again succeeds without a second entry; with other children it is
  // refused, since changeChildren is the way to change them.
  const known = bookingFor(owner, sessionId);
  if (known && !isSameChoice(known.dependentIds, dependentIds))
    return [{...outcome, status: 'System error', statusReason: 'You have booked this session already.'}];
  if (!known) {
    // The status only promises one place. A person with two children needs three, and they are
    // booked together or not at all.
    if (placesLeft(owner, session) < 1 + dependentIds.length)
      return [{...outcome, status: 'Full', statusReason: 'There are not enough places left for all of you.'}];
    addBooking(owner, sessionId, dependentIds);
  }
  return [{...outcome, status: 'Booked'}];
}

export function register(
  owner: Owner,
  {sessionIds, dependentIds}: BookingRequest,
): SessionRegistrationResult {
  const available = Math.max(0, MOST_BOOKINGS - upcomingOf(owner).length);
  const userHasPenalty = hasPenalty(owner);
  const userHasInvalidGaq = declarationOf(owner).status === 'unfit';
  // Refuses the request as a whole: with 4 upcoming sessions 2 more are available, so a request
  // for 3 books none of them.
  const isRefused = userHasPenalty || userHasInvalidGaq || sessionIds.length > available;
  // Books one after the other, so each session is checked against those before it: of two that
  // overlap, the first is booked and the second is a time conflict.
  const results = isRefused ? [] : sessionIds.flatMap(id => bookOne(owner, id, dependentIds));
  const booked = results.filter(({status}) => status === 'Booked');
  return {
    noSessionsBooked: !booked.length,
    allSessionsBooked: booked.length === sessionIds.length,
    userHasPenalty,
    userHasInvalidGaq,
    maxUserBookingsAllowed: MOST_BOOKINGS,
    availableUserBookings: available,
    results,
  };
}

/** From then on cancelling costs a penalty, if the programme knows one. */
export const lastFreeCancellation = ({start, event: {leadTime, penaltyDays}}: Session): number | undefined =>
  penaltyDays ? start - leadTime.leadTime * (leadTime.isDays ? DAY_MS : 60 * MINUTE_MS) : undefined;

export function cancel(owner: Owner, sessionId: string): void {
  const book = bookingsOf(owner);
  const session = sessionOf(owner.world, sessionId);
  book.booked = book.booked.filter(booking => booking.sessionId !== sessionId);
  const now = owner.world.now();
  // Cancelling what the organiser has cancelled already costs nothing, nor does a session without
  // penalty days.
  const last = session && session.change !== 'canceled' ? lastFreeCancellation(session) : undefined;
  // The limit itself is late already: with a lead time of 2 days, a session on Friday at 10:00
  // costs a penalty from Wednesday at 10:00 on. A defined limit also means that the session
  // exists.
  if (last !== undefined && now >= last) book.penaltyEndsAt = now + session!.event.penaltyDays * DAY_MS;
}

/** A child that leaves the account takes its coming sessions along. */
export function cancelBookingsWith(child: string, owner: Owner): void {
  const book = bookingsOf(owner);
  // Only coming sessions go; past ones keep the child. The whole booking is dropped, the person's
  // own place included, and without a penalty, as cancel is not involved.
  const coming = upcomingOf(owner).map(({id}) => id);
  book.booked = book.booked.filter(
    ({sessionId, dependentIds}) => !dependentIds.includes(child) || !coming.includes(sessionId),
  );
}
