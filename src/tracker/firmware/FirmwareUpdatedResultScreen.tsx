/*
 * Closes a firmware update with one full page, whose title, picture, text and button are looked up
 * by the result in the route parameters. The main button and the hardware back button share one
 * handler, which resets the navigation to the bottom tabs instead of going back. A failure also
 * gets a link to support.
 */
import React, {useCallback} from 'react';
import {Image} from 'react-native';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {useHardwareBackPressEffect} from '../../ui/page/backButtonEffects';
import {FullScreen} from '../../ui/page/FullScreen';
import {UpdatedResult} from './firmwareRoutes';

const {icons, trackers} = AppAssets.images;

/**
 * Holds translation keys, not texts. The lookup below has no fallback, so a new value of
 * UpdatedResult needs its entry here.
 */
const contents = {
  [UpdatedResult.Failure]: {
    title: 'Global-Label-SthWentWrong',
    picture: trackers.pairFailed,
    description: 'UpdateFitnessTracker-Error-Desc',
    button: 'Global-CTA-BackToHome',
  },
  [UpdatedResult.Successful]: {
    title: 'Global-Success-UpdateFitnessTracker-Title',
    picture: icons.celebration,
    description: 'Global-Success-UpdateFitnessTracker-Desc',
    button: 'Global-CTA-GoToHome',
  },
  [UpdatedResult.SuccessfulWithDateTime]: {
    title: 'SetTrackerDateTime-Success-Title-SyncComplete',
    picture: icons.celebration,
    description: 'SetTrackerDateTime-Success-Desc-SyncComplete',
    button: 'Global-CTA-GoToHome',
  },
} as const;

export function FirmwareUpdatedResultScreen({navigation, route}: ScreenProps<'FirmwareUpdatedResultScreen'>) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  // Without a result the page reports a failure rather than claim a success that nobody confirmed.
  const {updatedResult = UpdatedResult.Failure, firmwareVersion = ''} = route.params ?? {};
  const {title, picture, description, button} = contents[updatedResult];
  // By React Native's convention for back handlers, true says that the press is dealt with, so no
  // default step back follows.
  const leave = useCallback(() => {
    NavigationService.reset(Navigation.BottomTab);
    return true;
  }, []);
  // One step back would lead to the finished update, which has no way out.
  useHardwareBackPressEffect(leave);

  // The version is inserted through a function, so a $ in it would stay a plain character instead
  // of being read as a replacement pattern.
  return (
    <FullScreen
      screenName="FirmwareUpdatedResultScreen"
      headerText={t(title)}
      icon={<Image source={picture} accessibilityIgnoresInvertColors />}
      subheaderText={t(description).replace('#versionNumber', () => firmwareVersion)}
      buttonText={t(button)}
      onPress={leave}
      link={
        updatedResult === UpdatedResult.Failure
          ? {
              text: t('Global-CTA-GetSupport'),
              onPress: () => navigation.navigate(Navigation.TrackerSupport),
            }
          : undefined
      }
    />
  );
}
