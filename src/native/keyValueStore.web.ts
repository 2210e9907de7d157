import type {KeyValueStore} from './keyValueStore';

let shared = new Set<string>();

// Each tab of a browser may have a login of its own, which lasts as long as the tab. So does what is stored
// for it; a copy that all tabs shared would show one person what belongs to another.
const placeOf = (key: string): Storage => (shared.has(key) ? localStorage : sessionStorage);

/** The login's own tokens lie in the tab's storage too, and are nobody's business here. */
const PREFIX = 'stored:';

const nameOf = (key: string): string => (shared.has(key) ? key : PREFIX + key);
const ownKeys = (): string[] =>
  Object.keys(sessionStorage).flatMap(name => (name.startsWith(PREFIX) ? name.slice(PREFIX.length) : []));

export const keyValueStore: KeyValueStore = {
  getItem: async key => placeOf(key).getItem(nameOf(key)),
  setItem: async (key, text) => placeOf(key).setItem(nameOf(key), text),
  removeItem: async key => placeOf(key).removeItem(nameOf(key)),
  getAllKeys: async () => [...Object.keys(localStorage).filter(key => shared.has(key)), ...ownKeys()],
  multiRemove: async keys => keys.forEach(key => placeOf(key).removeItem(nameOf(key))),
  shareBetweenLogins: keys => {
    shared = new Set(keys);
  },
};
