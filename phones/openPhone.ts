// A phone of one of the sandbox's people, on which they have logged in.
import {setTimeout as pause} from 'node:timers/promises';
import {storageAfterLogin} from '../sandbox/serve/handOver';
import type {Sandbox} from '../sandbox/serve/start';
import {bundleFor} from './bundle';
import {Phone} from './phone';
import type {Around, Platform} from './types';

interface Wish {
  platform: Platform;
  sandbox: Sandbox;
  /** Their id in `sandbox/state/people.ts`. Without one, the app is new on the phone. */
  person?: string;
  fontScale?: number;
  /** Two letters: en, zh, ms, ta. */
  language?: string;
  around?: Partial<Around>;
}

export interface OpenPhone extends Phone {
  /** Opens a screen afresh, and waits until it stands. */
  go(route: string, params?: object): Promise<void>;
  currentRoute(): string | undefined;
}

interface Container {
  canGoBack(): boolean;
  goBack(): void;
  getCurrentRoute(): {name: string} | undefined;
}
interface Navigation {
  navigateAfresh(route: string, params?: object): void;
  reset(route: string, params?: object): void;
}

/** A screen can refuse to be left. */
const DEEPEST = 20;

export async function openPhone({sandbox, person, language, ...wish}: Wish): Promise<OpenPhone> {
  const phone = new Phone({
    ...wish,
    language,
    bundle: await bundleFor(wish.platform),
    build: {...sandbox.buildConfig()},
    now: () => sandbox.world.now(),
    ...(person && leftByLogin(sandbox, person, language)),
  });
  const container = () => phone.moduleWith<Container>('container');
  const currentRoute = () => container().getCurrentRoute()?.name;

  await phone.rest();

  return Object.assign(phone, {
    currentRoute,
    async go(route: string, params: object = {}) {
      for (let steps = 0; steps < DEEPEST && container().canGoBack(); steps++) {
        container().goBack();
        await pause(1);
      }
      phone.moduleWith<Navigation>('NavigationService').navigateAfresh(route, params);
      await phone.rest();
    },
  });
}

/** What the app would have stored. */
function leftByLogin({world}: Sandbox, id: string, language?: string) {
  const person = world.people.get(id);
  if (!person) throw new Error(`Nobody is called "${id}".`);
  const {sessionStorage, localStorage} = storageAfterLogin(world, person);
  // The mark by which the app knows the login for its own: `src/native/secureStore.ts`.
  const store = {...localStorage, HAS_LOGIN: 'yes', ...(language && {APP_LANGUAGE: language})};
  return {secrets: sessionStorage, store};
}
