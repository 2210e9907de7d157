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
  /** When exactly this price was paid before; undefined when the history couldn't be had. */
  paidAt?: string[];
}

const readBalance = async () => (await walletApi.getZestCoinsInfo()).data.total;
async function listPayments(price: number): Promise<string[]> {
  const {data} = await zcTransactionsApi.getZCTransactionHistory();
  const payments = data.used.flatMap(({items = []}) => items).filter(({zestCoins}) => zestCoins === price);
  return payments.map(({happenedAt}) => happenedAt);
}

async function lookIntoPurse(price: number): Promise<Purse> {
  const [balance, paidAt] = await Promise.all([
    readBalance(),
    // Nobody has to do without a voucher because the history can't be had.
    listPayments(price).catch(() => undefined),
  ]);
  return {balance, paidAt};
}

/** Its number alone wouldn't tell: the history forgets its oldest days. */
async function isInHistory({before: {price, purse}, sentAt}: Attempt<Bill & {purse: Purse}>) {
  const paidAt = await listPayments(price);
  const {paidAt: earlier} = purse;
  if (!earlier) return paidAt.some(time => isSince(sentAt, time));
  return paidAt.length > earlier.length || paidAt.some(time => !earlier.includes(time));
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
