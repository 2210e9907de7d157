import type {InAppBrowser} from './inAppBrowser';
import {webAddress} from './links.web';
import {receiveReturnLink} from './returnLink.web';

const WATCH_EVERY_MS = 200;

let tab: Window | null = null;

const receive = ({source, data, origin}: MessageEvent) => {
  // A window that has closed by now is no longer named.
  if (!source || source === tab) receiveReturnLink(data, origin);
};

export const inAppBrowser: InAppBrowser = {
  isAvailable: async () => true,
  open: async url => {
    // Without "noopener": the return link needs its way back.
    const opened = window.open(webAddress(url), 'in-app-browser', 'width=420,height=800');
    if (!opened) throw new Error('Please allow this page to open windows, then try again.');
    tab = opened;
    // Listens on: the link can arrive after the window has closed.
    window.addEventListener('message', receive);
    while (!opened.closed) await new Promise(resolve => setTimeout(resolve, WATCH_EVERY_MS));
  },
  close: () => tab?.close(),
};
