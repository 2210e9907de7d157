/*
 * Opens a page in a window of its own and polls it until it is closed or shows a return link,
 * which goes out as a "deep_link" event.
 */
import {DeviceEvents} from './deviceEvents';
import type {InAppBrowser} from './inAppBrowser';
import {openWindow} from './links.web';
import {returnLinkIn} from './returnLink.web';

const WATCH_EVERY_MS = 200;

let newest: Window | null = null;

export const inAppBrowser: InAppBrowser = {
  isAvailable: async () => true,
  open: async url => {
    const opened = openWindow(url, {name: 'in-app-browser', features: 'width=420,height=800'});
    newest = opened;
    // A call of close() ends this loop too, at the next look, up to 200 ms later.
    while (!opened.closed) {
      const link = returnLinkIn(opened);
      if (link) {
        opened.close();
        DeviceEvents.emit('deep_link', link);
        return;
      }
      await new Promise(resolve => setTimeout(resolve, WATCH_EVERY_MS));
    }
  },
  close: () => newest?.close(),
};
