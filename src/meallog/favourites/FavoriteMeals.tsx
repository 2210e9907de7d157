/*
 * Lists the favourite foods, each with a star that removes it and a press that adds it to the
 * meal. A favourite lacks the details needed for adding, so a press fetches them first and hands
 * both to the parent. The list itself comes from the parent and changes only through it; the state
 * here is just which foods are on their way.
 */
import React, {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {AppAssets} from '../../assets/AppAssets';
import {MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {foodApi, type FavouriteMeal, type FoodDetails} from '../foodApi';
import {FoodRow} from '../search/FoodRow';
import {useIsHere} from '../useIsHere';
import {FavouriteStar} from './FavouriteStar';
import {MealLogTabEmptyView} from './MealLogTabEmptyView';

interface FavoriteMealsProps {
  favoriteItems: FavouriteMeal[];
  removeMealItemFromFavorite: (foodId: number) => void;
  addToMyLoggedItems: (details: FoodDetails, favourite: FavouriteMeal) => void;
}

export function FavoriteMeals({
  favoriteItems,
  removeMealItemFromFavorite,
  addToMyLoggedItems,
}: FavoriteMealsProps) {
  const {t} = useTranslation(MEAL_LOG);
  // Called before the empty list returns, since hooks must run in the same order on each render.
  const {addFood, coming} = useAddFoodEffect(addToMyLoggedItems);
  if (!favoriteItems.length) {
    return (
      <View style={styles.nothing}>
        <MealLogTabEmptyView
          imagePath={AppAssets.images.rewards.emptyRewards}
          heading={t('MealLog-Timeband-Favourites-Empty-Title')}
          subHeading={t('MealLog-Timeband-Favourites-Empty-Desc')}
        />
      </View>
    );
  }
  return (
    <View style={styles.list}>
      {favoriteItems.map(favourite => (
        <FoodRow
          key={favourite.id}
          food={favourite}
          name={<ParaMed weight={FontWeight.ExtraBold} text={favourite.name} />}
          icon={
            <FavouriteStar
              isFavourite
              name={favourite.name}
              appAnalyticsId="FavouriteMeals-Remove-Item"
              onPress={() => removeMealItemFromFavorite(favourite.foodId)}
            />
          }
          appAnalyticsId="FavouriteMeals-Items-Card"
          disabled={coming.includes(favourite.id)}
          onPress={() => void addFood(favourite)}
        />
      ))}
    </View>
  );
}

/** Every press adds its food, also while others are on their way. Those that come after this list has gone don't. */
function useAddFoodEffect(add: FavoriteMealsProps['addToMyLoggedItems']) {
  // Read when the answer arrives, not when the row is pressed, because the list may go away in
  // between.
  const isHere = useIsHere();
  /** The favourites whose food is on its way. */
  const [coming, setComing] = useState<FavouriteMeal['id'][]>([]);
  const [addFood] = usePostApiEffect(
    async (favourite: FavouriteMeal) => {
      // Works on the current list, as requests overlap. Pressing food 1 and then food 2 gives [1]
      // and [1, 2]; when the first arrives, [2] remains and only that row stays disabled.
      setComing(ids => [...ids, favourite.id]);
      try {
        const {data: details} = await foodApi.fetchFoodDetailsById(favourite.foodId);
        return {data: {details, favourite}};
      } finally {
        // Runs after a failure too, or the row would stay disabled and the food couldn't be tried
        // again.
        setComing(ids => ids.filter(id => id !== favourite.id));
      }
    },
    {
      didReceiveDataHandler({details, favourite}) {
        if (isHere.current) add(details, favourite);
      },
    },
  );
  return {addFood, coming};
}

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({list: {paddingTop: medium}, nothing: {padding: medium}});
