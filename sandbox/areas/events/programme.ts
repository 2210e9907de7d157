// The events of the sandbox. Their sessions follow from `first` and `everyDays` (timetable.ts).
import type {Intensity} from '../../../src/api/myScheduleApi';

/**
 * Events, sessions and the location search share these objects by reference. venuesFor gathers
 * them in a Set, which tells venues apart by identity and not by address, so events at one place
 * have to use the same object or that place is listed twice.
 */
export interface Venue {
  area: string;
  location: string;
  /**
   * Street and number only. The location search appends the postal code itself: "1 Sunbird Park,
   * Singapore 570001".
   */
  address: string;
  /**
   * A text, so that a search can match a part of it: "5200" finds the sessions in the hall and in
   * the studio.
   */
  postalCode: string;
  /**
   * Latitude comes first, and distanceBetween relies on that order. The coast in
   * exploreEventsTiles.ts has longitude first, so pairs can't be copied from one to the other.
   */
  latLng: [latitude: number, longitude: number];
  /**
   * Stripped from the answer of the locations search; the other fields go out as they are.
   */
  directions: string;
}

/**
 * Area and location are both plain strings, so the compiler won't notice if they are swapped.
 * Address and postal code travel as a pair because they belong together.
 */
const venue = (
  area: string,
  location: string,
  [address, postalCode]: [string, string],
  latLng: [number, number],
  directions: string,
): Venue => ({area, location, address, postalCode, latLng, directions});

/**
 * With `satisfies` the keys stay known: `venues.lawn` is checked and a misspelt key doesn't
 * compile. The location search offers every entry as a place to start from, even one where no
 * event is held.
 */
export const venues = {
  lawn: venue(
    'Bishan',
    'Lakeside lawn',
    ['1 Sunbird Park', '570001'],
    [1.3635, 103.8438],
    'Follow the path from the east gate to the pond. The lawn is on your left.',
  ),
  pool: venue(
    'Toa Payoh',
    'Heron Pool',
    ['4 Heron Road', '310004'],
    [1.3306, 103.8503],
    'Five minutes on foot from the station. Changing rooms open half an hour before.',
  ),
  // Two venues in one building.
  hall: venue(
    'Tampines',
    'Oriole Hall, level 2',
    ['30 Oriole Crescent', '520030'],
    [1.3532, 103.9405],
    'Take the lift beside the library.',
  ),
  studio: venue(
    'Tampines',
    'Oriole Studio, level 3',
    ['30 Oriole Crescent', '520030'],
    [1.3532, 103.9405],
    'Take the lift beside the library, then turn right.',
  ),
  square: venue(
    'Jurong East',
    'Plover Square',
    ['8 Plover Lane', '600008'],
    [1.3331, 103.7424],
    'In front of the fountain. In rain we meet under the roof of the market.',
  ),
  waterway: venue(
    'Punggol',
    'Kingfisher Waterway',
    ['41 Kingfisher Road', '820041'],
    [1.4061, 103.9024],
    'We meet at the red bridge.',
  ),
} satisfies Record<string, Venue>;

/**
 * A plan and not a session: startOf computes the dates from it. Sessions point back to the very
 * object, and sessionsOf counts them by that identity, so plans must not be copied while a world
 * is running.
 */
export interface PlannedEvent {
  /**
   * Begins the ids of its sessions, as in "zumba-10". If two plans had the same id, sessionOf
   * would find only the earlier one of two sessions with equal ids.
   */
  id: string;
  name: string;
  /**
   * Searched together with the name: "quick moves" finds zumba, circuit and line dance.
   */
  programme: string;
  /**
   * Not searched by hasWords. A break is written with a double backslash, so the text holds a
   * backslash and an n, not a real newline.
   */
  description: string;
  /**
   * The template type takes the plain texts of Intensity, so "Low" can be written here while the
   * import stays a type.
   */
  intensity: `${Intensity}`;
  isGAQRequired: boolean;
  /** Missing for virtual ones. */
  venue?: Venue;
  /**
   * Decides the mode filter: with a platform an event is virtual, without one it is on the ground.
   * The locations search looks for a missing venue instead, so give each plan exactly one of the
   * two.
   */
  platform?: string;
  /** In `sandbox/pictures`. */
  picture: string;
  /** What a recommendation goes by. */
  genre: string;
  /** For parents with children. */
  children?: {most: number; ageLimit: number};
  /** The first session. Without a time it starts a few minutes after the sandbox. */
  first: {number: number; inDays: number; time?: string};
  /** Waits for this day, whenever the sandbox was started: 0 is a Monday. */
  weekday?: number;
  /**
   * Has to be above zero. The loop in sessionsOf ends only when a start passes the horizon, and
   * with 0 no later number would ever get there.
   */
  everyDays: number;
  minutes: number;
  /**
   * Without `taken`, a third of these, rounded down, counts as booked: 10 of 30, or 33 of 100.
   */
  places: number;
  /** How many others have booked the session of this number. */
  taken?: (number: number) => number;
  /** Days for which a late cancellation keeps people from booking. */
  penaltyDays: number;
  /**
   * Spreading `usual` is shallow, so a plan that differs must give both fields: a number without
   * `isDays` would not say what it counts.
   */
  leadTime: {leadTime: number; isDays: boolean};
  /** Listed nowhere; opens by this code. */
  entryCode?: string;
}

/**
 * Spread first in each plan, so whatever the plan names itself wins; one that leaves out
 * `everyDays` is weekly. `satisfies` keeps "Low" from widening to string, which the list below
 * would not accept.
 */
