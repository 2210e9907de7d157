import React from 'react';
import type {ScreenProps} from '../core/screenProps';
import {NavigationBar} from '../ui/page/NavigationBar';
import {ScreenContainer} from '../ui/page/ScreenContainer';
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
    <ScreenContainer>
      <NavigationBar
        title={headerTitle}
        showBackButton
        hideShadow
        screenName="DataPrivacyAndProtectionScreen"
      />
      <WebBrowser startUrl={url} disableToolbar />
    </ScreenContainer>
  );
}
