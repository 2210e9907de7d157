import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {useMealLog} from '../MealLogContext';
import {newItem} from '../mealItems';
import {addMealLogItem} from '../mealLogState';
import type {OnFoodChoice} from '../search/MealSearchResults';

/** The ways from a photo's page back to the plate. */
export function usePhotoResults(foodRecognitionDetailsId?: string) {
  const navigation = useScreenNavigation();
  const {dispatch} = useMealLog();
  // Both are always told: the page below still has those that it was opened with.
  const goToPlate = (next: {showModal?: boolean; autoFocusSearchBar?: boolean} = {}) =>
    navigation.navigate(Navigation.SearchAndAddMealScreen, {
      showModal: false,
      autoFocusSearchBar: false,
      ...next,
    });
  const addFood: OnFoodChoice = (result, details) => {
    dispatch(addMealLogItem(newItem(details, result, foodRecognitionDetailsId)));
    goToPlate();
  };
  return {
    addFood,
    takeAnotherPhoto: () => goToPlate({showModal: true}),
    searchByKeyword: () => goToPlate({autoFocusSearchBar: true}),
  };
}
