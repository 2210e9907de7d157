import {AppState, Platform} from 'react-native';
import {
  dismissBrowser,
  getCustomTabsSupportingBrowsersAsync,
  openBrowserAsync,
  WebBrowserPresentationStyle,
} from 'expo-web-browser';

export interface InAppBrowserLook {
  toolbarColor: string;
  secondaryToolbarColor: string;
  controlsColor: string;
}

export interface InAppBrowser {
  isAvailable(): Promise<boolean>;
  /** Resolves when the browser has been closed. */
  open(url: string, look: InAppBrowserLook): Promise<void>;
  close(): void;
}

const nextReturnToApp = (): Promise<void> =>
  new Promise(resolve => {
    const subscription = AppState.addEventListener('change', state => {
      if (state !== 'active') return;
      subscription.remove();
      resolve();
    });
  });

export const inAppBrowser: InAppBrowser = {
  async isAvailable() {
    if (Platform.OS === 'ios') return true;
    return (await getCustomTabsSupportingBrowsersAsync()).browserPackages.length > 0;
  },
  async open(url, look) {
    await openBrowserAsync(url, {
      ...look,
      showTitle: true,
      enableBarCollapsing: Platform.OS === 'android',
      enableDefaultShareMenuItem: false,
      showInRecents: true,
      dismissButtonStyle: 'cancel',
      presentationStyle: WebBrowserPresentationStyle.FULL_SCREEN,
    });
    // Android says only that the browser has opened; it is closed when the app is in front again.
    if (Platform.OS === 'android') await nextReturnToApp();
  },
  // On Android the return link brings the app back over the browser. An iPhone refuses when none is open.
  close() {
    if (Platform.OS === 'ios') dismissBrowser().catch(() => undefined);
  },
};
