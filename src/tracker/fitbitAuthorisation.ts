// Fitbit's login page in the browser over the app. Home hears of its return link.
import {AuthorizedHttpClient} from '../api/httpClient';
import {numberOfLogin} from '../api/personalData';
import {usePostApiEffect} from '../api/usePostApiEffect';
import {BannerNotification} from '../ui/overlays/banners';
import {openLink} from '../ui/web/openLink';

export const fitbitApi = {
  generateRegistrationAuthUrl: () =>
    new AuthorizedHttpClient().post<{authUrl?: string} | undefined>('/fitbit/auth-url'),
};

let expectedIn: number | undefined;

/** True once after this login has asked for Fitbit: anybody can send such a link. */
export function takeFitbitReturn(): boolean {
  const isExpected = expectedIn === numberOfLogin();
  expectedIn = undefined;
  return isExpected;
}

function openFitbitLogin(url: string): void {
  expectedIn = numberOfLogin();
  void openLink(url);
}

/** In place of the screen `ConnectFitbit` wherever `fitbitLoginInAppBrowserToggle` is on. */
export function useConnectFitbitOAuthEffect() {
  const [generateAuthUrl, {isLoading}] = usePostApiEffect(fitbitApi.generateRegistrationAuthUrl, {
    didReceiveDataHandler: answer =>
      answer?.authUrl ? openFitbitLogin(answer.authUrl) : BannerNotification.genericError(),
  });
  return [{isLoading}, {generateAuthUrl: () => generateAuthUrl()}] as const;
}
