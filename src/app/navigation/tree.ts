// The static tree of navigators. The drawn navigators are built from it, and the resolver
// decides over it where a route opens.
import {Navigation} from '../../core/routeNames';
import {
  accountRoutes,
  exploreRoutes,
  homeRoutes,
  mainRoutes,
  modalRoutes,
  profileRoutes,
  rewardRoutes,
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
  [Home]: navigator('stack', Navigation.HomeScreen, homeRoutes),
  [Explore]: navigator('stack', Navigation.ExploreHome, exploreRoutes),
  [Rewards]: navigator('stack', Navigation.MyWallet, rewardRoutes),
  [Profile]: navigator('stack', PROFILE_HOME, profileRoutes),
});
const modals = navigator('stack', BottomTab, modalRoutes, {[BottomTab]: tabs});
const main = navigator('stack', BottomTab, mainRoutes, {[BottomTab]: modals});

export const navigatorTree = navigator(
  'switch',
  Navigation.Launch,
  [App, Navigation.Launch, Navigation.LoggedOut, Navigation.MaintenanceScreen, 'Account', 'AccountLocked'],
  {
    [App]: main,
    Account: navigator('stack', Navigation.Welcome, accountRoutes),
    AccountLocked: navigator('stack', Navigation.AccountLocked, [Navigation.AccountLocked]),
  },
);
