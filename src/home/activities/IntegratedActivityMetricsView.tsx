/*
 * Turns the day's values, the back end's summary and the dashboard configuration into entries for
 * ActivityChallengeMetrics. The configuration decides which metrics appear and what their targets
 * are; for steps, activity minutes and sleep, the summary's value goes before the one in values.
 * Two feature flags change the result: one for personal goals, which affects missing values and
 * where a press leads, and one that can blank the activity minutes. Calories come from the meal
 * log alone and don't depend on a tracker.
 */
import React, {memo} from 'react';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {getTargetOrDefault, MISSING, progressInPercentage} from '../../activity/achievements';
import {ActivityChallengeMetrics, type MetricEntry} from '../../activity/ActivityChallengeMetrics';
import type {ActivitySummary} from '../../activity/activitySummary';
import {CaloriesIcon, MvpaIcon, SleepIcon, StepsIcon} from '../../activity/metricIcons';
import {DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ColorType, defaultColor} from '../../ui/theme/theme';
import type {IntegratedDashboardConfiguration, MealLogSummary} from '../dashboardData';
import type {DayValues} from './dayValues';

type MetricName = keyof IntegratedDashboardConfiguration['metrics'];

/**
 * A missing configuration, a metric it doesn't list and an unset flag all count as hidden.
 */
export const isMetricsVisible = (
  config: IntegratedDashboardConfiguration | undefined,
  metric: MetricName,
): boolean => config?.metrics[metric]?.visible ?? false;

interface IntegratedActivityMetricsViewProps {
  /** Something counts the user's steps. */
  shouldShowGoals: boolean;
  /**
   * Used where the summary has no value of its own.
   */
  values: DayValues;
  config?: IntegratedDashboardConfiguration;
  mealLog?: MealLogSummary;
  activitySummary?: ActivitySummary;
  screenName: string;
}

/** The day's arc with its metrics: of each value, the newest that is known. */
export const IntegratedActivityMetricsView = memo(function IntegratedActivityMetricsView(
  props: IntegratedActivityMetricsViewProps,
) {
  const {shouldShowGoals, values, config, mealLog, activitySummary: summary, screenName} = props;
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  const hasPersonalGoals = useFeatureFlag(featureToggleNames.personalisedUserGoalsToggle);
  const followsDeclaration = useFeatureFlag(featureToggleNames.gaqBasedDashboardToggle);

  // Under this flag a missing configuration blocks as well, since the user then isn't known to be
  // fit.
  const isMvpaBlocked = followsDeclaration && !config?.isUserFit;
  // Without personal goals, a user without a tracker sees the values as they are, zeros included;
  // with them, MISSING takes their place.
  const hasValues = !hasPersonalGoals || shouldShowGoals;
  // The comma after the type parameter is needed in a TSX file, where it would otherwise read as a
  // tag.
  const shown = <Value,>(value: Value) => (hasValues ? value : MISSING);
  const target = (metric: MetricName) => getTargetOrDefault(config?.metrics[metric]?.target);
  // Returns a handler and navigates only on the press. The chart picks the tab in the history; the
  // screen for personal goals takes none.
  const open = (chart: string) => () =>
    hasPersonalGoals
      ? navigate(Navigation.ActivityChallengeProgress)
      : navigate(Navigation.ActivityHistory, {initialSelectedTab: chart});

  // What is in more is spread last and so overrides the defaults: this is how a blocked mvpa loses
  // its target and becomes disabled.
  const entry = (
    metric: 'step' | 'mvpa' | 'sleep',
    value: number | string,
    look: Pick<MetricEntry, 'title' | 'name' | 'icon' | 'metricColor'> & {chart: string},
    more: Partial<MetricEntry> = {},
  ): MetricEntry | undefined => {
    if (!isMetricsVisible(config, metric)) return undefined;
    // The chart names the test id and the history tab, but isn't a field of the entry, so it is
    // taken out before the spread.
    const {chart, ...rest} = look;
    return {
      ...rest,
      testID: `${chart}Counter`,
      progressValue: value,
      targetDescription: target(metric),
      progressPercentage: progressInPercentage(value, target(metric)),
      isDisabled: !shouldShowGoals,
      onPress: open(chart),
      ...more,
    };
  };
  // Also tells TypeScript that mealLog is there, which is why the entry below reads it without a
  // check.
  const hasCalories =
    !config?.activityDashboardEnabled && isMetricsVisible(config, 'mealLog') && !!mealLog?.showMealLog;

  // For steps and minutes, a 0 in the summary stands: 0 there and 3000 in values shows 0. For
  // sleep, 0 means nothing was counted, so 0 there and 7 in values shows 7.
  return (
    <ActivityChallengeMetrics
      screenName={screenName}
      isTrackerAbsent={!hasValues}
      navigationCallBack={hasPersonalGoals ? () => navigate(Navigation.ActivityChallengeProgress) : undefined}
      metrics={{
        mealLog: hasCalories
          ? {
              isDisabled: false,
              title: t('Home-DailyProgress-Label-Calories'),
              testID: 'mealLogCounter',
              name: 'Calories',
              icon: <CaloriesIcon />,
              progressValue: mealLog.totalEnergy,
              targetDescription: t('Home-DailyProgress-Label-CaloriesConsumed'),
              metricColor: defaultColor(ColorType.Base, 8),
              progressPercentage: progressInPercentage(mealLog.mealsLogged, target('mealLog')),
              // Leads to the meal log with or without personal goals. The progress above counts
              // meals logged against the target, while the number shown is the energy.
              onPress: () => navigate(Navigation.MealLog),
            }
          : undefined,
        step: entry('step', shown(summary?.steps ?? values.steps), {
          title: t('Home-DailyProgress-Label-Steps'),
          name: 'Steps',
          icon: <StepsIcon />,
          metricColor: defaultColor(ColorType.Primary, 0),
          chart: 'steps',
        }),
        mvpa: entry(
          'mvpa',
          isMvpaBlocked ? MISSING : shown(summary?.mvpa?.mins ?? values.mvpa),
          {
            title: 'MVPA',
            name: 'MVPA',
            icon: <MvpaIcon />,
            metricColor: defaultColor(ColorType.Secondary, 0),
            chart: 'mvpa',
          },
          {
            isClickable: shouldShowGoals,
            isDisabled: !shouldShowGoals || isMvpaBlocked,
            ...(isMvpaBlocked && {targetDescription: MISSING}),
          },
        ),
        sleep: entry('sleep', shown(summary?.sleepDuration || values.sleep || 0), {
          title: t('Home-DailyProgress-Label-Sleep'),
          name: 'Sleep',
          icon: <SleepIcon />,
          metricColor: defaultColor(ColorType.Secondary, 1),
          chart: 'sleep',
        }),
      }}
    />
  );
});
