import React from 'react';
import {Navigation} from '../../core/routeNames';
import {AppAssets} from '../../assets/AppAssets';
import type {Counted} from '../scanOnce';
import {ChildrenAtTheDoor} from './eventResults';
import {goHome, leaveScan, ScanMessage} from './ScanMessage';

const {event, icons} = AppAssets.images;
const viewHistory = {
  text: 'Global-CTA-ViewTransactionHistory',
  onPress: () => leaveScan({routeName: Navigation.ZCTransactionHistory}),
};

const pages = {
  reward: {
    picture: icons.reportSuccessTick,
    title: 'ScanHasCounted-Title',
    text: 'ScanHasCounted-Desc',
    button: viewHistory,
    link: goHome,
  },
  'check-in': {
    picture: event.strongBig,
    title: 'EventCheckIn-Success-Title',
    button: goHome,
    children: <ChildrenAtTheDoor />,
  },
  'check-out': {picture: event.successBigTick, title: 'EventCheckOut-Success-Title', button: goHome},
};

/** For a code that has counted, though the answer which said what it brought got lost. */
export const ScanHasCountedScreen = ({what}: {what: Counted}) => (
  <ScanMessage {...pages[what]} screenName="ScanHasCountedScreen" />
);
