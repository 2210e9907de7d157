// Ends the login: first the user's traces on this phone and the push registration, then the tokens.
import {KTLRNLogger} from '../core/logger';
import type {RouteName} from '../core/routeNames';
import {AsyncStorageUtils, StorageKeyMap, StorageKeys} from '../core/storage';
import {TavrBriskoNotificationHandler} from '../native/pushToken';
import {BannerNotification} from '../ui/overlays/banners';
import {FullScreenLoader} from '../ui/overlays/FullScreenLoader';
import {authTokenStore} from './authTokenStore';
import {NetworkError} from './errors';
import {AuthorizedHttpClient, formEncode, TokenHttpClient} from './httpClient';

/** True when the user is logged out; false, with nothing ended, when the network is missing. Never fails. */
export async function logout(): Promise<boolean> {
  try {
    await new AuthorizedHttpClient().delete('/notifications');
  } catch (error) {
    if (error instanceof NetworkError) return refuseWithoutNetwork(error);
  }
  void attempt(TavrBriskoNotificationHandler.deregisterNotificationToken);
  await attempt(removeUserData);
  await attempt(() => new AuthorizedHttpClient().delete('/users/elevate-session'));

  try {
    const refresh_token = await authTokenStore.retrieveRefreshToken();
    await new TokenHttpClient().post('/logout', formEncode({client_id: 'tavr', refresh_token}));
  } catch (error) {
    if (error instanceof NetworkError) return refuseWithoutNetwork(error);
  }
  await attempt(authTokenStore.clearTokens);
  return true;
}

/** A step that fails must not keep the next ones from running. */
async function attempt(step: () => Promise<unknown>): Promise<void> {
  try {
    await step();
  } catch (error) {
    KTLRNLogger.error('Brisko', {message: 'A step of logging out failed', error});
  }
}

async function removeUserData(): Promise<void> {
  const consentFlags = await AsyncStorageUtils.allKeys(StorageKeys.USER_CONSENT_POP_UP_SHOWN);
  await AsyncStorageUtils.removeKeys([...new Set([...StorageKeyMap.UserKeys, ...consentFlags])]);
}

function refuseWithoutNetwork(error: NetworkError): false {
  BannerNotification.networkError();
  KTLRNLogger.error('Brisko', {message: 'Logout error', error});
  return false;
}

/** Opens the route once the user is logged out; without a network nothing moves. */
export async function logoutAndRedirect(
  navigate: (route: RouteName) => void,
  route: RouteName,
): Promise<void> {
  FullScreenLoader.show();
  const isLoggedOut = await logout();
  FullScreenLoader.hide();
  if (isLoggedOut) navigate(route);
}
