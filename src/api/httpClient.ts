// The three clients of the back end: plain, with the user's token, and for the token endpoint.
// A call resolves to an `ApiResult`, rejects with a `BusinessRejection`, or throws one of the error
// classes. Services make a new client for every call.
import axios, {
  AxiosError,
  type AxiosInstance,
  type AxiosResponse,
  type CreateAxiosDefaults,
  type InternalAxiosRequestConfig,
} from 'axios';
import {AppConfig} from '../core/appConfig';
import {getDefaultIfFails} from '../core/getDefaultIfFails';
import {KTLRNLogger} from '../core/logger';
import {languageOfAnswers} from '../i18n/applyLanguage';
import {i18n} from '../i18n/i18n';
import {isInternetReachable} from '../native/reachability';
import {authTokenStore} from './authTokenStore';
import {numberOfChanges, whileChanging, type SecondCopy} from './changes';
import {AuthTokenErrorCodes} from './errorCodes';
import {AuthenticationError, InternalServerError, isUnanswered, NetworkError, TimeoutError} from './errors';
import {
  describeFailure,
  failureOf,
  isEndedLogin,
  isForeignPage,
  refusalOf,
  somethingWentWrong,
  type Answer,
} from './failedAnswers';
import {timeLeft, TIMEOUT_MS} from './patience';
import {numberOfLogin} from './personalData';

/** `error` is there only when the body holds both members. */
export interface ApiResult<Data = unknown> {
  data: Data;
  error?: unknown;
}

export enum ContentType {
  JSON = 'application/json',
}

type Headers = Record<string, string>;
type Send = (options: {signal: AbortSignal}) => Promise<AxiosResponse<unknown>>;

/** Every answer is judged by the client's own status mapping, not by the HTTP layer. */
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

/** Without a word on second copies it can only `get`. */
export class HttpClient<Copy extends SecondCopy | undefined = undefined> {
  httpTimeout = TIMEOUT_MS;
  private readonly http: AxiosInstance;
  private readonly extraHeaders: Headers = {};
  readonly secondCopy: Copy;

  constructor(secondCopy?: Copy, config: CreateAxiosDefaults = getApiClientConfig(TIMEOUT_MS)) {
    this.secondCopy = secondCopy as Copy;
    this.http = axios.create(config);
    this.http.interceptors.request.use(async request => {
      request.headers.set('Accept-Language', await languageOfAnswers());
      request.headers.set(this.extraHeaders);
      await this.authorize(request);
      const {method, url, params, data} = request;
      this.log('info', 'HttpClient', {method, url, params, payload: data});
      return request;
    });
    this.http.interceptors.response.use(
      answer => {
        const {method, url} = answer.config;
        const {status, data} = answer;
        // Of some calls the log masks the whole answer: why one was refused stays readable.
        const refusal = status >= 400 && {code: (data as {code?: unknown} | null)?.code};
        this.log('info', 'HttpClient Successfully', {method, url, status, ...refusal, response: data});
        return answer;
      },
      failure => {
        this.log('error', 'HttpClient', describeFailure(failure));
        throw failure;
      },
    );
  }

  get<Data>(path: string, params?: object, headers?: Headers): Promise<ApiResult<Data>> {
    return this.call(o => this.http.get(path, {...o, params}), headers, this.handleGetResponse<Data>);
  }

  post<Data>(
    this: ClientThatSaysWhatASecondCopyDoes,
    path: string,
    body?: unknown,
    headers?: Headers,
  ): Promise<ApiResult<Data>> {
    return this.change(o => this.http.post(path, body, o), headers, this.handlePostResponse<Data>);
  }

  put<Data>(
    this: ClientThatSaysWhatASecondCopyDoes,
    path: string,
    body?: unknown,
    headers?: Headers,
  ): Promise<ApiResult<Data>> {
    return this.change(o => this.http.put(path, body, o), headers, this.handlePostResponse<Data>);
  }

  patch<Data>(
    this: ClientThatSaysWhatASecondCopyDoes,
    path: string,
    body?: unknown,
    headers?: Headers,
  ): Promise<ApiResult<Data>> {
    return this.change(o => this.http.patch(path, body, o), headers, this.handlePostResponse<Data>);
  }

  /** Resolves to an empty record. What the status says is final here, also without a network. */
  async delete(
    this: ClientThatSaysWhatASecondCopyDoes,
    path: string,
    headers?: Headers,
  ): Promise<Record<string, never>> {
    return this.settle(async () =>
      this.handleDeleteResponse(await this.exchange(o => this.http.delete(path, o), headers)),
    );
  }

  private change<Data>(
    send: Send,
    headers: Headers | undefined,
    judge: (answer: Answer) => ApiResult<Data>,
  ): Promise<ApiResult<Data>> {
    return this.settle(() => this.call(send, headers, judge));
  }

  /** What is harmless is sent once more when no answer comes: the user hears what is true. */
  private async settle<Result>(send: () => Promise<Result>): Promise<Result> {
    if (this.secondCopy === 'quiet') return send();
    return whileChanging(async () => {
      const startedAt = Date.now();
      try {
        return await send();
      } catch (failure) {
        if (this.secondCopy !== 'harmless' || !isUnanswered(failure)) throw failure;
        // It would carry the token of whoever has logged in meanwhile.
        this.checkOwner();
        this.httpTimeout = timeLeft(startedAt);
        return send();
      }
    });
  }

  private async call<Data>(
    send: Send,
    headers: Headers | undefined,
    judge: (answer: Answer) => ApiResult<Data>,
  ): Promise<ApiResult<Data>> {
    const answer = await this.exchange(send, headers);
    try {
      return judge(answer);
    } catch (failure) {
      return this.handleRequestError(failure);
    }
  }

