import React from 'react';
import {StyleSheet, View} from 'react-native';
import {ParaSmall} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, Radius, SpacingType} from '../../ui/theme/theme';

/** White on a white card: the usual shadow would hardly show it. */
const SHADOW = '0 1px 8px rgba(0, 0, 0, 0.25)';

interface TaskTooltipProps {
  text: string;
  /** Across the timeline, like its room. */
  pointsAt: number;
  room: number;
}

const WIDTH = 140;
const POINTER = 14;
/** Between the icon and the bubble, which then hides the line below it whole. */
const GAP = 8;

/** Hangs below an icon, within the timeline's edges. Screen readers hear the icon's own label. */
export function TaskTooltip({text, pointsAt, room}: TaskTooltipProps) {
  const left = Math.max(0, Math.min(room - WIDTH, pointsAt - WIDTH / 2));
  return (
    <View style={[styles.tooltip, {left}]} pointerEvents="none" aria-hidden>
      <View style={[styles.pointer, {left: pointsAt - left - POINTER / 2}]} />
      <View style={styles.bubble}>
        <ParaSmall weight={FontWeight.SemiBold} text={text} textAlign="center" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tooltip: {position: 'absolute', top: '100%', width: WIDTH, paddingTop: GAP},
  bubble: {
    padding: defaultSpacing(SpacingType.Small),
    borderRadius: Radius.Medium,
    backgroundColor: ColorName.White,
    boxShadow: SHADOW,
  },
  pointer: {
    position: 'absolute',
    top: GAP - POINTER / 2,
    width: POINTER,
    height: POINTER,
    backgroundColor: ColorName.White,
    transform: [{rotate: '45deg'}],
    boxShadow: SHADOW,
  },
});
