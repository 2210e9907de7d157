// The third section of home: the day's progress.
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {joinWithDelimiter, pascalCase} from '../../core/text';
import {
  HealthKitTooltipContent,
  NonSleepSupportedTrackerTooltipContent,
  SleepTooltipContent,
  SleepTooltipModal,
  TooltipButton,
} from '../../activity/sleepTooltips';
import {AppAssets} from '../../assets/AppAssets';
import {COMMON, DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import type {AfterLaunchJob} from '../../challenges/consentJobs/consentJobs';
import type {ActiveTracker} from '../../tracker/activeTracker';
import {useConnectFitbitOAuthEffect} from '../../tracker/fitbitAuthorisation';
import {isNeedGiveSleepPermission} from '../../tracker/trackerModels';
import {TrackerModels} from '../../tracker/vocabulary';
import {IllustrationCard} from '../../ui/cards/imageCards';
import {BottomModalBox} from '../../ui/overlays/BottomModalBox';
import {EmptyView, EmptyViewType} from '../../ui/states/EmptyView';
import {InlineLoader} from '../../ui/states/InlineLoader';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {
  DashboardDataStatus,
  type DailyActivity,
  type DashboardSection,
  type IntegratedDashboardConfiguration,
  type MealLogSummary,
} from '../dashboardData';
import {SectionHeading} from '../sections/SectionHeading';
import {DailyActivityBoard} from './DailyActivityBoard';
import {isMetricsVisible} from './IntegratedActivityMetricsView';
import {useActivityWidgetEffect} from './useActivityWidgetEffect';

/**
 * The hook behind the widget gets these props whole, so some fields, such as isRefreshing and
 * afterLaunchJobs, are read only there.
 */
interface ActivityWidgetProps {
  /** Another day draws it anew, though all else is the same: it says how many days ago things were. */
  today: string;
  /**
   * While true, a missing tracker isn't yet taken to mean that the user has none, and the
   * invitation to pair one is held back.
   */
  isFirstLoad: boolean;
  /**
   * Part of the key for polling in useActivityWidgetEffect: the key changes when a refresh begins
   * and again when it ends.
   */
  isRefreshing: boolean;
  isReloading: boolean;
  /** What stands here isn't that of an earlier start. */
  isFresh: boolean;
  retry: () => void;
  trackerInfo?: ActiveTracker;
  activityInfo?: DashboardSection<DailyActivity>;
  afterLaunchJobs?: AfterLaunchJob[];
  mealLog?: DashboardSection<MealLogSummary>;
  /**
   * Its presence alone keeps the board on screen, even for a user without a tracker.
   */
  integratedDashboardConfiguration?: IntegratedDashboardConfiguration;
  screenName: string;
}

/**
 * Draws the first of these that applies: the loader, the error card, the invitation alone, or the
 * board. With a configuration but no tracker, the board stands with the invitation below it.
 */
export function ActivityWidget(props: ActivityWidgetProps) {
  const {isFirstLoad, trackerInfo, mealLog, integratedDashboardConfiguration: config} = props;
  const {t} = useTranslation([DASHBOARD_MANAGEMENT, COMMON]);
  const hasPersonalGoals = useFeatureFlag(featureToggleNames.personalisedUserGoalsToggle);
  // Has to stay above the early returns: hooks must run in the same order on each render, and
  // syncing and polling go on while the loader or the error card is shown.
  const day = useActivityWidgetEffect(props);
  const screenName = joinWithDelimiter([props.screenName, 'DailyProgress']);

  // Comes before the errors, so that one left from the last load doesn't show during a reload.
  if (props.isReloading) return <InlineLoader />;
  // Either failure replaces the whole section, even if the other part has data.
  if (day.isFetchError || mealLog?.status === DashboardDataStatus.ERROR) {
    return (
      <EmptyView
        type={EmptyViewType.CARD}
        title={t('Home-DailyProgress-Error')}
        actionText={t('Global-CTA-TryAgain')}
        action={props.retry}
        layout={styles.inset}
        screenName={joinWithDelimiter([screenName, pascalCase('Home-DailyProgress-Error')])}
      />
    );
  }

  // Also null for a known tracker, so a tracker with neither activity data nor a configuration
  // leaves the section empty.
  const invitation =
    isFirstLoad || trackerInfo ? null : (
      <View style={styles.inset} testID="dashboardContentRegisterTracker">
        <RegisterTrackerButton screenName={screenName} />
      </View>
    );
  if (!day.showActivityData && !config) return invitation;
  return (
    <View style={styles.section}>
      <View style={[styles.inset, styles.section]} testID="dashboardContentActivityData">
        <View style={styles.header}>
          <SectionHeading
            text={t(hasPersonalGoals ? 'Home-Progress-Heading' : 'Home-DailyProgress-Heading')}
          />
          {config && day.showActivityData ? (
            <Tooltip tracker={trackerInfo} config={config} screenName={screenName} />
          ) : null}
        </View>
        <DailyActivityBoard day={day} mealLog={mealLog?.data} config={config} screenName={screenName} />
      </View>
      {day.showActivityData ? null : invitation}
    </View>
  );
}

/**
 * The screenName given here is only the start of the card's analytics id; the press leads to the
 * choice of tracking mode.
 */
export function RegisterTrackerButton({screenName}: {screenName: string}) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  return (
    <IllustrationCard
      behaviour={{onPress: () => navigate(Navigation.TrackingModeSelection)}}
      imageSource={AppAssets.images.icons.trackingModeTrackers}
      title={t('Home-Card-PairTrackerApp-Title')}
      description={t('Home-Card-PairTrackerApp-Desc')}
      appAnalyticsId={joinWithDelimiter([screenName, 'RegisterTracker', 'PairTrackerCard'])}
    />
  );
}

