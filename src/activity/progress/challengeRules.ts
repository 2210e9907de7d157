// Why somebody can't take part in the week's challenges, and what a challenge's card says.
import {appToday, dayjs} from '../../core/dates';
import type {Translate} from '../../i18n/textKeys';
import {BadgeType} from '../../ui/cards/badges';
import type {ProgressCardConfig} from '../../ui/progress/ProgressCard';
import {FontWeight, Radius} from '../../ui/theme/theme';
import {
  Frequency,
  GlintaraAccountStatus,
  Metric,
  type ActivityChallenge,
  type ChallengeProgressSummary,
} from '../activityDashboardApi';
import {HealthDeclaration} from '../health/healthDeclaration';

/**
 * Title and description are text keys, still to be translated by whoever shows them.
 */
export interface Explanation {
  title: string;
  description: string;
  isWarning: boolean;
  id: string;
}

const PREFIX = 'ActivityChallengeDashboard-ChallengeTab';
const notEligible = (title: string, description: string): Explanation => ({
  title: `${PREFIX}-${title}`,
  description: `${PREFIX}-${description}`,
  isWarning: true,
  id: 'not-eligible-nudge-card',
});
/**
 * Shared by two cases: a 17-year-old before the year's first Monday, and an account withdrawn in
 * the current week.
 */
const startingSoon: Explanation = {
  title: `${PREFIX}-NudgeCard-MidWeek-Eligible-Title`,
  description: `${PREFIX}-NudgeCard-MidWeek-Eligible-Desc`,
  isWarning: false,
  id: 'eligible-nudge-card',
};
export const noTracker = notEligible('No-Tracker-Nudge-Title', 'No-Tracker-Nudge-Description');

const LEAST_AGE = 17;

/** Ages are counted by year: who turns 17 in a year takes part from its first Monday on. */
function isBeforeFirstMonday(now: number): boolean {
  const today = dayjs(appToday(now));
  const newYear = today.startOf('year');
  // ISO weeks start on Monday, so the days before the first Monday share the week of 1 January. In
  // 2026 that is a Thursday: 3 January gives true, 5 January false. A year that starts on a Monday
  // has no such days, hence the first check. Start dates are compared, not week numbers, because
  // 30 December 2025 also lies in a week numbered 1.
  return newYear.day() !== 1 && today.startOf('isoWeek').isSame(newYear.startOf('isoWeek'));
}

/** In place of all challenges. */
export function explanationFor(
  {userAge, glintaraAccountStatus}: ChallengeProgressSummary,
  now: number,
): Explanation | undefined {
  // The order decides which reason is given: age comes before the account, so a 16-year-old with
  // an active account reads about the age. Undefined at the end means that nothing replaces the
  // challenges.
  if (userAge < LEAST_AGE)
    return notEligible('NudgeCard-Not-Eligible-Title', 'Not-Eligible-Nudge-Description');
  if (userAge === LEAST_AGE && isBeforeFirstMonday(now)) return startingSoon;
  if (glintaraAccountStatus === GlintaraAccountStatus.ACTIVE)
    return notEligible('NudgeCard-Not-Eligible-Title', 'Glintara-Not-Eligible-Nudge-Desc');
  if (glintaraAccountStatus === GlintaraAccountStatus.WITHDRAWN_IN_CURRENT_WEEK) return startingSoon;
  return undefined;
}

