/*
 * Draws the small picture beside a group's heading, looked up by name in a table of ready-made
 * shapes; a name without a drawing shows nothing.
 */
import React from 'react';
import Svg, {Circle, Ellipse, Path, Rect} from 'react-native-svg';
import {ColorName} from '../../../ui/theme/theme';

/**
 * `as const` keeps 'round' a literal type, which the shapes' props require; as a plain string it
 * would not fit.
 */
const outline = {stroke: ColorName.LinenDarkest, strokeWidth: 1.2, strokeLinejoin: 'round'} as const;
const green = {fill: ColorName.DelightGreen, ...outline};

/**
 * Coordinates are in the 16 by 17 box that `FilterIcon` sets, and later shapes cover earlier ones.
 * A prop after a spread wins, so the calendar's day marks are 1.5 wide and not 1.2.
 */
const drawings: Partial<Record<string, React.JSX.Element>> = {
  video: (
    <>
      <Rect x={1} y={4.5} width={9} height={8} rx={1.5} {...green} />
      <Path d="m10 7.5 5-2.5v7l-5-2.5Z" {...green} />
    </>
  ),
  group: (
    <>
      <Circle cx={11} cy={5.5} r={2.2} fill="#FFC93C" {...outline} />
      <Path d="M8 15c0-3.5 1-5 3-5s4 1.5 4 5Z" fill="#FFC93C" {...outline} />
      <Circle cx={5.5} cy={4.5} r={2.7} {...green} />
      <Path d="M1 15c0-4 1.5-6 4.5-6s4.5 2 4.5 6Z" {...green} />
    </>
  ),
  location: (
    <>
      <Ellipse cx={8} cy={15.2} rx={4.5} ry={1.2} fill={ColorName.LinenMedium} />
      <Path d="M8 14.5C5 11 3 8.5 3 6a5 5 0 0 1 10 0c0 2.5-2 5-5 8.5Z" {...green} />
      <Circle cx={8} cy={6} r={1.6} fill={ColorName.White} {...outline} />
    </>
  ),
  calendar: (
    <>
      <Rect x={1.5} y={3} width={13} height={12.5} rx={1.5} {...green} />
      <Path d="M5 1.5v3M11 1.5v3M1.5 7h13" {...outline} />
      <Path d="M4.5 10h1M7.5 10h1M10.5 10h1M4.5 13h1M7.5 13h1" {...outline} strokeWidth={1.5} />
    </>
  ),
};

/** The picture of a group of filters, by the name that the back end gives. */
export const FilterIcon = ({name}: {name?: string}) => {
  // A missing name takes the same path as an unknown one: no drawing, and therefore no empty `Svg`
  // that would take up room in the heading.
  const drawing = drawings[name ?? ''];
  return drawing ? (
    <Svg width={16} height={17} viewBox="0 0 16 17" fill="none">
      {drawing}
    </Svg>
  ) : null;
};
