/*
 * Builds plus and minus icons from a factory that takes the path; the strokes run from 2 to 14 in
 * a 16-unit box, leaving room for their round ends.
 */
import React from 'react';
import Svg, {Path, type SvgProps} from 'react-native-svg';
import {ColorName} from '../theme/theme';

const sign = (path: string) =>
  function Sign({color = ColorName.CuriousBlue, ...svg}: SvgProps) {
    return (
      <Svg width={16} height={16} viewBox="0 0 16 16" fill="none" {...svg}>
        <Path d={path} stroke={color} strokeWidth={2} strokeLinecap="round" />
      </Svg>
    );
  };

export const PlusIcon = sign('M8 2v12M2 8h12');
export const MinusIcon = sign('M2 8h12');
