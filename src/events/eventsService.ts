// The event sessions of the back end: looking for them, their details, and the user's bookings.
// Dates and times are texts to show as they are, unless a format is given.
import {itemsWith, needItems, needRecord, textsOf} from '../api/answers';
import type {Attempt} from '../api/changes';
import {InternalServerError} from '../api/errors';
import {AuthorizedHttpClient, client, harmlessly, quietly, type ApiResult} from '../api/httpClient';
import type {EventSessionStatus, EventSessionSummary, Intensity} from '../api/myScheduleApi';

export enum EventSessionAction {
  BOOK = 'book',
  CANCEL = 'cancel',
  NONE = 'none',
}

export enum SessionRegistrationStatus {
  FULL = 'Full',
  BOOKED = 'Booked',
  CANCELED = 'Session cancelled',
  SYSTEM_ERROR = 'System error',
  USER_HAS_PENALTY = 'User has penalty',
}

/** The control of a group of filters. */
export enum ButtonType {
  RADIO = 'Radio',
  CHECKBOX = 'CheckBox',
  DROPDOWN = 'DROPDOWN',
  LOCATION_AUTO_SUGGEST = 'locationAutoSuggest',
  CALENDAR = 'Calendar',
}

export interface EventDependent {
  dependentId: string;
  name: string;
  yearOfBirth: number;
  isAdult: boolean;
}

export interface UserDependents {
  dependents: EventDependent[];
  config?: {maxAge: number; maxCount: number};
}

/** The user's children, as a session's detail and the answer to a scanned event code carry them. */
export interface EventDependentsInfo {
  userDependents?: UserDependents;
  /** Booked with the user. */
  dependentRegistrations?: {dependentId: string}[];
}

export interface UserPenalty {
  hasPenalty?: boolean;
  penaltyEndsOn?: string;
}

export interface UserEventStatus {
  /** Missing counts as fit. */
  GAQStatus?: string;
  hasChildrenAdded?: boolean;
  isUserAdult?: boolean;
  isGAQExpiring?: boolean;
  emergencyContactProvided?: boolean;
  emergencyInfoExpired?: boolean;
}

export interface ProgrammesConfiguration {
  /** Above 0 when cancelling late and staying away are penalised. */
  penaltyPeriod?: number | string;
  /** In days or in hours. */
  cancellationLeadTime?: {leadTime: number; isDays: boolean};
}

/** A session that can be booked together with the one on the screen. */
export interface UpcomingSession {
  id: string;
  status: `${EventSessionStatus}`;
  weekdayFull: string;
  date: string;
  startTime: string;
  endTime: string;
  /** Ids of the children who are booked elsewhere at the same time. */
  dependentsWithConflict?: string[];
}

export interface EventSessionDetailRecord {
  id: string;
  /** Of the user's booking. */
  registrationId?: string;
  status: `${EventSessionStatus}`;
  action: `${EventSessionAction}`;
  isVirtual: boolean;
  virtualPlatform?: string;
  /** How to join. */
  virtualDescription?: string;
  weekdayFull: string;
  date: string;
  startTime: string;
  endTime: string;
  /** ISO 8601. */
  startDateTime: string;
  /** ISO 8601. From then on a cancellation costs a penalty. */
  cancellationLeadTimeExpiryDateTime?: string;
  area?: string;
  location?: string;
  address?: string;
  /** "lat,lng". */
  latLng?: string;
  /** How to get there. */
  locationDescription?: string;
  availableSlots?: number;
  isSessionFull?: boolean;
  illustrationUrl?: {uri: string; width?: number; height?: number};
  programme: {
    name: string;
    /** For parents with children: both are booked at once. */
    bookOnBehalf?: boolean;
    maxDependents?: number;
    /** The oldest age of a child, by the year of birth alone. */
    ageLimit?: number;
    agency?: string;
  };
  programmesConfiguration?: ProgrammesConfiguration;
  event: {
    id: string;
    name: string;
    /** Holds line breaks as a backslash and an "n". */
    description?: string;
    intensity?: `${Intensity}`;
    isGAQRequired?: boolean;
  };
  organiser?: {name?: string; phone?: string; email?: string};
  /** Ids of the children who are booked elsewhere at the same time, and not on this booking. */
  dependentsWithConflictExcludingRegistered?: string[];
}

export interface EventSessionDetailInfo extends EventDependentsInfo {
  eventSessionDetail: EventSessionDetailRecord;
  userPenalty?: UserPenalty;
  userStatus?: UserEventStatus;
  /** The session on the screen is among them. */
  upcomingSessions?: UpcomingSession[];
  hasAttended?: boolean;
  /** Handed on to the health declaration as it is. */
  activeSession?: {hasActiveSessionAttendance?: boolean} | null;
}

export interface SessionRegistrationOutcome {
  id: string;
  weekdayFull: string;
  date: string;
  startTime: string;
  endTime: string;
  status: `${SessionRegistrationStatus}`;
  statusReason?: string;
}

export interface SessionRegistrationResult {
  noSessionsBooked: boolean;
  allSessionsBooked: boolean;
  userHasPenalty: boolean;
  userHasInvalidGaq: boolean;
  maxUserBookingsAllowed: number;
  availableUserBookings: number;
  results: SessionRegistrationOutcome[];
}

