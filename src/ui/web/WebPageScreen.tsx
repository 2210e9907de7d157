import React, {useCallback} from 'react';
import {KeyboardAvoidingView, StyleSheet, type StyleProp, type ViewStyle} from 'react-native';
import type {ScreenProps} from '../../core/screenProps';
import {ACTIVITY_HISTORY, DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {platformUtils} from '../../native/platform';
import {useHardwareBackPressEffect} from '../page/backButtonEffects';
import {NavigationBar} from '../page/NavigationBar';
import {ScreenContainer} from '../page/ScreenContainer';
import type {Buttons} from './BrowserToolbar';
import {WebBrowser, WebBrowserforBookingSg} from './WebBrowser';

export interface WebPageParams {
  targetUrl?: string;
  /** A text key, or a finished text. */
  title?: string;
  disableToolbar?: boolean;
  /** Of the navigation bar. */
  style?: StyleProp<ViewStyle>;
  /** For the appointment-booking browser. */
  visibleButtons?: Buttons[];
  /** Runs on either back button. True keeps the hardware back button from doing anything else. */
  onBackPress?: () => boolean | void;
  useAppointmentBookingWebBrowser?: boolean;
}

declare module '../../core/screenProps' {
  interface RouteParams {
    WebPage: WebPageParams;
  }
}

export function WebPageScreen({route}: ScreenProps<'WebPage'>) {
  const {targetUrl, title = '', disableToolbar = false, onBackPress, ...page} = route.params ?? {};
  const {t} = useTranslation([ACTIVITY_HISTORY, DASHBOARD_MANAGEMENT]);
  useHardwareBackPressEffect(useCallback(() => (onBackPress ? onBackPress() === true : true), [onBackPress]));

  const Browser = page.useAppointmentBookingWebBrowser ? WebBrowserforBookingSg : WebBrowser;
  return (
    <ScreenContainer>
      {/* Measured from the top of the screen: around the page alone, it would leave out the bar's height. */}
      <KeyboardAvoidingView behavior="height" enabled={platformUtils.isAndroid()} style={styles.room}>
        <NavigationBar
          title={(title && t(title as 'Appointment-AppHeader')) || 'NULL'}
          titleTestID="page-header"
          backButtonTestID="page-back-button"
          screenName="ExternalWebPage"
          showBackButton
          hideShadow
          style={page.style}
          backButtonAction={() => void onBackPress?.()}
        />
        <Browser startUrl={targetUrl} disableToolbar={disableToolbar} visibleButtons={page.visibleButtons} />
      </KeyboardAvoidingView>
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({room: {flex: 1}});
