// Before a source that doesn't follow sleep is paired: somebody who is eligible for sleep tracking may
// want another one.
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {Navigation, type RouteName} from '../core/routeNames';
import type {ScreenProps} from '../core/screenProps';
import {AppAssets} from '../assets/AppAssets';
import {TRACKER_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {FullScreen} from '../ui/page/FullScreen';
import {BackgroundType} from '../ui/page/ScreenContainer';
import {ParaLarge} from '../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../ui/theme/theme';
import type {TrackerModelInfo} from '../tracker/trackerApi';

declare module '../core/screenProps' {
  interface RouteParams {
    NonPDR6TrackerReminderScreen: {tracker: TrackerModelInfo};
    NonPDR6TrackerReminderForFitnessAppScreen: {
      /** A model code. */
      selection: string;
      /** What follows when the user goes on. */
      redirect: RouteName | (() => void);
    };
  }
}

interface NonPDR6TrackerReminderViewProps {
  onPress: () => void;
  bottomLink: {text: string; onPress: () => void};
  screenName: string;
}

export function NonPDR6TrackerReminderView({
  onPress,
  bottomLink,
  screenName,
}: NonPDR6TrackerReminderViewProps) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  return (
    <FullScreen
      backgroundType={BackgroundType.light}
      screenName={screenName}
      headerText={t('ConnectNewTracker-Warning-SleepTrackingNotSupported-Title')}
      icon={<Image source={AppAssets.images.trackers.trackerInUse} accessibilityIgnoresInvertColors />}
      buttonText={t('Global-CTA-Confirm')}
      onPress={onPress}
      link={bottomLink}
    >
      <View style={styles.text}>
        {(['Para1', 'Para2'] as const).map(para => (
          <ParaLarge
            key={para}
            weight={FontWeight.SemiBold}
            text={t(`ConnectNewTracker-Warning-SleepTrackingNotSupported-Desc-${para}`)}
            textAlign="center"
          />
        ))}
      </View>
    </FullScreen>
  );
}

export function NonPDR6TrackerReminderScreen({
  navigation,
  route,
}: ScreenProps<'NonPDR6TrackerReminderScreen'>) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  return (
    <NonPDR6TrackerReminderView
      screenName="NonPDR6TrackerReminderScreen"
      onPress={() =>
        navigation.replace(Navigation.SelectTrackerBluetoothFriendlyName, {
          trackerModel: route.params!.tracker,
        })
      }
      bottomLink={{text: t('Global-CTA-Cancel'), onPress: () => navigation.goBack()}}
    />
  );
}

export function NonPDR6TrackerReminderForFitnessAppScreen({
  navigation,
  route,
}: ScreenProps<'NonPDR6TrackerReminderForFitnessAppScreen'>) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const {selection, redirect} = route.params!;
  return (
    <NonPDR6TrackerReminderView
      screenName="NonPDR6TrackerReminderForFitnessAppScreen"
      onPress={() =>
        typeof redirect === 'function' ? redirect() : navigation.navigate(redirect, {selection})
      }
      bottomLink={{text: t('Global-CTA-Cancel'), onPress: () => navigation.goBack()}}
    />
  );
}

const styles = StyleSheet.create({
  text: {gap: defaultSpacing(SpacingType.Medium), marginBottom: defaultSpacing(SpacingType.Large)},
});
