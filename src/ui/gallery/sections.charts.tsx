/*
 * Builds the samples of charts, progress displays, codes and history rows. Most of the data is
 * computed or written out at load, before the list, and the draw functions hand it to the
 * components when they run. The chart data sets build on one another: the minutes and the all-zero
 * sample are copies of the steps with some fields replaced, so a change to the steps reaches them
 * too. The numbers come from fixed formulas, not from random values or the clock, so a sample
 * looks the same on each run.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {HistoryList} from '../cards/HistoryList';
import {HistoryRow} from '../cards/HistoryRow';
import {CategoryBadge} from '../cards/badges';
import {TavrBarChartView, type BarChartData} from '../charts/BarChart';
import {FilledBar} from '../charts/FilledBar';
import {IntegratedProgressBar} from '../charts/IntegratedProgressBar';
import {TavrLineChartView} from '../charts/LineChart';
import {Barcode, QrCode} from '../codes/Codes';
import {ProgressCard} from '../progress/ProgressCard';
import {ParaSmall} from '../text/text';
import {BarChartColor, ColorName, ColorType, defaultColor, FontWeight} from '../theme/theme';
import type {GalleryItem} from './Gallery';

/**
 * The names are matched by position, so the two lists must keep the same order.
 */
const [blue, green, yellow, red] = [
  ColorName.CuriousBlue,
  ColorName.DelightGreen,
  ColorName.BrightSun,
  ColorName.HotCinnamon,
];
/**
 * The day numbers 1 to 20; Array.from counts from 0, hence the added 1.
 */
const days = Array.from({length: 20}, (_, day) => day + 1);

/**
 * x and y are both derived from days, so label and bar stay paired by index. Day 1 gives 6000 +
 * 5000 × sin(1), rounded to 10207, above both limits, while day 11 comes down to 1000. Days 7 and
 * 14 have remainder 0 and get a zero, which puts empty days among the full ones.
 */
const steps: BarChartData = {
  x: days.map(day => `${day} Dec`),
  y: days.map(day => [day % 7 ? Math.round(6000 + 5000 * Math.sin(day)) : 0]),
  colors: [BarChartColor.Steps],
  labels: [],
  unit: 'steps',
  labelColor: defaultColor(ColorType.Base, 1),
  xLabelColor: defaultColor(ColorType.Base, 3),
  limits: [
    {value: 7500, label: '7,500', color: blue},
    {value: 10_000, label: '10,000', color: blue},
  ],
  visibleXRangeMaximum: 7,
  enableBarHighlight: false,
};
/**
 * Each row of y belongs to the x label at the same index, and its two numbers follow the order of
 * colors and labels: the first week has 90 moderate and 25 vigorous minutes, 115 together and so
 * below the limit of 150. The zeros cover a week that lacks one of the parts. Label colours and
 * the visible range of 7 are inherited from steps.
 */
const minutes: BarChartData = {
  ...steps,
  x: ['1 – 7 Dec', '8 – 14 Dec', '15 – 21 Dec'],
  y: [
    [90, 25],
    [30, 0],
    [0, 45],
  ],
  colors: [BarChartColor.MvpaMins, BarChartColor.MvpaVigorousMins],
  labels: ['Moderate', 'Vigorous'],
  unit: 'mins',
  limits: [{value: 150, label: '150 mins', color: blue}],
  enableBarHighlight: true,
};
/**
 * Quarter hours from 0 to 24 with both ends included, which takes 24 × 4 + 1 = 97 points.
 */
const hours = Array.from({length: 97}, (_, quarter) => quarter / 4);
/**
 * A gentle wave around 70 with a bell-shaped peak at hour 18. There the value is about 70 + 7 + 95
 * = 172, past the 121 and 144 where the colours change; two hours later the peak adds less than 2.
 * The sum cannot exceed 173, so the limit at 187 stays above the line.
 */
const heartRates = {
  x: hours,
  y: hours.map(hour => 70 + 8 * Math.sin(hour * 5) + 95 * Math.exp(-((hour - 18) ** 2))),
  colors: [
    {value: 0, color: defaultColor(ColorType.Base, 3)},
    {value: 121, color: yellow},
    {value: 144, color: red},
  ],
  limits: [187, 121, 144].map(value => ({
    value,
    label: `${value} bpm`,
    color: defaultColor(ColorType.Base, 3),
  })),
  visibleXRangeMinimum: 0,
  visibleXRangeMaximum: 24,
  unit: 'bpm',
  xLabelColor: defaultColor(ColorType.Base, 3),
};
/**
 * One goal in progress, one beyond 100 percent and one not begun, so both ends of the range are
 * drawn.
 */
