// What the charts share: their size, the height of a value, and the lines of the recommended levels.
import React, {useState} from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type LayoutChangeEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import {ParaSmallest} from '../text/text';
import {ColorName, FontWeight, opacityToHex} from '../theme/theme';

export interface ChartLimitLine {
  value: number;
  label: string;
  color: string;
}

/** Above the highest value, for its text. */
const ROOM_ABOVE = 20;
const SIDE_MARGINS = 16;

/** A chart is drawn at once, as wide as most screens show it, and again if its place turns out to be another. */
export function useChartSize(style: StyleProp<ViewStyle>) {
  const window = useWindowDimensions();
  const height = Number(StyleSheet.flatten(style)?.height) || 0;
  const [measured, setMeasured] = useState<{width: number; height: number}>();
  return {
    ...(measured ?? {width: window.width - SIDE_MARGINS, height}),
    onLayout: ({nativeEvent}: LayoutChangeEvent) => setMeasured(nativeEvent.layout),
  };
}

/** Nothing is negative or missing in a drawing. */
export const drawable = (value: number | null | undefined): number =>
  Number.isFinite(value) ? Math.max(0, value!) : 0;

/** From a value to its distance from the top. A chart of zeros lies flat on the ground. */
export function scaleOf(values: number[], ground: number) {
  const highest = values.reduce((most, value) => Math.max(most, value), 0) || 1;
  return (value: number) => ground - (value / highest) * Math.max(0, ground - ROOM_ABOVE);
}

interface LimitLinesProps {
  limits: ChartLimitLine[];
  topOf: (value: number) => number;
}

/** Out of the way of touches. */
export const LimitLines = ({limits, topOf}: LimitLinesProps) => (
  <View style={styles.lines}>
    {limits.map(({value, label, color}) => (
      <View key={label} style={[styles.line, {top: topOf(value), borderColor: color}]}>
        <ParaSmallest weight={FontWeight.SemiBold} text={label} color={color} layout={styles.label} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  lines: {...StyleSheet.absoluteFill, pointerEvents: 'none'},
  line: {position: 'absolute', left: 0, right: 0, borderTopWidth: 1, borderStyle: 'dashed'},
  label: {
    position: 'absolute',
    bottom: 2,
    left: 0,
    paddingHorizontal: 2,
    borderRadius: 2,
    backgroundColor: `${ColorName.White}${opacityToHex(0.8)}`,
  },
});
