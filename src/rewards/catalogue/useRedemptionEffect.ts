// Redemptions are paid once. When an attempt ends without an answer, its Zestcoins may be spent all the
// same: before the next attempt is sent, the balance tells.
import {useRef} from 'react';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {usePostApiWithOtpValidationEffect} from '../../account/otp/usePostApiWithOtpValidationEffect';
import {isBusinessRejection, type ApiErrorBody} from '../../api/errorCodes';
import type {ApiResult} from '../../api/httpClient';
import {keepBalance, readBalance} from '../balance';
import {MyWalletPageTabTypes} from '../vocabulary';
import {walletApi} from '../walletApi';
import type {RedemptionReply} from './catalogueApi';

interface RedemptionHandlers<Body> {
  /** `sent` is what the back end has accepted. */
  onRedeemed: (balance: number, sent: Body) => void;
  onRefused: (refusal: ApiErrorBody & {zestcoinsBalance?: number}) => void;
  onFailed?: () => void;
  /** In place of the step back from the one-time code. */
  overrideBackButtonAction?: () => void;
}

type Outcome<Body> = {kind: 'redeemed'; balance: number; sent: Body} | {kind: 'had worked before'};

export function useRedemptionEffect<Body>(
  redeem: (body: Body) => Promise<ApiResult<RedemptionReply>>,
  {onRedeemed, onRefused, onFailed, overrideBackButtonAction}: RedemptionHandlers<Body>,
) {
  const {navigate} = useScreenNavigation();
  /** Before an attempt that got no answer. */
  const balanceBefore = useRef<number>(undefined);

  async function redeemOnce(body: Body): Promise<{data: Outcome<Body>}> {
    const before = balanceBefore.current;
    if (before !== undefined) {
      const {data} = await walletApi.getZestCoinsInfo();
      balanceBefore.current = undefined;
      if (data.total < before) return {data: {kind: 'had worked before'}};
    }
    const balance = await readBalance();
    try {
      const {data} = await redeem(body);
      await keepBalance(data.zestcoinsBalance);
      return {data: {kind: 'redeemed', balance: data.zestcoinsBalance, sent: body}};
    } catch (failure) {
      if (!isBusinessRejection(failure)) balanceBefore.current = balance;
      throw failure;
    }
  }

  return usePostApiWithOtpValidationEffect(
    redeemOnce,
    {
      showsLoader: true,
      didReceiveDataHandler(outcome: Outcome<Body>) {
        if (outcome.kind === 'redeemed') onRedeemed(outcome.balance, outcome.sent);
        else navigate(Navigation.MyWallet, {defaultSelectedTab: MyWalletPageTabTypes.Rewards});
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
