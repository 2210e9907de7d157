import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {usePostApiWithOtpValidationEffect} from '../../account/otp/usePostApiWithOtpValidationEffect';
import type {ApiErrorBody} from '../../api/errorCodes';
import type {ApiResult} from '../../api/httpClient';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BannerNotification} from '../../ui/overlays/banners';
import {keepBalance} from '../balance';
import {MyWalletPageTabTypes, type WalletTab} from '../vocabulary';
import type {RedemptionReply} from './catalogueApi';
import {redeemOnce} from './redeemOnce';

interface RedemptionHandlers<Body> {
  /** In Zestcoins. */
  priceOf: (body: Body) => number;
  /** `sent` is what the back end has accepted. */
  onRedeemed: (balance: number | undefined, sent: Body) => void;
  onRefused: (refusal: ApiErrorBody & {zestcoinsBalance?: number}) => void;
  onFailed?: () => void;
  /** In place of the step back from the one-time code. */
  overrideBackButtonAction?: () => void;
}

interface Outcome<Body> {
  sent: Body;
  balance?: number;
  /** An earlier attempt had worked, and nothing more was paid. The wallet shows there what it bought. */
  earlierIn?: WalletTab;
}

export function useRedemptionEffect<Body extends object>(
  redeem: (body: Body) => Promise<ApiResult<RedemptionReply>>,
  {priceOf, onRedeemed, onRefused, onFailed, overrideBackButtonAction}: RedemptionHandlers<Body>,
) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {navigate} = useScreenNavigation();

  async function send(body: Body): Promise<{data: Outcome<Body>}> {
    const {Rewards, Wallet} = MyWalletPageTabTypes;
    const bill = {price: priceOf(body), walletTab: 'quantity' in body ? Rewards : Wallet};
    const {data, isEarlier} = await redeemOnce(bill, () => redeem(body));
    const {zestcoinsBalance: balance, walletTab} = data;
    if (typeof balance === 'number') await keepBalance(balance);
    return {data: {sent: body, balance, earlierIn: isEarlier ? walletTab : undefined}};
  }

  return usePostApiWithOtpValidationEffect(
    send,
    {
      showsLoader: true,
      didReceiveDataHandler({sent, balance, earlierIn}: Outcome<Body>) {
        if (!earlierIn) return onRedeemed(balance, sent);
        navigate(Navigation.MyWallet, {defaultSelectedTab: earlierIn});
        BannerNotification.info(t('RewardDetails-Banner-EarlierRedemptionWorked'));
      },
      didReceiveBusinessErrorHandler(refusal: ApiErrorBody & {zestcoinsBalance?: number}) {
        if (typeof refusal.zestcoinsBalance === 'number') void keepBalance(refusal.zestcoinsBalance);
        onRefused(refusal);
      },
      didReceiveInternalErrorHandler: onFailed,
    },
    undefined,
    overrideBackButtonAction,
  );
}
