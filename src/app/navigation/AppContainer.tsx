// The navigation container over the root switch. Inner navigators decline to navigate, so every
// request, a screen's own included, bubbles up to the root, whose router asks the resolver.
import React, {useEffect, useRef} from 'react';
import {createNavigationContainerRef, DefaultTheme, NavigationContainer} from '@react-navigation/native';
import {BackHandler} from '../../native/backButton';
import {restFinger} from '../../ui/buttons/fingerRest';
import {followScreen} from '../../native/readingPlace';
import {ColorType, defaultColor} from '../../ui/theme/theme';
import {KTLRNLogger} from '../../core/logger';
import {NavigationService, type ResetEntry} from '../../core/navigationService';
import {buildNavigator, type RouterOverride} from './buildNavigator';
import {complete, open, reset, type Destination, type RouteState, type TreeState} from './resolve';
import {navigatorTree} from './tree';

interface NavigationAction {
  type: string;
  payload?: unknown;
  /** The key of the screen that asks. */
  source?: string;
  /** The key of the navigator that takes the step from there. */
  target?: unknown;
}
interface LibraryRouter {
  getStateForAction(state: TreeState, action: NavigationAction, options: object): TreeState | null;
}

const ownSteps = ['GO_BACK', 'POP', 'REPLACE'];

const holdsScreen = ({key, state}: RouteState, screen: string): boolean =>
  key === screen || !!state?.routes.some(route => holdsScreen(route, screen));

/**
 * A screen that leaves when its answer has come may lie under another one by then, or be gone: a link has opened
 * meanwhile. The library would close what is on top. Null when there is nothing to do.
 */
function forItsOwnScreen(state: TreeState, action: NavigationAction): NavigationAction | null {
  const {type, source} = action;
  if (!source || !ownSteps.includes(type)) return action;
  const at = state.routes.findIndex(route => holdsScreen(route, source));
  if (at === state.index) return action;
  return at > 0 && state.routes[at]!.key === source ? {...action, target: state.key} : null;
}

const override: RouterOverride = (node, isRoot) => original => ({
  getStateForAction(state: TreeState, action: NavigationAction, options: object) {
    if (action.type === 'RESET_TO') return isRoot ? reset(node, state, action.payload as ResetEntry[]) : null;
    // A push that no navigator on the way registers arrives here and opens like a navigate.
    if (action.type === 'NAVIGATE' || (isRoot && action.type === 'PUSH')) {
      return isRoot ? open(node, state, action.payload as Destination) : null;
    }
    const step = node.kind === 'stack' ? forItsOwnScreen(state, action) : action;
    const next = step ? (original as LibraryRouter).getStateForAction(state, step, options) : state;
    return next && next !== state ? complete(node, next) : next;
  },
});

const RootSwitch = buildNavigator(navigatorTree, override);

// Seen for a moment where a screen hasn't drawn yet.
const theme = {
  ...DefaultTheme,
  colors: {...DefaultTheme.colors, background: defaultColor(ColorType.Base, 4)},
};

export const container = createNavigationContainerRef<Record<string, object | undefined>>();

interface AppContainerProps {
  onStateChange: (previous: TreeState | undefined, current: TreeState | undefined) => void;
}

export function AppContainer({onStateChange}: AppContainerProps) {
  const previous = useRef<TreeState | undefined>(undefined);
  const screen = useRef('');
  const currentState = () => container.getRootState() as unknown as TreeState | undefined;

  // In a browser the library doesn't hear the back button.
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      if (!container.isReady() || !container.canGoBack()) return false;
      container.goBack();
      return true;
    });
    return () => subscription.remove();
  }, []);

  return (
    <NavigationContainer
      ref={container}
      theme={theme}
      documentTitle={{enabled: false}}
      onUnhandledAction={action =>
        KTLRNLogger.warning('Navigation', {unhandled: action.type, payload: action.payload})
      }
      onReady={() => {
        previous.current = currentState();
        followScreen(container.getCurrentRoute()?.key ?? '');
        NavigationService.setTopLevelNavigator(container);
      }}
      onStateChange={() => {
        const before = previous.current;
        previous.current = currentState();
        const {key = ''} = container.getCurrentRoute() ?? {};
        followScreen(key);
        if (key !== screen.current) restFinger();
        screen.current = key;
        onStateChange(before, previous.current);
      }}
    >
      <RootSwitch />
    </NavigationContainer>
  );
}
