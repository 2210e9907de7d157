/*
 * Shows a loader while useSingpassTokenValidationEffect does the work and moves on to another
 * page. The screen itself reads no parameters and holds no state.
 */
import React from 'react';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {usePreventHardwareBackPressEffect} from '../../ui/page/backButtonEffects';
import {Page} from '../../ui/page/Page';
import {InlineLoader} from '../../ui/states/InlineLoader';
import {useSingpassTokenValidationEffect} from './useSingpassTokenValidationEffect';

/** Stands for as long as the login is checked and the redemption sent. */
export function SingpassTokenValidationScreen() {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  // Together with showBackButton={false} this keeps the user from stepping back by button while a
  // redemption may be under way.
  usePreventHardwareBackPressEffect();
  useSingpassTokenValidationEffect();
  return (
    <Page
      title={t('CardDetails-CANID-SingpassVerification-Title')}
      screenName="SingpassTokenValidationScreen"
      showBackButton={false}
      hasOwnScrolling
    >
      <InlineLoader />
    </Page>
  );
}
