import type {SecureStore} from './secureStore';
import {createTokenKeeper} from './tokenKeeper';

/** A browser has no keychain: the login lasts as long as the tab. */
export const TavrLibSecurity: SecureStore = {
  ...createTokenKeeper({
    get: async key => sessionStorage.getItem(key),
    set: async (key, value) => sessionStorage.setItem(key, value),
    remove: async key => sessionStorage.removeItem(key),
  }),
  /** A browser's files are blob and data addresses. */
  async calculateMD5Value(filePath) {
    const {md5Hex} = await import('./md5');
    return md5Hex(new Uint8Array(await (await fetch(filePath)).arrayBuffer()));
  },
};
