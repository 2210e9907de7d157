/*
 * Draws a section's title in small semibold capitals and marks it as a heading for screen readers.
 * Its one prop is a text, so equal words aren't drawn again.
 */
import React, {memo} from 'react';
import {StyleSheet} from 'react-native';
import {ParaSmall} from '../../ui/text/text';
import {ColorType, defaultColor, FontWeight} from '../../ui/theme/theme';

export const SectionHeading = memo(({text}: {text: string}) => (
  <ParaSmall
    text={text}
    weight={FontWeight.SemiBold}
    color={defaultColor(ColorType.Base, 2)}
    accessibilityRole="heading"
    // Some translations write them so already, others don't.
    layout={styles.heading}
  />
));

const styles = StyleSheet.create({heading: {textTransform: 'uppercase'}});
