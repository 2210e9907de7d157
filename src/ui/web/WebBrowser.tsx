// The app's own browser: a web view over a toolbar. Pages can share a picture and post messages. The screen
// around it makes room for the keyboard.
import React, {useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {useAppState} from '../../core/appState';
import {ExternalConfigs} from '../../core/externalConfigs';
import {KTLRNLogger} from '../../core/logger';
import {openUrl} from '../../native/links';
import {platformUtils} from '../../native/platform';
import {WebView, type WebViewHandle} from '../../native/webView';
import {usePreventHardwareBackPressEffect} from '../page/backButtonEffects';
import {BannerNotification} from '../overlays/banners';
import {ErrorType, ErrorView} from '../states/ErrorView';
import {Loader} from '../states/Loader';
import {ColorType, defaultColor, defaultSpacing, SpacingType} from '../theme/theme';
import {BrowserToolbar, Buttons} from './BrowserToolbar';
import {open} from './sharePictureFromPage';

export interface WebBrowserProps {
  /** The page's address; with `isHTML`, the page itself. */
  startUrl?: string;
  isHTML?: boolean;
  /** Runs in the page once it has loaded. */
  injectedJavascript?: string;
  /** Receives every message that the page posts. */
  onMessageReceived?: (message: Record<string, unknown>) => void;
  disableToolbar?: boolean;
}

interface PageBrowserProps extends WebBrowserProps {
  visibleButtons?: readonly Buttons[];
  toolbarName: string;
  errorName: string;
}

export const WebBrowser = (props: WebBrowserProps) => (
  <PageBrowser {...props} toolbarName="WebBrowser" errorName="WebBrowser-ErrorView" />
);

interface BookingBrowserProps extends Pick<WebBrowserProps, 'startUrl' | 'disableToolbar'> {
  /** All four when missing or empty. */
  visibleButtons?: readonly Buttons[];
}

/** For the appointment-booking service: its own choice of buttons, and no way out by the back button. */
export function WebBrowserforBookingSg({visibleButtons, ...props}: BookingBrowserProps) {
  usePreventHardwareBackPressEffect();
  return (
    <PageBrowser
      {...props}
      visibleButtons={visibleButtons?.length ? visibleButtons : Object.values(Buttons)}
      toolbarName="WebBrowserForBookingSG"
      errorName="WebBrowserForBookingSg-ErrorView"
    />
  );
}

// The document viewer now and then answers with an empty page.
const MAX_RELOADS_OF_EMPTY_PAGE = 10;

const SHARE_BRIDGE = `window.shareImageForAndroid = function (request) {
  window.ReactNativeWebView.postMessage(JSON.stringify(request));
};
true;`;

function PageBrowser({
  startUrl = '',
  isHTML = false,
  injectedJavascript,
  onMessageReceived,
  disableToolbar,
  visibleButtons,
  toolbarName,
  errorName,
}: PageBrowserProps) {
  const externalConfigs = useAppState('externalConfigs');
  const webView = useRef<WebViewHandle>(null);
  const reloadsLeft = useRef(MAX_RELOADS_OF_EMPTY_PAGE);
  const [history, setHistory] = useState({canGoBack: false, canGoForward: false});
  const [isHttpError, setIsHttpError] = useState(false);

  // Android's web view can't show a PDF.
  const needsViewer = !isHTML && startUrl.endsWith('.pdf') && platformUtils.isAndroid();
  const viewer = externalConfigs.TAVR_APP_ANDROID_PDF ?? ExternalConfigs.TAVR_APP_ANDROID_PDF;
  const uri = needsViewer ? `${viewer}&url=${startUrl}` : startUrl;

  // After an HTTP error the web view is gone; bringing it back loads the start page again.
  const reload = () => (isHttpError ? setIsHttpError(false) : webView.current?.reload());
  const error = <BrowserError screenName={errorName} retry={reload} />;

  return (
    <View style={styles.fill}>
      <View style={styles.page}>
        {isHttpError ? (
          error
        ) : (
          <WebView
            ref={webView}
            source={isHTML ? {html: startUrl} : {uri}}
            startInLoadingState={startUrl !== ''}
            renderLoading={() => <BrowserLoader />}
            renderError={() => error}
            injectedJavaScriptBeforeContentLoaded={SHARE_BRIDGE}
            injectedJavaScript={injectedJavascript}
            onNavigationStateChange={({canGoBack, canGoForward}) => setHistory({canGoBack, canGoForward})}
            onLoadEnd={({nativeEvent}) => {
              if (!needsViewer || nativeEvent.title !== '' || reloadsLeft.current === 0) return;
              reloadsLeft.current -= 1;
              webView.current?.reload();
            }}
            onMessage={({nativeEvent}) => void handleMessage(nativeEvent.data, onMessageReceived)}
            onHttpError={({nativeEvent}) => {
              KTLRNLogger.error('WebBrowser', `WebView onHttpError: ${nativeEvent.description}`);
              setIsHttpError(true);
            }}
            onError={({nativeEvent: {domain, code, description}}) =>
              KTLRNLogger.error('WebBrowser', `WebView renderError: ${domain} ${code} ${description}`)
            }
          />
        )}
      </View>
      {disableToolbar ? null : (
        <BrowserToolbar
          analyticsPrefix={toolbarName}
          visibleButtons={visibleButtons}
          actions={{
            [Buttons.buttonBack]: history.canGoBack ? () => webView.current?.goBack() : undefined,
            [Buttons.buttonForward]: history.canGoForward ? () => webView.current?.goForward() : undefined,
            [Buttons.buttonRefresh]: startUrl ? reload : undefined,
            [Buttons.buttonExternal]: startUrl
              ? () => void openUrl(startUrl).catch(() => BannerNotification.genericError())
              : undefined,
          }}
        />
      )}
    </View>
  );
}

async function handleMessage(
  text: string,
  onMessageReceived: WebBrowserProps['onMessageReceived'],
): Promise<void> {
  try {
    const message = JSON.parse(text) as Record<string, unknown>;
    onMessageReceived?.(message);
    if (platformUtils.isAndroid()) await open({url: String(message.url)});
  } catch (error) {
    KTLRNLogger.error('Android sharing failed reason:', String(error));
  }
}

const BrowserLoader = () => (
  <View style={styles.cover}>
    <Loader />
  </View>
);

const BrowserError = ({screenName, retry}: {screenName: string; retry: () => void}) => (
  <View testID="errorView" style={[styles.cover, styles.error]}>
    <ErrorView error={ErrorType.GENERIC} retry={retry} screenName={screenName} />
  </View>
);

const styles = StyleSheet.create({
  fill: {flex: 1},
  page: {flex: 1, backgroundColor: defaultColor(ColorType.Base, 5)},
  cover: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    backgroundColor: defaultColor(ColorType.Base, 5),
  },
  error: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: defaultSpacing(SpacingType.Large),
  },
});
