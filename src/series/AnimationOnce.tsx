import React, {useCallback, useEffect, useRef} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {useNewest} from '../core/useNewest';
import {AnimationPlayer} from '../native/animationPlayer';
import type {AnimationSource} from '../native/animationSource';
import {useReducedMotion} from '../native/assistance';

interface AnimationOnceProps {
  source: AnimationSource;
  /** Called once: at the end, or after this time when the end is never reported. */
  onEnd: () => void;
  limitMs: number;
  style?: StyleProp<ViewStyle>;
}

/** For a celebration that something waits for. People who want less motion don't wait. */
export function AnimationOnce({source, onEnd, limitMs, style}: AnimationOnceProps) {
  const isReduced = useReducedMotion();
  const hasEnded = useRef(false);
  const newestOnEnd = useNewest(onEnd);
  const end = useCallback(() => {
    if (!hasEnded.current) newestOnEnd.current();
    hasEnded.current = true;
  }, [newestOnEnd]);

  useEffect(() => {
    const timer = setTimeout(end, isReduced ? 0 : limitMs);
    return () => clearTimeout(timer);
  }, [isReduced, limitMs, end]);

  return <AnimationPlayer source={source} loop={false} onAnimationFinish={end} style={style} />;
}
