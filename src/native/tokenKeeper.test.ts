import {createTokenKeeper, type Vault} from './tokenKeeper';

const NOW = Date.UTC(2026, 0, 5);
const jwt = (validForMs: number, id = 'a') =>
  `x.${btoa(JSON.stringify({exp: (NOW + validForMs) / 1000, id})).replace(/=/g, '')}.y`;

const MINUTE = 60_000;
const expired = jwt(-MINUTE);
const fresh = jwt(15 * MINUTE, 'fresh');

function setUp() {
  const values = new Map<string, string>();
  const vault: Vault = {
    get: async key => values.get(key) ?? null,
    set: async (key, value) => void values.set(key, value),
    remove: async key => void values.delete(key),
  };
  const answers: (() => Promise<Response>)[] = [];
  const ask = jest.fn(() => answers.shift()!());
  globalThis.fetch = ask as unknown as typeof fetch;
  const answer = (status: number, body: object = {}) =>
    answers.push(async () => ({ok: status < 300, status, json: async () => body}) as Response);
  return {store: createTokenKeeper(vault, () => NOW), ask, answer, answers, values};
}

async function logIn(store: ReturnType<typeof setUp>['store'], access: string) {
  await store.initialise('https://gateway.example/token');
  await store.setAccessToken(access);
  await store.setRefreshToken('refresh 1');
}

test('a token that is still good is given without a request; an expired one is renewed once for all who wait', async () => {
  const {store, ask, answer} = setUp();
  await logIn(store, fresh);
  expect(await store.retrieveAccessToken()).toBe(fresh);
  expect(ask).not.toHaveBeenCalled();

  await store.setAccessToken(expired);
  answer(200, {access_token: fresh, refresh_token: 'refresh 2'});
  const given = await Promise.all([store.retrieveAccessToken(), store.retrieveAccessToken()]);
  expect(given).toEqual([fresh, fresh]);
  expect(ask).toHaveBeenCalledTimes(1);
  expect(ask).toHaveBeenCalledWith(
    'https://gateway.example/token',
    expect.objectContaining({body: '&client_id=tavr&grant_type=refresh_token&refresh_token=refresh%201'}),
  );
  expect(await store.retrieveRefreshToken()).toBe('refresh 2');
});

test.each([
  {name: 'refused', status: 400, message: 'no_login', keepsLogin: false},
  {name: 'told to try later', status: 429, message: 'token_refresh_error', keepsLogin: true},
  {name: 'a broken server', status: 500, message: 'token_refresh_error', keepsLogin: true},
  {name: 'no answer', status: 0, message: 'token_refresh_error', keepsLogin: true},
])('renewal: $name', async ({status, message, keepsLogin}) => {
  const {store, answer, answers, values} = setUp();
  await logIn(store, expired);
  if (status) answer(status);
  else answers.push(() => Promise.reject(new TypeError('Network request failed')));
  await expect(store.retrieveAccessToken()).rejects.toThrow(message);
  expect(values.has('refreshToken')).toBe(keepsLogin);
});

test('a logout during a renewal is not undone by its late answer', async () => {
  const {store, answers, values} = setUp();
  await logIn(store, expired);
  let answerLate = (_: Response) => {};
  answers.push(() => new Promise(resolve => (answerLate = resolve)));
  const waiting = store.retrieveAccessToken();
  await new Promise(setImmediate);
  await store.clearAll();
  answerLate({ok: true, status: 200, json: async () => ({access_token: fresh})} as Response);
  await expect(waiting).rejects.toThrow('no_login');
  expect(values.size).toBe(0);
});
