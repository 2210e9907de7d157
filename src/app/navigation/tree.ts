// The static tree of navigators. The drawn navigators are built from it, and the resolver
// decides over it where a route opens.
import {Navigation} from '../../core/routeNames';
import {
  accountRouteNames,
  exploreRouteNames,
  homeRouteNames,
  mainRouteNames,
  modalRouteNames,
  profileRouteNames,
  rewardRouteNames,
} from './routeLists';

export interface NavigatorNode {
  /** A switch shows one route at a time and discards the one it leaves. */
  kind: 'switch' | 'stack' | 'tabs';
  initial: string;
  /** Route name to the navigator that stands there, or null for a screen. Has no prototype: names come from outside. */
  routes: Record<string, NavigatorNode | null>;
}

const PROFILE_HOME = 'ProfileHome';

function navigator(
  kind: NavigatorNode['kind'],
  initial: string,
  names: readonly string[],
  inner: Record<string, NavigatorNode> = {},
): NavigatorNode {
  const routes: NavigatorNode['routes'] = Object.create(null);
  for (const name of names) routes[name] = inner[name] ?? null;
  return {kind, initial, routes};
}

const {App, BottomTab, Home, Explore, Scan, Rewards, Profile} = Navigation;

const tabs = navigator('tabs', Home, [Home, Explore, Scan, Rewards, Profile], {
  [Home]: navigator('stack', Navigation.HomeScreen, homeRouteNames),
  [Explore]: navigator('stack', Navigation.ExploreHome, exploreRouteNames),
  [Rewards]: navigator('stack', Navigation.MyWallet, rewardRouteNames),
  [Profile]: navigator('stack', PROFILE_HOME, profileRouteNames),
});
const modals = navigator('stack', BottomTab, modalRouteNames, {[BottomTab]: tabs});
const main = navigator('stack', BottomTab, mainRouteNames, {[BottomTab]: modals});

export const navigatorTree = navigator(
  'switch',
  Navigation.Launch,
  [App, Navigation.Launch, Navigation.LoggedOut, Navigation.MaintenanceScreen, 'Account', 'AccountLocked'],
  {
    [App]: main,
    Account: navigator('stack', Navigation.Welcome, accountRouteNames),
    AccountLocked: navigator('stack', Navigation.AccountLocked, [Navigation.AccountLocked]),
  },
);
