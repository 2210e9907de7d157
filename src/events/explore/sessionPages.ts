// Fetches what a search finds. A day's sessions come at once. A search over many days first asks how many
// sessions each day has, and then loads a dozen at a time.
import {itemsWith} from '../../api/answers';
import type {ApiResult} from '../../api/httpClient';
import {EventSessionStatus, type EventSessionSummary} from '../../api/myScheduleApi';
import {
  eventsApi,
  type EventLocation,
  type EventLocations,
  type EventsCountByDate,
  type EventSessionGroup,
  type ExploreEventsQuery,
} from '../eventsService';
import {formatReqParams, nextWindow, SESSIONS_PER_WINDOW} from './exploreRules';

export interface ExploreRequest extends ExploreEventsQuery {
  date: string;
  /** The first and the last day of a search; without it, `date` alone is asked for. */
  days?: [string, string];
  /** Goes up to ask the same once more. Never sent. */
  attempt: number;
}

export interface SessionPages {
  groups: EventSessionGroup[];
  /** Days with sessions that are still to be loaded. */
  remaining: EventsCountByDate[];
}

const withSessions = (groups: EventSessionGroup[], isWanted: (session: EventSessionSummary) => boolean) =>
  groups
    .map(group => ({...group, sessions: group.sessions.filter(isWanted)}))
    .filter(({sessions}) => sessions.length > 0);

/** A search leaves out what nobody can book any more. */
export const withoutFullSessions = (groups: EventSessionGroup[]): EventSessionGroup[] =>
  withSessions(groups, ({status}) => status !== EventSessionStatus.FULL);

/** Venues are searched for by their postal code, which is the same for all that stand in one building. */
export function withoutNeighbours(
  groups: EventSessionGroup[],
  {postalCode, location}: EventLocation,
  venues: EventLocation[],
): EventSessionGroup[] {
  const neighbours = venues.filter(other => other.postalCode === postalCode && other.location !== location);
  return withSessions(groups, session => !neighbours.some(other => other.location === session.location));
}

async function fetchGroups(query: ExploreEventsQuery): Promise<EventSessionGroup[]> {
  const {data} = await eventsApi.fetchEventSessionsWithPost(formatReqParams(query));
  return itemsWith(data?.sessionGroups, 'sessions').map(group => ({
    ...group,
    sessions: itemsWith(group.sessions, 'id', 'eventId'),
  }));
}

const overDays = (query: ExploreEventsQuery, from: string, to: string): ExploreEventsQuery => ({
  ...query,
  filters: {...query.filters, eventDate: [from, to]},
});

/** Loads on while all it gets is full: a list too short to scroll would never ask for more. */
export async function fetchMoreSessions({
  request,
  pages,
}: {
  request: ExploreRequest;
  pages: SessionPages;
}): Promise<ApiResult<SessionPages>> {
  const more: EventSessionGroup[] = [];
  let {remaining} = pages;
  const isFilled = () =>
    withoutFullSessions(more).flatMap(({sessions}) => sessions).length >= SESSIONS_PER_WINDOW;
  while (remaining.length && !isFilled()) {
    const days = nextWindow(remaining);
    more.push(...(await fetchGroups(overDays(request, days[0]!.date, days.at(-1)!.date))));
    remaining = remaining.slice(days.length);
  }
  return {data: {groups: [...pages.groups, ...more], remaining}};
}

const overAllDays = (request: ExploreRequest): ExploreEventsQuery =>
  request.days ? overDays(request, ...request.days) : request;

/** Everything at once, for one venue. */
export const fetchAllSessions = async (request: ExploreRequest): Promise<ApiResult<EventSessionGroup[]>> => ({
  data: await fetchGroups(overAllDays(request)),
});

export async function fetchVenues(request: ExploreRequest): Promise<ApiResult<EventLocations>> {
  const {data} = await eventsApi.fetchEventLocationsWithPost(formatReqParams(overAllDays(request)));
  return {data: {...data, locations: itemsWith(data?.locations, 'location')}};
}

export async function fetchFirstSessions(request: ExploreRequest): Promise<ApiResult<SessionPages>> {
  if (!request.days) return {data: {groups: await fetchGroups(request), remaining: []}};
  const query = {...formatReqParams(overAllDays(request)), sort: 'startDate'};
  const {data} = await eventsApi.fetchEventsCountGroupedByDateWithPost(query);
  const remaining = itemsWith(data, 'date').filter(({count}) => count > 0);
  return fetchMoreSessions({request, pages: {groups: [], remaining}});
}
