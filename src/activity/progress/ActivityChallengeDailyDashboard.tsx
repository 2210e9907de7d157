/*
 * Shows one day's steps, MVPA and sleep against their goals, with a button to the activity history
 * below. Goals and progress come in already worked out; entry turns them into one counter per
 * metric, with help from looks for its names and valuesOf for its numbers. The date, the clock and
 * the edit handler go straight through to ActivityChallengeMetrics.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {ACTIVITY_CHALLENGE_DASHBOARD} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkMedButton} from '../../ui/buttons/buttons';
import {Card} from '../../ui/cards/Card';
import {
  getMetricAchievements,
  METRIC_COLORS,
  MISSING,
  progressInPercentage,
  type MetricGoals,
  type MetricProgress,
} from '../achievements';
import {ActivityChallengeMetrics, type MetricEntry} from '../ActivityChallengeMetrics';
import {Metric} from '../activityDashboardApi';

interface ActivityChallengeDailyDashboardProps {
  achievements: ReturnType<typeof getMetricAchievements>;
  isTrackerAbsent: boolean;
  isUnfit: boolean;
  selectedDate: string;
  now: number;
  /** Only today's goals can be changed. */
  onEditGoals?: () => void;
  screenName: string;
}

/**
 * The chart name does double duty: it begins the counter's test ID and is the tab that the history
 * opens on. A change here therefore reaches both the tests and the navigation.
 */
const looks = {
  [Metric.STEPS]: {title: 'Global-Label-Steps', name: 'Steps', chart: 'steps'},
  [Metric.MVPA]: {title: 'Global-Label-MVPA', name: 'MVPA', chart: 'mvpa'},
  [Metric.SLEEP]: {title: 'Global-Label-Sleep', name: 'Sleep', chart: 'sleep'},
} as const;

export function ActivityChallengeDailyDashboard({
  achievements: {goals, progress},
  isTrackerAbsent,
  isUnfit,
  screenName,
  ...card
}: ActivityChallengeDailyDashboardProps) {
  const {t} = useTranslation(ACTIVITY_CHALLENGE_DASHBOARD);
  const {navigate} = useScreenNavigation();

  // Builds the counter of one metric. It reads looks without a fallback, so a metric added to the
  // dashboard needs a row there first.
  const entry = (metric: Metric): MetricEntry => {
    const {title, name, chart} = looks[metric];
    // A missing tracker switches off all three counters, while an unfit day switches off MVPA
    // alone. For an unfit user with a tracker, steps and sleep can still be pressed.
    const isDisabled = isTrackerAbsent || (isUnfit && metric === Metric.MVPA);
    return {
      isDisabled,
      isClickable: !isDisabled,
      title: t(title),
      testID: `${chart}Counter`,
      name,
      icon: <Dot color={METRIC_COLORS[metric]} />,
      ...valuesOf(metric, isDisabled, goals, progress),
      metricColor: METRIC_COLORS[metric],
      // Opens the history on the tab of the pressed metric, whereas the button below the counters
      // starts on steps.
      onPress: () => navigate(Navigation.ActivityHistory, {initialSelectedTab: chart}),
    };
  };
  return (
    <Card appAnalyticsId={`${screenName}-DailyCard`}>
      <ActivityChallengeMetrics
        {...card}
        screenName={screenName}
        isTrackerAbsent={isTrackerAbsent}
        metrics={{
          steps: entry(Metric.STEPS),
          mvpa: entry(Metric.MVPA),
          sleep: entry(Metric.SLEEP),
        }}
        showHeader
        isDailyDashboard
      />
      <LinkMedButton
        text={t('ActivityHistoryCTA')}
        testID="actionButton"
        appAnalyticsId="ActivityChallenge-OverviewTab-ActivityHistoryCta"
        layout={styles.link}
        onPress={() => navigate(Navigation.ActivityHistory, {initialSelectedTab: 'steps'})}
      />
    </Card>
  );
}

/**
 * A disabled metric shows the missing mark and an empty arc even if there are numbers for it, so
 * an unfit user's MVPA progress is not held against a goal. Otherwise the percentage is worked out
 * from the same progress and goal that are shown as text.
 */
const valuesOf = (metric: Metric, isDisabled: boolean, goals: MetricGoals, progress: MetricProgress) =>
  isDisabled
    ? {progressValue: MISSING, progressPercentage: 0, targetDescription: MISSING}
    : {
        progressValue: progress[metric],
        progressPercentage: progressInPercentage(progress[metric], goals[metric]),
        targetDescription: goals[metric],
      };

const Dot = ({color}: {color: string}) => <View style={[styles.dot, {backgroundColor: color}]} />;

const styles = StyleSheet.create({
  dot: {width: 10, height: 10, borderRadius: 5},
  link: {alignSelf: 'center', marginTop: 16},
});
