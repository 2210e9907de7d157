// Which screen stands under each route. The screens before a login are small and come with the app itself; home is
// fetched by the starts that show it. All others come in one piece, while somebody looks at the first.
import type {ComponentType} from 'react';
import {LoginScreen} from '../../account/LoginScreen';
import {WelcomeScreen} from '../../account/WelcomeScreen';
import {Navigation} from '../../core/routeNames';
import type {LoadScreen} from '../../core/screenProps';
import {whenIdle} from '../../native/idle';
import {LaunchScreen} from '../launch/LaunchScreen';
import {lazyScreen, type LazyScreen} from './LazyScreen';

const firstScreens: Readonly<Record<string, LoadScreen>> = {
  [Navigation.Welcome]: async () => WelcomeScreen,
  [Navigation.Login]: async () => LoginScreen,
  [Navigation.HomeScreen]: () => import('../../home/DashboardScreen').then(m => m.DashboardScreen),
};

const fetchOtherScreens = () => import('./otherScreens').then(m => m.otherScreens);

/** For the journeys, which look at each. */
export const builtRoutes = async (): Promise<string[]> => [
  ...Object.keys(firstScreens),
  ...Object.keys(await fetchOtherScreens()),
];

async function loadScreen(route: string) {
  const load = firstScreens[route] ?? (await fetchOtherScreens())[route];
  if (!load) throw new Error(`The route "${route}" has no screen`);
  return load();
}

const known = new Map<string, LazyScreen>();

function lazyScreenOf(route: string): LazyScreen {
  const screen = known.get(route) ?? lazyScreen(() => loadScreen(route));
  known.set(route, screen);
  return screen;
}

/** The component of a route: one for all navigators that register it. */
export function screenOf(route: string): ComponentType<object> {
  // Every start passes through the launch screen, so it is there from the beginning.
  if (route === Navigation.Launch) return LaunchScreen as ComponentType<object>;
  // The tab bar opens the scanner instead of this tab; see BottomNavigationBar.
  if (route === Navigation.Scan) return () => null;
  return lazyScreenOf(route).Screen;
}

/** Fetches the code of the first screen, and then that of all others. */
export async function prepareScreens(first: string): Promise<void> {
  await lazyScreenOf(first).prepare();
  await whenIdle();
  await fetchOtherScreens();
}
