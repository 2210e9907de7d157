// Cards beside charts and progress: the latest upload is still being worked on, or sleep isn't tracked.
import React, {useEffect, useState} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {useAppState} from '../core/appState';
import {useFeatureFlag} from '../core/featureFlags';
import {featureToggleNames} from '../core/featureToggles';
import {Navigation} from '../core/routeNames';
import {useScreenNavigation} from '../core/screenProps';
import {joinWithDelimiter} from '../core/text';
import {useGetApiEffect} from '../api/useGetApiEffect';
import {ACTIVITY_HISTORY} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {readActiveTracker, type ActiveTracker} from '../tracker/activeTracker';
import {useConnectFitbitOAuthEffect} from '../tracker/fitbitAuthorisation';
import {isNeedGiveSleepPermission} from '../tracker/trackerModels';
import {SyncStatus, TrackerModels} from '../tracker/vocabulary';
import {NudgeCard, type NudgeCardProps} from '../ui/cards/NudgeCard';
import {whileLoading} from '../ui/overlays/FullScreenLoader';
import {ParaSmall} from '../ui/text/text';
import {ColorType, defaultColor, FontWeight} from '../ui/theme/theme';
import {fetchActivitySummary} from './activitySummary';
import {showHealthKitTooltipModal} from './sleepTooltips';

interface SyncMessageTipsProps {
  /** What the page is about: "steps", "sleep", or a challenge's own word. */
  tab: string;
  /**
   * Its description takes the place of the back end's text but doesn't bring up the card by
   * itself: the back end must still have sent a nudgeMessage. Without it, the first "{metric}" in
   * that message becomes the tab, so "Your {metric}" reads "Your steps".
   */
  asyncTrackerNudge?: {description?: string};
  layout?: StyleProp<ViewStyle>;
  backgroundColor?: string;
  screenName: string;
}

/** Where uploads are processed later than they arrive, their summary says whether to wait. */
export function useActivitySyncStatusEffect() {
  // One field does two jobs: that isInHappyFlowTime is there at all marks the later processing,
  // and its value holds the message back while true. If it is missing during PROCESSING,
  // showSyncPendingMessage is true although isAsyncFlow is false, so a caller has to check both.
  const [summary, fetch] = useGetApiEffect(fetchActivitySummary);
  return {
    showSyncPendingMessage: summary?.status === SyncStatus.PROCESSING && !summary.isInHappyFlowTime,
    isAsyncFlow: summary?.isInHappyFlowTime !== undefined,
    nudgeMessage: summary?.nudgeMessage,
    fetch,
  };
}

/**
 * The card asking for sleep permission excludes both others: it needs isAsyncFlow to be false and
 * sleep to be supported. The pending message and the card for unsupported sleep can appear
 * together.
 */
export function SyncMessageTips({
  tab,
  asyncTrackerNudge,
  layout,
  backgroundColor,
  screenName,
}: SyncMessageTipsProps) {
  const {showSyncPendingMessage, isAsyncFlow, nudgeMessage, fetch} = useActivitySyncStatusEffect();
  const isSleepEligible = useAppState('isSleepEligible');
  const tracker = useStoredTracker();
  // Stands below the hooks, which must run in the same order on every render. Without this wait,
  // isAsyncFlow would still be false for want of a summary, and the permission card could flash up
  // where it doesn't belong.
  if (fetch.isLoading) return null;

  const card = {layout, backgroundColor, behaviour: {}};
  // The tab is compared without its case, so "Sleep" counts too. Testing the tracker here also
  // lets the compiler treat it as present wherever isAboutSleep holds.
  const isAboutSleep = isSleepEligible && tab.toLowerCase() === 'sleep' && !!tracker;
  return (
    <>
      {isAsyncFlow && showSyncPendingMessage && nudgeMessage ? (
        <NudgeCard
          {...card}
          description={asyncTrackerNudge?.description ?? nudgeMessage.replace('{metric}', tab)}
          testID="progress-async-message"
          appAnalyticsId="SyncMessageTips-SyncMessageNudgeCard-SyncPendingMessage"
        />
      ) : null}
      {isAboutSleep && tracker.isSleepSupported && !isAsyncFlow && isNeedGiveSleepPermission(tracker) ? (
        <TrackSleepCard {...card} tracker={tracker} screenName={screenName} />
      ) : null}
      {isAboutSleep && !tracker.isSleepSupported ? <SleepNotSupportedCard {...card} /> : null}
    </>
  );
}

