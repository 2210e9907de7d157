import React, {useState} from 'react';
import {Image, StyleSheet} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {TRACKER_STATE} from '../../core/sharedTypes';
import {pascalCase} from '../../core/text';
import {AppAssets} from '../../assets/AppAssets';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkLargeButton, NormalPrimaryButton} from '../../ui/buttons/buttons';
import {BackgroundType, ScreenContainer} from '../../ui/page/ScreenContainer';
import {RefreshableScrollView} from '../../ui/states/RefreshableLists';
import {Header1, ParaLarge} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import type {ActiveTracker} from '../activeTracker';
import {TrackerSyncBar} from '../sync/TrackerSyncBar';
import {TrackerModels} from '../vocabulary';
import {useSoftPairedTrackerManagementEffect} from './useSoftPairedTracker';

declare module '../../core/screenProps' {
  interface RouteParams {
    ConnectSoftPairedTrackerScreen: {currentTracker?: ActiveTracker; softPairedTracker?: ActiveTracker};
  }
}

const textsWith = {
  title: 'ConnectSoftPairedTracker-WithExistingTracker-Title',
  description: 'ConnectSoftPairedTracker-WithExistingTracker-Desc',
  button: 'ConnectSoftPairedTracker-WithExistingTracker-Button',
} as const;
const textsWithout = {
  title: 'ConnectSoftPairedTracker-WithoutExistingTracker-Title',
  description: 'ConnectSoftPairedTracker-WithoutExistingTracker-Desc',
  button: 'ConnectSoftPairedTracker-WithoutExistingTracker-Button',
} as const;

/** Home opens it once for each newly issued tracker. */
export function ConnectSoftPairedTrackerScreen({
  navigation,
  route,
}: ScreenProps<'ConnectSoftPairedTrackerScreen'>) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const currentTracker = route.params?.currentTracker;
  const texts = currentTracker ? textsWith : textsWithout;
  // Garmin sends its data by itself: there is nothing to wait for.
  const needsSync = currentTracker && currentTracker.model !== TrackerModels.GARMIN;
  const [isSynced, setIsSynced] = useState(!needsSync);
  const {record, updateTracker, fetch} = useSoftPairedTrackerManagementEffect();

  return (
    <ScreenContainer backgroundType={BackgroundType.light}>
      <RefreshableScrollView apiEffect={fetch} layout={styles.room} contentContainerStyle={styles.content}>
        <Header1 weight={FontWeight.ExtraBold} text={t(texts.title)} textAlign="center" />
        <Image source={AppAssets.images.trackers.pairTracker} accessibilityIgnoresInvertColors />
        <ParaLarge weight={FontWeight.SemiBold} text={t(texts.description)} textAlign="center" />
        {needsSync ? (
          <TrackerSyncBar
            trackerInfo={currentTracker}
            onSyncCompleted={(state, isCompleted) => {
              if (state === TRACKER_STATE.IDLE && isCompleted) setIsSynced(true);
            }}
          />
        ) : null}
        <NormalPrimaryButton
          text={t(texts.button)}
          disabled={!isSynced || !record}
          layout={styles.button}
          appAnalyticsId={`ConnectSoftPairedTracker-${pascalCase(texts.button)}`}
          onPress={updateTracker}
        />
        <LinkLargeButton
          text={t('Global-CTA-GoToHome')}
          appAnalyticsId="ConnectSoftPairedTracker-GoToHome"
          onPress={() => navigation.navigate(Navigation.Home)}
        />
      </RefreshableScrollView>
    </ScreenContainer>
  );
}

const large = defaultSpacing(SpacingType.Large);

const styles = StyleSheet.create({
  room: {flex: 1},
  content: {flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: large, padding: large},
  button: {alignSelf: 'stretch'},
});
