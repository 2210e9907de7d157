/*
 * Runs the secure store on two maps, for keychain and ordinary storage, through several app
 * starts. The maps outlast a module reset, as stored data outlasts a process.
 */
import type {SecureStore} from './secureStore';

/**
 * Jest lifts the mock factories above the imports and lets them use outer variables only if their
 * names begin with "mock".
 */
const mockKeychain = new Map<string, string>();
const mockStorage = new Map<string, string>();
let mockIsFull = false;
jest.mock('expo-secure-store', () => ({
  getItemAsync: async (key: string) => mockKeychain.get(key) ?? null,
  setItemAsync: async (key: string, text: string) => void mockKeychain.set(key, text),
  deleteItemAsync: async (key: string) => void mockKeychain.delete(key),
}));
jest.mock('./keyValueStore', () => ({
  keyValueStore: {
    getItem: async (key: string) => mockStorage.get(key) ?? null,
    async setItem(key: string, text: string) {
      if (mockIsFull) throw new Error('disk full');
      mockStorage.set(key, text);
    },
  },
}));

beforeEach(() => {
  mockKeychain.clear();
  mockStorage.clear();
  mockIsFull = false;
});

/**
 * After the reset, require runs the store's module afresh, so nothing it held in memory remains.
 */
function startApp(): SecureStore {
  jest.resetModules();
  return (require('./secureStore') as typeof import('./secureStore')).TavrLibSecurity;
}
const loginOf = (store: SecureStore) => store.retrieveAccessToken().catch(() => undefined);

test('a login outlives the end of the app, and not its removal from an iPhone', async () => {
  await startApp().setAccessToken('token');
  expect(await loginOf(startApp())).toBe('token');

  // Removing an iPhone app empties its storage but leaves the keychain, so "token" is still in the
  // other map.
  mockStorage.clear();
  const installedAgain = startApp();
  expect(await loginOf(installedAgain)).toBeUndefined();
  // Nothing of it comes back with the next user's login.
  await installedAgain.setRefreshToken('of somebody else');
  expect(await loginOf(startApp())).toBeUndefined();
});

test('a full phone keeps nobody from logging in', async () => {
  // Storage writes now throw, yet setting the token must not reject.
  mockIsFull = true;
  const store = startApp();
  await store.setAccessToken('token');
  expect(await loginOf(store)).toBe('token');
});
