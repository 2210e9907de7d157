/*
 * Draws a star outline with a smaller one inside and two Zs at its upper right. The caller's props
 * come after the defaults and win over them; the viewBox keeps the proportions at another size.
 * Screen readers skip it.
 */
import React from 'react';
import Svg, {Path, type SvgProps} from 'react-native-svg';

const GREY = '#E8E6E4';

/** A star fast asleep: there is nothing to join. */
export const EmptyChallengesIllustration = (svg: SvgProps) => (
  <Svg width={118} height={113} viewBox="0 0 118 113" fill="none" aria-hidden {...svg}>
    <Path
      d="m50 28 12 24.5 27 4-19.5 19 4.6 27L50 90l-24.1 12.5 4.6-27L11 56.5l27-4Z"
      stroke={GREY}
      strokeWidth={4}
      strokeLinejoin="round"
    />
    <Path
      d="m50 44 7 14.5 16 2.3-11.5 11.3 2.7 16L50 80.5l-14.2 7.6 2.7-16L27 60.8l16-2.3Z"
      stroke={GREY}
      strokeWidth={2}
      strokeLinejoin="round"
    />
    <Path
      d="M80 22h13L80 37h13M98 4h16L98 22h16"
      stroke={GREY}
      strokeWidth={4}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
