/*
 * Runs the HTTP clients against a replaced axios adapter, so that interceptors, status mapping and
 * error handling do their real work while the test decides what comes back. An adapter has to be
 * in place before a client is made, because `axios.create` merges the defaults at that moment. The
 * answering adapter keeps its requests in `sent`, and `outcomeOf` boils a call down to a short
 * text that a table can hold. Reachability and the access token are mocked, and before every test
 * they are set back to a working network and a token.
 */
import axios, {AxiosError, type AxiosResponse, type InternalAxiosRequestConfig} from 'axios';
import {nativeFileLog} from '../native/fileLog';
import {isInternetReachable} from '../native/reachability';
import {authTokenStore} from './authTokenStore';
import {noteChange} from './changes';
import {AuthTokenErrorCodes} from './errorCodes';
import {AuthorizedHttpClient, formEncode, HttpClient, TokenHttpClient} from './httpClient';

// A bare `jest.fn()` gives undefined, which the client takes for no network, so `beforeEach` has
// to say that there is one.
jest.mock('../native/reachability', () => ({isInternetReachable: jest.fn()}));

const reachable = jest.mocked(isInternetReachable);
const sent: InternalAxiosRequestConfig[] = [];

function answerWith(status: number, data: unknown = '') {
  // axios leaves the status check to its adapters, so even a 500 resolves here, just as
  // `validateStatus` has it in the client.
  axios.defaults.adapter = async config => {
    sent.push(config);
    return {status, data, config, headers: {}, statusText: ''} as AxiosResponse;
  };
}

/**
 * A refusal is a plain object with an `error` member and not an `Error`, hence the second branch:
 * code X becomes "refused X".
 */
const outcomeOf = (call: Promise<unknown>): Promise<string> =>
  call.then(
    () => 'done',
    failure => (failure instanceof Error ? failure.name : `refused ${failure.error.code}`),
  );

beforeEach(() => {
  sent.length = 0;
  reachable.mockResolvedValue(true);
  jest.spyOn(authTokenStore, 'getAccessToken').mockResolvedValue('token');
});

const web = '<!doctype html><title>Notice</title>';
// Reading and removing take 200 alone, writing also 201 and 204. For a 404 a write finds no
// success, no 400 or 403 and a status above 400, so it ends in InternalServerError, while a read
// gets the general Error. A removal knows no refusals, so code X is lost there.
test.each([
  // answer, read, write, removal
  [200, {}, 'done', 'done', 'done'],
  [201, {}, 'Error', 'done', 'Error'],
  [202, {}, 'Error', 'Error', 'Error'],
  [204, '', 'Error', 'done', 'Error'],
  [200, web, 'Error', 'Error', 'Error'],
  [400, {code: 'X'}, 'refused X', 'refused X', 'Error'],
  [401, {code: 'X'}, 'Error', 'InternalServerError', 'Error'],
  [401, {code: 'KTL-AUTH-001'}, 'AuthenticationError', 'AuthenticationError', 'AuthenticationError'],
  [403, {code: 'X'}, 'Error', 'refused X', 'Error'],
  [403, {code: 'KTL-AUTH-002'}, 'AuthenticationError', 'AuthenticationError', 'AuthenticationError'],
  [404, '', 'Error', 'InternalServerError', 'Error'],
  [500, web, 'InternalServerError', 'InternalServerError', 'InternalServerError'],
  [503, {}, 'InternalServerError', 'InternalServerError', 'InternalServerError'],
  [
    503,
    {maintenanceMode: true},
    'SystemMaintenanceError',
    'SystemMaintenanceError',
    'SystemMaintenanceError',
  ],
])('%i %j: reading gives %s, writing %s, removing %s', async (status, body, read, write, removal) => {
  answerWith(status, body);
  const client = new HttpClient('quiet');
  expect(await outcomeOf(client.get('/x'))).toBe(read);
  for (const method of ['post', 'put', 'patch'] as const)
    expect(await outcomeOf(client[method]('/x', {}))).toBe(write);
  expect(await outcomeOf(client.delete('/x'))).toBe(removal);
});

test('a body is split only when it holds both data and error', async () => {
  answerWith(200, {data: 1, error: null});
  expect(await new HttpClient().get('/x')).toEqual({data: 1, error: null});
  // With `data` alone the body counts as a whole, so it ends up nested one level deeper.
  answerWith(200, {data: 1});
  expect(await new HttpClient().get('/x')).toEqual({data: {data: 1}});
});

test('pages are welcome from addresses that the back end names', async () => {
  answerWith(200, web);
  expect(await new HttpClient().get('https://terms.example/latest')).toEqual({data: web});
});

test('without a network every call ends in a network error, but a removal keeps what was answered', async () => {
  reachable.mockResolvedValue(undefined);
  answerWith(400, {code: 'X'});
  // The refusal isn't an `Error` and has no message to hand on, which leaves the NetworkError with
  // an empty one.
  await expect(new HttpClient().get('/x')).rejects.toMatchObject({name: 'NetworkError', message: ''});
  answerWith(500);
  // A removal judges the status after `exchange` has returned, so the network isn't asked about
  // for a 500.
  expect(await outcomeOf(new HttpClient('quiet').delete('/x'))).toBe('InternalServerError');
});

