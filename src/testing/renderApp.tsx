import {render, screen, waitFor} from '@testing-library/react-native';
import axios, {type AxiosAdapter} from 'axios';
import React from 'react';
import type {World} from '../../sandbox/state/world';
import {App} from '../app/App';
import {container} from '../app/navigation/AppContainer';
import {updateCachedAppRecord} from '../core/cachedAppRecord';
import {NavigationService} from '../core/navigationService';
import {Navigation, type RouteName} from '../core/routeNames';
import {logIn} from './logIn';

// On purpose: the main stack and the modal stack inside it share a route name, and screens are given functions.
const expected = /^Found screens with the same name|^Non-serializable values/;
const warn = console.warn;
console.warn = (...words) => expected.test(words[0]) || warn(...words);

interface Visit {
  /** The id of somebody of the sandbox. */
  as: string;
  world?: World;
  /** The screen to open once the tabs stand, with its parameters. */
  at?: RouteName;
  params?: Record<string, unknown>;
  /** A push or link that starts the app. */
  launchProperties?: object;
}

/** The whole app with its real requests, opened by somebody who has logged in before. */
export async function renderApp({as, at, params, launchProperties, ...visit}: Visit) {
  const {world, person} = await logIn(as, visit.world);
  const requests = recordRequests();
  await updateCachedAppRecord();

  // The navigator of the test before is gone; what is asked for now waits for the new one.
  NavigationService.setTopLevelNavigator(undefined as never);
  render(<App {...launchProperties} />);
  // From here on the app goes its own way, as on a phone; tests wait for what they expect to see.
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: false});
  await untilStarted();
  if (at) {
    await screen.findByRole('tab', {name: 'Profile'});
    NavigationService.navigate(at, params);
  }
  return {
    world,
    person,
    /** How often the app has asked for this path. */
    timesAsked: (path: string) => requests.sent.filter(request => request === path).length,
    /** Nothing that the app has asked for is still on its way. */
    untilAnswered: () => waitFor(() => expect(requests.waiting).toBe(0)),
  };
}

/** The first screen stands. Else the test fails here, and not where it looks for its own texts. */
async function untilStarted(): Promise<void> {
  const failWith = (what: string) => {
    throw new Error(`${what}. On the screen: ${textsIn(screen.toJSON()).join(' | ') || 'nothing'}`);
  };
  const hasCrashed = await waitFor(
    () => {
      // What stands in for a screen that can't be drawn.
      if (screen.UNSAFE_queryAllByProps({screenName: 'LazyScreen'}).length) return true;
      const route = container.isReady() ? container.getCurrentRoute()?.name : undefined;
      if (!route || route === Navigation.Launch) throw new Error('still at the start');
      return false;
    },
    {onTimeout: () => failWith('The app did not start') as never},
  );
  if (hasCrashed) failWith('The first screen crashed: see the error above');
}

type Drawn = ReturnType<typeof screen.toJSON> | string;
const textsIn = (drawn: Drawn | Drawn[]): string[] => {
  if (typeof drawn === 'string') return [drawn];
  if (Array.isArray(drawn)) return drawn.flatMap(textsIn);
  return textsIn(drawn?.children ?? []);
};

function recordRequests() {
  const requests = {sent: [] as string[], waiting: 0};
  const answer = axios.defaults.adapter as AxiosAdapter;
  axios.defaults.adapter = config => {
    requests.sent.push(config.url?.replace(/^\//, '') ?? '');
    requests.waiting++;
    return answer(config).finally(() => requests.waiting--);
  };
  return requests;
}
