import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';
import {SeriesDashboardScreen} from './dashboard/SeriesDashboardScreen';
import {SeriesDeepLinkHandlerScreen} from './dashboard/SeriesDeepLinkHandlerScreen';
import {WorkoutDetailsScreen} from './workout/WorkoutDetailsScreen';
import {SafetyDisclaimerScreen} from './workout/SafetyDisclaimerScreen';
import {WorkoutScreen} from './workout/WorkoutScreen';
import {WorkoutCompletionScreen} from './workout/WorkoutCompletionScreen';
import {WorkoutFeedbackScreen} from './workout/WorkoutFeedbackScreen';
import {WorkoutFeedbackAcknowledgementScreen} from './workout/WorkoutFeedbackAcknowledgementScreen';
import {QuizQuestionnaireScreen} from './quiz/QuizQuestionnaireScreen';
import {QuizResultScreen} from './quiz/QuizResultScreen';

export const seriesRoutes: ScreenTable = {
  [Navigation.SeriesDashboardScreen]: () => SeriesDashboardScreen,
  [Navigation.SeriesDeepLinkHandlerScreen]: () => SeriesDeepLinkHandlerScreen,
  [Navigation.WorkoutDetailsScreen]: () => WorkoutDetailsScreen,
  [Navigation.SafetyDisclaimerScreen]: () => SafetyDisclaimerScreen,
  [Navigation.WorkoutScreen]: () => WorkoutScreen,
  [Navigation.WorkoutCompletionScreen]: () => WorkoutCompletionScreen,
  [Navigation.WorkoutFeedbackScreen]: () => WorkoutFeedbackScreen,
  [Navigation.WorkoutFeedbackAcknowledgementScreen]: () => WorkoutFeedbackAcknowledgementScreen,
  [Navigation.QuizQuestionnaireScreen]: () => QuizQuestionnaireScreen,
  [Navigation.QuizResultScreen]: () => QuizResultScreen,
};