const goals = [
  {progressPercentage: 70, color: blue},
  {progressPercentage: 150, color: yellow},
  {progressPercentage: 0, color: green},
];
/**
 * Both widths equal the width of 50 that the small progress bar is given; change the three
 * together.
 */
const tinyArc = {minWidth: 50, maxWidth: 50, markerLength: 4, arcStrokeWidth: 5, markerStrokeWidth: 0.5};

const history = [
  {title: '23 Dec 2026', data: ['Daily steps', 'A gift for everybody who took part in the challenge']},
  {title: '22 Dec 2026', data: ['Nutrivo purchase']},
];

export const charts: GalleryItem[] = [
  {
    title: 'ProgressCard',
    // The texts are written by hand to agree with the numbers: 6240 + 1260 = 7500, the second
    // marker. Changing progress or the markers means changing them too. The marker labels are
    // derived: index 0 gives "5,000", "10" and a heart, index 2 gives "10,000", "30" and the star.
    draw: () => (
      <ProgressCard
        title="Today"
        badgeInfo={{type: 'Info', text: 'ONGOING'}}
        features={[
          {
            topTitle: '6,240 steps',
            progress: 6240,
            markers: [5000, 7500, 10_000].map((position, index) => ({
              position,
              topLabel: position.toLocaleString('en'),
              bottomLabel: `${10 * (index + 1)}`,
              bottomIcon: index === 2 ? 'star' : 'heart',
            })),
          },
        ]}
        description={{content: "<strong style='dark'>1,260</strong> more to the next milestone"}}
        appAnalyticsId="Gallery"
      />
    ),
  },
  {
    title: 'Steps of 20 days',
    draw: () => <TavrBarChartView data={steps} accessibilityText="Steps" style={styles.chart} />,
  },
  {
    title: 'Two parts, bars to press',
    draw: () => <TavrBarChartView data={minutes} accessibilityText="Active minutes" style={styles.chart} />,
  },
  {
    title: 'Nothing but zeros',
    // Replaces the values and drops the limits, so nothing above zero is left in the data to give
    // the chart a scale.
    draw: () => (
      <TavrBarChartView
        data={{...steps, y: [[0]], limits: []}}
        accessibilityText="Steps"
        style={styles.low}
      />
    ),
  },
  {
    title: 'Heart rate of a day',
    draw: () => (
      <TavrLineChartView
        data={heartRates}
        accessibilityText="Heart rate"
        style={styles.chart}
        xLabelOf={hour => `${hour}:00`}
      />
    ),
  },
  {
    title: 'IntegratedProgressBar',
    draw: () => (
      <View style={styles.page}>
        <IntegratedProgressBar data={goals} width={256} message="You are halfway there" />
        <IntegratedProgressBar data={goals} width={50} arcProperties={tinyArc} showAnimation={false} />
      </View>
    ),
  },
  {
    title: 'FilledBar',
    draw: () => (
      <View style={styles.page}>
        <FilledBar progress={0.4} accessibilityText="3 of 7 tasks" />
      </View>
    ),
  },
  {
    title: 'QR code and barcode',
    draw: () => (
      <View style={[styles.page, styles.codes]}>
        <QrCode value="tavrin:8604171" size={140} quietZone={10} />
        <Barcode value="ZC-2026-00417" width={300} />
      </View>
    ),
  },
  {
    title: 'HistoryList',
    // The time is made from the index: 0 gives 08:15 AM and 1 gives 09:15 AM. The leading zero is
    // fixed, so the pattern suits indexes 0 and 1.
    draw: () => (
      <View style={styles.page}>
        <HistoryList
          sections={history}
          renderItem={({item, index}) => (
            <HistoryRow time={`0${index + 8}:15 AM`} texts={[item]} amount="+ 1,250" />
          )}
          scrollEnabled={false}
          ListFooterComponent={null}
        />
      </View>
    ),
  },
  {
    title: 'HistoryRow, pressable',
    draw: () => (
      <View style={styles.page}>
        <HistoryRow
          time="23 Dec, 09:15"
          badge={<CategoryBadge text="NEWS" />}
          texts={['Your challenge begins tomorrow. Charge your tracker tonight, and sleep well.']}
          numberOfLines={2}
          action={{appAnalyticsId: 'Gallery', onPress: () => undefined}}
        />
        <HistoryRow
          texts={['Weekly cap reached']}
          icon={<ParaSmall weight={FontWeight.Regular} text="★" />}
        />
      </View>
    ),
  },
];

const styles = StyleSheet.create({
  chart: {height: 300, backgroundColor: ColorName.White},
  low: {height: 100, backgroundColor: ColorName.White},
  page: {backgroundColor: ColorName.White},
  codes: {alignItems: 'center'},
});
