/*
 * Tells the user that the Singpass session has timed out and offers a button to begin again. It
 * takes no params, so it leads to signUpStart whatever flow was under way.
 */
import React from 'react';
import {Image} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {usePreventHardwareBackPressEffect, useResetNavigationEffect} from '../../ui/page/backButtonEffects';
import {FullScreen} from '../../ui/page/FullScreen';
import {BackgroundType} from '../../ui/page/ScreenContainer';
import {signUpStart} from './singpassFlows';

export function SingpassSessionExpiredScreen() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const {resetNavigation} = useResetNavigationEffect();
  usePreventHardwareBackPressEffect();
  // The stack is reset rather than stepped back, as the earlier screens belong to the session that
  // has ended.
  return (
    <FullScreen
      backgroundType={BackgroundType.light}
      headerText={t('SessionTimedOut-Title')}
      subheaderText={t('SessionTimedOut-Desc')}
      icon={<Image source={AppAssets.images.icons.timeout} />}
      buttonText={t('Global-CTA-GoBack')}
      onPress={() => resetNavigation(signUpStart)}
      screenName="SingpassSessionExpiredScreen"
    />
  );
}
