// One round icon for each thing that a day is measured by.
import React, {type ReactNode} from 'react';
import Svg, {Circle, Path} from 'react-native-svg';
import {ColorName, ColorType, defaultColor} from '../ui/theme/theme';

const round = (color: string, drawing: ReactNode) =>
  function MetricIcon({size = 29}: {size?: number}) {
    return (
      <Svg width={size} height={size} viewBox="0 0 29 29" fill="none" aria-hidden>
        <Circle cx={14.5} cy={14.5} r={14.5} fill={color} />
        {drawing}
      </Svg>
    );
  };

const line = {
  stroke: ColorName.White,
  strokeWidth: 1.8,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const;

/** A shoe. */
export const StepsIcon = round(
  defaultColor(ColorType.Primary, 0),
  <Path d="M7 18.5v-7l2.5 1.5 3-2 3.5 4.5 5 1.5c1 .3 1.5 1 1.5 2v1H7Zm0 0h15.5" {...line} />,
);
/** A heart with its beat. */
export const MvpaIcon = round(
  defaultColor(ColorType.Secondary, 0),
  <>
    <Path
      d="M14.5 21.5c-4.5-3-7.5-5.700-7.5-9 0-2.5 1.900-4 3.800-4 1.600 0 2.900.8 3.700 2.300.8-1.5 2.100-2.300 3.700-2.300 1.900 0 3.800 1.5 3.800 4 0 3.300-3 6-7.5 9Z"
      {...line}
    />
    <Path d="M7.5 14.5h4l1.5-2.5 2 4.5 1.5-2h5" {...line} strokeWidth={1.4} />
  </>,
);
/** The moon. */
export const SleepIcon = round(
  defaultColor(ColorType.Secondary, 1),
  <Path d="M20.5 16.800A7 7 0 1 1 12.200 8.5a5.600 5.600 0 0 0 8.300 8.300Z" {...line} />,
);
/** A plate between fork and knife. */
export const CaloriesIcon = round(
  defaultColor(ColorType.Base, 8),
  <>
    <Circle cx={14.5} cy={14.5} r={4} {...line} />
    <Path d="M7.5 9v3.5M9 9v3.5M8.200 12.5V20M21 20v-5.5h-1.5V9.5c1 0 1.5 1 1.5 2.5" {...line} />
  </>,
);
