// Keeps the login's two tokens in a vault and renews the access token by itself. Refresh tokens work
// once, so there is one renewal at a time and whoever waits shares its outcome.

export interface Vault {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}

export interface TokenKeeper {
  /** Tells where tokens are renewed. May be called any number of times. */
  initialise(tokenEndpoint: string): Promise<void>;
  setAccessToken(token: string): Promise<void>;
  setRefreshToken(token: string): Promise<void>;
  /**
   * Gives a valid token. Fails with "token_refresh_error" when the token endpoint can't answer just
   * now, and with another message when there is no login.
   */
  retrieveAccessToken(): Promise<string>;
  retrieveRefreshToken(): Promise<string>;
  /** Ends the login. Values under other keys belong to the phone and stay. */
  clearAll(): Promise<void>;
  get(key: string): Promise<string>;
  set(key: string, value: string): Promise<void>;
}

/** One record, so that the two tokens of a renewal are never kept by halves. */
interface Login {
  accessToken?: string;
  /** On this phone's clock, in milliseconds. */
  receivedAt?: number;
  refreshToken?: string;
}

type Renewal = Login | 'refused' | 'no answer';

/** The vault's key of the two tokens. */
export const LOGIN = 'login';

const REFRESH_FAILED = 'token_refresh_error';
const NO_LOGIN = 'no_login';

// Renewed a little early, so that the token is still good when the request arrives.
const MARGIN_MS = 30_000;
const ANSWER_WITHIN_MS = 15_000;
const TRY_LATER = new Set([408, 429]);

interface Claims {
  /** Seconds. */
  exp?: number;
  iat?: number;
  user_id?: string | number;
}

/** What a token says of itself; nothing when it can't be read. */
export function claimsOf(token: string): Claims {
  try {
    return JSON.parse(atob(token.split('.')[1]!.replace(/-/g, '+').replace(/_/g, '/')));
  } catch {
    return {};
  }
}

/**
 * Judged by how long the phone has had the token: its clock may be hours away from the back end's.
 * A token that doesn't say how long it lasts counts as valid.
 */
function isFresh({accessToken = '', receivedAt = 0}: Login, now: number): boolean {
  const {exp, iat} = claimsOf(accessToken);
  if (!exp) return true;
  const issuedAt = iat ? iat * 1000 : receivedAt;
  const age = now - receivedAt;
  return age >= 0 && age < exp * 1000 - issuedAt - MARGIN_MS;
}

function tokenOf({accessToken}: Login): string {
  if (!accessToken) throw new Error(NO_LOGIN);
  return accessToken;
}

async function askForTokens(endpoint: string, refreshToken: string, now: () => number): Promise<Renewal> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), ANSWER_WITHIN_MS);
  try {
    const answer = await fetch(endpoint, {
      method: 'POST',
      headers: {Accept: 'application/json', 'Content-Type': 'application/x-www-form-urlencoded'},
      body: `&client_id=tavr&grant_type=refresh_token&refresh_token=${encodeURIComponent(refreshToken)}`,
      signal: abort.signal,
    });
    if (answer.ok) {
      const {access_token, refresh_token = refreshToken} = await answer.json();
      return access_token
        ? {accessToken: access_token, receivedAt: now(), refreshToken: refresh_token}
        : 'no answer';
    }
    const isRefusal = answer.status >= 400 && answer.status < 500 && !TRY_LATER.has(answer.status);
    return isRefusal ? 'refused' : 'no answer';
  } catch {
    return 'no answer';
  } finally {
    clearTimeout(timer);
  }
}

export function createTokenKeeper(vault: Vault, now = () => Date.now()): TokenKeeper {
  let endpoint = '';
  let renewal: Promise<string> | undefined;
  let lastTurn: Promise<unknown> = Promise.resolve();

  /** Keychains promise no order, but every read must see what was written before it. */
  function inTurn<Result>(work: () => Promise<Result>): Promise<Result> {
    const turn = lastTurn.then(work, work);
    lastTurn = turn;
    return turn;
  }

  const readLogin = async () => JSON.parse((await vault.get(LOGIN)) ?? '{}') as Login;
  const writeLogin = (login: Login) => vault.set(LOGIN, JSON.stringify(login));

  async function renew(old: Login): Promise<string> {
    if (!old.refreshToken) throw new Error(NO_LOGIN);
    const renewed = await askForTokens(endpoint, old.refreshToken, now);
    return inTurn(async () => {
      const present = await readLogin();
      // After a logout or a new login meanwhile, the answer is about a login that is gone.
      const isSameLogin =
        present.accessToken === old.accessToken && present.refreshToken === old.refreshToken;
      if (!isSameLogin) return tokenOf(present);

      if (renewed === 'no answer') throw new Error(REFRESH_FAILED);
      if (renewed === 'refused') {
        await vault.remove(LOGIN);
        throw new Error(NO_LOGIN);
      }
      await writeLogin(renewed);
      return tokenOf(renewed);
    });
  }

  async function existing(value: Promise<string | null | undefined>): Promise<string> {
    const text = await value;
    if (!text) throw new Error('Nothing is stored under this key');
    return text;
  }

  return {
    async initialise(tokenEndpoint) {
      endpoint = tokenEndpoint;
    },
    setAccessToken: accessToken =>
      inTurn(async () => writeLogin({...(await readLogin()), accessToken, receivedAt: now()})),
    setRefreshToken: refreshToken => inTurn(async () => writeLogin({...(await readLogin()), refreshToken})),
    async retrieveAccessToken() {
      const login = await inTurn(readLogin);
      if (isFresh(login, now())) return tokenOf(login);
      renewal ??= renew(login).finally(() => (renewal = undefined));
      return renewal;
    },
    retrieveRefreshToken: () => existing(inTurn(async () => (await readLogin()).refreshToken)),
    clearAll: () => inTurn(() => vault.remove(LOGIN)),
    get: key => existing(inTurn(() => vault.get(key))),
    set: (key, value) => inTurn(() => vault.set(key, value)),
  };
}
