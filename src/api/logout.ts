// Ends the login: first with the back end, then on this phone. The person's data goes last, when nothing can
// store any of it again.
import {KTLRNLogger} from '../core/logger';
import type {RouteName} from '../core/routeNames';
import {TavrBriskoNotificationHandler} from '../native/pushToken';
import {BannerNotification} from '../ui/overlays/banners';
import {whileLoading} from '../ui/overlays/FullScreenLoader';
import {uncoverScreens} from '../ui/overlays/uncoverScreens';
import {authTokenStore} from './authTokenStore';
import {NetworkError} from './errors';
import {formEncode, quietly, TokenHttpClient} from './httpClient';
import {forgetPerson} from './personalData';

/** The back end sends no pushes any more, but the user is still logged in. */
let lacksPushes = false;

/** After a log-out that lost its network half-way. Call it when that may be back. */
export async function restorePushes(): Promise<void> {
  if (!lacksPushes) return;
  await TavrBriskoNotificationHandler.registerNotificationToken();
  lacksPushes = false;
}

let underWay: Promise<boolean> | undefined;
export const isLoggingOut = (): boolean => !!underWay;

/** True when the user is logged out; false, with nothing ended, when the network is missing. Never fails. */
export function logout(): Promise<boolean> {
  underWay ??= endEverywhere().finally(() => {
    underWay = undefined;
  });
  return underWay;
}

async function endEverywhere(): Promise<boolean> {
  try {
    await quietly().delete('/notifications');
  } catch (error) {
    if (error instanceof NetworkError) return refuseWithoutNetwork(error);
  }
  await attempt(() => quietly().delete('/users/elevate-session'));

  try {
    const refresh_token = await authTokenStore.retrieveRefreshToken();
    await new TokenHttpClient('harmless').post('/logout', formEncode({client_id: 'tavr', refresh_token}));
  } catch (error) {
    if (error instanceof NetworkError) {
      lacksPushes = true;
      return refuseWithoutNetwork(error);
    }
  }
  await endLoginHere();
  return true;
}

/** For a login that the back end has ended already: what is left to do happens on this phone. Never fails. */
export async function endLoginHere(): Promise<void> {
  void attempt(TavrBriskoNotificationHandler.deregisterNotificationToken);
  await attempt(authTokenStore.clearTokens);
  await attempt(forgetPerson);
}

/** A step that fails must not keep the next ones from running. */
async function attempt(step: () => Promise<unknown>): Promise<void> {
  try {
    await step();
  } catch (error) {
    KTLRNLogger.error('Brisko', {message: 'A step of logging out failed', error});
  }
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
  if (!(await whileLoading(logout))) return;
  uncoverScreens();
  navigate(route);
}
