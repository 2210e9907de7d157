// The three clients of the back end: plain, with the user's token, and for the token endpoint.
// A call resolves to an `ApiResult`, rejects with a `BusinessRejection`, or throws one of the error
// classes. Services make a new client for every call.
import axios, {
  AxiosError,
  type AxiosInstance,
  type AxiosResponse,
  type InternalAxiosRequestConfig,
} from 'axios';
import {AppConfig} from '../app/core/appConfig';
import {KTLRNLogger} from '../app/core/logger';
import {i18n} from '../i18n/i18n';
import {isInternetReachable} from '../native/reachability';
import {authTokenStore} from './authTokenStore';
import {AuthTokenErrorCodes, KTLAuthErrorCodes} from './errorCodes';
import {
  AuthenticationError,
  InternalServerError,
  NetworkError,
  SystemMaintenanceError,
  TimeoutError,
} from './errors';

/** `error` is there only when the body holds both members. */
export interface ApiResult<Data = unknown> {
  data: Data;
  error?: unknown;
}

export enum ContentType {
  JSON = 'application/json',
}

type Headers = Record<string, string>;
type RequestStep = (request: InternalAxiosRequestConfig) => Promise<void> | void;

const TIMEOUT_MS = 20_000;
const SOMETHING_WENT_WRONG = 'Something went wrong, try again';

/** Every answer is judged by the status mapping below, not by the HTTP layer. */
export const validateStatus = (status: number): boolean => status >= 200;

export const getApiClientConfig = (timeout: number) => ({
  baseURL: AppConfig.apiBaseUrl,
  headers: {
    Accept: ContentType.JSON,
    'Accept-Language': i18n.language,
    'Cache-Control': 'no-cache',
    'Content-Type': ContentType.JSON,
    Expires: '0',
    Pragma: 'no-cache',
    'X-Tavr-App-Version': AppConfig.appVersion,
  },
  validateStatus,
  timeout,
});

const getTokenClientConfig = (timeout: number) => ({
  baseURL: AppConfig.tokenApiBaseUrl,
  headers: {
    Accept: ContentType.JSON,
    'Accept-Language': i18n.language,
    'Content-Type': 'application/x-www-form-urlencoded',
    'X-Tavr-App-Version': AppConfig.appVersion,
  },
  validateStatus,
  timeout,
});

/** The gateway expects the leading "&". */
export const formEncode = (fields: Record<string, unknown>): string =>
  Object.entries(fields)
    .map(([name, value]) => `&${name}=${encodeURIComponent(String(value))}`)
    .join('');

interface Answer {
  status: number;
  data: unknown;
}
const fieldOf = (body: unknown, name: string): unknown =>
  typeof body === 'object' && body !== null ? (body as Record<string, unknown>)[name] : undefined;

const isEndedLogin = ({status, data}: Answer): boolean =>
  (status === 401 && fieldOf(data, 'code') === KTLAuthErrorCodes.USER_NOT_AUTHENTICATED) ||
  (status === 403 && fieldOf(data, 'code') === KTLAuthErrorCodes.USER_NOT_AUTHORISED);

/** What every method makes of an answer that is neither a success nor a refusal of its own. */
function failureOf(answer: Answer): Error {
  if (answer.status === 503 && fieldOf(answer.data, 'maintenanceMode')) return new SystemMaintenanceError();
  if (answer.status >= 500) return new InternalServerError();
  if (isEndedLogin(answer)) return new AuthenticationError();
  return new Error(SOMETHING_WENT_WRONG);
}

const refusalOf = ({data}: Answer) => ({error: data});

function parsed(body: unknown): unknown {
  if (typeof body !== 'string') return body;
  try {
    return JSON.parse(body);
  } catch {
    return body;
  }
}

/** A record and not ready-made text, so that the log can mask it by field name. */
const describeFailure = (failure: unknown) => {
  if (!(failure instanceof AxiosError)) return {message: 'Failed with error', failure};
  const {config, code, message} = failure;
  return {
    message: 'Failed with error',
    failure: message,
    code,
    method: config?.method,
    url: config?.url,
    params: config?.params,
    payload: parsed(config?.data),
  };
};

export class HttpClient {
  httpTimeout = TIMEOUT_MS;
  protected http: AxiosInstance;
  /** Run in this order before the request is sent. */
  private steps: RequestStep[] = [];

  constructor() {
    this.http = this.createInstance();
    this.http.interceptors.request.use(async request => {
      for (const step of this.steps) await step(request);
      return request;
    });
    this.logExchange();
  }

  get<Data>(path: string, params?: object, headers?: Headers): Promise<ApiResult<Data>> {
    return this.call(
      headers,
      options => this.http.get(path, {...options, params}),
      this.handleGetResponse<Data>,
    );
  }

  post<Data>(path: string, body?: unknown, headers?: Headers): Promise<ApiResult<Data>> {
    return this.call(headers, options => this.http.post(path, body, options), this.handlePostResponse<Data>);
  }

  put<Data>(path: string, body?: unknown, headers?: Headers): Promise<ApiResult<Data>> {
    return this.call(headers, options => this.http.put(path, body, options), this.handlePostResponse<Data>);
  }

