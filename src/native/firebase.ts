import {NativeModules} from 'react-native';

export interface Analytics {
  log(text: string): void;
  logAnalyticsEvent(event: {name: string; params: Record<string, unknown>}): void;
  recordException(crash: object): Promise<void>;
}

/** Analytics events and crash reports. A build without the service sends nothing. */
export const TavrRNFirebase: Analytics = {
  log: text => NativeModules.TavrRNFirebase?.log(text),
  logAnalyticsEvent: event => NativeModules.TavrRNFirebase?.logAnalyticsEvent(event),
  recordException: async crash => NativeModules.TavrRNFirebase?.recordException(crash),
};
