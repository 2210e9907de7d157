import {Linking} from 'react-native';

/** Hands an address to the phone: another app, the dialler, the system browser. Rejects when refused. */
export const openUrl = async (url: string): Promise<void> => {
  await Linking.openURL(url);
};
