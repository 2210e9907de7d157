import {sha256Hex} from '../../core/signing';
import {tryOnce} from '../../api/attempts';
import {catalogueApi} from '../catalogue/catalogueApi';
import {walletApi} from '../walletApi';

async function listVoucherIds(): Promise<string[]> {
  const {data} = await walletApi.getActiveRewards();
  return [...data.expiringSoon, ...data.active].map(({id}) => id);
}

/**
 * After a lost answer the next try would be told that the code is invalid, though its voucher lies in the wallet: so
 * the wallet is asked. Not before that try: a voucher that was bought meanwhile would pass for this one.
 */
export const claimOnce = (voucherCode: string) =>
  tryOnce<unknown, string[]>({
    wish: `claim ${sha256Hex(voucherCode)}`,
    isGoodOnce: true,
    lookBefore: listVoucherIds,
    send: () => catalogueApi.claimVoucher({voucherCode}),
    async findOut({before}) {
      const ids = await listVoucherIds();
      return ids.some(id => !before.includes(id)) ? {data: undefined} : undefined;
    },
  });
