import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';
import {HealthDeclarationScreen} from './health/HealthDeclarationScreen';
import {CalorieCalculatorScreen} from './CalorieCalculatorScreen';
import {ActivityChallengeProgressScreen} from './progress/ActivityChallengeProgressScreen';
import {ActivityHistoryScreen} from './history/ActivityHistoryScreen';
import {MyPersonalGoalsScreen} from './goals/MyPersonalGoalsScreen';
import {WhySetMyGoalsScreen} from './goals/WhySetMyGoalsScreen';
import {ViewGAQScreen} from './health/ViewGAQScreen';

export const activityRoutes: ScreenTable = {
  [Navigation.HealthDeclaration]: () => HealthDeclarationScreen,
  [Navigation.CalorieCalculator]: () => CalorieCalculatorScreen,
  [Navigation.ActivityChallengeProgress]: () => ActivityChallengeProgressScreen,
  [Navigation.ActivityHistory]: () => ActivityHistoryScreen,
  [Navigation.MyPersonalGoalsScreen]: () => MyPersonalGoalsScreen,
  [Navigation.WhySetMyGoalsScreen]: () => WhySetMyGoalsScreen,
  [Navigation.GAQ]: () => ViewGAQScreen,
};
