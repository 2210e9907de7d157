// A payment is charged once. The back end knows it by its page's key: sent again from there, it brings its receipt.
// From another page nobody can tell whether the same purchase is meant or the next one, so the wallet's history is
// asked what became of the open one, whatever its amount.
import {tryOnce} from '../../api/attempts';
import {soon} from '../../api/patience';
import {
  creditApi,
  type MvlCreditPaymentRequest,
  type MvlCreditPaymentResult,
  type MvlCreditTransaction,
} from '../../rewards/credit/creditApi';
import {isSince} from '../../rewards/isSince';

interface Wallet {
  /** Dollars. */
  balance: number;
  /** When exactly this amount was paid before. */
  paidAt: string[];
}

const readBalance = async () => (await creditApi.getMvlCreditAccountDetails()).data.balance;
async function listPayments(cents: number) {
  const {data} = await creditApi.getMvlCreditTxnHistory();
  const payments = data.used.flatMap(day => day.data);
  return payments.filter(({amount}) => Math.round(Math.abs(amount) * 100) === cents);
}

const asking = (cents: number) => ({
  balance: readBalance,
  paidAt: async () => (await listPayments(cents)).map(({dateTime}) => dateTime),
});

/** Asks at once, so that nobody waits at the till for what can be known while the bill is being read. */
export function lookIntoWallet(cents: number) {
  const wallet = asking(cents);
  const [balance, paidAt] = [wallet.balance(), wallet.paidAt()];
  // Counted from now, not from when somebody confirms.
  const tooLate = soon(new Promise<never>(() => undefined));
  // Whoever needs them hears of their failures, and perhaps nobody does.
  for (const answer of [balance, paidAt, tooLate]) answer.catch(() => undefined);
  return {balance: () => Promise.race([balance, tooLate]), paidAt: () => Promise.race([paidAt, tooLate])};
}

/** `wallet` is what it said just before. */
export const payOnce = (request: MvlCreditPaymentRequest, key: string, wallet = asking(request.amount)) =>
  tryOnce<MvlCreditPaymentResult, Wallet, number>({
    wish: 'payment',
    again: 'costs',
    key,
    about: request.amount,
    lookBefore: wallet,
    send: attempt => creditApi.makePayment(request, attempt),
    async findOut({about: cents, before: {balance, paidAt}, sentAt}) {
      const history = listPayments(cents);
      const payments = await soon(history).catch(async () => {
        // An untouched wallet is answer enough.
        return (await readBalance()) === balance ? [] : history;
      });
      const isNew = ({dateTime}: MvlCreditTransaction) =>
        paidAt ? !paidAt.includes(dateTime) : isSince(sentAt, dateTime);
      const paid = payments.find(isNew);
      if (!paid) return undefined;
      const {dateTime, merchantName = '', paymentReferenceText = ''} = paid;
      return {data: {amount: cents / 100, dateTime, merchantName, paymentReferenceText}};
    },
  });
