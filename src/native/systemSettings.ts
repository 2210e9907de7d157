import {Linking, Platform} from 'react-native';

export const TavrLibSettings = {
  openSettings: (): Promise<void> => Linking.openSettings(),
  openLocationServices: (): Promise<void> =>
    Platform.OS === 'ios'
      ? Linking.openSettings()
      : Linking.sendIntent('android.settings.LOCATION_SOURCE_SETTINGS'),
};