/** Beside the challenges, when the one for MVPA is missing. */
export function explanationOfMissingMvpa({
  isUserUnfitDuringWeek,
  gaqDeclarationStatus: status,
  challengeProgress = [],
}: ChallengeProgressSummary): Explanation | undefined {
  if (!isUserUnfitDuringWeek) return undefined;
  const id = `gaq-${status}`;
  if (status === HealthDeclaration.unfit) {
    return {
      title: `${PREFIX}-GAQ-unfit-NudgeCard-Title`,
      description: `${PREFIX}-GAQ-unfit-NudgeCard`,
      isWarning: true,
      id,
    };
  }
  const isFit = status === HealthDeclaration.fit || status === HealthDeclaration.conditionalFit;
  const mvpa = challengeProgress.find(({metric}) => metric === Metric.MVPA);
  // Being fit again isn't enough: the wording depends on the frequency of the MVPA entry, so
  // without one nothing is said. The unfit case above returns earlier and needs no entry.
  if (!isFit || !mvpa) return undefined;
  const when = mvpa.frequency === Frequency.WEEKLY ? 'Weekly' : 'Daily';
  return {
    title: `${PREFIX}-GAQ-fit-conditonalfit-${when}`,
    description: `${PREFIX}-GAQ-fit-conditonalfit-NudgeCard-${when}`,
    isWarning: false,
    id,
  };
}

const barColors: Record<string, string> = {STEPS: 'primary', MVPA: 'secondary', SLEEP: 'delightGreen'};
/**
 * 35000 steps become "35k" and 7500 "7.5k". Sleep is labelled in hours, any other metric in
 * minutes.
 */
const inUnit = (value: number, metric: string): string => {
  if (metric === Metric.STEPS) return `${value / 1000}k`;
  return `${value}${metric === Metric.SLEEP ? 'hrs' : 'mins'}`;
};

/** 0 on a Sunday. */
const daysLeftInWeek = (now: number): number => (7 - dayjs(appToday(now)).day()) % 7;

export function getProgressCardConfiguration(
  {metric, frequency, progress, milestones = []}: ActivityChallenge,
  t: Translate<'activity-challenge-dashboard'>,
  now: number,
): ProgressCardConfig {
  // The highest milestone, whatever their order. The leading 0 covers an empty list, for which
  // Math.max would give -Infinity.
  const target = Math.max(0, ...milestones.map(({value}) => value));
  const badge = () => {
    // Comes first, so a completed challenge shows neither "daily" nor the days left. Without
    // milestones the target is 0, and the check above 0 stops such a card from being completed at
    // once.
    if (target > 0 && progress >= target)
      return {text: t('ActivityChallenge-Card-BadgeText-COMPLETED'), type: BadgeType.Success};
    if (frequency === Frequency.DAILY)
      return {text: t('ActivityChallenge-Card-BadgeText-DAILY'), type: BadgeType.Error};
    // Today isn't counted: Tuesday gives 5, Saturday 1. On Sunday 7 - 0 would be 7, which the
    // remainder turns into 0.
    const dayCount = daysLeftInWeek(now);
    // 0 takes the plural form as well.
    const form = dayCount === 1 ? 'Singular' : 'Plural';
    return {text: t(`ActivityChallenge-Card-BadgeText-WEEKLY-${form}`, {dayCount}), type: BadgeType.Error};
  };
  return {
    title: t(`ActivityChallenge-Card-${metric}-Title-${frequency}` as string, {milestoneValue: target}),
    badgeInfo: badge(),
    features: [
      {
        progress,
        markers: milestones.map(({value, zestcoins}) => ({
          position: value,
          topLabel: inUnit(value, metric),
          bottomLabel: `+${zestcoins}`,
          bottomIcon: 'heart',
        })),
        style: {
          progressHeight: 12,
          barHeight: 12,
          borderRadius: Radius.Large,
          topLabelFontWeight: FontWeight.SemiBold,
          bottomLabelFontWeight: FontWeight.SemiBold,
          labelColor: {color: 'base', milestoneAchievedColorIndex: 2, milestoneNotAchievedColorIndex: 3},
          minWidth: 50,
          barColor: barColors[metric],
        },
      },
    ],
    subDescription:
      metric === Metric.SLEEP
        ? {content: `<icon marginRight='4'>information</icon>${t('ActivityChallenge-Card-Sleep-SubDesc')}`}
        : undefined,
  };
}
