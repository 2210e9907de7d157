// Who can book which sessions, and with whom.
import {EventSessionStatus} from '../../api/myScheduleApi';
import type {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import type {TextKey} from '../../i18n/textKeys';
import type {
  EventDependent,
  EventSessionDetailInfo,
  EventSessionDetailRecord,
  SessionRegistrationResult,
  UpcomingSession,
} from '../eventsService';

export function canBook(session: EventSessionDetailInfo): boolean {
  const {eventSessionDetail: detail, userPenalty, userStatus} = session;
  if (detail.action !== 'book' || userPenalty?.hasPenalty || userStatus?.GAQStatus === 'unfit') return false;
  return !detail.programme.bookOnBehalf || !!(userStatus?.hasChildrenAdded && userStatus.isUserAdult);
}

/** From then on a cancellation costs a penalty. */
export const isPenaltyWindowOpen = (
  {cancellationLeadTimeExpiryDateTime: expiry}: EventSessionDetailRecord,
  now: number,
): boolean => !!expiry && now >= Date.parse(expiry);

/** A virtual session that the user moves in: somebody may have to come and help. */
export const isVirtualPhysicalEvent = ({isVirtual, event}: EventSessionDetailRecord): boolean =>
  isVirtual && !!event.isGAQRequired;

export interface ReminderToggles {
  emergencyContactModalV2: boolean;
  vpeEcReminder: boolean;
}

export type Precheck = 'emergencyContact' | 'healthDeclaration' | 'penalty';

/** What stands between "Book now" and the sheet. A press runs one of them. */
export function nextPrecheck(
  {eventSessionDetail: detail, userStatus}: EventSessionDetailInfo,
  toggles: ReminderToggles,
  {now, hasDeclared}: {now: number; hasDeclared: boolean},
): Precheck | null {
  const needsContact =
    toggles.emergencyContactModalV2 || (toggles.vpeEcReminder && isVirtualPhysicalEvent(detail));
  if (needsContact && !userStatus?.emergencyContactProvided) return 'emergencyContact';
  if (userStatus?.isGAQExpiring && !hasDeclared) return 'healthDeclaration';
  return isPenaltyWindowOpen(detail, now) ? 'penalty' : null;
}

const OFFERED = new Set<string>([
  EventSessionStatus.AVAILABLE,
  EventSessionStatus.FEW_SLOTS_LEFT,
  EventSessionStatus.VENUE_UPDATED,
]);

/** Sessions at which one of the chosen children is elsewhere are left out. */
export const offeredSessions = (
  {upcomingSessions = []}: EventSessionDetailInfo,
  children: string[],
): UpcomingSession[] =>
  upcomingSessions.filter(
    ({status, dependentsWithConflict = []}) =>
      OFFERED.has(status) && !children.some(child => dependentsWithConflict.includes(child)),
  );

/** What is shown as selected, and so what is sent: the session on the screen first, then the ticked ones. */
export function sessionsToBook(offered: UpcomingSession[], openedId: string, ticked: string[]): string[] {
  const ids = offered.map(({id}) => id);
  if (ids.length === 1) return ids;
  return [openedId, ...ticked.filter(id => id !== openedId)].filter(id => ids.includes(id));
}

export interface ChildrenLimits {
  most: number;
  /** By the year of birth alone. */
  ageLimit: number;
  /** Ids of those who are elsewhere at that time. */
  busy: string[];
  year: number;
}

export function childChoice(
  {dependentId, isAdult, yearOfBirth}: EventDependent,
  chosen: string[],
  {most, ageLimit, busy, year}: ChildrenLimits,
) {
  const hasSelected = chosen.includes(dependentId);
  const isEligible = !isAdult && year - yearOfBirth <= ageLimit;
  const hasSessionConflict = busy.includes(dependentId);
  const isFull = chosen.length >= most && !hasSelected;
  return {hasSelected, isEligible, hasSessionConflict, disabled: isFull || !isEligible || hasSessionConflict};
}

export const toggled = (ids: string[], id: string, isOn: boolean): string[] =>
  isOn ? [...ids.filter(other => other !== id), id] : ids.filter(other => other !== id);

/** Nothing was booked, for a reason that another choice may get round. */
export const mustChooseAgain = (result: SessionRegistrationResult): boolean =>
  result.noSessionsBooked && !result.userHasPenalty && !result.userHasInvalidGaq;

export const failureReasons = ({results}: SessionRegistrationResult): string[] => [
  ...new Set((results ?? []).flatMap(({statusReason}) => statusReason || [])),
];

export function resultTitle(result: SessionRegistrationResult): TextKey<typeof EVENT_MANAGEMENT> {
  if (result.userHasPenalty) return 'EventDetails-Modal-SelectSessions-Title-Penalty';
  if (result.userHasInvalidGaq) return 'EventDetails-Modal-SelectSessions-Title-SomeBookingsFailed3';
  return result.allSessionsBooked
    ? 'EventDetails-Modal-SelectSessions-Title-BookingSuccess'
    : 'EventDetails-Modal-SelectSessions-Title-SomeBookingsFailed2';
}
