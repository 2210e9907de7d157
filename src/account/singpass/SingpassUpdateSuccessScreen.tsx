/*
 * Confirms that the profile was updated and leads home. It only displays: the update is already
 * done when this screen opens, and nothing is passed in or sent.
 */
import React from 'react';
import {Image} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {AppAssets} from '../../assets/AppAssets';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {usePreventHardwareBackPressEffect, useResetNavigationEffect} from '../../ui/page/backButtonEffects';
import {FullScreen} from '../../ui/page/FullScreen';
import {BackgroundType} from '../../ui/page/ScreenContainer';

export function SingpassUpdateSuccessScreen() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const {resetNavigation} = useResetNavigationEffect();
  usePreventHardwareBackPressEffect();
  // Resetting to BottomTab alone drops the finished update screens, so going back from home can't
  // reopen them with old data.
  return (
    <FullScreen
      backgroundType={BackgroundType.light}
      headerText={t('UpdateProfile-Title')}
      subheaderText={t('UpdateProfile-Desc')}
      icon={<Image source={AppAssets.images.trackers.pairSuccess} />}
      buttonText={t('Global-CTA-GoToHome')}
      onPress={() => resetNavigation([{routeName: Navigation.BottomTab}])}
      screenName="SingpassUpdateSuccessScreen"
    />
  );
}
