// Redemptions are paid once. They take no key that would keep the back end from doing one twice: after a lost answer
// the purse tells what became of it, by its balance, or by its history when something was earned meanwhile.
import {tryOnce, type OpenAttempt} from '../../api/attempts';
import type {Attempt} from '../../api/changes';
import type {ApiResult} from '../../api/httpClient';
import {soon} from '../../api/patience';
import {zcTransactionsApi} from '../history/zcTransactions';
import {isSince} from '../isSince';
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
interface Purse {
  balance: number;
  /** When exactly this price was paid before. */
  paidAt: string[];
}

const readBalance = async () => (await walletApi.getZestCoinsInfo()).data.total;
async function listPayments(price: number): Promise<string[]> {
  const {data} = await zcTransactionsApi.getZCTransactionHistory();
  const payments = data.used.flatMap(({items = []}) => items).filter(({zestCoins}) => zestCoins === price);
  return payments.map(({happenedAt}) => happenedAt);
}

async function isPaid({about: {price}, before, sentAt}: OpenAttempt<Purse, Bill>, balance: number) {
  if (price > 0 && before.balance !== undefined && balance === before.balance - price) return true;
  const history = listPayments(price);
  const paidAt = await soon(history).catch(() => {
    // An untouched purse is answer enough.
    return price > 0 && balance === before.balance ? [] : history;
  });
  const {paidAt: earlier} = before;
  if (!earlier) return paidAt.some(time => isSince(sentAt, time));
  // Its number alone wouldn't tell: the history forgets its oldest days.
  return paidAt.length > earlier.length || paidAt.some(time => !earlier.includes(time));
}

/**
 * There is one open attempt at a time, whatever it buys. So nothing else that was bought here can be taken for it,
 * and who buys something in place of what seemed to have failed hears first that it had not.
 */
export const redeemOnce = (bill: Bill, send: (attempt: Attempt) => Promise<ApiResult<RedemptionReply>>) =>
  tryOnce<RedemptionReply & {earlier?: Bill}, Purse, Bill>({
    wish: 'redemption',
    again: 'costs',
    about: bill,
    lookBefore: {balance: readBalance, paidAt: () => listPayments(bill.price)},
    send,
    async findOut(attempt) {
      const balance = await readBalance();
      if (!(await isPaid(attempt, balance))) return undefined;
      return {data: {zestcoinsBalance: balance, earlier: attempt.about}};
    },
  });
