// How far people have come in their challenges: cards, leaderboards and stamp passports, from their diaries.
import type {
  ChallengeProgressAnswer,
  ChallengeRewardItem,
  LeaderboardActivity,
  MetricPassport,
  ProgressCardPageData,
  ProgressCardTab,
  ProgressVisualization,
  StampPassportProgress,
} from '../../src/challenges/progress/progressApi';
import type {VizCard, WeekDay} from '../../src/challenges/progress/vizCard';
import {BFFErrorCodes} from '../../src/api/errorCodes';
import {signedIn, type Handlers, type SignedInCall} from '../calls/calls';
import {ok, refuse, textField} from '../calls/http';
import {pictureUrl} from '../calls/pages';
import {challengeOf, daysOfChallenge} from './challenges';
import {consentsOf} from '../state/consents';
import {declarationOf, declare} from '../state/declarations';
import {dayOf, daysAfter, inSingapore, midnight, weekdayOf} from '../state/calendar';
import {activeMinutes, diaryDay, diaryDays, sleepHours, type DiaryDay} from '../state/diary';
import type {Person} from '../state/people';

interface Metric {
  value: string;
  label: string;
  unit: string;
  /** The milestones of a day, with the Zestcoins for each. */
  milestones: [position: number, coins: number][];
  read: (day: DiaryDay) => number;
}

const metrics: Metric[] = [
  {
    value: 'steps',
    label: 'Steps',
    unit: 'steps',
    milestones: [
      [5000, 10],
      [7500, 25],
      [10_000, 40],
    ],
    read: day => day.steps,
  },
  {
    value: 'mvpa',
    label: 'MVPA',
    unit: 'active minutes',
    milestones: [
      [10, 5],
      [20, 10],
      [30, 20],
    ],
    read: activeMinutes,
  },
  {value: 'sleep', label: 'Sleep', unit: 'hours of sleep', milestones: [[7, 10]], read: sleepHours},
];

const inEnglish = (value: number) => value.toLocaleString('en', {maximumFractionDigits: 1});
const label = (day: string, options: Intl.DateTimeFormatOptions) =>
  inSingapore(options, 'en-SG')(midnight(day));

const shortDay = (day: string) => label(day, {day: 'numeric', month: 'short'});

const coinsOf = ({milestones, read}: Metric, day: DiaryDay) =>
  milestones.filter(([position]) => read(day) >= position).at(-1)?.[1] ?? 0;

function todayCard(metric: Metric, today: DiaryDay): VizCard {
  const value = metric.read(today);
  const next = metric.milestones.find(([position]) => position > value);
  return {
    type: 'ProgressCard',
    order: 1,
    config: {
      title: 'Today',
      badgeInfo: next ? {type: 'Info', text: 'ONGOING'} : {type: 'Success', text: 'COMPLETED'},
      features: [
        {
          topTitle: `${inEnglish(value)} ${metric.unit}`,
          progress: value,
          markers: metric.milestones.map(([position, coins]) => ({
            position,
            topLabel: inEnglish(position),
            bottomLabel: String(coins),
            bottomIcon: 'heart',
          })),
        },
      ],
      description: {
        content: next
          ? `<strong style='dark'>${inEnglish(next[0] - value)}</strong> more to earn ${next[1]} Zestcoins`
          : 'You have reached the last milestone of the day.',
      },
    },
  };
}

function weekCard(call: SignedInCall, metric: Metric): VizCard {
  const today = dayOf(call.world.now());
  const features = diaryDays(call, daysAfter(today, -6), today).map(({day, ...diary}): WeekDay => {
    const coins = coinsOf(metric, diary);
    return {
      topLabel: {text: label(day, {weekday: 'short'})},
      progressIndicator: {image: coins ? 'greenTickV1' : 'greyTick'},
      bottomLabel: {text: coins ? `+${coins}` : '-'},
    };
  });
  return {type: 'WeeklySummaryCard', order: 2, config: {title: 'The last seven days', features}};
}

