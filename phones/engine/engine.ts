// Joins the parts that keep the app going, and is the phone that its modules know.
import {setTimeout as pause} from 'node:timers/promises';
import type {Around, Device, Platform, TreeNode} from '../types';
import {modulesOf} from '../modules/modulesOf';
import {Animations} from './animations';
import {Clock} from './clock';
import {domOf} from './dom';
import {Fields} from './fields';
import {Runtime} from './runtime';
import {Scene} from './scene';
import {Scrolling} from './scrolling';
import {Touch} from './touch';
import {Tree} from './tree';
import {ViewEvents} from './viewEvents';

export interface PhoneOptions {
  platform: Platform;
  bundle: string;
  /** The constants of the app's build. */
  build: Record<string, unknown>;
  fontScale?: number;
  language?: string;
  /** Left behind by an earlier start. */
  store?: Record<string, string>;
  secrets?: Record<string, string>;
  files?: Record<string, string>;
  around?: Partial<Around>;
}

/** In points: a status bar above; below three buttons, or an iPhone's bar. */
const INSETS = {android: {top: 24, bottom: 48}, ios: {top: 47, bottom: 34}};
const ROOT = 11;
const FRAME_MS = 16;

type Emitter = {emit(name: string, ...values: unknown[]): void};

export class Engine {
  readonly clock = new Clock();
  readonly errors: string[] = [];
  readonly unknown = new Map<string, number>();
  /** Grows with whatever changes on the screen. */
  changes = 0;
  readonly runtime: Runtime;
  readonly device: Device;
  readonly tree: Tree;
  readonly scene: Scene;
  readonly fields: Fields;
  readonly scrolling: Scrolling;
  readonly touch: Touch;
  private readonly animations: Animations;
  private readonly viewEvents: ViewEvents;
  private readonly onDraw?: (views: readonly TreeNode[]) => void;
  private readonly callables = new Map<string, () => unknown>();
  private isTold = true;

  constructor(options: PhoneOptions) {
    const run = (action: () => void) => void this.runtime.run(action);
    this.runtime = new Runtime(this.clock, error => this.fail(error));
    this.device = this.deviceOf(options);
    this.tree = new Tree(run, () => this.changed());
    this.scene = new Scene(this.device, this.tree);
    this.animations = new Animations(this.tree, this.clock, run, this.device.emit);
    this.fields = new Fields(this.device, this.tree, this.scene);
    this.scrolling = new Scrolling(this.tree, this.scene, this.animations);
    this.touch = new Touch(this.tree, this.scene, this.fields, () => this.clock.now());
    this.viewEvents = new ViewEvents(this.device, this.tree, this.scene);
    const modules = modulesOf(this.device);
    this.onDraw = modules.onDraw;
    const native = {...modules.native, ...this.ownModules()} as Record<string, object | undefined>;
    Object.assign(this.runtime.global, this.globals(native), {expo: modules.expo});
    process.on('unhandledRejection', this.onRejection);
    this.runtime.start(options.bundle);
    this.startApp();
  }

  get isWaiting(): boolean {
    return this.device.requests.some(({status}) => status === undefined);
  }

  /** Lets the app go on. Its time is skipped, but not that of the requests under way. */
  async live(ms: number): Promise<void> {
    await pause(1);
    if (!this.isWaiting) await this.clock.pass(ms);
  }

  back(): void {
    if (this.device.platform === 'android') {
      // The first press only takes the keyboard away.
      return this.fields.isTyping ? this.fields.blur() : this.device.emit('hardwareBackPress');
    }
    const screens = this.scene.look().boxes.filter(box => box.node.viewName === 'RNSScreen' && box.opacity > 0);
    const screen = screens.at(-1);
    if (!screen || screen.props.gestureEnabled === false) return;
    const siblings = this.tree.parentOf(screen.node.tag)?.children ?? [];
    if (siblings.indexOf(screen.node) < 1) return;
    const event = screen.props.preventNativeDismiss ? 'topNativeDismissCancelled' : 'topDismissed';
    this.tree.tell(screen.node.tag, event, {dismissCount: 1});
  }

  end(): void {
    this.clock.end();
    process.off('unhandledRejection', this.onRejection);
  }

  private startApp(): void {
    const {AppRegistry} = this.runtime.global as unknown as {
      AppRegistry?: {runApplication(name: string, start: object): void};
    };
    const registry = (this.runtime.global.RN$AppRegistry as typeof AppRegistry) ?? AppRegistry;
    this.runtime.run(() => registry?.runApplication('main', {rootTag: ROOT, initialProps: {}, fabric: true}));
  }

