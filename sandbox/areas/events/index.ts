// Event sessions: their details, bookings, the schedule, the calendar and the rating afterwards.
import {featureToggleNames} from '../../../src/core/featureToggles';
import type {CalendarBooking} from '../../../src/events/calendarSync';
import type {BookingRequest} from '../../../src/events/eventsService';
import {DashboardDataStatus, type SessionToRate} from '../../../src/home/dashboardData';
import {signedIn, type Handlers, type SignedInCall} from '../../calls/calls';
import {ok, refuse, textField, type Answer} from '../../calls/http';
import {pageUrl} from '../../calls/pages';
import {dayOf, daysAfter} from '../../state/calendar';
import {declarationOf} from '../../state/declarations';
import {perPerson} from '../../state/perPerson';
import type {Owner, Slots} from '../../state/types';
import {attendAll, checkInChildren} from './attendance';
import {
  attendedOf,
  bookingFor,
  bookingsOf,
  cancel,
  hasAttended,
  placesLeft,
  register,
  summaryOf,
  upcomingOf,
} from './bookings';
import {detailOf, emergencyReminderOf} from './detail';
import {eventsPanel} from './panel';
import {recommendationHandlers} from './recommendations';
import {sessionOf, sessionsOf, shownTimes, type Session} from './timetable';

/** Entries of the calendar's list beside the bookings: what a back end could send by mistake. */
export const strayCalendarEntriesOf = perPerson<unknown[]>(() => []);

/**
 * A session with a venue gives its location and address; a virtual one gives its platform, or an
 * empty text if there is none.
 */
const calendarBookingOf = ({event, venue, start, end}: Session): CalendarBooking => ({
  name: event.name,
  address: venue ? `${venue.location}, ${venue.address}` : (event.platform ?? ''),
  startTimestamp: new Date(start).toISOString(),
  endTimestamp: new Date(end).toISOString(),
});

/** The last one of the day before. */
function sessionToRate(owner: Owner): SessionToRate | undefined {
  const {world, person} = owner;
  // Goes by calendar days, not by 24 hours: a session at 8:00 yesterday is still asked about at
  // 23:00 today.
  const yesterday = daysAfter(dayOf(world.now()), -1);
  // findLast gives the latest one because attendedOf is sorted by start.
  const session = attendedOf(owner).findLast(({start}) => dayOf(start) === yesterday);
  // If the last session has been rated, nothing is asked; earlier ones of that day do not take its
  // place.
  if (!session || bookingFor(owner, session.id)?.isRated) return undefined;
  return {
    id: session.id,
    eventId: session.event.id,
    sessionId: session.id,
    eventName: session.event.name,
    startTime: shownTimes(session).startTime,
    dateLabel: 'yesterday',
    ...(person.id === 'mei' && {surveyUrl: pageUrl(world, 'Feedback')}),
  };
}

/**
 * What this area adds to the rest of the sandbox. attendAll runs as firstLogin and settles the
 * attendance of sessions that are already over.
 */
export const slots: Slots = {
  finished: [featureToggleNames.cancellationLeadTimeEnabled, featureToggleNames.ipDynamicActivityCategories],
  pages: {'Virtual-session': '<p>You are in. The others will join any minute.</p>'},
  panel: eventsPanel,
  firstLogin: attendAll,
  // Worked out anew on each call, so bookings, check-ins and changes from the panel show up the
  // next time it is asked for.
  dashboard: owner => ({
    registeredSessions: {
      status: DashboardDataStatus.OK,
      data: upcomingOf(owner).map(session => summaryOf(owner, session)),
    },
    sessionToRate: sessionToRate(owner),
  }),
};

const gone = {message: 'This session is no longer there'};

/**
 * Wraps handlers that need a session: the caller must be signed in, and the session must be in the
 * timetable, or the call is refused before the handler runs.
 */
const withSession = (answer: (call: SignedInCall, session: Session) => Answer) =>
  signedIn(call => {
    // The id in the query wins; the body is read only when the query has none.
    const id = call.request.query.sessionId ?? textField(call.request.body, 'sessionId');
    const session = sessionOf(call.world, id);
    return session ? answer(call, session) : refuse(gone);
  });

/**
 * Replaces the whole list of children, so the call has to name those who stay as well. A missing
 * list removes them all.
 */
