/*
 * Two small drawings whose colours go to the path, while other props reach the `Svg` and may
 * override its size.
 */
import React from 'react';
import Svg, {Path, type SvgProps} from 'react-native-svg';
import {ColorName} from '../theme/theme';

/**
 * An outline by default, also when `fill` is passed as undefined.
 */
export const ProgressHeartIcon = ({fill = 'none', stroke = ColorName.HotCinnamon, ...svg}: SvgProps) => (
  <Svg width={12} height={10} viewBox="0 0 12 10" fill="none" {...svg}>
    <Path
      d="M6 9.2C3.4 7.4.8 5.6.8 3.3.8 1.8 1.9.8 3.2.8 4.4.8 5.4 1.5 6 2.6 6.6 1.5 7.6.8 8.8.8c1.3 0 2.4 1 2.4 2.5 0 2.3-2.6 4.1-5.2 5.9Z"
      fill={fill}
      stroke={stroke}
      strokeLinejoin="round"
    />
  </Svg>
);

/**
 * Filled by default; an outline needs "none", as undefined brings the filling back.
 */
export const ProgressStarIcon = ({
  fill = ColorName.BrightSun,
  stroke = ColorName.LinenDarkest,
  ...svg
}: SvgProps) => (
  <Svg width={10} height={10} viewBox="0 0 12 12" fill="none" {...svg}>
    <Path
      d="M6 .8 7.6 4.1 11.2 4.6 8.6 7.2 9.2 10.8 6 9.1 2.8 10.8 3.4 7.2.8 4.6 4.4 4.1Z"
      fill={fill}
      stroke={stroke}
      strokeLinejoin="round"
    />
  </Svg>
);
