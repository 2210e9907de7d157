/*
 * Tells the user that the account has been withdrawn and leads on to the login.
 * `useAccountWithdrawEffect` opens it once the request has succeeded and the logout has been
 * started. The hardware back button is blocked, because the screens behind this one belong to an
 * account that is gone.
 */
import React from 'react';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {usePreventHardwareBackPressEffect} from '../../ui/page/backButtonEffects';
import {ScreenContainer} from '../../ui/page/ScreenContainer';
import {SuccessView} from '../SuccessView';

export function WithdrawFromAppSuccessScreen({navigation}: ScreenProps<'WithdrawFromAppSuccessScreen'>) {
  const {t} = useTranslation(USER_MANAGEMENT);
  usePreventHardwareBackPressEffect();
  return (
    <ScreenContainer>
      <SuccessView
        headingText={t('WithdrawFromAppSuccess-Heading')}
        contentText={t('WithdrawFromAppSuccess-Content')}
        buttonText={t('WithdrawFromAppSuccess-Button')}
        onButtonPress={() => navigation.navigate(Navigation.Login)}
      />
    </ScreenContainer>
  );
}