const cardTab = (call: SignedInCall, metric: Metric): ProgressCardTab => ({
  value: metric.value,
  label: metric.label,
  title: `Your ${metric.unit}`,
  series: [
    weekCard(call, metric),
    todayCard(metric, diaryDay(call)),
    {
      type: 'NudgeCard',
      order: 3,
      config: {
        title: 'Scan & Win',
        description: 'Scan codes at the partner outlets as well.',
        status: 'Highlight',
        icon: 'Location',
        link: {text: 'See the locations', uri: 'PdrPartnerOutletsScreen?challengeId=step-season-7'},
      },
    },
  ],
});

/** Everybody of the sandbox takes part: whoever walks more moves up, until the last day. */
function ranking(
  call: SignedInCall,
  {value, label: name, unit, read}: Metric,
  lastDay: string,
): LeaderboardActivity {
  const {world, person} = call;
  const hasEnded = dayOf(world.now()) > lastDay;
  const today = hasEnded ? lastDay : dayOf(world.now());
  const averageOf = (owner: Person) => {
    const week = diaryDays({world, person: owner}, daysAfter(today, -6), today);
    return Math.round(week.reduce((sum, day) => sum + read(day), 0) / week.length);
  };
  const rows = [...world.people.values()]
    .filter(({hasAccount, state}) => hasAccount && state === 'active')
    .map(owner => ({id: owner.id, name: owner.userName, average: averageOf(owner)}))
    .sort((a, b) => b.average - a.average)
    .map((row, index) => ({...row, rank: index + 1, average: inEnglish(row.average)}));
  const own = rows.findIndex(({id}) => id === person.id);
  const ahead = rows[own - 1];
  return {
    value,
    label: name,
    series: [
      {type: 'RankCard', order: 0, config: {rank: own + 1, description: `Your rank out of ${rows.length}`}},
      {
        type: 'TableCard',
        order: 1,
        config: {
          title: 'All of us',
          subtitle: [daysAfter(today, -6), today].map(shortDay).join(' - '),
          timestamp: `Updated ${shortDay(today)}`,
          tables: [
            {
              title: hasEnded ? 'THE LAST WEEK' : 'THIS WEEK',
              accessory: {text: hasEnded ? 'ENDED' : 'ONGOING', type: ''},
              collapsible: {initState: false},
              highlightIndexes: [own],
              columns: [
                {title: 'Rank', dataIndex: 'rank', width: 40, cellTextAlign: 'center'},
                {title: 'Name', dataIndex: 'name'},
                {title: `Daily ${unit}`, dataIndex: 'average', width: 80, cellTextAlign: 'center'},
              ],
              dataSource: rows,
            },
          ],
        },
      },
      {
        type: 'InfoCard',
        order: 2,
        config: {
          title: 'How do I move up?',
          subtitle: ahead
            ? `${ahead.name} is right ahead of you, with ${ahead.average} ${unit} a day.`
            : 'You are the first. Stay there!',
        },
      },
    ],
  };
}

const byLeaderboard = (call: SignedInCall, challengeId: string): ProgressVisualization => {
  const {firstDay, lastDay} = daysOfChallenge(call, challengeId);
  if (dayOf(call.world.now()) <= firstDay) return notYet();
  const activities = metrics.slice(0, 2).map(metric => ranking(call, metric, lastDay));
  return {
    type: 'Leaderboard',
    tabs: [
      {value: 'overall', label: 'Overall', title: challengeOf(call, challengeId).name, activities},
      {value: 'hallFame', label: 'Hall of Fame', title: 'The winners will stand here', activities: []},
    ],
  };
};

const notYet = (): ProgressVisualization => ({
  type: 'LeaderboardPlaceholder',
  title: 'The first ranks are on their way',
  image: 'celebration',
  description: 'Walk today, and look in tomorrow to see where you stand.',
  link: {text: 'Go to Home', uri: 'home'},
  info: {title: 'How are ranks made?', description: 'By your daily average since the challenge began.'},
});

/** All others have a page of cards. */
const races = ['friends-step-race', 'company-step-race'];

const byCards = (call: SignedInCall): ProgressVisualization => ({
  tabs: metrics.map(metric => cardTab(call, metric)),
});

