import {NativeModules, PixelRatio, Platform} from 'react-native';
import {deviceLocale} from './deviceLocale';

const LARGEST_RATIO_OF_SMALL_SCREENS = 2;

/** In a browser these answer Android, so that every rule and size has one meaning. */
export const platformUtils = {
  isiOS: (): boolean => Platform.OS === 'ios',
  isAndroid: (): boolean => Platform.OS !== 'ios',
  isSmallScreenDevice: (): boolean => PixelRatio.get() <= LARGEST_RATIO_OF_SMALL_SCREENS,
};

export const nativeDeviceUtils = {
  /** A browser gives its own language here. */
  getDeviceLocaleForAndroid: deviceLocale,
  getDeviceLocaleForiOS: deviceLocale,
  /** True when granted. Android's own picture picker needs no permission, so a build without the module has it. */
  requestPhotoLibPermissionForAndroid: (): Promise<unknown> =>
    new Promise(resolve => {
      const native = NativeModules.TavrBriskoPermission;
      if (native?.requestPhotoLibPermission) native.requestPhotoLibPermission(resolve);
      else resolve(true);
    }),
};

export const isTabletOrTv = (): boolean => Platform.OS === 'ios' && (Platform.isPad || Platform.isTV);

/** For what a browser can't do, such as animations outside the page's script. Rules never depend on it. */
export const isBrowser = Platform.OS === 'web';
