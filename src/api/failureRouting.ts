// Where a failed request leads the user, alike for every request function: maintenance and an ended
// login have pages of their own. Everything else is left to the caller.
import {KTLRNLogger} from '../core/logger';
import {NavigationService} from '../core/navigationService';
import {Navigation, type RouteName} from '../core/routeNames';
import {uncoverScreens} from '../ui/overlays/uncoverScreens';
import {authTokenStore} from './authTokenStore';
import {ApiError, AuthenticationError, SystemMaintenanceError} from './errors';
import {endLoginHere, isLoggingOut, logout} from './logout';
import {numberOfLogin} from './personalData';

export type Navigate = (route: RouteName) => void;

/**
 * Call it as the request starts. The operation that it gives takes the request's failure; true means
 * that the failure has led to its page, so that nothing is left for the caller to do.
 */
export function watchForPages(navigate: Navigate = NavigationService.navigate) {
  const login = numberOfLogin();

  return async function leadsToItsPage(failure: unknown): Promise<boolean> {
    if (failure instanceof SystemMaintenanceError) {
      openPage(navigate, Navigation.MaintenanceScreen);
      return true;
    }
    if (failure instanceof AuthenticationError) {
      // Of a login that has ended since, this is old news: the user may already be logging in again.
      // While the user logs out, it is no news either.
      if (login === numberOfLogin() && !isLoggingOut()) await leaveLogin(navigate);
      return true;
    }
    // Faults of a caller's own handlers end here too; nobody else would hear of them.
    const isUnexpected = failure instanceof Error && !(failure instanceof ApiError);
    if (isUnexpected) KTLRNLogger.error('Brisko', {message: 'A request failed unexpectedly', failure});
    return false;
  };
}

function openPage(navigate: Navigate, route: RouteName): void {
  uncoverScreens();
  navigate(route);
}

let leaving: Promise<void> | undefined;

/** Requests that find the login ended side by side share one way out. */
function leaveLogin(navigate: Navigate): Promise<void> {
  leaving ??= leave().then(page => {
    leaving = undefined;
    openPage(navigate, page);
  });
  return leaving;
}

async function leave(): Promise<RouteName> {
  try {
    await authTokenStore.getAccessToken();
    // Without a network the login stays on the phone, but the back end has ended it all the same.
    if (!(await logout())) await endLoginHere();
    return Navigation.LoggedOut;
  } catch {
    await endLoginHere();
    return Navigation.Login;
  }
}
