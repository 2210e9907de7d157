/*
 * Turns the deep link that ends a Singpass login into the next step of the app. The hook listens
 * as long as its screen is mounted, reads the link and passes the credentials on as route
 * parameters of the review screen. It also builds the address at which the login starts, but
 * opening that is left to the screen.
 */
import {useEffect} from 'react';
import {AppConfig} from '../../core/appConfig';
import {Deeplink, parseDeepLinkStringGivenValidPath} from '../../core/linkMessages';
import {KTLRNLogger} from '../../core/logger';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import type {SingpassUserFlow} from '../../core/sharedTypes';
import {useNewest} from '../../core/useNewest';
import {DeviceEvents} from '../../native/deviceEvents';
import {inAppBrowser} from '../../native/inAppBrowser';
import {platformUtils} from '../../native/platform';

export interface SingpassCallbackResult {
  success: boolean;
  /** Credentials of one Singpass login: they go to the back end and nowhere else. */
  authToken: string;
  state: string;
  errorTitle: string;
  errorDescription: string;
}

/**
 * Gives null for a message that is no return from Singpass, and a result with success false for a
 * failed login. Only the exact text "true" counts as success, and missing parameters become empty
 * strings.
 */
export function parseSingpassReturn(message: string): SingpassCallbackResult | null {
  const link =
    parseDeepLinkStringGivenValidPath(message, Deeplink.SingpassOAuthCallback) ??
    parseDeepLinkStringGivenValidPath(message, Deeplink.PersonalInfoOAuthCallback);
  if (!link) return null;
  const value = (name: string) => String(link.params[name] ?? '');
  return {
    success: value('success') === 'true',
    authToken: value('authToken'),
    state: value('state'),
    errorTitle: value('errorTitle'),
    errorDescription: value('errorDescription'),
  };
}

interface WaitingScreen {
  userFlow?: SingpassUserFlow;
  goBackOnFailure?: boolean;
  isMobileNumberUpdateFlow?: boolean;
}

/** Waits, while its screen is open, for the return from Singpass. Gives the address that begins the login. */
export function useSingpassAuthEffect(screen: WaitingScreen): {singpassRegistrationAuthUrl: string} {
  const navigation = useScreenNavigation();
  // The listener subscribes once and reads the screen's options through this ref, so a later
  // render changes what it does without a new subscription.
  const newest = useNewest({screen, navigation});

  useEffect(() => {
    const subscription = DeviceEvents.addListener('deep_link', message => {
      // A screen left open in another tab waits for nothing: the return is somebody else's.
      if (!newest.current.navigation.isFocused()) return;
      KTLRNLogger.info('Opening Deep Link', message);
      const result = parseSingpassReturn(message);
      // Other deep links come through the same event; they must neither close the browser nor move
      // the screen.
      if (!result) return;
      inAppBrowser.close();
      const {userFlow, goBackOnFailure, isMobileNumberUpdateFlow = false} = newest.current.screen;
      // A success without a flow can't open the review screen, so it is treated like a failure.
      if (result.success && userFlow) {
        const {authToken, state} = result;
        const params = {userFlow, authToken, state, isMobileNumberUpdateFlow};
        newest.current.navigation.navigate(Navigation.SingpassPersonalInformationScreen, params);
      } else if (goBackOnFailure) newest.current.navigation.goBack();
    });
    return () => subscription.remove();
  }, [newest]);

  const launchUrl = platformUtils.isiOS();
  const query = `includeAppLaunchUrl=${launchUrl}&includeNewAppLaunchUrl=true`;
  return {
    singpassRegistrationAuthUrl: `${AppConfig.apiBaseUrl}/singpass/oauth/registration-auth-url?${query}`,
  };
}
