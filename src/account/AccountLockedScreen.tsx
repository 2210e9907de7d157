import React from 'react';
import {Image} from 'react-native';
import {Navigation} from '../core/routeNames';
import type {ScreenProps} from '../core/screenProps';
import {AppAssets} from '../assets/AppAssets';
import {USER_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {FullScreen} from '../ui/page/FullScreen';

export function AccountLockedScreen({navigation}: ScreenProps<'AccountLocked'>) {
  const {t} = useTranslation(USER_MANAGEMENT);
  return (
    <FullScreen
      headerText={t('AccountLocked-Title')}
      subheaderText={t('AccountLocked-Desc')}
      icon={<Image source={AppAssets.images.icons.locked} />}
      buttonText={t('Global-CTA-GoToHome')}
      onPress={() => navigation.navigate(Navigation.Login)}
      screenName="AccountLockedScreen"
    />
  );
}
