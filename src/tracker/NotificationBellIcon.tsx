import React from 'react';
import Svg, {Path, type SvgProps} from 'react-native-svg';
import {ColorName} from '../ui/theme/theme';

/** Marks what waits to be done with a tracker. */
export const NotificationBellIcon = (svg: SvgProps) => (
  <Svg width={16} height={16} viewBox="0 0 16 16" fill="none" {...svg}>
    <Path
      d="M8 2.6a4.1 4.1 0 0 0-4.1 4.1v2.9l-1.2 2.1h10.6l-1.2-2.1V6.7A4.1 4.1 0 0 0 8 2.6ZM6.6 13.3a1.4 1.4 0 0 0 2.8 0ZM8 2.6V1.2"
      fill={ColorName.BrightSun}
      stroke="black"
      strokeLinejoin="round"
      strokeLinecap="round"
    />
  </Svg>
);
