import {createTokenKeeper} from './tokenKeeper';

/** A browser has no keychain: the login lasts as long as the tab. */
export const TavrLibSecurity = createTokenKeeper({
  get: async key => sessionStorage.getItem(key),
  set: async (key, value) => sessionStorage.setItem(key, value),
  remove: async key => sessionStorage.removeItem(key),
});
