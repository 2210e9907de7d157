// The only way to the login's tokens. Everything lives in the phone's secure store, which renews the
// access token by itself; nothing is cached here. Failures are plain texts that callers compare.
import {AppConfig} from '../core/appConfig';
import {TavrLibSecurity} from '../native/secureStore';
import {claimsOf} from '../native/tokenKeeper';
import {AuthTokenErrorCodes} from './errorCodes';

async function read(operation: () => Promise<string>, failure: string): Promise<string> {
  try {
    await authTokenStore.initialiseSecurityLibrary();
    return await operation();
  } catch {
    throw failure;
  }
}

async function write(operation: () => Promise<void>): Promise<void> {
  await authTokenStore.initialiseSecurityLibrary();
  return operation();
}

export const authTokenStore = {
  saveAccessToken: (token: string) => write(() => TavrLibSecurity.setAccessToken(token)),
  saveRefreshToken: (token: string) => write(() => TavrLibSecurity.setRefreshToken(token)),

  /** Rejects with one of `AuthTokenErrorCodes`. */
  async getAccessToken(): Promise<string> {
    try {
      await authTokenStore.initialiseSecurityLibrary();
      return await TavrLibSecurity.retrieveAccessToken();
    } catch (error) {
      const isRefreshFailure =
        error instanceof Error && error.message === AuthTokenErrorCodes.TOKEN_REFRESH_ERROR;
      throw isRefreshFailure
        ? AuthTokenErrorCodes.TOKEN_REFRESH_ERROR
        : AuthTokenErrorCodes.TOKEN_INVALID_OR_NOT_FOUND;
    }
  },

  /** Under which fitness apps and partners know the user. */
  async getUserId(): Promise<string> {
    const {user_id: id} = claimsOf(await authTokenStore.getAccessToken());
    if (!id) throw new Error('The token names no user');
    return String(id);
  },

  retrieveRefreshToken: () => read(TavrLibSecurity.retrieveRefreshToken, 'Unable to retrieve refresh token.'),
  clearTokens: () => write(TavrLibSecurity.clearAll),
  initialiseSecurityLibrary: () => TavrLibSecurity.initialise(`${AppConfig.tokenApiBaseUrl}/token`),
  get: (key: string) => read(() => TavrLibSecurity.get(key), `Unable to retrieve ${key}`),
  set: (key: string, value: string) => write(() => TavrLibSecurity.set(key, value)),
};
