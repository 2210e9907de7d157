/*
 * Ties the favourites on screen to the back end. Saving and removing go to the API first, and the
 * list changes only when the answer's handler dispatches to the reducer, not on the press. A list
 * fetched elsewhere comes in through initFavouriteMeals; until then both the limit and the search
 * for a favourite to remove work on an empty list.
 */
import {useCallback, useReducer} from 'react';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {announce} from '../../native/announce';
import {BannerNotification} from '../../ui/overlays/banners';
import {foodApi, type FavouriteMeal} from '../foodApi';
import {MAX_FAVOURITE_COUNT} from '../limits';
import type {MealLogItem} from '../mealLogState';
import {
  addFavoriteItem,
  exceedsMaxFavouriteCount,
  favoriteReducer,
  initFavoriteItem,
  initialFavoriteState,
  removeFavoriteItem,
} from './favouriteState';

/** The favourites of one visit. The back end keeps the lasting list. */
export function useFavouriteMealEffect() {
  const {t} = useTranslation(MEAL_LOG);
  const [{favorites}, dispatch] = useReducer(favoriteReducer, initialFavoriteState);

  const [save] = usePostApiEffect(foodApi.saveMealAsFavorite, {
    showsLoader: true,
    // Picks the fields by name, so that anything else in the answer stays out of the state.
    didReceiveDataHandler: ({id, foodId, name, category, portion, energy, defaultNoOfServing}) =>
      dispatch(addFavoriteItem({id, foodId, name, category, portion, energy, defaultNoOfServing})),
  });
  const [remove] = usePostApiEffect(
    async ({id, name}: FavouriteMeal) => {
      // This resolves to the bare id, but the announcement needs the name too, so the result is
      // put together from the favourite. If the call throws, nothing is returned and the row
      // stays.
      await foodApi.unFavoriteMeal(id);
      return {data: {id, name}};
    },
    {
      showsLoader: true,
      didReceiveDataHandler({id, name}) {
        dispatch(removeFavoriteItem(id));
        // Only a star tells it to the eye, or a row less.
        announce(`${name} removed from favourites`);
      },
    },
  );

  // Without dependencies it stays the same function between renders, so an effect may list it
  // without running again. Null and undefined change nothing, whereas an empty array clears the
  // list.
  const initFavouriteMeals = useCallback((favourites: FavouriteMeal[] | null | undefined) => {
    if (favourites) dispatch(initFavoriteItem(favourites));
  }, []);
  const saveAsFavouriteMeal = ({mealId}: MealLogItem) => {
    if (!exceedsMaxFavouriteCount(favorites)) return void save(mealId);
    const full = t('MealLog-Banner-MaxFavouritesReached-Line1', {maxCount: MAX_FAVOURITE_COUNT});
    BannerNotification.info(`${full}\n${t('MealLog-Banner-MaxFavouritesReached-Line2')}`);
  };
  // Takes the food's id, but deleting needs the favourite's own, hence the search. A food that
  // isn't in the list sends no request.
  const markAsUnFavoriteMeal = (foodId: number) => {
    const favourite = favorites.find(meal => meal.foodId === foodId);
    if (favourite) void remove(favourite);
  };
  return {favouriteMeals: favorites, initFavouriteMeals, saveAsFavouriteMeal, markAsUnFavoriteMeal};
}
