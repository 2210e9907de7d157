import type {MetricPassport, StampPassportProgress} from '../progressApi';
import {intervalNotice, metricToShow} from './passportRules';

const passport = (values: Partial<MetricPassport> = {}) =>
  ({total: 2, maxCredit: 10, ...values}) as MetricPassport;
const answerWith = (...metrics: string[]) =>
  ({metric: Object.fromEntries(metrics.map(name => [name, passport()]))}) as StampPassportProgress;

test.each<[held: string[], wanted: (string | undefined)[], shown: string]>([
  [['meal_log', 'drink'], [], 'drink'],
  [['food', 'grocery'], [undefined, 'grocery'], 'grocery'],
  [['food', 'grocery'], ['food', 'grocery'], 'food'],
  // A tab that has gone, or that a link has made up.
  [['drink'], ['food', 'toString'], 'drink'],
  [['water'], [], 'water'],
  [[], [], 'food'],
])('of %j with %j wanted, %s is shown', (held, wanted, shown) => {
  expect(metricToShow(answerWith(...held), ...wanted)).toBe(shown);
});

test.each<[MetricPassport | undefined, string | undefined]>([
  [passport({isFinalInterval: true, resetLimit: true}), 'ChallengeProgress-Noti-LastWeekMetric'],
  [passport({resetLimit: true}), 'ChallengeProgress-Noti-ThisWeekMetric'],
  [passport({isFinalInterval: true, total: 10}), undefined],
  [passport({resetLimit: true, maxCredit: null as never}), 'ChallengeProgress-Noti-ThisWeekMetric'],
  [passport(), undefined],
  [undefined, undefined],
])('the notice of %j', (data, notice) => expect(intervalNotice(data)).toBe(notice));
