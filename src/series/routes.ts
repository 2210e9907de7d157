import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';

export const seriesRoutes: ScreenTable = {
  [Navigation.SeriesDashboardScreen]: () =>
    import('./dashboard/SeriesDashboardScreen').then(m => m.SeriesDashboardScreen),
  [Navigation.SeriesDeepLinkHandlerScreen]: () =>
    import('./dashboard/SeriesDeepLinkHandlerScreen').then(m => m.SeriesDeepLinkHandlerScreen),
  [Navigation.WorkoutDetailsScreen]: () =>
    import('./workout/WorkoutDetailsScreen').then(m => m.WorkoutDetailsScreen),
  [Navigation.SafetyDisclaimerScreen]: () =>
    import('./workout/SafetyDisclaimerScreen').then(m => m.SafetyDisclaimerScreen),
  [Navigation.WorkoutScreen]: () => import('./workout/WorkoutScreen').then(m => m.WorkoutScreen),
  [Navigation.WorkoutCompletionScreen]: () =>
    import('./workout/WorkoutCompletionScreen').then(m => m.WorkoutCompletionScreen),
  [Navigation.WorkoutFeedbackScreen]: () =>
    import('./workout/WorkoutFeedbackScreen').then(m => m.WorkoutFeedbackScreen),
  [Navigation.WorkoutFeedbackAcknowledgementScreen]: () =>
    import('./workout/WorkoutFeedbackAcknowledgementScreen').then(
      m => m.WorkoutFeedbackAcknowledgementScreen,
    ),
  [Navigation.QuizQuestionnaireScreen]: () =>
    import('./quiz/QuizQuestionnaireScreen').then(m => m.QuizQuestionnaireScreen),
  [Navigation.QuizResultScreen]: () => import('./quiz/QuizResultScreen').then(m => m.QuizResultScreen),
};
