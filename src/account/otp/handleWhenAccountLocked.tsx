import React from 'react';
import {Image} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenNavigation} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import type {OverrideLockedOutPage} from './otpRoute';

/** One-time codes are locked for this user. The page speaks of redemptions unless the caller rewrites it. */
export function handleWhenAccountLocked(
  message: string,
  navigate: ScreenNavigation['navigate'],
  override: OverrideLockedOutPage = page => page,
): void {
  const page = override({
    header: 'Redemption is temporarily unavailable',
    message,
    iconSource: <Image source={AppAssets.images.icons.sadFace} />,
  });
  navigate(Navigation.ResultScreen, page);
}
