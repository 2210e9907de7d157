/*
 * Lists the screens of series, quizzes and workouts. The dashboard is shown for several series and
 * stages, one of them made by changing the person's participation in the world. Two workout
 * screens are reached by way of the details screen, which the after entry names.
 */
import {Navigation} from '../../src/core/routeNames';
import {participationOf} from '../../sandbox/areas/series/participants';
import type {Sandbox} from '../../sandbox/serve/start';
import type {ScreenLines} from '../sweep/screenLine';

/**
 * Used for the details screen itself and for the way there, so both mean the same workout.
 */
const workout = {intensityLevelId: 'Strong legs:1'};
const afterItsDetails = {route: Navigation.WorkoutDetailsScreen, params: workout};

/** Amara has done today's task. */
function doneForToday({world}: Sandbox) {
  const person = world.people.get('amara')!;
  // Taken from the world's clock, so that it falls on the world's today. It also requires that
  // Amara takes part in this series.
  participationOf({world, person}, 'strong-at-home')!.lastFinishedAt = world.now();
  // The constant joined stands further down, which works because this function runs only after the
  // file has loaded. Calling it while the file loads would throw.
  return {...joined, id: 'strong-at-home', seriesName: 'Strong at Home'};
}

/**
 * The base for the dashboard states. They replace id and seriesName and keep hasRegistered, which
 * is the string 'true' and not a boolean.
 */
const joined = {id: 'ten-calm-days', seriesName: 'Ten Calm Days', hasRegistered: 'true'};

export const screens: ScreenLines = {
  [Navigation.SeriesDashboardScreen]: {
    params: joined,
    states: {
      'done for today': {params: doneForToday},
      over: {params: {...joined, id: 'autumn-habits', seriesName: 'Autumn Habits'}},
      'a task explained': {steps: ['Task in progress']},
      'a bonus play': {answers: {'/ten-calm-days/dashboard': {outstandingGOC: {id: 'gift'}}}},
    },
  },
  [Navigation.SeriesDeepLinkHandlerScreen]: {
    as: 'noel',
    params: {seriesId: 'ten-calm-days'},
    leadsTo: Navigation.SeriesDashboardScreen,
  },
  [Navigation.QuizQuestionnaireScreen]: {params: {quizId: 'Coffee and tea', taskId: 'ten-calm-days:2'}},
  [Navigation.QuizResultScreen]: {
    params: {rewards: '20', status: 'success'},
    states: {wrong: {params: {status: 'failed'}}},
  },
  [Navigation.WorkoutDetailsScreen]: {params: workout},
  [Navigation.SafetyDisclaimerScreen]: {after: afterItsDetails},
  [Navigation.WorkoutScreen]: {
    after: afterItsDetails,
    // Browsers play a video once somebody has pressed something. The last step waits for its end.
    states: {'between two exercises': {steps: ['Pause', 'Play', 'Coming up next:']}},
  },
  [Navigation.WorkoutCompletionScreen]: {params: {zestcoins: '20'}},
  [Navigation.WorkoutFeedbackScreen]: {},
  [Navigation.WorkoutFeedbackAcknowledgementScreen]: {params: {feedbackType: 'JUST_RIGHT'}},
};
