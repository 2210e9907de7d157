// Icons of the rows on detail pages.
import React from 'react';
import Svg, {Circle, Path, Rect, type SvgProps} from 'react-native-svg';
import {ColorName} from '../theme/theme';

/**
 * A filled pointer with stroked rays around it, both in `color`. As the view box stays at 16, a
 * width and height of 32 draw it at twice the size.
 */
export const WebsiteIcon = ({color = ColorName.CuriousBlue, ...svg}: SvgProps) => (
  <Svg width={16} height={16} viewBox="0 0 16 16" fill="none" {...svg}>
    <Path d="m6 6 9 3.2-3.9 1.9L9.2 15 6 6Z" fill={color} />
    <Path
      d="M6.2 3.4V1M3.4 6.2H1M4.2 4.2 2.4 2.4M8.3 4.2 10 2.4M4.2 8.3 2.4 10"
      stroke={color}
      strokeWidth={1.4}
      strokeLinecap="round"
    />
  </Svg>
);

/**
 * The first path is the handset as a closed outline, the second the arc beside it. Neither is
 * filled, so `color` shows in the strokes alone.
 */
export const PhoneIcon = ({color = ColorName.CuriousBlue, ...svg}: SvgProps) => (
  <Svg width={21} height={20} viewBox="0 0 21 20" fill="none" {...svg}>
    <Path
      d="M18.5 14.2v2.4a1.7 1.7 0 0 1-1.9 1.7A16.6 16.6 0 0 1 2.2 4a1.7 1.7 0 0 1 1.7-1.9h2.4c.8 0 1.5.6 1.6 1.4.1.8.3 1.6.6 2.3.2.6.1 1.3-.4 1.8l-1 1a13.3 13.3 0 0 0 5 5l1-1c.5-.5 1.2-.6 1.8-.4.7.3 1.5.5 2.3.6.7.1 1.3.7 1.3 1.4Z"
      stroke={color}
      strokeWidth={1.5}
      strokeLinejoin="round"
    />
    <Path d="M13.2 2.2a6.2 6.2 0 0 1 5 5" stroke={color} strokeWidth={1.5} strokeLinecap="round" />
  </Svg>
);

/** Takes its colour from `fill`. */
export const EmailIcon = ({fill = ColorName.CuriousBlue, ...svg}: SvgProps) => (
  <Svg width={16} height={16} viewBox="2 -2 16 16" fill="none" {...svg}>
    <Path
      d="M3.6 3h10.8c.9 0 1.6.7 1.6 1.5v7c0 .8-.7 1.5-1.6 1.5H3.6c-.9 0-1.6-.7-1.6-1.5v-7C2 3.7 2.7 3 3.6 3Zm.6 1.5L9 8.2l4.8-3.7H4.2ZM3.5 5.8v5.7h11V5.8L9 10 3.5 5.8Z"
      fill={String(fill)}
      fillRule="evenodd"
    />
  </Svg>
);

/**
 * The path nests three deep: the page, a smaller page cut out of it, and the lines of text. Under
 * the even-odd rule these are filled, empty and filled again, which leaves a bordered sheet with
 * writing on it.
 */
export const TermsIcon = ({color = ColorName.CuriousBlue, ...svg}: SvgProps) => (
  <Svg width={16} height={16} viewBox="0 0 16 16" fill="none" {...svg}>
    <Path
      d="M3.5 1h6.2l3.8 3.8V14c0 .6-.4 1-1 1h-9c-.6 0-1-.4-1-1V2c0-.6.4-1 1-1Zm.5 1.5v11h8V5.8H8.7V2.5H4Zm1.3 4.3h5.4V8H5.3V6.8Zm0 2.2h5.4v1.2H5.3V9Zm0 2.2h3.4v1.2H5.3v-1.2Z"
      fill={color}
      fillRule="evenodd"
    />
  </Svg>
);

interface CalendarIconProps extends SvgProps {
  /**
   * Also fills the day marks, besides drawing the outlines.
   */
  borderColor?: string;
  /**
   * For the rings and the edge of the day marks; the page itself takes `color`.
   */
  fillColor?: string;
}

/**
 * Left edges of the two binding rings. Each is 2.21 wide, so the second ends at 12.052 and leaves
 * the same margin of about 3.95 on the right as on the left.
 */
const RING_X = [3.947, 9.842];
/**
 * Left edges of the day marks, about 3.685 apart. The middle one, 1.21 wide, is centred on x = 8.
 */
const DAY_X = [3.71, 7.395, 11.079];
/**
 * Two rows by three columns give six marks.
 */
const DAY_Y = [8.5, 12];

/**
 * The rings fall back from `fillColor` to `color` to 'none', while the page looks at `color`
 * alone. With only `color` set, page and rings are filled and the day marks keep their LinenDark
 * edge. The rings come after the page's top edge so that they cover it.
 */
export const CalendarIcon = ({
  borderColor = ColorName.LinenDark,
  fillColor,
  color,
  ...svg
}: CalendarIconProps) => (
  <Svg width={16} height={16} viewBox="0 0 16 16" fill="none" {...svg}>
    <Path d="M1 6.6h14V14a1 1 0 0 1-1 1H2a1 1 0 0 1-1-1V6.6Z" fill={color ?? 'none'} stroke={borderColor} />
    <Path d="M1 6.6V4a1.3 1.3 0 0 1 1.3-1.3h11.4A1.3 1.3 0 0 1 15 4v2.6" stroke={borderColor} />
    {RING_X.map(x => (
      <Rect
        key={x}
        x={x}
        y={1}
        width={2.21}
        height={3.5}
        rx={1}
        fill={fillColor ?? color ?? 'none'}
        stroke={borderColor}
      />
    ))}
    {DAY_Y.flatMap(y =>
      DAY_X.map(x => (
        <Rect
          key={`${x} ${y}`}
          x={x}
          y={y}
          width={1.21}
          height={1.1}
          rx={0.5}
          fill={borderColor}
          stroke={fillColor ?? ColorName.LinenDark}
          strokeWidth={0.4}
        />
      )),
    )}
  </Svg>
);

/**
 * The strokes are fixed, so a `color` passed in doesn't change them.
 */
export const PersonIcon = (svg: SvgProps) => (
  <Svg width={12} height={12} viewBox="0 0 12 12" fill="none" {...svg}>
    <Circle cx={6} cy={3} r={2.5} stroke={ColorName.LinenDark} />
    <Path d="M1 11c0-2.8 2.2-5 5-5s5 2.2 5 5H1Z" stroke={ColorName.LinenDark} strokeLinejoin="round" />
  </Svg>
);
