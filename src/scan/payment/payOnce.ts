// A payment is charged once. The back end knows it by its page's key: sent again from there, it brings its receipt.
// From another page nobody can tell whether the same purchase is meant or the next one, so the wallet's history is
// asked what became of the open one, whatever its amount.
import {tryOnce} from '../../api/attempts';
import {
  creditApi,
  type MvlCreditPaymentRequest,
  type MvlCreditPaymentResult,
  type MvlCreditTransaction,
} from '../../rewards/credit/creditApi';
import {isSince} from '../../rewards/isSince';

interface Bill {
  /** Cents. */
  amount: number;
  /** Of the first copy: a later one may bring the same payment. */
  lookedAt: number;
  /** When the same amount was paid before; undefined when the history couldn't be had. */
  earlier?: string[];
}

/** Nobody waits longer at the till. */
const LONGEST_LOOK_MS = 2000;

async function listPayments(cents: number) {
  const {data} = await creditApi.getMvlCreditTxnHistory();
  const payments = data.used.flatMap(day => day.data);
  return payments.filter(({amount}) => Math.round(Math.abs(amount) * 100) === cents);
}

export const payOnce = (request: MvlCreditPaymentRequest, key: string) =>
  tryOnce<MvlCreditPaymentResult, Bill>({
    wish: 'payment',
    again: 'costs',
    key,
    async lookBefore() {
      const {amount} = request;
      // Nobody has to leave the till because the history can't be had.
      const payments = await Promise.race([
        listPayments(amount).catch(() => undefined),
        new Promise<undefined>(resolve => setTimeout(resolve, LONGEST_LOOK_MS)),
      ]);
      return {amount, lookedAt: Date.now(), earlier: payments?.map(({dateTime}) => dateTime)};
    },
    send: attempt => creditApi.makePayment(request, attempt),
    async findOut({before: {amount, lookedAt, earlier}}) {
      const isNew = ({dateTime}: MvlCreditTransaction) =>
        earlier ? !earlier.includes(dateTime) : isSince(lookedAt, dateTime);
      const paid = (await listPayments(amount)).find(isNew);
      if (!paid) return undefined;
      const {dateTime, merchantName = '', paymentReferenceText = ''} = paid;
      return {data: {amount: amount / 100, dateTime, merchantName, paymentReferenceText}};
    },
  });
