// What every request function does alike when a call fails: maintenance and an ended login lead to
// their pages; everything else is told apart for the caller.
import {KTLRNLogger} from '../app/core/logger';
import {Navigation, type RouteName} from '../app/core/routeNames';
import {FullScreenHolder} from '../ui/FullScreenHolder';
import {FullScreenLoader} from '../ui/FullScreenLoader';
import {authTokenStore} from './authTokenStore';
import {AuthenticationError, SystemMaintenanceError} from './errors';
import {userService} from './userService';

export type Navigate = (route: RouteName) => void;

/** An overlay that a caller raised would cover the page for good. */
function openPage(navigate: Navigate, route: RouteName): void {
  FullScreenLoader.hide();
  FullScreenHolder.hide();
  navigate(route);
}

/** True when the failure has led to a page of its own, so that nothing is left for the caller to do. */
export async function leadsToItsPage(failure: unknown, navigate: Navigate): Promise<boolean> {
  if (failure instanceof SystemMaintenanceError) {
    openPage(navigate, Navigation.MaintenanceScreen);
    return true;
  }
  if (failure instanceof AuthenticationError) {
    const page = await endLogin();
    if (page) openPage(navigate, page);
    return true;
  }
  return false;
}

let ending: Promise<RouteName | null> | undefined;
let isLoggedOutPageShown = false;

/** Requests that find the ended login side by side share one procedure and its outcome. */
function endLogin(): Promise<RouteName | null> {
  ending ??= endLoginOnce().finally(() => (ending = undefined));
  return ending;
}

async function endLoginOnce(): Promise<RouteName | null> {
  try {
    await authTokenStore.getAccessToken();
    isLoggedOutPageShown = false;
    await userService.logout();
    isLoggedOutPageShown = true;
    return Navigation.LoggedOut;
  } catch (error) {
    // A latecomer finds the tokens gone because another request has just ended the login.
    if (isLoggedOutPageShown) return null;
    KTLRNLogger.info('Brisko', {message: 'An ended login without a token', error});
    return Navigation.Login;
  }
}
