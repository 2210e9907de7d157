// Positions are measured along the track, in points; its thumb runs from one rounded end to the other.
import React, {useEffect, useEffectEvent, useRef, useState, type ReactNode} from 'react';
import {PanResponder, StyleSheet, useWindowDimensions, View, type GestureResponderEvent} from 'react-native';
import {useNewest} from '../../core/useNewest';
import {useScreenReader} from '../../native/assistance';
import {slideByKey} from '../../native/keyPress';
import {ParaLarge} from '../text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../theme/theme';

interface HorizontalSliderProps {
  /** Neither is negative. When they are equal, nothing can be dragged. */
  min: number;
  max: number;
  /** Values are whole multiples of a step above 1. */
  stepValue?: number;
  initialValue: number;
  /** What a value means. */
  outputFormatter: (value: number) => string;
  onSlidingComplete: (value: number) => void;
  onDisableInteraction?: () => void;
  width?: number;
  /** Beside the value's text. */
  children?: ReactNode;
}

const TRACK = 24;
const THUMB = 16;
const EDGE = 4;
/** A finger that taps isn't quite still. */
const TAP_WAY = 8;

interface Track {
  min: number;
  max: number;
  width: number;
}

export const positionOf = (value: number, {min, max, width}: Track): number =>
  max === min ? width - EDGE : ((value - min) * (width - 2 * EDGE)) / (max - min) + EDGE;

function valueAt(position: number, {min, max, width}: Track, step = 1): number {
  // 3792 comes back from its position as 3791.9999999999995, which is a step less.
  const value = Number((((position - EDGE) * (max - min)) / (width - 2 * EDGE) + min).toPrecision(12));
  if (value <= min) return min;
  if (value >= max) return max;
  return step > 1 ? Math.max(min, Math.floor(value / step) * step) : value;
}

export function HorizontalSlider({width: givenWidth, ...props}: HorizontalSliderProps) {
  const window = useWindowDimensions();
  const width = givenWidth ?? window.width - 2 * defaultSpacing(SpacingType.Medium);
  const {min, max, stepValue, initialValue, outputFormatter, children} = props;
  const track = {min, max, width};
  const isFixed = min === max;
  const [position, setPosition] = useState(() => positionOf(initialValue, track));
  const start = positionOf(initialValue, track);
  useEffect(() => setPosition(start), [start]);

  const reportFixed = useEffectEvent(() => props.onDisableInteraction?.());
  useEffect(() => {
    if (isFixed) reportFixed();
  }, [isFixed, max]);

  const within = (at: number) => Math.min(width - EDGE, Math.max(EDGE, at));
  const slideTo = (at: number, isDone = false) => {
    setPosition(within(at));
    if (isDone) props.onSlidingComplete(valueAt(at, track, stepValue));
  };
  // Its double tap arrives as a touch in the middle of the track.
  const hasScreenReader = useScreenReader();
  const newest = useNewest({slideTo, position, isFixed, hasScreenReader});
  const from = useRef(0);
  const [pan] = useState(() => {
    const finish = (_event: unknown, {dx}: {dx: number}) => newest.current.slideTo(from.current + dx, true);
    /** Not everybody can drag: a tap beside the thumb brings it there. */
    const release = (event: GestureResponderEvent, way: {dx: number; dy: number}) => {
      const at = event.nativeEvent.locationX;
      const isTap = Math.hypot(way.dx, way.dy) < TAP_WAY && Math.abs(at - from.current) > THUMB;
      if (isTap && !newest.current.hasScreenReader) newest.current.slideTo(at, true);
      else finish(event, way);
    };
    return PanResponder.create({
      onStartShouldSetPanResponder: () => !newest.current.isFixed,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => void (from.current = newest.current.position),
      onPanResponderMove: (_event, {dx}) => newest.current.slideTo(from.current + dx),
      onPanResponderRelease: release,
      // A call, another window: what the text says is what counts.
      onPanResponderTerminate: finish,
    });
  });

  const value = position === start ? initialValue : valueAt(position, track, stepValue);
  const left = Math.min(width - EDGE - THUMB, Math.max(EDGE, position - THUMB / 2));
  const nudge = (steps: number) => {
    const step = stepValue ?? 1;
    // The top needs not be a whole step.
    const whole = steps < 0 && value === max ? Math.ceil(max / step) : Math.floor(value / step);
    const next = Math.min(max, Math.max(min, (whole + steps) * step));
    slideTo(positionOf(next, track), true);
  };
  return (
    <View style={{width}}>
      <View style={styles.texts}>
        <ParaLarge weight={FontWeight.ExtraBold} text={outputFormatter(value)} layout={styles.text} />
        {children}
      </View>
      <View
        {...pan.panHandlers}
        testID="slider"
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel="Amount"
        aria-valuemin={min}
        aria-valuemax={max}
        aria-valuenow={value}
        aria-valuetext={outputFormatter(value)}
        // In a browser, a drag ends when the focus goes to something around the slider.
        tabIndex={0}
        {...slideByKey(nudge)}
        accessibilityActions={[{name: 'increment'}, {name: 'decrement'}]}
        onAccessibilityAction={({nativeEvent}) => nudge(nativeEvent.actionName === 'increment' ? 1 : -1)}
        style={[styles.track, {width}]}
      >
        <View style={[styles.filled, {width: left + THUMB + EDGE}]} />
        <View style={[styles.thumb, {left}]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  texts: {flexDirection: 'row', alignItems: 'baseline', flexWrap: 'wrap', marginBottom: 8},
  text: {flexGrow: 1, flexShrink: 1},
  track: {
    height: TRACK,
    borderRadius: TRACK / 2,
    backgroundColor: ColorName.LinenMedium,
    overflow: 'hidden',
    userSelect: 'none',
  },
  // Touches are measured from the left edge of what they meet, which has to be the track.
  filled: {
    height: TRACK,
    borderRadius: TRACK / 2,
    backgroundColor: ColorName.CuriousBlue,
    pointerEvents: 'none',
  },
  thumb: {
    position: 'absolute',
    top: EDGE,
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    backgroundColor: ColorName.White,
    pointerEvents: 'none',
  },
});
