/*
 * Builds what the result screen shows once vouchers are redeemed: texts, picture, new balance and
 * a button that leads to the rewards tab of the wallet. Several vouchers are named with their
 * number, such as "2 x Bread", a single one by name alone. The balance is optional because it can
 * be unknown even after a redemption that worked.
 */
import React from 'react';
import {Image} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenNavigation} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {translate} from '../../i18n/i18n';
import {WALLET_MANAGEMENT as ns} from '../../i18n/namespaces';
import type {ResultScreenParams} from '../../ui/page/ResultScreen';
import {MyWalletPageTabTypes} from '../vocabulary';

/**
 * Only a quantity of exactly 1 gets the picture of a single voucher.
 */
export const VoucherIcon = ({quantity}: {quantity: number}) => (
  <Image
    source={quantity === 1 ? AppAssets.images.rewards.redeemSingle : AppAssets.images.rewards.redeemMultiple}
    accessibilityIgnoresInvertColors
  />
);

/** The result page of redeemed vouchers. */
export const generateRedemptionSuccessNavigationParams = (
  navigate: ScreenNavigation['navigate'],
  quantity: number,
  name: string,
  zestcoinsBalance?: number,
): ResultScreenParams => ({
  header: translate('RewardDetails-Success-Title', {ns}),
  message: translate('CardDetails-Redeem-Success-Desc', {
    ns,
    value: quantity > 1 ? `${quantity} x ${name}` : name,
  }),
  zestcoinsBalance,
  iconSource: <VoucherIcon quantity={quantity} />,
  action: {
    text: translate('Rewards-CTA-GoToMyRewards', {ns}),
    onPress: () => navigate(Navigation.MyWallet, {defaultSelectedTab: MyWalletPageTabTypes.Rewards}),
  },
});
