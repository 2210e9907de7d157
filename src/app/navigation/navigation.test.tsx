import React from 'react';
import {act, render} from '@testing-library/react-native';
import {NavigationService, type ResetEntry} from '../../core/navigationService';
import type {RouteName} from '../../core/routeNames';
import type {ScreenNavigation} from '../../core/screenProps';
import {AppContainer} from './AppContainer';

// Screens that only say what they were given: where a route opens doesn't depend on what it draws.
const mockOpened: Record<string, {navigation: ScreenNavigation; params: object}> = {};
// Jest lifts this call above the imports and lets its factory use outer variables whose names
// begin with "mock", so mockOpened has to keep that prefix. It is first read when a screen draws,
// by which time it has been set.
jest.mock('./screens', () => ({
  screenOf: (name: string) =>
    function PlainScreen({navigation, route}: {navigation: ScreenNavigation; route: {params?: object}}) {
      // Written on each draw under the route's name alone, so a screen that several tabs hold
      // shares one entry and the last one drawn stands there.
      mockOpened[name] = {navigation, params: route.params ?? {}};
      return null;
    },
}));
jest.mock('../tabs/TabBar', () => ({TabBar: () => null}));

interface Route {
  name: string;
  state?: {index?: number; routes: Route[]};
}

/**
 * Overwritten on each state change but not emptied between tests, so a test has to navigate before
 * it reads this.
 */
let state: Route['state'];
jest.useFakeTimers();
beforeEach(() => {
  jest.spyOn(console, 'warn').mockReturnValue();
  // The factory holds on to this very object, so its keys are deleted rather than a new object
  // assigned. The last test relies on it when it expects no entry for ExploreHome.
  for (const name of Object.keys(mockOpened)) delete mockOpened[name];
  render(<AppContainer onStateChange={(_, current) => (state = current as never)} />);
});

/**
 * The step and its redraw come first, then a second of fake time for the timers that the redraw
 * has set.
 */
const settle = (work: () => void) => {
  act(work);
  act(() => jest.advanceTimersByTime(1000));
};
const go = (name: string, params?: object) =>
  settle(() => NavigationService.navigate(name as RouteName, params as never));

/** The active route of each navigator, from the root down. */
function active(): string {
  const names: string[] = [];
  // Follows the active route down until one has no state of its own. A state without an index
  // counts as standing at its first route.
  for (let at = state; at;) {
    const route: Route = at.routes[at.index ?? 0]!;
    names.push(route.name);
    at = route.state;
  }
  return names.join('/');
}

/**
 * Searches depth first and gives the names held by the first route called that. A navigator found
 * without a state gives an empty list, one that isn't in the tree gives undefined.
 */
function stackOf(name: string, routes: Route[] = state!.routes): string[] | undefined {
  for (const route of routes) {
    const inner = route.state?.routes ?? [];
    const found = route.name === name ? inner.map(({name: held}) => held) : stackOf(name, inner);
    if (found) return found;
  }
}

/**
 * The name comes twice because two navigators are nested: the outer one also holds ScanTavrQR,
 * which therefore covers the tabs, and the inner one holds the tabs themselves.
 */
const TABS = 'App/BottomTabNavigator/BottomTabNavigator';

// The middle column is a list of steps taken one by one. In "App Settings Profile Settings Home"
// Settings is opened in Home and again in Profile, and the return to Home still finds its own
// Settings on top.
test.each([
  ['the main stack begins at home', 'App', `${TABS}/Home/HomeScreen`],
  ['home from the account branch', 'Login Otp Home', `${TABS}/Home/HomeScreen`],
  [
    'verification takes over from the main stack',
    'App MealLogScreen SingpassConsentScreen',
    'Account/SingpassConsentScreen',
  ],
  ['a screen of another tab', 'App MyWallet', `${TABS}/Rewards/MyWallet`],
  [
    'a screen that several tabs hold opens in the current one',
    'App Profile Settings',
    `${TABS}/Profile/Settings`,
  ],
  ['each tab keeps its own', 'App Settings Profile Settings Home', `${TABS}/Home/Settings`],
  ['in the tabs from a tab', 'App Challenges', `${TABS}/Explore/Challenges`],
  ['over the tabs from a screen over them', 'App MealLogScreen Challenges', 'App/Challenges'],
  ['the scanner rises over the tabs', 'App Explore ScanTavrQR', 'App/BottomTabNavigator/ScanTavrQR'],
  [
    'the tabs come back as they were',
    'App Profile TrackerManagement BottomTabNavigator',
    `${TABS}/Profile/ProfileHome`,
  ],
  ['a link before the gate stays', 'EventSessionDetail App', 'App/EventSessionDetail'],
])('%s: %s', (_, steps, expected) => {
  steps.split(' ').forEach(step => go(step));
  expect(active()).toBe(expected);
});

// Rewards has not been drawn when the step comes, yet MyWallet must lie below CardDetails, or
// going back would have nowhere to go within the tab.
test('an inner screen of a tab never shown before opens above the tab’s first', () => {
  go('App');
  go('CardDetails');
  expect(stackOf('Rewards')).toEqual(['MyWallet', 'CardDetails']);
});

