/*
 * Opens the partner's login page in a web view that is sent the login details as a POST. The
 * details come in as route parameters, passed on by useConnectPartnerEffect, and without a
 * complete set an error view takes the page's place. Nothing here handles the end of the login:
 * the link back is heard by the listener in that hook.
 */
import React from 'react';
import type {ScreenProps} from '../../core/screenProps';
import {PARTNER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {ErrorType, ErrorView} from '../../ui/states/ErrorView';
import {FullScreenWithCenterContent} from '../../ui/states/FetchHandlerScreen';
import {WebViewWithoutCache} from '../../ui/web/WebViewWithoutCache';

/**
 * Merged into the app's shared RouteParams, so that ScreenProps knows this route's parameters.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    PartnerLoginScreen: {loginUrl: string; clientSecret?: string; callbackUrl?: string};
  }
}

const SCREEN_NAME = 'PartnerLoginScreen';

/** The partner's own page. It ends with a link back into the app, for which the partner's detail page waits. */
export function PartnerLoginScreen({route}: ScreenProps<'PartnerLoginScreen'>) {
  const {t} = useTranslation(PARTNER_MANAGEMENT);
  // The fallback to an empty object covers a route opened without parameters. A URL and a secret
  // without callbackUrl still lead to the error view, as the form needs both fields.
  const {loginUrl, clientSecret, callbackUrl} = route.params ?? {};
  return (
    <Page title={t('PartnerLogin-AppHeader')} screenName={SCREEN_NAME} route={route} hasOwnScrolling>
      {loginUrl && clientSecret && callbackUrl ? (
        <WebViewWithoutCache
          url={loginUrl}
          method="POST"
          body={{client_secret: clientSecret, callback_url: callbackUrl}}
          userAgent="Tavr"
        />
      ) : (
        <FullScreenWithCenterContent>
          <ErrorView error={ErrorType.GENERIC} screenName={SCREEN_NAME} />
        </FullScreenWithCenterContent>
      )}
    </Page>
  );
}
