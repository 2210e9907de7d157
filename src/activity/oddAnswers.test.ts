/*
 * Feeds broken answers through a stubbed HTTP client and checks what the activity APIs make of
 * them. Records that can't be used are dropped, missing numbers and lists get defaults, and the
 * good records beside them come through unchanged.
 */
import {AuthorizedHttpClient} from '../api/httpClient';
import {activityDashboardApi, fetchDailyAchievementsForRange} from './activityDashboardApi';
import {historyApi} from './history/historyApi';
import {specialChallengeApi} from './progress/specialChallengeApi';

/**
 * Stubbed on the prototype, so every client instance gives this answer until the next call
 * replaces it.
 */
const answer = (data: unknown) => jest.spyOn(AuthorizedHttpClient.prototype, 'get').mockResolvedValue({data});
const week = {startDate: '2026-12-21', endDate: '2026-12-23'};

test('an odd record costs only itself', async () => {
  const steps = {metric: 'STEPS', goal: 5000, progress: 4000};
  // The null day stays as a day with no metrics. Of the second day's three records, null and the
  // one without a metric go.
  answer({'2026-12-21': null, '2026-12-22': {metrics: [null, {goal: 3}, steps]}});
  expect((await fetchDailyAchievementsForRange(week)).data).toEqual({
    '2026-12-21': {metrics: []},
    '2026-12-22': {metrics: [steps]},
  });

  const challenge = {
    metric: 'STEPS',
    frequency: 'DAILY',
    progress: 7,
    milestones: [{value: 9, zestcoins: 1}],
  };
  // Five records go in and three come out: null and the WATER metric are dropped, null progress
  // becomes 0, null milestones become an empty list, and null zestcoins become 0.
  const challengeProgress = [
    null,
    {...challenge, metric: 'WATER'},
    {...challenge, progress: null, milestones: null},
    {...challenge, milestones: [null, {value: 9, zestcoins: null}]},
    challenge,
  ];
  answer({userAge: 40, challengeProgress});
  expect((await activityDashboardApi.getActivityChallengeProgress()).data.challengeProgress).toEqual([
    {...challenge, progress: 0, milestones: []},
    {...challenge, milestones: [{value: 9, zestcoins: 0}]},
    challenge,
  ]);

  const day = {date: '2026-12-21', completed: true};
  const special = {currentParticipationWeek: 1, challengeDuration: 4, timesGoalMustBeAchieved: 5};
  answer([
    {...special, title: 'Steps', zestcoins: null, progress: [null, day]},
    {...special, title: 'Sleep'},
    {...special, title: 'Reached by everybody', timesGoalMustBeAchieved: null},
  ]);
  // Only the named fields are compared, but the length must match too, so the challenge without a
  // number of times has to be gone.
  expect((await specialChallengeApi.getSpecialChallenges()).data).toMatchObject([
    {title: 'Steps', zestcoins: 0, progress: [day]},
    {title: 'Sleep', progress: undefined},
  ]);
});

test('an empty answer is a week without records, or a day without a curve', async () => {
  answer(null);
  expect((await fetchDailyAchievementsForRange(week)).data).toEqual({});
  answer({date: '2026-12-21', maxHeartRate: 180});
  expect((await historyApi.fetchHeartRates({date: '21 Dec'})).data).toBeNull();
});
