// Booking, changing and cancelling. When an answer gets lost, the session itself tells what became of it.
import {tryOnce} from '../api/attempts';
import {isBusinessRejection} from '../api/errorCodes';
import {
  eventsApi,
  type BookingRequest,
  type EventSessionDetailInfo,
  type SessionRegistrationResult,
} from './eventsService';

type SessionIds = Parameters<typeof eventsApi.fetchEventSessionDetailInfo>[0];

const readSession = async ({eventId, sessionId}: SessionIds) =>
  (await eventsApi.fetchEventSessionDetailInfo({eventId, sessionId})).data;

/** Null for a booking that stands as it was wanted, though its answer got lost. */
export const bookSessions = (booking: BookingRequest) =>
  tryOnce<SessionRegistrationResult | null>({
    wish: `book ${booking.sessionIds.join()} with ${booking.dependentIds.join()}`,
    send: () => eventsApi.registerSessions(booking),
    async findOut() {
      const {eventId, sessionIds} = booking;
      const sessions = await Promise.all(sessionIds.map(sessionId => readSession({eventId, sessionId})));
      const count = sessions.filter(isBooked).length;
      if (!count) return undefined;
      return {data: count === sessions.length ? null : resultInPart(sessions)};
    },
  });

const isBooked = ({eventSessionDetail}: EventSessionDetailInfo) => !!eventSessionDetail.registrationId;

/** What the lost answer must have said, but for the reasons. */
const resultInPart = (sessions: EventSessionDetailInfo[]): SessionRegistrationResult => ({
  noSessionsBooked: false,
  allSessionsBooked: false,
  userHasPenalty: false,
  userHasInvalidGaq: false,
  maxUserBookingsAllowed: 0,
  availableUserBookings: 0,
  results: sessions.map(session => {
    const {id, weekdayFull, date, startTime, endTime} = session.eventSessionDetail;
    const status = isBooked(session) ? 'Booked' : 'System error';
    return {id, weekdayFull, date, startTime, endTime, status};
  }),
});

export function cancelSession(booking: Parameters<typeof eventsApi.deregisterSession>[0]) {
  async function findOut() {
    const {eventSessionDetail} = await readSession(booking);
    return eventSessionDetail.registrationId === booking.registrationId ? undefined : {data: null};
  }
  return tryOnce<unknown>({
    wish: `cancel ${booking.sessionId} ${booking.registrationId}`,
    send: () =>
      eventsApi.deregisterSession(booking).catch(async (failure: unknown) => {
        // Browsers send again by themselves what got no answer, and the second one is refused.
        const result = isBusinessRejection(failure) && (await findOut().catch(() => undefined));
        if (result) return result;
        throw failure;
      }),
    findOut,
  });
}

export const changeChildren = (booking: Parameters<typeof eventsApi.manageBookOnBehalfSessionBooking>[0]) =>
  tryOnce<unknown>({
    wish: `bring ${booking.dependentIds.join()} to ${booking.sessionId}`,
    send: () => eventsApi.manageBookOnBehalfSessionBooking(booking),
    async findOut() {
      const {dependentRegistrations = []} = await readSession(booking);
      const registered = dependentRegistrations.map(({dependentId}) => dependentId);
      const stands = registered.sort().join() === [...booking.dependentIds].sort().join();
      return stands ? {data: booking} : undefined;
    },
  });
