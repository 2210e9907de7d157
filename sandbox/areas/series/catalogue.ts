// The series of the sandbox.

export interface Series {
  /**
   * Task ids are this, a colon and a position, as in "ten-calm-days:2", and are cut at the first
   * colon again. An id must therefore hold no colon itself.
   */
  id: string;
  name: string;
  description: string;
  eligibility: string;
  /** Days from the sandbox's first. */
  startDay: number;
  /** The last day on which somebody can begin. */
  lastStartDay: number;
  /**
   * Registering is then refused to those whose declaration is neither fit nor conditionally fit.
   */
  needsDeclaration: boolean;
  /** One for each day, by the names in `content.ts`. */
  tasks: readonly string[];
  /**
   * The small picture in lists of programmes; `picture` is the one for the banner and the
   * dashboard.
   */
  icon: string;
  picture: string;
}

/**
 * Between them they show a series under way, one open for months, one yet to begin and one that is
 * over. With `startDay` 9, "fresh-start" begins nine days after the sandbox's first day, and
 * registration opens 14 days earlier, on day -5. Each task needs a quiz or a workout of exactly
 * the same name.
 */
export const allSeries: readonly Series[] = [
  {
    id: 'ten-calm-days',
    name: 'Ten Calm Days',
    description: 'One small question a day about sleep, breath and rest, and a stretch now and then.',
    eligibility: 'Everybody from 17 years on',
    startDay: -2,
    lastStartDay: 14,
    needsDeclaration: false,
    tasks: [
      'Good nights',
      'Breathe out',
      'Coffee and tea',
      'Loose shoulders',
      'Daylight',
      'A short nap',
      'Your bedroom',
      'Long and supple',
      'A head full of plans',
      'Nights to come',
    ],
    icon: 'night-upright',
    picture: 'night',
  },
  {
    id: 'strong-at-home',
    name: 'Strong at Home',
    description: 'Short workouts for the living room. They grow with you: tell us how each one felt.',
    eligibility: 'Everybody whose health allows it',
    startDay: -60,
    lastStartDay: 60,
    needsDeclaration: true,
    tasks: [
      'Warm and awake',
      'Strong legs',
      'Steady on your feet',
      'Up and down',
      'From shoulders to knees',
      'A strong middle',
      'The grand finale',
    ],
    icon: 'strength-upright',
    picture: 'strength',
  },
  {
    id: 'fresh-start',
    name: 'Fresh Start',
    description: 'Five days to begin the season with.',
    eligibility: 'Everybody from 17 years on',
    startDay: 9,
    lastStartDay: 30,
    needsDeclaration: false,
    tasks: ['Small steps', 'Get moving', 'Sitting less', 'Light on your feet', 'Water first'],
    icon: 'sunrise-upright',
    picture: 'sunrise',
  },
  {
    id: 'autumn-habits',
    name: 'Autumn Habits',
    description: 'What the shorter days are good for.',
    eligibility: 'Everybody from 17 years on',
    startDay: -80,
    lastStartDay: -20,
    needsDeclaration: false,
    tasks: ['Daylight', 'Small steps', 'Sitting less'],
    icon: 'walking-park-upright',
    picture: 'walking-park',
  },
];

/**
 * An unknown or missing id gives undefined, which callers have to handle.
 */
export const seriesById = (id?: string) => allSeries.find(series => series.id === id);

/** Every third task brings a play of the game of chance. */
export const hasBonusPlay = (position: number): boolean => position % 3 === 2;
