// Races: who walks most, by themselves or with their neighbours. Nobody earns coins by them.
import type {LeaderboardActivity, ProgressVisualization} from '../../src/challenges/progress/progressApi';
import type {VizCard} from '../../src/challenges/progress/vizCard';
import type {SignedInCall} from '../calls/calls';
import {dayOf, daysAfter, inSingapore, midnight} from '../state/calendar';
import {diaryDays} from '../state/diary';
import {metrics, type Metric} from '../state/milestones';
import type {Person} from '../state/people';
import type {Owner} from '../state/types';
import {challengeOf, daysOfChallenge, membershipOf} from './challenges';

/**
 * Members are the world's own Person objects, because tableOf finds the caller's team by identity.
 */
interface Team {
  name: string;
  members: Person[];
}
/**
 * Races differ in how they group people and in their wording; ranking and cards are the same for
 * all.
 */
interface Race {
  /** Who is ranked: everybody alone, or all who live in one place together. */
  teams: (people: Person[]) => Team[];
  title: string;
  /** Heads the column of names. */
  ranked: string;
  /** Before "out of 4". */
  rank: string;
}

const betweenPeople: Race = {
  teams: people => people.map(person => ({name: person.userName, members: [person]})),
  title: 'All of us',
  ranked: 'Name',
  rank: 'Your rank',
};

/** With the first digits of their postal codes. */
const neighbourhoods = Object.entries({
  'Bishan Central': '0123',
  'Bishan East': '48',
  'Bishan North': '5',
  'Bishan West': '679',
});
/**
 * Only the first digit counts: 5 leads to Bishan North, 4 and 8 to Bishan East. The four texts
 * above hold each of the ten digits once, so a digit has exactly one home.
 */
const homeOf = ({postalCode}: Person) =>
  neighbourhoods.find(([, digits]) => digits.includes(postalCode.slice(0, 1)))?.[0];

const betweenNeighbourhoods: Race = {
  // A neighbourhood where nobody lives still gives a team here; ranksIn drops it before working
  // out averages.
  teams: people =>
    neighbourhoods.map(([name]) => ({name, members: people.filter(person => homeOf(person) === name)})),
  title: 'All neighbourhoods',
  ranked: 'Neighbourhood',
  rank: 'Your neighbourhood’s rank',
};

/**
 * Keyed by challenge id. A new race needs an entry here, and isRace then knows it too.
 */
const races: Partial<Record<string, Race>> = {
  'friends-step-race': betweenPeople,
  'company-step-race': betweenPeople,
  'bishan-walks': betweenNeighbourhoods,
};

/**
 * To be asked before tableOf, which takes for granted that the id has a race.
 */
export const isRace = (challengeId: string): boolean => challengeId in races;

const inEnglish = (value: number) => value.toLocaleString('en');
const shortDay = (day: string) => inSingapore({day: 'numeric', month: 'short'}, 'en-SG')(midnight(day));

/**
 * Days are text with the year first, so plain comparison puts them in order of time.
 */
interface Week {
  from: string;
  to: string;
}

/** Everybody of the sandbox takes part: whoever walks more moves up, until the last day. */
function ranksIn({world}: Owner, {teams}: Race, {read}: Metric, {from, to}: Week) {
  // The average is over all days of all members, so a large team has no advantage. Two members
  // with 4,000 and 6,000, and 2,000 and 8,000 steps, make 20,000 / 4 = 5,000. Without any days
  // this would divide by zero, which is why teams without members are dropped first.
  const averageOf = ({members}: Team) => {
    const days = members.flatMap(person => diaryDays({world, person}, from, to));
    return Math.round(days.reduce((sum, day) => sum + read(day), 0) / days.length);
  };
  // Withdrawn people and those without an account don't count. Sorting happens while averages are
  // still numbers, since as text "9,000" would stand above "10,000". Equal averages keep the order
  // of the teams and still get ranks one after the other.
  return teams([...world.people.values()].filter(({hasAccount, state}) => hasAccount && state === 'active'))
    .filter(({members}) => members.length)
    .map(team => ({...team, average: averageOf(team)}))
    .sort((a, b) => b.average - a.average)
    .map((team, index) => ({...team, rank: index + 1, average: inEnglish(team.average)}));
}

