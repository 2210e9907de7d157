import {Navigation} from '../app/core/routeNames';
import type {ScreenTable} from '../app/core/screenProps';

export const rewardsRoutes: ScreenTable = {
  [Navigation.ResultScreen]: () => import('./ResultScreen').then(m => m.ResultScreen),
};