const usual = {
  minutes: 60,
  places: 30,
  everyDays: 7,
  isGAQRequired: true,
  intensity: 'Low',
  penaltyDays: 7,
  leadTime: {leadTime: 24, isDays: false},
} satisfies Partial<PlannedEvent>;

export const plannedEvents: PlannedEvent[] = [
  {
    ...usual,
    id: 'qigong',
    name: 'Qigong in the Park',
    programme: 'Sundays at the Park',
    description: 'Slow movements and calm breath.\\nComfortable clothes are all you need.',
    venue: venues.lawn,
    picture: 'calm-park',
    genre: 'calm',
    first: {number: 1, inDays: 2, time: '08:00'},
    weekday: 6,
  },
  {
    ...usual,
    id: 'zumba',
    name: 'Zumba after Work',
    programme: 'Quick Moves',
    description: 'An hour of dancing that feels like ten minutes.',
    intensity: 'Vigorous',
    venue: venues.hall,
    picture: 'dance',
    genre: 'dance',
    first: {number: 10, inDays: -3, time: '18:30'},
    everyDays: 1,
    // So popular that the first free places are two weeks away.
    taken: number => (number < 27 ? usual.places : 12),
  },
  {
    ...usual,
    id: 'family-swim',
    name: 'Family Swim',
    programme: 'Active Family',
    description: 'Games in the shallow pool for parents and children.\\nPlease bring a towel for everybody.',
    intensity: 'Moderate',
    venue: venues.pool,
    picture: 'pool',
    genre: 'family',
    children: {most: 2, ageLimit: 12},
    first: {number: 1, inDays: 1, time: '10:00'},
    everyDays: 3,
  },
  {
    ...usual,
    id: 'family-yoga',
    name: 'Yoga with Your Child',
    programme: 'Active Family',
    description: 'Tree, cat and sleeping lion, for two of you or three.',
    venue: venues.studio,
    picture: 'family-yoga',
    genre: 'family',
    children: {most: 2, ageLimit: 12},
    first: {number: 1, inDays: 2, time: '10:30'},
    everyDays: 2,
    // Session 2, four days after the sandbox starts, has one of 30 places left; the others have
    // 22.
    taken: number => (number === 2 ? 29 : 8),
  },
  {
    ...usual,
    id: 'stretch',
    name: 'Stretch at Your Desk',
    programme: 'Healthy Workplace',
    description: 'A quarter of an hour for neck, back and shoulders.',
    isGAQRequired: false,
    platform: 'Sunbird Meet',
    picture: 'desk',
    genre: 'calm',
    first: {number: 1, inDays: 0},
    everyDays: 2,
    minutes: 45,
    places: 200,
    penaltyDays: 0,
  },
  {
    ...usual,
    id: 'circuit',
    name: 'Circuit by the Water',
    programme: 'Quick Moves',
    description: 'Eight stations, one minute each, three rounds.',
    intensity: 'Vigorous',
    venue: venues.waterway,
    picture: 'running-park',
    genre: 'strong',
    first: {number: 1, inDays: 1, time: '07:00'},
    everyDays: 2,
    // Sessions 2, 5, 8 and so on have three of 30 places left, the others 16.
    taken: number => (number % 3 === 2 ? 27 : 14),
    leadTime: {leadTime: 2, isDays: true},
  },
  {
    ...usual,
    id: 'badminton',
    name: 'Badminton for Beginners',
    programme: 'Try a Sport',
    description: 'Rackets and shuttlecocks are there. Bring shoes with light soles.',
    intensity: 'Moderate',
    venue: venues.hall,
    picture: 'badminton',
    genre: 'strong',
    first: {number: 1, inDays: 5, time: '09:00'},
    places: 12,
  },
  {
    ...usual,
    id: 'line-dance',
    name: 'Line Dance for Everybody',
    programme: 'Quick Moves',
    description: 'No partner, no experience, no excuse.',
    venue: venues.square,
    picture: 'dance',
    genre: 'dance',
    first: {number: 1, inDays: 1, time: '17:00'},
    everyDays: 3,
  },
  {
    ...usual,
    id: 'cooking',
    name: 'Lunch in Ten Minutes',
    programme: 'Healthy Workplace',
    description: 'Three recipes with what most kitchens have.',
    intensity: 'NA',
    isGAQRequired: false,
    platform: 'Sunbird Meet',
    picture: 'kitchen',
    genre: 'family',
    first: {number: 1, inDays: 2, time: '12:00'},
    places: 100,
    penaltyDays: 0,
  },
  {
    ...usual,
    id: 'partner-pilates',
    name: 'Pilates for the Library Team',
    programme: 'Partner Events',
    description: 'For everybody who works at the library, and a friend.',
    venue: venues.studio,
    picture: 'calm-park',
    genre: 'calm',
    first: {number: 1, inDays: 4, time: '18:00'},
    entryCode: 'HERON',
  },
];

/**
 * The ids must equal the `genre` of the plans and the genres in people's preferences, as both are
 * matched by plain text.
 */
export const genres = [
  {
    id: 'calm',
    title: 'Calm and supple',
    description: 'Slow down, breathe, stretch',
    picture: 'icons-sleep-better',
  },
  {id: 'dance', title: 'Dance', description: 'Music does half the work', picture: 'icons-stay-active'},
  {
    id: 'family',
    title: 'With the family',
    description: 'For parents and children',
    picture: 'icons-dependents',
  },
  {
    id: 'strong',
    title: 'Strong and quick',
    description: 'For those who like to sweat',
    picture: 'event-strong-big',
  },
];
