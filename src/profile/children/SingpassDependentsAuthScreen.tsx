/*
 * Opens the Singpass login for the children in a web view that fills a page. The hook gives the
 * address and the function that announces a return, which has to be called for the login to be
 * taken up. Which loads the web view may start is decided by the handler shared with the account's
 * own Singpass login.
 */
import React, {useEffect, useEffectEvent} from 'react';
import {KTLRNLogger} from '../../core/logger';
import {onShouldStartLoadWithRequest} from '../../account/singpass/SingpassAuthScreen';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {WebViewWithoutCache} from '../../ui/web/WebViewWithoutCache';
import {useSingpassDependentsAuthEffect} from './useSingpassDependentsAuthEffect';

/** The login to Singpass inside the app's own web view, in place of the browser over it. */
export function SingpassDependentsAuthScreen() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const {singpassDependentsAuthUrl: url, expectReturn} = useSingpassDependentsAuthEffect(true);
  // As an effect event it sees the latest expectReturn without being a dependency, so the effect
  // runs again for a new url but not for a mere re-render.
  const begin = useEffectEvent(expectReturn);
  useEffect(() => {
    begin();
    KTLRNLogger.info('Brisko', `Opening Webview url: ${url}`);
  }, [url]);
  return (
    <Page title={t('SignInSingpass-AppHeader')} screenName="SingpassDependentsAuthScreen" hasOwnScrolling>
      <WebViewWithoutCache url={url} onShouldStartLoadWithRequest={onShouldStartLoadWithRequest} />
    </Page>
  );
}
