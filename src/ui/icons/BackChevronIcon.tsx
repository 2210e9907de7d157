/*
 * Draws a chevron pointing left, black unless `color` is given; other props come last, so they
 * override the default size and view box.
 */
import React from 'react';
import Svg, {Path, type SvgProps} from 'react-native-svg';
import {ColorName} from '../theme/theme';

const CHEVRON =
  'M7.521 16L9 14.59 2.839 8.707a.968.968 0 010-1.414l6.16-5.883L7.522 0 .614 6.586a1.935 1.935 0 000 2.828L7.521 16z';

export const BackChevronIcon = ({color = ColorName.Black, ...svg}: SvgProps) => (
  <Svg width={9} height={16} viewBox="0 0 9 16" fill="none" {...svg}>
    <Path d={CHEVRON} fill={color} />
  </Svg>
);