test('the account branch starts afresh after it was left', () => {
  ['Login', 'GetHelp', 'App', 'Welcome'].forEach(name => go(name));
  expect(stackOf('Account')).toEqual(['Welcome']);
});

test('returning to an open screen merges its parameters, and undefined takes one out', () => {
  go('App');
  go('SearchAndAddMealScreen', {band: 3, showModal: true});
  go('PhotoMealLogResultsView');
  // Closes the results view above and keeps band 3 from the first visit, while page 2 is added.
  go('SearchAndAddMealScreen', {showModal: undefined, page: 2});
  expect(stackOf('App')).toEqual(['BottomTabNavigator', 'SearchAndAddMealScreen']);
  expect(mockOpened.SearchAndAddMealScreen?.params).toEqual({band: 3, page: 2});

  // Unlike navigate, this replaces the parameters: page is gone and band 4 stands alone.
  act(() => NavigationService.navigateAfresh('SearchAndAddMealScreen', {band: 4}));
  expect(mockOpened.SearchAndAddMealScreen?.params).toEqual({band: 4});
});

test('parameters pass untouched, also names that the library uses itself', () => {
  const callback = () => undefined;
  // The library would take screen, state and params as directions for a nested navigator. Here
  // they mustn't steer anything, so App still begins at home.
  go('App', {screen: 'Nowhere', state: 'abc'});
  expect(active()).toBe(`${TABS}/Home/HomeScreen`);
  go('SingpassAuthScreen', {state: 'abc', screen: 'x', params: {y: 1}, callback});
  expect(mockOpened.SingpassAuthScreen?.params).toEqual({
    state: 'abc',
    screen: 'x',
    params: {y: 1},
    callback,
  });
});

test.each<[string, ResetEntry[], string[], string]>([
  ['the tabs alone', [{routeName: 'BottomTabNavigator'}], ['BottomTabNavigator'], `${TABS}/Home/HomeScreen`],
  [
    'a screen above them',
    [{routeName: 'BottomTabNavigator'}, {routeName: 'DependentsList'}],
    ['BottomTabNavigator', 'DependentsList'],
    'App/DependentsList',
  ],
])('a reset leaves %s, and navigating in the same moment starts from there', (_, entries, stack, path) => {
  // Begins with Explore active and a screen above it, so ending at Home shows that the tabs were
  // built anew and not just uncovered.
  ['App', 'Explore', 'MealLogScreen'].forEach(name => go(name));
  settle(() => NavigationService.resetTo(entries));
  expect([stackOf('App'), active()]).toEqual([stack, path]);

  go('MealLogScreen');
  // Both calls come before anything is drawn again, so the second has to build on the state that
  // the reset has just left.
  settle(() => {
    NavigationService.resetTo(entries);
    NavigationService.navigate('SeriesDeepLinkHandlerScreen', {seriesId: '1'});
  });
  expect(stackOf('App')).toEqual([...stack, 'SeriesDeepLinkHandlerScreen']);
});

test('a screen’s own navigation follows the same rules', () => {
  go('App');
  const home = mockOpened.HomeScreen!.navigation;
  // HomeScreen sits deep in a tab, but its push bubbles up to the root and opens over the tabs.
  settle(() => home.push('FitnessAppsSelection'));
  settle(() => home.push('ConnectGarmin'));
  settle(() => mockOpened.ConnectGarmin!.navigation.replace('ConnectPolar'));
  expect(stackOf('App')).toEqual(['BottomTabNavigator', 'FitnessAppsSelection', 'ConnectPolar']);
  // Asked by a screen that has been covered meanwhile.
  settle(() => home.navigate('MyWallet'));
  expect(active()).toBe(`${TABS}/Rewards/MyWallet`);
});

test('a late answer closes or replaces its own screen, never the one that a link has opened over it', () => {
  ['App', 'FitnessAppsSelection', 'MealLogScreen', 'SeriesDeepLinkHandlerScreen'].forEach(name => go(name));
  const stack = () => stackOf('App')!.slice(1);
  settle(() => mockOpened.FitnessAppsSelection!.navigation.replace('ConnectPolar'));
  expect(stack()).toEqual(['ConnectPolar', 'MealLogScreen', 'SeriesDeepLinkHandlerScreen']);
  const {goBack} = mockOpened.MealLogScreen!.navigation;
  // The first press takes the covered screen out from under the link's. The second finds it gone
  // and must change nothing, so both expect the same stack.
  for (const _press of ['covered', 'gone']) {
    settle(goBack);
    expect(stack()).toEqual(['ConnectPolar', 'SeriesDeepLinkHandlerScreen']);
  }
  settle(mockOpened.SeriesDeepLinkHandlerScreen!.navigation.goBack);
  expect(stack()).toEqual(['ConnectPolar']);
});

test('a tab is drawn when it is first shown', () => {
  go('App');
  expect(mockOpened.ExploreHome).toBeUndefined();
  go('Explore');
  expect(mockOpened.ExploreHome).toBeDefined();
});
