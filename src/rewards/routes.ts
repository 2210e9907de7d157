import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';

export const rewardsRoutes: ScreenTable = {
  [Navigation.ResultScreen]: () => import('./ResultScreen').then(m => m.ResultScreen),
};
