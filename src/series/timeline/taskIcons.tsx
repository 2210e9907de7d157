// The drawings of tasks: on the timeline, and on the card of the day.
import React from 'react';
import {Image, StyleSheet} from 'react-native';
import Svg, {Circle, Path, Rect, type SvgProps} from 'react-native-svg';
import {AppAssets} from '../../assets/AppAssets';
import {ColorName} from '../../ui/theme/theme';
import {TaskType} from '../vocabulary';

/**
 * Drawn on a grid of 24 by 24, which the viewBox scales to the size asked for.
 */
const BUBBLE =
  'M3 4.5C3 3.1 4.1 2 5.5 2h13C19.9 2 21 3.1 21 4.5v10c0 1.4-1.1 2.5-2.5 2.5H12l-5 5v-5H5.5A2.5 2.5 0 0 1 3 14.5v-10Z';
/**
 * The hook of the question mark alone; its dot is a separate circle.
 */
const QUESTION = 'M9.6 7.4c.2-1.2 1.2-2 2.5-2 1.4 0 2.4.9 2.4 2.1 0 1.7-2.3 1.9-2.3 3.6';

/** A speech bubble with a question mark. */
export const QuizIcon = ({color = ColorName.LinenDarkest, ...svg}: SvgProps) => (
  <Svg width={16} height={17} viewBox="0 0 24 24" fill="none" {...svg}>
    <Path d={BUBBLE} stroke={color} strokeWidth={1.8} strokeLinejoin="round" />
    <Path d={QUESTION} stroke={color} strokeWidth={1.8} strokeLinecap="round" />
    <Circle cx={12.2} cy={13.6} r={1.1} fill={color} />
  </Svg>
);

/** Faint until its day has come. */
export function TaskTypeIcon({type, isLit}: {type: TaskType; isLit: boolean}) {
  // Workouts have a picture for each state. Other types all share the drawn quiz icon, which
  // changes its colour and opacity instead.
  if (type === TaskType.WORKOUT) {
    const {workoutActive, workoutInactive} = AppAssets.images.series;
    return <Image source={isLit ? workoutActive : workoutInactive} style={styles.workout} />;
  }
  // QuizIcon spreads its props after its own defaults, so this size of 30 by 30 replaces 16 by 17.
  // Unlit, the icon keeps a fifth of its opacity.
  return (
    <QuizIcon
      width={30}
      height={30}
      color={isLit ? ColorName.DelightGreen : ColorName.LinenDarkest}
      opacity={isLit ? 1 : 0.2}
    />
  );
}

/**
 * White, so it needs a coloured ground: the timeline fades it in while the circle turns green.
 */
export const CheckMark = () => (
  <Svg width={36} height={36} viewBox="0 0 24 24" fill="none">
    <Path
      d="m6 12.5 4 4 8-9"
      stroke={ColorName.White}
      strokeWidth={2.5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

/** Finishing the task gives a play of the game of chance. */
export const BonusPlayIcon = () => (
  <Svg width={16} height={16} viewBox="0 0 16 16" fill="none">
    <Circle cx={8} cy={8} r={8} fill={ColorName.BrightSun} />
    <Rect x={4} y={7.6} width={8} height={4.4} fill={ColorName.White} />
    <Rect x={3.4} y={5.4} width={9.2} height={1.8} fill={ColorName.White} />
    <Path d="M8 5.4C7 3 4.8 3.6 6 5M8 5.4C9 3 11.2 3.6 10 5" stroke={ColorName.White} strokeWidth={1} />
  </Svg>
);

/**
 * As large as the tick that takes its place; "contain" keeps the picture's proportions within the
 * square.
 */
const styles = StyleSheet.create({workout: {width: 36, height: 36, resizeMode: 'contain'}});
