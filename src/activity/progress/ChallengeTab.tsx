/*
 * Loads the week's challenges and decides which of several views the user gets. Loading, failure
 * and an empty list are handled first by FetchHandlerScreen; then one explanation may take the
 * place of everything else; only after that come the special challenges and the list of progress
 * cards. The same server time goes into the choice of explanation and into the cards, so that they
 * agree on the day.
 */
import React from 'react';
import {Image, ScrollView, StyleSheet, useWindowDimensions} from 'react-native';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {useNewDayEffect} from '../../core/useNewDayEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {AppAssets} from '../../assets/AppAssets';
import {ACTIVITY_CHALLENGE_DASHBOARD} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {getCachedOrActiveTracker} from '../../tracker/trackerApi';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {InfoCircleIcon, WarningIcon} from '../../ui/icons/marks';
import {ProgressCard} from '../../ui/progress/ProgressCard';
import {FetchHandlerScreen} from '../../ui/states/FetchHandlerScreen';
import {
  ColorType,
  defaultColor,
  defaultShadow,
  defaultSpacing,
  FontWeight,
  Radius,
  SpacingType,
} from '../../ui/theme/theme';
import {activityDashboardApi, Metric, type ChallengeProgressSummary} from '../activityDashboardApi';
import {
  explanationFor,
  explanationOfMissingMvpa,
  getProgressCardConfiguration,
  noTracker,
  type Explanation,
} from './challengeRules';
import {specialChallengeApi, type SpecialChallenge} from './specialChallengeApi';
import {SpecialChallengeSection} from './SpecialChallengeSection';
import {useServerNow} from './useServerNow';

const SCREEN_NAME = 'ActivityChallenge-ChallengeTab';

/**
 * The two parts have different reasons to be absent: special is also left out when its feature is
 * switched off.
 */
interface Challenges {
  /** Missing without a tracker. */
  summary?: ChallengeProgressSummary;
  special?: SpecialChallenge[];
}

/**
 * Without a tracker neither challenge request is sent, and the empty data counts as a successful
 * answer. A failing tracker lookup rejects instead, so it isn't mistaken for having no tracker.
 */
async function fetchChallenges({hasSpecial}: {hasSpecial: boolean}): Promise<{data: Challenges}> {
  if (!(await getCachedOrActiveTracker())) return {data: {}};
  // Both requests run side by side. If either of them fails the whole fetch fails, so the tab
  // never shows one part without word of the other.
  const [summary, special] = await Promise.all([
    activityDashboardApi.getActivityChallengeProgress(),
    hasSpecial ? specialChallengeApi.getSpecialChallenges() : undefined,
  ]);
  return {data: {summary: summary.data, special: special?.data}};
}

/** The week's challenges, or the one reason why there are none for this user. */
export function ChallengeTab() {
  const {t} = useTranslation(ACTIVITY_CHALLENGE_DASHBOARD);
  const hasSpecial = useFeatureFlag(featureToggleNames.ipSpecialChallengeToggle);
  const [challenges, fetch] = useGetApiEffect(fetchChallenges, {hasSpecial});
  // A page left open overnight would otherwise keep yesterday's challenges, since nothing else
  // here asks again when the date changes.
  useNewDayEffect(fetch.retry);
  const now = useServerNow();
  const {summary, special} = challenges ?? {};
  // Called as a function and not rendered as an element, because the result decides whether to go
  // on. An element would be truthy even if it drew nothing, and the return below would then always
  // be taken.
  const view = FetchHandlerScreen({
    fetch,
    emptyViewDetails: {
      show: !!summary && !summary.challengeProgress?.length,
      icon: (
        <Image
          source={AppAssets.images.activityChallengeDashboard.emptyActivityHistory}
          accessibilityIgnoresInvertColors
        />
      ),
      title: t('ActivityChallengeDashboard-ChallengeTab-No-Challenge'),
      description: t('ActivityChallengeDashboard-ChallengeTab-Try-Again'),
      screenName: SCREEN_NAME,
    },
  });
  if (view) return view;

  // Having got past the view, a missing summary means that fetchChallenges found no tracker. With
  // a summary the rules decide, and may find nothing to explain.
  const explanation = summary ? explanationFor(summary, now) : noTracker;
  // The banner is the first thing under the tabs only when no explanation stands in its place. The
  // space above the content is then taken away.
  const startsWithBanner = hasSpecial && !explanation;
  return (
    <ScrollView
      style={styles.tab}
      contentContainerStyle={[styles.content, startsWithBanner && styles.belowTabs]}
    >
      {explanation ? <ExplanationCard {...explanation} /> : null}
      {summary && !explanation ? (
        <>
          {startsWithBanner ? <SpecialChallengeSection challenges={special ?? []} /> : null}
          <ChallengeList summary={summary} now={now} />
        </>
      ) : null}
    </ScrollView>
  );
}

/**
 * Here the week can be shown in general, but single challenges may still fall away. The reason for
 * a missing MVPA challenge stands above the remaining cards instead of replacing them.
 */
function ChallengeList({summary, now}: {summary: ChallengeProgressSummary; now: number}) {
  const {t} = useTranslation(ACTIVITY_CHALLENGE_DASHBOARD);
  // The cards are kept to the window's width less the margin on both sides, the same margin that
  // the card style sets.
  const {width} = useWindowDimensions();
  const missing = explanationOfMissingMvpa(summary);
  // Leaves out challenges with null or empty milestones, and MVPA in a week with unfit days. In
  // such a week a STEPS challenge with one milestone stays, and an MVPA challenge with the same
  // milestone goes.
  const shown = (summary.challengeProgress ?? []).filter(
    ({metric, milestones}) =>
      // Without a target there is nothing to achieve.
      !!milestones?.length && (metric !== Metric.MVPA || !summary.isUserUnfitDuringWeek),
  );
  return (
    <>
      {missing ? <ExplanationCard {...missing} /> : null}
      {shown.map(challenge => (
        <ProgressCard
          key={`${challenge.metric}-${challenge.frequency}`}
          {...getProgressCardConfiguration(challenge, t, now)}
          appAnalyticsId={`${SCREEN_NAME}-${challenge.metric}`}
          maxWidth={width - 2 * medium}
          layout={styles.card}
          style={{
            title: {paraType: 'small', weight: FontWeight.SemiBold},
            card: {borderRadius: Radius.Medium, shadow: defaultShadow},
            // The title takes more lines sooner than the badge, whose word would break.
            badgeSection: {flexShrink: 0, maxWidth: '50%'},
          }}
        />
      ))}
    </>
  );
}

/**
 * The title and description are translation keys, translated here, so the rules that choose an
 * explanation need no translator.
 */
function ExplanationCard({title, description, isWarning, id}: Explanation) {
  const {t} = useTranslation(ACTIVITY_CHALLENGE_DASHBOARD);
  return (
    <NudgeCard
      behaviour={{status: isWarning ? InfoType.Warning : InfoType.Default}}
      icon={isWarning ? <WarningIcon /> : <InfoCircleIcon />}
      title={t(title)}
      description={t(description)}
      layout={styles.card}
      appAnalyticsId={`${SCREEN_NAME}-${id}`}
    />
  );
}

/**
 * Shared by the gaps, the side margins and the width of the cards, which have to change together.
 */
const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  tab: {flex: 1, backgroundColor: defaultColor(ColorType.Base, 6)},
  content: {gap: medium, paddingVertical: medium},
  belowTabs: {paddingTop: 0},
  card: {marginHorizontal: medium},
});
