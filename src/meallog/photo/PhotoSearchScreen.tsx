/*
 * Has the photo recognised and shows the outcome, or the state view that FetchHandlerScreen
 * returns instead. The answer takes a detour: an effect hands it to the parent, and the list is
 * drawn from what comes back as a prop. The local copy only decides whether the result is empty.
 */
import React, {useEffect} from 'react';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import type {PickedPhoto} from '../../native/photoPicker';
import {FetchHandlerScreen} from '../../ui/states/FetchHandlerScreen';
import type {FoodRecognitionResult} from '../foodApi';
import type {OnFoodChoice} from '../search/MealSearchResults';
import {RecognisedFood} from './RecognisedFood';
import {recognise} from './recognise';

interface PhotoSearchScreenProps {
  image: PickedPhoto;
  handleSearchResultPress: OnFoodChoice;
  keywordSearchClicked: (isOn: boolean) => void;
  /** Kept by the page: a food found by keyword also belongs to it. */
  foodRecognitionResult: FoodRecognitionResult;
  /**
   * The effect below depends on it, so it should stay the same function between renders, as a
   * state setter does. A new one each time would hand over the same result again.
   */
  setFoodRecognitionResult: (result: FoodRecognitionResult) => void;
}

/** Asks anew each time it is shown. */
export function PhotoSearchScreen({
  image,
  handleSearchResultPress,
  keywordSearchClicked,
  foodRecognitionResult,
  setFoodRecognitionResult,
}: PhotoSearchScreenProps) {
  const {t} = useTranslation(MEAL_LOG);
  const [recognition, request] = useGetApiEffect(() => recognise(image));
  // Nothing is handed up before there is an answer, so an earlier result isn't wiped while a new
  // one is awaited.
  useEffect(() => {
    if (recognition) setFoodRecognitionResult(recognition);
  }, [recognition, setFoodRecognitionResult]);

  const searchByKeyword = () => keywordSearchClicked(true);
  const stateView = FetchHandlerScreen({
    fetch: request,
    showErrorIcon: false,
    emptyViewDetails: {
      show: recognition?.foodResults.length === 0,
      title: t('SelectFoodDrink-Empty-NoMatchingResults-Title'),
      description: t('SelectFoodDrink-Empty-NoMatchingResults-Desc-V2'),
      actionText: t('MealLog-CTA-TryKeywordSearch'),
      action: searchByKeyword,
      screenName: 'SelectFoodDrink-NoMatchingResults',
    },
  });
  // The list's own scrolling is off because the page around it scrolls.
  return (
    stateView ?? (
      <RecognisedFood
        meals={foodRecognitionResult.foodResults}
        onChoice={handleSearchResultPress}
        onKeywordSearch={searchByKeyword}
        scrollEnabled={false}
      />
    )
  );
}
