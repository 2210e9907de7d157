/*
 * Shows the terms at the address the route brings, or an empty view when it brings none. It knows
 * nothing of whose terms they are, so different pages can open it, and closing it runs the
 * backButtonAction they passed.
 */
import React from 'react';
import type {ScreenProps} from '../../core/screenProps';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {EmptyView} from '../../ui/states/EmptyView';
import {WebBrowser} from '../../ui/web/WebBrowser';
import {barColors} from '../barColors';
import {useLeaveEffect} from './useLeaveEffect';

declare module '../../core/screenProps' {
  interface RouteParams {
    ChallengeTerms: {
      termsAndConditionsUrl?: string;
      /** Once the page has closed, whichever way. */
      backButtonAction?: () => void;
    };
  }
}

export function ChallengeTermsScreen({route}: ScreenProps<'ChallengeTerms'>) {
  const {t} = useTranslation(USER_MANAGEMENT);
  // Without params both values are undefined: the empty view appears, and leaving the page calls
  // nothing.
  const {termsAndConditionsUrl, backButtonAction} = route.params ?? {};
  useLeaveEffect(backButtonAction);
  return (
    <Page
      title={t('TermsConditions-AppHeader')}
      screenName="ChallengeTermsScreen"
      hideShadow
      hasOwnScrolling
      {...barColors}
    >
      {termsAndConditionsUrl ? (
        <WebBrowser startUrl={termsAndConditionsUrl} />
      ) : (
        <EmptyView title={t('Global-Label-SthWentWrong')} />
      )}
    </Page>
  );
}