  private fail(error: unknown): void {
    const {stack, message} = Object(error) as Error;
    this.errors.push(stack ?? message ?? String(error));
  }

  /** Several phones may live in one process. */
  private onRejection = (reason: unknown, promise: Promise<unknown>): void => {
    if (this.runtime.owns(promise) || this.runtime.owns(reason)) this.fail(reason);
  };

  private changed(): void {
    this.changes++;
    this.scene.changed();
    if (!this.isTold) return;
    this.isTold = false;
    this.clock.start(() => {
      this.isTold = true;
      this.viewEvents.tell();
      const views = this.tree.all();
      this.fields.follow(views);
      this.onDraw?.(views);
    }, FRAME_MS);
  }

  private deviceOf(options: PhoneOptions): Device {
    const {platform, build, fontScale = 1, language = 'en'} = options;
    const {store = {}, secrets = {}, files = {}, around} = options;
    return {
      platform,
      window: {width: 390, height: 844},
      insets: {...INSETS[platform], left: 0, right: 0},
      fontScale,
      language,
      store,
      secrets,
      files,
      fonts: new Map(),
      global: this.runtime.global,
      run: action => this.runtime.run(action),
      emit: (name, ...values) =>
        void this.runtime.run(() =>
          (this.callables.get('RCTDeviceEventEmitter')?.() as Emitter | undefined)?.emit(name, ...values),
        ),
      missing: what => void this.unknown.set(what, (this.unknown.get(what) ?? 0) + 1),
      dialogs: [],
      opened: [],
      shared: [],
      requests: [],
      around: {
        permissions: {},
        place: {latitude: 1.3521, longitude: 103.8198},
        isOnline: true,
        pages: [],
        ...around,
      },
      build,
      tell: (tag, event, values) => this.tree.tell(tag, event, values),
    };
  }

  /** Those that belong to the engine and to the tree. */
  private ownModules(): Record<string, object> {
    const {runtime, clock, tree, scene} = this;
    const idle = {didTimeout: false, timeRemaining: () => 50};
    const animated = this.device.platform === 'ios' ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule';
    return {
      [animated]: this.animations.module(),
      NativeMicrotasksCxx: {
        queueMicrotask: (action: () => void) => queueMicrotask(() => runtime.run(action)),
      },
      NativeIdleCallbacksCxx: {
        requestIdleCallback: (action: (deadline: object) => void) =>
          clock.start(() => runtime.run(() => action(idle)), 1),
        cancelIdleCallback: (id: number) => clock.stop(id),
      },
      NativeDOMCxx: domOf(tree, scene),
    };
  }

  private globals(native: Record<string, object | undefined>): object {
    const moduleOf = (name: string) => {
      if (!(name in native)) this.device.missing(`module ${name}`);
      return native[name] ?? null;
    };
    const nothing = () => undefined;
    return {
      RN$Bridgeless: true,
      RN$useAlwaysAvailableJSErrorHandling: true,
      RN$handleException: (error: unknown) => {
        this.fail(error);
        return true;
      },
      RN$registerExceptionListener: nothing,
      RN$registerCallableModule: (name: string, create: () => unknown) => {
        let module: unknown;
        this.callables.set(name, () => (module ??= create()));
      },
      RN$LegacyInterop_UIManager_getConstants: () => ({}),
      RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
      RN$LegacyInterop_UIManager_getConstantsForViewManager: (name: string) => {
        this.device.missing(`view ${name}`);
        return null;
      },
      nativeLoggingHook: (message: string, level: number) => {
        if (level >= 3) this.fail(message);
      },
      __turboModuleProxy: moduleOf,
      nativeModuleProxy: new Proxy(
        {},
        {get: (_, name) => (typeof name === 'string' ? (moduleOf(name) ?? undefined) : undefined)},
      ),
      nativeFabricUIManager: {
        ...this.tree.builder(),
        ...this.scene.measures(),
        dispatchCommand: (node: TreeNode, name: string, values: unknown[]) => this.command(node, name, values),
        configureNextLayoutAnimation: nothing,
        sendAccessibilityEvent: nothing,
        setIsJSResponder: nothing,
        findNodeAtPoint: (_: TreeNode, x: number, y: number, tell: (handle: unknown) => void) =>
          tell(this.touch.viewAt(x, y)?.node.handle ?? null),
        compareDocumentPosition: () => 0,
      },
    };
  }

  private command({tag}: TreeNode, name: string, values: unknown[]): void {
    const [x, y] = values as [number, number];
    if (name === 'scrollTo') this.scrolling.to(tag, x, y);
    else if (name === 'scrollToEnd') this.scrolling.to(tag, 1e6, 1e6);
    else this.fields.command(tag, name, values);
  }
}
