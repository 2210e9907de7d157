// Every screen loads on its first visit, so start-up doesn't grow with the number of screens.
import React, {
  Component,
  lazy,
  Suspense,
  useEffect,
  useState,
  type ComponentType,
  type ReactNode,
} from 'react';
import {StyleSheet, View} from 'react-native';
import {recordException} from '../core/analytics';
import type {LoadScreen} from '../core/screenProps';
import {ErrorType, ErrorView} from '../../ui/ErrorView';
import {Loader} from '../../ui/Loader';
import {defaultColor, ColorType} from '../../ui/theme';

// A loader that flashes for a moment looks like a fault; most screens are there before this time.
const LOADER_DELAY_MS = 300;

export function lazyScreen(load: LoadScreen): ComponentType<object> {
  const attempt = () => lazy(() => load().then(component => ({default: component})));
  let Screen = attempt();

  return function LazyScreen(props: object) {
    const [, retried] = useState(0);
    const retry = () => {
      Screen = attempt();
      retried(count => count + 1);
    };
    return (
      <LoadFailure onRetry={retry}>
        <Suspense fallback={<PatientLoader />}>
          <Screen {...props} />
        </Suspense>
      </LoadFailure>
    );
  };
}

function PatientLoader() {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), LOADER_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
  return <View style={styles.page}>{isLate ? <Loader /> : null}</View>;
}

/** Shown when a screen's code can't be fetched (no network in a browser) or when drawing it throws. */
class LoadFailure extends Component<{onRetry: () => void; children: ReactNode}, {hasFailed: boolean}> {
  state = {hasFailed: false};

  static getDerivedStateFromError() {
    return {hasFailed: true};
  }

  componentDidCatch(error: Error) {
    void recordException(error);
  }

  retry = () => {
    this.props.onRetry();
    this.setState({hasFailed: false});
  };

  render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <View style={styles.page}>
        <ErrorView error={ErrorType.GENERIC} retry={this.retry} screenName="LazyScreen" />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: {flex: 1, justifyContent: 'center', backgroundColor: defaultColor(ColorType.Base, 5)},
});
