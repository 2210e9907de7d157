const IN_PLACE = /^(tel|mailto|sms):/i;

/** Links come from outside: a "javascript:" address would run inside the app. */
function webAddress(url: string): string {
  const address = new URL(url, window.location.href);
  if (!/^https?:$/.test(address.protocol)) throw new Error(`A browser can't open ${address.protocol} links`);
  return address.href;
}

/** Its pages can't reach the app: otherwise they could lead it to a copy that asks for a login. */
export function openWindow(url: string, {name = '_blank', features = ''} = {}): Window {
  const address = webAddress(url);
  // With "noopener" the call gives no window back, so the opener is cut before the page arrives.
  const opened = window.open('', name, features);
  if (!opened) throw new Error('Please allow this page to open windows, then try again.');
  opened.opener = null;
  opened.location.replace(address);
  return opened;
}

export async function openUrl(url: string): Promise<void> {
  if (IN_PLACE.test(url)) window.location.assign(url);
  else openWindow(url);
}
