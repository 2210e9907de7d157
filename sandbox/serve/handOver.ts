// Logs a person in without the login screen. The page stands on the app's own address and leaves in
// the browser what the app would have there after a login; then it opens the app.
import type {Person} from '../state/people';
import {APP_VERSION} from '../state/switches';
import {startSession} from '../calls/tokens';
import type {World} from '../state/types';

const PATH = '/sandbox/log-in';

/** The app's own keys and forms: `src/native/tokenKeeper.ts` and `src/core/cachedAppRecord.ts`. */
export function storageAfterLogin(world: World, person: Person) {
  const {access_token: accessToken, refresh_token: refreshToken} = startSession(world, person);
  const appRecord = {
    cachedAppIdentifier: 'viderazo',
    cachedAppVersion: APP_VERSION,
    cacheLastUpdatedAt: new Date(world.now()).toISOString(),
  };
  return {
    sessionStorage: {login: JSON.stringify({accessToken, receivedAt: world.now(), refreshToken})},
    localStorage: {
      CACHED_APP_META_INFO: JSON.stringify(appRecord),
      APP_TOGGLES: JSON.stringify(world.toggles),
      ...(person.languagePreference && {APP_LANGUAGE: person.languagePreference}),
    },
  };
}

/** Undefined for every other address. */
export function handOverPage(world: World, address: URL): string | undefined {
  if (address.pathname !== PATH) return undefined;
  const person = world.people.get(address.searchParams.get('person') ?? '');
  if (!person?.hasAccount || person.state !== 'active') return 'Nobody can log in with this name.';
  const storage = JSON.stringify(storageAfterLogin(world, person)).replace(/</g, '\\u003c');
  return `<!doctype html><title>Logging in …</title><script>
for (const [name, entries] of Object.entries(${storage})) {
  window[name].clear();
  for (const [key, text] of Object.entries(entries)) window[name].setItem(key, text);
}
location.replace('/' + location.search);
</script>`;
}
