// The sandbox without a server, for tests: whatever the app sends goes to the same handlers.
import axios, {AxiosError, AxiosHeaders, type AxiosAdapter, type AxiosResponse} from 'axios';
import {parseBody, type Answer} from '../calls/http';
import {handle, UnhandledCall} from './router';
import type {World} from '../state/types';

interface SentRequest {
  method?: string;
  url: string;
  headers: Record<string, string>;
  body: unknown;
  signal?: {aborted?: boolean; addEventListener?: (...args: ['abort', () => void]) => void};
}

/**
 * Where requests go, also those of clients that an earlier test has left behind: the world that they were made for
 * doesn't know the login of today, and would end it.
 */
let current: World;
let isOnline = true;
/** What the phone says of its network: as the last call found it. */
export const isNetworkOn = (): boolean => isOnline;

class NoConnection extends Error {}
class Aborted extends Error {}

async function ask({method = 'GET', url, body, signal, ...sent}: SentRequest): Promise<Answer> {
  const address = new URL(url, 'http://sandbox');
  const headers = Object.fromEntries(
    Object.entries(sent.headers).map(([name, value]) => [name.toLowerCase(), value]),
  );
  const request = {
    method: method.toUpperCase(),
    path: address.pathname.replace('/bff/v1/tavr', '').replace(/\/{2,}/g, '/'),
    query: Object.fromEntries(address.searchParams),
    headers,
    body: typeof body === 'string' ? parseBody(body, headers['content-type']) : (body ?? undefined),
  };
  const {answer} = handle(current, request);
  isOnline = answer !== 'drop';
  if (answer === 'drop') throw new NoConnection('Network Error');
  if (answer !== 'hang') return answer;
  return new Promise((_, reject) =>
    signal?.addEventListener?.('abort', () => reject(new Aborted('canceled'))),
  );
}

/** The app handles every failed call, so a missing handler fails the test from outside the app. */
function failLoudly(error: unknown): void {
  if (error instanceof UnhandledCall) void Promise.reject(error);
}

// What the app receives went over a wire: it shares no records with the world.
const overTheWire = ({body}: Answer) =>
  body === undefined ? '' : typeof body === 'string' ? body : JSON.parse(JSON.stringify(body));

const adapter: AxiosAdapter = async config => {
  try {
    const answer = await ask({
      method: config.method,
      url: axios.getUri(config),
      headers: AxiosHeaders.from(config.headers).toJSON() as Record<string, string>,
      body: config.data,
      signal: config.signal as SentRequest['signal'],
    });
    const {status} = answer;
    return {data: overTheWire(answer), status, statusText: '', headers: {}, config} as AxiosResponse;
  } catch (error) {
    failLoudly(error);
    const code = error instanceof Aborted ? AxiosError.ERR_CANCELED : AxiosError.ERR_NETWORK;
    throw new AxiosError((error as Error).message, code, config);
  }
};

/** The secure store renews tokens by itself, without the app's clients. */
const fetchAnswer: typeof fetch = async (input, {method, headers, body, signal} = {}) => {
  const sent = {method, url: String(input), headers: headers as Record<string, string>, body, signal};
  const answer = await ask(sent as SentRequest).catch(error => {
    failLoudly(error);
    throw error;
  });
  const text = answer.body === undefined ? null : JSON.stringify(answer.body);
  return new Response(text, {status: answer.status});
};

/** From here on, every request of this test goes to its own world. */
export function useSandbox(world: World): void {
  current = world;
  axios.defaults.adapter = adapter;
  globalThis.fetch = fetchAnswer;
}
