// Redemptions are paid once. When an attempt ends without an answer, its Zestcoins may be spent all the
// same: before the next attempt is sent, the balance tells.
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {usePostApiWithOtpValidationEffect} from '../../account/otp/usePostApiWithOtpValidationEffect';
import {isBusinessRejection, type ApiErrorBody} from '../../api/errorCodes';
import {AuthenticationError} from '../../api/errors';
import type {ApiResult} from '../../api/httpClient';
import {onLoginEnd} from '../../api/personalData';
import {keepBalance, readBalance} from '../balance';
import {MyWalletPageTabTypes} from '../vocabulary';
import {walletApi} from '../walletApi';
import type {RedemptionReply} from './catalogueApi';

const {Rewards, Wallet} = MyWalletPageTabTypes;

interface RedemptionHandlers<Body> {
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
  /** An earlier attempt had worked, and nothing more was paid. */
  hadWorked?: boolean;
}

// By item. They outlive their page, for the next attempt may start from another. But not for long: who wants the
// same again tomorrow gets it.
const unanswered = new Map<string, {balanceBefore: number; endedAt: number}>();
const RETRY_MS = 10 * 60_000;
onLoginEnd(() => unanswered.clear());

export function useRedemptionEffect<Body extends {id: string}>(
  redeem: (body: Body) => Promise<ApiResult<RedemptionReply>>,
  {onRedeemed, onRefused, onFailed, overrideBackButtonAction}: RedemptionHandlers<Body>,
) {
  const {navigate} = useScreenNavigation();

  async function redeemOnce(body: Body): Promise<{data: Outcome<Body>}> {
    const lost = unanswered.get(body.id);
    if (lost && Date.now() - lost.endedAt < RETRY_MS) {
      const {data} = await walletApi.getZestCoinsInfo();
      unanswered.delete(body.id);
      if (data.total < lost.balanceBefore) return {data: {sent: body, hadWorked: true}};
    }
    const balanceBefore = await readBalance();
    try {
      const {data} = await redeem(body);
      const {zestcoinsBalance} = data;
      if (typeof zestcoinsBalance === 'number') await keepBalance(zestcoinsBalance);
      return {data: {sent: body, balance: zestcoinsBalance}};
    } catch (failure) {
      const isUndecided = !isBusinessRejection(failure) && !(failure instanceof AuthenticationError);
      if (isUndecided) unanswered.set(body.id, {balanceBefore, endedAt: Date.now()});
      throw failure;
    }
  }

  return usePostApiWithOtpValidationEffect(
    redeemOnce,
    {
      showsLoader: true,
      didReceiveDataHandler({sent, balance, hadWorked}: Outcome<Body>) {
        if (!hadWorked) return onRedeemed(balance, sent);
        // Where it can be seen: among the vouchers, or by the balance and the top-ups.
        const defaultSelectedTab = 'quantity' in sent ? Rewards : Wallet;
        navigate(Navigation.MyWallet, {defaultSelectedTab});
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
