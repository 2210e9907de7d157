// One round icon for each thing that a day is measured by.
import React, {type ReactNode} from 'react';
import Svg, {Circle, Ellipse, Path} from 'react-native-svg';
import {ColorName, ColorType, defaultColor} from '../ui/theme/theme';

/**
 * Makes an icon component from a ground colour and a drawing. This runs once for each icon when
 * the module loads, so the drawing is a single shared element and cannot depend on props.
 */
const round = (color: string, drawing: ReactNode) =>
  function MetricIcon({size = 29}: {size?: number}) {
    // The coordinates stay 29 by 29 at any size, with the centre at 14.5. A size of 58 doubles
    // everything, the width of the strokes included.
    return (
      <Svg width={size} height={size} viewBox="0 0 29 29" fill="none" aria-hidden>
        <Circle cx={14.5} cy={14.5} r={14.5} fill={color} />
        {drawing}
      </Svg>
    );
  };

/**
 * Spread this before any override: the letters beside the moon set their width after it, so 1.2
 * wins over 1.8.
 */
const line = {
  stroke: ColorName.White,
  strokeWidth: 1.8,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const;

/** Two footprints. */
export const StepsIcon = round(
  defaultColor(ColorType.Primary, 0),
  <>
    <Ellipse cx={11} cy={12} rx={2.3} ry={3.7} fill={ColorName.White} />
    <Ellipse cx={11.3} cy={18} rx={1.7} ry={1.5} fill={ColorName.White} />
    <Ellipse cx={18} cy={10.5} rx={2.3} ry={3.7} fill={ColorName.White} />
    <Ellipse cx={17.7} cy={16.5} rx={1.7} ry={1.5} fill={ColorName.White} />
  </>,
);
/** A flash. */
export const MvpaIcon = round(
  defaultColor(ColorType.Secondary, 0),
  <Path d="M16 6.5 8.5 16H14l-1 6.5 7.5-9.5H15l1-6.5Z" fill={ColorName.White} />,
);
/** The moon, fast asleep. */
export const SleepIcon = round(
  defaultColor(ColorType.Secondary, 1),
  <>
    <Path d="M19.5 18A7 7 0 1 1 11.5 8a5.6 5.6 0 0 0 8 10Z" fill={ColorName.White} />
    <Path d="M15.5 7h2.5l-2.5 3h2.5M19.5 11h2l-2 2.5h2" {...line} strokeWidth={1.2} />
  </>,
);
/** A plate between fork and knife. */
export const CaloriesIcon = round(
  defaultColor(ColorType.Base, 8),
  <>
    <Circle cx={14.5} cy={14.5} r={4} {...line} />
    <Path d="M7.5 9v3.5M9 9v3.5M8.2 12.5V20M21 20v-5.5h-1.5V9.5c1 0 1.5 1 1.5 2.5" {...line} />
  </>,
);

/**
 * Keys have to be upper case, because the lookup converts the name first: "steps" and "Steps" both
 * find STEPS. The elements are made once, at the default size.
 */
const icons: Partial<Record<string, ReactNode>> = {
  STEPS: <StepsIcon />,
  MVPA: <MvpaIcon />,
  SLEEP: <SleepIcon />,
};
/** Any other metric has none. */
export const iconOfMetric = (metric: string): ReactNode => icons[metric.toUpperCase()] ?? null;
