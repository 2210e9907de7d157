import React from 'react';
import {Page} from '../../ui/page/Page';
import {FullScreenWithCenterContent} from '../../ui/states/FetchHandlerScreen';
import {InlineLoader} from '../../ui/states/InlineLoader';
import {actxa, useConnectActxaEffect} from './useConnectActxaEffect';

/** The Actxa app asks its user over this page. */
export function ConnectActxaScreen() {
  useConnectActxaEffect();
  return (
    <Page title={actxa.trackerName} screenName="ConnectActxaScreen" hasOwnScrolling>
      <FullScreenWithCenterContent>
        <InlineLoader />
      </FullScreenWithCenterContent>
    </Page>
  );
}
