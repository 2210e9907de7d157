// Fitbit's login page in the browser over the app. Home hears of its return link.
import {useRef} from 'react';
import {AsyncStorageUtils, remember, StorageKeys} from '../core/storage';
import {quietly} from '../api/httpClient';
import {notePlace} from '../api/presence';
import {usePostApiEffect} from '../api/usePostApiEffect';
import {BannerNotification} from '../ui/overlays/banners';
import {openLink} from '../ui/web/openLink';

export const fitbitApi = {
  generateRegistrationAuthUrl: () => quietly().post<{authUrl?: string} | undefined>('/fitbit/auth-url'),
};

// A phone may end the app while the browser is in front, so the question is kept in its storage.
const {FITBIT_LOGIN_BEGUN_AT} = StorageKeys;
const LOGIN_TAKES_AT_MOST_MS = 15 * 60_000;

let lastTaken: Promise<boolean> = Promise.resolve(false);

/** True once, soon after this login has asked for Fitbit: anybody can send such a link. */
export function takeFitbitReturn(): Promise<boolean> {
  // One after the other: of two links at once, only one is expected.
  lastTaken = lastTaken.then(takeMark, takeMark);
  return lastTaken;
}

async function takeMark(): Promise<boolean> {
  const passed = Date.now() - Number(await AsyncStorageUtils.getText(FITBIT_LOGIN_BEGUN_AT));
  await AsyncStorageUtils.removeObject(FITBIT_LOGIN_BEGUN_AT);
  return passed >= 0 && passed < LOGIN_TAKES_AT_MOST_MS;
}

async function openFitbitLogin(url: string): Promise<void> {
  await remember(FITBIT_LOGIN_BEGUN_AT, Date.now());
  await openLink(url);
}

/** In place of the screen `ConnectFitbit` wherever `fitbitLoginInAppBrowserToggle` is on. */
export function useConnectFitbitOAuthEffect() {
  const isStillHere = useRef<() => boolean>(() => false);
  const [generateAuthUrl, {isLoading}] = usePostApiEffect(fitbitApi.generateRegistrationAuthUrl, {
    willSendRequestHandler() {
      isStillHere.current = notePlace();
    },
    didReceiveDataHandler(answer) {
      if (!isStillHere.current()) return;
      if (answer?.authUrl) void openFitbitLogin(answer.authUrl);
      else BannerNotification.genericError();
    },
  });
  return [{isLoading}, {generateAuthUrl: () => generateAuthUrl()}] as const;
}
