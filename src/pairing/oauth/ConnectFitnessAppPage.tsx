/*
 * Shows a fitness app's login in a web view and listens for the link that ends it. The stored user
 * id and the configs yield the address; until there is one, the fetch state fills the page. The
 * listener runs from the first render, independent of the address, and leaves this screen before
 * it navigates on.
 */
import React, {useEffect, type ReactNode} from 'react';
import {useAppState} from '../../core/appState';
import {ExternalConfigs} from '../../core/externalConfigs';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {KTLRNLogger} from '../../core/logger';
import {useScreenNavigation} from '../../core/screenProps';
import {authTokenStore} from '../../api/authTokenStore';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {Page} from '../../ui/page/Page';
import {FetchHandlerScreen} from '../../ui/states/FetchHandlerScreen';
import {WebViewWithoutCache} from '../../ui/web/WebViewWithoutCache';
import {leaveApp} from '../apps/leaveApp';
import {addressToLog, oauthAddress} from './oauthAddress';
import type {OAuthApp} from './oauthApps';
import {useOAuthConnection} from './useOAuthConnection';

/**
 * Wrapped as an answer with data, so that reading the store gets the same loading and error states
 * as a request.
 */
const fetchUserId = async () => ({data: await authTokenStore.getUserId()});

function useOAuthAddress({name}: OAuthApp) {
  const externalConfigs = useAppState('externalConfigs');
  const isHuaweiSleepOn = useFeatureFlag(featureToggleNames.huaweiHealthSleepTrackerToggle);
  const [userId, fetch] = useGetApiEffect(fetchUserId);
  // The later spread wins: a value held in the app state replaces the built-in one of the same
  // key.
  const configs = {...ExternalConfigs, ...externalConfigs};
  return {address: userId ? oauthAddress[name]({userId, configs, isHuaweiSleepOn}) : '', fetch};
}

interface ConnectFitnessAppPageProps {
  app: OAuthApp;
  /** Fitness apps tell by it who opens their page. */
  userAgent?: string;
  /** Stands above the web page. */
  children?: ReactNode;
}

/** The fitness app's own login, and what follows from it. */
export function ConnectFitnessAppPage({app, userAgent, children}: ConnectFitnessAppPageProps) {
  const {address, fetch} = useOAuthAddress(app);
  const navigation = useScreenNavigation();
  useOAuthConnection(app, {leaveLogin: () => leaveApp(navigation)});
  useEffect(() => {
    // Runs again for a new address, not for each render, and logs the shortened form because the
    // full one carries the user id.
    if (address) KTLRNLogger.info('Brisko', `Opening Webview url: ${addressToLog(app.name, address)}`);
  }, [app.name, address]);

  return (
    <Page title={app.displayName} screenName={`Connect${app.name}Screen`} hasOwnScrolling>
      {children}
      {address ? (
        <WebViewWithoutCache url={address} userAgent={userAgent} />
      ) : (
        <FetchHandlerScreen fetch={fetch} />
      )}
    </Page>
  );
}