/**
 * Undefined while the read is under way and also when nothing is stored; in both cases the sleep
 * cards stay away. It reads once per mount, so a tracker changed later shows only after mounting
 * again.
 */
function useStoredTracker(): ActiveTracker | undefined {
  const [tracker, setTracker] = useState<ActiveTracker>();
  useEffect(() => {
    void readActiveTracker().then(stored => setTracker(stored ?? undefined));
  }, []);
  return tracker;
}

type CardLook = Pick<NudgeCardProps, 'layout' | 'backgroundColor' | 'behaviour'>;

function TrackSleepCard({
  tracker,
  screenName,
  ...card
}: CardLook & {tracker: ActiveTracker; screenName: string}) {
  const {t} = useTranslation(ACTIVITY_HISTORY);
  const {navigate} = useScreenNavigation();
  const isInAppBrowser = useFeatureFlag(featureToggleNames.fitbitLoginInAppBrowserToggle);
  // Called for every model, since a hook can't depend on a condition; the function it gives runs
  // only on a tap.
  const [, {generateAuthUrl}] = useConnectFitbitOAuthEffect();
  const isFitbit = tracker.model === TrackerModels.FITBIT;
  const press = () => {
    // Every model but Fitbit gets the tooltip. For Fitbit the feature flag decides between making
    // the authorisation address behind the loader and opening the connection screen.
    if (!isFitbit) showHealthKitTooltipModal(navigate, joinWithDelimiter([screenName, 'SyncMessageTips']));
    else if (isInAppBrowser) void whileLoading(generateAuthUrl);
    else navigate(Navigation.ConnectFitbit);
  };
  // Feeds both the translation key and the analytics id, so renaming it changes both. Fitbit gives
  // "Global-CTA-SyncSleepTracker" and "SyncMessageTips-TrackSleepCard-SyncSleepTrackerLink".
  const link = isFitbit ? 'SyncSleepTracker' : 'LearnMore';
  return (
    <NudgeCard
      {...card}
      title={t('Global-NudgeCard-TrackSleep-Title')}
      description={t('Global-NudgeCard-TrackSleep-Desc')}
      link={{
        text: t(`Global-CTA-${link}`),
        onPress: press,
        appAnalyticsId: `SyncMessageTips-TrackSleepCard-${link}Link`,
      }}
      testID="progress-sync-sleep-message"
      appAnalyticsId="SyncMessageTips-TrackSleepCard"
    />
  );
}

/**
 * The text is in three translated pieces so that the middle one can be a link. JSX drops the line
 * breaks between them, so any space around the link has to come from the translations.
 */
function SleepNotSupportedCard(card: CardLook) {
  const {t} = useTranslation(ACTIVITY_HISTORY);
  const {navigate} = useScreenNavigation();
  const targetUrl = useAppState(({externalConfigs}) => externalConfigs.TAVR_APP_SLEEP_FAQ);
  const title = t('ActivityHistory-Title-SleepTrackingFAQ');
  return (
    <NudgeCard
      {...card}
      title={t('ActivityHistory-NudgeCard-SleepNotSupported-Title')}
      testID="progress-sleep-not-support-message"
      appAnalyticsId="SyncMessageNudgeCard-SleepNotSupported"
    >
      <ParaSmall weight={FontWeight.SemiBold}>
        {t('ActivityHistory-NudgeCard-SleepNotSupported-Desc1')}
        <ParaSmall
          weight={FontWeight.SemiBold}
          text={t('ActivityHistory-NudgeCard-SleepNotSupported-Desc2')}
          color={defaultColor(ColorType.Primary, 0)}
          accessibilityRole="link"
          testID="clickable-link"
          onPress={() => navigate(Navigation.WebPage, {targetUrl, title})}
        />
        {t('ActivityHistory-NudgeCard-SleepNotSupported-Desc3')}
      </ParaSmall>
    </NudgeCard>
  );
}
