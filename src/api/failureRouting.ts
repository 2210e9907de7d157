// Where a failed request leads the user, alike for every request function: maintenance and an ended
// login have pages of their own. Everything else is left to the caller.
import {KTLRNLogger} from '../core/logger';
import {NavigationService} from '../core/navigationService';
import {Navigation, type RouteName} from '../core/routeNames';
import {FullScreenHolder} from '../ui/overlays/FullScreenHolder';
import {FullScreenLoader} from '../ui/overlays/FullScreenLoader';
import {authTokenStore} from './authTokenStore';
import {ApiError, AuthenticationError, SystemMaintenanceError} from './errors';
import {logout} from './logout';

export type Navigate = (route: RouteName) => void;

/**
 * Call it as the request starts. The operation that it gives takes the request's failure; true means
 * that the failure has led to its page, so that nothing is left for the caller to do.
 */
export function watchForPages(navigate: Navigate = NavigationService.navigate) {
  const endedBefore = endedLogins;

  return async function leadsToItsPage(failure: unknown): Promise<boolean> {
    if (failure instanceof SystemMaintenanceError) {
      openPage(navigate, Navigation.MaintenanceScreen);
      return true;
    }
    if (failure instanceof AuthenticationError) {
      // Of a login that has ended since, this is old news: the user may already be logging in again.
      if (endedLogins === endedBefore) await leaveLogin(navigate);
      return true;
    }
    // Faults of a caller's own handlers end here too; nobody else would hear of them.
    const isUnexpected = failure instanceof Error && !(failure instanceof ApiError);
    if (isUnexpected) KTLRNLogger.error('Brisko', {message: 'A request failed unexpectedly', failure});
    return false;
  };
}

/** An overlay that a caller raised would cover the page for good. */
function openPage(navigate: Navigate, route: RouteName): void {
  FullScreenLoader.hide();
  FullScreenHolder.hide();
  navigate(route);
}

let endedLogins = 0;
let leaving: Promise<void> | undefined;

/** Requests that find the login ended side by side share one way out. */
function leaveLogin(navigate: Navigate): Promise<void> {
  leaving ??= endLogin().then(page => {
    endedLogins++;
    leaving = undefined;
    openPage(navigate, page);
  });
  return leaving;
}

async function endLogin(): Promise<RouteName> {
  try {
    await authTokenStore.getAccessToken();
    await logout();
    return Navigation.LoggedOut;
  } catch {
    return Navigation.Login;
  }
}
