/*
 * Draws one day as a button with a label, and under it an arc, a tick or nothing. The day's state
 * comes from dayArc, the widths from the window, and a press hands the date back to the parent,
 * which owns the selection. Days after today can't be pressed, nor can any day without a tracker.
 */
import React from 'react';
import {Image, StyleSheet, useWindowDimensions, View} from 'react-native';
import {appToday, dayjs} from '../../core/dates';
import {AppAssets} from '../../assets/AppAssets';
import {AnalyticsTouchableOpacity} from '../../ui/buttons/Touchable';
import {IntegratedProgressBar} from '../../ui/charts/IntegratedProgressBar';
import {ParaSmall} from '../../ui/text/text';
import {ColorType, defaultColor, FontWeight, Radius} from '../../ui/theme/theme';
import type {MetricAchievement} from '../activityDashboardApi';
import {dayArc} from './dayArc';

interface IntegratedTinyArcProps {
  /** "YYYY-MM-DD" */
  date: string;
  label: string;
  /**
   * May be absent for a day without records; dayArc gets it as it is.
   */
  metrics?: MetricAchievement[];
  isUnfit: boolean;
  isSelected: boolean;
  /** Without data there is the label alone. */
  hasArc?: boolean;
  isTrackerAbsent?: boolean;
  now: number;
  onPress: (date: string) => void;
  screenName: string;
}

/**
 * The cap for wide windows. At 390 points a seventh of the remaining 326 is about 46.6, so 42 is
 * used; at 320 points a seventh of 256 gives about 36.6. The cap is reached at 358.
 */
const WIDEST = 42;
/** Beside a week: the margins of its card. */
const MARGINS = 64;
/**
 * Joined below by an equal least and greatest width, so that the arc can't choose a size of its
 * own and outgrow its cell.
 */
const TINY = {markerLength: 4, arcStrokeWidth: 5, markerStrokeWidth: 0.5};

/** A day as a small arc, or a tick when every goal was met. */
export function IntegratedTinyArc({
  date,
  label,
  metrics,
  isUnfit,
  isSelected,
  hasArc = true,
  isTrackerAbsent = false,
  now,
  onPress,
  screenName,
}: IntegratedTinyArcProps) {
  // Seven of them fit beside each other on a narrow phone.
  const width = Math.min(WIDEST, (useWindowDimensions().width - MARGINS) / 7);
  // Dates in this form sort as text in the order of time, so comparing strings is enough:
  // "2026-12-24" is after "2026-12-23". Today itself is not in the future and can be pressed.
  const isFuture = date > appToday(now);
  // Whether every goal is met picks the tick over the arc and is also read aloud. Both depend on
  // hasArc as well, so a day whose data is not shown isn't announced as achieved.
  const {segments, isEveryGoalMet} = dayArc({metrics, isUnfit, isFuture});
  return (
    <AnalyticsTouchableOpacity
      testID={`${date}-TinyArc`}
      accessibilityLabel={`${dayjs(date).format('D MMMM')}${hasArc && isEveryGoalMet ? ', all goals met' : ''}`}
      accessibilityState={{selected: isSelected}}
      disabled={isFuture || isTrackerAbsent}
      appAnalyticsId={`${screenName}-TinyArc-${date}`}
      onPress={() => onPress(date)}
      style={[styles.cell, isSelected && {backgroundColor: defaultColor(ColorType.Base, 4)}]}
    >
      <ParaSmall
        weight={FontWeight.SemiBold}
        text={label}
        color={defaultColor(ColorType.Base, isSelected ? 1 : 2)}
        disableDynamicFont
      />
      <View style={styles.arc}>
        {!hasArc ? null : isEveryGoalMet ? (
          <Image
            source={AppAssets.images.challenges.greenTickV1}
            style={styles.tick}
            testID="achieved-icon"
            accessibilityIgnoresInvertColors
          />
        ) : (
          <IntegratedProgressBar
            data={segments}
            width={width}
            arcProperties={{...TINY, minWidth: width, maxWidth: width}}
            showAnimation={false}
          />
        )}
      </View>
    </AnalyticsTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  cell: {flex: 1, alignItems: 'center', paddingVertical: 4, borderRadius: Radius.Small},
  arc: {height: 28, justifyContent: 'center'},
  tick: {width: 22, height: 22},
});
