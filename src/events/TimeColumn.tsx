/*
 * Stacks a start time, a vertical line and an end time; both times are shown exactly as given, so
 * the caller formats them.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {ParaSmallest} from '../ui/text/text';
import {ColorName, FontWeight} from '../ui/theme/theme';

/** From when to when, beside a session's row. */
export const TimeColumn = ({startTime, endTime}: {startTime: string; endTime: string}) => (
  <View style={styles.column}>
    <ParaSmallest text={startTime} weight={FontWeight.SemiBold} />
    <View style={styles.line} />
    <ParaSmallest text={endTime} weight={FontWeight.SemiBold} color={ColorName.LinenDark} />
  </View>
);

/**
 * The line takes up whatever height the column has to spare, but never less than 12. The minimum
 * width keeps columns with short times equally wide.
 */
const styles = StyleSheet.create({
  column: {alignItems: 'center', minWidth: 52, gap: 4},
  line: {flexGrow: 1, width: 1, minHeight: 12, backgroundColor: ColorName.LinenMedium},
});
