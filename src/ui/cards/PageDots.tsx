/*
 * Draws a centred row of round dots and dims those whose index isn't `page`, which counts from
 * zero: with a `count` of 3 and a `page` of 1, the middle one stays bright.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {ColorType, defaultColor, defaultSpacing, SpacingType} from '../theme/theme';

/** Tells which page of a carousel is shown. */
export const PageDots = ({count, page}: {count: number; page: number}) => (
  <View style={styles.dots} aria-hidden>
    {Array.from({length: count}, (_, index) => (
      <View key={index} style={[styles.dot, index !== page && styles.resting]} />
    ))}
  </View>
);

const size = defaultSpacing(SpacingType.Small);

const styles = StyleSheet.create({
  dots: {flexDirection: 'row', justifyContent: 'center', gap: size},
  dot: {
    width: size,
    height: size,
    borderRadius: size / 2,
    backgroundColor: defaultColor(ColorType.Primary, 0),
  },
  resting: {opacity: 0.3},
});
