// Expo's modules that only answer a question or keep a text.
import {createHash, randomFillSync, randomUUID} from 'node:crypto';
import type {Device} from '../types';
import {appError, type Answers} from './answering';
import {whileAway} from './appState';
import {browserModule} from './inAppBrowser';
import {appSettings} from './installed';
import {permissionOf, requestPermission, type PermissionAnswer} from './permissions';
import {model} from './system';

/**
 * Node's name for the algorithm has no hyphen: 'SHA-256' becomes 'SHA256'.
 */
const digest = (algorithm: string, data: string | Uint8Array, encoding: 'hex' | 'base64') =>
  createHash(algorithm.replace('-', '')).update(data).digest(encoding);

const languageNames: Record<string, string> = {zh: 'zh-Hans', ms: 'ms', ta: 'ta', en: 'en'};

function localization({language}: Device) {
  // A language that isn't in the table stands for itself: 'zh' gives 'zh-Hans-SG', 'fr' would give
  // 'fr-SG'. The region is Singapore whatever the language.
  const languageTag = `${languageNames[language] ?? language}-SG`;
  const locale = {
    languageTag,
    languageCode: language,
    languageScriptCode: null,
    regionCode: 'SG',
    languageRegionCode: 'SG',
    languageCurrencyCode: 'SGD',
    languageCurrencySymbol: '$',
    currencyCode: 'SGD',
    currencySymbol: '$',
    decimalSeparator: '.',
    digitGroupingSeparator: ',',
    textDirection: 'ltr',
    measurementSystem: 'metric',
    temperatureUnit: 'celsius',
  };
  const calendar = {calendar: 'gregory', timeZone: 'Asia/Singapore', uses24hourClock: true, firstWeekday: 1};
  return {getLocales: () => [locale], getCalendars: () => [calendar]};
}

/**
 * Texts are kept in `device.secrets`, not in this module, so they can be set or looked at from
 * outside. The functions with and without `Sync` go through the same `read` and `write` and see
 * each other's changes at once.
 */
function secureStore({secrets, platform}: Device) {
  // A key that was never written gives null, while a stored empty text stays an empty text.
  const read = (key: string) => secrets[key] ?? null;
  const write = (value: string, key: string) => {
    secrets[key] = value;
    return platform === 'ios' ? true : undefined;
  };
  return {
    AFTER_FIRST_UNLOCK: 0,
    AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: 1,
    ALWAYS: 2,
    WHEN_PASSCODE_SET_THIS_DEVICE_ONLY: 3,
    ALWAYS_THIS_DEVICE_ONLY: 4,
    WHEN_UNLOCKED: 5,
    WHEN_UNLOCKED_THIS_DEVICE_ONLY: 6,
    getValueWithKeySync: read,
    setValueWithKeySync: write,
    getValueWithKeyAsync: async (key: string) => read(key),
    setValueWithKeyAsync: async (value: string, key: string) => write(value, key),
    // `void` drops the result of `delete`, so the promise gives undefined, also for a key that
    // isn't there.
    deleteValueWithKeyAsync: async (key: string) => void delete secrets[key],
    canUseBiometricAuthentication: () => false,
  };
}

function location(device: Device) {
  // Made anew for each request, so a changed `device.around.place` counts from the next one. The
  // time comes from the app's own `Date`, to agree with the clock the app reads.
  const position = () => ({
    coords: {...device.around.place, altitude: 10, accuracy: 5, altitudeAccuracy: 5, heading: 0, speed: 0},
    timestamp: (device.global.Date as DateConstructor).now(),
  });
  // Each platform adds its own part to the plain answer: granted on an iPhone adds the scope
  // 'whenInUse', on Android the accuracy 'fine'; refused, both say 'none'.
  const detailed = (answer: PermissionAnswer) =>
    device.platform === 'ios'
      ? {...answer, ios: {scope: answer.granted ? 'whenInUse' : 'none', accuracy: 'full'}}
      : {...answer, android: {accuracy: answer.granted ? 'fine' : 'none'}};
  // Looks at the permission on every call and doesn't ask for it: the app has to request it first,
  // or the promise is rejected.
  const locate = async () => {
    if (permissionOf(device, 'location').granted) return position();
    throw appError(device, 'ERR_LOCATION_UNAUTHORIZED', 'Not authorized to use location services');
  };
  return {
    getForegroundPermissionsAsync: async () => detailed(permissionOf(device, 'location')),
    requestForegroundPermissionsAsync: async () => detailed(await requestPermission(device, 'location')),
    hasServicesEnabledAsync: async () => true,
    // No earlier position is ever known, so an app that tries this first has to go on to
    // `getCurrentPositionAsync`.
    getLastKnownPositionAsync: async () => null,
    getCurrentPositionAsync: locate,
  };
}

