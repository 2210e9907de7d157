/*
 * Puts the diary together: the date switcher, the calorie card and one card for each meal of the
 * chosen day. Which day is shown and what is known of it lives in `useDailyMealLogEffect`; this
 * code turns its answers into views and its presses into navigation. A press on a meal passes
 * through `openBand`, which may fetch first, and only then reaches the screen where food is added.
 * That screen gets its data through the route parameters.
 */
import React from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation, type ScreenProps} from '../../core/screenProps';
import {MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {FetchHandlerScreen} from '../../ui/states/FetchHandlerScreen';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {useHomeLineHeight} from '../../ui/theme/useSystemButtonsHeight';
import {barColors} from '../barColors';
import {CalorieCard} from './CalorieCard';
import {dayAfter, isEditable} from './diaryDays';
import {MealBandCard} from './MealBandCard';
import {MealBandListHeader} from './MealBandListHeader';
import {MealLogDateSwitcher} from './MealLogDateSwitcher';
import {useDailyMealLogEffect} from './useDailyMealLogEffect';

/**
 * Merges this route into the shared list of parameters, which is what lets
 * `ScreenProps<'MealLogScreen'>` know about `refresh`.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    MealLogScreen: {
      /** Set by a save. It stays, so that every later return looks for news. */
      refresh?: boolean;
    };
  }
}

const SCREEN_NAME = 'MealLogScreen';

export function MealLogScreen({route}: ScreenProps<'MealLogScreen'>) {
  const {t} = useTranslation(MEAL_LOG);
  return (
    <Page
      title={t('MealLog-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      hasOwnScrolling
      {...barColors}
    >
      <DailyMealLogView isSaved={route.params?.refresh === true} />
    </Page>
  );
}

/**
 * Stands inside the page, so the title and frame remain while the diary itself is replaced by a
 * loading or error view.
 */
function DailyMealLogView({isSaved}: {isSaved: boolean}) {
  const navigation = useScreenNavigation();
  const homeLine = useHomeLineHeight();
  const {day, showDay, summary, openBand, request} = useDailyMealLogEffect({
    isSaved,
    // Takes the record and band it is given, not `summary`: after a save they may come from a
    // newer fetch than the one on the screen, and the next save replaces the whole meal.
    onBandOpen: ({date, mealBands}, band) =>
      navigation.navigate(Navigation.SearchAndAddMealScreen, {
        mealBandName: band.name,
        mealBandTimeInterval: band.timeInterval,
        mealBandId: band.id,
        mealBandDate: date,
        mealBandIcon: band.icon,
        mealBandLoggedItems: band.meals,
        totalEnergyIntake: band.totalEnergy,
        mealBands,
      }),
  });
  // Called as a function because its result is tested. As an element it would always be truthy,
  // and the diary would never be reached.
  const stateView = FetchHandlerScreen({fetch: request});
  if (stateView) return stateView;

  return (
    <>
      <MealLogDateSwitcher
        selectedDate={day}
        screenName={SCREEN_NAME}
        getSummaryForPreviousDate={() => showDay(dayAfter(day, -1))}
        getSummaryForNextDate={() => showDay(dayAfter(day))}
      />
      <ScrollView contentContainerStyle={[styles.content, {paddingBottom: medium + homeLine}]}>
        <CalorieCard data={summary} screenName={SCREEN_NAME} />
        <MealBandListHeader screenName={SCREEN_NAME} />
        {summary.mealBands.map(band => (
          <MealBandCard
            key={band.id}
            band={band}
            isEditable={isEditable(day)}
            onPress={() => openBand(band)}
          />
        ))}
      </ScrollView>
    </>
  );
}

/**
 * Has to stand before the styles, which read it as the module loads. The component above reads it
 * only when it renders.
 */
const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({content: {padding: medium, gap: medium}});
