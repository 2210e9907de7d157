import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {inAppBrowser} from '../../native/inAppBrowser';
import {takeFitbitReturn} from '../../tracker/fitbitAuthorisation';
import {oauthApps} from './oauthApps';
import {useOAuthConnection} from './useOAuthConnection';

/** Takes the link that ends a Fitbit login in the browser over the app, from whichever screen it began. */
export function useConnectFitbitDeeplinkEffect(): void {
  const isOn = useFeatureFlag(featureToggleNames.fitbitLoginInAppBrowserToggle);
  useOAuthConnection(oauthApps.Fitbit, {
    mayTake() {
      // With the toggle off, the page `ConnectFitbit` waits for the same link.
      if (!isOn || !takeFitbitReturn()) return false;
      inAppBrowser.close();
      return true;
    },
  });
}

export function FitbitReturn() {
  useConnectFitbitDeeplinkEffect();
  return null;
}
