import {useEffect, useEffectEvent} from 'react';
import {KTLRNLogger} from '../../core/logger';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import {BFFErrorCodes} from '../../api/errorCodes';
import {DeviceEvents} from '../../native/deviceEvents';
import {BannerNotification} from '../../ui/overlays/banners';
import {couldNotConnect, type ConnectionError} from '../apps/connectionError';
import {useRegisterSource} from '../../tracker/useRegisterSource';
import type {OAuthApp} from './oauthApps';
import {isGoodReturn, parseOAuthReturn, refusalToShow, registrationOf} from './oauthReturn';

interface OAuthConnectionOptions {
  /** Asked for each such link. */
  mayTake?: () => boolean | Promise<boolean>;
  /** The link that has started the app, once it may be acted on. */
  launchLink?: string;
  /** Closes the page of a login that is over: it has nothing more to offer. */
  leaveLogin?: () => void;
}

/** Waits for the link that ends a login at the app, and makes the app the user's source of steps. */
export function useOAuthConnection(
  app: OAuthApp,
  {mayTake = () => true, launchLink, leaveLogin = () => {}}: OAuthConnectionOptions,
): void {
  const goOn: typeof NavigationService.navigate = (route, params) => {
    leaveLogin();
    NavigationService.navigate(route, params);
  };
  const showError = (error: ConnectionError) => goOn(Navigation.FitnessAppsSelection, {error});

  const register = useRegisterSource({
    showsLoader: true,
    onRegistered: () =>
      app.name === 'Huawei'
        ? goOn(Navigation.HuaweiHealthPrivacyCheckScreen)
        : goOn(Navigation.ConnectedFitnessAppSuccess, {app: app.displayName}),
    onRefused(refusal) {
      const isKnown = refusal?.code === BFFErrorCodes.TRACKER_ALREADY_IN_USE && app.revokeAuthorization;
      if (!isKnown) KTLRNLogger.error(`Connect ${app.name} Register Tracker error: `, refusal);
      if (refusal) void app.revokeAuthorization?.().catch(() => undefined);
      const error = refusalToShow(refusal, app);
      if (error) return showError(error);
      leaveLogin();
      BannerNotification.genericError();
    },
    onFailed: leaveLogin,
  });

  const receive = useEffectEvent(async (message: string) => {
    const result = parseOAuthReturn(message, app);
    if (!result || !(await mayTake())) return;
    // The rest of the link names the user's account.
    KTLRNLogger.info('Opening Deep Link', `tavr://${app.returnPath}`);
    if (isGoodReturn(result, app)) return void register(registrationOf(result, app));
    const {errorTitle: title, errorDescription: description} = result;
    showError(
      title || description
        ? {title, description}
        : couldNotConnect(app.displayName, 'PairFitnessApps-NudgeCard-CouldNotConnect-Desc-NoAccessAllData'),
    );
  });
  useEffect(() => {
    const subscription = DeviceEvents.addListener('deep_link', message => void receive(message));
    return () => subscription.remove();
  }, []);
  useEffect(() => {
    if (launchLink) void receive(launchLink);
  }, [launchLink]);
}
