// Decides where a route opens: pure functions over the static tree and the whole navigation state.
// They only choose the navigator; each step (push, return, merge, select a tab) is taken by the
// library's own routers, because states that lack the routers' own fields lose later updates.
import {CommonActions, StackRouter, TabRouter} from '@react-navigation/native';
import type {ResetEntry} from '../../core/navigationService';
import type {NavigatorNode} from './tree';

export interface Destination {
  name: string;
  params?: object;
  /** False: a screen that is open already keeps none of its parameters. */
  merge?: boolean;
}

export interface RouteState {
  key: string;
  name: string;
  params?: object;
  state?: TreeState;
}
export interface TreeState {
  index: number;
  routes: RouteState[];
  [libraryField: string]: unknown;
}

// The routers' types differ by kind and carry generics that a tree of mixed kinds can't satisfy.
interface AnyRouter {
  getInitialState(options: object): TreeState;
  getRehydratedState(state: object, options: object): TreeState;
  getStateForAction(state: TreeState, action: object, options: object): TreeState | null;
}
const routerOf = (node: NavigatorNode) =>
  (node.kind === 'tabs' ? TabRouter : StackRouter)({initialRouteName: node.initial}) as unknown as AnyRouter;
const optionsOf = (node: NavigatorNode) => ({
  routeNames: Object.keys(node.routes),
  routeParamList: {},
  routeGetIdList: {},
});

const holds = (node: NavigatorNode | null | undefined, name: string): boolean =>
  !!node && (name in node.routes || Object.values(node.routes).some(inner => holds(inner, name)));

/** Gives every branch a complete first state, so that a route can open in it before it is drawn. */
export function complete(node: NavigatorNode, state: TreeState): TreeState {
  const routes = state.routes.map(route => {
    const inner = node.routes[route.name];
    return inner && !route.state ? {...route, state: firstState(inner)} : route;
  });
  return {...state, routes};
}

const firstState = (node: NavigatorNode): TreeState =>
  complete(node, routerOf(node).getInitialState(optionsOf(node)));

/** One step in one navigator: returns to the route or opens it; `inner` replaces what lies inside it. */
function show(
  node: NavigatorNode,
  state: TreeState,
  {name, params, merge = true}: Destination,
  inner?: TreeState,
): TreeState {
  // A navigator's own route takes no parameters: the library would read them as commands.
  const given = node.routes[name] ? undefined : {...params};
  const action = CommonActions.navigate(name, given, {merge, pop: true});
  const next = routerOf(node).getStateForAction(state, action, optionsOf(node)) ?? state;
  const routes = next.routes.map((route, i) =>
    i === next.index && inner ? {...route, state: inner} : route,
  );
  return complete(
    node,
    node.kind === 'switch' ? {...next, index: 0, routes: routes.slice(-1)} : {...next, routes},
  );
}

/** The state after navigating to a route, or null when no navigator knows it. */
export function open(node: NavigatorNode, state: TreeState, destination: Destination): TreeState | null {
  const {name} = destination;
  const top = state.routes[state.index]!;
  const topNode = node.routes[top.name];
  const inner = topNode && top.state ? open(topNode, top.state, destination) : null;
  if (inner) return show(node, state, {name: top.name}, inner);
  if (name in node.routes) return show(node, state, destination);

  const branch = Object.keys(node.routes).find(route => holds(node.routes[route], name));
  const branchNode = branch && node.routes[branch];
  if (!branch || !branchNode) return null;
  const held = state.routes.findLast(route => route.name === branch)?.state ?? firstState(branchNode);
  return show(node, state, {name: branch}, open(branchNode, held, destination) ?? undefined);
}

/** The state after leaving exactly these routes on the outermost active stack that registers them all. */
export function reset(node: NavigatorNode, state: TreeState, entries: ResetEntry[]): TreeState | null {
  if (node.kind === 'stack' && entries.every(entry => entry.routeName in node.routes)) {
    const routes = entries.map(({routeName, params}) => ({
      name: routeName,
      params: node.routes[routeName] ? undefined : {...params},
    }));
    return complete(node, routerOf(node).getRehydratedState({routes}, optionsOf(node)));
  }
  const top = state.routes[state.index]!;
  const candidates = node.kind === 'switch' ? [top.name, ...Object.keys(node.routes)] : [top.name];
  for (const name of candidates) {
    const child = node.routes[name];
    if (!child) continue;
    const inner = reset(child, (name === top.name && top.state) || firstState(child), entries);
    if (inner) return show(node, state, {name}, inner);
  }
  return null;
}
