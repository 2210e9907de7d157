/*
 * Shows the plate and the favourites of one meal as two tabs over a shared scroll view. Both panes
 * stay mounted and the inactive one is only hidden, so switching tabs loses no state. The
 * favourites are loaded here and handed to a hook whose list feeds the tab's count, the favourites
 * pane and the stars on the plate. A favourite that is chosen becomes a new item through
 * plate.add.
 */
import React, {useEffect, useRef} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {EmptyViewType} from '../../ui/states/EmptyView';
import {ErrorPage} from '../../ui/states/ErrorView';
import {FetchHandlerScreen} from '../../ui/states/FetchHandlerScreen';
import {PageTab} from '../../ui/tabs/PageTab';
import {FavoriteMeals} from '../favourites/FavoriteMeals';
import {useFavouriteMealEffect} from '../favourites/useFavouriteMealEffect';
import {foodApi, type MealBand} from '../foodApi';
import {MAX_FAVOURITE_COUNT} from '../limits';
import {newItem} from '../mealItems';
import {MyLoggedItems} from './MyLoggedItems';
import type {Plate} from './usePlateEffect';

/**
 * The values double as the tab values of PageTab, which is why onSelected can cast its string back
 * to this type.
 */
export enum MealTab {
  LoggedItems = 'my-logged-items',
  Favourites = 'my-favourites',
}

interface MealTabsProps {
  band: MealBand;
  plate: Plate;
  tab: MealTab;
  onTab: (tab: MealTab) => void;
  /** While a search takes their place. They stay, and so does what is on its way to them. */
  isHidden: boolean;
}

export function MealTabs({band, plate, tab, onTab, isHidden}: MealTabsProps) {
  const {t} = useTranslation(MEAL_LOG);
  // This request decides what the favourites pane shows, and also whether an error of the plate
  // appears there: if both failed, the favourites tab shows its own error only.
  const [loaded, request] = useGetApiEffect(foodApi.retrieveFavoriteMeal);
  const favourites = useFavouriteMealEffect();
  const {favouriteMeals, initFavouriteMeals} = favourites;
  // The hook's list is the one on display, not the loaded one, because stars pressed later change
  // it without a new load.
  useEffect(() => initFavouriteMeals(loaded), [loaded, initFavouriteMeals]);

  const scroller = useRef<ScrollView>(null);
  // An empty plate shows no number at all, while three items give '(3)'.
  const count = plate.items.length ? `(${plate.items.length})` : '';
  // Hides by style and doesn't unmount, so a favourite still being fetched keeps its place when
  // the other tab opens.
  const paneOf = (pane: MealTab) => (pane === tab ? styles.pane : styles.hidden);
  return (
    <View style={isHidden ? styles.hidden : styles.tabs}>
      <PageTab
        items={[
          {
            value: MealTab.LoggedItems,
            label: `${t('MealLog-Timeband-SubtabLabel-MyLoggedItems')} ${count}`,
            isTold: true,
          },
          {
            value: MealTab.Favourites,
            label: `${t('MealLog-Timeband-SubtabLabel-MyFavourites')} (${favouriteMeals.length}/${MAX_FAVOURITE_COUNT})`,
          },
        ]}
        selectedValue={tab}
        onSelected={value => {
          onTab(value as MealTab);
          // The two panes share one scroller; without this, a short pane could open at the depth
          // to which the long one was scrolled.
          scroller.current?.scrollTo({y: 0, animated: true});
        }}
        appAnalyticsId="SearchAndAddMealScreen"
      />
      <ScrollView ref={scroller} contentContainerStyle={styles.pane} keyboardShouldPersistTaps="handled">
        {/* It is why nothing can be saved. One error on a tab is enough. */}
        {plate.request?.isError && (tab === MealTab.LoggedItems || !request.isError) ? (
          <ErrorPage fetch={plate.request} type={EmptyViewType.SECTION} screenName="SearchAndAddMealScreen" />
        ) : null}
        <View style={paneOf(MealTab.LoggedItems)}>
          <MyLoggedItems
            band={band}
            plate={plate}
            favourites={favourites}
            screenName="SearchAndAddMealScreen"
          />
        </View>
        <View style={paneOf(MealTab.Favourites)}>
          {FetchHandlerScreen({fetch: request}) ?? (
            <FavoriteMeals
              // Food that was chosen for one meal doesn't land in the next.
              key={band.id}
              favoriteItems={favouriteMeals}
              removeMealItemFromFavorite={favourites.markAsUnFavoriteMeal}
              addToMyLoggedItems={(details, favourite) => plate.add(newItem(details, favourite))}
            />
          )}
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: {flex: 1},
  pane: {flexGrow: 1},
  hidden: {display: 'none'},
});
