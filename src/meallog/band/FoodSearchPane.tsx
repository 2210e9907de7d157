/*
 * Shows the outcome of a food search by turning the search state into props for MealSearchResults:
 * the list, the request state, a header with the count and the texts for an empty result. Missing
 * results and an empty list differ here: undefined brings neither header nor empty view, [] brings
 * the empty view.
 */
import React from 'react';
import {Image} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {MealSearchResults, MealSearchResultsHeader, type OnFoodChoice} from '../search/MealSearchResults';
import type {FoodSearch} from '../search/useFoodSearchEffect';

interface FoodSearchPaneProps {
  search: FoodSearch;
  onChoice: OnFoodChoice;
}

/** What a search has found, in place of the plate. */
export function FoodSearchPane({
  search: {searchedText = '', results, request},
  onChoice,
}: FoodSearchPaneProps) {
  const {t} = useTranslation(MEAL_LOG);
  // Trimmed, so a field with only spaces counts as no search: '  ' gets the general title, 'xyz'
  // the one about no matches.
  const [title, description] = searchedText.trim()
    ? (['MealLog-Timeband-Empty-NoMatchingResults-Title', 'MealLog-Timeband-Empty-NoResults-Desc1'] as const)
    : (['MealLog-Timeband-Empty-NoResults-Title', 'MealLog-Timeband-Empty-NoResults-Desc2'] as const);
  return (
    <MealSearchResults
      meals={results}
      requestState={request}
      onSearchResultPress={onChoice}
      header={
        results?.length ? (
          <MealSearchResultsHeader message={t('MealLog-Label-ResultsFound', {count: results.length})} />
        ) : undefined
      }
      emptyViewDetails={{
        show: results?.length === 0,
        icon: <Image source={AppAssets.images.event.emptySearch} accessibilityIgnoresInvertColors />,
        title: t(title),
        description: t(description),
        screenName: 'MealLog-SearchAndAddMealNoResults',
      }}
    />
  );
}
