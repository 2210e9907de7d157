// What runs first in every page of the browser's web view: the bridge object that phones offer,
// scripts sent by the app, and link clicks told to the app.

export interface BridgeMessage {
  webView: string;
  kind: 'message' | 'link' | 'load';
  value: string;
}

function bridge(id: string): void {
  const tell = (kind: BridgeMessage['kind'], value: string) =>
    parent.postMessage({webView: id, kind, value}, '*');
  (window as {ReactNativeWebView?: object}).ReactNativeWebView = {
    postMessage: (data: unknown) => tell('message', String(data)),
  };
  addEventListener('message', event => {
    if (event.source !== parent || !event.data?.runInWebView) return;
    event.stopImmediatePropagation();
    (0, eval)(event.data.runInWebView);
  });
  addEventListener('click', event => {
    const link = (event.target as Element | null)?.closest?.('a[href]') as HTMLAnchorElement | null;
    if (!link || event.defaultPrevented || link.target || !/^(https?|intent):/.test(link.href)) return;
    if (link.getAttribute('href')!.startsWith('#')) return;
    event.preventDefault();
    tell('link', link.href);
  });
  addEventListener('load', () => tell('load', document.title));
}

// Phones' engines don't keep a function's text, so this is only called in a browser.
export function bridgeScript(id: string, before: string): string {
  const script = `(${bridge.toString()})(${JSON.stringify(id)});\n${before}`;
  return `<script>${script.replace(/<\/script/gi, '<\\/script')}</script>`;
}
