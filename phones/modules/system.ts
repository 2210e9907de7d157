// What the phone tells about itself, and the small things that it does.
import type {Device} from '../types';
import type {Answers} from './answering';

/** Pixels to a point. */
const scaleOf = ({platform}: Device) => (platform === 'ios' ? 3 : 2);

/**
 * An iPhone has no API level, so `api` is undefined there; `platformConstants` uses it for Android
 * alone.
 */
export const model = {
  android: {brand: 'google', manufacturer: 'Google', name: 'Pixel 8', version: '14', api: 34},
  ios: {brand: 'Apple', manufacturer: 'Apple', name: 'iPhone 14', version: '17.5', api: undefined},
};

/**
 * An iPhone gets its sizes in points along with the scale, Android gets physical pixels. A window
 * 400 points wide stays 400 on an iPhone; on Android, with scale 2, it becomes 800 pixels at 320
 * dpi, as Android counts 160 dpi as scale 1. Window and screen are the same on both.
 */
function dimensions(device: Device) {
  const {window, fontScale, platform} = device;
  const scale = scaleOf(device);
  if (platform === 'ios') {
    const metrics = {...window, scale, fontScale};
    return {window: metrics, screen: metrics};
  }
  const pixels = {
    width: window.width * scale,
    height: window.height * scale,
    scale,
    fontScale,
    densityDpi: scale * 160,
  };
  return {windowPhysicalPixels: pixels, screenPhysicalPixels: pixels};
}

/**
 * The platforms name the same facts differently: the version is `osVersion` on an iPhone and
 * `Release` on Android, where `Version` is the API level.
 */
function platformConstants({platform}: Device) {
  const {name, brand, manufacturer, version, api} = model[platform];
  const common = {
    isTesting: false,
    isDisableAnimations: false,
    reactNativeVersion: {major: 0, minor: 86, patch: 3, prerelease: null},
  };
  if (platform === 'ios')
    return {
      ...common,
      forceTouchAvailable: false,
      osVersion: version,
      systemName: 'iOS',
      interfaceIdiom: 'phone',
      isMacCatalyst: false,
    };
  return {
    ...common,
    Version: api,
    Release: version,
    Serial: 'unknown',
    Fingerprint: 'google/shiba',
    Model: name,
    uiMode: 'normal',
    Brand: brand,
    Manufacturer: manufacturer,
  };
}

type Tell = (answer: boolean) => void;
/**
 * These questions are answered through a callback, not by a returned value.
 */
const no = (tell: Tell) => tell(false);

/** The same questions have other names on each platform. */
const accessibilityOf = ({heard}: Device) => ({
  android: {
    isReduceMotionEnabled: no,
    isInvertColorsEnabled: no,
    isHighTextContrastEnabled: no,
    isTouchExplorationEnabled: no,
    isAccessibilityServiceEnabled: no,
    isGrayscaleEnabled: no,
    setAccessibilityFocus: () => undefined,
    // Nothing is spoken; the words are kept in `heard`, in the order of the announcements. `void`
    // hides the new length that `push` returns.
    announceForAccessibility: (words: string) => void heard.push(words),
    // Grants the time that was asked for, neither longer nor shorter.
    getRecommendedTimeoutMillis: (wanted: number, tell: (milliseconds: number) => void) => tell(wanted),
  },
  ios: {
    getCurrentBoldTextState: no,
    getCurrentGrayscaleState: no,
    getCurrentInvertColorsState: no,
    getCurrentReduceMotionState: no,
    getCurrentDarkerSystemColorsState: no,
    getCurrentPrefersCrossFadeTransitionsState: no,
    getCurrentReduceTransparencyState: no,
    getCurrentVoiceOverState: no,
    setAccessibilityContentSizeMultipliers: () => undefined,
    setAccessibilityFocus: () => undefined,
    announceForAccessibility: (words: string) => void heard.push(words),
    announceForAccessibilityWithOptions: (words: string) => void heard.push(words),
  },
});

interface AppException {
  message: string;
  stack?: {file?: string; lineNumber?: number; methodName: string}[];
}

/** The app has caught an error of its own and tells the phone. */
function report(device: Device, {message, stack = []}: AppException): void {
  // The error is thrown inside `device.run`, so it is up to `run` what becomes of it.
  device.run(() => {
    // Written like the lines of a JavaScript stack, for example `at render (App.js:12)`.
    const places = stack.map(
      ({methodName, file, lineNumber}) => `    at ${methodName} (${file}:${lineNumber})`,
    );
    // The new error's own stack would point to this function, so it is replaced by the message and
    // at most 12 of the app's places. Without a stack the message stands alone.
    throw Object.assign(new Error(message), {stack: [message, ...places.slice(0, 12)].join('\n')});
  });
}

