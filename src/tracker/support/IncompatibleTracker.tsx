import React, {useEffect, useState} from 'react';
import {Image, ScrollView, StyleSheet} from 'react-native';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import {AppAssets} from '../../assets/AppAssets';
import {COMMON, DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LargePrimaryButton} from '../../ui/buttons/buttons';
import {Header3, ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {readActiveTracker} from '../activeTracker';

export async function navigateToTrackerManagementScreen(): Promise<void> {
  const tracker = await readActiveTracker();
  NavigationService.navigate(tracker ? Navigation.TrackerManagement : Navigation.TrackingModeSelection);
}

/** Tells that syncing no longer knows the user's tracker. Nothing is drawn until its name is known. */
export function IncompatibleTracker({onPress}: {onPress: () => void}) {
  const {t} = useTranslation([DASHBOARD_MANAGEMENT, COMMON]);
  const [trackerName, setTrackerName] = useState<string>();
  useEffect(() => {
    void readActiveTracker().then(tracker =>
      setTrackerName(tracker?.displayInformation?.name ?? tracker?.name),
    );
  }, []);

  if (!trackerName) return null;
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <Image source={AppAssets.images.trackers.pairTracker} accessibilityIgnoresInvertColors />
        <Header3
          text={t('Home-Modal-ChangeTracker-Title')}
          weight={FontWeight.ExtraBold}
          textAlign="center"
          layout={styles.title}
        />
        <ParaMed
          text={t('Home-Modal-ChangeTracker-Desc', {trackerName})}
          weight={FontWeight.SemiBold}
          textAlign="center"
        />
      </ScrollView>
      <LargePrimaryButton
        text={t('Global-CTA-GoToSettings')}
        appAnalyticsId="IncompatibleTracker-GoToSettings"
        onPress={() => {
          onPress();
          void navigateToTrackerManagementScreen();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: defaultSpacing(SpacingType.Large),
  },
  title: {marginVertical: defaultSpacing(SpacingType.Medium)},
});
