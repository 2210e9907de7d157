// The part of the phones' web view that the app uses, on a sandboxed frame. Pages that may be read
// (our own, or those that allow it) get the bridge to the app; any other page is only shown.
import React, {useEffect, useId, useImperativeHandle, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {bridgeScript, type BridgeMessage} from './webViewBridge';
import type {WebViewHandle, WebViewProps} from './webView';

interface Source {
  html?: string;
  baseUrl?: string;
  uri?: string;
  method?: string;
  body?: string;
  headers?: Record<string, string>;
}
interface Trail {
  pages: Source[];
  at: number;
  /** Raised by every load, a reload included. */
  load: number;
}
type Content = {load: number} & ({srcDoc: string} | {src: string});

const escapeAttribute = (text: string) => text.replace(/&/g, '&amp;').replace(/"/g, '&quot;');

export function WebView({ref, ...props}: WebViewProps) {
  const source = (props.source ?? {}) as Source;
  const sourceKey = JSON.stringify(source);
  const id = useId();
  const frame = useRef<HTMLIFrameElement>(null);
  const newest = useRef(props);
  useEffect(() => {
    newest.current = props;
  });

  const [trail, setTrail] = useState<Trail>({pages: [source], at: 0, load: 0});
  const [content, setContent] = useState<Content>();
  const page = trail.pages[trail.at]!;

  const move = (by: number) =>
    setTrail(now => (now.pages[now.at + by] ? {...now, at: now.at + by, load: now.load + 1} : now));
  const run = (script: string) => frame.current?.contentWindow?.postMessage({runInWebView: script}, '*');
  useImperativeHandle(ref, (): WebViewHandle => ({
    reload: () => move(0),
    goBack: () => move(-1),
    goForward: () => move(1),
    injectJavaScript: run,
  }));

  useEffect(() => {
    setTrail(now =>
      JSON.stringify(now.pages[0]) === sourceKey
        ? now
        : {pages: [JSON.parse(sourceKey) as Source], at: 0, load: now.load + 1},
    );
  }, [sourceKey]);

  const eventOf = (details: object) =>
    ({
      nativeEvent: {
        url: page.uri ?? 'about:blank',
        title: '',
        loading: false,
        canGoBack: trail.at > 0,
        canGoForward: trail.at < trail.pages.length - 1,
        ...details,
      },
    }) as never;

  useEffect(() => {
    let isCurrent = true;
    const {load} = trail;
    const show = (html: string, base?: string) => {
      const baseTag = base ? `<base href="${escapeAttribute(base)}">` : '';
      const before = newest.current.injectedJavaScriptBeforeContentLoaded ?? '';
      setContent({load, srcDoc: `${baseTag}${bridgeScript(id, before)}${html}`});
    };

    newest.current.onLoadStart?.(eventOf({loading: true}));
    if (page.html !== undefined) show(page.html, page.baseUrl);
    else if (page.uri) void read(page, page.uri);
    return () => {
      isCurrent = false;
    };

    async function read({method, body, headers}: Source, uri: string) {
      try {
        const answer = await fetch(uri, {method, body, headers, credentials: 'omit', cache: 'no-store'});
        const isPage = answer.headers.get('content-type')?.includes('html');
        const text = isPage ? await answer.text() : '';
        if (!isCurrent) return;
        if (!answer.ok) {
          newest.current.onHttpError?.(eventOf({statusCode: answer.status, description: answer.statusText}));
        }
        if (isPage) show(text, answer.url);
        else setContent({load, src: uri});
      } catch {
        if (isCurrent) setContent({load, src: uri});
      }
    }
    // Only a new load reads anew; the newest inputs come through their reference.
  }, [trail]); // eslint-disable-line react-hooks/exhaustive-deps

  useEffect(() => {
    const receive = (event: MessageEvent<BridgeMessage>) => {
      if (event.source !== frame.current?.contentWindow || event.data?.webView !== id) return;
      const {kind, value} = event.data;
      const now = newest.current;
      if (kind === 'message') now.onMessage?.(eventOf({data: value}));
      if (kind === 'link') follow(value);
      if (kind === 'load') {
        if (now.injectedJavaScript) run(now.injectedJavaScript);
        now.onLoad?.(eventOf({title: value}));
        now.onLoadEnd?.(eventOf({title: value}));
        now.onNavigationStateChange?.((eventOf({title: value}) as {nativeEvent: never}).nativeEvent);
      }
    };
    const follow = (uri: string) => {
      const request = (eventOf({url: uri}) as {nativeEvent: never}).nativeEvent;
      if (newest.current.onShouldStartLoadWithRequest?.(request) === false) return;
      setTrail(({pages, at, load}) => ({
        pages: [...pages.slice(0, at + 1), {uri}],
        at: at + 1,
        load: load + 1,
      }));
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  });

  const isLoaded = content?.load === trail.load;
  return (
    <View style={[styles.frame, props.containerStyle, props.style]} testID={props.testID}>
      {isLoaded ? (
        <iframe
          key={content.load}
          ref={frame}
          srcDoc={'srcDoc' in content ? content.srcDoc : undefined}
          src={'src' in content ? content.src : undefined}
          title={props.accessibilityLabel ?? 'Web page'}
          // Without "allow-same-origin" a page has no cookies and no storage: every visit is a private one.
          sandbox="allow-scripts allow-forms allow-popups allow-modals"
          style={{border: 0, width: '100%', height: '100%'}}
        />
      ) : (
        props.renderLoading?.()
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {flex: 1},
});
