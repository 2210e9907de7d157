import React, {type Ref} from 'react';
import {Platform} from 'react-native';
import {WebView as PhoneWebView, type WebViewProps as PhoneWebViewProps} from 'react-native-webview';
import {openUrl} from './links';
import {PostedPage} from './postedPage';
import {isAppLink, receiveLink} from './systemLinks';

export interface WebViewHandle {
  reload(): void;
  goBack(): void;
  goForward(): void;
  injectJavaScript(script: string): void;
}
export type WebViewProps = PhoneWebViewProps & {ref?: Ref<WebViewHandle>};
type PageFilter = NonNullable<WebViewProps['onShouldStartLoadWithRequest']>;

export function WebView({ref, source, onShouldStartLoadWithRequest, ...props}: WebViewProps) {
  const view = {
    ...props,
    ref: ref as unknown as Ref<PhoneWebView>,
    // For other addresses the library first asks the system whether an app takes them. Both systems say
    // no for most, also for links back into this app.
    originWhitelist: ['*'],
    onShouldStartLoadWithRequest: pagesOnly(onShouldStartLoadWithRequest),
  };
  if (Platform.OS === 'android' && source && 'method' in source && source.method === 'POST') {
    return <PostedPage {...view} source={source} />;
  }
  return <PhoneWebView<object> {...view} source={source} />;
}

const PAGE_ADDRESS = /^(https?|about|data|blob):/i;

/** Links for the dialler, for the mail or for an app leave the page. */
const pagesOnly =
  (mayOpen?: PageFilter): PageFilter =>
  request => {
    const {url} = request;
    if (mayOpen?.(request) === false) return false;
    if (PAGE_ADDRESS.test(url)) return true;
    if (isAppLink(url)) receiveLink(url);
    // No app for it: nothing happens, as in any browser.
    else openUrl(url).catch(() => undefined);
    return false;
  };
