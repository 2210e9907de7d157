import React from 'react';
import type {ScreenProps} from '../core/screenProps';
import {Page} from '../ui/page/Page';
import {WebBrowser} from '../ui/web/WebBrowser';

declare module '../core/screenProps' {
  interface RouteParams {
    DataPrivacyAndProtectionScreen: {headerTitle: string; url?: string};
  }
}

/** A page of the remote configuration under a title of the caller's. */
export function DataPrivacyAndProtectionScreen({route}: ScreenProps<'DataPrivacyAndProtectionScreen'>) {
  const {headerTitle = '', url} = route.params ?? {};
  return (
    <Page title={headerTitle} screenName="DataPrivacyAndProtectionScreen" hideShadow hasOwnScrolling>
      <WebBrowser startUrl={url} disableToolbar />
    </Page>
  );
}
