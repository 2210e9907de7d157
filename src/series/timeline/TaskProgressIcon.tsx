/*
 * Draws a task as a circle with three layers on top of one another: the faint icon, the lit icon
 * and the tick. One animated number between 0 and 2 sets the colours and fades the layers into one
 * another. If the look is news, the number starts one step earlier and runs to the present look;
 * otherwise it is set at once. Both ways end by calling onNewsShown, unless the animation is
 * interrupted. An open task also pulses, through a separate value on an outer view.
 */
import React, {useEffect, useState} from 'react';
import {Animated, StyleSheet, View} from 'react-native';
import {useNewest} from '../../core/useNewest';
import {useReducedMotion} from '../../native/assistance';
import {ColorName} from '../../ui/theme/theme';
import type {TaskType} from '../vocabulary';
import {BonusPlayIcon, CheckMark, TaskTypeIcon} from './taskIcons';

/** How a task looks. The animation runs through the numbers in this order. */
export enum TaskLook {
  /**
   * The numbers are positions on the animated scale, and "look - 1" means the look before, so they
   * must stay 0, 1 and 2.
   */
  Later = 0,
  Open = 1,
  Finished = 2,
}

/**
 * The timeline takes its height from this too.
 */
export const ICON_SIZE = 50;
const PULSE_MS = 700;

interface TaskProgressIconProps {
  type: TaskType;
  look: TaskLook;
  hasBonusPlay: boolean;
  /** The icon shows how it came to look so. */
  isNews: boolean;
  /** An open task breathes, unless the timeline stands still. */
  isStill: boolean;
  /**
   * Also called when nothing is animated, as soon as the look is set.
   */
  onNewsShown?: () => void;
}

/** One task of the timeline: faint, then white with a green ring, then green with a tick. */
export function TaskProgressIcon(props: TaskProgressIconProps) {
  const {type, look, hasBonusPlay, isStill, onNewsShown} = props;
  const prefersStill = useReducedMotion();
  // Later is the first look, so there is no earlier one to start from; "look - 1" would be -1.
  const isNews = props.isNews && !prefersStill && look !== TaskLook.Later;
  const [shown] = useState(() => new Animated.Value(isNews ? look - 1 : look));
  // The effect depends on this holder and not on the callback, so a parent passing a new function
  // on a render doesn't restart the animation.
  const report = useNewest(onNewsShown);

  useEffect(() => {
    if (!isNews) {
      shown.setValue(look);
      return report.current?.();
    }
    // A tick comes at once and takes 700 ms; an opening waits one second and then takes another.
    // Colours can't run on the native driver, so it is off here.
    const change = Animated.timing(shown, {
      toValue: look,
      duration: look === TaskLook.Finished ? PULSE_MS : 1000,
      delay: look === TaskLook.Finished ? 0 : 1000,
      useNativeDriver: false,
    });
    change.start(({finished}) => {
      // A stopped animation ends with finished false, so a change that was cut short isn't
      // reported as shown.
      if (finished) report.current?.();
    });
    return () => change.stop();
  }, [isNews, look, shown, report]);

  const scale = usePulse(look === TaskLook.Open && !isStill && !prefersStill);
  // Takes one value for each look and blends between them. At 1.5, halfway from open to finished,
  // the lit icon and the tick both have an opacity of 0.5.
  const by = <Value extends string | number>(later: Value, open: Value, finished: Value) =>
    shown.interpolate({inputRange: [0, 1, 2], outputRange: [later, open, finished] as string[] | number[]});
  const {LightDelightGreen, White, DelightGreen} = ColorName;
  return (
    <Animated.View style={{transform: [{scale}]}}>
      <Animated.View
        style={[
          styles.circle,
          {
            backgroundColor: by<string>(LightDelightGreen, White, DelightGreen),
            borderColor: by<string>(LightDelightGreen, DelightGreen, DelightGreen),
          },
        ]}
      >
        <Animated.View style={[styles.layer, {opacity: by(1, 0, 0)}]}>
          <TaskTypeIcon type={type} isLit={false} />
        </Animated.View>
        <Animated.View style={[styles.layer, {opacity: by(0, 1, 0)}]}>
          <TaskTypeIcon type={type} isLit />
        </Animated.View>
        <Animated.View style={[styles.layer, {opacity: by(0, 0, 1)}]}>
          <CheckMark />
        </Animated.View>
        {hasBonusPlay && look !== TaskLook.Finished ? (
          <View style={styles.bonus}>
            <BonusPlayIcon />
          </View>
        ) : null}
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The pulse runs on the native driver, so its value belongs to the outer view, apart from the
 * circle's colours, which are driven from JavaScript.
 */
function usePulse(isOn: boolean): Animated.Value {
  const [scale] = useState(() => new Animated.Value(1));
  useEffect(() => {
    if (!isOn) return;
    const step = (toValue: number) =>
      Animated.timing(scale, {toValue, duration: PULSE_MS, useNativeDriver: true});
    // Growing, holding and shrinking take 700 ms each, so a round lasts 2.1 seconds.
    const pulse = Animated.loop(Animated.sequence([step(1.2), Animated.delay(PULSE_MS), step(1)]));
    pulse.start();
    return () => {
      pulse.stop();
      // Stopping can catch the icon half grown; this gives it back its normal size.
      scale.setValue(1);
    };
  }, [isOn, scale]);
  return scale;
}

const styles = StyleSheet.create({
  circle: {
    width: ICON_SIZE,
    height: ICON_SIZE,
    borderRadius: ICON_SIZE / 2,
    borderWidth: 1.5,
    boxShadow: '0 5px 5px rgba(0, 0, 0, 0.1)',
  },
  layer: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
  bonus: {position: 'absolute', top: 30, left: 30},
});
