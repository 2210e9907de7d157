/*
 * Renders the bar and line charts and looks at what a screen reader gets and which paths are
 * drawn; the arcs are checked by their numbers alone, without rendering. The bar tests share one
 * set of data, and the path tests read the `d` of each drawn `Path`.
 */
import {fireEvent, render, screen} from '@testing-library/react-native';
import React from 'react';
import {Path} from 'react-native-svg';
import {halfCircle, segmentOf} from './arcGeometry';
import {TavrBarChartView, type BarChartData} from './BarChart';
import {TavrLineChartView} from './LineChart';

/**
 * One row of `y` for each day, one number in it for each label. The fraction and the empty day are
 * there for the rounding and for a sum of 0.
 */
const data: BarChartData = {
  x: ['22 Dec', '23 Dec'],
  y: [
    [1200, 34.6],
    [0, 0],
  ],
  colors: ['#111111', '#222222'],
  labels: ['Moderate', 'Vigorous'],
  unit: 'mins',
  labelColor: '#000000',
  xLabelColor: '#000000',
  limits: [],
  visibleXRangeMaximum: 7,
  enableBarHighlight: true,
};
const style = {height: 200};
/**
 * Looks at the latest render, so it has to be called after it.
 */
const paths = () =>
  screen.UNSAFE_root.findAllByType(Path).map(({props}: {props: {d?: unknown}}) => String(props.d));

test('a screen reader goes from bar to bar, the newest first, and opens the one it has read', () => {
  const onSelect = jest.fn();
  render(<TavrBarChartView data={data} accessibilityText="MVPA" style={style} onSelect={onSelect} />);
  const chart = screen.getByRole('adjustable', {name: 'MVPA'});
  const act = (actionName: string) => fireEvent(chart, 'accessibilityAction', {nativeEvent: {actionName}});
  expect(chart).toHaveAccessibilityValue({text: '23 Dec: 0 mins (Moderate 0, Vigorous 0)'});
  // The first step leads from the newest bar to the older one. The second finds no further bar and
  // must stay there. Its total is 1200 + 34.6 = 1234.6, read as 1,235.
  act('decrement');
  act('decrement');
  expect(chart).toHaveAccessibilityValue({text: '22 Dec: 1,235 mins (Moderate 1,200, Vigorous 35)'});
  // Moving between bars only reads them; selecting takes the activation.
  expect(onSelect).not.toHaveBeenCalled();
  act('activate');
  expect(onSelect).toHaveBeenCalledWith({nativeEvent: {index: 0}});
});

test('what was never counted is drawn as nothing, not as a broken path', () => {
  const holes = [[null], [undefined], [NaN]] as unknown as number[][];
  render(<TavrBarChartView data={{...data, y: holes}} accessibilityText="MVPA" style={style} />);
  expect(paths()).toEqual([]);
  const line = {colors: [{value: 0, color: '#000000'}], limits: [], xLabelColor: '#000000', unit: 'bpm'};
  // First and last x are the same, so the chart must not divide by their difference of 0.
  const at = (x: number[], y: number[]) => (
    <TavrLineChartView
      data={{...line, x, y, visibleXRangeMinimum: 3, visibleXRangeMaximum: 3}}
      accessibilityText="Heart rate"
      style={style}
    />
  );
  render(at([], []));
  expect(paths()).toEqual([]);
  render(at([3], [70]));
  // The sample sits at the left edge and, as the highest value, 20 below the top: `M0.0 20.0h0.1`.
  // The short stroke makes it visible.
  expect(paths().join()).toMatch(/^M[\d. ]+h0.1$/);
});

// In the first row 256.5 + 24 = 280.5 stays below the maximum. In the second 90 + 10 = 100 is cut
// to 50, which leaves a radius of (50 - 10) / 2 = 20.
test.each([
  {
    width: 256.5,
    minWidth: 234,
    maxWidth: 500,
    arcStrokeWidth: 12,
    diameter: 280.5,
    radius: 128.25,
    gap: 2.68,
  },
  {width: 90, minWidth: 50, maxWidth: 50, arcStrokeWidth: 5, diameter: 50, radius: 20, gap: 7.16},
])('three segments in a width of $width leave gaps of $gap degrees', ({width, gap, ...arc}) => {
  const {minWidth, maxWidth, arcStrokeWidth, diameter, radius} = arc;
  const properties = {minWidth, maxWidth, arcStrokeWidth, markerLength: 4, markerStrokeWidth: 1};
  expect(halfCircle(width, properties)).toMatchObject({diameter, radius});
  // The second of three segments begins at 270 + 60 = 330 degrees, before its gap.
  expect(segmentOf(1, 3, radius, arcStrokeWidth).start).toBeCloseTo(330 + gap, 2);
});
