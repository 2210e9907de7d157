/*
 * Draws one meal as a step of a vertical timeline: a dot on a track at the left, and beside it the
 * times, the name and the logged foods with their energy. Whether anything was logged sets the
 * look of both sides, so an empty meal has a grey dot, paler text and no white box. The rows know
 * nothing of each other; the parent says through `showLine` whether another follows.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ParaMed} from '../../ui/text/text';
import {ColorName, FontWeight} from '../../ui/theme/theme';
import type {MealBand} from '../foodApi';
import {energyOfLog, kcalText} from '../mealItems';

interface TimeBandTimelineRowProps {
  /** To the band below. */
  showLine: boolean;
  timeBand: MealBand;
}

/**
 * The line comes before the dot, so that the dot is painted over it where the two meet.
 */
export const TimeBandTimelineRow = ({showLine, timeBand}: TimeBandTimelineRowProps) => (
  <View style={styles.row}>
    <View style={styles.track}>
      {showLine ? <View style={styles.line} /> : null}
      <View style={[styles.dot, timeBand.meals.length > 0 && styles.filledDot]} />
    </View>
    <BandDetail {...timeBand} />
  </View>
);

/**
 * Gets the band's fields spread as props. Without meals only the heading is left, as both the rule
 * and the list depend on them.
 */
function BandDetail({timeInterval, name, meals}: MealBand) {
  const {t} = useTranslation(MEAL_LOG);
  const color = meals.length ? ColorName.Black : ColorName.LinenDark;
  return (
    <View style={[styles.detail, meals.length > 0 && styles.filledDetail]}>
      <View style={styles.heading}>
        <ParaMed weight={FontWeight.ExtraBold} color={color} text={timeInterval} />
        <View style={[styles.separator, {backgroundColor: color}]} />
        <ParaMed
          weight={FontWeight.SemiBold}
          color={color}
          text={name}
          numberOfLines={1}
          layout={styles.name}
        />
      </View>
      {meals.length ? <View style={styles.rule} /> : null}
      {meals.map(meal => (
        <View key={meal.id} style={styles.meal}>
          <ParaMed
            weight={FontWeight.SemiBold}
            color={ColorName.Black}
            text={meal.name}
            layout={styles.mealName}
          />
          <ParaMed
            weight={FontWeight.SemiBold}
            color={ColorName.Black}
            text={`${kcalText(energyOfLog(meal))} ${t('MealLog-Label-Kcal')}`}
            textAlign="right"
          />
        </View>
      ))}
    </View>
  );
}

/**
 * Shared by the dot and the line, which is how neighbouring rows join up. In a row 100 high the
 * line runs from 20 to 120, since `bottom: -TOP` takes it 20 beyond the row, and 120 is where the
 * next row's dot begins. Changing the margin of the dot alone would leave a gap or an overlap.
 */
const TOP = 20;
/**
 * Width of the track as well as size of the dot, so the texts of all rows start at the same
 * distance.
 */
const DOT = 12;

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 8},
  track: {width: DOT, alignItems: 'center'},
  line: {
    position: 'absolute',
    top: TOP,
    bottom: -TOP,
    width: 2,
    backgroundColor: ColorName.Grey,
    opacity: 0.6,
  },
  dot: {width: DOT, height: DOT, marginTop: TOP, borderRadius: DOT / 2, backgroundColor: ColorName.Grey},
  filledDot: {backgroundColor: ColorName.CuriousBlue},
  detail: {flex: 1, marginBottom: 24, padding: 12},
  filledDetail: {backgroundColor: ColorName.White, borderRadius: 4},
  // In a large font the name goes below the times.
  heading: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center'},
  separator: {width: 2, height: 2, marginHorizontal: 5},
  name: {flexShrink: 1},
  rule: {height: 1, marginVertical: 8, backgroundColor: ColorName.Grey},
  meal: {flexDirection: 'row', marginBottom: 9},
  mealName: {flex: 1, marginRight: 12},
});
