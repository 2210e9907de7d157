/*
 * Shows a survey's web page within the app's page frame, at the address handed over as a route
 * parameter.
 */
import React from 'react';
import type {ScreenProps} from '../../core/screenProps';
import {DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {WebBrowser} from '../../ui/web/WebBrowser';

/**
 * Merges this screen's parameters into the shared RouteParams, which is how
 * ScreenProps<'Feedback'> comes to know them.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    /**
     * May be left out; the browser then gets undefined as its start.
     */
    Feedback: {surveyUrl?: string};
  }
}

/** The survey of an attended session. */
export function FeedbackScreen({route}: ScreenProps<'Feedback'>) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  return (
    <Page title={t('Feedback-AppHeader')} screenName="FeedbackScreen" route={route} hasOwnScrolling>
      <WebBrowser startUrl={route.params?.surveyUrl} />
    </Page>
  );
}
