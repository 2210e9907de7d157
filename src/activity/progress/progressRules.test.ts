/*
 * Pins down what a day's arc shows, who is told why they can't take part, and which badge and
 * title a challenge's card gets. The time is always an argument, so no clock is faked. The card is
 * checked against the English texts themselves, so a changed key or wording fails here too.
 */
import {i18n} from '../../i18n/i18n';
import type {Translate} from '../../i18n/textKeys';
import {dayArc} from './dayArc';
import {explanationFor, explanationOfMissingMvpa, getProgressCardConfiguration} from './challengeRules';

/**
 * 10:00 at UTC+8 is 02:00 UTC, the same calendar date in both.
 */
const at = (day: string) => Date.parse(`${day}T10:00:00+08:00`);
/**
 * Out of order and with "Sleep" in mixed case on purpose or not, the expected percentages come as
 * steps, MVPA, sleep, so sorting and case are covered too.
 */
const metrics = (steps: number, mvpa: number, sleep: number) => [
  {metric: 'Sleep', goal: 7, progress: sleep},
  {metric: 'STEPS', goal: 5000, progress: steps},
  {metric: 'MVPA', goal: 30, progress: mvpa},
];

// Percentages aren't capped: 6000 of 5000 steps is 120.
test.each([
  ['all met', {metrics: metrics(5000, 30, 7)}, true, [100, 100, 100]],
  ['MVPA short of its goal', {metrics: metrics(6000, 15, 7)}, false, [120, 50, 100]],
  ['the same day, unfit', {metrics: metrics(6000, 15, 7), isUnfit: true}, true, [120, 0, 100]],
  ['no record', {}, false, [0, 0, 0]],
  ['no goals', {metrics: metrics(5000, 30, 7).map(day => ({...day, goal: 0}))}, false, [0, 0, 0]],
  ['nothing but MVPA, unfit', {metrics: metrics(0, 40, 0).slice(2), isUnfit: true}, false, [0]],
])('a day with %s', (_, day, isEveryGoalMet, percentages) => {
  // The row is spread last, so its own `isUnfit` replaces the default.
  const arc = dayArc({isUnfit: false, isFuture: false, ...day});
  expect(arc.isEveryGoalMet).toBe(isEveryGoalMet);
  expect(arc.segments.map(({progressPercentage}) => progressPercentage)).toEqual(percentages);
});

test.each([
  [16, '2026-06-01', 'Not-Eligible-Nudge-Description'],
  // 1 January 2026 is a Thursday. In the last days of 2025 the week has the number of the year's first.
  [17, '2026-01-03', 'NudgeCard-MidWeek-Eligible-Desc'],
  [17, '2026-01-05', undefined],
  [17, '2025-12-30', undefined],
  [17, '2018-01-02', undefined],
  [18, '2026-01-03', undefined],
])('at the age of %i on %s: %s', (userAge, day, description) => {
  // Undefined passes through `&&` unchanged and then stands for no explanation at all.
  expect(explanationFor({userAge}, at(day))?.description).toBe(
    description && `ActivityChallengeDashboard-ChallengeTab-${description}`,
  );
});

test('only somebody who was unfit hears why MVPA is missing', () => {
  const challengeProgress = [{metric: 'MVPA', frequency: 'WEEKLY' as const, progress: 0}];
  const of = (gaqDeclarationStatus: string, isUserUnfitDuringWeek = true) =>
    explanationOfMissingMvpa({userAge: 40, isUserUnfitDuringWeek, gaqDeclarationStatus, challengeProgress})
      ?.title;
  expect(of('fit', false)).toBeUndefined();
  expect(of('fit')).toMatch(/fit-conditonalfit-Weekly$/);
  expect(of('unfit')).toMatch(/GAQ-unfit-NudgeCard-Title$/);
  expect(of('expired')).toBeUndefined();
});

// 22 December 2026 is a Tuesday, the 27th a Sunday. 52,000 steps pass the first milestone but not
// the last; exactly 70,000 complete the challenge, even on the last day.
test.each([
  ['2026-12-22', 52_000, '5 DAYS LEFT'],
  ['2026-12-26', 52_000, '1 DAY LEFT'],
  ['2026-12-27', 52_000, '0 DAYS LEFT'],
  ['2026-12-27', 70_000, 'COMPLETED'],
])('on %s with %i steps: %s', (day, progress, badge) => {
  const t = i18n.getFixedT(
    'en',
    'activity-challenge-dashboard',
  ) as unknown as Translate<'activity-challenge-dashboard'>;
  const milestones = [35_000, 70_000].map(value => ({value, zestcoins: 10}));
  const card = getProgressCardConfiguration(
    {metric: 'STEPS', frequency: 'WEEKLY', progress, milestones},
    t,
    at(day),
  );
  expect(card.badgeInfo?.text).toBe(badge);
  expect(card.title).toBe('Achieve 70,000 Steps this week');
});
