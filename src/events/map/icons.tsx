// Icons of the map of events and of the way there.
import React from 'react';
import Svg, {Path, type SvgProps} from 'react-native-svg';
import {ColorName} from '../../ui/theme/theme';

const line = {strokeWidth: 1.5, strokeLinecap: 'round', strokeLinejoin: 'round'} as const;

/**
 * White by default, which shows on the coloured pill of the toggle. The colour goes to the stroke,
 * the other props to the Svg.
 */
export const FoldedMapIcon = ({color = ColorName.White, ...svg}: SvgProps) => (
  <Svg width={20} height={17} viewBox="0 0 20 17" fill="none" {...svg}>
    <Path d="M1 3.5 7 1l6 2.5L19 1v12.5L13 16l-6-2.5L1 16V3.5ZM7 1v12.5M13 3.5V16" stroke={color} {...line} />
  </Svg>
);

/**
 * The bullets are strokes 0.1 long: round caps on a width of 1.5 swell them into dots. With flat
 * caps they would all but vanish.
 */
export const BulletListIcon = (svg: SvgProps) => (
  <Svg width={16} height={13} viewBox="0 0 16 13" fill="none" {...svg}>
    <Path d="M5 1.5h10M5 6.5h10M5 11.5h10M1.2 1.5h.1M1.2 6.5h.1M1.2 11.5h.1" stroke="white" {...line} />
  </Svg>
);

export const LocationArrowIcon = (svg: SvgProps) => (
  <Svg width={16} height={16} viewBox="0 0 16 16" fill="none" {...svg}>
    <Path d="M15 1 9.5 15 7.6 8.4 1 6.5 15 1Z" fill={ColorName.CuriousBlue} />
  </Svg>
);

/**
 * `evenodd` makes the inner circle of radius 3.5 a hole, whichever way it is drawn, so the
 * background shows through the pin.
 */
export const VenuePinIcon = (svg: SvgProps) => (
  <Svg width={20} height={24} viewBox="0 0 20 24" fill="none" {...svg}>
    <Path
      d="M10 23C8 17 1 14 1 9.5a9 9 0 0 1 18 0C19 14 12 17 10 23Zm0-10a3.5 3.5 0 1 0 0-7 3.5 3.5 0 0 0 0 7Z"
      fill={ColorName.CuriousBlue}
      fillRule="evenodd"
    />
  </Svg>
);