export interface ExploreEventsQuery {
  query?: string;
  agency?: string;
  /** "YYYY-MM-DD". */
  date?: string;
  fetchOnlyRecommended?: boolean;
  recommendationCriteria?: Record<string, unknown>;
  /** The chosen values by filter key. */
  filters?: Record<string, unknown>;
  sort?: string;
}

export interface EventSessionGroup {
  dateLabel: string;
  dateFullLabel: string;
  sessions: EventSessionSummary[];
}

export interface EventsCountByDate {
  /** "YYYY-MM-DD". */
  date: string;
  count: number;
}

export interface EventLocation {
  area: string;
  location: string;
  address: string;
  postalCode: string;
  latLng: [latitude: number, longitude: number];
  /** Kilometres. */
  distance?: number;
}

export interface EventLocations {
  locations: EventLocation[];
  /** Sessions without a place match as well. */
  virtualSessions?: boolean;
}

export interface EventFilterGroup {
  order: number;
  icon: string;
  title: string;
  /** The key of its values among the filters; "calendar" for the days. */
  type: string;
  buttonType: `${ButtonType}`;
  filters: {filterLabel: string; filterValue: string}[];
}

export interface BookingRequest {
  eventId: string;
  sessionIds: string[];
  dependentIds: string[];
  source: string;
  agency?: string;
}

export interface ChildrenAttendance {
  sessionId: string;
  /** Only the answer to the parent's own check-in brings it. */
  attendanceId: string;
  dependentIds: string[];
}

function needDetail(result: ApiResult<EventSessionDetailInfo | null>): ApiResult<EventSessionDetailInfo> {
  const info = result.data;
  const detail = info?.eventSessionDetail;
  if (!detail?.event || !detail.programme) throw new InternalServerError('The answer holds no session');
  const {userDependents, dependentRegistrations, upcomingSessions} = info!;
  return {
    ...result,
    data: {
      ...info!,
      eventSessionDetail: {
        ...detail,
        dependentsWithConflictExcludingRegistered: textsOf(detail.dependentsWithConflictExcludingRegistered),
      },
      userDependents: userDependents && {
        ...userDependents,
        dependents: itemsWith(userDependents.dependents, 'dependentId'),
      },
      dependentRegistrations: itemsWith(dependentRegistrations, 'dependentId'),
      upcomingSessions: itemsWith(upcomingSessions, 'id').map(session => ({
        ...session,
        dependentsWithConflict: textsOf(session.dependentsWithConflict),
      })),
    },
  };
}

function needRegistration(result: ApiResult<SessionRegistrationResult>) {
  const {data} = needRecord()(result);
  return {...result, data: {...data, results: itemsWith(data.results, 'id')}};
}

/** Callers' own fields stay here. */
function exploreBody(wanted?: ExploreEventsQuery): ExploreEventsQuery {
  if (!wanted) return {};
  const {query, agency, date, fetchOnlyRecommended, recommendationCriteria, filters} = wanted;
  const hasFilters = !!filters && Object.keys(filters).length > 0;
  return {
    ...{query, agency, date, fetchOnlyRecommended, recommendationCriteria},
    ...(hasFilters && {filters}),
  };
}

export const eventsApi = {
  fetchEventSessionDetailInfo: (session: {sessionId: string; eventId: string}) =>
    client().get<EventSessionDetailInfo | null>('event-session-detail', session).then(needDetail),
  fetchLatestEventSessionByEntryCode: (entryCode: string) =>
    quietly().post<EventSessionDetailRecord | null>('event-entry-code', {entryCode}),

  fetchEventSessionsWithPost: (query?: ExploreEventsQuery) =>
    quietly().post<{sessionGroups: EventSessionGroup[]}>('explore-events', exploreBody(query)),
  fetchEventsCountGroupedByDateWithPost: (query?: ExploreEventsQuery) =>
    quietly().post<EventsCountByDate[]>('explore-events/countGroupedByDate', {
      ...exploreBody(query),
      sort: query?.sort,
    }),
  fetchEventLocationsWithPost: (query?: ExploreEventsQuery) =>
    quietly().post<EventLocations>('explore-events/locations', exploreBody(query)),
  async fetchEventFilterConfiguration() {
    const answer = client().get<EventFilterGroup[]>('events-filter-configuration');
    const {data} = await answer.then(needItems('type', 'buttonType'));
    return {
      data: data.map(group => ({...group, filters: itemsWith(group.filters, 'filterLabel', 'filterValue')})),
    };
  },

  // Nobody holds a place twice, or gives it back twice. What a second copy is told, `bookingCalls` puts right.
  registerSessions: (booking: BookingRequest) =>
    harmlessly().post<SessionRegistrationResult>('register-sessions', booking).then(needRegistration),
  deregisterSession: (booking: {eventId: string; sessionId: string; registrationId?: string}) =>
    harmlessly().post('deregister-session', booking),
  /** Takes the whole new list of children. */
  manageBookOnBehalfSessionBooking: (booking: {eventId: string; sessionId: string; dependentIds: string[]}) =>
    harmlessly().post<unknown>('/register-sessions/manage', booking),
  virtualSessionJoin: (registrationId: string) =>
    quietly().post<{virtualLink?: string} | null>('virtual-session-join', {registrationId}),
  /** Refuses children who are in already, with a code of its own. */
  checkinDependents: (attendance: ChildrenAttendance, attempt: Attempt) =>
    new AuthorizedHttpClient(attempt).post('/session-attendances/dependents', attendance),
};
