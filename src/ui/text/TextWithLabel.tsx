/*
 * Stacks a small grey label over a large, extra-bold value in one View. `layout` styles that View,
 * not the texts, and each of the three can carry its own test ID. A value of 0 is drawn, since
 * Para treats only undefined and the empty string as no text.
 */
import React from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {ParaLarge, ParaSmall} from './text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../theme/theme';

interface TextWithLabelProps {
  label: string;
  text?: string | number;
  /**
   * Colours the value only; the label stays LinenDark.
   */
  overrideTextColour?: string;
  layout?: StyleProp<ViewStyle>;
  testID?: string;
  labelTestID?: string;
  textTestID?: string;
}

/** A value below what it is called. */
export const TextWithLabel = ({
  label,
  text,
  overrideTextColour,
  layout,
  testID,
  labelTestID,
  textTestID,
}: TextWithLabelProps) => (
  <View testID={testID} style={layout}>
    <ParaSmall
      weight={FontWeight.SemiBold}
      text={label}
      color={ColorName.LinenDark}
      layout={styles.label}
      testID={labelTestID}
    />
    <ParaLarge
      weight={FontWeight.ExtraBold}
      text={text}
      color={overrideTextColour ?? ColorName.LinenDarkest}
      layout={styles.text}
      testID={textTestID}
    />
  </View>
);

const styles = StyleSheet.create({
  label: {marginVertical: defaultSpacing(SpacingType.Small)},
  text: {marginBottom: defaultSpacing(SpacingType.Small)},
});
