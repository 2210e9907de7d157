// Joins the parts that keep the app going, and is the phone that its modules know.
import {setTimeout as pause} from 'node:timers/promises';
import type {Around, Device, Platform, TreeNode} from '../types';
import {modulesOf} from '../modules/modulesOf';
import {statusBarStyle} from '../layout/screens';
import {Animations} from './animations';
import {bridge, engineModules} from './bridge';
import {Clock} from './clock';
import {Fields} from './fields';
import {Runtime} from './runtime';
import {Scene} from './scene';
import {ScreenReader} from './screenReader';
import {Scrolling} from './scrolling';
import {Touch} from './touch';
import {Tree} from './tree';
import {isScreen, ViewEvents} from './viewEvents';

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
  /** In place of this machine's clock. */
  now?: () => number;
}

/** In points: a status bar above; below three buttons, or an iPhone's bar. */
const INSETS = {android: {top: 24, bottom: 48}, ios: {top: 47, bottom: 34}};
/**
 * The tag that the app is told to draw its root view under.
 */
const ROOT = 11;
const FRAME_MS = 16;
/** For as long an Android phone goes on scrolling to where the app has sent it. */
const SCROLL_MS = 250;

type Emitter = {emit(name: string, ...values: unknown[]): void};
type AppRegistry = {runApplication(name: string, start: object): void};

export class Engine {
  readonly clock: Clock;
  readonly errors: string[] = [];
  /**
   * How often the app asked for each thing that the phone doesn't have.
   */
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
  readonly animations: Animations;
  readonly screenReader: ScreenReader;
  private readonly viewEvents: ViewEvents;
  private readonly onDraw?: (views: readonly TreeNode[]) => void;
  private readonly callables = new Map<string, () => unknown>();
  /**
   * False while a round after changes is planned, so that more changes don't plan another.
   */
  private isTold = true;

  /**
   * Each part is given those it works with, so they have to be made in this order. The bundle
   * starts only when all of them stand, since its first lines may already call any module.
   */
  constructor(options: PhoneOptions) {
    // Looks up the runtime when it is called, and so can be written before there is one.
    const run = (action: () => void) => void this.runtime.run(action);
    this.clock = new Clock(options.now ?? Date.now);
    this.runtime = new Runtime(this.clock, error => this.fail(error));
    // After the runtime, whose global object the device holds.
    this.device = this.deviceOf(options);
    this.tree = new Tree(run, () => this.changed());
    this.scene = new Scene(this.device, this.tree);
    this.animations = new Animations(this.tree, this.clock, run, this.device.emit);
    this.fields = new Fields(this.device, this.tree, this.scene);
    this.scrolling = new Scrolling(this.tree, this.scene, this.animations, this.fields);
    this.touch = new Touch(this.tree, this.scene, this.fields, () => this.clock.now());
    this.screenReader = new ScreenReader(this.device, this.tree, this.scene);
    this.viewEvents = new ViewEvents(this.device, this.tree, this.scene);
    const modules = modulesOf(this.device);
    this.onDraw = modules.onDraw;
    // The engine's modules come last and win over others of the same name.
    const native = {...modules.native, ...engineModules(this)};
    Object.assign(this.runtime.global, bridge(this, native, this.callables), {expo: modules.expo});
    // Listens before the bundle starts, so that promises rejected on the way up are counted too.
    process.on('unhandledRejection', this.onRejection);
    this.runtime.start(options.bundle);
    // The script puts its registry there while it starts, so it can't be read earlier. If the
    // script failed before that, no app is run.
    const {RN$AppRegistry: registry} = this.runtime.global as {RN$AppRegistry?: AppRegistry};
    const start = {rootTag: ROOT, initialProps: {}, fabric: true};
    this.runtime.run(() => registry?.runApplication('main', start));
  }

  /**
   * A request without a status hasn't been answered yet.
   */
  get isWaiting(): boolean {
    const {requests, trackerCalls} = this.device;
    return trackerCalls > 0 || requests.some(({status}) => status === undefined);
  }

  /** Lets the app go on, and tells for how long. Its time is skipped, but not that of requests under way. */
  async live(ms: number): Promise<number> {
    // A real millisecond, in which answers from outside can arrive. While one is awaited the clock
    // isn't moved ahead, or the app's timeouts would run out before the answer had a chance.
    await pause(1);
    if (this.isWaiting) return 1;
    await this.clock.pass(ms);
    return ms;
  }

