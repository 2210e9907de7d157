import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';

export const homeRoutes: ScreenTable = {
  [Navigation.HomeScreen]: () => import('./DashboardScreen').then(m => m.DashboardScreen),
  [Navigation.Feedback]: () => import('./rating/FeedbackScreen').then(m => m.FeedbackScreen),
};
