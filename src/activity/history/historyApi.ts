import {needItems} from '../../api/answers';
import {client, type ApiResult} from '../../api/httpClient';

/** A day, week or month. Which values it has depends on the chart. */
export interface ActivityHistoryEntry {
  /** The bar's label as it stands, and what its details are asked for with. */
  date: string;
  steps?: number;
  mins?: number;
  vigorousMins?: number;
  hours?: number;
  calories?: number;
}

export interface HeartRateDay {
  /** "YYYY-MM-DD" */
  date: string;
  /** Minutes after midnight, as are the two ends of the axis. */
  x: number[];
  /** One for each `x`. */
  heartRates: number[];
  minX: number;
  maxX: number;
  maxHeartRate: number;
  totalMvpaMins: number;
  moderateMvpaMins: number;
  vigorousMvpaMins: number;
}

export interface SleepSessionEntry {
  startTime: string;
  endTime: string;
  duration: string;
  /** Minutes. */
  durationValue?: number;
}

export interface HistoryQuery {
  amount: number;
  type: 'day' | 'week' | 'month';
}

const entriesOf = (path: string) => (query: HistoryQuery) =>
  client().get<ActivityHistoryEntry[]>(path, query).then(needItems('date'));

/** A day without its curve is one without data. */
const needCurve = (result: ApiResult<HeartRateDay | null>): ApiResult<HeartRateDay | null> => {
  const {x, heartRates} = result.data ?? {};
  if (!Array.isArray(x) || !Array.isArray(heartRates)) return {...result, data: null};
  const isPoint = (_: unknown, index: number) => [x[index], heartRates[index]].every(Number.isFinite);
  return {
    ...result,
    data: {...result.data!, x: x.filter(isPoint), heartRates: heartRates.filter(isPoint)},
  };
};

export const historyApi = {
  fetchStepHistory: entriesOf('step-history'),
  fetchMVPAHistory: entriesOf('mvpa-history'),
  fetchSleepHistory: entriesOf('sleep-history'),
  fetchCaloriesHistory: entriesOf('food/calorie-history'),
  fetchHeartRates: (day: {date: string}) =>
    client().get<HeartRateDay | null>('heart-rates-history', day).then(needCurve),
  fetchSleepDurations: (day: {date: string}) =>
    client().get<SleepSessionEntry[]>('sleep-durations', day).then(needItems('startTime')),
};
