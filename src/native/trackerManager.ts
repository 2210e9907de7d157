import {NativeModules} from 'react-native';

/** The phone's tracker manager: the agency's Bluetooth trackers and the phone's health platforms, one at a time. */
export interface TrackerManager {
  /** Model codes that this phone can read. */
  supportList?: readonly string[];
  buildTracker(config: object): Promise<void>;
  setup(options: object): Promise<void>;
  /** Releases the tracker; never waited for. */
  teardownDevice(): void;
  getFirmwareVersion(): Promise<string>;
}

const absent = async (): Promise<never> => {
  throw new Error('This phone has no tracker manager');
};

export const KTLTrackerManager: TrackerManager = NativeModules.KTLTrackerManager ?? {
  buildTracker: absent,
  setup: absent,
  teardownDevice: () => undefined,
  getFirmwareVersion: absent,
};
