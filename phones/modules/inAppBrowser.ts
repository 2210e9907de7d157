// The system's browser, as it opens over the app.
import type {Device} from '../types';
import {appError, later} from './answering';
import {tellAppState} from './appState';
import {openLink} from './links';
import {Page, systemUserAgent} from './webPage';

/** Links for apps leave it, and close it where Android brings the app back to the front. */
function open(device: Device, url: string, onClose: () => void): void {
  const {around} = device;
  const page = new Page(device, {
    userAgent: systemUserAgent(device),
    async mayOpen(address) {
      if (/^(https?|about):/.test(address)) return true;
      openLink(device, address);
      return false;
    },
    tell: () => undefined,
  });
  around.browser = Object.assign(page, {
    close() {
      page.end();
      around.browser = undefined;
      onClose();
    },
  });
  void page.load({url, method: 'GET', headers: {}}, 'other');
}

export function browserModule(device: Device): object {
  const {around, opened, platform} = device;
  const chrome = 'com.android.chrome';
  return {
    getCustomTabsSupportingBrowsersAsync: async () => ({
      browserPackages: [chrome],
      defaultBrowserPackage: chrome,
      servicePackages: [chrome],
      preferredBrowserPackage: chrome,
    }),
    /** Android answers as soon as it is open, an iPhone when it has been closed. */
    openBrowserAsync: (url: string) =>
      new Promise(resolve => {
        opened.push(url);
        if (platform === 'ios') return open(device, url, () => resolve({type: 'cancel'}));
        tellAppState(device, 'background');
        open(device, url, () => tellAppState(device, 'active'));
        later(device, () => resolve({type: 'opened'}));
      }),
    async dismissBrowser() {
      if (!around.browser) throw appError(device, 'ERR_WEB_BROWSER_NOT_OPEN', 'There is no open browser');
      around.browser.close();
      return {type: 'dismiss'};
    },
  };
}
