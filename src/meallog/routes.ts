import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';
import {MealLogScreen} from './diary/MealLogScreen';
import {DailySummaryScreen} from './diary/DailySummaryScreen';
import {SearchAndAddMealScreen} from './band/SearchAndAddMealScreen';
import {PhotoMealLogResultsView} from './photo/PhotoMealLogResultsView';
import {PhotoMealLogResultsViewV2} from './photo/PhotoMealLogResultsViewV2';
import {TakeOrUploadPhotoUnauthorizedScreen} from './photo/TakeOrUploadPhotoUnauthorizedScreen';

export const meallogRoutes: ScreenTable = {
  [Navigation.MealLog]: () => MealLogScreen,
  [Navigation.DailySummaryScreen]: () => DailySummaryScreen,
  [Navigation.SearchAndAddMealScreen]: () => SearchAndAddMealScreen,
  [Navigation.PhotoMealLogResults]: () => PhotoMealLogResultsView,
  [Navigation.PhotoMealLogResultsV2]: () => PhotoMealLogResultsViewV2,
  TakeOrUploadPhotoUnauthorized: () => TakeOrUploadPhotoUnauthorizedScreen,
};
