// Redemptions are paid once. They take no key that would keep the back end from doing one twice: after a lost answer
// the purse tells what became of it, by its balance, or by its history when something was earned meanwhile.
import {tryOnce, type Attempt} from '../../api/attempts';
import type {ApiResult} from '../../api/httpClient';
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
  /** How often exactly this price stands in the history. */
  timesPaid?: number;
}

const readBalance = async () => (await walletApi.getZestCoinsInfo()).data.total;
async function listPayments(price: number) {
  const {data} = await zcTransactionsApi.getZCTransactionHistory();
  return data.used.flatMap(({items = []}) => items).filter(({zestCoins}) => zestCoins === price);
}

async function lookIntoPurse(price: number): Promise<Purse> {
  const [balance, timesPaid] = await Promise.all([
    readBalance(),
    // Nobody has to do without a voucher because the history can't be had.
    listPayments(price).then(
      ({length}) => length,
      () => undefined,
    ),
  ]);
  return {balance, timesPaid};
}

async function isInHistory({before: {price, purse}, sentAt}: Attempt<Bill & {purse: Purse}>) {
  const payments = await listPayments(price);
  if (purse.timesPaid !== undefined) return payments.length > purse.timesPaid;
  return payments.some(({happenedAt}) => isSince(sentAt, happenedAt));
}

async function findOut(attempt: Attempt<Bill & {purse: Purse}>) {
  const {purse, ...earlier} = attempt.before;
  const balance = await readBalance();
  const hasFallen = earlier.price > 0 && balance === purse.balance - earlier.price;
  const isPaid = hasFallen || (await isInHistory(attempt));
  return isPaid ? {data: {zestcoinsBalance: balance, earlier}} : undefined;
}

/**
 * There is one open attempt at a time, whatever it buys. So nothing else that was bought here can be taken for it,
 * and who buys something in place of what seemed to have failed hears first that it had not.
 */
export const redeemOnce = (bill: Bill, send: (attempt: Attempt) => Promise<ApiResult<RedemptionReply>>) =>
  tryOnce<RedemptionReply & {earlier?: Bill}, Bill & {purse: Purse}>({
    wish: 'redemption',
    again: 'costs',
    lookBefore: async () => ({...bill, purse: await lookIntoPurse(bill.price)}),
    send,
    findOut,
  });
