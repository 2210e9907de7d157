import React from 'react';
import Svg, {Path, Rect, type SvgProps} from 'react-native-svg';
import {ColorType, defaultColor} from '../ui/theme/theme';

export const GiftCardIcon = ({color = defaultColor(ColorType.Primary, 0), ...svg}: SvgProps) => (
  <Svg width={22} height={20} viewBox="0 0 22 20" fill="none" {...svg}>
    <Rect x={1} y={3} width={20} height={14} rx={2} fill={color} />
    <Path d="M1 9.5h20M8 3v14" stroke="white" strokeWidth={1.5} />
    <Path
      d="M8 9.5C6.700 7 4.500 5.600 3.900 6.700 3.300 7.900 5.200 9.500 8 9.500Zm0 0c1.300-2.500 3.500-3.900 4.100-2.800C12.700 7.900 10.800 9.500 8 9.500Z"
      fill="white"
    />
    <Path d="m8 9.500-2 3.500M8 9.500l2 3.500" stroke="white" strokeWidth={1.2} strokeLinecap="round" />
  </Svg>
);
