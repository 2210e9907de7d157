import {getNetworkStateAsync} from 'expo-network';

/** Undefined while the phone itself doesn't know. */
export const isInternetReachable = async (): Promise<boolean | undefined> =>
  (await getNetworkStateAsync()).isInternetReachable;
