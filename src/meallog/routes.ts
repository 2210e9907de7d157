import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';

export const meallogRoutes: ScreenTable = {
  [Navigation.MealLog]: () => import('./diary/MealLogScreen').then(m => m.MealLogScreen),
  [Navigation.DailySummaryScreen]: () => import('./diary/DailySummaryScreen').then(m => m.DailySummaryScreen),
  [Navigation.SearchAndAddMealScreen]: () =>
    import('./band/SearchAndAddMealScreen').then(m => m.SearchAndAddMealScreen),
  [Navigation.PhotoMealLogResults]: () =>
    import('./photo/PhotoMealLogResultsView').then(m => m.PhotoMealLogResultsView),
  [Navigation.PhotoMealLogResultsV2]: () =>
    import('./photo/PhotoMealLogResultsViewV2').then(m => m.PhotoMealLogResultsViewV2),
  TakeOrUploadPhotoUnauthorized: () =>
    import('./photo/TakeOrUploadPhotoUnauthorizedScreen').then(m => m.TakeOrUploadPhotoUnauthorizedScreen),
};
