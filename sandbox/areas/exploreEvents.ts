// Looking for sessions: what a search finds by day, how many, and where; its filters; places to start from.
import type {
  EventFilterGroup,
  EventLocation,
  EventsCountByDate,
  EventSessionGroup,
  ExploreEventsQuery,
} from '../../src/events/eventsService';
import {signedIn, type Handlers, type SignedInCall} from '../calls/calls';
import {ok} from '../calls/http';
import {dayOf, shownTime} from '../state/calendar';
import {summaryOf} from './events/bookings';
import {venues, type Venue} from './events/programme';
import {sessionsOf, shownShortDate, shownTimes, type Session} from './events/timetable';
import {tileHandlers} from './exploreEventsTiles';

type Point = readonly [latitude: number, longitude: number];

/**
 * One factor serves both directions, which holds only near the equator, where a degree of
 * longitude is about as long as one of latitude. A hundredth of a degree gives 1.1 km.
 */
const KM_PER_DEGREE = 111.2;

/** Kilometres with one decimal. On an island the earth is flat. */
const distanceBetween = ([latA, lngA]: Point, [latB, lngB]: Point): number =>
  Math.round(Math.hypot(latA - latB, lngA - lngB) * KM_PER_DEGREE * 10) / 10;

/** As the filters come: every value is a list of texts. */
type Filters = Partial<Record<string, string[]>>;

const startPointOf = ({geoLocation}: Filters): Point | undefined =>
  geoLocation?.length ? [Number(geoLocation[0]), Number(geoLocation[1])] : undefined;

/**
 * Undefined for a virtual session or a search without a starting point. A distance of 0 is a real
 * answer, so callers must test for undefined and not for falsiness.
 */
const distanceOf = (venue: Pick<Venue, 'latLng'> | undefined, filters: Filters): number | undefined => {
  const start = startPointOf(filters);
  return venue && start && distanceBetween(venue.latLng, start);
};

/**
 * A filter that is missing lets everything through; those given must all agree.
 */
function passesFilters({event, venue, start}: Session, filters: Filters): boolean {
  const {mode, audience, eventTime, geoLocationRange} = filters;
  if (mode && !mode.includes(event.platform ? 'Virtual' : 'OnGround')) return false;
  if (audience && !audience.includes(event.children ? 'families' : 'adults')) return false;
  const time = shownTime(start);
  // Compared as texts, so both sides need the same padded form. The start of the range counts and
  // its end doesn't: 12:00 is outside a range from 06:00 to 12:00.
  if (eventTime && (time < eventTime[0]! || time >= eventTime[1]!)) return false;
  if (!geoLocationRange) return true;
  const distance = distanceOf(venue, filters);
  // Once a range is set, virtual sessions fall out, and so does everything if no starting point
  // came with it.
  return distance !== undefined && distance <= Number(geoLocationRange[0]);
}

/** Every word must stand somewhere in the name, the place or the postal code. */
function hasWords({event, venue}: Session, query: string): boolean {
  const texts = [
    event.name,
    event.programme,
    venue?.area,
    venue?.location,
    venue?.address,
    venue?.postalCode,
  ];
  // Joining turns the missing fields of virtual sessions into empty texts. Words match as parts
  // and in any order: "pool fam" finds the family swim. An empty query matches everything.
  const all = texts.join(' ').toLowerCase();
  return query
    .toLowerCase()
    .split(/\s+/)
    .every(word => all.includes(word));
}

/**
 * The list, the counts by day and the locations all go through here, so they agree for the same
 * request.
 */
function search({world, request}: SignedInCall): {found: Session[]; filters: Filters} {
  const query = (request.body ?? {}) as ExploreEventsQuery;
  const filters = (query.filters ?? {}) as Filters;
  // A date filter wins over the single date. With neither, the search starts today and leaves `to`
  // undefined.
  const [from, to] = filters.eventDate ?? [query.date ?? dayOf(world.now()), query.date];
  const genres = query.recommendationCriteria?.genres as string[] | undefined;
  const found = sessionsOf(world).filter(session => {
    const day = dayOf(session.start);
    // Sessions that need a code, were cancelled or have already begun stay hidden, whatever the
    // filters say.
    if (session.event.entryCode || session.change === 'canceled' || session.start < world.now()) return false;
    // Without an end only the first day counts, so a search with no date at all finds just the
    // rest of today.
    if (day < from! || day > (to ?? from!)) return false;
    // Asking for recommended sessions without naming genres finds nothing.
    if (query.fetchOnlyRecommended && !genres?.includes(session.event.genre)) return false;
    return hasWords(session, query.query ?? '') && passesFilters(session, filters);
  });
  return {found, filters};
}

