/*
 * Draws the plus, minus and camera icons, and a round badge that holds the plus. Each icon spreads
 * the caller's props after its own defaults, so size and the like can be replaced, and the shapes
 * scale along because they are drawn in viewBox units.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import Svg, {Circle, Path, type SvgProps} from 'react-native-svg';
import {ColorName, ColorType, defaultColor} from '../ui/theme/theme';

/**
 * Runs from (6,1) to (6,11) and from (1,6) to (11,6) in a 12 by 12 box. The unit left free at each
 * end has room for the round cap of a stroke 2 wide.
 */
const CROSS = 'M6 1v10M1 6h10';

export const PlusIcon = ({color = ColorName.CuriousBlue, ...svg}: SvgProps) => (
  <Svg width={12} height={12} viewBox="0 0 12 12" fill="none" {...svg}>
    <Path d={CROSS} stroke={color} strokeWidth={2} strokeLinecap="round" />
  </Svg>
);

/**
 * The box is as high as the stroke is thick: a line at y = 1 with width 2 fills it from 0 to 2.
 */
export const MinusIcon = ({color = ColorName.CuriousBlue, ...svg}: SvgProps) => (
  <Svg width={15} height={2} viewBox="0 0 15 2" fill="none" {...svg}>
    <Path d="M1 1h13" stroke={color} strokeWidth={2} strokeLinecap="round" />
  </Svg>
);

export const CameraIcon = (svg: SvgProps) => (
  <Svg width={16} height={16} viewBox="0 0 16 16" fill="none" {...svg}>
    <Path
      d="M2 4.5h2.6L5.8 2.7h4.4l1.2 1.8H14c.6 0 1 .4 1 1v7c0 .6-.4 1-1 1H2c-.6 0-1-.4-1-1v-7c0-.6.4-1 1-1Z"
      fill={ColorName.White}
      stroke={ColorName.LinenDarkest}
      strokeLinejoin="round"
    />
    <Circle cx={8} cy={8.8} r={2.6} stroke={ColorName.LinenDarkest} />
  </Svg>
);

/** Ends what can be added with a press. */
export const AddBadge = () => (
  <View style={styles.badge}>
    <PlusIcon />
  </View>
);

const styles = StyleSheet.create({
  badge: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: defaultColor(ColorType.LightPrimary, 0),
  },
});
