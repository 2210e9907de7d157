// Fetches what a search finds. A day's sessions come at once. A search over many days first asks how many
// sessions each day has, and then loads a dozen at a time.
import {EventSessionStatus} from '../../api/myScheduleApi';
import type {ApiResult} from '../../api/httpClient';
import {
  eventsApi,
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

/** A search leaves out what nobody can book any more. */
export const withoutFullSessions = (groups: EventSessionGroup[]): EventSessionGroup[] =>
  groups
    .map(group => ({
      ...group,
      sessions: group.sessions.filter(({status}) => status !== EventSessionStatus.FULL),
    }))
    .filter(({sessions}) => sessions.length > 0);

const fetchGroups = (query: ExploreEventsQuery) =>
  eventsApi
    .fetchEventSessionsWithPost(formatReqParams(query))
    .then(({data}) => (data?.sessionGroups ?? []).filter(({sessions}) => Array.isArray(sessions)));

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

export const fetchVenues = (request: ExploreRequest) =>
  eventsApi.fetchEventLocationsWithPost(formatReqParams(overAllDays(request)));

export async function fetchFirstSessions(request: ExploreRequest): Promise<ApiResult<SessionPages>> {
  if (!request.days) return {data: {groups: await fetchGroups(request), remaining: []}};
  const query = {...formatReqParams(overAllDays(request)), sort: 'startDate'};
  const {data} = await eventsApi.fetchEventsCountGroupedByDateWithPost(query);
  const remaining = Array.isArray(data) ? data.filter(({count}) => count > 0) : [];
  return fetchMoreSessions({request, pages: {groups: [], remaining}});
}
