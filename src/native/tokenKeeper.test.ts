import {createTokenKeeper, type Vault} from './tokenKeeper';

const MINUTE = 60_000;
const ISSUED = Date.UTC(2026, 0, 5);

/** Issued by the back end's clock, good for a quarter of an hour. */
const jwt = (id: string) =>
  `x.${btoa(JSON.stringify({id, iat: ISSUED / 1000, exp: (ISSUED + 15 * MINUTE) / 1000})).replace(/=/g, '')}.y`;

/** A store whose login has been received at `loggedInAt` on the phone's clock. */
async function setUp({loggedInAt = ISSUED} = {}) {
  const clock = {now: loggedInAt};
  const values = new Map<string, string>();
  const vault: Vault = {
    get: async key => values.get(key) ?? null,
    set: async (key, value) => void values.set(key, value),
    remove: async key => void values.delete(key),
  };
  const ask = jest.fn<Promise<Response>, [string, RequestInit]>();
  globalThis.fetch = ask as unknown as typeof fetch;

  const store = createTokenKeeper(vault, () => clock.now);
  await store.initialise('https://gateway.example/token');
  await store.setAccessToken(jwt('first'));
  await store.setRefreshToken('refresh 1');
  return {store, ask, clock};
}

const answer = (status: number, body: object = {}) =>
  ({ok: status < 300, status, json: async () => body}) as Response;
const renewed = answer(200, {access_token: jwt('renewed'), refresh_token: 'refresh 2'});

test('an ageing token is renewed once for all who wait', async () => {
  const {store, ask, clock} = await setUp();
  clock.now += 14 * MINUTE;
  expect(await store.retrieveAccessToken()).toBe(jwt('first'));
  expect(ask).not.toHaveBeenCalled();

  clock.now += MINUTE;
  ask.mockResolvedValueOnce(renewed);
  const given = await Promise.all([store.retrieveAccessToken(), store.retrieveAccessToken()]);
  expect(given).toEqual([jwt('renewed'), jwt('renewed')]);
  expect(ask).toHaveBeenCalledTimes(1);
  expect(ask).toHaveBeenCalledWith(
    'https://gateway.example/token',
    expect.objectContaining({body: '&client_id=tavr&grant_type=refresh_token&refresh_token=refresh%201'}),
  );
  expect(await store.retrieveRefreshToken()).toBe('refresh 2');
});

test.each([
  {clockIs: 'an hour slow', loggedInAt: ISSUED - 60 * MINUTE},
  {clockIs: 'an hour fast', loggedInAt: ISSUED + 60 * MINUTE},
])('a phone whose clock is $clockIs renews neither late nor all the time', async ({loggedInAt}) => {
  const {store, ask, clock} = await setUp({loggedInAt});
  await store.retrieveAccessToken();
  expect(ask).not.toHaveBeenCalled();

  clock.now += 15 * MINUTE;
  ask.mockResolvedValueOnce(renewed);
  expect(await store.retrieveAccessToken()).toBe(jwt('renewed'));
});

test.each([
  {name: 'refused', outcome: answer(400), message: 'no_login', keepsLogin: false},
  {name: 'told to try later', outcome: answer(429), message: 'token_refresh_error', keepsLogin: true},
  {name: 'a broken server', outcome: answer(500), message: 'token_refresh_error', keepsLogin: true},
  {name: 'no answer', outcome: new TypeError('Failed'), message: 'token_refresh_error', keepsLogin: true},
])('renewal: $name', async ({outcome, message, keepsLogin}) => {
  const {store, ask, clock} = await setUp();
  clock.now += 15 * MINUTE;
  ask.mockImplementationOnce(async () => {
    if (outcome instanceof Error) throw outcome;
    return outcome;
  });
  await expect(store.retrieveAccessToken()).rejects.toThrow(message);
  const refreshToken = await store.retrieveRefreshToken().catch(() => null);
  expect(refreshToken).toBe(keepsLogin ? 'refresh 1' : null);
});

test.each([
  {
    meanwhile: 'a logout',
    act: (store: Awaited<ReturnType<typeof setUp>>['store']) => store.clearAll(),
    left: null,
  },
  {
    meanwhile: 'a new login',
    act: (store: Awaited<ReturnType<typeof setUp>>['store']) => store.setAccessToken(jwt('new login')),
    left: jwt('new login'),
  },
])('$meanwhile during a renewal is not undone by the late answer', async ({act, left}) => {
  for (const late of [renewed, answer(400), answer(500)]) {
    const {store, ask, clock} = await setUp();
    clock.now += 15 * MINUTE;
    let answerLate = (_: Response) => {};
    ask.mockReturnValueOnce(new Promise(resolve => (answerLate = resolve)));
    const waiting = store.retrieveAccessToken().catch((error: Error) => error.message);
    await new Promise(setImmediate);
    await act(store);
    answerLate(late);
    expect(await waiting).toBe(left ?? 'no_login');
    expect(await store.retrieveAccessToken().catch(() => null)).toBe(left);
  }
});
