// What React Native's own script expects to find in the engine when it starts.
import type {TreeNode} from '../types';
import {domOf} from './dom';
import type {Engine} from './engine';

type Modules = Record<string, object | undefined>;
type Create = () => unknown;

const nothing = () => undefined;

/** Modules that belong to the engine and to the tree. */
export function engineModules({clock, runtime, tree, scene, animations, device}: Engine): Modules {
  // Each idle callback gets this same answer, with time to spare, so work that watches its
  // deadline isn't put off.
  const idle = {didTimeout: false, timeRemaining: () => 50};
  return {
    [device.platform === 'ios' ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule']: animations.module(),
    NativeMicrotasksCxx: {
      // The engine's own queue keeps the order, and `run` takes the action into the app's runtime.
      queueMicrotask: (action: () => void) => queueMicrotask(() => runtime.run(action)),
    },
    NativeIdleCallbacksCxx: {
      // Gives back the clock's id, which is why cancelling is no more than stopping a timer.
      requestIdleCallback: (action: (deadline: object) => void) =>
        clock.start(() => runtime.run(() => action(idle)), 1),
      cancelIdleCallback: (id: number) => clock.stop(id),
    },
    NativeDOMCxx: domOf(tree, scene),
  };
}

/**
 * The result is laid over the app's global object before the bundle starts. `callables` is filled
 * while the script runs, and the engine takes its event emitter from there.
 */
export function bridge(engine: Engine, modules: Modules, callables: Map<string, Create>): object {
  const {device, tree, scene, touch, screenReader} = engine;
  const moduleOf = (name: string) => {
    // Asks for the name, not the value: a module listed as undefined is known to be absent and
    // gives null without being noted as missing.
    if (!(name in modules)) device.missing(`module ${name}`);
    return modules[name] ?? null;
  };
  return {
    RN$Bridgeless: true,
    RN$useAlwaysAvailableJSErrorHandling: true,
    RN$handleException(error: unknown) {
      engine.fail(error);
      return true;
    },
    RN$registerExceptionListener: nothing,
    RN$registerCallableModule(name: string, create: Create) {
      let module: unknown;
      // The module is made when first asked for, and the same one is handed out afterwards.
      callables.set(name, () => (module ??= create()));
    },
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager(name: string) {
      device.missing(`view ${name}`);
      return null;
    },
    nativeLoggingHook(message: string, level: number) {
      // The constant stands at the end of the file, which works because it is read only when a
      // message comes, long after loading.
      if (level >= ERROR_LEVEL) engine.fail(message);
    },
    __turboModuleProxy: moduleOf,
    nativeModuleProxy: new Proxy(
      {},
      {get: (_, name) => (typeof name === 'string' ? (moduleOf(name) ?? undefined) : undefined)},
    ),
    nativeFabricUIManager: {
      ...tree.builder(),
      ...scene.measures(),
      dispatchCommand: ({tag}: TreeNode, name: string, values: unknown[]) =>
        engine.command(tag, name, values),
      configureNextLayoutAnimation: nothing,
      sendAccessibilityEvent: (node: TreeNode) => screenReader.goTo(node),
      setIsJSResponder: nothing,
      // Tells the handle of the view at that point, or null where there is none.
      findNodeAtPoint: (_: TreeNode, x: number, y: number, tell: (handle: unknown) => void) =>
        tell(touch.viewAt(x, y)?.node.handle ?? null),
      compareDocumentPosition: domOf(tree, scene).compareDocumentPosition,
    },
  };
}

const ERROR_LEVEL = 3;
