/*
 * Checks the pure functions behind the bar charts: the kind and data drawn from an answer, the
 * query, the levels and the heart rate zones.
 */
import {
  chartDataOf,
  ChartType,
  getLimitLineByGroupType,
  heartRateZones,
  kindOf,
  queryFor,
} from './historyCharts';

const selection = {tab: 'mvpa', grouping: 'days' as const, hasPersonalGoals: false, labels: []};

test('an answer is drawn as what it holds; without any value there is no chart', () => {
  const minutes = [
    {date: '22 Dec', mins: 12, vigorousMins: 3},
    {date: '23 Dec', mins: 0},
  ];
  expect(kindOf(minutes)).toBe(ChartType.Mvpa);
  expect(chartDataOf(minutes, selection)).toMatchObject({
    x: ['22 Dec', '23 Dec'],
    y: [
      [12, 3],
      [0, 0],
    ],
    enableBarHighlight: true,
    limits: [{value: 30, label: '30 mins'}],
  });
  expect(chartDataOf(minutes, {...selection, hasPersonalGoals: true})?.limits).toEqual([]);
  // An entry of zero hours is still an answer, but it has nothing to draw, just like an empty
  // list.
  expect(chartDataOf([{date: '23 Dec', hours: 0}], selection)).toBeUndefined();
  expect(chartDataOf([], selection)).toBeUndefined();
});

test('how much is asked for, and the levels', () => {
  expect(queryFor('steps', 'months')).toEqual({amount: 12, type: 'month'});
  expect(queryFor('calories', 'weeks')).toEqual({amount: 7, type: 'week'});
  // Seven times the daily 7,500 and 10,000. This holds while the step target setting is off; with
  // it on there is a single level.
  expect(getLimitLineByGroupType(ChartType.Steps, 'weeks').map(({value}) => value)).toEqual([52_500, 70_000]);
  // 0.64 and 0.76 of 190 are 121.6 and 144.4, both rounded down.
  expect(heartRateZones(30)).toEqual({maximum: 190, moderate: 121, vigorous: 144});
});
