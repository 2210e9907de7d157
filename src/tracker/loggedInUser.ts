import {getDefaultIfFails} from '../core/getDefaultIfFails';
import {authTokenStore} from '../api/authTokenStore';

function userOf(accessToken: string): string | undefined {
  const claims = accessToken.split('.')[1] ?? '';
  return JSON.parse(atob(claims.replace(/-/g, '+').replace(/_/g, '/'))).user_id;
}

/** The back end's id of whoever is logged in; undefined without a login. Never fails. */
export const readLoggedInUser = (): Promise<string | undefined> =>
  getDefaultIfFails(async () => userOf(await authTokenStore.getAccessToken()), undefined);
