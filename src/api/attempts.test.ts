import {waitFor} from '@testing-library/react-native';
import {keyValueStore} from '../native/keyValueStore';
import {isInternetReachable} from '../native/reachability';
import {tryOnce, type OpenAttempt} from './attempts';
import {AuthenticationError, InternalServerError, NetworkError, TimeoutError} from './errors';
import {forgetPerson, welcomePerson} from './personalData';

jest.mock('../native/reachability', () => ({isInternetReachable: jest.fn()}));

const AMARA = 'S8604171E';
const MINUTE_MS = 60_000;

let ahead = 0;
beforeEach(async () => {
  ahead = 0;
  const machineNow = Date.now;
  jest.spyOn(Date, 'now').mockImplementation(() => machineNow() + ahead);
  jest.mocked(isInternetReachable).mockResolvedValue(true);
  await welcomePerson(AMARA);
});

type Kind = 'refused' | 'counts' | 'costs';
const kinds: Kind[] = ['refused', 'counts', 'costs'];

/** Sells one voucher for each copy that arrives. Where a second copy is refused, there is only one. */
function openShop(again: Kind) {
  const shop = {
    stock: again === 'refused' ? 1 : Infinity,
    sold: 0,
    sent: 0,
    /** What becomes of the next copies. Later ones are answered. */
    fates: [] as ('answer lost' | 'late' | 'overtaken' | 'server error' | 'turned away' | 'refused')[],
    /** Of whoever asks what became of a copy. */
    failure: undefined as Error | undefined,
    late: 0,
    sell(): boolean {
      if (shop.sold === shop.stock) return false;
      shop.sold++;
      return true;
    },
    deliverLateOnes() {
      while (shop.late) {
        shop.late--;
        shop.sell();
      }
    },
  };
  const trial = {
    wish: 'voucher',
    again,
    lookBefore: {sold: async () => shop.sold},
    async send() {
      shop.sent++;
      const fate = shop.fates.shift();
      if (fate === 'late') {
        shop.late++;
        throw new TimeoutError();
      }
      if (fate === 'server error') throw new InternalServerError();
      if (fate === 'turned away') throw new AuthenticationError();
      if (fate === 'refused') throw {error: {code: 'ENTER A CODE'}};
      if (fate === 'overtaken') shop.deliverLateOnes();
      const isSold = shop.sell();
      if (fate === 'answer lost') throw new TimeoutError();
      if (!isSold) throw {error: {code: 'SOLD OUT'}};
      return {data: 'sold'};
    },
    async findOut({before: {sold = 0}}: OpenAttempt<{sold: number}>) {
      if (shop.failure) throw shop.failure;
      return shop.sold > sold ? {data: 'sold'} : undefined;
    },
  };
  /** Gives what the user is told. */
  const buy = () =>
    tryOnce(trial).then(
      ({isEarlier}) => (isEarlier ? 'earlier one worked' : 'done'),
      (failure: Error | object) => (failure instanceof Error ? failure.name : 'refused'),
    );
  return {shop, trial, buy};
}
type Visit = ReturnType<typeof openShop>;

interface Case {
  name: string;
  play: (visit: Visit) => Promise<string[]>;
  /** What the user is told, and how many were sold. */
  expected: Record<Kind, [told: string[], sold: number]>;
}
const forAll = (...outcome: Case['expected'][Kind]) => ({refused: outcome, counts: outcome, costs: outcome});
const foundLater: Case['expected'] = {
  ...forAll(['TimeoutError', 'earlier one worked'], 1),
  costs: [['UnsettledError', 'earlier one worked'], 1],
};

/** The first one stays without an answer, the second one gets this, and the third one comes after. */
const tryThrice =
  (answer: 'turned away' | 'refused', {arrives}: {arrives: boolean}): Case['play'] =>
  async ({shop, buy}) => {
    shop.fates = shop.stock === 1 ? ['late', 'late', answer] : ['late', answer];
    const told = [await buy()];
    ahead = 3 * MINUTE_MS;
    told.push(await buy());
    if (arrives) shop.deliverLateOnes();
    return [...told, await buy()];
  };

