// A payment is charged once. The back end knows it by its page's key: sent again from there, it brings its receipt.
// From another page nobody can tell whether the same purchase is meant or the next one, so the wallet is asked what
// became of the open one, whatever its amount.
import {tryOnce} from '../../api/attempts';
import {
  creditApi,
  type MvlCreditPaymentRequest,
  type MvlCreditPaymentResult,
} from '../../rewards/credit/creditApi';
import {findPayment} from '../../rewards/findPayment';

const centsOf = (dollars: number) => Math.round(dollars * 100);

const readBalance = async () => centsOf((await creditApi.getMvlCreditAccountDetails()).data.balance);
async function listPayments(cents: number) {
  const {data} = await creditApi.getMvlCreditTxnHistory();
  const payments = data.used.flatMap(day => day.data);
  return payments.filter(({amount}) => centsOf(Math.abs(amount)) === cents);
}

export const payOnce = (request: MvlCreditPaymentRequest, key: string) =>
  tryOnce<MvlCreditPaymentResult, {balance: number}, {cents: number; merchant: string}>({
    wish: 'payment',
    again: 'costs',
    key,
    about: {cents: request.amount, merchant: request.merchantName},
    lookBefore: {balance: readBalance},
    send: attempt => creditApi.makePayment(request, attempt),
    async findOut({about: {cents, merchant}, before, sentAt}) {
      const paid = await findPayment({
        price: cents,
        balanceBefore: before.balance,
        sentAt,
        balance: readBalance(),
        entries: listPayments(cents),
        paidAt: ({dateTime}) => dateTime,
      });
      if (!paid) return undefined;
      const {dateTime = '', merchantName = merchant, paymentReferenceText = ''} = paid;
      return {data: {amount: cents / 100, dateTime, merchantName, paymentReferenceText}};
    },
  });
