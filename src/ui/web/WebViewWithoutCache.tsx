// A private web view for pages on which the user logs in elsewhere. It leaves no cookie behind.
import React, {useEffect, useState, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {useAppState} from '../../core/appState';
import {ExternalConfigs} from '../../core/externalConfigs';
import {clearCookies} from '../../native/cookies';
import {WebView, type WebViewProps} from '../../native/webView';
import {ErrorType, ErrorView} from '../states/ErrorView';
import {FullScreenWithCenterContent} from '../states/FetchHandlerScreen';
import {Loader} from '../states/Loader';
import {ColorType, defaultColor} from '../theme/theme';

interface WebViewWithoutCacheProps extends Omit<WebViewProps, 'source'> {
  /** The maker's own site when missing. */
  url?: string;
  /** Both together open the address with this method and the body as JSON. */
  method?: string;
  body?: Record<string, unknown>;
}

export function WebViewWithoutCache({url, method, body, onHttpError, ...webView}: WebViewWithoutCacheProps) {
  const externalConfigs = useAppState('externalConfigs');
  const makersSite = externalConfigs.TAVR_APP_MVL_BASE_URL ?? ExternalConfigs.TAVR_APP_MVL_BASE_URL;
  const [isHttpError, setIsHttpError] = useState(false);
  useEffect(() => clearCookies, []);

  const request =
    method && body
      ? {method, body: JSON.stringify(body), headers: {'Content-Type': 'application/json'}}
      : undefined;
  return (
    <View style={styles.fill}>
      <WebView
        incognito
        cacheEnabled={false}
        cacheMode="LOAD_NO_CACHE"
        startInLoadingState
        javaScriptCanOpenWindowsAutomatically
        onShouldStartLoadWithRequest={({url: next}) => next !== makersSite}
        renderLoading={() => (
          <Cover>
            <Loader />
          </Cover>
        )}
        renderError={() => <PageError />}
        {...webView}
        source={{uri: url || makersSite, ...request}}
        onHttpError={event => {
          setIsHttpError(true);
          onHttpError?.(event);
        }}
      />
      {isHttpError ? <PageError /> : null}
    </View>
  );
}

const PageError = () => (
  <Cover>
    <ErrorView error={ErrorType.GENERIC} screenName="WebViewWithoutCache-viewWrapper" />
  </Cover>
);

const Cover = ({children}: {children: ReactNode}) => (
  <View style={styles.cover}>
    <FullScreenWithCenterContent>{children}</FullScreenWithCenterContent>
  </View>
);

const styles = StyleSheet.create({
  // A field and its label stay in sight, whatever stands above and however high the keyboard is.
  fill: {flexGrow: 1, flexShrink: 0, flexBasis: 160, backgroundColor: defaultColor(ColorType.Base, 5)},
  cover: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    backgroundColor: defaultColor(ColorType.Base, 5),
  },
});
