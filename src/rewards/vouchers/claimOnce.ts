import {sha256Hex} from '../../core/signing';
import {tryOnce} from '../../api/attempts';
import {catalogueApi} from '../catalogue/catalogueApi';
import {listVouchers} from '../walletApi';

const listVoucherIds = async () => (await listVouchers()).map(({id}) => id);

/**
 * After a lost answer the second copy may be told that the code is invalid, though its voucher lies in the wallet. Only
 * who knows what lay there before can tell, so nothing is sent until the wallet has answered, however slow it is.
 */
export const claimOnce = async (voucherCode: string) =>
  tryOnce<unknown, object, string[]>({
    wish: `claim ${sha256Hex(voucherCode)}`,
    again: 'refused',
    about: await listVoucherIds(),
    send: attempt => catalogueApi.claimVoucher({voucherCode}, attempt),
    findOut: async ({about: earlier}) =>
      (await listVoucherIds()).some(id => !earlier.includes(id)) ? {data: undefined} : undefined,
  });
