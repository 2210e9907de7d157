// Reads a page for the browser's web view. Pages that may be read (our own, or those that allow it)
// are drawn from their text, with the bridge to the app; any other page can only be shown.
import {isInternetReachable} from './reachability.web';
import type {PageRequest} from './webViewBridge';

export type PageSource = PageRequest | {html: string; baseUrl?: string};

export type Page =
  | {kind: 'readable'; url: string; html: string}
  | {kind: 'foreign'; url: string}
  | {kind: 'unreachable'; url: string};

export interface PageAnswer {
  page: Page;
  isRedirected?: boolean;
  httpError?: {statusCode: number; description: string};
}

/** No request may bring the app's cookies along, or leave a page in the cache. */
const PRIVATE = {credentials: 'omit', cache: 'no-store'} as const;

export async function readPage(source: PageSource): Promise<PageAnswer> {
  if ('html' in source) {
    return {page: {kind: 'readable', url: source.baseUrl ?? 'about:blank', html: source.html}};
  }
  const {uri, ...request} = source;
  if (!(await isInternetReachable())) return {page: {kind: 'unreachable', url: uri}};
  try {
    const answer = await fetch(uri, {...request, ...PRIVATE});
    const {status, statusText, url, redirected} = answer;
    const isHtml = answer.headers.get('content-type')?.includes('html');
    return {
      page: isHtml ? {kind: 'readable', url, html: await answer.text()} : {kind: 'foreign', url},
      isRedirected: redirected,
      httpError: answer.ok ? undefined : {statusCode: status, description: statusText || String(status)},
    };
  } catch {
    return {page: {kind: (await canBeShown(source)) ? 'foreign' : 'unreachable', url: uri}};
  }
}

/** A refusal to be read and a missing server look alike; this tells them apart. */
async function canBeShown({uri, method = 'GET'}: PageRequest): Promise<boolean> {
  if (method !== 'GET') return false;
  try {
    await fetch(uri, {...PRIVATE, method: 'HEAD', mode: 'no-cors'});
    return true;
  } catch {
    return false;
  }
}
