import {BIG_DATE, convertToZoneSG} from '../../../core/dates';
import {pascalCase} from '../../../core/text';
import type {TextKey} from '../../../i18n/textKeys';
import type {MetricPassport, StampPassportProgress} from '../progressApi';

export const ChallengeMetrics = {
  FOOD: 'food',
  DRINK: 'drink',
  GROCERY: 'grocery',
  MEAL_LOG: 'meal_log',
} as const;

export const NtvoStampTypes = {BONUS: 'bonus'} as const;

/** "Food" and "Meal Log", the same in every language. */
export const displayNameOf = (metric: string): string =>
  metric === ChallengeMetrics.MEAL_LOG ? 'Meal Log' : metric.charAt(0).toUpperCase() + metric.slice(1);

/** Not while nobody knows how many stamps fill it. */
export const isComplete = (passport?: MetricPassport): boolean =>
  !!passport && passport.total >= (passport.maxCredit ?? Infinity);

/** The wanted metric if the answer has it, else the first of those that the app knows. */
export function metricToShow({metric}: StampPassportProgress, ...wanted: (string | undefined)[]): string {
  const held = Object.keys(metric);
  const candidates = [...wanted, ...Object.values(ChallengeMetrics)];
  return candidates.find(name => name && held.includes(name)) ?? held[0] ?? ChallengeMetrics.FOOD;
}

type NoticeKey = Extract<TextKey<'challenge-management'>, `ChallengeProgress-Noti-${string}`>;

/** What spurs people on while there is something left to collect. */
export function intervalNotice(passport?: MetricPassport): NoticeKey | undefined {
  if (!passport || isComplete(passport)) return undefined;
  if (passport.isFinalInterval) return 'ChallengeProgress-Noti-LastWeekMetric';
  return passport.resetLimit ? 'ChallengeProgress-Noti-ThisWeekMetric' : undefined;
}

/** Empty for a missing date. */
export function dayOf(date?: string): string {
  const day = date ? convertToZoneSG(date) : undefined;
  return day?.isValid() ? day.format(BIG_DATE) : '';
}

export const intervalText = (start: string, end: string): string =>
  [...new Set([start, end])].filter(Boolean).join(' - ');

/** In the names of pictures. */
export const pictureNameOf = (metric: string): string => {
  const name = pascalCase(metric);
  return name.charAt(0).toLowerCase() + name.slice(1);
};