describe('a call that takes too long', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  // The 20,000 ms run from the start of the call. When the token takes 21,000 ms the abort comes
  // first, and axios drops the cancelled request before it reaches the adapter: 0 requests.
  test.each([
    ['the answer', 0, 1],
    ['the token', 21_000, 0],
  ])('waiting for %s', async (_, tokenTakesMs, requests) => {
    jest
      .mocked(authTokenStore.getAccessToken)
      .mockReturnValue(new Promise(resolve => setTimeout(resolve, tokenTakesMs, 'token')));
    const hangingServer = jest.fn(
      ({signal}: InternalAxiosRequestConfig) =>
        new Promise<never>((_resolve, reject) =>
          signal!.addEventListener!('abort', () => reject(new AxiosError('canceled'))),
        ),
    );
    axios.defaults.adapter = hangingServer;
    // The catch is attached before the clock moves, so the rejection at 20,000 ms doesn't go
    // unhandled.
    const failure = new AuthorizedHttpClient().get('/x').catch(error => error);
    await jest.advanceTimersByTimeAsync(25_000);
    expect(await failure).toMatchObject({name: 'TimeoutError', message: 'HTTP timeout after 20000ms.'});
    expect(hangingServer).toHaveBeenCalledTimes(requests);
  });
});

// A read that a change has overtaken is normally repeated, but not after a timeout: 1 request. The
// harmless write is sent again at 20,000 ms with only the time that is left, so both are over by
// 25,000 ms.
test.each<[string, () => Promise<unknown>, requests: number]>([
  ['a question that a change overtakes', () => new AuthorizedHttpClient().get('/x'), 1],
  ['a harmless change', () => new AuthorizedHttpClient('harmless').post('/x'), 2],
])('on a dead back end nobody waits for long: %s', async (_, call, requests) => {
  jest.useFakeTimers();
  const deadServer = jest.fn(
    ({signal}: InternalAxiosRequestConfig) =>
      new Promise<never>((_resolve, reject) =>
        signal!.addEventListener!('abort', () => reject(new AxiosError('canceled'))),
      ),
  );
  axios.defaults.adapter = deadServer;
  const outcome = jest.fn();
  void outcomeOf(call()).then(outcome);
  // The read has to be under way first: it notes the number of changes at its start, and an
  // earlier change wouldn't overtake it.
  await jest.advanceTimersByTimeAsync(1000);
  noteChange();
  await jest.advanceTimersByTimeAsync(24_000);
  expect(outcome).toHaveBeenCalledWith('TimeoutError');
  expect(deadServer).toHaveBeenCalledTimes(requests);
  jest.useRealTimers();
});

describe("the user's token", () => {
  test('goes out with the extra headers of the call', async () => {
    answerWith(200);
    await new AuthorizedHttpClient('quiet').post('/pay', {}, {'idempotency-key': 'k1', Accept: 'text/plain'});
    expect(sent[0]!.headers).toMatchObject({
      Authorization: 'Bearer token',
      'idempotency-key': 'k1',
      Accept: 'text/plain',
    });
  });

  test('never leaves for another host', async () => {
    answerWith(200);
    await new AuthorizedHttpClient().get('https://elsewhere.example/x');
    // With `allowAbsoluteUrls` off, the address is appended to the base URL like a path.
    expect(axios.getUri(sent[0])).toMatch(/\/bff\/v1\/tavr\/https:/);
  });

  // When no token is found the request goes out without one; a failed refresh stops it in the
  // interceptor, so `sent` stays empty.
  test.each([
    [AuthTokenErrorCodes.TOKEN_INVALID_OR_NOT_FOUND, 'done', 1],
    [AuthTokenErrorCodes.TOKEN_REFRESH_ERROR, 'InternalServerError', 0],
  ])('%s: %s', async (code, outcome, requests) => {
    jest.mocked(authTokenStore.getAccessToken).mockRejectedValue(code);
    answerWith(200);
    expect(await outcomeOf(new AuthorizedHttpClient().get('/x'))).toBe(outcome);
    expect(sent).toHaveLength(requests);
    expect(sent[0]?.headers.Authorization).toBeUndefined();
  });
});

test('the log tells what failed, without secrets; nothing of the token endpoint is logged', async () => {
  const lines: string[] = [];
  jest.spyOn(nativeFileLog, 'info').mockImplementation((_, text) => void lines.push(text));
  jest.spyOn(nativeFileLog, 'error').mockImplementation((_, text) => void lines.push(text));
  axios.defaults.adapter = async config => {
    throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
  };
  const body = {nric: 'S1234567D', otpInput: '8642', base64Image: 'aGVsbG8', mealName: 'Laksa'};
  await outcomeOf(new AuthorizedHttpClient('quiet').post('/meals', body));

  // One line for the request and one for its failure.
  expect(lines).toHaveLength(2);
  for (const line of lines) {
    expect(line).toContain('/meals');
    expect(line).toContain('Laksa');
    expect(line).not.toMatch(/S1234567D|8642|aGVsbG8|token/);
  }
  answerWith(400, {code: 'FULL-PLATE', message: 'No more Laksa'});
  await outcomeOf(new AuthorizedHttpClient().get('/food/logs'));
  // The answer of this path is masked in the log, so its message is gone, but the interceptor
  // writes status and code beside it.
  expect(lines.at(-1)).toMatch(/400.*FULL-PLATE/);
  expect(lines.at(-1)).not.toContain('Laksa');

  const count = lines.length;
  // The adapter still answers 400, which `outcomeOf` absorbs; what counts is that the overridden
  // `log` writes nothing.
  await outcomeOf(new TokenHttpClient('quiet').post('/token', formEncode({otp_value: '8642'})));
  expect(lines).toHaveLength(count);
});

test('a form begins with "&" and encodes its values', () => {
  expect(formEncode({client_id: 'tavr', code: 'a/b c'})).toBe('&client_id=tavr&code=a%2Fb%20c');
  expect(formEncode({})).toBe('');
});
