import {creditApi} from '../../rewards/credit/creditApi';
import {logIn} from '../../testing/logIn';
import {payOnce} from './payOnce';

const bill = {
  qrString: 'pay://heron-market',
  merchantMid: 'M-204',
  merchantName: 'Heron Market',
  amount: 350,
};

test('a payment that its page has sent twice is found later, though the wallet was out of reach at first', async () => {
  const {world} = await logIn('amara');
  const history = jest.spyOn(creditApi, 'getMvlCreditTxnHistory');
  const balance = jest.spyOn(creditApi, 'getMvlCreditAccountDetails').mockRejectedValueOnce(new Error());
  const fail = () => [history, balance].forEach(answer => answer.mockRejectedValueOnce(new Error()));
  world.faults.push({kind: 'answer lost', path: '/payment', times: 4});
  fail();
  await expect(payOnce(bill, 'first page')).rejects.toThrow();
  world.ahead = 90_000;
  fail();
  await expect(payOnce(bill, 'first page')).rejects.toThrow();
  world.ahead = 240_000;
  await expect(payOnce(bill, 'next page')).resolves.toMatchObject({isEarlier: true});
  expect((await creditApi.getMvlCreditAccountDetails()).data).toMatchObject({balance: 39.1});
});

test('a payment that never arrived doesn’t keep the next one from being paid, though the history can’t be had', async () => {
  const {world} = await logIn('amara');
  world.faults.push(
    {kind: 'server error', path: '/transactions'},
    {kind: 'offline', path: '/payment', times: 1},
  );
  await expect(payOnce(bill, 'first page')).rejects.toThrow();
  await expect(payOnce(bill, 'next page')).rejects.toMatchObject({isRepeatable: false});
  world.ahead = 180_000;
  await expect(payOnce(bill, 'next page')).resolves.toMatchObject({data: {amount: 3.5}});
});

test('a history that doesn’t answer holds nobody up for long', async () => {
  await logIn('amara');
  jest.spyOn(creditApi, 'getMvlCreditTxnHistory').mockReturnValue(new Promise(() => undefined));
  await expect(payOnce(bill, 'a page')).resolves.toMatchObject({data: {amount: 3.5}});
});

const HOUR_MS = 3_600_000;

test.each<{
  name: string;
  payment: 'server error' | 'answer lost';
  /** Out of reach until the payment is sent, and from then on. */
  before?: string;
  after?: string;
  clockAhead?: number;
  isPaid: boolean;
}>([
  {name: 'never happened', payment: 'server error', isPaid: false},
  {name: 'never happened', payment: 'server error', before: '/transactions', isPaid: false},
  {name: 'never happened', payment: 'server error', before: '/mvl-credit', isPaid: false},
  {name: 'never happened', payment: 'server error', after: '/transactions', isPaid: false},
  {name: 'worked', payment: 'answer lost', before: '/mvl-credit', isPaid: true},
  {name: 'worked', payment: 'answer lost', after: '/transactions', isPaid: true},
  {name: 'worked', payment: 'answer lost', before: '/mvl-credit', clockAhead: 2 * HOUR_MS, isPaid: true},
  {
    name: 'never happened',
    payment: 'server error',
    before: '/mvl-credit',
    clockAhead: -HOUR_MS,
    isPaid: false,
  },
])(
  'right after one of the same amount, a payment that $name is told as such: $before, $after, $clockAhead',
  async ({payment, before, after, clockAhead = 0, isPaid}) => {
    const {world} = await logIn('amara');
    const trueNow = Date.now;
    jest.spyOn(Date, 'now').mockImplementation(() => trueNow() + clockAhead);
    await payOnce(bill, 'first page');
    world.ahead += 20_000;
    if (before) world.faults.push({kind: 'server error', method: 'GET', path: before});
    const pay = creditApi.makePayment;
    jest.spyOn(creditApi, 'makePayment').mockImplementationOnce((...sent) => {
      world.faults.splice(0);
      world.faults.push({kind: payment, method: 'POST', path: '/payment', times: 2});
      if (after) world.faults.push({kind: 'server error', method: 'GET', path: after});
      return pay(...sent);
    });
    const told = payOnce(bill, 'next page').then(
      ({data}) => data.merchantName,
      () => 'failed',
    );
    expect(await told).toBe(isPaid ? 'Heron Market' : 'failed');
    expect((await creditApi.getMvlCreditAccountDetails()).data.balance).toBeCloseTo(isPaid ? 35.6 : 39.1);
  },
);
