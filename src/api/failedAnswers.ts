// What an answer that is no success means to whoever has called, and what the log tells of a failure.
import {AxiosError, type AxiosResponse} from 'axios';
import {KTLAuthErrorCodes, type BusinessRejection} from './errorCodes';
import {
  AuthenticationError,
  GatewayTimeoutError,
  InternalServerError,
  SystemMaintenanceError,
} from './errors';

export type Answer = Pick<AxiosResponse<unknown>, 'status' | 'data'>;

export const somethingWentWrong = () => new Error('Something went wrong, try again');

const fieldOf = (body: unknown, name: string): unknown =>
  typeof body === 'object' && body !== null ? (body as Record<string, unknown>)[name] : undefined;

export const isEndedLogin = ({status, data}: Answer): boolean =>
  (status === 401 && fieldOf(data, 'code') === KTLAuthErrorCodes.USER_NOT_AUTHENTICATED) ||
  (status === 403 && fieldOf(data, 'code') === KTLAuthErrorCodes.USER_NOT_AUTHORISED);

/** What every method makes of an answer that is neither a success nor a refusal of its own. */
export function failureOf(answer: Answer): Error {
  if (answer.status === 503 && fieldOf(answer.data, 'maintenanceMode')) return new SystemMaintenanceError();
  if (answer.status === 502 || answer.status === 504) return new GatewayTimeoutError();
  if (answer.status >= 500) return new InternalServerError();
  return isEndedLogin(answer) ? new AuthenticationError() : somethingWentWrong();
}

export const refusalOf = ({data}: Answer) => ({error: data ?? ''}) as BusinessRejection;

/**
 * The gateway itself answers with data. A web page in its place comes from something on the way, such
 * as a proxy's notice; screens would take it for their data.
 */
export const isForeignPage = ({status, data, config}: AxiosResponse<unknown>): boolean =>
  status < 300 &&
  typeof data === 'string' &&
  /^\s*<(!doctype|html)/i.test(data) &&
  !/^https?:/i.test(config.url ?? '');

/** A record and not ready-made text, so that the log can mask it by field name. Without headers. */
export function describeFailure(failure: unknown): object {
  if (!(failure instanceof AxiosError)) return {message: 'Failed with error', failure};
  const {config, code, message} = failure;
  const {method, url, params, data} = config ?? {};
  return {message: 'Failed with error', failure: message, code, method, url, params, payload: parsed(data)};
}

function parsed(body: unknown): unknown {
  if (typeof body !== 'string') return body;
  try {
    return JSON.parse(body);
  } catch {
    return body;
  }
}
