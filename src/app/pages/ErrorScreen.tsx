import React from 'react';
import {StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {usePreventHardwareBackPressEffect} from '../../ui/page/backButtonEffects';
import {FetchHandlerScreen} from '../../ui/states/FetchHandlerScreen';
import type {ApiFetchState} from '../../ui/states/fetchState';
import {NavigationBar} from '../../ui/page/NavigationBar';
import {ScreenContainer} from '../../ui/page/ScreenContainer';

declare module '../../core/screenProps' {
  interface RouteParams {
    ErrorScreen: {isNetworkError?: boolean};
  }
}

/** Where the terms check sends the user when it fails; its retry takes the launch decision afresh. */
export function ErrorScreen({navigation, route}: ScreenProps<typeof Navigation.ErrorScreen>) {
  usePreventHardwareBackPressEffect();
  const startAgain = () => navigation.navigate(Navigation.Launch);
  const failedCheck: ApiFetchState = {
    showLoaderWithRetry: true,
    isLoading: false,
    isError: true,
    errorDetails: undefined,
    isNetworkAvailable: !route.params?.isNetworkError,
    retry: startAgain,
    retryCount: 0,
    refresh: startAgain,
    isRefreshing: false,
    isRefreshingError: false,
  };
  return (
    <ScreenContainer>
      <NavigationBar title="" showBackButton={false} hideShadow screenName="ErrorScreen" />
      <View style={styles.content}>
        <FetchHandlerScreen fetch={failedCheck} />
      </View>
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({
  content: {flex: 1, justifyContent: 'center'},
});
