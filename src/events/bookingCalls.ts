// Booking and cancelling. Of a second copy, the back end says that there is no place left, or no booking: then the
// session itself tells what stands.
import {isBusinessRejection} from '../api/errorCodes';
import type {ApiResult} from '../api/httpClient';
import {
  eventsApi,
  type BookingRequest,
  type EventSessionDetailInfo,
  type SessionRegistrationResult,
} from './eventsService';

type SessionIds = Parameters<typeof eventsApi.fetchEventSessionDetailInfo>[0];

const readSession = async ({eventId, sessionId}: SessionIds) =>
  (await eventsApi.fetchEventSessionDetailInfo({eventId, sessionId})).data;

/** Null for a booking that stands as it was wanted, though the answer says otherwise. */
export async function bookSessions(
  booking: BookingRequest,
): Promise<ApiResult<SessionRegistrationResult | null>> {
  const {data} = await eventsApi.registerSessions(booking);
  if (data.allSessionsBooked) return {data};
  const {eventId, sessionIds, dependentIds} = booking;
  const read = sessionIds.map(sessionId => readSession({eventId, sessionId}));
  const sessions = await Promise.all(read).catch(() => []);
  const booked = sessions.filter(session => isBookedWith(dependentIds, session));
  if (!booked.length) return {data};
  return {data: booked.length === sessionIds.length ? null : withBooked(data, sessions, booked)};
}

function isBookedWith(children: string[], session: EventSessionDetailInfo): boolean {
  const {eventSessionDetail, dependentRegistrations = []} = session;
  const registered = dependentRegistrations.map(({dependentId}) => dependentId);
  return !!eventSessionDetail.registrationId && registered.sort().join() === [...children].sort().join();
}

const withBooked = (
  answer: SessionRegistrationResult,
  sessions: EventSessionDetailInfo[],
  booked: EventSessionDetailInfo[],
): SessionRegistrationResult => ({
  ...answer,
  noSessionsBooked: false,
  results: sessions.map(session => {
    const {id, weekdayFull, date, startTime, endTime} = session.eventSessionDetail;
    const shown = {id, weekdayFull, date, startTime, endTime};
    if (booked.includes(session)) return {...shown, status: 'Booked'};
    return answer.results.find(result => result.id === id) ?? {...shown, status: 'System error'};
  }),
});

export async function cancelSession(
  booking: Parameters<typeof eventsApi.deregisterSession>[0],
): Promise<ApiResult<unknown>> {
  try {
    return await eventsApi.deregisterSession(booking);
  } catch (failure) {
    if (!isBusinessRejection(failure)) throw failure;
    const {eventSessionDetail} = await readSession(booking);
    // Another phone may have booked the session anew.
    if (eventSessionDetail.registrationId) throw failure;
    return {data: null};
  }
}
