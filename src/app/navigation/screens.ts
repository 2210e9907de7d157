// Which screen stands under each route. Features offer theirs as tables from route name to a
// function that loads the screen; a route that no area offers yet opens one shared page saying so.
import type {ComponentType} from 'react';
import {accountRoutes} from '../../account/routes';
import {homeRoutes} from '../../home/routes';
import {profileRoutes} from '../../profile/routes';
import {activityRoutes} from '../../activity/routes';
import {challengesRoutes} from '../../challenges/routes';
import {eventsRoutes} from '../../events/routes';
import {meallogRoutes} from '../../meallog/routes';
import {pairingRoutes} from '../../pairing/routes';
import {scanRoutes} from '../../scan/routes';
import {seriesRoutes} from '../../series/routes';
import {trackerRoutes} from '../../tracker/routes';
import {rewardsRoutes} from '../../rewards/routes';
import {Navigation} from '../../core/routeNames';
import type {LoadScreen, ScreenTable} from '../../core/screenProps';
import {LaunchScreen} from '../launch/LaunchScreen';
import {lazyScreen, type LazyScreen} from './LazyScreen';

const shellRoutes: ScreenTable = {
  [Navigation.MaintenanceScreen]: () => import('../pages/MaintenanceScreen').then(m => m.MaintenanceScreen),
  [Navigation.ErrorScreen]: () => import('../pages/ErrorScreen').then(m => m.ErrorScreen),
  [Navigation.ExploreHome]: () => import('../explore/ExploreHomeScreen').then(m => m.ExploreHomeScreen),
  [Navigation.DebugIndexScreen]: () => import('../debug/DebugIndexScreen').then(m => m.DebugIndexScreen),

  [Navigation.WebPage]: () => import('../../ui/web/WebPageScreen').then(m => m.WebPageScreen),
  [Navigation.GlobalModalScreen]: () =>
    import('../../ui/page/GlobalModalScreen').then(m => m.GlobalModalScreen),
  [Navigation.GlobalModalWithZestCoinsScreen]: () =>
    import('../../ui/page/GlobalModalWithZestCoinsScreen').then(m => m.GlobalModalWithZestCoinsScreen),
  CameraUnauthorized: () => import('../../ui/page/UnauthorizedScreen').then(m => m.UnauthorizedScreen),
  Unauthorized: () => import('../../ui/page/UnauthorizedScreen').then(m => m.UnauthorizedScreen),
  // The tab bar opens the scanner instead of this tab; see BottomNavigationBar.
  [Navigation.Scan]: () => Promise.resolve(() => null),
};

const screens: ScreenTable = {
  ...shellRoutes,
  ...accountRoutes,
  ...homeRoutes,
  ...profileRoutes,
  ...rewardsRoutes,
  ...trackerRoutes,
  ...seriesRoutes,
  ...scanRoutes,
  ...pairingRoutes,
  ...meallogRoutes,
  ...eventsRoutes,
  ...challengesRoutes,
  ...activityRoutes,
};

/** The routes that show more than the page below. */
export const builtRoutes = (): string[] => Object.keys(screens).filter(route => route !== Navigation.Scan);

const stillBeingBuilt: LoadScreen = () =>
  import('../pages/StillBeingBuiltScreen').then(m => m.StillBeingBuiltScreen);

const known = new Map<string, LazyScreen>();

function lazyScreenOf(route: string): LazyScreen {
  const screen = known.get(route) ?? lazyScreen(screens[route] ?? stillBeingBuilt);
  known.set(route, screen);
  return screen;
}

/** The component of a route: one for all navigators that register it. */
export const screenOf = (route: string): ComponentType<object> =>
  // Every start passes through the launch screen, so it is there from the beginning.
  route === Navigation.Launch ? (LaunchScreen as ComponentType<object>) : lazyScreenOf(route).Screen;

/** Fetches the code of a screen that is likely to come next. */
export const prepareScreen = (route: string): Promise<void> => lazyScreenOf(route).prepare();
