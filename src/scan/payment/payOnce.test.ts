import {creditApi} from '../../rewards/credit/creditApi';
import {UnsettledError} from '../../api/attempts';
import {logIn} from '../../testing/logIn';
import {payOnce} from './payOnce';

const bill = {
  qrString: 'pay://heron-market',
  merchantMid: 'M-204',
  merchantName: 'Heron Market',
  amount: 350,
};

test('a payment that its page has sent twice is found later, though the history was out of reach at first', async () => {
  const {world} = await logIn('amara');
  const history = jest.spyOn(creditApi, 'getMvlCreditTxnHistory');
  const fail = () => history.mockRejectedValueOnce(new Error());
  world.faults.push({kind: 'answer lost', path: '/payment', times: 4});
  fail();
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
  await expect(payOnce(bill, 'next page')).rejects.toThrow(UnsettledError);
  world.ahead = 180_000;
  await expect(payOnce(bill, 'next page')).resolves.toMatchObject({data: {amount: 3.5}});
});

test('a history that doesn’t answer holds nobody up for long', async () => {
  await logIn('amara');
  jest.spyOn(creditApi, 'getMvlCreditTxnHistory').mockReturnValue(new Promise(() => undefined));
  await expect(payOnce(bill, 'a page')).resolves.toMatchObject({data: {amount: 3.5}});
});
