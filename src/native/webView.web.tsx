// The part of the phones' web view that the app uses, on a sandboxed frame. A page that changes its own
// address by script leaves the bridge behind: from then on it is only shown.
import React, {useEffect, useImperativeHandle, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {randomUUID} from './random';
import {readPage, type Page, type PageSource} from './readPage.web';
import {receiveReturnLink} from './returnLink.web';
import type {WebViewHandle, WebViewProps} from './webView';
import {bridgeScript, type BridgeMessage} from './webViewBridge';

interface Trail {
  pages: PageSource[];
  at: number;
}

export function WebView({ref, ...props}: WebViewProps) {
  const [id] = useState(randomUUID);
  const frame = useRef<HTMLIFrameElement>(null);
  const newest = useRef(props);
  useEffect(() => {
    newest.current = props;
  });

  const trail = useRef<Trail>({pages: [], at: 0});
  const newestLoad = useRef(0);
  const [shown, setShown] = useState<{load: number; page: Page}>();
  const [isCovered, setIsCovered] = useState(true);

  const stateOf = (url: string, details: object = {}) => ({
    url,
    title: '',
    loading: false,
    canGoBack: trail.current.at > 0,
    canGoForward: trail.current.at < trail.current.pages.length - 1,
    ...details,
  });
  const eventOf = (url: string, details?: object) => ({nativeEvent: stateOf(url, details)}) as never;
  const mayOpen = (url: string) =>
    newest.current.onShouldStartLoadWithRequest?.(stateOf(url) as never) !== false;

  async function load(next: Trail): Promise<void> {
    const source = next.pages[next.at];
    if (!source) return;
    const thisLoad = ++newestLoad.current;
    newest.current.onLoadStart?.(eventOf('uri' in source ? source.uri : 'about:blank', {loading: true}));
    const {page, isRedirected, httpError} = await readPage(source);
    if (thisLoad !== newestLoad.current) return;
    if (isRedirected && !mayOpen(page.url)) return setIsCovered(false);

    trail.current = next;
    setShown({load: thisLoad, page});
    if (httpError) newest.current.onHttpError?.(eventOf(page.url, httpError));
    if (page.kind === 'unreachable') {
      newest.current.onError?.(eventOf(page.url, UNREACHABLE));
      newest.current.onLoadEnd?.(eventOf(page.url));
      setIsCovered(false);
    }
  }

  function finish(url: string, title: string): void {
    setIsCovered(false);
    const {onLoad, onLoadEnd, onNavigationStateChange} = newest.current;
    onLoad?.(eventOf(url, {title}));
    onLoadEnd?.(eventOf(url, {title}));
    onNavigationStateChange?.(stateOf(url, {title}) as never);
  }

  const run = (script: string) => frame.current?.contentWindow?.postMessage({runInWebView: script}, '*');
  const move = (by: number) => void load({...trail.current, at: trail.current.at + by});
  useImperativeHandle(ref, (): WebViewHandle => ({
    reload() {
      setIsCovered(true);
      move(0);
    },
    goBack: () => move(-1),
    goForward: () => move(1),
    injectJavaScript: run,
  }));

  const sourceKey = JSON.stringify(props.source ?? {});
  useEffect(() => {
    const source = JSON.parse(sourceKey) as PageSource;
    const isEmpty = !('html' in source) && !source.uri;
    if (isEmpty) setIsCovered(false);
    else void load({pages: [source], at: 0});
    // Only another source starts anew; the newest inputs come through their reference.
  }, [sourceKey]); // eslint-disable-line react-hooks/exhaustive-deps

  useEffect(() => {
    const receive = ({source, data}: MessageEvent<BridgeMessage>) => {
      if (!shown || source !== frame.current?.contentWindow || data?.webView !== id) return;
      const {url} = shown.page;
      switch (data.kind) {
        case 'message':
          return newest.current.onMessage?.(eventOf(url, {data: data.value}));
        case 'open': {
          if (!mayOpen(data.value.uri)) return;
          const {pages, at} = trail.current;
          return void load({pages: [...pages.slice(0, at + 1), data.value], at: at + 1});
        }
        case 'load':
          if (newest.current.injectedJavaScript) run(newest.current.injectedJavaScript);
          return finish(url, data.value);
        case 'return link':
          return receiveReturnLink(data.value, originOf(url));
      }
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  });

  return (
    <View style={[styles.fill, props.containerStyle, props.style]} testID={props.testID}>
      {shown && shown.page.kind !== 'unreachable' ? (
        <iframe
          key={shown.load}
          ref={frame}
          {...contentOf(shown.page, {id, before: props.injectedJavaScriptBeforeContentLoaded})}
          title={props.accessibilityLabel ?? 'Web page'}
          sandbox={permissionsOf(shown.page, props.incognito)}
          // A page without the bridge has no title to tell; Android gives such pages their address.
          onLoad={() => shown.page.kind === 'foreign' && finish(shown.page.url, shown.page.url)}
          style={{border: 0, flex: 1}}
        />
      ) : null}
      {shown?.page.kind === 'unreachable'
        ? props.renderError?.(UNREACHABLE.domain, UNREACHABLE.code, UNREACHABLE.description)
        : null}
      {isCovered && props.startInLoadingState ? props.renderLoading?.() : null}
    </View>
  );
}

const UNREACHABLE = {domain: 'browser', code: -1, description: 'The page could not be reached'};

const originOf = (url: string): string => (URL.canParse(url) ? new URL(url).origin : 'null');

const escapeAttribute = (text: string) => text.replace(/&/g, '&amp;').replace(/"/g, '&quot;');

function contentOf(page: Page, {id, before = ''}: {id: string; before?: string}) {
  if (page.kind !== 'readable') return {src: page.url};
  // A page written by the app finds its own parts ("#icon") only under the frame's own address.
  const address = page.url.startsWith('http') ? page.url : 'about:srcdoc';
  const base = `<base href="${escapeAttribute(address)}">`;
  return {srcDoc: `${base}${bridgeScript(id, before)}${page.html}`};
}

/**
 * With "allow-same-origin" a page has its own site's storage. A page drawn from its text would get the
 * app's instead, tokens included, so it has none; nor has a private visit.
 */
function permissionsOf(page: Page, isPrivate = false): string {
  const basic =
    'allow-scripts allow-forms allow-modals allow-downloads allow-popups allow-popups-to-escape-sandbox';
  const hasStorage = page.kind === 'foreign' && !isPrivate && originOf(page.url) !== window.location.origin;
  return hasStorage ? `${basic} allow-same-origin` : basic;
}

const styles = StyleSheet.create({
  fill: {flex: 1},
});
