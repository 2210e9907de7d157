import {Navigation} from '../app/core/routeNames';
import type {ScreenTable} from '../app/core/screenProps';

export const homeRoutes: ScreenTable = {
  [Navigation.HomeScreen]: () => import('./DashboardScreen').then(m => m.DashboardScreen),
};
