import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';

export const activityRoutes: ScreenTable = {
  [Navigation.HealthDeclaration]: () =>
    import('./health/HealthDeclarationScreen').then(m => m.HealthDeclarationScreen),
  [Navigation.CalorieCalculator]: () =>
    import('./CalorieCalculatorScreen').then(m => m.CalorieCalculatorScreen),
  [Navigation.ActivityChallengeProgress]: () =>
    import('./progress/ActivityChallengeProgressScreen').then(m => m.ActivityChallengeProgressScreen),
  [Navigation.ActivityHistory]: () =>
    import('./history/ActivityHistoryScreen').then(m => m.ActivityHistoryScreen),
  [Navigation.MyPersonalGoalsScreen]: () =>
    import('./goals/MyPersonalGoalsScreen').then(m => m.MyPersonalGoalsScreen),
  [Navigation.WhySetMyGoalsScreen]: () =>
    import('./goals/WhySetMyGoalsScreen').then(m => m.WhySetMyGoalsScreen),
  [Navigation.GAQ]: () => import('./health/ViewGAQScreen').then(m => m.ViewGAQScreen),
};
