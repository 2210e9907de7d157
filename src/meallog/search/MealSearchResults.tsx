import React, {useEffect, useEffectEvent, useState, type ReactElement} from 'react';
import {StyleSheet} from 'react-native';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {Announced} from '../../ui/states/Announced';
import {FetchHandlerScreen} from '../../ui/states/FetchHandlerScreen';
import type {ApiFetchState} from '../../ui/states/fetchState';
import type {EmptyViewDetails} from '../../ui/states/EmptyView';
import {RefreshableFlatList} from '../../ui/states/RefreshableLists';
import {ParaMed, ParaSmall} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {foodApi, type FoodDetails, type FoodSearchResult} from '../foodApi';
import {FoodRow} from './FoodRow';

export type OnFoodChoice = (result: FoodSearchResult, details: FoodDetails) => void;

interface MealSearchResultsProps {
  meals: FoodSearchResult[] | null;
  /** Of the request that found them. */
  requestState?: ApiFetchState;
  emptyViewDetails?: EmptyViewDetails;
  onSearchResultPress: OnFoodChoice;
  header?: ReactElement;
  footer?: ReactElement;
  /** Found on a photo: their names hold no marks. */
  photoResults?: boolean;
  /** Off where the page around it scrolls. */
  scrollEnabled?: boolean;
}

/** A press fetches the food's details first. They come to nothing when the list has gone meanwhile. */
export function MealSearchResults({
  meals,
  requestState,
  emptyViewDetails,
  onSearchResultPress,
  header,
  footer,
  photoResults = false,
  scrollEnabled = true,
}: MealSearchResultsProps) {
  const [chosen, setChosen] = useState<FoodSearchResult>();
  const [details, detailsRequest] = useGetApiEffect(
    () => foodApi.fetchFoodDetailsById(chosen!.id),
    chosen?.id,
    {autoFetch: !!chosen},
  );
  const handOver = useEffectEvent((food: FoodDetails) => chosen && onSearchResultPress(chosen, food));
  useEffect(() => {
    if (details) handOver(details);
  }, [details]);

  const stateOfDetails = FetchHandlerScreen({fetch: detailsRequest});
  if (stateOfDetails) return stateOfDetails;
  return (
    <RefreshableFlatList
      data={meals}
      apiEffect={requestState}
      emptyViewDetails={emptyViewDetails}
      scrollEnabled={scrollEnabled}
      keyboardShouldPersistTaps="handled"
      keyExtractor={({id}) => String(id)}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      renderItem={({item}) => (
        <FoodRow
          food={item}
          name={<FoundName name={item.displayName} isPlain={photoResults} />}
          appAnalyticsId="SearchAndAddMealScreen-MealSearchResults-Card"
          onPress={() => setChosen(item)}
        />
      )}
    />
  );
}

const MARKED = /<b>(.*?)<\/b>/;

function FoundName({name, isPlain}: {name: string; isPlain: boolean}) {
  if (isPlain) return <ParaMed weight={FontWeight.ExtraBold} text={name} />;
  return (
    <ParaMed weight={FontWeight.SemiBold}>
      {/* Every second part stood between marks. */}
      {name
        .split(MARKED)
        .map((part, index) =>
          index % 2 ? <ParaMed key={index} weight={FontWeight.ExtraBold} text={part} /> : part,
        )}
    </ParaMed>
  );
}

export const MealSearchResultsHeader = ({message}: {message: string}) => (
  <Announced isNews message={message} style={styles.header}>
    <ParaSmall weight={FontWeight.SemiBold} color={defaultColor(ColorType.Base, 2)} text={message} />
  </Announced>
);

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({header: {marginHorizontal: medium, marginBottom: medium}});
