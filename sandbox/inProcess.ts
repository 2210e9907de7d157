// The sandbox without a server, for tests: an HTTP adapter that hands each call to the same handlers.
import axios, {AxiosError, AxiosHeaders, type AxiosAdapter, type AxiosResponse} from 'axios';
import {handle} from './router';
import type {World} from './world';

const bodyOf = (data: unknown, contentType: string): unknown => {
  if (typeof data !== 'string' || !data) return data || undefined;
  return contentType.includes('form-urlencoded')
    ? Object.fromEntries(new URLSearchParams(data))
    : JSON.parse(data);
};

const sandboxAdapter =
  (world: World): AxiosAdapter =>
  async config => {
    const headers = AxiosHeaders.from(config.headers);
    const address = new URL(axios.getUri(config), 'http://sandbox');
    const request = {
      method: (config.method ?? 'get').toUpperCase(),
      path: address.pathname.replace('/bff/v1/tavr', '').replace(/\/{2,}/g, '/'),
      query: Object.fromEntries(address.searchParams),
      headers: Object.fromEntries(
        Object.entries(headers.toJSON()).map(([name, value]) => [name.toLowerCase(), String(value)]),
      ),
      body: bodyOf(config.data, String(headers.get('Content-Type'))),
    };
    const {answer} = handle(world, request);
    if (answer === 'drop') throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
    if (answer === 'hang') {
      return new Promise((_, reject) => {
        config.signal?.addEventListener?.('abort', () =>
          reject(new AxiosError('canceled', 'ERR_CANCELED', config)),
        );
      });
    }
    // What the app receives went over a wire: it shares no records with the world.
    const data = answer.body === undefined ? '' : structuredClone(answer.body);
    return {data, status: answer.status, statusText: '', headers: {}, config} as AxiosResponse;
  };

/** From here on, every request of this test goes to its own world. */
export function useSandbox(world: World): void {
  axios.defaults.adapter = sandboxAdapter(world);
}
