/*
 * Lists the food of one meal: new items or an invitation first, then what was saved before. Saved
 * food arrives in one of two ways, as plate items that can be edited or, outside edit mode, as the
 * band's meals that are only displayed. All cards get their handlers from the plate and the
 * favourites passed in, so this code keeps no state and just sorts and counts.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {joinWithDelimiter} from '../../core/text';
import {MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {pictureByName} from '../../ui/progress/cardSettings';
import {InlineLoader} from '../../ui/states/InlineLoader';
import {ParaLarge, ParaSmall} from '../../ui/text/text';
import {
  ColorType,
  colors,
  defaultColor,
  defaultSpacing,
  FontWeight,
  Radius,
  SpacingType,
} from '../../ui/theme/theme';
import {MealLogTabEmptyView} from '../favourites/MealLogTabEmptyView';
import type {useFavouriteMealEffect} from '../favourites/useFavouriteMealEffect';
import type {MealBand} from '../foodApi';
import {GradientBackground} from '../GradientBackground';
import type {MealLogItem} from '../mealLogState';
import {MealLogListItem} from './MealLogListItem';
import {PreviousItems} from './PreviousItems';
import type {Plate} from './usePlateEffect';

interface MyLoggedItemsProps {
  band: MealBand;
  plate: Plate;
  favourites: ReturnType<typeof useFavouriteMealEffect>;
  screenName: string;
}

/** What the meal holds: new food on top, and below it what was saved before. */
export function MyLoggedItems({band, plate, favourites, screenName}: MyLoggedItemsProps) {
  const {t} = useTranslation(MEAL_LOG);
  const {items} = plate;
  // Until the plate has loaded, saved food may be missing from it, and the invitation would show
  // for a moment in its place. The return comes after the only hook, so the order of hooks stays
  // the same.
  if (plate.request?.isLoading) return <InlineLoader />;

  const newItems = items.filter(({isSaved}) => !isSaved);
  const savedItems = items.filter(({isSaved}) => isSaved);
  // In edit mode the saved food is already among the plate's items; listing the band's meals too
  // would show it twice.
  const previousItems = plate.isEditMode ? [] : band.meals;
  // Only a meal that was saved before must keep an item. One saved food in edit mode gives 1 + 0 =
  // 1 and a grey trash; one new food beside two read-only meals gives 1 + 2 = 3 and can go. A
  // first food in a meal with nothing saved can go as well, because band.meals is empty.
  const isLast = plate.isComplete && band.meals.length > 0 && items.length + previousItems.length === 1;

  // One builder for new and saved items, so both behave alike. The key is the item's own id, not
  // the food's.
  const cardOf = (item: MealLogItem) => (
    <MealLogListItem
      key={item.id}
      item={item}
      onRemove={() => plate.remove(item)}
      onEdit={plate.edit}
      favoriteItems={favourites.favouriteMeals}
      markAsFavorite={favourites.saveAsFavouriteMeal}
      removeFavorite={favourites.markAsUnFavoriteMeal}
      screenName={joinWithDelimiter([screenName, 'MyLoggedItems'])}
      showGreyTrashIcon={isLast}
    />
  );
  // Heads the saved food in either form, and is left out when there is none.
  const addedTo = (
    <ParaSmall
      weight={FontWeight.SemiBold}
      color={defaultColor(ColorType.Base, 2)}
      text={t('MealLog-Timeband-Label-AddedTo', {timeband: band.name.toUpperCase()})}
      layout={styles.label}
    />
  );

  return (
    <View style={styles.list}>
      {newItems.length ? newItems.map(cardOf) : <Invitation band={band} />}
      {previousItems.length || savedItems.length ? addedTo : null}
      {previousItems.length ? <PreviousItems meals={previousItems} /> : null}
      {savedItems.map(cardOf)}
    </View>
  );
}

/**
 * Chosen by what the band has saved, not by the plate: a meal without saved food gets the picture
 * and a prompt to begin, one with saved food a smaller card asking for more.
 */
function Invitation({band: {name, icon, meals}}: {band: MealBand}) {
  const {t} = useTranslation(MEAL_LOG);
  if (!meals.length) {
    return (
      <MealLogTabEmptyView
        imagePath={pictureByName(AppAssets.images.icons, `${icon}EmptySearch`)}
        heading={t('MealLog-Timeband-Empty-Title', {timeband: name})}
        subHeading={t('MealLog-Timeband-Empty-Desc')}
      />
    );
  }
  return (
    <GradientBackground fromColor={colors.hawkesBlue} toColor={colors.white} style={styles.invitation}>
      <ParaLarge
        weight={FontWeight.ExtraBold}
        text={t('MealLog-Timeband-Card-AddMoreItems-Title')}
        textAlign="center"
      />
      <ParaSmall
        weight={FontWeight.Regular}
        text={t('MealLog-Timeband-Card-AddMoreItems-Desc')}
        textAlign="center"
      />
    </GradientBackground>
  );
}

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  list: {gap: 12, padding: medium},
  label: {marginTop: 4, marginBottom: -8},
  invitation: {
    gap: 4,
    paddingVertical: defaultSpacing(SpacingType.Base),
    paddingHorizontal: defaultSpacing(SpacingType.Large),
    borderRadius: Radius.Medium,
    overflow: 'hidden',
  },
});