  patch<Data>(path: string, body?: unknown, headers?: Headers): Promise<ApiResult<Data>> {
    return this.call(headers, options => this.http.patch(path, body, options), this.handlePostResponse<Data>);
  }

  /** Resolves to an empty record. Failures of its status mapping stay what they are, also without a network. */
  async delete(path: string, headers?: Headers): Promise<Record<string, never>> {
    const answer = await this.exchange(headers, options => this.http.delete(path, options));
    return this.handleDeleteResponse(answer);
  }

  protected createInstance(): AxiosInstance {
    return axios.create(getApiClientConfig(this.httpTimeout));
  }

  protected addStep(step: RequestStep): void {
    this.steps.push(step);
  }

  protected logExchange(): void {
    this.http.interceptors.response.use(
      answer => {
        const {method, url} = answer.config;
        KTLRNLogger.info('HttpClient Successfully', {method, url, response: answer.data});
        return answer;
      },
      failure => {
        KTLRNLogger.error('HttpClient', describeFailure(failure));
        throw failure;
      },
    );
  }

  protected logRequest({method, url, params, data}: InternalAxiosRequestConfig): void {
    KTLRNLogger.info('HttpClient', {method, url, params, payload: data});
  }

  addHeaders(headers?: Headers): void {
    if (headers) this.steps.unshift(request => void request.headers.set(headers));
  }

  /** The timer runs from the start of the call, so a slow token step counts against it. */
  setHttpTimeout(cancellation: AbortController): ReturnType<typeof setTimeout> {
    return setTimeout(() => cancellation.abort(), this.httpTimeout);
  }

  private async exchange(
    headers: Headers | undefined,
    send: (options: {signal: AbortSignal}) => Promise<AxiosResponse>,
  ): Promise<Answer> {
    this.addHeaders(headers);
    this.addStep(request => this.logRequest(request));
    const cancellation = new AbortController();
    const timer = this.setHttpTimeout(cancellation);
    try {
      return await send({signal: cancellation.signal});
    } catch (failure) {
      const isLate = cancellation.signal.aborted;
      const late = new TimeoutError(`HTTP timeout after ${this.httpTimeout}ms.`);
      return await this.handleRequestError(isLate ? late : failure);
    } finally {
      clearTimeout(timer);
    }
  }

  private async call<Data>(
    headers: Headers | undefined,
    send: (options: {signal: AbortSignal}) => Promise<AxiosResponse>,
    judge: (answer: Answer) => ApiResult<Data>,
  ): Promise<ApiResult<Data>> {
    const answer = await this.exchange(headers, send);
    try {
      return judge(answer);
    } catch (failure) {
      return await this.handleRequestError(failure);
    }
  }

  resolveSuccess = <Data>(body: unknown): ApiResult<Data> => {
    const isSplit = typeof body === 'object' && body !== null && 'data' in body && 'error' in body;
    return isSplit ? {data: body.data as Data, error: body.error} : {data: body as Data};
  };

  handleGetResponse = <Data>(answer: Answer): ApiResult<Data> => {
    if (answer.status === 200) return this.resolveSuccess(answer.data);
    throw answer.status === 400 ? refusalOf(answer) : failureOf(answer);
  };

  handlePostResponse = <Data>(answer: Answer): ApiResult<Data> => {
    const {status} = answer;
    if (status === 200 || status === 201 || status === 204) return this.resolveSuccess(answer.data);
    if (status >= 500 || isEndedLogin(answer)) throw failureOf(answer);
    if (status === 400 || status === 403) throw refusalOf(answer);
    throw status > 400 ? new InternalServerError() : failureOf(answer);
  };

  handleDeleteResponse = (answer: Answer): Record<string, never> => {
    if (answer.status === 200) return {};
    throw failureOf(answer);
  };

  /** Tells a missing network and a late answer apart from the failure itself. Always throws. */
  handleRequestError = async (failure: unknown): Promise<never> => {
    const message = failure instanceof Error ? failure.message : undefined;
    if (!(await isInternetReachable())) throw new NetworkError(message);
    if (failure instanceof AxiosError && failure.code === AxiosError.ECONNABORTED)
      throw new TimeoutError(message);
    throw failure;
  };
}

export class AuthorizedHttpClient extends HttpClient {
  constructor() {
    super();
    this.addStep(async request => {
      try {
        request.headers.set('Authorization', `Bearer ${await authTokenStore.getAccessToken()}`);
      } catch (code) {
        if (code === AuthTokenErrorCodes.TOKEN_REFRESH_ERROR) throw new InternalServerError();
        // Before login some calls go out without a token.
        KTLRNLogger.error('AuthorizedHttpClient', code);
      }
    });
  }
}

/** Writes nothing to the log: everything that it sends and receives is a credential. */
export class TokenHttpClient extends HttpClient {
  protected override createInstance(): AxiosInstance {
    return axios.create(getTokenClientConfig(this.httpTimeout));
  }
  protected override logExchange(): void {}
  protected override logRequest(): void {}
}
