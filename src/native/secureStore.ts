import {File} from 'expo-file-system';
import {
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
} from 'expo-secure-store';
import {keyValueStore} from './keyValueStore';
import {createTokenKeeper, LOGIN, type TokenKeeper, type Vault} from './tokenKeeper';

export interface SecureStore extends TokenKeeper {
  /** In lower-case hexadecimal digits. */
  calculateMD5Value(filePath: string): Promise<string>;
}

// A push can start the app behind the lock screen, where the stricter default gives no token and the
// user would find the login page. The login stays out of backups and off other phones.
const access = {keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY};

/** In the app's own storage, which goes with the app: the one since the login, the other since home. */
const HAS_LOGIN = 'HAS_LOGIN';
const traces = [HAS_LOGIN, 'CACHED_APP_META_INFO'];
let isOwnLogin = false;

/**
 * An iPhone's keychain outlives the app. Whoever deletes Tavrin leaves no login to the phone's next user,
 * so one counts only together with a trace of it in the app's own storage.
 */
const keychain: Vault = {
  async get(key) {
    if (key === LOGIN && !isOwnLogin) {
      isOwnLogin = (await Promise.all(traces.map(keyValueStore.getItem))).some(Boolean);
      if (!isOwnLogin) await keychain.remove(key);
    }
    return getItemAsync(key, access);
  },
  async set(key, value) {
    await setItemAsync(key, value, access);
    if (key !== LOGIN) return;
    isOwnLogin = true;
    // In a full phone the login lasts until the app ends. The next renewal tries again.
    await keyValueStore.setItem(HAS_LOGIN, 'yes').catch(() => undefined);
  },
  remove: key => deleteItemAsync(key, access),
};

export const TavrLibSecurity: SecureStore = {
  ...createTokenKeeper(keychain),
  async calculateMD5Value(filePath) {
    const digest = new File(filePath).md5;
    if (!digest) throw new Error('There is no such file');
    return digest;
  },
};