const cases: Case[] = [
  {
    name: 'the answer gets lost',
    async play({shop, buy}) {
      shop.fates = ['answer lost'];
      return [await buy()];
    },
    expected: forAll(['done'], 1),
  },
  {
    name: 'a request arrives after the next try',
    async play({shop, buy}) {
      shop.fates = ['late'];
      const told = [await buy(), await buy()];
      shop.deliverLateOnes();
      return [...told, await buy()];
    },
    expected: {
      refused: [['done', 'refused', 'refused'], 1],
      counts: [['TimeoutError', 'done', 'done'], 3],
      costs: [['UnsettledError', 'UnsettledError', 'earlier one worked'], 1],
    },
  },
  {
    name: 'the back end answers with an error, and nothing has come of it',
    async play({shop, buy}) {
      shop.fates = shop.stock === 1 ? ['server error', 'server error'] : ['server error'];
      return [await buy(), await buy()];
    },
    expected: forAll(['InternalServerError', 'done'], 1),
  },
  {
    name: 'a copy is on its way while the next one is answered with an error',
    async play({shop, buy}) {
      shop.fates = ['late', 'server error'];
      return [await buy(), await buy()];
    },
    expected: {
      refused: [['InternalServerError', 'done'], 1],
      counts: [['TimeoutError', 'InternalServerError'], 0],
      costs: [['UnsettledError', 'UnsettledError'], 0],
    },
  },
  {
    name: 'nobody could be asked, and twelve minutes go by',
    async play({shop, buy}) {
      shop.fates = ['answer lost'];
      if (shop.stock === 1) shop.fates.push('answer lost');
      shop.failure = new NetworkError();
      const told = [await buy()];
      shop.failure = undefined;
      ahead = 12 * MINUTE_MS;
      return [...told, await buy()];
    },
    expected: foundLater,
  },
  {
    name: 'a request never arrives, and the phone’s clock is put back by an hour',
    async play({shop, buy}) {
      shop.fates = shop.stock === 1 ? ['late', 'late'] : ['late'];
      const told = [await buy()];
      ahead = -60 * MINUTE_MS;
      return [...told, await buy()];
    },
    expected: {...forAll(['TimeoutError', 'done'], 1), costs: [['UnsettledError', 'done'], 1]},
  },
  {
    name: 'the next try is refused because an earlier one has just got the last voucher',
    async play({shop, buy}) {
      shop.fates = shop.stock === 1 ? ['late', 'late', 'overtaken'] : ['late', 'overtaken'];
      shop.stock = 1;
      const told = [await buy()];
      ahead = 3 * MINUTE_MS;
      return [...told, await buy()];
    },
    expected: foundLater,
  },
  {
    name: 'the next try is turned away before the first one arrives',
    play: tryThrice('turned away', {arrives: true}),
    expected: {
      ...forAll(['TimeoutError', 'AuthenticationError', 'earlier one worked'], 1),
      costs: [['UnsettledError', 'AuthenticationError', 'earlier one worked'], 1],
    },
  },
  {
    name: 'the next try is refused before the first one arrives',
    play: tryThrice('refused', {arrives: true}),
    expected: {
      refused: [['TimeoutError', 'refused', 'refused'], 1],
      counts: [['TimeoutError', 'refused', 'earlier one worked'], 1],
      costs: [['UnsettledError', 'refused', 'earlier one worked'], 1],
    },
  },
  {
    name: 'the next try is turned away, and the first one never arrives',
    play: tryThrice('turned away', {arrives: false}),
    expected: {
      ...forAll(['TimeoutError', 'AuthenticationError', 'done'], 1),
      costs: [['UnsettledError', 'AuthenticationError', 'done'], 1],
    },
  },
  {
    name: 'the storage is full',
    async play({buy}) {
      jest.spyOn(keyValueStore, 'setItem').mockRejectedValue(new Error('Quota exceeded'));
      return [await buy()];
    },
    expected: {...forAll(['done'], 1), costs: [['Error'], 0]},
  },
  {
    name: 'there is no network, so nothing is in doubt afterwards',
    async play({buy}) {
      jest.mocked(isInternetReachable).mockResolvedValueOnce(false);
      return [await buy(), await buy()];
    },
    expected: forAll(['NetworkError', 'done'], 1),
  },
  {
    name: 'the login has ended before the call',
    async play({shop, buy}) {
      shop.fates = ['turned away'];
      shop.failure = new AuthenticationError();
      const told = [await buy()];
      await forgetPerson();
      await welcomePerson(AMARA);
      return [...told, await buy()];
    },
    expected: forAll(['AuthenticationError', 'done'], 1),
  },
  {
    name: 'the login ends while the back end is asked',
    async play({shop, buy}) {
      shop.fates = ['answer lost'];
      if (shop.stock === 1) shop.fates.push('turned away');
      shop.failure = new AuthenticationError();
      const told = [await buy()];
      shop.failure = undefined;
      await forgetPerson();
      await welcomePerson(AMARA);
      return [...told, await buy()];
    },
    expected: forAll(['AuthenticationError', 'earlier one worked'], 1),
  },
];

