/*
 * Puts the foods found on a photo into the shared result list, with a lead-in as header and a link
 * to the keyword search as footer. It has no state, and presses go straight to the caller's
 * functions. It serves both a page where the list scrolls by itself and one that scrolls as a
 * whole.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkMedButton} from '../../ui/buttons/buttons';
import {ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import type {FoodSearchResult} from '../foodApi';
import {MealSearchResults, type OnFoodChoice} from '../search/MealSearchResults';

interface RecognisedFoodProps {
  meals: FoodSearchResult[];
  onChoice: OnFoodChoice;
  onKeywordSearch: () => void;
  /**
   * Left out, it is passed on as undefined, and MealSearchResults decides.
   */
  scrollEnabled?: boolean;
}

/** What may be on the photo, and the way on when it isn't. */
export function RecognisedFood({meals, onChoice, onKeywordSearch, scrollEnabled}: RecognisedFoodProps) {
  const {t} = useTranslation(MEAL_LOG);
  // photoResults is on whatever the caller passes, as this list is for photos alone.
  return (
    <MealSearchResults
      meals={meals}
      onSearchResultPress={onChoice}
      photoResults
      scrollEnabled={scrollEnabled}
      header={
        <ParaMed weight={FontWeight.SemiBold} text={t('SelectFoodOrDrink-Desc')} layout={styles.header} />
      }
      footer={
        <View style={styles.footer}>
          <ParaMed
            weight={FontWeight.SemiBold}
            text={t('SelectFoodOrDrink-Label-CannotFindResult')}
            textAlign="center"
          />
          <LinkMedButton
            text={t('MealLog-CTA-TryKeywordSearch')}
            appAnalyticsId="PhotoMealLog-TryKeywordSearch"
            onPress={onKeywordSearch}
          />
        </View>
      }
    />
  );
}

const medium = defaultSpacing(SpacingType.Medium);

/**
 * The footer's paddingBottom overrides its general padding at the bottom only; the other three
 * sides stay at medium.
 */
const styles = StyleSheet.create({
  header: {margin: medium},
  // Ends above an iPhone's home line.
  footer: {
    alignItems: 'center',
    gap: medium,
    padding: medium,
    paddingBottom: defaultSpacing(SpacingType.Largest),
  },
});
