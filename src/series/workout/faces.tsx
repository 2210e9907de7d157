// How a workout felt, as a face.
import React from 'react';
import Svg, {Circle, Ellipse, Path, type SvgProps} from 'react-native-svg';
import {ColorName} from '../../ui/theme/theme';
import {TaskFeedbackOptions} from '../vocabulary';

const INK = '#4E4A48';

interface Features {
  /** Drawn as lines. */
  lines: string;
  hasOpenEyes?: boolean;
  hasTears?: boolean;
}

/**
 * Builds a component, so it has to be called once per face at module level: called while
 * rendering, it would give React a new type each time and remount the picture. Props are spread
 * last, so a caller can override the size.
 */
const face = ({lines, hasOpenEyes, hasTears}: Features) =>
  function Face(svg: SvgProps) {
    // SVG paints in order, so the circle comes first and the lines last, on top of the tears.
    return (
      <Svg width={49} height={48} viewBox="0 0 49 48" fill="none" {...svg}>
        <Circle cx={24.5} cy={24} r={22} fill={ColorName.BrightSun} />
        {hasTears ? (
          <Path d="M13 25h6v14a3 3 0 0 1-6 0ZM30 25h6v14a3 3 0 0 1-6 0Z" fill={ColorName.LightCuriousBlue} />
        ) : null}
        {hasOpenEyes ? (
          <>
            <Ellipse cx={16.5} cy={20} rx={2.5} ry={3.5} fill={INK} />
            <Ellipse cx={32.5} cy={20} rx={2.5} ry={3.5} fill={INK} />
          </>
        ) : null}
        <Path d={lines} stroke={INK} strokeWidth={2.5} strokeLinecap="round" strokeLinejoin="round" />
      </Svg>
    );
  };

/**
 * These pieces of path start with an absolute M, so they can be joined in any order without
 * shifting one another.
 */
const BROWS = 'M12 14q4-3 8-1M29 13q4-2 8 1';
const EYES_DOWN = 'M12 20q4 4 8 0M29 20q4 4 8 0';
const EYES_UP = 'M12 21q4-5 8 0M29 21q4-5 8 0';

export const RelievedFaceEmoji = face({lines: `${BROWS}${EYES_DOWN}M19 33q5.5 3 11 0`});
export const SmilingFaceEmoji = face({lines: `${BROWS}${EYES_UP}M15 29h19q-2 9-9.5 9T15 29Z`});
export const SlightlySmilingFaceEmoji = face({lines: 'M17 32q7.5 5 15 0', hasOpenEyes: true});
export const SmilingFaceEyesClosedEmoji = face({lines: `${EYES_UP}M14 29q10.5 11 21 0`});
export const SadFaceEmoji = face({lines: 'M17 35q7.5-6 15 0', hasOpenEyes: true});
export const CryingFaceEmoji = face({
  lines: 'M12 15l7-3M37 15l-7-3M18 36q6.5-6 13 0',
  hasOpenEyes: true,
  hasTears: true,
});

/**
 * Keyed by the value of the answer; the tile picks between the two faces by whether it is chosen.
 */
export const faces = {
  [TaskFeedbackOptions.TOO_EASY]: {resting: RelievedFaceEmoji, chosen: SmilingFaceEmoji},
  [TaskFeedbackOptions.JUST_RIGHT]: {resting: SlightlySmilingFaceEmoji, chosen: SmilingFaceEyesClosedEmoji},
  [TaskFeedbackOptions.TOO_HARD]: {resting: SadFaceEmoji, chosen: CryingFaceEmoji},
};
