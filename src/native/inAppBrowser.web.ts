import type {InAppBrowser} from './inAppBrowser';
import {webAddress} from './links.web';
import {receiveReturnLink} from './returnLink.web';

const WATCH_EVERY_MS = 200;

let tab: Window | null = null;

const receive = ({source, data, origin}: MessageEvent) => {
  if (source === tab) receiveReturnLink(data, origin);
};

export const inAppBrowser: InAppBrowser = {
  isAvailable: async () => true,
  open: async url => {
    // Without "noopener": the return link needs its way back.
    tab = window.open(webAddress(url), 'in-app-browser', 'width=420,height=800');
    if (!tab) throw new Error('Please allow this page to open windows, then try again.');
    window.addEventListener('message', receive);
    await new Promise<void>(resolve => {
      const watch = setInterval(() => {
        if (tab && !tab.closed) return;
        clearInterval(watch);
        resolve();
      }, WATCH_EVERY_MS);
    });
    window.removeEventListener('message', receive);
  },
  close: () => tab?.close(),
};
