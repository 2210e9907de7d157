// Keeps the login's two tokens in a vault and renews the access token by itself. Refresh tokens work
// once, so there is one renewal at a time and whoever waits shares its outcome.

export interface Vault {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}

export interface SecureStore {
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
  clearAll(): Promise<void>;
  get(key: string): Promise<string>;
  set(key: string, value: string): Promise<void>;
}

const ACCESS = 'accessToken';
const REFRESH = 'refreshToken';
const OTHER_KEYS = 'otherKeys';

const REFRESH_FAILED = 'token_refresh_error';
const NO_LOGIN = 'no_login';

// Renewed a little early, so that the token is still good when the request arrives.
const MARGIN_MS = 30_000;
const ANSWER_WITHIN_MS = 15_000;
const TRY_LATER = new Set([408, 429]);

/** Missing when the token doesn't say; such a token counts as valid. */
function expiryOf(token: string): number | undefined {
  try {
    const payload = token.split('.')[1]!.replace(/-/g, '+').replace(/_/g, '/');
    const {exp} = JSON.parse(atob(payload)) as {exp?: number};
    return typeof exp === 'number' ? exp * 1000 : undefined;
  } catch {
    return undefined;
  }
}

export function createTokenKeeper(vault: Vault, now: () => number = Date.now): SecureStore {
  let endpoint = '';
  let renewal: Promise<string> | undefined;
  // Raised by every login and logout: the answer to an older renewal must not overwrite them.
  let login = 0;

  const isFresh = (token: string) => (expiryOf(token) ?? Infinity) > now() + MARGIN_MS;

  async function forgetTokens(): Promise<void> {
    await vault.remove(ACCESS);
    await vault.remove(REFRESH);
  }

  async function ask(refreshToken: string): Promise<Response> {
    const abort = new AbortController();
    const timer = setTimeout(() => abort.abort(), ANSWER_WITHIN_MS);
    try {
      return await fetch(endpoint, {
        method: 'POST',
        headers: {Accept: 'application/json', 'Content-Type': 'application/x-www-form-urlencoded'},
        body: `&client_id=tavr&grant_type=refresh_token&refresh_token=${encodeURIComponent(refreshToken)}`,
        signal: abort.signal,
      });
    } finally {
      clearTimeout(timer);
    }
  }

  async function renew(): Promise<string> {
    const startedBy = login;
    const refreshToken = await vault.get(REFRESH);
    if (!refreshToken) throw new Error(NO_LOGIN);

    let answer: Response;
    let tokens: {access_token?: string; refresh_token?: string} = {};
    try {
      answer = await ask(refreshToken);
      if (answer.ok) tokens = await answer.json();
    } catch {
      throw new Error(REFRESH_FAILED);
    }
    if (startedBy !== login) return currentToken();
    if (answer.ok && tokens.access_token) {
      await vault.set(ACCESS, tokens.access_token);
      if (tokens.refresh_token) await vault.set(REFRESH, tokens.refresh_token);
      return tokens.access_token;
    }
    const isRefused = answer.status >= 400 && answer.status < 500 && !TRY_LATER.has(answer.status);
    if (!isRefused) throw new Error(REFRESH_FAILED);
    await forgetTokens();
    throw new Error(NO_LOGIN);
  }

  async function currentToken(): Promise<string> {
    const token = await vault.get(ACCESS);
    if (!token) throw new Error(NO_LOGIN);
    return token;
  }

  const otherKeys = async () => JSON.parse((await vault.get(OTHER_KEYS)) ?? '[]') as string[];

  async function read(key: string): Promise<string> {
    const value = await vault.get(key);
    if (!value) throw new Error(`Nothing is stored under ${key}`);
    return value;
  }

  return {
    async initialise(tokenEndpoint) {
      endpoint = tokenEndpoint;
    },
    async setAccessToken(token) {
      login++;
      await vault.set(ACCESS, token);
    },
    async setRefreshToken(token) {
      login++;
      await vault.set(REFRESH, token);
    },
    async retrieveAccessToken() {
      const token = await currentToken();
      if (isFresh(token)) return token;
      renewal ??= renew().finally(() => (renewal = undefined));
      return renewal;
    },
    retrieveRefreshToken: () => read(REFRESH),
    async clearAll() {
      login++;
      await forgetTokens();
      for (const key of await otherKeys()) await vault.remove(key);
      await vault.remove(OTHER_KEYS);
    },
    get: read,
    async set(key, value) {
      await vault.set(OTHER_KEYS, JSON.stringify([...new Set([...(await otherKeys()), key])]));
      await vault.set(key, value);
    },
  };
}
