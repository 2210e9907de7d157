// What analytics calls the notes and their links. Reports compare these names over years, so each note keeps
// the way in which it once got its own.
import {EventSessionStatus} from '../../api/myScheduleApi';
import {pascalCase} from '../../core/text';
import type {SessionNotice} from './sessionNotices';

const BANNER = 'SessionStatusBanner';
/**
 * Only some places begin with the screen's name, so each is a function. A status without an entry,
 * such as `venue_updated`, gets the event changes place in `noticeIds`.
 */
const places: Partial<Record<EventSessionStatus, (screenName: string) => string>> = {
  available: screenName => `${screenName}-NudgeCardForBooking`,
  few_slots_left: screenName => `${screenName}-NudgeCardForBooking`,
  booked: screenName => `${screenName}-${BANNER}`,
  can_join: screenName => `${screenName}-${BANNER}`,
  time_conflicted: () => `${BANNER}-NudgeCardForTimeConflicts`,
  full: () => BANNER,
  canceled: () => BANNER,
};

const linkIds = {
  cancelBooking: 'CancelBookingLink',
  viewSchedule: 'ViewMyScheduleLink',
  addChild: 'AddChildProfileLink',
};

export function noticeIds(
  {id, title, link}: SessionNotice,
  status: `${EventSessionStatus}`,
  screenName: string,
): {card: string; link: string} {
  const place = places[status]?.(screenName) ?? `${BANNER}-NudgeCardForEventChanges`;
  const isBooked = status === 'booked' || status === 'can_join';
  // `ofPlace` leaves the note's id out and adds "Card" without a hyphen, while `named` builds the
  // link's name upon the card's. A note without a link gets an empty link name.
  const ofPlace = {card: `${place}Card`, link: link ? `${place}-${linkIds[link.action]}` : ''};
  const named = (card: string) => ({card, link: link ? `${card}-${linkIds[link.action]}` : ''});
  const health = isBooked ? `${place}-BookingWarningCard` : place;

  if (id === 'NudgeCardForTimeConflicts' || (id === 'BookingInfoCard' && !isBooked)) return ofPlace;
  if (id === 'ForYourAttention') return named(health);
  if (id === 'GAQWarningNudgeCard') return named(`${health}-${id}`);
  // The name comes from the title's key, not from the id, so another title key also renames the
  // note in the reports.
  if (id.startsWith('NudgeCardForEventChanges')) return named(`${place}-${pascalCase(title)}`);
  // This longer prefix has to be tested before `BookOnBehalf`, which matches the same ids.
  if (id.startsWith('BookOnBehalfNotEligible')) return named(`${screenName}-${BANNER}-${id}`);
  if (id.startsWith('BookOnBehalf')) return named(`${place}-NudgeCardBookOnBehalf-${id}`);
  return named(`${place}-${id}`);
}
