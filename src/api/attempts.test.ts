import {waitFor} from '@testing-library/react-native';
import {tryOnce} from './attempts';
import {NetworkError} from './errors';
import {forgetPerson, welcomePerson} from './personalData';

const PRICE = 300;

/** A shop whose answers may get lost on the way. */
function openShop() {
  const shop = {
    balance: 1000,
    isAnswerLost: false,
    isAnswerHanging: false,
    isOutOfReach: false,
    keys: [] as string[],
  };
  const readBalance = async () => {
    if (shop.isOutOfReach) throw new NetworkError();
    return shop.balance;
  };
  const buy = (wish = 'voucher') =>
    tryOnce({
      wish,
      lookBefore: readBalance,
      async send(key) {
        shop.keys.push(key);
        shop.balance -= PRICE;
        if (shop.isAnswerHanging) return new Promise<never>(() => undefined);
        if (!shop.isAnswerLost) return {data: 'bought'};
        throw new NetworkError();
      },
      findOut: async ({before}) =>
        before - (await readBalance()) === PRICE ? {data: 'found bought'} : undefined,
    });
  return {shop, buy};
}

const AMARA = 'S8604171E';
beforeEach(() => welcomePerson(AMARA));

test('what became of a lost answer is asked at once, and told as it is', async () => {
  const {shop, buy} = openShop();
  shop.isAnswerLost = true;
  await expect(buy()).resolves.toEqual({data: 'found bought'});
  // Settled: who wants another one gets it.
  await buy();
  expect(shop.keys).toHaveLength(2);
  expect(new Set(shop.keys).size).toBe(2);
});

test('an attempt left without an answer is asked about before the next one, also after a new login', async () => {
  const {shop, buy} = openShop();
  shop.isAnswerHanging = true;
  // The app ends while it waits.
  void buy();
  await waitFor(() => expect(shop.keys).toHaveLength(1));
  shop.isAnswerHanging = false;
  await forgetPerson();
  await welcomePerson(AMARA);

  shop.isOutOfReach = true;
  await expect(buy()).rejects.toThrow(NetworkError);
  shop.isOutOfReach = false;
  await expect(buy()).resolves.toEqual({data: 'found bought', isEarlier: true});
  expect(shop).toMatchObject({balance: 1000 - PRICE, keys: [expect.any(String)]});
});

test('an answer that gets lost after somebody else has logged in is none of their business', async () => {
  const findOut = jest.fn().mockResolvedValue({data: 'theirs'});
  const send = async () => {
    await forgetPerson();
    await welcomePerson('S9911022H');
    throw new NetworkError();
  };
  await expect(tryOnce({wish: 'voucher', send, findOut})).rejects.toThrow(NetworkError);
  expect(findOut).not.toHaveBeenCalled();
});

test('of two attempts at once, both are remembered', async () => {
  const {shop, buy} = openShop();
  shop.isAnswerHanging = true;
  void buy('voucher');
  void buy('top-up');
  await waitFor(() => expect(shop.keys).toHaveLength(2));
  shop.isAnswerHanging = false;
  await buy('voucher');
  await buy('top-up');
  // The back end knows them again.
  expect(shop.keys.slice(2)).toEqual(shop.keys.slice(0, 2));
});
