import {useEffect, useEffectEvent, useState} from 'react';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {foodApi, type FoodDetails, type MealBand} from '../foodApi';
import {useMealLog} from '../MealLogContext';
import {savedItem, totalEnergyOf} from '../mealItems';
import {
  addMealLogItem,
  editMealLogItem,
  removeMealLogItem,
  resetMealLogItems,
  type MealLogItem,
} from '../mealLogState';

/**
 * The plate of one meal. Where saved food can be edited it stands on the plate too, and saving replaces the
 * whole meal: until all of it is there, nothing may be saved.
 */
export function usePlateEffect(band: MealBand) {
  const {
    mealLogState: {mealLogs: items},
    dispatch,
  } = useMealLog();
  const isEditMode = useFeatureFlag(featureToggleNames.editMealLogsToggle);
  const [isEdited, setIsEdited] = useState(false);

  // The list outlives this page, whichever way somebody takes out of it.
  useEffect(() => {
    dispatch(resetMealLogItems());
    return () => {
      dispatch(resetMealLogItems());
      setIsEdited(false);
    };
  }, [band, dispatch]);

  const hasSavedFood = isEditMode && band.meals.length > 0;
  const [foods, request] = useGetApiEffect(async () => {
    return hasSavedFood ? foodApi.fetchFoodDetails(band.meals.map(({foodId}) => foodId)) : NOTHING;
  }, hasSavedFood && band.id);
  const addSavedFood = useEffectEvent((details: FoodDetails[]) => {
    if (!hasSavedFood) return;
    band.meals.forEach(log =>
      dispatch(
        addMealLogItem(
          savedItem(
            log,
            details.find(({id}) => id === log.foodId),
          ),
        ),
      ),
    );
  });
  useEffect(() => {
    if (foods) addSavedFood(foods);
  }, [foods]);

  const isComplete = !hasSavedFood || !request.showLoaderWithRetry;
  const markEdited = ({isSaved}: MealLogItem) => isSaved && setIsEdited(true);
  return {
    items,
    isEditMode,
    isEdited,
    isChanged: isEdited || items.some(({isSaved}) => !isSaved),
    isComplete,
    /** Of the saved food. */
    request: hasSavedFood ? request : undefined,
    energy: totalEnergyOf(items) + (isEditMode && isComplete ? 0 : band.totalEnergy),
    add: (item: MealLogItem) => dispatch(addMealLogItem(item)),
    remove(item: MealLogItem) {
      markEdited(item);
      dispatch(removeMealLogItem(item.id));
    },
    edit(item: MealLogItem) {
      markEdited(item);
      dispatch(editMealLogItem(item));
    },
    /** Back to what is saved. */
    discard() {
      setIsEdited(false);
      dispatch(resetMealLogItems());
      request.retry();
    },
  };
}

export type Plate = ReturnType<typeof usePlateEffect>;

const NOTHING: {data: FoodDetails[]} = {data: []};