export function systemModules(device: Device): Answers {
  // Taken once, when the modules are made: an `insets` object put in place of this one later is
  // not noticed here.
  const {platform, insets, global} = device;
  const accessibility = accessibilityOf(device);
  // One object for as long as these modules live. `setValues` and `deleteValues` change it in
  // place, so a later `getConstants` shows their changes.
  const settings: Record<string, unknown> = {AppleLanguages: [device.language], AppleLocale: device.language};
  return {
    PlatformConstants: {getConstants: () => platformConstants(device), getAndroidID: () => 'c0ffee'},
    DeviceInfo: {
      // Worked out at each call, so it follows the device's current window and font scale.
      getConstants: () => ({Dimensions: dimensions(device), isEdgeToEdge: platform === 'android'}),
    },
    SourceCode: {
      getConstants: () => ({
        scriptURL: platform === 'android' ? 'assets://index.android.bundle' : 'file:///app/main.jsbundle',
      }),
    },
    I18nManager: {
      // The language gets a fixed region: `en` becomes `en_SG`.
      getConstants: () => ({
        isRTL: false,
        doLeftAndRightSwapInRTL: true,
        localeIdentifier: `${device.language}_SG`,
      }),
      allowRTL: () => undefined,
      forceRTL: () => undefined,
      swapLeftAndRightInRTL: () => undefined,
    },
    StatusBarManager: {
      // The status bar is as high as the top inset, here and in `getHeight`, which answers through
      // a callback.
      getConstants: () => ({HEIGHT: insets.top, DEFAULT_BACKGROUND_COLOR: 0}),
      getHeight: (tell: (size: {height: number}) => void) => tell({height: insets.top}),
      // An iPhone asks the screens instead.
      setStyle(style: string) {
        // Any style other than `light-content` counts as dark, including the default one.
        if (platform === 'android') device.hasLightStatusBar = style === 'light-content';
      },
      setHidden: () => undefined,
      setColor: () => undefined,
      setTranslucent: () => undefined,
      setNetworkActivityIndicatorVisible: () => undefined,
    },
    AppState: {
      getConstants: () => ({initialAppState: 'active'}),
      getCurrentAppState: (tell: (state: {app_state: string}) => void) => tell({app_state: 'active'}),
    },
    Appearance: {getColorScheme: () => 'light', setColorScheme: () => undefined},
    AccessibilityInfo: accessibility.android,
    AccessibilityManager: accessibility.ios,
    SettingsManager: {
      getConstants: () => ({settings}),
      // Merges into the settings: keys that aren't named keep their values.
      setValues: (values: object) => void Object.assign(settings, values),
      // Names that aren't among the settings are passed over without an error.
      deleteValues: (names: string[]) => names.forEach(name => delete settings[name]),
    },
    SoundManager: {playTouchSound: () => undefined},
    Vibration: {
      getConstants: () => ({}),
      vibrate: () => undefined,
      vibrateByPattern: () => undefined,
      cancel: () => undefined,
    },
    // Leaves the app, which goes on in the background.
    DeviceEventManager: {
      // Only emits the event; no module is taken down, so the app can still call all of them.
      invokeDefaultBackPressHandler: () => device.emit('appStateDidChange', {app_state: 'background'}),
    },
    ExceptionsManager: {
      // This one gets a single object, the next ones a message and a stack. All three end in
      // `report`, which makes no difference between fatal and soft errors.
      reportException: (exception: AppException) => report(device, exception),
      reportFatalException: (message: string, stack: AppException['stack']) =>
        report(device, {message, stack}),
      reportSoftException: (message: string, stack: AppException['stack']) =>
        report(device, {message, stack}),
      dismissRedbox: () => undefined,
    },
    NativePerformanceCxx: {
      // The phone's own clock, which can be ahead of ours.
      now: global.nativePerformanceNow,
      // With an origin of zero, adding it to `now` leaves the reading of the phone's clock
      // unchanged.
      timeOrigin: () => 0,
      reportMark: () => undefined,
      reportMeasure: () => undefined,
      getSupportedPerformanceEntryTypes: () => ['mark', 'measure'],
    },
  };
}