interface Standing {
  metric: Metric;
  /**
   * Rows still carry their members, which tableOf needs to find the caller's own.
   */
  rows: ReturnType<typeof ranksIn>;
  /**
   * The caller's place in rows, counted from 0, so the rank shown is one more.
   */
  own: number;
  /** The days that count. */
  week: Week;
  hasEnded: boolean;
}

/**
 * Copies only rank, name and average out of each row, so the members and their personal details
 * don't go to the app. Also serves the Hall of Fame, with fewer rows and another title.
 */
const tableCard = ({metric, rows, own, week, hasEnded}: Standing, {title, ranked}: Race): VizCard => ({
  type: 'TableCard',
  order: 1,
  config: {
    title,
    subtitle: [week.from, week.to].map(shortDay).join(' - '),
    timestamp: `Updated ${shortDay(week.to)}`,
    tables: [
      {
        title: hasEnded ? 'THE LAST WEEK' : 'THIS WEEK',
        accessory: {text: hasEnded ? 'ENDED' : 'ONGOING', type: ''},
        collapsible: {initState: false},
        highlightIndexes: [own],
        columns: [
          {title: 'Rank', dataIndex: 'rank', width: 40, cellTextAlign: 'center'},
          {title: ranked, dataIndex: 'name'},
          {title: `Daily ${metric.unit}`, dataIndex: 'average', width: 80, cellTextAlign: 'center'},
        ],
        dataSource: rows.map(({rank, name, average}) => ({rank, name, average})),
      },
    ],
  },
});

function adviceCard({metric: {unit}, rows, own, hasEnded}: Standing): VizCard {
  // The first has nobody at index -1, so this is undefined and the advice changes to staying
  // there.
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

const activity = ({name, label}: Metric, series: VizCard[]): LeaderboardActivity => ({
  value: name.toLowerCase(),
  label,
  series,
});

/**
 * How many rows the Hall of Fame keeps.
 */
const WINNERS = 3;

/**
 * Picks the days that count, ranks everybody once for each metric, and builds both tabs from the
 * same standings, so they can't disagree. The Hall of Fame stays empty until the race has ended.
 */
export function tableOf(call: SignedInCall, challengeId: string): ProgressVisualization {
  const race = races[challengeId]!;
  const {firstDay, lastDay} = daysOfChallenge(call, challengeId);
  const today = dayOf(call.world.now());
  // Without a membership this is the start of 1970, so only the first day of the race can hold the
  // table back.
  const joinedAt = membershipOf(call, challengeId)?.registeredAt ?? 0;
  // Neither the first day of the race nor the day of joining shows ranks: whoever joins on 24
  // December sees the placeholder that day and the table from the 25th.
  if (today <= firstDay || today <= dayOf(joinedAt)) return notYet();
  const hasEnded = today > lastDay;
  // After the end the last day stays the limit, so later walks no longer change the ranks.
  const to = hasEnded ? lastDay : today;
  const weekBefore = daysAfter(to, -6);
  // At most seven days count, today included, and none from before the race. On 25 December six
  // days back is the 19th; with a race that began on the 21st, the week runs from the 21st to the
  // 25th.
  const week = {from: weekBefore < firstDay ? firstDay : weekBefore, to};
  // Each of the first two metrics is ranked separately, so somebody can stand in different places
  // in the two.
  const standings = metrics.slice(0, 2).map((metric): Standing => {
    const rows = ranksIn(call, race, metric, week);
    return {metric, rows, own: rows.findIndex(({members}) => members.includes(call.person)), week, hasEnded};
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
          // An own index of 2 among four teams is shown as rank 3 out of 4.
          const config = {rank: own + 1, description: `${race.rank} out of ${rows.length}`};
          const rankCard: VizCard = {type: 'RankCard', order: 0, config};
          return activity(metric, [rankCard, tableCard(standing, race), adviceCard(standing)]);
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
                tableCard(
                  {...standing, rows: standing.rows.slice(0, WINNERS)},
                  {...race, title: 'The first three'},
                ),
              ]),
            ),
      },
    ],
  };
}

/**
 * Being a const, this exists only once the module has loaded; tableOf above can still use it, as
 * it runs later.
 */
const notYet = (): ProgressVisualization => ({
  type: 'LeaderboardPlaceholder',
  title: 'The first ranks are on their way',
  image: 'celebration',
  description: 'Walk today, and look in tomorrow to see where you stand.',
  link: {text: 'Go to Home', uri: 'home'},
  info: {title: 'How are ranks made?', description: 'By your daily average of the last seven days.'},
});
