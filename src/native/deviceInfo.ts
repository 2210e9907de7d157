import * as Application from 'expo-application';
import * as Device from 'expo-device';

const known = async (value: string | null): Promise<string> => {
  if (!value) throw new Error('The phone does not tell');
  return value;
};

export const TavrDeviceInfo = {
  getDeviceManufacturer: () => known(Device.manufacturer),
  getDeviceModel: () => known(Device.modelName),
  getDeviceOSVersion: () => known(Device.osVersion),
  getAppVersion: () => known(Application.nativeApplicationVersion),
};
