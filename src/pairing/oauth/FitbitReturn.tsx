import {useContext, useState} from 'react';
import {LaunchOptionsContext, useAppState} from '../../core/appState';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import {inAppBrowser} from '../../native/inAppBrowser';
import {messageOfStartLink} from '../../native/systemLinks';
import {takeFitbitReturn} from '../../tracker/fitbitAuthorisation';
import {oauthApps} from './oauthApps';
import {useOAuthConnection} from './useOAuthConnection';

/** Takes the link that ends a Fitbit login in the browser over the app, from whichever screen it began. */
export function useConnectFitbitDeeplinkEffect(): void {
  const isOn = useFeatureFlag(featureToggleNames.fitbitLoginInAppBrowserToggle);
  useOAuthConnection(oauthApps.Fitbit, {
    launchLink: useLaunchLink(isOn),
    async mayTake() {
      // With the toggle off, the page `ConnectFitbit` waits for the same link.
      if (!isOn || !(await takeFitbitReturn())) return false;
      inAppBrowser.close();
      return true;
    },
  });
}

/** A phone may end the app during the login, whose link then starts it anew. Stands from the first sight of home. */
function useLaunchLink(isOn: boolean): string | undefined {
  const launchOptions = useContext(LaunchOptionsContext);
  const isAtHome = useAppState(({currentScreenName}) => currentScreenName === Navigation.HomeScreen);
  const [link, setLink] = useState<string>();
  if (isOn && isAtHome && !link) setLink(messageOfStartLink() ?? JSON.stringify(launchOptions));
  return link;
}

export function FitbitReturn() {
  useConnectFitbitDeeplinkEffect();
  return null;
}
