import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';

export const rewardsRoutes: ScreenTable = {
  [Navigation.ResultScreen]: () => import('../ui/page/ResultScreen').then(m => m.ResultScreen),
};
