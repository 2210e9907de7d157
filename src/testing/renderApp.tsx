import {render, screen} from '@testing-library/react-native';
import axios, {type AxiosAdapter} from 'axios';
import React from 'react';
import type {World} from '../../sandbox/state/world';
import {App} from '../app/App';
import {updateCachedAppRecord} from '../core/cachedAppRecord';
import {NavigationService} from '../core/navigationService';
import type {RouteName} from '../core/routeNames';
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
  if (at) {
    await screen.findByRole('tab', {name: 'Profile'});
    NavigationService.navigate(at, params);
  }
  return {
    world,
    person,
    /** How often the app has asked for this path. */
    timesAsked: (path: string) => requests.filter(request => request === path).length,
  };
}

function recordRequests(): string[] {
  const requests: string[] = [];
  const answer = axios.defaults.adapter as AxiosAdapter;
  axios.defaults.adapter = config => {
    requests.push(config.url?.replace(/^\//, '') ?? '');
    return answer(config);
  };
  return requests;
}
