import {NativeModules} from 'react-native';

export interface PushTokens {
  registerNotificationToken(): Promise<void>;
  deregisterNotificationToken(): Promise<void>;
}

/** The native side knows the push service and tells the back end of this phone. */
export const TavrBriskoNotificationHandler: PushTokens = {
  registerNotificationToken: async () =>
    NativeModules.TavrBriskoNotificationHandler?.registerNotificationToken(),
  deregisterNotificationToken: async () =>
    NativeModules.TavrBriskoNotificationHandler?.deregisterNotificationToken(),
};
