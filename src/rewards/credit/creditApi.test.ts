/*
 * Checks how the credit wallet's calls treat incomplete answers and amounts sent as texts, with
 * the HTTP client's two methods mocked on its prototype.
 */
import {AuthorizedHttpClient} from '../../api/httpClient';
import {creditApi, type MvlCreditPaymentRequest} from './creditApi';

/**
 * makePayment reads its receipt straight from the body, getMvlCreditAccountDetails from one `data`
 * deeper, hence the two shapes.
 */
const answerWith = (data: unknown) => {
  jest.spyOn(AuthorizedHttpClient.prototype, 'post').mockResolvedValue({data});
  jest.spyOn(AuthorizedHttpClient.prototype, 'get').mockResolvedValue({data: {data}});
};

// 'x' turns into NaN, which fails the same check as a missing amount.
test.each([[{}], [{amount: null}], [{amount: 'x'}]])('%j is no receipt', async answer => {
  answerWith(answer);
  await expect(creditApi.makePayment({} as MvlCreditPaymentRequest, {key: 'key', sentAt: 0})).rejects.toThrow(
    'no amount',
  );
});

test('amounts may come as texts, and the wallet shows no balance that it was not told', async () => {
  answerWith({amount: '5.00'});
  expect(
    (await creditApi.makePayment({} as MvlCreditPaymentRequest, {key: 'key', sentAt: 0})).data.amount,
  ).toBe(5);

  answerWith({isActivated: true, balance: '12.50', expiringCredits: [null, {amount: null}, {amount: '2.5'}]});
  const {data} = await creditApi.getMvlCreditAccountDetails();
  expect(data.balance).toBe(12.5);
  expect(data.expiringCredits).toEqual([{amount: 0}, {amount: 2.5}]);

  // Number(null) would be 0, a believable balance, so null has to throw instead.
  answerWith({isActivated: true, balance: null});
  await expect(creditApi.getMvlCreditAccountDetails()).rejects.toThrow('no balance');
});
