const IN_PLACE = /^(tel|mailto|sms):/i;

/** Links come from outside: a "javascript:" address would run inside the app. */
export function webAddress(url: string): string {
  const address = new URL(url, window.location.href);
  if (!/^https?:$/.test(address.protocol)) throw new Error(`A browser can't open ${address.protocol} links`);
  return address.href;
}

export async function openUrl(url: string): Promise<void> {
  if (IN_PLACE.test(url)) {
    window.location.assign(url);
    return;
  }
  // With "noopener" the call gives no window back, so the opener is cut afterwards.
  const tab = window.open(webAddress(url), '_blank');
  if (!tab) throw new Error('Please allow this page to open windows, then try again.');
  tab.opener = null;
}
