/*
 * Draws a day's mark in one of four looks, from whether the goal was met and whether it is about
 * steps. A met step goal has an icon of its own; the other three share one circle.
 */
import React from 'react';
import Svg, {Circle, Ellipse, Path} from 'react-native-svg';
import {ColorName} from '../../ui/theme/theme';
import {StepsIcon} from '../metricIcons';

interface DayIconProps {
  isMet: boolean;
  /** Footprints in place of ticks. */
  isAboutSteps: boolean;
}

const GREY = '#B3B0AD';

/** Whether the goal of a day was met. */
export function DayIcon({isMet, isAboutSteps}: DayIconProps) {
  // After this return, a mark about steps is an unmet one. That is why the footprints below are
  // plain grey, while the tick still chooses between white on green and grey on white.
  if (isMet && isAboutSteps) return <StepsIcon size={24} />;
  return (
    <Svg width={25} height={24} viewBox="0 0 25 24" fill="none" aria-hidden>
      <Circle
        cx={12.5}
        cy={12}
        r={11}
        fill={isMet ? ColorName.DelightGreen : ColorName.White}
        stroke={isMet ? ColorName.DelightGreen : GREY}
      />
      {isAboutSteps ? (
        <>
          <Ellipse cx={9.5} cy={10} rx={1.9} ry={3} fill={GREY} />
          <Ellipse cx={15.5} cy={9} rx={1.9} ry={3} fill={GREY} />
          <Circle cx={9.7} cy={15} r={1.3} fill={GREY} />
          <Circle cx={15.3} cy={14} r={1.3} fill={GREY} />
        </>
      ) : (
        <Path
          d="m7.5 12.3 3.5 3.4 6.5-7"
          stroke={isMet ? ColorName.White : GREY}
          strokeWidth={2}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      )}
    </Svg>
  );
}
