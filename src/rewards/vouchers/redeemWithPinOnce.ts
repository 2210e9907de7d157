import {isInSameSGDay} from '../../core/dates';
import {sha256Hex} from '../../core/signing';
import {tryOnce} from '../../api/attempts';
import {BFFErrorCodes} from '../../api/errorCodes';
import {listVouchers, walletApi, type WalletReward} from '../walletApi';

/** Tells another PIN from the same one, and is too short to give it away. */
const traceOf = (pin: string) => sha256Hex(pin).slice(0, 2);

/**
 * After a lost answer the wallet tells: a voucher that has gone from it was used, whatever a later copy is told.
 * Another PIN is another attempt. Else any digits, typed in vain before another phone uses the voucher, would make a
 * second till believe in it.
 */
export const redeemWithPinOnce = ({id, voucherCode = ''}: WalletReward, pin: string) =>
  tryOnce<unknown>({
    wish: `voucher ${id} ${traceOf(pin)}`,
    again: 'refused',
    send: attempt => walletApi.redeemVoucherWithPin({pin, voucherCode}, attempt),
    async findOut({sentAt}, refusal) {
      const isGone = (await listVouchers()).every(voucher => voucher.id !== id);
      // At midnight vouchers also go because they have expired.
      const isUsed =
        isInSameSGDay(sentAt, Date.now()) || refusal?.code === BFFErrorCodes.REDEEM_VOUCHER_ALREADY_REDEEMED;
      return isGone && isUsed ? {data: {}} : undefined;
    },
  });
