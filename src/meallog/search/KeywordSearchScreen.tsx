import React from 'react';
import {StyleSheet, View} from 'react-native';
import {MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {FetchHandlerScreen} from '../../ui/states/FetchHandlerScreen';
import {ParaMed} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import {MealSearchBar} from './MealSearchBar';
import {MealSearchResults, MealSearchResultsHeader, type OnFoodChoice} from './MealSearchResults';
import {useFoodSearchEffect, type FoodSearch} from './useFoodSearchEffect';

interface KeywordSearchScreenProps {
  handleSearchResultPress: OnFoodChoice;
  handleCancelPress: () => void;
}

/** A search with all it needs, for a page that scrolls around it. */
export function KeywordSearchScreen({handleSearchResultPress, handleCancelPress}: KeywordSearchScreenProps) {
  const search = useFoodSearchEffect();
  return (
    <View style={styles.panel}>
      <MealSearchBar
        searchText={search.text}
        onSearchTextChange={search.changeText}
        onSearch={search.submit}
        onCancel={handleCancelPress}
        isFocused
        autoFocus
      />
      <Results {...search} onChoice={handleSearchResultPress} />
    </View>
  );
}

type ResultsProps = Pick<FoodSearch, 'results' | 'request'> & {
  onChoice: OnFoodChoice;
};

function Results({results, request, onChoice}: ResultsProps) {
  const {t} = useTranslation(MEAL_LOG);
  const stateView = FetchHandlerScreen({
    fetch: request,
    showErrorIcon: false,
    emptyViewDetails: {
      show: results?.length === 0,
      title: t('MealLog-Timeband-Empty-NoMatchingResults-Title'),
      description: t('MealLog-Timeband-Empty-NoResults-Desc1'),
      screenName: 'SelectFoodDrink-KeywordSearch-NoMatchingResults',
    },
  });
  if (stateView) return stateView;
  if (!results) {
    return (
      <ParaMed
        weight={FontWeight.SemiBold}
        text={t('SelectFoodDrink-KeywordSearch-SearchResultsAppear')}
        textAlign="center"
      />
    );
  }
  return (
    <MealSearchResults
      meals={results}
      onSearchResultPress={onChoice}
      scrollEnabled={false}
      header={<MealSearchResultsHeader message={t('MealLog-Label-ResultsFound', {count: results.length})} />}
    />
  );
}

const styles = StyleSheet.create({panel: {flexGrow: 1}});
