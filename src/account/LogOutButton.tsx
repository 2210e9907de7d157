import React from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {Navigation} from '../core/routeNames';
import {useScreenNavigation} from '../core/screenProps';
import {logoutAndRedirect} from '../api/logout';
import {useTranslation} from '../i18n/useTranslation';
import {LinkRedButton} from '../ui/buttons/buttons';

/** Without a network the user stays logged in. */
export function LogOutButton({layout}: {layout?: StyleProp<ViewStyle>}) {
  const {t} = useTranslation();
  const navigation = useScreenNavigation();
  return (
    <LinkRedButton
      text={t('Global-CTA-LogOut')}
      layout={layout}
      appAnalyticsId="Users-Settings-Logout"
      onPress={() => void logoutAndRedirect(navigation.navigate, Navigation.Login)}
    />
  );
}
