/*
 * Shows the Singpass login in a web view and sorts the links it is about to load.
 * useSingpassAuthEffect supplies the address for the flow, and the web view consults
 * onShouldStartLoadWithRequest to learn whether a link loads in place or is handed to the phone.
 */
import React, {useEffect} from 'react';
import {AppConfig} from '../../core/appConfig';
import {KTLRNLogger} from '../../core/logger';
import type {ScreenProps} from '../../core/screenProps';
import {SingpassUserFlow} from '../../core/sharedTypes';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {openUrl} from '../../native/links';
import {Page} from '../../ui/page/Page';
import {WebViewWithoutCache} from '../../ui/web/WebViewWithoutCache';
import {SINGPASS_PAGE_TITLE_MAP} from './singpassFlows';
import {useSingpassAuthEffect} from './useSingpassAuthEffect';

/** Links that start the Singpass app go to the phone; every other link stays in the page. */
export function onShouldStartLoadWithRequest({url}: {url?: string}): boolean {
  const host = AppConfig.singpassAppLaunchURL;
  if (!url || !host) return true;
  if (!url.startsWith(`intent://${host}`) && !url.startsWith(`https://${host}`)) return true;
  openUrl(url.replace('intent:', 'https:')).catch((error: Error) =>
    KTLRNLogger.error('Failed to open Link:', error.message),
  );
  return false;
}

/** The identity login inside the app's own web view. */
export function SingpassAuthScreen({route}: ScreenProps<'SingpassAuthScreen'>) {
  const userFlow = route.params?.userFlow;
  const {t} = useTranslation(USER_MANAGEMENT);
  const {singpassRegistrationAuthUrl} = useSingpassAuthEffect({userFlow, goBackOnFailure: true});
  useEffect(
    () => KTLRNLogger.info('Brisko', `Opening Webview url: ${singpassRegistrationAuthUrl}`),
    [singpassRegistrationAuthUrl],
  );
  // Without a flow in the params the title is the sign-up one, though the hook above receives the
  // missing value as it is.
  return (
    <Page
      title={t(SINGPASS_PAGE_TITLE_MAP[userFlow ?? SingpassUserFlow.SIGNUP])}
      screenName="SingpassAuthScreen"
      hasOwnScrolling
    >
      <WebViewWithoutCache
        url={singpassRegistrationAuthUrl}
        onShouldStartLoadWithRequest={onShouldStartLoadWithRequest}
      />
    </Page>
  );
}
