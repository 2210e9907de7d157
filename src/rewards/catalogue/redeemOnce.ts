// Redemptions are paid once. They take no key that would keep the back end from doing one twice: after a lost answer
// the purse tells what became of it, by its balance, or by its history when something was earned meanwhile.
import {tryOnce} from '../../api/attempts';
import type {Attempt} from '../../api/changes';
import type {ApiResult} from '../../api/httpClient';
import {soon} from '../../api/patience';
import {zcTransactionsApi} from '../history/zcTransactions';
import {findPayment} from '../findPayment';
import type {WalletTab} from '../vocabulary';
import {walletApi} from '../walletApi';
import type {RedemptionReply} from './catalogueApi';

export interface Bill {
  /** What is bought. */
  name: string;
  /** In Zestcoins. */
  price: number;
  /** Where the wallet shows what was bought. */
  walletTab: WalletTab;
}

const readBalance = async () => (await walletApi.getZestCoinsInfo()).data.total;
async function listPayments(price: number) {
  const {data} = await zcTransactionsApi.getZCTransactionHistory();
  return data.used.flatMap(({items = []}) => items).filter(({zestCoins}) => zestCoins === price);
}

/**
 * There is one open attempt at a time, whatever it buys. So nothing else that was bought here can be taken for it,
 * and who buys something in place of what seemed to have failed hears first that it had not.
 */
export const redeemOnce = (bill: Bill, send: (attempt: Attempt) => Promise<ApiResult<RedemptionReply>>) =>
  tryOnce<RedemptionReply & {earlier?: Bill}, {balance: number}, Bill>({
    wish: 'redemption',
    again: 'costs',
    about: bill,
    lookBefore: {balance: readBalance},
    send,
    async findOut({about: earlier, before, sentAt}) {
      const balance = readBalance();
      const paid = await findPayment({
        price: earlier.price,
        balanceBefore: before.balance,
        sentAt,
        balance,
        entries: listPayments(earlier.price),
        paidAt: ({happenedAt}) => happenedAt,
      });
      if (!paid) return undefined;
      return {data: {zestcoinsBalance: await soon(balance).catch(() => undefined), earlier}};
    },
  });