function changeChildren(call: SignedInCall, session: Session): Answer {
  const {dependentIds = []} = call.request.body as {dependentIds?: string[]};
  const booking = bookingFor(call, session.id);
  if (!booking) return refuse(gone);
  // Only additional children need places, as placesLeft has counted the present ones already.
  // Going from 1 child to 3 needs 2 more; with fewer children the number is negative and passes
  // even in a full session.
  const more = dependentIds.length - booking.dependentIds.length;
  if (more > placesLeft(call, session)) return refuse({message: 'There are not enough places left'});
  booking.dependentIds = dependentIds;
  return ok({dependentIds});
}

function openByCode({world, request}: SignedInCall): Answer {
  const code = textField(request.body, 'entryCode');
  // The code must match exactly, and a session that has begun can no longer be opened with it. If
  // several match, the first in the timetable is taken.
  const session = sessionsOf(world).find(({event, start}) => event.entryCode === code && start > world.now());
  if (session) return ok({id: session.id, event: {id: session.event.id}});
  return refuse({
    code: code === 'EMPTY' ? 'Tavr-BFF-26' : 'Tavr-BFF-27',
    message: 'No session has this code',
  });
}

/**
 * Serves both feedback calls. It keeps only that a rating was given, not the rating itself, and
 * that is what stops sessionToRate from asking again.
 */
const rate = withSession((call, session) => {
  // This also makes sure that a booking exists, which the next step relies on.
  if (!hasAttended(call, session)) return refuse({message: 'Only those who were there can rate a session'});
  bookingFor(call, session.id)!.isRated = true;
  return ok({data: true});
});

export const eventsHandlers: Handlers = {
  ...recommendationHandlers,
  'GET /event-session-detail': withSession((call, session) => ok(detailOf(call, session))),
  'POST /event-entry-code': signedIn(openByCode),
  'POST /register-sessions': signedIn(call => ok(register(call, call.request.body as BookingRequest))),
  'POST /register-sessions/manage': withSession(changeChildren),
  'POST /deregister-session': withSession((call, session) => {
    const {id} = session;
    // cancel checks neither attendance nor the registration, so both checks have to come before
    // it.
    if (hasAttended(call, session))
      return refuse({code: 'KTL-SVC-EVENT-020', message: 'You have checked in'});
    // Whoever has booked the session anew keeps that booking when an old call arrives late.
    if (bookingFor(call, id)?.registrationId !== textField(call.request.body, 'registrationId'))
      return refuse({message: 'There is no such booking'});
    cancel(call, id);
    return ok({});
  }),
  'POST /virtual-session-join': signedIn(call => {
    // Has to come before the attendance is set, so that an unfit person is not marked as present.
    if (declarationOf(call).status === 'unfit')
      return refuse({code: 'Tavr-BFF-042', message: 'Your health declaration does not allow it'});
    const registrationId = textField(call.request.body, 'registrationId');
    const booking = bookingsOf(call).booked.find(one => one.registrationId === registrationId);
    // Joining counts as being there: after its end the session is among the attended ones and
    // brings no penalty for missing it. The session stays upcoming until then, so people can join
    // again.
    if (booking) booking.attendance = 'checked in';
    return ok({virtualLink: pageUrl(call.world, 'Virtual-session')});
  }),
  'POST /session-attendances/dependents': withSession(checkInChildren),
  'POST /users/emergency-expiry': signedIn(call => {
    // Ends the reminder: detailOf reads the same object and from now on reports the emergency
    // information as not expired.
    emergencyReminderOf(call).isDue = false;
    return ok({});
  }),
  'GET /my-schedule': signedIn(call =>
    ok({
      upcoming: upcomingOf(call).map(session => summaryOf(call, session)),
      attended: attendedOf(call).map(session => summaryOf(call, session)),
      userGAQHealthDeclaration: declarationOf(call),
    }),
  ),
  'GET /sync-calendar': signedIn(call => {
    // The schedule goes on showing a cancelled session with its status, but the calendar list
    // leaves it out.
    const kept = upcomingOf(call).filter(({change}) => change !== 'canceled');
    return ok([...strayCalendarEntriesOf(call), ...kept.map(calendarBookingOf)]);
  }),
  'POST /create-session-feedback': rate,
  'POST /create-session-feedback/survey': rate,
};
