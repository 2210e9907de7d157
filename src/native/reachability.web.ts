import {isSimulatedNetworkOn} from './simulator.web';

/** A browser always knows: a definite yes or no. */
export const isInternetReachable = async (): Promise<boolean | undefined> =>
  navigator.onLine && isSimulatedNetworkOn();
