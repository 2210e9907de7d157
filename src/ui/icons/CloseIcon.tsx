/*
 * Draws a cross within a 32-point square; there is no view box by default, so another width or
 * height doesn't scale the strokes.
 */
import React from 'react';
import Svg, {Path, type SvgProps} from 'react-native-svg';
import {ColorName} from '../theme/theme';

export const CloseIcon = ({color = ColorName.LinenDarkest, ...svg}: SvgProps) => (
  <Svg width={32} height={32} fill="none" {...svg}>
    <Path
      d="M10 10 22 22M22 10 10 22"
      stroke={color}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
