// What the notes under an event's name say: whether the user can book, has booked, and what has changed.
import {EventSessionStatus} from '../../api/myScheduleApi';
import type {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import type {TextKey} from '../../i18n/textKeys';
import type {
  EventSessionDetailInfo,
  EventSessionDetailRecord,
  ProgrammesConfiguration,
} from '../eventsService';

type Key = TextKey<typeof EVENT_MANAGEMENT>;

/**
 * A note is plain data: its texts are translation keys and its link names an action, so whoever
 * shows it has to translate the one and carry out the other.
 */
export interface SessionNotice {
  /** `noticeIds` makes its analytics identifier of it. */
  id: string;
  icon: 'info' | 'warning' | 'family';
  kind: 'info' | 'warning' | 'error';
  title: Key;
  description?: Key;
  /**
   * Values for the texts, such as `maxAge` or `penaltyEndTime`; `count` holds the most dependents
   * that a programme takes.
   */
  params?: {count?: number; [name: string]: unknown};
  /** Until when cancelling is free; the description names it. */
  leadTime?: ProgrammesConfiguration['cancellationLeadTime'];
  link?: {text: Key; action: 'cancelBooking' | 'viewSchedule' | 'addChild'; disabled?: boolean};
}

export interface NoticeToggles {
  /** Penalties also come from cancelling late. */
  cancellationLeadTimeEnabled: boolean;
  /**
   * When on, a changed venue gets the title key that ends in "_2".
   */
  ipDynamicActivityCategories: boolean;
}

const {AVAILABLE, FEW_SLOTS_LEFT, FULL, BOOKED, CAN_JOIN, TIME_CONFLICTED} = EventSessionStatus;
const {CANCELED, EVENT_UPDATED, VENUE_UPDATED, INTENSITY_UPDATED} = EventSessionStatus;
/**
 * Lets the check for adults pass over a status that the enum lacks, so that such a session gets no
 * notes at all.
 */
const KNOWN = new Set<string>(Object.values(EventSessionStatus));

/**
 * `as const` keeps the literal types; widened to `string`, these values would no longer fit
 * `SessionNotice` when spread into a note.
 */
const error = {icon: 'warning', kind: 'error'} as const;
const info = {icon: 'info', kind: 'info'} as const;

/**
 * Notes that need no facts of the session are shared objects. `sessionNotices` recognises
 * `unableToParticipate` by identity, so `obstacleTo` has to return this very object and not a
 * copy.
 */
const notices = {
  unableToParticipate: {
    ...error,
    id: 'UnableToParticipate',
    title: 'EventDetails-NudgeCard-UnableToParticipate-Desc',
  },
  takeCare: {
    id: 'GAQWarningNudgeCard',
    icon: 'warning',
    kind: 'warning',
    title: 'EventDetails-NudgeCard-HealthDeclaration-Title',
    description: 'EventDetails-NudgeCard-HealthDeclaration-Desc',
  },
  forYourAttention: {
    ...error,
    id: 'ForYourAttention',
    title: 'EventDetails-NudgeCard-ForYourAttention-Title',
    description: 'EventDetails-NudgeCard-ForYourAttention-Desc',
  },
  conflict: {
    ...error,
    id: 'NudgeCardForTimeConflicts',
    title: 'EventDetails-NudgeCard-ConflictingSession-Title',
    description: 'EventDetails-NudgeCard-ConflictingSession-Desc',
    link: {text: 'Global-CTA-ViewMySchedule', action: 'viewSchedule'},
  },
  full: {
    ...error,
    id: 'DefaultNudgeCard',
    title: 'EventDetails-NudgeCard-SessionFull-Title',
    description: 'EventDetails-NudgeCard-SessionFull-Desc',
  },
  cancelled: {
    ...error,
    id: 'DefaultNudgeCard',
    title: 'EventDetails-NudgeCard-SessionCancelled-Title',
    description: 'EventDetails-NudgeCard-SessionCancelled-Desc',
  },
} satisfies Record<string, SessionNotice>;

/**
 * The status picks the branch, then health, penalty and children decide on the notes, in the order
 * in which they are returned. `now` is in milliseconds, like the result of `Date.parse`; no clock
 * is read here, so the same arguments give the same notes.
 */
export function sessionNotices(
  session: EventSessionDetailInfo,
  toggles: NoticeToggles,
  now: number,
): SessionNotice[] {
  const {eventSessionDetail: detail, userStatus, hasAttended} = session;
  const {status} = detail;
  // In a programme booked on behalf of children, a user who isn't known to be an adult gets this
  // one note, even if the session is full or cancelled. A missing `userStatus` counts as not
  // adult. `BOOKED` is exempt, so that a minor with a booking still gets the note with the cancel
  // link; `CAN_JOIN` isn't.
  if (detail.programme.bookOnBehalf && !userStatus?.isUserAdult && status !== BOOKED && KNOWN.has(status))
    return [onlyForAdults(session)];
  switch (status) {
    case AVAILABLE:
    case FEW_SLOTS_LEFT: {
      // An obstacle stands alone. A user who is `conditional_fit` and has no child added gets the
      // care note and the one about adding a child in a family programme, but with a penalty only
      // the penalty note.
      const obstacle = obstacleTo(session, toggles);
      return obstacle ? [obstacle] : [...careNotices(session), ...childrenNotices(session)];
    }
    case TIME_CONFLICTED: {
      const obstacle = obstacleTo(session, toggles);
      // Being unfit makes the conflict irrelevant, so that note stands alone. A penalty doesn't:
      // it takes the place of the care note, and the conflict and children notes still follow.
      if (obstacle === notices.unableToParticipate) return [obstacle];
      return [
        ...(obstacle ? [obstacle] : careNotices(session)),
        notices.conflict,
        ...childrenNotices(session),
      ];
    }
    case BOOKED:
    case CAN_JOIN: {
      // Cancelling ends at the starting moment itself: for a 09:00 session it is open at 08:59 and
      // closed at 09:00. Recorded attendance closes it earlier. A start that can't be parsed gives
      // `NaN`, which compares as false, so then only attendance closes it.
      const isOver = now >= Date.parse(detail.startDateTime) || !!hasAttended;
      const leadTime = detail.programmesConfiguration?.cancellationLeadTime;
      return [...healthNotices(session), bookedNotice(bookedDescription(detail), {isOver, leadTime})];
    }
    case VENUE_UPDATED:
    case INTENSITY_UPDATED:
    case EVENT_UPDATED:
      // The booked note gets no second argument here, so its cancel link stays enabled even after
      // the start.
      return [
        ...healthNotices(session),
        changeNotice(status, toggles),
        bookedNotice('EventDetails-NudgeCard-Booked-Desc-PhysicalEvent'),
      ];
    case FULL:
      return [notices.full];
    case CANCELED:
      return [notices.cancelled];
    default:
      return [];
  }
}

/**
 * The age limit in the text falls back to 18 when the dependents' configuration is missing.
 */
const onlyForAdults = ({userDependents}: EventSessionDetailInfo): SessionNotice => ({
  ...error,
  id: 'BookOnBehalfNotEligibleNudgeCard-ParentChildEvent',
  title: 'EventDetails-NudgeCard-ParentChildEvent-CannotBook-Title',
  description: 'EventDetails-NudgeCard-ParentChildEvent-CannotBook-Desc',
  params: {maxAge: userDependents?.config?.maxAge ?? 18},
});

/** What keeps the user from booking at all. */
function obstacleTo(
  {userStatus, userPenalty}: EventSessionDetailInfo,
  {cancellationLeadTimeEnabled}: NoticeToggles,
): SessionNotice | undefined {
  // Health comes before the penalty, so a user with both hears only of the first.
  if (userStatus?.GAQStatus === 'unfit') return notices.unableToParticipate;
  if (!userPenalty?.hasPenalty) return undefined;
  // The toggle picks the pair of texts. When on, the title becomes
  // `EventDetails-NudgeCard-PenaltyError-Title`; both variants must exist as translation keys.
  const cause = cancellationLeadTimeEnabled ? 'PenaltyError' : 'PenaltyOriginError';
  return {
    ...error,
    id: 'PenaltyNudgeCard',
    title: `EventDetails-NudgeCard-${cause}-Title`,
    description: `EventDetails-NudgeCard-${cause}-Desc`,
    params: {penaltyEndTime: userPenalty.penaltyEndsOn},
  };
}

const careNotices = ({userStatus}: EventSessionDetailInfo): SessionNotice[] =>
  userStatus?.GAQStatus === 'conditional_fit' ? [notices.takeCare] : [];

/**
 * For a user who already has a booking, being unfit is a call for attention beside the booked
 * note, not an obstacle that replaces it.
 */
const healthNotices = (session: EventSessionDetailInfo): SessionNotice[] =>
  session.userStatus?.GAQStatus === 'unfit' ? [notices.forYourAttention] : careNotices(session);

function childrenNotices({eventSessionDetail, userStatus}: EventSessionDetailInfo): SessionNotice[] {
  const {bookOnBehalf, maxDependents = 0} = eventSessionDetail.programme;
  if (!bookOnBehalf) return [];
  const params = {count: maxDependents};
  // A missing `userStatus` counts as having no child yet, and leads to the note with the link for
  // adding one.
  if (userStatus?.hasChildrenAdded) {
    return [
      {
        id: 'BookOnBehalfNudgeCard-ParentChildEvent',
        icon: 'family',
        kind: 'info',
        title: 'EventDetails-NudgeCard-ParentChildEvent-Title',
        description: 'EventDetails-NudgeCard-ParentChildEvent-Desc',
        params,
      },
    ];
  }
  return [
    {
      ...error,
      id: 'BookOnBehalfNudgeCard-JoinEventWithChild',
      title: 'EventDetails-NudgeCard-JoinEventWithChild-Title',
      description: 'EventDetails-NudgeCard-JoinEventWithChild-Desc',
      params,
      link: {text: 'EventDetails-Link-AddChildProfile', action: 'addChild'},
    },
  ];
}

function changeNotice(
  status: `${EventSessionStatus}`,
  {ipDynamicActivityCategories}: NoticeToggles,
): SessionNotice {
  // Callers pass only the three changed statuses; whatever is neither event nor venue is taken as
  // intensity.
  const change =
    status === EVENT_UPDATED ? 'Event' : status === VENUE_UPDATED ? 'Venue' : ('Intensity' as const);
  const title = `EventDetails-NudgeCard-${change}Changed-Title` as const;
  // `VENUE_UPDATED` gives the id `NudgeCardForEventChanges-VenueChanged`. The toggle changes the
  // title alone, but `noticeIds` builds the analytics name from that title.
  return {
    ...info,
    id: `NudgeCardForEventChanges-${change}Changed`,
    title:
      change === 'Venue' && ipDynamicActivityCategories
        ? (`${title}_2` as 'EventDetails-NudgeCard-VenueChanged-Title_2')
        : title,
    description: `EventDetails-NudgeCard-${change}Changed-Desc`,
  };
}

/**
 * Without the second argument, `disabled` and `leadTime` stay undefined: the link works and no
 * deadline is given.
 */
const bookedNotice = (
  description: Key,
  {isOver, leadTime}: {isOver?: boolean; leadTime?: SessionNotice['leadTime']} = {},
): SessionNotice => ({
  ...info,
  id: 'BookingInfoCard',
  title: 'EventDetails-NudgeCard-Booked-Title',
  description,
  leadTime,
  link: {text: 'EventDetails-Link-CancelBooking', action: 'cancelBooking', disabled: isOver},
});

function bookedDescription(detail: EventSessionDetailRecord): Key {
  const {isVirtual, programmesConfiguration: configuration, programme} = detail;
  // The period can be text or a number: "2" becomes 2 and counts as a penalty, 0 doesn't. A
  // missing period becomes `NaN`, which isn't greater than 0 either.
  if (configuration && Number(configuration.penaltyPeriod) > 0) {
    return isVirtual
      ? 'EventDetails-NudgeCard-Booked-Desc-Virtual-Penalty'
      : 'EventDetails-NudgeCard-Booked-Desc-On-Ground-Penalty';
  }
  if (!isVirtual) return 'EventDetails-NudgeCard-Booked-Desc-PhysicalEvent';
  // From here on the session is virtual and free of penalty. A configuration with period 0 says so
  // outright; only without any configuration does the programme decide between the last two texts.
  if (configuration) return 'EventDetails-NudgeCard-Booked-Desc-VirtualEvent-No-Penalty';
  return programme.bookOnBehalf
    ? 'EventDetails-NudgeCard-Booked-Desc-VirtualEvent'
    : 'EventDetails-NudgeCard-Booked-Desc-VirtualEvent2';
}
