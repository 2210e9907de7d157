import type {InAppBrowser} from './inAppBrowser';
import {DeviceEvents} from './deviceEvents';
import {RNTavrLibConfig} from './buildConfig';

const WATCH_EVERY_MS = 200;

let tab: Window | null = null;

/** Login pages hand the return link to the window that opened them; only our own back end's may. */
function receiveReturnLink(event: MessageEvent): void {
  const gateway = new URL(String(RNTavrLibConfig()?.apiBaseUrl ?? window.location.href));
  if (event.source !== tab || event.origin !== gateway.origin) return;
  const link = (event.data as {deepLink?: unknown} | null)?.deepLink;
  if (typeof link === 'string') DeviceEvents.emit('deep_link', link);
}

export const inAppBrowser: InAppBrowser = {
  isAvailable: async () => true,
  open: url =>
    new Promise((resolve, reject) => {
      // Without "noopener": the return link needs its way back.
      tab = window.open(url, 'in-app-browser', 'width=420,height=800');
      if (!tab) return reject(new Error('Please allow this page to open windows, then try again.'));
      window.addEventListener('message', receiveReturnLink);
      const watch = setInterval(() => {
        if (tab && !tab.closed) return;
        clearInterval(watch);
        window.removeEventListener('message', receiveReturnLink);
        resolve();
      }, WATCH_EVERY_MS);
    }),
  close: () => tab?.close(),
};
