import React from 'react';
import {Navigation} from '../../core/routeNames';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {usePreventHardwareBackPressEffect, useResetNavigationEffect} from '../../ui/page/backButtonEffects';
import {ScreenContainer} from '../../ui/page/ScreenContainer';
import {SuccessView} from '../SuccessView';

export function ReportIssueSuccessScreen() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const {resetNavigation} = useResetNavigationEffect();
  usePreventHardwareBackPressEffect();
  return (
    <ScreenContainer>
      <SuccessView
        headingText={t('DiagnosticReport-Sent')}
        contentText={t('DiagnosticReport-Success-Desc')}
        buttonText={t('Global-CTA-GoToHome')}
        onButtonPress={() => resetNavigation([{routeName: Navigation.BottomTab}])}
      />
    </ScreenContainer>
  );
}
