// A row of bars that scrolls sideways behind the lines of the recommended levels. It opens at its end,
// where the newest bars stand. To screen readers and the keyboard it is one control that goes from bar to bar.
import React, {useRef, useState} from 'react';
import {Pressable, ScrollView, StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import Svg, {Path} from 'react-native-svg';
import {commaSeparateDigits, joinWithDelimiter} from '../../core/text';
import {slideByKey} from '../../native/keyPress';
import {ParaSmallest} from '../text/text';
import {ColorName, ColorType, defaultColor, FontWeight, Radius} from '../theme/theme';
import {drawable, LimitLines, scaleOf, useChartSize, type ChartLimitLine} from './chartFrame';

export interface BarChartData {
  x: string[];
  /** Of each bar, its parts from the bottom up. */
  y: number[][];
  /** Of the parts. */
  colors: string[];
  /** Names of the parts, for screen readers. */
  labels: string[];
  /** What screen readers say after a value. English, like the chart's name. */
  unit: string;
  labelColor: string;
  xLabelColor: string;
  limits: ChartLimitLine[];
  /** How many bars fill the width. */
  visibleXRangeMaximum: number;
  /** Bars can be pressed, and the pressed one stands out. */
  enableBarHighlight: boolean;
  /** Decimal places of the values; none when missing. */
  fixed?: number;
  chartType?: string;
  type?: string;
}

interface BarChartProps {
  data: BarChartData;
  /** Its height is the chart's. */
  style: StyleProp<ViewStyle>;
  /** What is counted. */
  accessibilityText: string;
  testId?: string;
  onSelect?: (event: {nativeEvent: {index: number}}) => void;
}

/** Of a bar in its place. */
const BAR_SHARE = 0.5;
const AXIS_HEIGHT = 22;
const VALUE_HEIGHT = 18;
/** Beside the bars, for the names of the lines. */
const LINE_NAMES_WIDTH = 48;

export function TavrBarChartView({data, style, accessibilityText, testId, onSelect}: BarChartProps) {
  const {width, height, onLayout} = useChartSize(style);
  // Grows with the phone's font size, and with labels of two lines.
  const [axisHeight, setAxisHeight] = useState(AXIS_HEIGHT);
  const [selected, select] = useState<number>();
  const scrollView = useRef<ScrollView>(null);

  const {x, labels, limits, enableBarHighlight, fixed = 0, unit} = data;
  const bars = x.map((_, index) => (data.y[index] ?? []).map(drawable));
  const ground = Math.max(0, height - axisHeight);
  const topOf = scaleOf([...bars.map(sumOf), ...limits.map(({value}) => value)], ground);
  const marginLeft = limits.length ? LINE_NAMES_WIDTH : 0;
  const slot = (width - marginLeft) / Math.max(1, data.visibleXRangeMaximum);
  const textOf = (value: number) => commaSeparateDigits(value.toFixed(fixed));
  const isOnLine = (sum: number) =>
    limits.some(({value}) => value > sum && topOf(value) > topOf(sum) - VALUE_HEIGHT);

  const last = x.length - 1;
  const current = Math.min(selected ?? last, last);
  const inWords = (index: number) => {
    const parts = bars[index] ?? [];
    return `${x[index]}: ${textOf(sumOf(parts))} ${unit}${partsInWords(parts.map(textOf), labels)}`;
  };
  const press = (index: number) => {
    if (!enableBarHighlight) return;
    select(index);
    onSelect?.({nativeEvent: {index}});
  };
  const step = (by: number) => {
    const next = Math.min(last, Math.max(0, current + by));
    select(next);
    scrollView.current?.scrollTo({x: (next + 0.5) * slot - (width - marginLeft) / 2, animated: false});
  };
  return (
    <View
      style={style}
      testID={testId}
      onLayout={onLayout}
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={joinWithDelimiter(
        [accessibilityText, limits.length && `recommended: ${limits.map(({label}) => label).join(', ')}`],
        ', ',
      )}
      aria-valuemin={1}
      aria-valuemax={x.length}
      aria-valuenow={current + 1}
      aria-valuetext={inWords(current)}
      accessibilityActions={enableBarHighlight ? [...MOVES, {name: 'activate'}] : MOVES}
      onAccessibilityAction={({nativeEvent: {actionName}}) => {
        if (actionName === 'activate') press(current);
        else step(actionName === 'increment' ? 1 : -1);
      }}
      // An iPhone would touch the middle of the chart instead.
      onAccessibilityTap={() => press(current)}
      tabIndex={0}
      {...slideByKey(step)}
      {...pressByEnter(() => press(current))}
    >
      {/* Behind the values: one that stands on a line interrupts it. */}
      <LimitLines limits={limits} topOf={topOf} />
      <ScrollView
        horizontal
        ref={scrollView}
        style={{marginLeft}}
        showsHorizontalScrollIndicator={false}
        // Browsers know no first offset.
        onContentSizeChange={() => scrollView.current?.scrollToEnd({animated: false})}
        tabIndex={-1}
      >
        <View aria-hidden style={[styles.content, {width: slot * x.length, height}]}>
          <Bars bars={bars} colors={data.colors} slot={slot} topOf={topOf} height={ground} />
          <View style={styles.axis} onLayout={({nativeEvent}) => setAxisHeight(nativeEvent.layout.height)}>
            {x.map((label, index) => (
              <ParaSmallest
                key={index}
                weight={FontWeight.SemiBold}
                text={label}
                color={data.xLabelColor}
                textAlign="center"
                layout={[styles.label, {width: slot}]}
              />
            ))}
          </View>
          {bars.map((parts, index) => {
            const sum = sumOf(parts);
            return (
              <Pressable
                key={index}
                tabIndex={-1}
                disabled={!enableBarHighlight}
                onPress={() => press(index)}
                style={[
                  styles.place,
                  {left: index * slot, width: slot},
                  index === selected && styles.selected,
                ]}
              >
                {sum > 0 ? (
                  <View style={[styles.value, {bottom: height - topOf(sum) + 2}]}>
                    <ParaSmallest
                      weight={FontWeight.SemiBold}
                      text={textOf(sum)}
                      color={data.labelColor}
                      layout={isOnLine(sum) && styles.onLine}
                    />
                  </View>
                ) : null}
              </Pressable>
            );
          })}
        </View>
      </ScrollView>
    </View>
  );
}

const MOVES = [{name: 'increment'}, {name: 'decrement'}];

/** Browsers press no slider by themselves; phones have no such event. */
const pressByEnter = (press: () => void): object => ({
  onKeyDownCapture: ({key}: {key: string}) => {
    if (key === 'Enter') press();
  },
});

const sumOf = (parts: number[]) => parts.reduce((sum, part) => sum + part, 0);

const partsInWords = (texts: string[], labels: string[]) =>
  texts.length > 1
    ? ` (${texts.map((text, part) => `${labels[part] ?? ''} ${text}`.trim()).join(', ')})`
    : '';

interface BarsProps {
  bars: number[][];
  colors: string[];
  slot: number;
  topOf: (value: number) => number;
  height: number;
}

/** One path for each colour, however many bars there are. */
function Bars({bars, colors, slot, topOf, height}: BarsProps) {
  const paths = colors.map(() => '');
  bars.forEach((parts, index) => {
    const highest = parts.findLastIndex(part => part > 0);
    let below = 0;
    parts.forEach((part, series) => {
      if (!part) return;
      const bottom = topOf(below);
      below += part;
      const left = (index + (1 - BAR_SHARE) / 2) * slot;
      const box = {left, top: topOf(below), width: slot * BAR_SHARE, bottom};
      paths[series] += barPath(box, series === highest ? Radius.Small : 0);
    });
  });
  return (
    <Svg width={slot * bars.length} height={height}>
      {paths.map((d, series) => (d ? <Path key={series} d={d} fill={colors[series]} /> : null))}
    </Svg>
  );
}

interface Box {
  left: number;
  top: number;
  width: number;
  bottom: number;
}

/** With rounded upper corners. */
function barPath({left, top, width, bottom}: Box, radius: number): string {
  const r = Math.min(radius, width / 2, bottom - top);
  return `M${left} ${bottom}V${top + r}q0 ${-r} ${r} ${-r}h${width - 2 * r}q${r} 0 ${r} ${r}V${bottom}Z`;
}

const styles = StyleSheet.create({
  content: {overflow: 'hidden'},
  label: {paddingHorizontal: 1},
  axis: {position: 'absolute', bottom: 0, left: 0, flexDirection: 'row', paddingTop: 4, paddingBottom: 4},
  // Over the drawing: browsers complain about touches on the drawing itself.
  place: {position: 'absolute', top: 0, bottom: 0, borderRadius: Radius.Small},
  selected: {backgroundColor: `${defaultColor(ColorType.Base, 0)}0D`},
  // Wider than its place if it has to be.
  value: {position: 'absolute', left: -8, right: -8, alignItems: 'center'},
  onLine: {backgroundColor: ColorName.Linen, paddingHorizontal: 2, borderRadius: 2},
});
