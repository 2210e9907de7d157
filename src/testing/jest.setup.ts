if (process.env.SLOW) require('./slowMachine');
jest.mock('@testing-library/react-native', () => require('./freshBanners'));
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('react-native-webview', () => ({WebView: 'WebView'}));
jest.mock('lottie-react-native', () => 'LottieView');
jest.mock('expo-video', () => ({useVideoPlayer: () => ({}), VideoView: 'VideoView'}));
jest.mock('expo-secure-store', () => {
  const texts = new Map<string, string>();
  return {
    getItemAsync: async (key: string) => texts.get(key) ?? null,
    setItemAsync: async (key: string, text: string) => void texts.set(key, text),
    deleteItemAsync: async (key: string) => void texts.delete(key),
  };
});
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
jest.mock('../native/notificationPermission', () => ({requestNotificationPermission: async () => undefined}));
jest.mock('expo-network', () => ({
  getNetworkStateAsync: async () => ({
    isInternetReachable: require('../../sandbox/serve/inProcess').isNetworkOn(),
  }),
}));
// A test has no first screen to wait for.
jest.mock('../native/idle', () => ({whenIdle: async () => undefined, noteDrawnScreen: () => undefined}));
jest.mock('../native/random', () => ({
  randomBytes: (count: number) => crypto.getRandomValues(new Uint8Array(count)),
  randomUUID: () => crypto.randomUUID(),
}));
jest.mock('../native/trackerManager', () => require('./simulatedTrackers'));
