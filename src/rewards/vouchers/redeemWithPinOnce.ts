import {tryOnce} from '../../api/attempts';
import {BFFErrorCodes} from '../../api/errorCodes';
import {walletApi, type WalletReward} from '../walletApi';

/** After a lost answer, a voucher that is said to be used already was used by the attempt before this one. */
export const redeemWithPinOnce = ({id, voucherCode = ''}: WalletReward, pin: string) =>
  tryOnce<unknown>({
    wish: `voucher ${id}`,
    isGoodOnce: true,
    send: () => walletApi.redeemVoucherWithPin({pin, voucherCode}),
    async findOut(_attempt, refusal) {
      // A mistyped PIN says nothing about the attempt before: the doubt stays.
      if (refusal?.code === BFFErrorCodes.REDEEM_VOUCHER_INVALID_PIN) throw {error: refusal};
      return refusal?.code === BFFErrorCodes.REDEEM_VOUCHER_ALREADY_REDEEMED ? {data: {}} : undefined;
    },
  });
