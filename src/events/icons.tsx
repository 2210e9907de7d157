// Icons that only the events' pages have.
import React from 'react';
import Svg, {Path, type SvgProps} from 'react-native-svg';
import {ColorName, ColorType, defaultColor} from '../ui/theme/theme';

/**
 * Spread after `stroke` and before an icon's own width, so TickBig and CrossBig replace 1.5 with
 * 2.5. `as const` keeps 'round' a literal, as the props of Path want it.
 */
const line = {strokeWidth: 1.5, strokeLinecap: 'round', strokeLinejoin: 'round'} as const;

export const DirectionsIcon = (svg: SvgProps) => (
  <Svg width={20} height={14} viewBox="0 0 20 14" fill="none" {...svg}>
    <Path d="M1 13V8a3 3 0 0 1 3-3h14M14.5 1l4 4-4 4" stroke={ColorName.CuriousBlue} {...line} />
  </Svg>
);

/**
 * `color` is taken out for the stroke. The other props come last on the Svg, so a caller's width
 * and height win and the viewBox scales the drawing.
 */
export const OpenExternallyIcon = ({color = defaultColor(ColorType.Primary, 0), ...svg}: SvgProps) => (
  <Svg width={18} height={18} viewBox="0 0 18 18" fill="none" {...svg}>
    <Path d="M8 3H3v12h12v-5M11 2h5v5M16 2 8 10" stroke={color} {...line} />
  </Svg>
);

interface SizedIconProps extends SvgProps {
  /**
   * Width and height at once. The drawing keeps its grid of 32, so at 16 the stroke of 2.5 comes
   * out 1.25 wide.
   */
  size?: number;
}

export const TickBig = ({color = defaultColor(ColorType.Primary, 0), size = 32, ...svg}: SizedIconProps) => (
  <Svg width={size} height={size} viewBox="0 0 32 32" fill="none" {...svg}>
    <Path d="m5 17 8 8L27 8" stroke={color} {...line} strokeWidth={2.5} />
  </Svg>
);

export const CrossBig = ({color = defaultColor(ColorType.Base, 2), size = 32, ...svg}: SizedIconProps) => (
  <Svg width={size} height={size} viewBox="0 0 32 32" fill="none" {...svg}>
    <Path d="m7 7 18 18M25 7 7 25" stroke={color} {...line} strokeWidth={2.5} />
  </Svg>
);

/**
 * A filled outline, not a stroke. The fill is fixed on the path, so a `color` passed in doesn't
 * change it.
 */
export const Tick = (svg: SvgProps) => (
  <Svg width={11} height={9} viewBox="0 0 11 9" fill="none" {...svg}>
    <Path d="M3.9 8.6.3 5l1.3-1.3 2.3 2.3L9.4.4l1.3 1.3-6.8 6.9Z" fill={ColorName.DelightGreen} />
  </Svg>
);

export const Cross = ({color = ColorName.HotCinnamon, ...svg}: SvgProps) => (
  <Svg width={10} height={11} viewBox="0 0 10 11" fill="none" {...svg}>
    <Path d="m1 1.5 8 8M9 1.5l-8 8" stroke={color} strokeWidth={2} />
  </Svg>
);
