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
import {dayOf, daysAfter, weekdayOf, yearOf} from '../state/calendar';
import {activeMinutes, diaryDay, diaryDays, sleepHours} from '../state/diary';
import {goalsOn} from '../state/goals';
import type {Slots} from '../state/types';
import {historyHandlers} from './activityHistory';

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

const round = (hours: number) => Math.round(hours * 10) / 10;

function achievementsOf(call: SignedInCall): DailyAchievements {
  const {startDate = '', endDate = ''} = call.request.query;
  return Object.fromEntries(
    diaryDays(call, startDate, endDate).map(day => {
      const {step, mvpa, sleep} = goalsOn(call, day.day);
      const metrics: DailyAchievements[string]['metrics'] = [
        {metric: 'STEPS', goal: step, progress: day.steps},
        {metric: 'MVPA', goal: mvpa, progress: activeMinutes(day)},
        {metric: 'SLEEP', goal: sleep, progress: round(sleepHours(day))},
      ];
      return [day.day, {metrics}];
    }),
  );
}

const mondayOf = ({world}: SignedInCall): string => {
  const today = dayOf(world.now());
  return daysAfter(today, -weekdayOf(today));
};
/** Challenges count ages by year. */
const ageOf = ({world, person}: SignedInCall) => yearOf(world.now()) - Number(person.dateOfBirth.slice(0, 4));

function summaryOf(call: SignedInCall): ChallengeProgressSummary {
  const today = dayOf(call.world.now());
  const week = diaryDays(call, mondayOf(call), today);
  const declared = Object.values(declarationHistory(call, mondayOf(call), today));
  const steps = week.reduce((sum, day) => sum + day.steps, 0);
  const minutes = week.reduce((sum, day) => sum + activeMinutes(day), 0);
  const milestones = (...values: [number, number][]) =>
    values.map(([value, zestcoins]) => ({value, zestcoins}));
  const challengeProgress: ActivityChallenge[] = [
    {
      metric: 'STEPS',
      frequency: 'WEEKLY',
      progress: steps,
      milestones: milestones([35_000, 10], [52_500, 20], [70_000, 30]),
    },
    {metric: 'MVPA', frequency: 'WEEKLY', progress: minutes, milestones: milestones([75, 20], [150, 40])},
    {
      metric: 'SLEEP',
      frequency: 'DAILY',
      progress: round(sleepHours(diaryDay(call))),
      milestones: milestones([7, 5]),
    },
  ];
  return {
    userAge: ageOf(call),
    isUserUnfitDuringWeek: declared.some(({status}) => status === 'unfit'),
    gaqDeclarationStatus: declarationOf(call).status,
    challengeProgress,
  };
}

function specialChallenges(call: SignedInCall): SpecialChallenge[] {
  if (!call.person.hasHistory) return [];
  const monday = mondayOf(call);
  const days = diaryDays(call, monday, daysAfter(monday, 6));
  return [
    {
      imageUrl: pictureUrl(call.world, 'activity-challenge-dashboard-hero-image'),
      title: 'Year-end steps',
      currentParticipationWeek: 2,
      challengeDuration: 4,
      goalMetrics: ['STEPS'],
      progress: days.map(({day, steps}) => ({date: day, completed: steps >= 5000})),
      timesGoalMustBeAchieved: 5,
      zestcoins: 100,
    },
    {
      imageUrl: pictureUrl(call.world, 'activity-challenge-dashboard-special-challenge-default-image'),
      title: 'Sleep Better Week',
      currentParticipationWeek: 1,
      challengeDuration: 1,
      goalMetrics: ['SLEEP'],
      progress: days.map(day => ({date: day.day, completed: sleepHours(day) >= 6})),
      timesGoalMustBeAchieved: 2,
      zestcoins: 50,
    },
  ];
}

export const myProgressHandlers: Handlers = {
  ...historyHandlers,
  'GET /activity-dashboard/daily-achievements': signedIn(call => ok(achievementsOf(call))),
  'GET /activity-dashboard/challenge-progress': signedIn(call => ok(summaryOf(call))),
  'GET /special-challenges': signedIn(call => ok(specialChallenges(call))),
};
