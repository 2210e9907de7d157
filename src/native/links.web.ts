const IN_PLACE = /^(tel|mailto|sms):/;

export async function openUrl(url: string): Promise<void> {
  if (IN_PLACE.test(url)) {
    window.location.assign(url);
    return;
  }
  // With "noopener" the call gives no window back, so the opener is cut afterwards.
  const tab = window.open(url, '_blank');
  if (!tab) throw new Error('The browser blocked the window');
  tab.opener = null;
}
