// The icons of the bottom tabs. `color` fills the figure; the outline stays dark.
import React from 'react';
import Svg, {Circle, Path, type SvgProps} from 'react-native-svg';
import {ColorName} from '../theme/theme';

/**
 * Not used by every shape: the gift and the figure inside the profile ring are outlined in plain
 * black.
 */
const OUTLINE = ColorName.LinenDarkest;
/**
 * `as const` keeps the type as the literal 'round'. Widened to `string`, it would no longer fit
 * the stroke props into which it is spread.
 */
const rounded = {strokeLinecap: 'round', strokeLinejoin: 'round'} as const;

/**
 * Two paths, since the fill and the outline differ: the first is the closed house, the second
 * strokes the walls and a roof line that runs from x = 1 to x = 23, past the walls at 4 and 20. A
 * change to the walls has to be made in both.
 */
export const HomeTabIcon = ({color, ...svg}: SvgProps) => (
  <Svg width={24} height={21} viewBox="0 0 24 21" fill="none" {...svg}>
    <Path
      d="M4 9v10a1.2 1.2 0 0 0 1.2 1.2H9.5v-6.2h5v6.2h4.3A1.2 1.2 0 0 0 20 19V9l-8-7.4L4 9Z"
      fill={color}
    />
    <Path
      d="M4 9v10a1.2 1.2 0 0 0 1.2 1.2H9.5v-6.2h5v6.2h4.3A1.2 1.2 0 0 0 20 19V9M1 11.5 12 1.2l11 10.3"
      stroke={OUTLINE}
      strokeWidth={1.5}
      {...rounded}
    />
  </Svg>
);

/**
 * The path holds a disc and a compass needle inside it. The even-odd rule leaves the needle as a
 * hole whichever way it is wound; the small circle then marks the pivot in its middle.
 */
export const ExploreTabIcon = ({color, ...svg}: SvgProps) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" {...svg}>
    <Path
      d="M12 1.5a10.5 10.5 0 1 0 0 21 10.5 10.5 0 0 0 0-21ZM17 7l-3 7-7 3 3-7 7-3Z"
      fill={color}
      fillRule="evenodd"
      stroke={OUTLINE}
      strokeWidth={1.3}
      {...rounded}
    />
    <Circle cx={12} cy={12} r={0.75} fill={color} stroke={OUTLINE} />
  </Svg>
);

/** Keeps its own colours. */
export const ScanTabIcon = ({color: _color, ...svg}: SvgProps) => (
  <Svg width={32} height={32} viewBox="0 0 32 32" fill="none" {...svg}>
    <Path
      d="M1 8V3a2 2 0 0 1 2-2h5M24 1h5a2 2 0 0 1 2 2v5M31 24v5a2 2 0 0 1-2 2h-5M8 31H3a2 2 0 0 1-2-2v-5"
      stroke={ColorName.CuriousBlue}
      strokeWidth={1.5}
      {...rounded}
    />
    <Path
      d="M7 13V9a2 2 0 0 1 2-2h14a2 2 0 0 1 2 2v4M25 19v4a2 2 0 0 1-2 2H9a2 2 0 0 1-2-2v-4"
      stroke={ColorName.DelightGreen}
      strokeWidth={1.5}
    />
    <Path d="M4 16h24" stroke={ColorName.BrightSun} strokeWidth={1.5} {...rounded} />
  </Svg>
);

/**
 * Drawn from back to front: the box, then the lid with the ribbon, then the bow. The lid ends at y
 * = 10.5, where the box begins, and the ribbon runs from 6.5 down 13.7 to 20.2, the bottom of the
 * box.
 */
export const RewardTabIcon = ({color, ...svg}: SvgProps) => (
  <Svg width={18} height={21} viewBox="0 0 18 21" fill="none" {...svg}>
    <Path
      d="M2.2 10.5h13.6V19a1.2 1.2 0 0 1-1.2 1.2H3.4A1.2 1.2 0 0 1 2.2 19v-8.5Z"
      fill={color}
      stroke="black"
    />
    <Path d="M.7 6.5h16.6v4H.7v-4ZM9 6.5v13.7" fill={color} stroke="black" {...rounded} />
    <Path
      d="M9 6.3C7.8 2.6 6 .9 4.4 1.1 2.3 1.4 2.2 4.6 4.3 5.6 5.6 6.2 7.3 6.3 9 6.3Zm0 0c1.2-3.7 3-5.4 4.6-5.2 2.1.3 2.2 3.5.1 4.5-1.3.6-3 .7-4.7.7Z"
      fill={color}
      stroke="black"
      {...rounded}
    />
  </Svg>
);

/**
 * `color` fills the head and shoulders only; the ring has just a stroke. With radius 11 and half
 * of the 1.3 stroke it reaches 11.65 from the centre, inside the 12 that the view box allows.
 */
export const ProfileTabIcon = ({color, ...svg}: SvgProps) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" {...svg}>
    <Circle cx={12} cy={12} r={11} stroke={OUTLINE} strokeWidth={1.3} />
    <Circle cx={12} cy={9.2} r={3.6} fill={color} stroke="black" />
    <Path
      d="M5.3 19.3c.7-3.2 3.4-5.3 6.7-5.3s6 2.1 6.7 5.3A10 10 0 0 1 12 22a10 10 0 0 1-6.7-2.7Z"
      fill={color}
      stroke="black"
      {...rounded}
    />
  </Svg>
);

/** Something waits behind the tab. */
export const RedDotIcon = (svg: SvgProps) => (
  <Svg width={5} height={5} viewBox="0 0 5 5" fill="none" {...svg}>
    <Circle cx={2.5} cy={2.5} r={2.5} fill={ColorName.HotCinnamon} />
  </Svg>
);
