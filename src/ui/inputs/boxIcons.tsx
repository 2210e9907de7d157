// The boxes, circles and ticks of check boxes and radio buttons.
import React from 'react';
import Svg, {Circle, Path, Rect, type SvgProps} from 'react-native-svg';
import {ColorName} from '../theme/theme';

/**
 * The outline of a tick, to be filled. It runs from 5 to 19 across and from 6.7 to 17.4 down,
 * which puts it about the middle of a 24-unit drawing. Box and SelectedRadioButton draw it
 * unscaled, so a change here moves both.
 */
const TICK = 'M9.7 17.4 5 12.7l1.4-1.4 3.3 3.3 7.9-7.9L19 8.1l-9.3 9.3Z';

interface BoxProps {
  /**
   * Sets the drawing and its viewBox alike, so one unit stays one point. The rectangle doesn't
   * grow with it: with a stroke of 2 it covers 0 to 24, and a size of 25 leaves one unit blank at
   * the right and the bottom.
   */
  size: number;
  radius: number;
  fill: string;
  stroke: string;
  /**
   * Half of the stroke lies outside the rectangle, which starts at 1; anything above 2 reaches
   * past the edge of the drawing.
   */
  strokeWidth?: number | string;
  /**
   * The colour of the tick. Without one, no tick is drawn.
   */
  tick?: string;
  testID?: string;
}

const Box = ({size, radius, fill, stroke, strokeWidth = 2, tick, testID}: BoxProps) => (
  <Svg width={size} height={size} viewBox={`0 0 ${size} ${size}`} fill="none" testID={testID}>
    <Rect
      x={1}
      y={1}
      width={22}
      height={22}
      rx={radius}
      fill={fill}
      stroke={stroke}
      strokeWidth={strokeWidth}
      strokeLinejoin="round"
    />
    {tick ? <Path d={TICK} fill={tick} stroke={tick} strokeWidth={0.4} /> : null}
  </Svg>
);

const {LinenDarkest, DelightGreen} = ColorName;

export const CheckBoxRectangle = () => <Box size={24} radius={1} fill="white" stroke={LinenDarkest} />;
export const CheckedBox = ({color = DelightGreen}: {color?: string}) => (
  <Box size={24} radius={1} fill={color} stroke={LinenDarkest} tick={LinenDarkest} />
);
export const CheckBoxBold = () => <Box size={25} radius={3} fill="white" stroke="black" />;
export const CheckBoxBoldChecked = ({color = DelightGreen}: {color?: string}) => (
  <Box size={25} radius={3} fill={color} stroke="black" tick={LinenDarkest} />
);

interface CustomBoxProps {
  strokeColor: string;
  strokeWidth: number | string;
}
export const CheckCustomBox = ({strokeColor, strokeWidth}: CustomBoxProps) => (
  <Box
    size={24}
    radius={1}
    fill="white"
    stroke={strokeColor}
    strokeWidth={strokeWidth}
    testID="check-custom-box"
  />
);
/**
 * With the default white fill, only the tick tells this box from CheckCustomBox.
 */
export const CheckedCustomBox = ({
  strokeColor,
  strokeWidth,
  tickColor,
  color = 'white',
}: CustomBoxProps & {tickColor: string; color?: string}) => (
  <Box
    size={24}
    radius={1}
    fill={color}
    stroke={strokeColor}
    strokeWidth={strokeWidth}
    tick={tickColor}
    testID="checked-custom-box"
  />
);

/** A tick without a box. */
export const TickIcon = ({color = ColorName.CuriousBlue, ...svg}: SvgProps) => (
  <Svg width={23} height={20} viewBox="0 0 23 20" fill="none" {...svg}>
    <Path
      d="M8.2 18.5 1 11.3l2.6-2.6 4.6 4.6L19.6 1.5l2.6 2.6-14 14.4Z"
      fill={color}
      stroke={color}
      strokeWidth={0.4}
    />
  </Svg>
);

/**
 * Replaces the fill alone. A disabled button keeps its outline and, if selected, its tick, so the
 * choice can still be read.
 */
const DISABLED_FILL = '#E8E6E4';

export const UnselectedRadioButton = ({disabled}: {disabled?: boolean}) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" fill="none">
    <Circle
      cx={12}
      cy={12}
      r={11}
      fill={disabled ? DISABLED_FILL : 'white'}
      stroke={ColorName.Grey}
      strokeWidth={2}
    />
  </Svg>
);
export const SelectedRadioButton = ({disabled}: {disabled?: boolean}) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" fill="none">
    <Circle
      cx={12}
      cy={12}
      r={11}
      fill={disabled ? DISABLED_FILL : DelightGreen}
      stroke={LinenDarkest}
      strokeWidth={2}
    />
    <Path d={TICK} fill={LinenDarkest} stroke={LinenDarkest} strokeWidth={0.4} />
  </Svg>
);
