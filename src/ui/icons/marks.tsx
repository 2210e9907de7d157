// Marks of notes and cards.
import React from 'react';
import Svg, {Circle, Ellipse, Path, Rect, type SvgProps} from 'react-native-svg';
import {ColorName} from '../theme/theme';

/**
 * Returns bare shapes, so it has to stand inside an `Svg`, and its numbers assume a square of 16.
 * The ring's radius of 7.3215 plus half its stroke, 0.6785, makes exactly 8, so it touches the
 * edges without being cut.
 */
const LetterInRing = ({color}: {color: SvgProps['color']}) => (
  <>
    <Circle cx={8} cy={8} r={7.3215} stroke={color} strokeWidth={1.357} />
    <Circle cx={8} cy={4.857} r={0.857} fill={color} />
    <Rect x={7.43} y={6.857} width={1.14} height={5.143} rx={0.143} fill={color} />
  </>
);

/**
 * Has no view box by default, so a larger width or height adds room around the mark without
 * enlarging it.
 */
export const InfoCircleIcon = ({color = ColorName.LinenDarkest, ...svg}: SvgProps) => (
  <Svg width={16} height={16} fill="none" {...svg}>
    <LetterInRing color={color} />
  </Svg>
);

/**
 * Scales with its size, thanks to the view box, but its colour is fixed.
 */
export const InfoIcon = (svg: SvgProps) => (
  <Svg width={16} height={16} viewBox="0 0 16 16" fill="none" {...svg}>
    <LetterInRing color={ColorName.LinenDarkest} />
  </Svg>
);

/**
 * The stem and dot follow the triangle so that they lie on top of its fill. The stem ends at y =
 * 10.143 and the dot begins at 11.286, which keeps them apart.
 */
export const WarningIcon = (svg: SvgProps) => (
  <Svg width={16} height={16} viewBox="0 0 16 16" fill="none" {...svg}>
    <Path
      d="M7.13 2 .73 13a1 1 0 0 0 .87 1.5h12.8a1 1 0 0 0 .87-1.5L8.87 2a1 1 0 0 0-1.74 0Z"
      fill={ColorName.BrightSun}
      stroke={ColorName.LinenDarkest}
      strokeLinejoin="round"
    />
    <Rect x={7.43} y={5} width={1.14} height={5.143} rx={0.57} fill={ColorName.LinenDarkest} />
    <Circle cx={8} cy={12.143} r={0.857} fill={ColorName.LinenDarkest} />
  </Svg>
);

/**
 * The ellipse is the shadow on the ground. Its lower edge, 15.0584 + 0.941176, falls just within
 * the 16 units of the view box; the tip of the pin ends above it at 13.25.
 */
export const LocationPinIcon = (svg: SvgProps) => (
  <Svg width={16} height={16} viewBox="0 0 16 16" fill="none" {...svg}>
    <Ellipse cx={8} cy={15.0584} rx={4} ry={0.941176} fill={ColorName.LinenDark} />
    <Path
      d="M8 13.25C5 10.4 3.25 8 3.25 5.5a4.75 4.75 0 0 1 9.5 0C12.75 8 11 10.4 8 13.25Z"
      stroke={ColorName.LinenDark}
      strokeWidth={1.5}
      strokeLinejoin="round"
    />
    <Circle cx={8} cy={5.5} r={1.25} stroke={ColorName.LinenDark} strokeWidth={1.5} />
  </Svg>
);

/** The mark of Zestcoins; as high as its container unless told otherwise. */
export const BalanceHeartIcon = (svg: SvgProps) => (
  <Svg width={23} height="100%" viewBox="0 0 23 19" fill="none" {...svg}>
    <Path
      d="M11.5 17.5C6.6 14.1 1.5 10.6 1.5 6.3 1.5 3.4 3.7 1.5 6.2 1.5c2.3 0 4.2 1.3 5.3 3.4 1.1-2.1 3-3.4 5.3-3.4 2.5 0 4.7 1.9 4.7 4.8 0 4.3-5.1 7.8-10 11.2Z"
      fill={ColorName.HotCinnamon}
      stroke={ColorName.HotCinnamon}
      strokeWidth={1.5}
      strokeLinejoin="round"
    />
  </Svg>
);

/**
 * Doesn't extend `SvgProps`, so callers can't change the size or style. Of the two alignments only
 * 'ParaMed' has an effect, a top margin of 2; 'ParaLarge' draws the same as leaving it out.
 */
interface HeartIconProps {
  color?: string;
  /** Of the text that it follows, so that it sits on the same line. */
  verticalAlignWith?: 'ParaMed' | 'ParaLarge';
}

/** The small heart after an amount of Zestcoins. */
export const HeartIcon = ({color = '#DB4B1E', verticalAlignWith}: HeartIconProps) => (
  <Svg
    width={16}
    height={16}
    viewBox="0 0 16 16"
    fill="none"
    style={verticalAlignWith === 'ParaMed' ? {marginTop: 2} : undefined}
  >
    <Path
      d="M8 14C4.5 11.6 1 9 1 5.6 1 3.5 2.6 2 4.4 2 6 2 7.3 2.9 8 4.3 8.7 2.9 10 2 11.6 2 13.4 2 15 3.5 15 5.6 15 9 11.5 11.6 8 14Z"
      fill={color}
    />
  </Svg>
);
