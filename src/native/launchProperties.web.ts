const NAME = 'launch';

/** A browser has no push that could start it: the page's address carries one as JSON, once. */
export function launchProperties(): Record<string, unknown> {
  const address = new URL(window.location.href);
  const text = address.searchParams.get(NAME);
  if (!text) return {};
  address.searchParams.delete(NAME);
  window.history.replaceState(null, '', address);
  try {
    const properties: unknown = JSON.parse(text);
    return typeof properties === 'object' && properties !== null
      ? (properties as Record<string, unknown>)
      : {};
  } catch {
    return {};
  }
}
