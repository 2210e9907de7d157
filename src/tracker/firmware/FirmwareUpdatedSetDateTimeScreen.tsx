/*
 * Leads the user through the sync that follows a firmware update. One state drives the page: while
 * it is undefined a button offers the sync, pressing it swaps the button for the sync bar, and the
 * bar then reports its states back. A completed sync opens the result page; a sync that stops
 * otherwise leaves the user here with a link to the home page.
 */
import React, {useState} from 'react';
import {Image, ScrollView, StyleSheet, View} from 'react-native';
import {KTLRNLogger} from '../../core/logger';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {TRACKER_STATE} from '../../core/sharedTypes';
import {AppAssets} from '../../assets/AppAssets';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkLargeButton, NormalPrimaryButton} from '../../ui/buttons/buttons';
import {usePreventHardwareBackPressEffect} from '../../ui/page/backButtonEffects';
import {ScreenContainer} from '../../ui/page/ScreenContainer';
import {Header1, Header3, ParaLarge} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {TrackerSyncBar} from '../sync/TrackerSyncBar';
import {UpdatedResult} from './firmwareRoutes';
import {pageStyles} from './pageStyles';

const SCREEN_NAME = 'FirmwareUpdatedSetDateTimeScreen';

/** The update took the tracker's date and time; a sync brings them back. */
export function FirmwareUpdatedSetDateTimeScreen({
  navigation,
  route,
}: ScreenProps<'FirmwareUpdatedSetDateTimeScreen'>) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  // While the sync runs the page itself offers no way out either: the link to home appears once a
  // state other than SYNCING has been reported.
  usePreventHardwareBackPressEffect();
  // Undefined means that no sync was asked for yet. Nothing sets it back to that, so the button
  // doesn't return after the first press.
  const [syncState, setSyncState] = useState<TRACKER_STATE>();
  // Has to stay below the hooks: React needs them to run in the same order on each render, with or
  // without parameters.
  if (!route.params) return null;
  const {activeTracker, firmwareVersion} = route.params;

  // Takes each report of the sync bar. The state is stored first, so a sync that ended without
  // success still changes what the page shows.
  const followSync = (state: TRACKER_STATE, isSyncCompleted: boolean) => {
    KTLRNLogger.info('Brisko', `state: ${state}`);
    setSyncState(state);
    // IDLE alone is no proof of success. IDLE with isSyncCompleted false stays on this page and
    // shows the link to home; IDLE with true goes on to the result.
    if (state !== TRACKER_STATE.IDLE || !isSyncCompleted) return;
    const updatedResult = UpdatedResult.SuccessfulWithDateTime;
    navigation.navigate(Navigation.FirmwareUpdatedResultScreen, {updatedResult, firmwareVersion});
  };

  // The button sets SYNCING itself, before any report. That mounts the sync bar, which stays
  // mounted through the later states and so can go on reporting.
  return (
    <ScreenContainer>
      <ScrollView contentContainerStyle={pageStyles.page}>
        <Header1
          weight={FontWeight.ExtraBold}
          text={t('SetTrackerDateTime-Success-AppHeader')}
          textAlign="center"
        />
        <Image
          source={AppAssets.images.trackers.reset}
          style={styles.picture}
          accessibilityIgnoresInvertColors
        />
        <Step
          title={t('SetTrackerDateTime-Success-Desc-Step1')}
          text={t('SetTrackerDateTime-Success-Desc-Para1', {firmwareVersion})}
        />
        <Step
          title={t('SetTrackerDateTime-Success-Desc-Step2')}
          text={t('SetTrackerDateTime-Success-Desc-Para2')}
        />
        {syncState === undefined ? (
          <NormalPrimaryButton
            text={t('Global-CTA-SyncNow')}
            layout={pageStyles.button}
            appAnalyticsId={`${SCREEN_NAME}-TrackerSync-SyncNow`}
            onPress={() => setSyncState(TRACKER_STATE.SYNCING)}
          />
        ) : (
          <TrackerSyncBar trackerInfo={activeTracker} showAutoSync onSyncCompleted={followSync} />
        )}
        {syncState === undefined || syncState === TRACKER_STATE.SYNCING ? null : (
          <LinkLargeButton
            text={t('Global-CTA-GoToHome')}
            appAnalyticsId={`${SCREEN_NAME}-GoToHome`}
            onPress={() => NavigationService.reset(Navigation.BottomTab)}
          />
        )}
      </ScrollView>
    </ScreenContainer>
  );
}

const Step = ({title, text}: {title: string; text: string}) => (
  <View style={styles.step}>
    <Header3 weight={FontWeight.ExtraBold} text={title} />
    <ParaLarge weight={FontWeight.Regular} text={text} />
  </View>
);

/**
 * The page centres its children, so a step has to stretch itself to use the full width.
 */
const styles = StyleSheet.create({
  picture: {width: 100, height: 140, resizeMode: 'contain'},
  step: {alignSelf: 'stretch', gap: defaultSpacing(SpacingType.Small)},
});
