/*
 * Hands screen views to the native module. Where that module is absent, optional chaining makes
 * both calls do nothing.
 */
import {NativeModules} from 'react-native';

export interface ScreenTracker {
  start(environment: string): void;
  trackScreenView(name: string): void;
}

/** Screen views for the government's web analytics. */
export const RNTracker: ScreenTracker = {
  start: environment => NativeModules.RNTracker?.start(environment),
  trackScreenView: name => NativeModules.RNTracker?.trackScreenView(name),
};
