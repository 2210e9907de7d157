import {deleteItemAsync, getItemAsync, setItemAsync} from 'expo-secure-store';
import {createTokenKeeper} from './tokenKeeper';

/** The phone's keychain. */
export const TavrLibSecurity = createTokenKeeper({
  get: key => getItemAsync(key),
  set: (key, value) => setItemAsync(key, value),
  remove: key => deleteItemAsync(key),
});
