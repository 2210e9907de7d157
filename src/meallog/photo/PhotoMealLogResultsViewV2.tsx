/*
 * Shows the photo with either the recognised foods or a keyword search below it, on one scrolling
 * page. The page owns the recognition: PhotoSearchScreen fetches it and hands it up, and its id
 * goes on to usePhotoResults, so it outlasts the switch to keywords. Cancelling the keyword search
 * mounts PhotoSearchScreen again, which asks once more.
 */
import React, {useEffect, useRef, useState} from 'react';
import {Image, StyleSheet, useWindowDimensions, View, type ScrollView} from 'react-native';
import type {ScreenProps} from '../../core/screenProps';
import {MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import type {PickedPhoto} from '../../native/photoPicker';
import {Page} from '../../ui/page/Page';
import {HEADER_HEIGHT, STATUS_BAR_HEIGHT} from '../../ui/theme/deviceMetrics';
import {ColorName} from '../../ui/theme/theme';
import {barColors} from '../barColors';
import type {FoodRecognitionResult} from '../foodApi';
import {KeywordSearchScreen} from '../search/KeywordSearchScreen';
import {PhotoSearchScreen} from './PhotoSearchScreen';
import {NO_PHOTO} from './recognise';
import {usePhotoResults} from './usePhotoResults';

declare module '../../core/screenProps' {
  interface RouteParams {
    PhotoMealLogResultsViewV2: {image: PickedPhoto};
  }
}

/**
 * Lets the results be read without a check before the first answer.
 */
const nothingYet: FoodRecognitionResult = {foodResults: [], foodRecognitionDetailsId: ''};

/** As the first version, but a search by keyword stays here, and every food is saved with its photo's id. */
export function PhotoMealLogResultsViewV2({route}: ScreenProps<'PhotoMealLogResultsViewV2'>) {
  const {t} = useTranslation(MEAL_LOG);
  const {image = NO_PHOTO} = route.params ?? {};
  const [isByKeyword, setIsByKeyword] = useState(false);
  const [recognition, setRecognition] = useState(nothingYet);
  // Gets the new id on the render that follows setRecognition. Both kinds of search share this
  // addFood, so a food found by keyword goes with the photo's id too.
  const {addFood, takeAnotherPhoto} = usePhotoResults(recognition.foodRecognitionDetailsId);
  // What the window leaves below status bar and header. If that is 700, the photo takes 350;
  // turning the device works both out again.
  const room = useWindowDimensions().height - STATUS_BAR_HEIGHT - HEADER_HEIGHT;
  const height = room / 2;
  const scroller = useRef<ScrollView>(null);
  // Scrolling by the photo's height brings the search to the top. That is possible because the
  // search is at least `room` high: with 350 of photo and 700 of search, a view of 700 can scroll
  // by just 350.
  useEffect(() => {
    // The keyboard covers the lower half, where the results would be.
    if (isByKeyword) scroller.current?.scrollTo({y: height});
  }, [isByKeyword, height]);
  return (
    <Page
      title={t('SelectFoodOrDrink-AppHeader')}
      screenName="PhotoMealLogResultsViewV2"
      route={route}
      onBack={takeAnotherPhoto}
      scrollRef={scroller}
      contentStyle={styles.page}
      {...barColors}
    >
      <Image source={{uri: image.uri}} style={[styles.photo, {height}]} accessibilityIgnoresInvertColors />
      {isByKeyword ? (
        <View style={{minHeight: room}}>
          <KeywordSearchScreen
            handleSearchResultPress={addFood}
            handleCancelPress={() => setIsByKeyword(false)}
          />
        </View>
      ) : (
        <PhotoSearchScreen
          image={image}
          foodRecognitionResult={recognition}
          setFoodRecognitionResult={setRecognition}
          handleSearchResultPress={addFood}
          keywordSearchClicked={setIsByKeyword}
        />
      )}
    </Page>
  );
}

/**
 * Padding or a gap here would push the search further down than the photo's height, and the
 * scrolling above would stop short of it.
 */
const styles = StyleSheet.create({
  page: {padding: 0, gap: 0},
  photo: {width: '100%', resizeMode: 'cover', backgroundColor: ColorName.White},
});
