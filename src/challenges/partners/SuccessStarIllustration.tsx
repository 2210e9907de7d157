/*
 * Draws a fixed picture as SVG, with strokes scattered around a rounded star. The caller's props
 * are spread last, so a width or height given there replaces the default of 180 while the viewBox
 * keeps the proportions.
 */
import React from 'react';
import Svg, {Path, type SvgProps} from 'react-native-svg';

/**
 * Pairs of strokes mirror each other about x = 90, the middle: one starts at 38, its twin at 142.
 */
const CONFETTI =
  'M90 8v16M38 26l9 13M142 26l-9 13M10 74l15 5M170 74l-15 5M18 130l14-7M162 130l-14-7M58 168l6-14M122 168l-6-14';
const SPARKLES =
  'M62 12l4 9M118 12l-4 9M18 48l10 6M162 48l-10 6M6 102h11M174 102h-11M36 152l8-8M144 152l-8-8M90 160v12';

/** A star among confetti: something has gone well. */
export const SuccessStarIllustration = (svg: SvgProps) => (
  <Svg width={180} height={180} viewBox="0 0 180 180" fill="none" {...svg}>
    <Path d={CONFETTI} stroke="#4BBD93" strokeWidth={6} strokeLinecap="round" />
    <Path d={SPARKLES} stroke="#FBF3DC" strokeWidth={5} strokeLinecap="round" />
    <Path
      d="m90 46 13.2 27 29.8 4.2-21.6 20.9 5.2 29.5L90 113.6l-26.6 14 5.2-29.5L47 77.2 76.8 73Z"
      fill="#FFCF4A"
      stroke="#FFCF4A"
      strokeWidth={12}
      strokeLinejoin="round"
    />
  </Svg>
);
