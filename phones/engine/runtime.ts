// The app's JavaScript engine: what Hermes has, and nothing else. The app's own modules can be asked for.
import {readFileSync} from 'node:fs';
import vm from 'node:vm';
import type {Clock} from './clock';

/** What V8 offers beyond the language's heart and Hermes doesn't: names by whatever has them. */
const UNKNOWN_TO_HERMES = {
  globalThis: `AsyncDisposableStack Atomics DisposableStack FinalizationRegistry Float16Array Iterator
    SharedArrayBuffer SuppressedError Temporal WebAssembly console`,
  Intl: `DisplayNames DurationFormat ListFormat Locale PluralRules RelativeTimeFormat Segmenter supportedValuesOf`,
  'Intl.DateTimeFormat.prototype': 'formatRange formatRangeToParts',
  'Intl.NumberFormat.prototype': 'formatRange formatRangeToParts',
  Array: 'fromAsync',
  'ArrayBuffer.prototype': 'resize transfer transferToFixedLength',
  Error: 'isError',
  Map: 'groupBy',
  Math: 'f16round sumPrecise',
  Object: 'groupBy',
  Promise: 'try withResolvers',
  RegExp: 'escape',
  'Set.prototype': `difference intersection isDisjointFrom isSubsetOf isSupersetOf symmetricDifference union`,
  'String.prototype': 'isWellFormed toWellFormed',
  Uint8Array: 'fromBase64 fromHex',
  'Uint8Array.prototype': 'setFromBase64 setFromHex toBase64 toHex',
  'Object.getPrototypeOf(Object.getPrototypeOf([].values()))': `drop every filter find flatMap forEach map reduce
    some take toArray`,
};

// `new Date()` and `Date.now()` follow the phone's clock.
const PHONE_TIME = `now => {
  const RealDate = Date;
  const PhoneDate = new Proxy(RealDate, {
    apply: () => new RealDate(now()).toString(),
    construct: (date, values, asked) =>
      Reflect.construct(date, values.length ? values : [now()], asked === PhoneDate ? date : asked),
    get: (date, name) => (name === 'now' ? now : date[name]),
  });
  RealDate.prototype.constructor = PhoneDate;
  globalThis.Date = PhoneDate;
}`;

// Each of the app's modules hands itself over when it runs, whatever it is called in the bundle.
const COLLECTION = `run => {
  let define;
  Object.defineProperty(globalThis, '__d', {
    configurable: true,
    get: () => define,
    set(original) {
      define = (factory, ...rest) =>
        original(function (...given) {
          run(given[4]);
          return factory.apply(this, given);
        }, ...rest);
    },
  });
}`;

// Its letters become bytes of the engine's own kind, which the app knows.
const TEXT_ENCODER = `encoder => class TextEncoder {
  encoding = 'utf-8';
  encode(text) {
    return new Uint8Array(encoder.encode(text));
  }
}`;

type Exports = Record<string, unknown>;

const scripts = new Map<string, vm.Script>();

function scriptOf(bundle: string): vm.Script {
  const known = scripts.get(bundle);
  if (known) return known;
  const script = new vm.Script(readFileSync(bundle, 'utf8'), {filename: bundle});
  scripts.set(bundle, script);
  return script;
}

export class Runtime {
  readonly global: Record<string, unknown>;
  private readonly ran: {exports: unknown}[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly fail: (error: unknown) => void,
  ) {
    const context = vm.createContext(vm.constants.DONT_CONTEXTIFY as never);
    this.global = context as Record<string, unknown>;
    for (const [owner, names] of Object.entries(UNKNOWN_TO_HERMES))
      for (const name of names.split(/\s+/)) this.evaluate(`delete ${owner}.${name}`);
    this.evaluate<(now: () => number) => void>(PHONE_TIME)(() => clock.today());
    this.evaluate<(run: (module: {exports: unknown}) => void) => void>(COLLECTION)(
      module => void this.ran.push(module),
    );
    Object.assign(this.global, this.ownGlobals());
  }

  evaluate<Value>(code: string): Value {
    return vm.runInContext(code, this.global) as Value;
  }

  /** Runs what belongs to the app. */
  run<Result>(action: () => Result): Result | undefined {
    try {
      return action();
    } catch (error) {
      this.fail(error);
      return undefined;
    }
  }

  start(bundle: string): void {
    this.run(() => void scriptOf(bundle).runInContext(this.global));
  }

  /** How many of the app's modules have run so far. */
  modulesRun(): number {
    return this.ran.length;
  }

  /** What one of the app's modules offers under this name. */
  moduleWith<Value>(name: string): Value {
    for (const {exports} of this.ran) {
      const offered = Object.getOwnPropertyDescriptor(Object(exports), name) && (exports as Exports)[name];
      if (offered) return offered as Value;
    }
    throw new Error(`No module that has run so far offers "${name}".`);
  }

  /** Whether a promise, or an error, comes from this app. */
  owns(value: unknown): boolean {
    const {Promise: OwnPromise, Error: OwnError} = this.global as unknown as typeof globalThis;
    return value instanceof OwnPromise || value instanceof OwnError;
  }

  private ownGlobals(): object {
    const {clock} = this;
    const timer =
      (isInterval: boolean) =>
      (action: (...values: unknown[]) => void, delay?: number, ...values: unknown[]) =>
        clock.start(() => this.run(() => action(...values)), delay, isInterval);
    const stop = (id: number) => clock.stop(id);
    const frame = (action: (time: number) => void) =>
      clock.start(() => this.run(() => action(clock.now())), 16);
    return {
      setTimeout: timer(false),
      setInterval: timer(true),
      clearTimeout: stop,
      clearInterval: stop,
      requestAnimationFrame: frame,
      cancelAnimationFrame: stop,
      nativePerformanceNow: () => clock.now(),
      TextEncoder: this.evaluate<(encoder: TextEncoder) => unknown>(TEXT_ENCODER)(new TextEncoder()),
      atob,
      btoa,
      HermesInternal: {
        hasPromise: () => true,
        enablePromiseRejectionTracker: () => undefined,
        getRuntimeProperties: () => ({}),
      },
    };
  }
}
