// What "My progress" shows: each day against its goals, and the week's challenges.
import {featureToggleNames} from '../../src/core/featureToggles';
import type {
  ActivityChallenge,
  ChallengeProgressSummary,
  DailyAchievements,
} from '../../src/activity/activityDashboardApi';
import type {SpecialChallenge} from '../../src/activity/progress/specialChallengeApi';
import {signedIn, type Handlers, type SignedInCall} from '../calls/calls';
import {ok} from '../calls/http';
import {pictureUrl} from '../calls/pages';
import {declarationHistory, declarationOf} from '../state/declarations';
import {dayOf, yearOf} from '../state/calendar';
import {activeMinutes, diaryDay, diaryDays, sleepHours} from '../state/diary';
import {goalsOn} from '../state/goals';
import {metrics, mondayOf, weekGoalsOn} from '../state/milestones';
import type {Slots} from '../state/types';
import {historyHandlers} from './activityHistory';
import {takesPart} from './earning';

export const slots: Slots = {
  finished: [
    featureToggleNames.ipSpecialChallengeToggle,
    featureToggleNames.promptsAndAnimationToggle,
    featureToggleNames.activityHistoryCaloriesTabToggle,
  ],
  pages: {
    'Sleep-tips': `<ul><li>Go to bed and get up at the same hours, also at weekends.</li>
<li>Put the phone away half an hour before.</li><li>Keep the room dark and cool.</li></ul>`,
    'Sleep-questions': `<h2>Why is there no sleep for last night?</h2>
<p>Wear your tracker in bed, and sync it after you have got up.</p>`,
    'Sleep-and-health': '<p>Who moves more sleeps better, and who sleeps well moves more.</p>',
  },
};

/**
 * Gives an object with the days as keys. Each day is compared with the goals for that day, not
 * with today's.
 */
function achievementsOf(call: SignedInCall): DailyAchievements {
  const {startDate = '', endDate = ''} = call.request.query;
  return Object.fromEntries(
    diaryDays(call, startDate, endDate).map(day => {
      const {step, mvpa, sleep} = goalsOn(call, day.day);
      // Hides the imported metrics inside this function; summaryOf uses the imported ones.
      const metrics: DailyAchievements[string]['metrics'] = [
        {metric: 'STEPS', goal: step, progress: day.steps},
        {metric: 'MVPA', goal: mvpa, progress: activeMinutes(day)},
        {metric: 'SLEEP', goal: sleep, progress: sleepHours(day)},
      ];
      return [day.day, {metrics}];
    }),
  );
}

/** Challenges count ages by year. */
const ageOf = ({world, person}: SignedInCall) => yearOf(world.now()) - Number(person.dateOfBirth.slice(0, 4));

/**
 * Puts together the person's age, this week's declarations and the progress on each metric. Who
 * doesn't take part still gets the first two, with an empty list of challenges.
 */
function summaryOf(call: SignedInCall): ChallengeProgressSummary {
  const today = dayOf(call.world.now());
  // From this week's Monday until today. A single unfit declaration in these days marks the week,
  // even if a later one says otherwise; the current status is answered separately.
  const declared = Object.values(declarationHistory(call, mondayOf(today), today));
  // The milestones are stored as pairs and sent as objects: a pair [value, zestcoins] becomes one
  // object with these two fields.
  const challengeProgress = metrics.map(({name, milestones, read}): ActivityChallenge => ({
    metric: name,
    frequency: 'DAILY',
    progress: read(diaryDay(call)),
    milestones: milestones.map(([value, zestcoins]) => ({value, zestcoins})),
  }));
  return {
    userAge: ageOf(call),
    isUserUnfitDuringWeek: declared.some(({status}) => status === 'unfit'),
    gaqDeclarationStatus: declarationOf(call).status,
    challengeProgress: takesPart(call) ? challengeProgress : [],
  };
}

/**
 * Who doesn't take part gets an empty list, not a refusal. The rest are this week's goals under
 * the names that the app expects: days becomes progress, times becomes timesGoalMustBeAchieved,
 * and zestCoins loses its capital C.
 */
const specialChallenges = (call: SignedInCall): SpecialChallenge[] =>
  !takesPart(call)
    ? []
    : weekGoalsOn(call, dayOf(call.world.now())).map(
        ({title, picture, week, weeks, metric, days, ...goal}) => ({
          imageUrl: pictureUrl(call.world, picture),
          title,
          currentParticipationWeek: week,
          challengeDuration: weeks,
          goalMetrics: [metric],
          progress: days,
          timesGoalMustBeAchieved: goal.times,
          zestcoins: goal.zestCoins,
        }),
      );

/**
 * The history's handlers are spread first, so an entry below with the same key would replace
 * theirs.
 */
export const myProgressHandlers: Handlers = {
  ...historyHandlers,
  'GET /activity-dashboard/daily-achievements': signedIn(call => ok(achievementsOf(call))),
  'GET /activity-dashboard/challenge-progress': signedIn(call => ok(summaryOf(call))),
  'GET /special-challenges': signedIn(call => ok(specialChallenges(call))),
};
