/*
 * Shows the chosen day between two arrows that step to the day before and the day after. The date
 * comes in as a prop and the arrows only call back, so the parent must pass the new day for
 * anything to change here. Each arrow is disabled at its end of the diary.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import Svg, {Path} from 'react-native-svg';
import {BIG_DATE, convertToDateString} from '../../core/dates';
import {joinWithDelimiter} from '../../core/text';
import {SymbolButton} from '../../ui/buttons/buttons';
import {Announced} from '../../ui/states/Announced';
import {ParaSmall} from '../../ui/text/text';
import {
  ColorName,
  ColorType,
  defaultColor,
  defaultSpacing,
  FontWeight,
  SpacingType,
} from '../../ui/theme/theme';
import {hasDayAfter, hasDayBefore} from './diaryDays';

interface MealLogDateSwitcherProps {
  /** "2026-12-23". */
  selectedDate: string;
  screenName: string;
  /**
   * Neither callback is given a date: the parent counts from the day it has passed in.
   */
  getSummaryForPreviousDate: () => void;
  getSummaryForNextDate: () => void;
}

/**
 * With today at 2026-12-23 the back arrow works until 2026-11-23, which is 30 days ago, and the
 * forward arrow stops at today.
 */
export const MealLogDateSwitcher = ({
  selectedDate,
  screenName,
  getSummaryForPreviousDate,
  getSummaryForNextDate,
}: MealLogDateSwitcherProps) => (
  <View style={styles.row}>
    <SymbolButton
      accessibilityText="Previous day"
      appAnalyticsId={joinWithDelimiter([screenName, 'PreviousDayButton'])}
      disabled={!hasDayBefore(selectedDate)}
      onPress={getSummaryForPreviousDate}
    >
      <Chevron d="M7 1 1 7l6 6" />
    </SymbolButton>
    <Announced message={convertToDateString(selectedDate, BIG_DATE)}>
      <ParaSmall weight={FontWeight.ExtraBold} text={convertToDateString(selectedDate, BIG_DATE)} />
    </Announced>
    <SymbolButton
      accessibilityText="Next day"
      appAnalyticsId={joinWithDelimiter([screenName, 'NextDayButton'])}
      disabled={!hasDayAfter(selectedDate)}
      onPress={getSummaryForNextDate}
    >
      <Chevron d="m1 1 6 6-6 6" />
    </SymbolButton>
  </View>
);

/**
 * The paths keep a margin for the stroke. The back arrow runs from 7,1 to 1,7 and on to 7,13, and
 * half of the 1.5 stroke still fits into the 8 by 14 box.
 */
const Chevron = ({d}: {d: string}) => (
  <Svg width={8} height={14} viewBox="0 0 8 14" fill="none">
    <Path
      d={d}
      stroke={ColorName.LinenDarkest}
      strokeWidth={1.5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: defaultSpacing(SpacingType.Large),
    minHeight: 44,
    backgroundColor: defaultColor(ColorType.LightPrimary, 0),
  },
});
