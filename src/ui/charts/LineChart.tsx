// A curve that takes the colour of the zone it runs through.
import React, {useId} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import Svg, {Defs, LinearGradient, Path, Stop} from 'react-native-svg';
import {ParaSmallest} from '../text/text';
import {FontWeight} from '../theme/theme';
import {drawable, LimitLines, scaleOf, useChartSize, type ChartLimitLine} from './chartFrame';

export interface LineChartData {
  x: number[];
  /** One for each `x`. */
  y: number[];
  /** Each colour holds from its value up to the next one's; in rising order. */
  colors: {value: number; color: string}[];
  limits: ChartLimitLine[];
  visibleXRangeMinimum: number;
  visibleXRangeMaximum: number;
  xLabelColor: string;
  /** Of the values, in English. */
  unit: string;
}

interface LineChartProps {
  data: LineChartData;
  /** Its height is the chart's. */
  style: StyleProp<ViewStyle>;
  testID?: string;
  /** The text below the curve at a quarter of its width, at half, and so on. Without it there is none. */
  xLabelOf?: (x: number) => string;
  /** What is measured: screen readers say it before the lowest and the highest value. */
  accessibilityText: string;
}

const AXIS_HEIGHT = 24;
const QUARTERS = [0, 0.25, 0.5, 0.75, 1];

export function TavrLineChartView({data, style, testID, xLabelOf, accessibilityText}: LineChartProps) {
  const {width, height, onLayout} = useChartSize(style);
  const zones = `zones${useId().replace(/\W/g, '')}`;
  const {colors, limits, visibleXRangeMinimum: first, visibleXRangeMaximum: last} = data;
  const range = last - first || 1;
  const ground = height - (xLabelOf ? AXIS_HEIGHT : 1);

  const points = data.x
    .map((x, index) => ({x, y: drawable(data.y[index])}))
    .filter(({x, y}) => x >= first && x <= last && y > 0);
  const values = points.map(({y}) => y);
  const topOf = scaleOf([...values, ...limits.map(({value}) => value)], ground);
  const d = points.map(({x, y}) => `${(((x - first) / range) * width).toFixed(1)} ${topOf(y).toFixed(1)}`);
  const offsetOf = (value: number) => Math.min(1, Math.max(0, (ground - topOf(value)) / ground));

  return (
    <View
      style={style}
      testID={testID}
      onLayout={onLayout}
      accessible
      role="img"
      aria-label={`${accessibilityText}: ${rangeInWords(values, data.unit)}`}
    >
      <Svg width={width} height={ground}>
        <Defs>
          <LinearGradient id={zones} gradientUnits="userSpaceOnUse" x1={0} x2={0} y1={ground} y2={0}>
            {colors.flatMap(({value, color}, index) => {
              const next = colors[index + 1];
              return [offsetOf(value), next ? offsetOf(next.value) : 1].map((offset, end) => (
                <Stop key={`${index}-${end}`} offset={offset} stopColor={color} />
              ));
            })}
          </LinearGradient>
        </Defs>
        {d.length ? (
          <Path
            // A single sample still leaves a dot.
            d={`M${d.join('L')}${d.length === 1 ? 'h0.1' : ''}`}
            stroke={`url(#${zones})`}
            strokeWidth={2}
            strokeLinecap="round"
            strokeLinejoin="round"
            fill="none"
          />
        ) : null}
      </Svg>
      {xLabelOf ? (
        <View style={styles.axis}>
          {QUARTERS.map(share => (
            <ParaSmallest
              key={share}
              weight={FontWeight.SemiBold}
              text={xLabelOf(first + share * range)}
              color={data.xLabelColor}
            />
          ))}
        </View>
      ) : null}
      <LimitLines limits={limits} topOf={topOf} />
    </View>
  );
}

function rangeInWords(values: number[], unit: string): string {
  const [lowest, highest] = values.reduce(
    ([low, high], value) => [Math.min(low, value), Math.max(high, value)],
    [Infinity, 0],
  );
  return values.length ? `${Math.round(lowest)} to ${Math.round(highest)} ${unit}` : 'no values';
}

const styles = StyleSheet.create({
  axis: {flexDirection: 'row', justifyContent: 'space-between', paddingTop: 4},
});
