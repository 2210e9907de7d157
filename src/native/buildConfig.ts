import {NativeModules} from 'react-native';

/** The constants that the phone's build fills in, looked up at every call. */
export const RNTavrLibConfig = (): Readonly<Record<string, unknown>> | undefined =>
  NativeModules.RNTavrLibConfig;