  back(): void {
    if (this.device.platform === 'android') {
      // The first press only takes the keyboard away.
      return this.fields.isTyping ? this.fields.blur() : this.device.emit('hardwareBackPress');
    }
    // The last visible screen in the scene's list is the one to leave.
    const screen = this.scene.look().boxes.findLast(box => isScreen(box.node) && box.opacity > 0);
    if (!screen || screen.props.gestureEnabled === false) return;
    const siblings = this.tree.parentOf(screen.node.tag)?.children ?? [];
    // The first of its siblings has nothing beneath it to go back to.
    if (siblings.indexOf(screen.node) < 1) return;
    // A screen that keeps itself from being dismissed only hears that somebody tried.
    const event = screen.props.preventNativeDismiss ? 'topNativeDismissCancelled' : 'topDismissed';
    this.tree.tell(screen.node.tag, event, {dismissCount: 1});
  }

  /** Of this start, only what outlives the app's end is left. */
  startAnew(options: PhoneOptions, startLink: string): Engine {
    // The old engine is ended before the new one begins, so no timer of the old app still fires.
    // The open pages and the browser are dropped, while the permissions, the place and the
    // connection stay as they were.
    const {store, secrets, files, around} = this.device;
    this.end();
    const anew = new Engine({
      ...options,
      store,
      secrets,
      files,
      around: {...around, pages: [], browser: undefined, startLink},
      // The old clock still tells the date after its end, with the time that was skipped. If an
      // hour was skipped before, the new app starts an hour later too, not back in the past.
      now: () => this.clock.today(),
    });
    // Earlier errors come first, though the new start may have added some already.
    anew.errors.unshift(...this.errors);
    return anew;
  }

  end(): void {
    this.clock.end();
    // Needs the same function that was added, which is why `onRejection` is a field and not a
    // method.
    process.off('unhandledRejection', this.onRejection);
  }

  fail(error: unknown): void {
    // An app may throw anything. `Object` turns null and undefined into an empty object, so
    // reading from them doesn't fail, and the error is then written down as `null` or `undefined`.
    const {stack, message} = Object(error) as Error;
    this.errors.push(stack ?? message ?? String(error));
  }

  /** Several phones may live in one process. */
  private onRejection = (reason: unknown, promise: Promise<unknown>): void => {
    // Either may belong to this phone's runtime; what belongs to neither is left to the others.
    if (this.runtime.owns(promise) || this.runtime.owns(reason)) this.fail(reason);
  };

  /**
   * Counts each change and tells the scene at once, but gathers the rest: ten changes within 16 ms
   * lead to one round of events and drawing.
   */
  private changed(): void {
    this.changes++;
    this.scene.changed();
    if (!this.isTold) return;
    this.isTold = false;
    this.clock.start(() => {
      // Set before the steps below, so that a change which they cause plans a round of its own
      // instead of being lost.
      this.isTold = true;
      this.viewEvents.tell();
      const views = this.tree.all();
      this.fields.follow(views);
      this.scrolling.settle();
      this.onDraw?.(views);
      if (this.device.platform === 'ios')
        this.device.hasLightStatusBar = statusBarStyle(this.tree.top) === 'light';
      this.screenReader.listen(views);
    }, FRAME_MS);
  }

  /**
   * Called while the runtime exists but the tree doesn't. `tell` therefore looks for the tree only
   * when it is used.
   */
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
      // The emitter is looked up for each event, inside the app's runtime. Until the script has
      // registered it, events go nowhere. It doesn't depend on `this` at the call, so it can be
      // handed on by itself, as to the animations.
      emit: (name, ...values) =>
        void this.runtime.run(() =>
          (this.callables.get('RCTDeviceEventEmitter')?.() as Emitter | undefined)?.emit(name, ...values),
        ),
      missing: what => void this.unknown.set(what, (this.unknown.get(what) ?? 0) + 1),
      dialogs: [],
      heard: [],
      opened: [],
      shared: [],
      requests: [],
      trackerCalls: 0,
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

  /** What the app asks of a view. */
  command(tag: number, name: string, values: unknown[]): void {
    // Only `scrollTo` brings these three; other commands get `values` as they came. For
    // `scrollToEnd`, a million points stand for the end, more than a page is likely to have.
    const [x, y, isAnimated] = values as [number, number, boolean];
    if (name === 'scrollTo') {
      this.scrolling.to(tag, x, y);
      // By then the page may have grown, or lost some of its room.
      if (isAnimated && this.device.platform === 'android')
        this.clock.start(() => this.scrolling.to(tag, x, y), SCROLL_MS);
    } else if (name === 'scrollToEnd') this.scrolling.to(tag, 1e6, 1e6);
    else this.fields.command(tag, name, values);
  }
}