const scanWeek = (value: string, title: string, scans: number): ProgressCardTab => ({
  value,
  label: title,
  title: 'Your scan cycles',
  series: [
    {
      type: 'ProgressCard',
      order: 0,
      config: {
        title: `${scans} of 6 scans`,
        features: [
          {
            progress: scans,
            markers: [2, 4, 6].map(position => ({
              position,
              bottomLabel: `${position * 10}`,
              bottomIcon: 'heart',
            })),
            style: {barColor: 'delightGreen'},
          },
        ],
        link: 'pdr-scan-history?challengeId=step-season-7',
      },
    },
  ],
});

const STAMPS = 10;
const BONUS_EVERY = 5;

/** The week that began on Monday. */
function passport(
  call: SignedInCall,
  total: number,
  basket: string,
  rest: Partial<MetricPassport> = {},
): MetricPassport {
  const today = dayOf(call.world.now());
  const monday = daysAfter(today, -weekdayOf(today));
  return {
    total,
    maxCredit: STAMPS,
    resetLimit: true,
    isFinalInterval: false,
    intervalStart: new Date(midnight(monday)).toISOString(),
    intervalEnd: new Date(midnight(daysAfter(monday, 6))).toISOString(),
    stampsData: Array.from({length: STAMPS}, (_, index) => {
      const number = index + 1;
      const isBonus = number % BONUS_EVERY === 0;
      return {
        number,
        type: isBonus ? 'bonus' : 'normal',
        collected: number <= total,
        ...(isBonus && {rewardsBasketId: number === STAMPS ? `${basket}-full` : basket}),
      };
    }),
    ...rest,
  };
}

function stampPassports(call: SignedInCall): StampPassportProgress {
  const {world, person} = call;
  const share = person.hasHistory ? 1 : 0;
  return {
    registeredDate: new Date(world.now() - (person.hasHistory ? 20 : 0) * 24 * 60 * 60_000).toISOString(),
    metric: {
      food: passport(call, 6 * share, 'food'),
      drink: passport(call, 2 * share, 'drink', {resetLimit: false, isFinalInterval: true}),
      grocery: passport(call, STAMPS * share, 'grocery'),
      meal_log: passport(call, 3 * share, 'meal-log'),
    },
  };
}

const basketOf = (call: SignedInCall, basket = ''): ChallengeRewardItem[] => [
  {name: basket.endsWith('-full') ? '200 Zestcoins' : '50 Zestcoins', imageUrl: '', type: 'zestcoin'},
  ...(basket.endsWith('-full')
    ? [
        {
          name: '$3 off your next healthy meal',
          imageUrl: pictureUrl(call.world, 'icons-eat-healthy'),
          type: 'voucher',
        },
        {name: 'A tip for your next meal', imageUrl: '', type: 'healthTip'},
      ]
    : []),
];

const withChallenge = (answer: (call: SignedInCall, challengeId: string) => object) =>
  signedIn(call => {
    const {challengeId} = call.request.query;
    return challengeId ? ok(answer(call, challengeId)) : refuse({message: 'Which challenge?'});
  });

export const challengeProgressHandlers: Handlers = {
  'GET /challenge-progress': withChallenge((call, challengeId): ChallengeProgressAnswer => ({
    visualization: races.includes(challengeId) ? byLeaderboard(call, challengeId) : byCards(call),
  })),
  'GET /challenge-progress/progress-history': withChallenge(({person}): ProgressCardPageData => ({
    tabs: [
      scanWeek('thisWeek', 'This Week', person.hasHistory ? 3 : 0),
      scanWeek('lastWeek', 'Last Week', person.hasHistory ? 6 : 0),
    ],
  })),
  'GET /challenge-ntvo-progress': withChallenge(stampPassports),
  'PUT /register-challenge/add-user-consent': signedIn(call => {
    const challengeId = textField(call.request.body, 'challengeId');
    if (!challengeId) return refuse({message: 'Which challenge?'});
    if (consentsOf(call).has(challengeId))
      return refuse({code: BFFErrorCodes.CHALLENGE_CONSENT_ALREADY_SIGNED, message: 'Agreed to already'});
    consentsOf(call).add(challengeId);
    const health = textField(call.request.body, 'healthDeclaration');
    if (health && !declarationOf(call).hasDeclaredToday) declare(call, health);
    return ok({});
  }),
  'GET /challenge-rewards': signedIn(call => ok(basketOf(call, call.request.query.rewardsBasketId))),
};
