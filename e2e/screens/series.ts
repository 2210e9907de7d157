import {Navigation} from '../../src/core/routeNames';
import type {ScreenLines} from '../sweep/screenLine';

const joined = {id: 'ten-calm-days', seriesName: 'Ten Calm Days', hasRegistered: 'true'};

export const screens: ScreenLines = {
  [Navigation.SeriesDashboardScreen]: {params: joined},
  [Navigation.SeriesDeepLinkHandlerScreen]: {
    as: 'noel',
    params: {seriesId: 'ten-calm-days'},
    leadsTo: Navigation.SeriesDashboardScreen,
  },
  [Navigation.QuizQuestionnaireScreen]: {params: {quizId: 'Coffee and tea', taskId: 'ten-calm-days:2'}},
  [Navigation.QuizResultScreen]: {params: {rewards: '20', status: 'success'}},
  [Navigation.WorkoutDetailsScreen]: {params: {intensityLevelId: 'Strong legs:1'}},
  [Navigation.SafetyDisclaimerScreen]: {},
  // Without a task that was opened before, there is no workout to show.
  [Navigation.WorkoutScreen]: {accepts: ['it says: Something went wrong']},
  [Navigation.WorkoutCompletionScreen]: {params: {zestcoins: '20'}},
  [Navigation.WorkoutFeedbackScreen]: {},
  [Navigation.WorkoutFeedbackAcknowledgementScreen]: {params: {feedbackType: 'JUST_RIGHT'}},
};
