// A session as its own page shows it.
import type {EventDependentsInfo, EventSessionDetailInfo} from '../../../src/events/eventsService';
import {pictureUrl} from '../../calls/pages';
import {ageOf, shownDay} from '../../state/calendar';
import {declarationOf} from '../../state/declarations';
import {perPerson} from '../../state/perPerson';
import type {Owner} from '../../state/types';
import {childrenOf} from '../profile/children';
import {secondaryInformationOf} from '../profile/secondaryInformation';
import {
  bookingFor,
  busyChildren,
  hasAttended,
  hasPenalty,
  lastFreeCancellation,
  penaltyEndOf,
  placesLeft,
  statusOf,
} from './bookings';
import {sessionsOf, shownTimes, type Session} from './timetable';

const CHILDREN = {maxAge: 18, maxCount: 5};
/** So many sessions of an event are offered together. */
const OFFERED = 4;

/** Who gave an emergency contact long ago is reminded, until then. */
export const emergencyReminderOf = perPerson<{isDue: boolean}>((_world, {id}) => ({isDue: id === 'mei'}));

/**
 * The states of statusOf that mean a place is left and nothing of the person's own is in the way.
 */
const bookable = ['available', 'few_slots_left'];

/**
 * Puts together what the page shows of the session itself; detailOf adds what concerns the person.
 */
function recordOf(owner: Owner, session: Session): EventSessionDetailInfo['eventSessionDetail'] {
  const {id, event, venue, start} = session;
  const status = statusOf(owner, session);
  const booking = bookingFor(owner, id);
  // The start is checked as well because statusOf goes on calling an unbooked session available
  // after it has begun.
  const canBook = start > owner.world.now() && bookable.includes(status);
  // Undefined for a programme without penalty days; the page then gets no expiry time.
  const last = lastFreeCancellation(session);
  const {children, penaltyDays, leadTime} = event;
  // A booking can be cancelled until check-in. After that the action is none, because the status
  // of a booked session is not among the bookable ones. Virtual sessions without a venue leave
  // area, location and address undefined. The children with a conflict leave out those on this
  // booking, so a child already registered here is not reported as a hindrance.
  return {
    id,
    registrationId: booking?.registrationId,
    status,
    action: booking && !hasAttended(owner, session) ? 'cancel' : canBook ? 'book' : 'none',
    isVirtual: !!event.platform,
    virtualPlatform: event.platform,
    ...shownTimes(session),
    startDateTime: new Date(start).toISOString(),
    cancellationLeadTimeExpiryDateTime: last === undefined ? undefined : new Date(last).toISOString(),
    area: venue?.area,
    location: venue?.location,
    address: venue && `${venue.address}, Singapore ${venue.postalCode}`,
    latLng: venue?.latLng.join(', '),
    locationDescription: venue?.directions,
    availableSlots: placesLeft(owner, session),
    isSessionFull: !placesLeft(owner, session),
    illustrationUrl: {uri: pictureUrl(owner.world, event.picture), width: 3, height: 2},
    programme: {
      name: event.programme,
      agency: 'Sunbird Sports',
      bookOnBehalf: !!children,
      maxDependents: children?.most,
      ageLimit: children?.ageLimit,
    },
    programmesConfiguration: {penaltyPeriod: penaltyDays, cancellationLeadTime: leadTime},
    event: {
      id: event.id,
      name: event.name,
      description: event.description,
      intensity: event.intensity,
      isGAQRequired: event.isGAQRequired,
    },
    organiser: {name: 'Sunbird Sports', phone: '6000 0000', email: 'hello@sunbird.example.com'},
    dependentsWithConflictExcludingRegistered: busyChildren(owner, session).filter(
      child => !booking?.dependentIds.includes(child),
    ),
  };
}

/** The children of the account, and those who are booked for a session. */
export const dependentsInfoOf = (owner: Owner, sessionId: string): Required<EventDependentsInfo> => ({
  userDependents: {
    dependents: childrenOf(owner).map(({dependentId, name, yearOfBirth, isAdult}) => ({
      ...{dependentId, name, yearOfBirth, isAdult},
    })),
    config: CHILDREN,
  },
  dependentRegistrations: (bookingFor(owner, sessionId)?.dependentIds ?? []).map(dependentId => ({
    dependentId,
  })),
});

/**
 * Joins the session's record with the person's penalty, declaration, children and further
 * sessions. It takes any session, past or cancelled, booked or not.
 */
export function detailOf(owner: Owner, session: Session): EventSessionDetailInfo {
  const {world, person} = owner;
  const declaration = declarationOf(owner);
  // Never declared, expired and about to expire are all reported to the app in the one field
  // isGAQExpiring.
  const isLapsed = ['none', 'expired'].includes(declaration.status) || declaration.validity === 'expiring';
  // Keeps the session itself, even when it is over, and those of the same event that start later
  // and have not begun. Events are compared as objects, so sessions must share theirs. With starts
  // on the 1st, 3rd, 5th, 7th, 9th and 11th, in that order, the page of the 3rd offers the 3rd,
  // 5th, 7th and 9th.
  const offered = sessionsOf(world).filter(
    ({id, event, start}) =>
      event === session.event && (id === session.id || (start > world.now() && start > session.start)),
  );
  // The day in penaltyEndsOn is filled in even without a penalty, then from an end that is 0 or
  // past, so it means something only when hasPenalty is true. The children's conflicts are worked
  // out for each offered session, since a child may be free for one and busy for another.
  return {
    eventSessionDetail: recordOf(owner, session),
    userPenalty: {hasPenalty: hasPenalty(owner), penaltyEndsOn: shownDay(penaltyEndOf(owner))},
    userStatus: {
      GAQStatus: declaration.status,
      hasChildrenAdded: childrenOf(owner).length > 0,
      isUserAdult: ageOf(person.dateOfBirth, world.now()) >= 18,
      isGAQExpiring: isLapsed,
      emergencyContactProvided: !!secondaryInformationOf(owner).emergencyContactNumber,
      emergencyInfoExpired: emergencyReminderOf(owner).isDue,
    },
    ...dependentsInfoOf(owner, session.id),
    upcomingSessions: offered.slice(0, OFFERED).map(one => ({
      id: one.id,
      status: statusOf(owner, one),
      ...shownTimes(one),
      dependentsWithConflict: busyChildren(owner, one),
    })),
    hasAttended: hasAttended(owner, session),
    activeSession: null,
  };
}
