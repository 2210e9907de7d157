import {sha256Hex} from '../../core/signing';
import {tryOnce} from '../../api/attempts';
import {catalogueApi} from '../catalogue/catalogueApi';
import {listVouchers} from '../walletApi';

const listVoucherIds = async () => (await listVouchers()).map(({id}) => id);

/** After a lost answer the second copy may be told that the code is invalid, though its voucher lies in the wallet. */
export const claimOnce = (voucherCode: string) =>
  tryOnce<unknown, string[]>({
    wish: `claim ${sha256Hex(voucherCode)}`,
    again: 'refused',
    lookBefore: listVoucherIds,
    send: attempt => catalogueApi.claimVoucher({voucherCode}, attempt),
    async findOut({before}) {
      const ids = await listVoucherIds();
      return ids.some(id => !before.includes(id)) ? {data: undefined} : undefined;
    },
  });
