// What a build for developers offers in the browser's console, and to the journeys.
import {getActiveRouteName, NavigationService} from '../../core/navigationService';
import {Navigation, type RouteName} from '../../core/routeNames';
import {container} from './AppContainer';
import type {TreeState} from './resolve';
import {builtRoutes} from './screens';

const rootState = () => container.getRootState() as unknown as TreeState | undefined;

const holds = (state: TreeState | undefined, name: string): boolean =>
  !!state?.routes.some(route => route.name === name || holds(route.state, name));

/** Each navigator learns of a step when it has been drawn. */
const drawn = () => new Promise(resolve => setTimeout(resolve));

/** A screen can refuse to be left. */
const DEEPEST = 20;

export const developerConsole = {
  builtRoutes,

  currentRoute: () => getActiveRouteName(rootState()),

  /** Goes back until nothing lies above the first screen. */
  async leave(): Promise<void> {
    for (let steps = 0; steps < DEEPEST && container.canGoBack(); steps++) {
      container.goBack();
      await drawn();
    }
  },

  /** Opens a screen afresh, also one that stays under others as the first of its stack. */
  async open(name: RouteName, params?: object): Promise<void> {
    await developerConsole.leave();
    if (name === Navigation.Welcome) return NavigationService.reset(name, params);
    if (holds(rootState(), name)) NavigationService.reset(Navigation.BottomTab);
    await drawn();
    NavigationService.navigate(name, params as never);
  },
};

export type DeveloperConsole = typeof developerConsole;
