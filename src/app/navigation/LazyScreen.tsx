// Every screen loads on its first visit, so start-up doesn't grow with the number of screens. React's own
// `lazy` would hold each new screen back until its fallback has stood for a third of a second.
import React, {Component, useEffect, useReducer, useState, type ComponentType, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {NetworkError} from '../../api/errors';
import {isInternetReachable} from '../../native/reachability';
import {recordException} from '../../core/analytics';
import type {LoadScreen} from '../../core/screenProps';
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
    // To the boundary below, whose retry starts afresh.
    if (failure) throw failure;
    return Loaded ? <Loaded {...props} /> : <PatientLoader delayMs={LOADER_DELAY_MS} />;
  }

  const Screen = (props: object) => (
    <LoadFailure>
      <Content {...props} />
    </LoadFailure>
  );
  return {Screen, prepare};
}

const withCause = async (error: unknown) =>
  (await isInternetReachable()) === false ? new NetworkError() : error;

/** Shown when a screen's code can't be fetched (no network in a browser) or when drawing it throws. */
class LoadFailure extends Component<{children: ReactNode}, {failure?: unknown}> {
  state: {failure?: unknown} = {};

  static getDerivedStateFromError(failure: unknown) {
    return {failure};
  }

  componentDidCatch(error: Error) {
    void recordException(error);
  }

  retry = () => this.setState({failure: undefined});

  render() {
    const {failure} = this.state;
    if (!failure) return this.props.children;
    return (
      <View style={styles.page}>
        <ErrorView
          error={failure instanceof NetworkError ? ErrorType.NETWORK : ErrorType.GENERIC}
          retry={this.retry}
          screenName="LazyScreen"
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: {flex: 1, justifyContent: 'center', backgroundColor: defaultColor(ColorType.Base, 4)},
});
