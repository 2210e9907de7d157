import React from 'react';
import type {ScreenProps} from '../../core/screenProps';
import {Page} from '../../ui/page/Page';
import {WebBrowser} from '../../ui/web/WebBrowser';

declare module '../../core/screenProps' {
  interface RouteParams {
    BadgeChallengeFormScreen: {url?: string; title?: string};
  }
}

/** A form of the badge challenge, filled in on a page of its own. */
export const BadgeChallengeFormScreen = ({route}: ScreenProps<'BadgeChallengeFormScreen'>) => (
  <Page title={route.params?.title ?? ''} screenName="BadgeChallengeFormScreen" hideShadow hasOwnScrolling>
    <WebBrowser startUrl={route.params?.url} />
  </Page>
);
