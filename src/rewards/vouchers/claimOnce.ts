import {sha256Hex} from '../../core/signing';
import {tryOnce} from '../../api/attempts';
import {catalogueApi} from '../catalogue/catalogueApi';
import {listVouchers} from '../walletApi';

const listVoucherIds = async () => (await listVouchers()).map(({id}) => id);

/** After a lost answer the second copy may be told that the code is invalid, though its voucher lies in the wallet. */
export const claimOnce = (voucherCode: string) =>
  tryOnce<unknown, {ids: string[]}>({
    wish: `claim ${sha256Hex(voucherCode)}`,
    again: 'refused',
    lookBefore: {ids: listVoucherIds},
    send: attempt => catalogueApi.claimVoucher({voucherCode}, attempt),
    async findOut({before: {ids: earlier}}) {
      const ids = await listVoucherIds();
      return earlier && ids.some(id => !earlier.includes(id)) ? {data: undefined} : undefined;
    },
  });