export function basicModules(device: Device): Answers {
  // `around` and `fonts` are held by reference: changes inside them, such as going offline, are
  // seen by the functions below, but putting another object in their place on the device would not
  // be.
  const {platform, around, fonts} = device;
  const settings = appSettings();
  const {name: modelName, brand, manufacturer, version, api} = model[platform];
  const nothing = () => undefined;
  const done = async () => true;
  return {
    ExpoSecureStore: secureStore(device),
    ExpoLocalization: localization(device),
    ExpoLocation: location(device),
    ExpoWebBrowser: browserModule(device),
    ExpoFontLoader: {
      getLoadedFonts: () => [...fonts.keys()],
      // Only notes which address belongs to the name, for whoever draws the text; loading a name
      // again replaces its address. `getLoadedFonts` lists the same map.
      loadAsync: async (name: string, address: string) => void fonts.set(name, address),
    },
    ExpoAsset: {downloadAsync: async (address: string) => address},
    ExpoCrypto: {
      // Fills the app's own array in place, as the caller expects, rather than handing back a new
      // one.
      getRandomValues: (array: Uint8Array) => randomFillSync(array),
      randomUUID: () => randomUUID(),
      digestString: (algorithm: string, text: string, {encoding}: {encoding: 'hex' | 'base64'}) =>
        digest(algorithm, text, encoding),
      digestStringAsync: async (algorithm: string, text: string, {encoding}: {encoding: 'hex' | 'base64'}) =>
        digest(algorithm, text, encoding),
    },
    ExponentConstants: {
      sessionId: randomUUID(),
      executionEnvironment: 'bare',
      statusBarHeight: device.insets.top,
      deviceName: modelName,
      systemFonts: [],
      manifest: null,
      platform: platform === 'ios' ? {ios: {buildNumber: '1'}} : {android: {}},
      getWebViewUserAgentAsync: async () => `Mozilla/5.0 (${modelName})`,
    },
    ExpoDevice: {
      isDevice: true,
      brand,
      manufacturer,
      modelName,
      modelId: 'iPhone14,7',
      osName: platform === 'ios' ? 'iOS' : 'Android',
      osVersion: version,
      platformApiLevel: api,
      deviceName: modelName,
      deviceType: 1,
      deviceYearClass: 2023,
      totalMemory: 8e9,
      designName: 'shiba',
      productName: 'shiba',
      osBuildId: 'build',
      osInternalBuildId: 'build',
      osBuildFingerprint: 'google/shiba',
      supportedCpuArchitectures: ['arm64'],
    },
    ExpoApplication: {
      applicationName: settings.name,
      applicationId: platform === 'ios' ? settings.ios.bundleIdentifier : settings.android.package,
      nativeApplicationVersion: settings.version,
      nativeBuildVersion: '1',
      androidId: 'c0ffee',
    },
    ExpoNetwork: {
      // Read at each call, so all three answers follow `around.isOnline` together: offline gives
      // 'NONE', false and false.
      getNetworkStateAsync: async () => ({
        type: around.isOnline ? 'WIFI' : 'NONE',
        isConnected: around.isOnline,
        isInternetReachable: around.isOnline,
      }),
    },
    ExpoSplashScreen: {
      setOptions: nothing,
      hide: nothing,
      hideAsync: done,
      preventAutoHideAsync: done,
      internalPreventAutoHideAsync: done,
      internalMaybeHideAsync: done,
    },
    ExpoKeepAwake: {activate: done, deactivate: done, isActivated: async () => false},
    ExpoClipboard: {
      isPasteButtonAvailable: true,
      // Kept in `around.copied`, where the two functions below read it and where it can also be
      // set from outside, as if copied in another app.
      async setStringAsync(text: string) {
        around.copied = text;
        return true;
      },
      getStringAsync: async () => around.copied ?? '',
      // An empty text counts as nothing copied, just as when nothing ever was.
      hasStringAsync: async () => Boolean(around.copied),
    },
    ExpoSharing: {
      // The share sheet covers the app, so the app is told that it is away, the address is noted
      // after 5 ms, and then it is told that it is active again. The promise settles only after
      // that.
      shareAsync: (address: string) => whileAway(device, () => device.shared.push(address)),
    },
  };
}
