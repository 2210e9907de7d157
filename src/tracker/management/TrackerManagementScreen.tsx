/*
 * Shows the user's present step source and leads on to a firmware update or to another source.
 * `useTrackerManagementEffect` supplies the stored tracker, its cached hardware information and a
 * soft-paired tracker, and the page gets its `fetch` as the request. The cards depend on that data
 * together with configuration, feature flags and the tracker's state. Nothing is changed here: the
 * update and the choice of another source happen on the screens it navigates to, the latter only
 * after a confirmation.
 */
import React from 'react';
import {AppConfig} from '../../core/appConfig';
import {useAppState} from '../../core/appState';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {TRACKER_STATE} from '../../core/sharedTypes';
import {translate} from '../../i18n/i18n';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Alert} from '../../native/alert';
import {platformUtils} from '../../native/platform';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {Page} from '../../ui/page/Page';
import type {ActiveTracker} from '../activeTracker';
import {NotificationBellIcon} from '../NotificationBellIcon';
import {SoftPairedTrackerNudgeCard} from '../SoftPairedTrackerNudgeCard';
import {TrackerModels, TrackerType} from '../vocabulary';
import {GlintaraNudgeCard} from './GlintaraNudgeCard';
import {TrackerManagementContent} from './TrackerManagementContent';
import {useTrackerManagementEffect} from './useTrackerManagementEffect';

/**
 * Also the beginning of the analytics ids, as in
 * 'TrackerManagementScreen-NewVersionUpdateNudgeCard', and handed to the nudge cards for theirs.
 * Renaming it changes all of these.
 */
const SCREEN_NAME = 'TrackerManagementScreen';

export function TrackerManagementScreen({navigation, route}: ScreenProps<'TrackerManagement'>) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const {trackerData, trackerHardwareInfo, softPairedTracker, fetch} = useTrackerManagementEffect();
  const trackerState = useAppState('trackerState');
  const isGlintaraOffered = useFeatureFlag(featureToggleNames.tavrAppShowGlintaraNudgeToggle);
  // The setting is text, so it is compared with 'true'; a plain truth test would take 'false' for
  // on as well. Until the hardware information has been read the result is undefined, and the card
  // stays away.
  const hasUpdate = AppConfig.firmwareUpdate === 'true' && trackerHardwareInfo?.updateAvailable;
  const firmwareCardId = `${SCREEN_NAME}-NewVersionUpdateNudgeCard`;

  const openUpdate = () => {
    const {trackerFirmware, currentVersion, battery} = trackerHardwareInfo ?? {};
    // Tracker and hardware information are read one after the other and may each be missing. The
    // update screen needs both the tracker and the firmware, so without either a press does
    // nothing. A missing version is passed as an empty text, and a missing battery as undefined.
    if (!trackerData || !trackerFirmware) return;
    navigation.navigate(Navigation.UpdateTrackerFirmwareScreen, {
      activeTracker: trackerData,
      batteryPercentage: battery?.batteryLevel,
      trackerFirmware,
      currentVersion: currentVersion ?? '',
      getBatteryLevel: true,
    });
  };

  return (
    <Page title={t('MyFitnessTracker-AppHeader')} screenName={SCREEN_NAME} route={route} request={fetch}>
      {hasUpdate ? (
        <NudgeCard
          behaviour={{status: InfoType.Warning}}
          testID="new-tracker-version-update-card"
          icon={<NotificationBellIcon />}
          title={t('MyFitnessTracker-Alert-FirmwareUpdate-Title')}
          appAnalyticsId={firmwareCardId}
          // A sync holds the tracker.
          disabled={trackerState !== TRACKER_STATE.IDLE}
          link={{
            text: t('Global-CTA-Update'),
            appAnalyticsId: `${firmwareCardId}-UpdateLink`,
            onPress: openUpdate,
          }}
        />
      ) : null}
      <SoftPairedTrackerNudgeCard softPairedTracker={softPairedTracker} screenName={SCREEN_NAME} />
      <TrackerManagementContent
        tracker={trackerData}
        connected
        link={{
          text: t('MyFitnessTracker-CTA-ChangeTracker'),
          // The tracker is tested for the type's sake, as the content shows no link without one.
          // Navigation is passed as a callback, so it waits for the answer to the question.
          onPress: () =>
            trackerData &&
            confirmChange(trackerData, () => navigation.navigate(Navigation.TrackingModeSelection)),
        }}
      />
      {trackerData?.model === TrackerModels.HEALTH_KIT && isGlintaraOffered && platformUtils.isiOS() ? (
        <GlintaraNudgeCard screenName={SCREEN_NAME} />
      ) : null}
    </Page>
  );
}

/**
 * Asks before the user leaves the present source. Only Yes has an `onPress`, so No closes the
 * dialog and `change` is never called.
 */
function confirmChange({type}: ActiveTracker, change: () => void): void {
  // `translate` is used because `useTranslation` is a hook and can't run in a plain function
  // called from a press. The namespace therefore has to go with each call.
  const ns = TRACKER_MANAGEMENT;
  const title =
    type === TrackerType.FITNESS_APP
      ? translate('MyFitnessTracker-Alert-Synced-Title-App', {ns})
      : translate('MyFitnessTracker-Alert-Synced-Title-Tracker', {ns});
  Alert.alert(
    title,
    translate('MyFitnessTracker-Alert-Synced-Desc', {ns}),
    [
      {text: translate('Global-CTA-No', {ns}), style: 'cancel'},
      {text: translate('Global-CTA-Yes', {ns}), onPress: change},
    ],
    {cancelable: false},
  );
}
