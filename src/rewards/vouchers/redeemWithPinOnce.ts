import {tryOnce} from '../../api/attempts';
import {BFFErrorCodes} from '../../api/errorCodes';
import {walletApi, type WalletReward} from '../walletApi';

/** After a lost answer, a voucher that is said to be used already was used by the attempt before this one. */
export const redeemWithPinOnce = ({id, voucherCode = ''}: WalletReward, pin: string) =>
  tryOnce<unknown>({
    wish: `voucher ${id}`,
    isGoodOnce: true,
    send: () => walletApi.redeemVoucherWithPin({pin, voucherCode}),
    findOut: async (_attempt, refusal) =>
      refusal?.code === BFFErrorCodes.REDEEM_VOUCHER_ALREADY_REDEEMED ? {data: {}} : undefined,
  });
