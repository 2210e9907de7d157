/*
 * Gives the history lists one picture for when they are empty, while the texts and the screen name
 * come from the caller.
 */
import React from 'react';
import {Image} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {EmptyView, type EmptyViewDetails} from '../../ui/states/EmptyView';

export const NoTransactions = (texts: Pick<EmptyViewDetails, 'title' | 'description' | 'screenName'>) => (
  <EmptyView
    {...texts}
    icon={
      <Image source={AppAssets.images.rewards.emptyTransactionHistory} accessibilityIgnoresInvertColors />
    }
  />
);
