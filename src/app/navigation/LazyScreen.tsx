// Every screen loads on its first visit, so start-up doesn't grow with the number of screens. React's own
// `lazy` would hold each new screen back until its fallback has stood for a third of a second.
import React, {useContext, useEffect, useReducer, useState, type ComponentType} from 'react';
import {NavigationContext} from '@react-navigation/native';
import {StyleSheet, View} from 'react-native';
import {NetworkError} from '../../api/errors';
import {noteDrawnScreen} from '../../native/idle';
import {isInternetReachable} from '../../native/reachability';
import type {LoadScreen} from '../../core/screenProps';
import {NavigationBar} from '../../ui/page/NavigationBar';
import {CrashBoundary} from '../../ui/states/CrashBoundary';
import {ErrorType, ErrorView} from '../../ui/states/ErrorView';
import {defaultColor, ColorType} from '../../ui/theme/theme';
import {PatientLoader} from './PatientLoader';

// Most screens are there before this time.
const LOADER_DELAY_MS = 300;

export interface LazyScreen {
  Screen: ComponentType<object>;
  /** Fetches the code ahead of the first visit. */
  prepare: () => Promise<void>;
}

export function lazyScreen(load: LoadScreen): LazyScreen {
  let Loaded: ComponentType<object> | undefined;
  const prepare = async () => {
    Loaded ??= await load();
  };

  function Content(props: object) {
    const [, redraw] = useReducer((count: number) => count + 1, 0);
    const [failure, setFailure] = useState<unknown>();
    useEffect(() => {
      if (!Loaded) prepare().then(redraw, error => withCause(error).then(setFailure));
    }, []);
    const isThere = !!Loaded;
    useEffect(() => {
      if (isThere) noteDrawnScreen();
    }, [isThere]);
    // To the boundary below, whose retry starts afresh.
    if (failure) throw failure;
    return Loaded ? <Loaded {...props} /> : <PatientLoader delayMs={LOADER_DELAY_MS} />;
  }

  const Screen = (props: object) => (
    <CrashBoundary fallback={(failure, retry) => <FailedScreen failure={failure} retry={retry} />}>
      <Content {...props} />
    </CrashBoundary>
  );
  return {Screen, prepare};
}

const withCause = async (error: unknown) =>
  (await isInternetReachable()) === false ? new NetworkError() : error;

/** In place of a screen whose code can't be fetched (no network in a browser), or that can't be drawn. */
function FailedScreen({failure, retry}: {failure: unknown; retry: () => void}) {
  // The gallery shows screens without a navigator around them.
  const canGoBack = useContext(NavigationContext)?.canGoBack() ?? false;
  return (
    <View style={styles.page}>
      {canGoBack ? <NavigationBar title="" showBackButton screenName="LazyScreen" /> : null}
      <View style={styles.message}>
        <ErrorView
          error={failure instanceof NetworkError ? ErrorType.NETWORK : ErrorType.GENERIC}
          retry={retry}
          screenName="LazyScreen"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: defaultColor(ColorType.Base, 4)},
  message: {flex: 1, justifyContent: 'center'},
});
