// What runs first in every page of the browser's web view: the bridge object that phones offer,
// scripts sent by the app, and the page's links and forms handed to the app, which loads them.

export interface PageRequest {
  uri: string;
  method?: string;
  body?: string;
  headers?: Record<string, string>;
}

/** `webView` is the secret by which the app knows its own bridge from other pages. */
export type BridgeMessage =
  | {webView: string; kind: 'message'; value: string}
  | {webView: string; kind: 'open'; value: PageRequest}
  | {webView: string; kind: 'load'; value: string}
  | {webView: string; kind: 'return link'; value: unknown};

function bridge(id: string): void {
  const tell = (kind: string, value: unknown) => parent.postMessage({webView: id, kind, value}, '*');
  (window as {ReactNativeWebView?: object}).ReactNativeWebView = {
    postMessage: (data: unknown) => tell('message', String(data)),
  };
  // Pages that end a login hand the return link to the window that opened them.
  window.opener = {postMessage: (message: unknown) => tell('return link', message)};

  addEventListener('message', event => {
    if (event.source !== parent || !event.data?.runInWebView) return;
    event.stopImmediatePropagation();
    (0, eval)(event.data.runInWebView);
  });
  addEventListener('click', event => {
    const link = (event.target as Element | null)?.closest?.('a[href]') as HTMLAnchorElement | null;
    if (!link || event.defaultPrevented || link.target || link.hasAttribute('download')) return;
    if (link.getAttribute('href')!.startsWith('#') || link.protocol === 'javascript:') return;
    event.preventDefault();
    tell('open', {uri: link.href});
  });
  addEventListener('submit', event => {
    const form = event.target as HTMLFormElement;
    const button = event.submitter as HTMLButtonElement | null;
    if (event.defaultPrevented || form.hasAttribute('target')) return;
    event.preventDefault();
    const fields = new URLSearchParams(new FormData(form, button) as unknown as URLSearchParams).toString();
    const uri = new URL(
      button?.getAttribute('formaction') ?? form.getAttribute('action') ?? '',
      document.baseURI,
    );
    if (form.getAttribute('method')?.toLowerCase() === 'post') {
      const headers = {'Content-Type': 'application/x-www-form-urlencoded'};
      tell('open', {uri: uri.href, method: 'POST', body: fields, headers});
    } else {
      uri.search = fields;
      tell('open', {uri: uri.href});
    }
  });
  addEventListener('load', () => tell('load', document.title));
}

// Phones' engines don't keep a function's text, so this is only called in a browser.
export function bridgeScript(id: string, before: string): string {
  const script = `(${bridge.toString()})(${JSON.stringify(id)});\n${before}`;
  return `<script>${script.replace(/<\/script/gi, '<\\/script')}</script>`;
}
