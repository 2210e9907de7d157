/*
 * Joins a redemption that is paid only once to the flow with the one-time code, and sorts its
 * result into success, an earlier success, a refusal or an open outcome. `send` makes the bill,
 * goes through `redeemOnce` and stores the new balance before the handlers run. An unsettled
 * attempt travels as a refusal with a code of its own, which the refusal handler picks out again
 * before the caller's `onRefused` could see it.
 */
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {usePostApiWithOtpValidationEffect} from '../../account/otp/usePostApiWithOtpValidationEffect';
import {UnsettledError} from '../../api/attempts';
import type {Attempt} from '../../api/changes';
import type {ApiErrorBody, BusinessRejection} from '../../api/errorCodes';
import type {ApiResult} from '../../api/httpClient';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BannerNotification} from '../../ui/overlays/banners';
import {keepBalance} from '../balance';
import {MyWalletPageTabTypes} from '../vocabulary';
import type {RedemptionReply} from './catalogueApi';
import {redeemOnce, type Bill} from './redeemOnce';

interface RedemptionHandlers<Body> {
  /** What is bought. */
  name: string;
  /** In Zestcoins. */
  priceOf: (body: Body) => number;
  /** `sent` is what the back end has accepted. */
  onRedeemed: (balance: number | undefined, sent: Body) => void;
  onRefused: (refusal: ApiErrorBody & {zestcoinsBalance?: number}) => void;
  /** Nobody knows yet whether it has worked. */
  onFailed?: () => void;
  /** In place of the step back from the one-time code. */
  overrideBackButtonAction?: () => void;
}

interface Outcome<Body> {
  sent: Body;
  balance?: number;
  /** An earlier attempt had worked, and nothing more was paid. */
  earlier?: Bill;
}

const UNSETTLED = 'UNSETTLED';
/** Told as a refusal, which closes the page of the one-time code and leaves everything else as it is. */
function tellUnsettled(failure: unknown): never {
  // Shaped like a rejection by the back end, so that it lands in the handler for business errors.
  // Any other failure is thrown on unchanged.
  const refusal: BusinessRejection = {error: {code: UNSETTLED}};
  throw failure instanceof UnsettledError ? refusal : failure;
}

export function useRedemptionEffect<Body extends object>(
  redeem: (body: Body, attempt: Attempt) => Promise<ApiResult<RedemptionReply>>,
  {name, priceOf, onRedeemed, onRefused, onFailed, overrideBackButtonAction}: RedemptionHandlers<Body>,
) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {navigate} = useScreenNavigation();

  async function send(body: Body): Promise<{data: Outcome<Body>}> {
    const {Rewards, Wallet} = MyWalletPageTabTypes;
    // Voucher requests carry a `quantity` and show up under rewards; requests for credit carry
    // `pointsRedeemed` instead and show up in the wallet tab. A new kind of body has to fit this
    // test.
    const bill = {name, price: priceOf(body), walletTab: 'quantity' in body ? Rewards : Wallet};
    const {data, isEarlier} = await redeemOnce(bill, attempt => redeem(body, attempt)).catch(tellUnsettled);
    const {zestcoinsBalance: balance, earlier} = data;
    // After an earlier attempt is found to have worked, the balance may be undefined, and then the
    // stored one is left alone. A balance of 0 is a number and is kept.
    if (typeof balance === 'number') await keepBalance(balance);
    return {data: {sent: body, balance, earlier: isEarlier ? earlier : undefined}};
  }

  return usePostApiWithOtpValidationEffect(
    send,
    {
      showsLoader: true,
      didReceiveDataHandler({sent, balance, earlier}: Outcome<Body>) {
        // The earlier purchase may have been of something else than `sent`, so the caller's
        // success page would name the wrong thing. The banner and the tab come from the earlier
        // bill instead.
        if (!earlier) return onRedeemed(balance, sent);
        navigate(Navigation.MyWallet, {defaultSelectedTab: earlier.walletTab});
        BannerNotification.info(t('RewardDetails-Banner-EarlierRedemptionWorked', {name: earlier.name}));
      },
      didReceiveBusinessErrorHandler(refusal: ApiErrorBody & {zestcoinsBalance?: number}) {
        // Must come before `onRefused`: the redemption may still have worked, so it is told as
        // open and not as refused.
        if (refusal.code === UNSETTLED) {
          onFailed?.();
          return BannerNotification.info(t('RewardDetails-Banner-RedemptionUnsettled'));
        }
        if (typeof refusal.zestcoinsBalance === 'number') void keepBalance(refusal.zestcoinsBalance);
        onRefused(refusal);
      },
      didReceiveInternalErrorHandler: onFailed,
    },
    undefined,
    overrideBackButtonAction,
  );
}