describe.each(cases)('$name', ({play, expected}) => {
  test.each(kinds)('a second copy: %s', async kind => {
    const visit = openShop(kind);
    expect([await play(visit), visit.shop.sold]).toEqual(expected[kind]);
  });
});

test('what the back end knows by its key is sent again at once, and from elsewhere not at all', async () => {
  const {shop, trial} = openShop('costs');
  const keys: string[] = [];
  const pay = (key: string) =>
    tryOnce({
      ...trial,
      key,
      send: attempt => {
        keys.push(attempt.key);
        return trial.send();
      },
    });
  shop.fates = ['late', 'late', 'late'];
  await expect(pay('a')).rejects.toThrow(TimeoutError);
  await expect(pay('b')).rejects.toThrow(TimeoutError);
  expect(keys).toEqual(['a', 'a']);
  await expect(pay('a')).resolves.toEqual({data: 'sold'});
  await expect(pay('b')).resolves.toEqual({data: 'sold'});
  expect(keys).toEqual(['a', 'a', 'a', 'a', 'b']);

  // A copy that was turned away doesn't make the wait begin again.
  shop.fates = ['late', 'late', 'turned away'];
  await expect(pay('c')).rejects.toThrow(TimeoutError);
  ahead = 3 * MINUTE_MS;
  await expect(pay('c')).rejects.toThrow(AuthenticationError);
  await expect(pay('d')).resolves.toEqual({data: 'sold'});
});

test('an answer that gets lost after somebody else has logged in is none of their business', async () => {
  const findOut = jest.fn().mockResolvedValue({data: 'theirs'});
  const send = jest.fn(async () => {
    await forgetPerson();
    await welcomePerson('S9911022H');
    throw new TimeoutError();
  });
  await expect(tryOnce({wish: 'voucher', again: 'refused', send, findOut})).rejects.toThrow(TimeoutError);
  expect(send).toHaveBeenCalledTimes(1);
  expect(findOut).not.toHaveBeenCalled();
});

test('of two attempts at once, both are remembered after the app has ended', async () => {
  const {shop, trial} = openShop('costs');
  const wishes = ['voucher', 'top-up'];
  const neverAnswered = async () => {
    await trial.send();
    return new Promise<never>(() => undefined);
  };
  for (const wish of wishes) void tryOnce({...trial, wish, send: neverAnswered});
  await waitFor(() => expect(shop.sold).toBe(2));
  for (const wish of wishes)
    await expect(tryOnce({...trial, wish})).resolves.toMatchObject({isEarlier: true});
  expect(shop.sent).toBe(2);
});

test.each<{again: Kind; key?: string; sent: number}>([
  {again: 'refused', sent: 2},
  {again: 'costs', key: 'a page', sent: 2},
  {again: 'costs', sent: 1},
])('on a dead back end people hear after half a minute: $again $key', async ({again, key, sent}) => {
  jest.useFakeTimers();
  const silence = () => new Promise<never>(() => undefined);
  const send = jest.fn(
    () => new Promise<never>((_, reject) => setTimeout(reject, 20_000, new TimeoutError())),
  );
  const failure = jest.fn();
  const attempt = {wish: 'voucher', again, key, lookBefore: {balance: silence}, send, findOut: silence};
  void tryOnce(attempt).catch(failure);
  await jest.advanceTimersByTimeAsync(30_000);
  expect(failure).toHaveBeenCalledWith(expect.any(TimeoutError));
  expect(send).toHaveBeenCalledTimes(sent);
  jest.useRealTimers();
});
