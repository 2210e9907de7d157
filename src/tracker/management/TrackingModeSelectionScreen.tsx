/*
 * Offers two illustrated cards and navigates to `ConnectNewTracker` or `FitnessAppsSelection`,
 * depending on which is pressed. It keeps no state, and neither reads nor changes the stored
 * tracker, so going back from here leaves the present source as it was. `TrackerManagementScreen`
 * opens it once the user has confirmed the wish to change.
 */
import React from 'react';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {IllustrationCard} from '../../ui/cards/imageCards';
import {Page} from '../../ui/page/Page';
import {Header2, ParaMed} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';

/**
 * Names the page and begins the analytics id of both cards, as in
 * 'TrackingModeSelectionScreen-FitnessAppCard'. A new name changes what analytics receives for
 * each.
 */
const SCREEN_NAME = 'TrackingModeSelectionScreen';
/**
 * Taken once, when the module loads. React Native's bundler stands a number in for a bundled
 * image, hence the casts to `number` below.
 */
const {mvlTracker, fitnessApp} = AppAssets.images.trackers;

/** The first step to another step source: one of the agency's trackers, or a fitness app. */
export function TrackingModeSelectionScreen({navigation, route}: ScreenProps<'TrackingModeSelection'>) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  return (
    <Page title={t('TrackerModeSelection-AppHeader')} screenName={SCREEN_NAME} route={route}>
      <Header2 weight={FontWeight.ExtraBold} text={t('TrackerModeSelection-Title')} testID="title" />
      <ParaMed weight={FontWeight.Regular} text={t('TrackerModeSelection-Desc')} />
      <IllustrationCard
        behaviour={{onPress: () => navigation.navigate(Navigation.ConnectNewTracker)}}
        imageSource={mvlTracker as number}
        imageTestId="MVLTrackersCard"
        title={t('TrackerModeSelection-MVLTracker-Title')}
        description={t('TrackerModeSelection-MVLTracker-Desc')}
        appAnalyticsId={`${SCREEN_NAME}-MVLTrackerCard`}
      />
      <IllustrationCard
        behaviour={{onPress: () => navigation.navigate(Navigation.FitnessAppsSelection)}}
        imageSource={fitnessApp as number}
        imageTestId="OtherFitnessAppsCard"
        title={t('TrackerModeSelection-FitnessApp-Title')}
        description={t('TrackerModeSelection-FitnessApp-Desc')}
        appAnalyticsId={`${SCREEN_NAME}-FitnessAppCard`}
      />
    </Page>
  );
}