interface TooltipProps {
  tracker?: ActiveTracker;
  /**
   * Required here, though optional in the widget: the heading draws the tooltip only once there is
   * a configuration.
   */
  config: IntegratedDashboardConfiguration;
  screenName: string;
}

/** What the user can do about sleep that isn't tracked. */
function Tooltip({tracker, config, screenName}: TooltipProps) {
  const {t} = useTranslation(COMMON);
  const {navigate} = useScreenNavigation();
  const [, {generateAuthUrl}] = useConnectFitbitOAuthEffect();
  const isFitbitInBrowser = useFeatureFlag(featureToggleNames.fitbitLoginInAppBrowserToggle);
  const showSleepMessage = isMetricsVisible(config, 'sleep');
  // Decided before the check on sleep's visibility, so this button shows even where sleep is
  // hidden; the screen it opens is told through showSleepMessage.
  if (tracker?.model === TrackerModels.HUAWEI_HEALTH) {
    return (
      <TooltipButton
        screenName={joinWithDelimiter([screenName, 'HuaweiHealth'])}
        onPress={() => navigate(Navigation.HuaweiPrivacyTooltipsScreen, {showSleepMessage})}
      />
    );
  }
  // Without a tracker this is undefined, which counts as not complete, so the tooltip still
  // appears if sleep is visible.
  const isComplete = tracker?.isSleepSupported && !isNeedGiveSleepPermission(tracker);
  if (!showSleepMessage || isComplete) return null;

  // The model is part of the id, so that presses can be told apart by tracker.
  const appAnalyticsId = joinWithDelimiter([screenName, tracker?.model || 'NoTracker']);
  const shared = {navigate, screenName: appAnalyticsId};
  // Serves twice: as the content for a missing tracker or one without sleep, and as what the
  // HealthKit content can fall back on.
  const unsupported = <NonSleepSupportedTrackerTooltipContent {...shared} />;
  // Closes the sheet first, then starts the login in the in-app browser or opens the connecting
  // screen, as the feature flag says.
  const askFitbit = () => {
    BottomModalBox.hideModal();
    if (isFitbitInBrowser) void generateAuthUrl();
    else navigate(Navigation.ConnectFitbit);
  };
  // By now sleep is visible and not complete. A tracker that supports sleep therefore gets here
  // only if it still needs the permission; any such model other than HealthKit is offered the
  // Fitbit login.
  const content = () => {
    if (!tracker?.isSleepSupported) return unsupported;
    if (tracker.model === TrackerModels.HEALTH_KIT) {
      return <HealthKitTooltipContent {...shared} fallback={unsupported} />;
    }
    return (
      <SleepTooltipContent
        header={t('Global-HealthKitTooltip-Content-Header')}
        subText={t('Global-HealthKitTooltip-Content-Para1')}
        onPress={askFitbit}
        screenName={appAnalyticsId}
      />
    );
  };
  return <SleepTooltipModal appAnalyticsId={appAnalyticsId}>{content()}</SleepTooltipModal>;
}

const styles = StyleSheet.create({
  inset: {marginHorizontal: defaultSpacing(SpacingType.Medium)},
  section: {gap: defaultSpacing(SpacingType.Small)},
  header: {flexDirection: 'row', alignItems: 'center'},
});
