// Fitbit's login page in the browser over the app. Home hears of its return link.
import {AuthorizedHttpClient} from '../api/httpClient';
import {usePostApiEffect} from '../api/usePostApiEffect';
import {BannerNotification} from '../ui/overlays/banners';
import {openLink} from '../ui/web/openLink';

export const fitbitApi = {
  generateRegistrationAuthUrl: () =>
    new AuthorizedHttpClient().post<{authUrl?: string} | undefined>('/fitbit/auth-url'),
};

/** In place of the screen `ConnectFitbit` wherever `fitbitLoginInAppBrowserToggle` is on. */
export function useConnectFitbitOAuthEffect() {
  const [generateAuthUrl, {isLoading}] = usePostApiEffect(fitbitApi.generateRegistrationAuthUrl, {
    didReceiveDataHandler: answer =>
      answer?.authUrl ? void openLink(answer.authUrl) : BannerNotification.genericError(),
  });
  return [{isLoading}, {generateAuthUrl: () => generateAuthUrl()}] as const;
}
