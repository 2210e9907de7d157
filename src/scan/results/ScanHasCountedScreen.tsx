import React from 'react';
import {Navigation} from '../../core/routeNames';
import {AppAssets} from '../../assets/AppAssets';
import {goHome, leaveScan, ScanMessage} from './ScanMessage';

/** For a code that has counted, though the answer which said what it brought got lost. */
export const ScanHasCountedScreen = () => (
  <ScanMessage
    picture={AppAssets.images.icons.reportSuccessTick}
    title="ScanHasCounted-Title"
    text="ScanHasCounted-Desc"
    button={{
      text: 'Global-CTA-ViewTransactionHistory',
      onPress: () => leaveScan({routeName: Navigation.ZCTransactionHistory}),
    }}
    link={goHome}
    screenName="ScanHasCountedScreen"
  />
);
