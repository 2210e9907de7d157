// Redemptions are paid once. They take no key that would keep the back end from doing one twice: after a lost answer
// the purse tells what became of it, by its balance, or by its history when something was earned meanwhile.
import {tryOnce, type Attempt} from '../../api/attempts';
import type {ApiResult} from '../../api/httpClient';
import {zcTransactionsApi} from '../history/zcTransactions';
import type {WalletTab} from '../vocabulary';
import {walletApi} from '../walletApi';
import type {RedemptionReply} from './catalogueApi';

interface Bill {
  /** In Zestcoins. */
  price: number;
  /** Where the wallet shows what was bought. */
  walletTab: WalletTab;
}
interface Purse {
  balance: number;
  /** How often exactly this price stands in the history. */
  timesPaid?: number;
}

const readBalance = async () => (await walletApi.getZestCoinsInfo()).data.total;
async function countPayments(price: number): Promise<number> {
  const {data} = await zcTransactionsApi.getZCTransactionHistory();
  return data.used.flatMap(({items = []}) => items).filter(({zestCoins}) => zestCoins === price).length;
}

async function lookIntoPurse(price: number): Promise<Purse> {
  const [balance, timesPaid] = await Promise.all([
    readBalance(),
    // Nobody has to do without a voucher because the history can't be had.
    countPayments(price).catch(() => undefined),
  ]);
  return {balance, timesPaid};
}

async function findOut({before: {price, walletTab, purse}}: Attempt<Bill & {purse: Purse}>) {
  const [balance, timesPaid] = await Promise.all([readBalance(), countPayments(price)]);
  const hasFallen = price > 0 && balance === purse.balance - price;
  const isPaid = hasFallen || timesPaid > (purse.timesPaid ?? Infinity);
  return isPaid ? {data: {zestcoinsBalance: balance, walletTab}} : undefined;
}

/**
 * There is one open attempt at a time, whatever it buys. So nothing else that was bought here can be taken for it,
 * and who buys something in place of what seemed to have failed hears first that it had not.
 */
export const redeemOnce = (bill: Bill, send: () => Promise<ApiResult<RedemptionReply>>) =>
  tryOnce<RedemptionReply & {walletTab?: WalletTab}, Bill & {purse: Purse}>({
    wish: 'redemption',
    lookBefore: async () => ({...bill, purse: await lookIntoPurse(bill.price)}),
    send,
    findOut,
  });
