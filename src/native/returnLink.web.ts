// Logins at other services end with a link back into the app. A page in the app's own web view hands it to
// the app. A window of its own ends at the app's address with `?return=` and the link, where only the window
// that opened it can read it: the other service's pages can't reach the app.
import {RNTavrLibConfig} from './buildConfig';
import {DeviceEvents} from './deviceEvents';

const NAME = 'return';
/** The app looks about five times a second, but only once while its own window is covered. */
const GIVE_UP_MS = 3000;

/** Pages hand the link over as `{deepLink: text}`. Only pages of our own back end may. */
export function receiveReturnLink(message: unknown, origin: string): void {
  const backEnd = new URL(String(RNTavrLibConfig()?.apiBaseUrl ?? window.location.href));
  const link = (message as {deepLink?: unknown} | null)?.deepLink;
  if (origin === backEnd.origin && typeof link === 'string') DeviceEvents.emit('deep_link', link);
}

/** The link at which a window has arrived. */
export function returnLinkIn(opened: Window): string | null {
  try {
    return new URL(opened.location.href).searchParams.get(NAME);
  } catch {
    // It still shows another site.
    return null;
  }
}

/** Such a window starts no second app, unless the first one is gone. */
export function isReturnOfLogin(): boolean {
  const link = returnLinkIn(window);
  if (link === null) return false;
  setTimeout(() => window.location.replace(`/?launch=${encodeURIComponent(link)}`), GIVE_UP_MS);
  return true;
}
