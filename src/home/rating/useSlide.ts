/*
 * Drives a vertical shift with one animated value: at 0 the sheet is a full height below its
 * place, at 1 it is in it.
 */
import {useEffect, useState} from 'react';
import {Animated} from 'react-native';
import {useReducedMotion} from '../../native/assistance';
import {isBrowser} from '../../native/platform';

const SLIDE_MS = 800;
const PAUSE_MS = 500;

/** Moves a sheet up to its place, and down again when it is done. */
export function useSlide(height: number) {
  const isMotionReduced = useReducedMotion();
  // Kept in state so that each render goes on with the same value.
  const [position] = useState(() => new Animated.Value(0));
  const slide = (toValue: number, delay: number) =>
    Animated.timing(position, {
      toValue,
      delay,
      duration: isMotionReduced ? 0 : SLIDE_MS,
      useNativeDriver: !isBrowser,
    });

  useEffect(() => {
    slide(1, PAUSE_MS).start();
    return () => position.stopAnimation();
  }, []); // eslint-disable-line react-hooks/exhaustive-deps -- it comes once

  return {
    style: {
      transform: [{translateY: position.interpolate({inputRange: [0, 1], outputRange: [height, 0]})}],
    },
    // An animation that was stopped reports finished as false, so a sheet unmounted on its way
    // down doesn't call back.
    leave: (then: () => void, delay = 0) => slide(0, delay).start(({finished}) => finished && then()),
  };
}
