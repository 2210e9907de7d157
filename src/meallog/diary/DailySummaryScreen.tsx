/*
 * Draws one day: its date, its total energy and a timeline with a row for each meal band. It all
 * comes from the summary in the route params, so the page shows the day as it was handed over and
 * doesn't follow later changes.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {BIG_DATE, convertToDateString, phoneToday} from '../../core/dates';
import type {ScreenProps} from '../../core/screenProps';
import {MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {Header3, ParaSmall} from '../../ui/text/text';
import {ColorType, defaultColor, FontWeight} from '../../ui/theme/theme';
import {barColors} from '../barColors';
import type {DailyMealSummary} from '../foodApi';
import {kcalText} from '../mealItems';
import {TimeBandTimelineRow} from './TimeBandTimelineRow';

declare module '../../core/screenProps' {
  interface RouteParams {
    DailySummaryScreen: {dashboardSummary: DailyMealSummary};
  }
}

/** One day as the diary has it; asks for nothing itself. */
export function DailySummaryScreen({route}: ScreenProps<'DailySummaryScreen'>) {
  const {t} = useTranslation(MEAL_LOG);
  // Without a summary the page shows today, 0 and no rows. Defaults step in for undefined only,
  // not for null.
  const {date = phoneToday(), totalEnergy = 0, mealBands = []} = route.params?.dashboardSummary ?? {};
  // The line leads on to the next row, so the last row has none: with three bands, indexes 0 and 1
  // get it, and 2 < 2 is false.
  return (
    <Page
      title={t('MealLog-AppHeader')}
      screenName="DailySummaryScreen"
      route={route}
      contentStyle={styles.page}
      {...barColors}
    >
      <View style={styles.day}>
        <ParaSmall
          weight={FontWeight.ExtraBold}
          text={convertToDateString(date, BIG_DATE)}
          textAlign="center"
        />
      </View>
      <Header3
        weight={FontWeight.ExtraBold}
        text={`${kcalText(totalEnergy)} ${t('MealLog-Label-Kcal')}`}
        textAlign="center"
        layout={styles.energy}
      />
      <View style={styles.bands}>
        {mealBands.map((band, index) => (
          <TimeBandTimelineRow key={band.id} timeBand={band} showLine={index < mealBands.length - 1} />
        ))}
      </View>
    </Page>
  );
}

/**
 * The page gives up its padding so that the coloured strip with the date reaches both edges; the
 * bands bring their own at the sides.
 */
const styles = StyleSheet.create({
  page: {padding: 0, gap: 0},
  day: {paddingVertical: 14, backgroundColor: defaultColor(ColorType.LightPrimary, 0)},
  energy: {marginTop: 16, marginBottom: 24},
  bands: {paddingHorizontal: 20},
});