  private async exchange(send: Send, headers?: Headers): Promise<Answer> {
    this.addHeaders(headers);
    const cancellation = new AbortController();
    const timer = this.setHttpTimeout(cancellation);
    try {
      const answer = await send({signal: cancellation.signal});
      this.checkOwner();
      if (isForeignPage(answer)) throw somethingWentWrong();
      return answer;
    } catch (failure) {
      // On phones an aborted signal carries no reason, so the message is made here.
      const late = new TimeoutError(`HTTP timeout after ${this.httpTimeout}ms.`);
      return await this.handleRequestError(cancellation.signal.aborted ? late : failure);
    } finally {
      clearTimeout(timer);
    }
  }

  /** The timer runs from the start of the call, so a slow token step counts against it. */
  setHttpTimeout(cancellation: AbortController): ReturnType<typeof setTimeout> {
    return setTimeout(() => cancellation.abort(), this.httpTimeout);
  }

  /** They win over the defaults. */
  addHeaders(headers?: Headers): void {
    Object.assign(this.extraHeaders, headers);
  }

  resolveSuccess = <Data>(body: unknown): ApiResult<Data> => {
    const isSplit = typeof body === 'object' && body !== null && 'data' in body && 'error' in body;
    return isSplit ? {data: body.data as Data, error: body.error} : {data: body as Data};
  };

  handlePostResponse = <Data>(answer: Answer): ApiResult<Data> => {
    const {status} = answer;
    if (status === 200 || status === 201 || status === 204) return this.resolveSuccess(answer.data);
    if (status >= 500 || isEndedLogin(answer)) throw failureOf(answer);
    if (status === 400 || status === 403) throw refusalOf(answer);
    throw status > 400 ? new InternalServerError() : somethingWentWrong();
  };

  handleGetResponse = <Data>(answer: Answer): ApiResult<Data> => {
    if (answer.status === 200) return this.resolveSuccess(answer.data);
    throw answer.status === 400 ? refusalOf(answer) : failureOf(answer);
  };

  handleDeleteResponse = (answer: Answer): Record<string, never> => {
    if (answer.status === 200) return {};
    throw failureOf(answer);
  };

  /** Tells a missing network and a late answer apart from the failure itself. Always throws. */
  async handleRequestError(failure: unknown): Promise<never> {
    const message = failure instanceof Error ? failure.message : undefined;
    // "Unknown" counts as unreachable.
    if (!(await getDefaultIfFails(isInternetReachable, undefined))) throw new NetworkError(message);
    const isLate = failure instanceof AxiosError && failure.code === AxiosError.ECONNABORTED;
    throw isLate ? new TimeoutError(message) : failure;
  }

  /** The last step before the request is logged and sent. */
  protected async authorize(_request: InternalAxiosRequestConfig): Promise<void> {}

  /** Throws when nobody is left who may see the answer. */
  protected checkOwner(): void {}

  protected log(level: 'info' | 'error', tag: string, record: object): void {
    KTLRNLogger[level](tag, record);
  }
}

/** Named for the error that whoever forgets the word reads in the editor. */
type ClientThatSaysWhatASecondCopyDoes = HttpClient<SecondCopy>;

/** Whoever changes something without a pause may get an answer that is one change old. */
const MOST_REPEATS = 2;

export class AuthorizedHttpClient<Copy extends SecondCopy | undefined = undefined> extends HttpClient<Copy> {
  private readonly login = numberOfLogin();

  constructor(secondCopy?: Copy) {
    // A path that turns out to be a whole address must not carry the user's token there.
    super(secondCopy, {...getApiClientConfig(TIMEOUT_MS), allowAbsoluteUrls: false});
  }

  /** What was asked for before a change is asked for again, so that nobody ever sees the older answer. */
  override async get<Data>(path: string, params?: object, headers?: Headers): Promise<ApiResult<Data>> {
    for (let repeats = 0; ; repeats++) {
      const asked = numberOfChanges();
      const isOutdated = () =>
        asked !== numberOfChanges() && repeats < MOST_REPEATS && this.login === numberOfLogin();
      try {
        const answer = await super.get<Data>(path, params, headers);
        if (!isOutdated()) return answer;
      } catch (failure) {
        // Nobody waits for as long again.
        if (failure instanceof TimeoutError || !isOutdated()) throw failure;
      }
    }
  }

  /** For what is answered only once, such as a question whose token serves once. Nothing sends it again by itself. */
  getOnce<Data>(path: string, params?: object): Promise<ApiResult<Data>> {
    return super.get<Data>(path, params);
  }

  protected override async authorize(request: InternalAxiosRequestConfig): Promise<void> {
    try {
      request.headers.set('Authorization', `Bearer ${await authTokenStore.getAccessToken()}`);
    } catch (code) {
      if (code === AuthTokenErrorCodes.TOKEN_REFRESH_ERROR) throw new InternalServerError();
      // Before login some calls go out without a token.
      KTLRNLogger.error('AuthorizedHttpClient', code);
    }
  }

  /** Whatever the caller does with an answer, such as storing it, would reach the next person. */
  protected override checkOwner(): void {
    if (this.login !== numberOfLogin()) throw new AuthenticationError('The login has ended meanwhile');
  }
}

// What nearly every service needs. A new client for every call.

/** Reads. */
export const client = () => new AuthorizedHttpClient();
export const harmlessly = () => new AuthorizedHttpClient('harmless');
export const quietly = () => new AuthorizedHttpClient('quiet');

export class TokenHttpClient<Copy extends SecondCopy | undefined = undefined> extends HttpClient<Copy> {
  constructor(secondCopy?: Copy) {
    super(secondCopy, getTokenClientConfig(TIMEOUT_MS));
  }

  /** Everything that it sends and receives is a credential. */
  protected override log(): void {}
}
