/*
 * Has a picked photo recognised and lets the user choose among the foods that were found. The
 * photo arrives as a route parameter and goes to recognise; FetchHandlerScreen then has the first
 * say, and photo and list are drawn only when it returns nothing. Choosing a food, going back and
 * searching by keyword are all left to usePhotoResults.
 */
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {AppAssets} from '../../assets/AppAssets';
import type {ScreenProps} from '../../core/screenProps';
import {MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import type {PickedPhoto} from '../../native/photoPicker';
import {Page} from '../../ui/page/Page';
import {FetchHandlerScreen} from '../../ui/states/FetchHandlerScreen';
import {ColorName} from '../../ui/theme/theme';
import {barColors} from '../barColors';
import {NO_PHOTO, recognise} from './recognise';
import {RecognisedFood} from './RecognisedFood';
import {usePhotoResults} from './usePhotoResults';

/**
 * Adds this route's parameters to the shared interface, which is how ScreenProps can be given the
 * route's name below. It exists for types only.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    PhotoMealLogResultsView: {image: PickedPhoto};
  }
}

/** The photo above, and below it the food that may be on it. A search by keyword happens on the page before. */
export function PhotoMealLogResultsView({route}: ScreenProps<'PhotoMealLogResultsView'>) {
  const {t} = useTranslation(MEAL_LOG);
  // Covers missing params as well as a missing image, so there is a photo object to read `uri`
  // from in either case. A null image would not be replaced, since defaults apply to undefined
  // alone.
  const {image = NO_PHOTO} = route.params ?? {};
  const {addFood, takeAnotherPhoto, searchByKeyword} = usePhotoResults();
  const [recognition, request] = useGetApiEffect(() => recognise(image));
  // FetchHandlerScreen is called as a function because its result is tested with `??`; written as
  // an element it would never be null, and the results would never appear. `show` compares with 0
  // exactly: before an answer the length is undefined, which doesn't count as empty.
  return (
    <Page
      title={t('SelectFoodOrDrink-AppHeader')}
      screenName="PhotoMealLogResultsView"
      route={route}
      onBack={takeAnotherPhoto}
      hasOwnScrolling
      {...barColors}
    >
      {FetchHandlerScreen({
        fetch: request,
        emptyViewDetails: {
          show: recognition?.foodResults.length === 0,
          icon: <Image source={AppAssets.images.event.emptySearch} accessibilityIgnoresInvertColors />,
          title: t('SelectFoodDrink-Empty-NoMatchingResults-Title'),
          description: t('SelectFoodDrink-Empty-NoMatchingResults-Desc'),
          actionText: t('MealLog-CTA-SearchFoodDrinkItem'),
          action: searchByKeyword,
          screenName: 'SelectFoodDrink-NoMatchingResults',
        },
      }) ?? (
        <>
          <Image source={{uri: image.uri}} style={styles.photo} accessibilityIgnoresInvertColors />
          <View style={styles.results}>
            <RecognisedFood
              meals={recognition?.foodResults ?? []}
              onChoice={addFood}
              onKeywordSearch={searchByKeyword}
            />
          </View>
        </>
      )}
    </Page>
  );
}

/**
 * Equal flex values split the height evenly between photo and results.
 */
const styles = StyleSheet.create({
  photo: {flex: 1, resizeMode: 'cover', backgroundColor: ColorName.White},
  results: {flex: 1},
});
