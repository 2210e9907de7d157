import React, {type Ref} from 'react';
import {WebView as PhoneWebView, type WebViewProps as PhoneWebViewProps} from 'react-native-webview';

export interface WebViewHandle {
  reload(): void;
  goBack(): void;
  goForward(): void;
  injectJavaScript(script: string): void;
}
export type WebViewProps = PhoneWebViewProps & {ref?: Ref<WebViewHandle>};

export const WebView = ({ref, ...props}: WebViewProps) => (
  <PhoneWebView ref={ref as unknown as Ref<PhoneWebView>} {...props} />
);