/**
 * A Map keeps the order of insertion, and the sessions come sorted by start, so the days come out
 * in order too.
 */
const byDay = (sessions: Session[]): [day: string, sessions: Session[]][] => {
  const days = new Map<string, Session[]>();
  for (const session of sessions) {
    const day = dayOf(session.start);
    days.set(day, [...(days.get(day) ?? []), session]);
  }
  return [...days];
};

function groupsFor(call: SignedInCall): EventSessionGroup[] {
  const {found, filters} = search(call);
  // What is recommended follows from the genres in the request, not from the stored preferences.
  const {genres} = ((call.request.body ?? {}) as ExploreEventsQuery).recommendationCriteria ?? {};
  // Each day exists only because a session was put into it, so the first one is there for the
  // labels.
  return byDay(found).map(([, sessions]) => ({
    dateLabel: shownShortDate(sessions[0]!.start),
    dateFullLabel: `${shownTimes(sessions[0]!).weekdayFull}, ${shownTimes(sessions[0]!).date}`,
    sessions: sessions.map(session => ({
      ...summaryOf(call, session),
      distance: distanceOf(session.venue, filters),
      isRecommended: !!(genres as string[] | undefined)?.includes(session.event.genre),
    })),
  }));
}

function venuesFor(call: SignedInCall) {
  const {found, filters} = search(call);
  // Virtual sessions add nothing here. Zumba and badminton share the hall object and give one
  // location, while hall and studio stay two despite their common address.
  const places = new Set(found.flatMap(({venue}) => venue ?? []));
  const locations = [...places].map(({directions: _, ...venue}): EventLocation => ({
    ...venue,
    distance: distanceOf(venue, filters),
  }));
  return {locations, virtualSessions: found.some(({venue}) => !venue)};
}

const option = (filterLabel: string, filterValue: string) => ({filterLabel, filterValue});

/**
 * Mode and audience values must match the texts that passesFilters compares with, such as
 * "OnGround" and "families". The list goes out as it stands; `order` carries the sequence, not the
 * position.
 */
const filterGroups: EventFilterGroup[] = [
  {
    order: 4,
    icon: 'calendar',
    title: 'When?',
    type: 'calendar',
    buttonType: 'Calendar',
    filters: [
      option('Morning', '06:00 - 12:00'),
      option('Afternoon', '12:00 - 18:00'),
      option('Evening', '18:00 - 23:00'),
    ],
  },
  {
    order: 1,
    icon: 'video',
    title: 'In person or at home?',
    type: 'mode',
    buttonType: 'CheckBox',
    filters: [option('In person', 'OnGround'), option('Virtual', 'Virtual')],
  },
  {
    order: 2,
    icon: 'group',
    title: 'Who comes along?',
    type: 'audience',
    buttonType: 'CheckBox',
    filters: [option('Only adults', 'adults'), option('Parents with children', 'families')],
  },
  {
    order: 3,
    icon: 'location',
    title: 'Where?',
    type: 'location',
    buttonType: 'locationAutoSuggest',
    filters: [option('1km', '1'), option('3km', '3'), option('5km', '5'), option('10km', '10')],
  },
];

/**
 * Coordinates go out as texts, the form in which startPointOf reads them back from a filter.
 */
const place = (building: string, address: string, [latitude, longitude]: Point) => ({
  ...{building, address},
  latitude: String(latitude),
  longitude: String(longitude),
});

/**
 * Places to measure from, built once when the module loads. The last three host no events.
 */
const places = [
  ...Object.values(venues).map(({location, address, postalCode, latLng}) =>
    place(location, `${address}, Singapore ${postalCode}`, latLng),
  ),
  place('Sunbird Library', '12 Sunbird Park, Singapore 570012', [1.3622, 103.8461]),
  place('NIL', '77 Heron Road, Singapore 310077', [1.3341, 103.8519]),
  place('NIL', '79 Heron Road, Singapore 310079', [1.3345, 103.8522]),
];

export const exploreEventsHandlers: Handlers = {
  ...tileHandlers,
  'POST /explore-events': signedIn(call => ok({sessionGroups: groupsFor(call)})),
  'POST /explore-events/countGroupedByDate': signedIn(call =>
    ok(byDay(search(call).found).map(([date, {length: count}]): EventsCountByDate => ({date, count}))),
  ),
  'POST /explore-events/locations': signedIn(call => ok(venuesFor(call))),
  'GET /events-filter-configuration': signedIn(() => ok(filterGroups)),
  'GET /location/:': signedIn(({parts: [text = '']}) =>
    ok(
      places.filter(({building, address}) =>
        `${building} ${address}`.toLowerCase().includes(text.toLowerCase()),
      ),
    ),
  ),
};
