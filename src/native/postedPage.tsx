import React, {useEffect, useEffectEvent, useState} from 'react';
import {WebView, type WebViewProps} from 'react-native-webview';
import type {WebViewHttpErrorEvent, WebViewSourceUri} from 'react-native-webview/lib/WebViewTypes';
import {clearCookies} from './cookies';

const ANSWER_WITHIN_MS = 60_000;

/**
 * A page that is asked for by POST. Android's web view drops the headers and calls every body a form, so
 * the app asks, and the web view draws the answer under its own address. They share their cookies.
 */
export function PostedPage({source, ...props}: WebViewProps & {source: WebViewSourceUri}) {
  const [page, setPage] = useState<{html: string; baseUrl: string}>();
  const [hasFailed, setHasFailed] = useState(false);

  const load = useEffectEvent(async (signal: AbortSignal) => {
    const {uri, method, body} = source;
    const headers = new Headers(source.headers as Record<string, string>);
    if (props.userAgent) headers.set('User-Agent', props.userAgent);
    if (props.incognito) clearCookies();
    try {
      const answer = await fetch(uri, {method, body, headers, signal});
      setPage({html: await answer.text(), baseUrl: answer.url});
      const error = {statusCode: answer.status, description: answer.statusText};
      if (!answer.ok) props.onHttpError?.({nativeEvent: error} as WebViewHttpErrorEvent);
    } catch {
      setHasFailed(true);
    }
  });

  const request = JSON.stringify(source);
  useEffect(() => {
    const abort = new AbortController();
    const timer = setTimeout(() => abort.abort(), ANSWER_WITHIN_MS);
    void load(abort.signal).finally(() => clearTimeout(timer));
    return () => abort.abort();
  }, [request]);

  if (hasFailed) return props.renderError?.(undefined, 0, 'The page could not be reached');
  if (!page) return props.renderLoading?.();
  // A private visit begins by forgetting all cookies, here those that the answer has brought.
  return <WebView {...props} source={page} incognito={false} />;
}
