import {sha256Hex} from '../../core/signing';
import {tryOnce} from '../../api/attempts';
import {catalogueApi} from '../catalogue/catalogueApi';
import {walletApi} from '../walletApi';

async function listVoucherIds(): Promise<string[]> {
  const {data} = await walletApi.getActiveRewards();
  return [...data.expiringSoon, ...data.active].map(({id}) => id);
}

/**
 * A code is good once. After a lost answer the next try would be told that it is invalid, though its voucher lies in
 * the wallet: so the wallet is asked.
 */
export const claimOnce = (voucherCode: string) =>
  tryOnce<unknown, string[]>({
    wish: `claim ${sha256Hex(voucherCode)}`,
    lookBefore: listVoucherIds,
    send: () => catalogueApi.claimVoucher({voucherCode}),
    async findOut({before}) {
      const ids = await listVoucherIds();
      return ids.some(id => !before.includes(id)) ? {data: undefined} : undefined;
    },
  });
