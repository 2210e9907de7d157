import React from 'react';
import Svg, {Path, type SvgProps} from 'react-native-svg';

const BLACK = '#000';

export const ChevronRightIcon = ({color = BLACK, ...svg}: SvgProps) => (
  <Svg width={9} height={16} viewBox="0 0 9 16" fill="none" {...svg}>
    <Path
      d="M1.479 0 0 1.41l6.161 5.883a.968.968 0 0 1 0 1.414L0 14.59 1.479 16l6.907-6.586a1.935 1.935 0 0 0 0-2.828L1.479 0z"
      fill={color}
    />
  </Svg>
);

/** A circular arrow. */
export const RefreshIcon = ({color = BLACK, ...svg}: SvgProps) => (
  <Svg width={20} height={20} viewBox="0 0 20 20" fill="none" {...svg}>
    <Path d="M17 10a7 7 0 1 1-2.05-4.95L17 7" stroke={color} strokeWidth={2} strokeLinecap="round" />
    <Path d="M17 2.5V7h-4.5" stroke={color} strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" />
  </Svg>
);

/** A square with an arrow leaving its upper right corner. */
export const OpenExternallyIcon = ({color = BLACK, ...svg}: SvgProps) => (
  <Svg width={32} height={32} viewBox="0 0 32 32" fill="none" {...svg}>
    <Path
      d="M14 8H9a1 1 0 0 0-1 1v14a1 1 0 0 0 1 1h14a1 1 0 0 0 1-1v-5M18 7h7v7M25 7 14 18"
      stroke={color}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
