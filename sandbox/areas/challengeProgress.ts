// How far people have come in their challenges, from their diaries. Races have a table, all others a page of cards.
import type {
  ChallengeProgressAnswer,
  ProgressCardTab,
  ProgressVisualization,
} from '../../src/challenges/progress/progressApi';
import type {VizCard, WeekDay} from '../../src/challenges/progress/vizCard';
import {signedIn, type Handlers, type SignedInCall} from '../calls/calls';
import {ok, refuse} from '../calls/http';
import {paidFor} from './earning';
import {isRace, tableOf} from './races';
import {dayOf, daysAfter, inSingapore, midnight} from '../state/calendar';
import {diaryDay, diaryDays, type DiaryDay} from '../state/diary';
import {metrics, type Metric} from '../state/milestones';

const inEnglish = (value: number) => value.toLocaleString('en', {maximumFractionDigits: 1});
const weekday = (day: string) => inSingapore({weekday: 'short'}, 'en-SG')(midnight(day));

function todayCard(metric: Metric, today: DiaryDay): VizCard {
  const value = metric.read(today);
  // This needs the milestones in ascending order. A value that stands exactly on a milestone has
  // reached it, so the card then counts towards the following one; past the last there is none,
  // and the card says COMPLETED.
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
    // The coins come from what was paid and the tick from the diary. Somebody who has not joined
    // can therefore have a green tick above a "-".
    const coins = paidFor(call, metric, day);
    // The first milestone must be the lowest, as it alone decides the tick. A metric without
    // milestones would throw here.
    const isReached = metric.read(diary) >= metric.milestones[0]![0];
    return {
      topLabel: {text: weekday(day)},
      progressIndicator: {image: isReached ? 'greenTickV1' : 'greyTick'},
      bottomLabel: {text: coins ? `+${coins}` : '-'},
    };
  });
  return {type: 'WeeklySummaryCard', order: 2, config: {title: 'The last seven days', features}};
}

/**
 * In the series the week stands before today, yet their order fields say 2 and 1. A card's place
 * in the array is thus not its order, and moving a card means looking at both.
 */
const cardTab = (call: SignedInCall, metric: Metric): ProgressCardTab => ({
  value: metric.name.toLowerCase(),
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

/**
 * The cards depend on the person alone: every challenge that is not a race gets the same tabs, one
 * for each metric.
 */
const byCards = (call: SignedInCall): ProgressVisualization => ({
  tabs: metrics.map(metric => cardTab(call, metric)),
});

const withChallenge = (answer: (call: SignedInCall, challengeId: string) => object) =>
  signedIn(call => {
    // An absent or empty id is refused, but whether such a challenge exists is not asked here. An
    // id that isRace does not know ends at the cards.
    const {challengeId} = call.request.query;
    return challengeId ? ok(answer(call, challengeId)) : refuse({message: 'Which challenge?'});
  });

export const challengeProgressHandlers: Handlers = {
  'GET /challenge-progress': withChallenge((call, challengeId): ChallengeProgressAnswer => ({
    visualization: isRace(challengeId) ? tableOf(call, challengeId) : byCards(call),
  })),
};
