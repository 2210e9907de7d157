// How far people have come in their challenges: cards and leaderboards, from their diaries.
import type {
  ChallengeProgressAnswer,
  LeaderboardActivity,
  ProgressCardTab,
  ProgressVisualization,
} from '../../src/challenges/progress/progressApi';
import type {VizCard, WeekDay} from '../../src/challenges/progress/vizCard';
import {signedIn, type Handlers, type SignedInCall} from '../calls/calls';
import {ok, refuse} from '../calls/http';
import {challengeOf, daysOfChallenge} from './challenges';
import {paidFor} from './earning';
import {dayOf, daysAfter, inSingapore, midnight} from '../state/calendar';
import {diaryDay, diaryDays, type DiaryDay} from '../state/diary';
import {metrics, type Metric} from '../state/milestones';
import type {Person} from '../state/people';

const labels = {STEPS: 'Steps', MVPA: 'MVPA', SLEEP: 'Sleep'};

const inEnglish = (value: number) => value.toLocaleString('en', {maximumFractionDigits: 1});
const label = (day: string, options: Intl.DateTimeFormatOptions) =>
  inSingapore(options, 'en-SG')(midnight(day));

const shortDay = (day: string) => label(day, {day: 'numeric', month: 'short'});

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
    const coins = paidFor(call, metric, day);
    const isReached = metric.read(diary) >= metric.milestones[0]![0];
    return {
      topLabel: {text: label(day, {weekday: 'short'})},
      progressIndicator: {image: isReached ? 'greenTickV1' : 'greyTick'},
      bottomLabel: {text: coins ? `+${coins}` : '-'},
    };
  });
  return {type: 'WeeklySummaryCard', order: 2, config: {title: 'The last seven days', features}};
}

const cardTab = (call: SignedInCall, metric: Metric): ProgressCardTab => ({
  value: metric.name.toLowerCase(),
  label: labels[metric.name],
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
function ranksOn({world}: SignedInCall, {read}: Metric, lastDay: string) {
  const averageOf = (person: Person) => {
    const week = diaryDays({world, person}, daysAfter(lastDay, -6), lastDay);
    return Math.round(week.reduce((sum, day) => sum + read(day), 0) / week.length);
  };
  return [...world.people.values()]
    .filter(({hasAccount, state}) => hasAccount && state === 'active')
    .map(person => ({id: person.id, name: person.userName, average: averageOf(person)}))
    .sort((a, b) => b.average - a.average)
    .map((row, index) => ({...row, rank: index + 1, average: inEnglish(row.average)}));
}

interface Standing {
  metric: Metric;
  rows: ReturnType<typeof ranksOn>;
  own: number;
  /** The last day that counts. */
  day: string;
  hasEnded: boolean;
}

const tableCard = ({metric, rows, own, day, hasEnded}: Standing, title: string): VizCard => ({
  type: 'TableCard',
  order: 1,
  config: {
    title,
    subtitle: [daysAfter(day, -6), day].map(shortDay).join(' - '),
    timestamp: `Updated ${shortDay(day)}`,
    tables: [
      {
        title: hasEnded ? 'THE LAST WEEK' : 'THIS WEEK',
        accessory: {text: hasEnded ? 'ENDED' : 'ONGOING', type: ''},
        collapsible: {initState: false},
        highlightIndexes: [own],
        columns: [
          {title: 'Rank', dataIndex: 'rank', width: 40, cellTextAlign: 'center'},
          {title: 'Name', dataIndex: 'name'},
          {title: `Daily ${metric.unit}`, dataIndex: 'average', width: 80, cellTextAlign: 'center'},
        ],
        dataSource: rows,
      },
    ],
  },
});

function adviceCard({metric: {unit}, rows, own, hasEnded}: Standing): VizCard {
  const ahead = rows[own - 1];
  const advice = ahead
    ? `${ahead.name} is right ahead of you, with ${ahead.average} ${unit} a day.`
    : 'You are the first. Stay there!';
  return {
    type: 'InfoCard',
    order: 2,
    config: hasEnded
      ? {title: 'This race has ended', subtitle: 'The winners stand in the Hall of Fame.'}
      : {title: 'How do I move up?', subtitle: advice},
  };
}

const activity = ({name}: Metric, series: VizCard[]): LeaderboardActivity => ({
  value: name.toLowerCase(),
  label: labels[name],
  series,
});

const WINNERS = 3;

const byLeaderboard = (call: SignedInCall, challengeId: string): ProgressVisualization => {
  const {firstDay, lastDay} = daysOfChallenge(call, challengeId);
  const today = dayOf(call.world.now());
  if (today <= firstDay) return notYet();
  const hasEnded = today > lastDay;
  const day = hasEnded ? lastDay : today;
  const standings = metrics.slice(0, 2).map((metric): Standing => {
    const rows = ranksOn(call, metric, day);
    return {metric, rows, own: rows.findIndex(({id}) => id === call.person.id), day, hasEnded};
  });
  return {
    type: 'Leaderboard',
    tabs: [
      {
        value: 'overall',
        label: 'Overall',
        title: challengeOf(call, challengeId).name,
        activities: standings.map(standing => {
          const {metric, rows, own} = standing;
          const config = {rank: own + 1, description: `Your rank out of ${rows.length}`};
          const rankCard: VizCard = {type: 'RankCard', order: 0, config};
          return activity(metric, [rankCard, tableCard(standing, 'All of us'), adviceCard(standing)]);
        }),
      },
      {
        value: 'hallFame',
        label: 'Hall of Fame',
        title: hasEnded ? 'The winners' : 'The winners will stand here',
        activities: !hasEnded
          ? []
          : standings.map(standing =>
              activity(standing.metric, [
                tableCard({...standing, rows: standing.rows.slice(0, WINNERS)}, 'The first three'),
              ]),
            ),
      },
    ],
  };
};

const notYet = (): ProgressVisualization => ({
  type: 'LeaderboardPlaceholder',
  title: 'The first ranks are on their way',
  image: 'celebration',
  description: 'Walk today, and look in tomorrow to see where you stand.',
  link: {text: 'Go to Home', uri: 'home'},
  info: {title: 'How are ranks made?', description: 'By your daily average of the last seven days.'},
});

/** All others have a page of cards. */
const races = ['friends-step-race', 'company-step-race'];

const byCards = (call: SignedInCall): ProgressVisualization => ({
  tabs: metrics.map(metric => cardTab(call, metric)),
});

const withChallenge = (answer: (call: SignedInCall, challengeId: string) => object) =>
  signedIn(call => {
    const {challengeId} = call.request.query;
    return challengeId ? ok(answer(call, challengeId)) : refuse({message: 'Which challenge?'});
  });

export const challengeProgressHandlers: Handlers = {
  'GET /challenge-progress': withChallenge((call, challengeId): ChallengeProgressAnswer => ({
    visualization: races.includes(challengeId) ? byLeaderboard(call, challengeId) : byCards(call),
  })),
};
