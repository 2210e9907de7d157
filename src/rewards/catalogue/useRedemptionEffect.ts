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

interface RedemptionHandlers<Body> {
  /** `sent` is what the back end has accepted. */
  onRedeemed: (balance: number | undefined, sent: Body) => void;
  onRefused: (refusal: ApiErrorBody & {zestcoinsBalance?: number}) => void;
  onFailed?: () => void;
  /** In place of the step back from the one-time code. */
  overrideBackButtonAction?: () => void;
}

type Outcome<Body> = {kind: 'redeemed'; balance?: number; sent: Body} | {kind: 'had worked before'};

// It outlives its page, for the next attempt may start from another. But not for long: who wants the same again
// tomorrow gets it.
let unanswered: {itemId: string; balanceBefore: number; endedAt: number} | undefined;
const RETRY_MS = 10 * 60_000;
onLoginEnd(() => {
  unanswered = undefined;
});

export function useRedemptionEffect<Body extends {id: string}>(
  redeem: (body: Body) => Promise<ApiResult<RedemptionReply>>,
  {onRedeemed, onRefused, onFailed, overrideBackButtonAction}: RedemptionHandlers<Body>,
) {
  const {navigate} = useScreenNavigation();

  async function redeemOnce(body: Body): Promise<{data: Outcome<Body>}> {
    if (unanswered?.itemId === body.id && Date.now() - unanswered.endedAt < RETRY_MS) {
      const {balanceBefore} = unanswered;
      const {data} = await walletApi.getZestCoinsInfo();
      unanswered = undefined;
      if (data.total < balanceBefore) return {data: {kind: 'had worked before'}};
    }
    const balanceBefore = await readBalance();
    try {
      const {data} = await redeem(body);
      const {zestcoinsBalance} = data;
      if (typeof zestcoinsBalance === 'number') await keepBalance(zestcoinsBalance);
      return {data: {kind: 'redeemed', balance: zestcoinsBalance, sent: body}};
    } catch (failure) {
      const isUndecided = !isBusinessRejection(failure) && !(failure instanceof AuthenticationError);
      if (isUndecided) {
        unanswered = {itemId: body.id, balanceBefore, endedAt: Date.now()};
      }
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
