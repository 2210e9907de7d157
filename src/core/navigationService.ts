// Navigation for code outside screens, and the report of each change of screen.
import {RNTracker} from '../native/screenTracker';
import {AnalyticsEvents, logAnalyticsEvent} from './analytics';
import type {RouteName} from './routeNames';
import type {ScreenNavigation} from './screenProps';

interface NavigationRequest {
  type: string;
  payload: object;
}
interface TopLevelNavigator {
  dispatch(action: NavigationRequest): void;
  getCurrentRoute?(): {key: string; name: string} | undefined;
}
export interface ResetEntry {
  routeName: RouteName;
  params?: object;
}

let navigator: TopLevelNavigator | undefined;
const waiting: NavigationRequest[] = [];

/** Requests made before the navigator stands are kept and carried out in order. */
function dispatch(request: NavigationRequest): void {
  if (navigator) navigator.dispatch(request);
  else waiting.push(request);
}

export const NavigationService = {
  navigate: ((name, params = {} as never) =>
    dispatch({type: 'NAVIGATE', payload: {name, params}})) as ScreenNavigation['navigate'],

  /** As `navigate`, but a screen that is open already keeps none of its parameters. */
  navigateAfresh: (name: RouteName, params: object = {}): void =>
    dispatch({type: 'NAVIGATE', payload: {name, params, merge: false}}),

  /** Leaves the active branch's stack holding this route alone, with a fresh state. */
  reset: (routeName: RouteName, params: object = {}): void =>
    NavigationService.resetTo([{routeName, params}]),

  /** The same for several routes, the last on top. An empty list changes nothing. */
  resetTo(entries: ResetEntry[]): void {
    if (entries.length) dispatch({type: 'RESET_TO', payload: entries});
  },

  pop: ({n = 1}: {n?: number} = {}): void => dispatch({type: 'POP', payload: {count: n}}),

  /** The screen on top, now and not when something was last drawn. */
  currentRoute: (): {key: string; name: string} | undefined => navigator?.getCurrentRoute?.(),

  setTopLevelNavigator(reference: TopLevelNavigator): void {
    navigator = reference;
    waiting.splice(0).forEach(dispatch);
  },
};

export interface NavigationStateLike {
  index?: number;
  routes: readonly {name?: string; routeName?: string; state?: unknown; routes?: unknown}[];
}

const hasRoutes = (value: unknown): value is NavigationStateLike =>
  typeof value === 'object' && value !== null && Array.isArray((value as NavigationStateLike).routes);

/** The deepest active route's name, or null without a state. */
export function getActiveRouteName(state: NavigationStateLike | null | undefined): string | null {
  const route = state?.routes[state.index ?? 0];
  if (!route) return null;
  const inner = route.state ?? route;
  if (hasRoutes(inner) && inner.routes.length) return getActiveRouteName(inner);
  return route.routeName ?? route.name ?? null;
}

interface NavigationChange {
  prevState: NavigationStateLike | null | undefined;
  currentState: NavigationStateLike | null | undefined;
}

/** A change of parameters, or of a branch that isn't active, is no screen view. */
export function logScreenNavigationForAnalytics({prevState, currentState}: NavigationChange): void {
  const current = getActiveRouteName(currentState);
  const previous = getActiveRouteName(prevState);
  if (!current || current === previous) return;
  logAnalyticsEvent({
    name: AnalyticsEvents.ScreenView,
    params: {screen_name: current, from_screen: previous},
  });
  void RNTracker.trackScreenView(current);
}
