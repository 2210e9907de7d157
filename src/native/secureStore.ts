import {File} from 'expo-file-system';
import {
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
} from 'expo-secure-store';
import {createTokenKeeper, type TokenKeeper} from './tokenKeeper';

export interface SecureStore extends TokenKeeper {
  /** In lower-case hexadecimal digits. */
  calculateMD5Value(filePath: string): Promise<string>;
}

// A push can start the app behind the lock screen, where the stricter default gives no token and the
// user would find the login page. The login stays out of backups and off other phones.
const access = {keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY};

/** The phone's keychain. */
export const TavrLibSecurity: SecureStore = {
  ...createTokenKeeper({
    get: key => getItemAsync(key, access),
    set: (key, value) => setItemAsync(key, value, access),
    remove: key => deleteItemAsync(key, access),
  }),
  async calculateMD5Value(filePath) {
    const digest = new File(filePath).md5;
    if (!digest) throw new Error('There is no such file');
    return digest;
  },
};
