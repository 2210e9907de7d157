/*
 * Builds the object through which the app reaches Expo's native side, from two sources:
 * `expoOffers` says what the platform has, and the models in `answers` say what it does.
 * `expoModules` makes a module when the app first reads it; `moduleOf` then joins offer and model,
 * and `fitted` does the same for the classes inside. What is offered but has no model becomes a
 * function that reports itself through `device.missing`. One set of base classes from
 * `expoClasses` is shared by all the modules of a device, so that inheritance and `instanceof`
 * agree between them.
 */
import {randomUUID} from 'node:crypto';
import type {Device} from '../types';
import {asApp, notModelled, type Answers} from './answering';
import {basicModules} from './expoBasics';
import {calendarModule} from './expoCalendar';
import {expoClasses, type ExpoClasses} from './expoClasses';
import {fetchModule} from './expoFetch';
import {fileModule} from './expoFiles';
import {pictureModules} from './expoPictures';
import {videoModule} from './expoVideo';
import {cache, documents} from './fileStore';
import {expoOffers, type Offer} from './offers';

// eslint-disable-next-line @typescript-eslint/no-explicit-any
type AnyClass = new (...values: any[]) => object;

/** Asked of every object by JavaScript itself and its tools, or remains of older versions. */
const HARMLESS = new Set(['then', 'toJSON', '$$typeof', '__esModule', 'default', 'Type', 'FlashMode']);

/** The model of a class with exactly what the phone's own offers; what only the model uses has names with `#`. */
function fitted(device: Device, {name, functions, asyncFunctions, values}: Offer, Model: AnyClass): AnyClass {
  // `constructor` and `release` stay even if the offer doesn't list them.
  const offered = new Set(['constructor', 'release', ...functions, ...asyncFunctions, ...values]);
  const {prototype} = Model as {prototype: Record<string, unknown>};
  // Goes through descriptors because reading `prototype[key]` would run a getter with the
  // prototype as `this`, where the fields of an instance are lacking. A getter has no `value`
  // here, so an offered one stays as it is. The model's class is changed in place, not copied.
  for (const [key, {value}] of Object.entries(Object.getOwnPropertyDescriptors(prototype))) {
    if (!offered.has(key)) delete prototype[key];
    else if (typeof value === 'function' && key !== 'constructor') prototype[key] = asApp(device, value);
  }
  // `in` also sees inherited functions, so a method that the base class already has, such as
  // `addListener`, isn't replaced by a report.
  for (const key of [...functions, ...asyncFunctions])
    if (!(key in prototype)) prototype[key] = notModelled(device, `${name}.${key}`);
  return Model;
}

/** Libraries read the constants of both platforms, and do without those that are undefined. */
const isOthers = ({platform}: Device, {name}: Offer, key: string) =>
  expoOffers(platform === 'ios' ? 'android' : 'ios')
    .get(name)
    ?.values.includes(key);

function moduleOf(device: Device, offer: Offer, own: Answers[string], classes: ExpoClasses): object {
  const module = new classes.NativeModule() as unknown as Record<string, unknown>;
  const {name, functions, asyncFunctions, values, isOpen, views} = offer;
  for (const key of [...functions, ...asyncFunctions])
    module[key] = own[key] ? asApp(device, own[key]) : notModelled(device, `${name}.${key}`);
  // An open module shows whatever its model has, except names already set above, which would lose
  // their wrapping by `asApp`. Any other shows just the offered values.
  for (const key of isOpen ? Object.keys(own).filter(key => !(key in module)) : values)
    Object.defineProperty(module, key, {
      configurable: true,
      enumerable: true,
      // A getter, so that a value without a model is reported when the app reads it, not when the
      // module is made.
      get: () => (key in own ? own[key] : notModelled(device, `${name}.${key}`)()),
    });
  for (const inner of offer.classes) {
    const unknown = notModelled(device, `new ${name}.${inner.name}`);
    // Without a model the class still exists and can be passed around or tested against; only
    // `new` reports it.
    const Model: AnyClass =
      own[inner.name] ??
      class extends classes.SharedObject {
        constructor() {
          super();
          unknown();
        }
      };
    module[inner.name] = fitted(device, inner, Model);
  }
  module.ViewPrototypes = Object.fromEntries(
    views.map((view, index) => [
      index === 0 ? name : `${name}_${view.name}`,
      Object.fromEntries(view.asyncFunctions.map(key => [key, notModelled(device, `${view.name}.${key}`)])),
    ]),
  );
  // Catches names that neither the offer nor the model knows. They still give undefined, but are
  // reported, unless the module is open, the name is harmless, or it is a value of the other
  // platform.
  return new Proxy(module, {
    get(target, key) {
      const isLacking = typeof key === 'string' && !(key in target) && !HARMLESS.has(key);
      if (isLacking && !isOpen && !isOthers(device, offer, key)) device.missing(`${name}.${key}`);
      return target[key as string];
    },
  });
}

/**
 * Without a view name the module's first view is meant. Gives null if the module or the view isn't
 * offered.
 */
function viewConfig(offers: Map<string, Offer>, moduleName: string, viewName?: string) {
  const views = offers.get(moduleName)?.views ?? [];
  const view = viewName ? views.find(({name}) => name === viewName) : views[0];
  if (!view) return null;
  // React Native's native event names begin with `top`: `onLoad` becomes `topLoad`, with `onLoad`
  // as the prop that listens.
  const eventNames = view.events.map(name => [name.replace(/^on/, 'top'), {registrationName: name}]);
  return {
    validAttributes: Object.fromEntries(view.props.map(name => [name, true])),
    directEventTypes: Object.fromEntries(eventNames),
  };
}

/** The global `expo`. */
export function expoModules(device: Device): object {
  const classes = expoClasses();
  const offers = expoOffers(device.platform);
  const answers: Answers = {
    ...basicModules(device),
    ...pictureModules(device, classes),
    FileSystem: fileModule(device, classes),
    CalendarNext: calendarModule(device, classes),
    ExpoFetchModule: fetchModule(device, classes),
    ExpoVideo: videoModule(device, classes),
  };
  const modules = {};
  for (const [name, offer] of offers) {
    let made: object | undefined;
    // Made once and kept. Besides giving the app the same object each time, this matters because
    // `fitted` changes the models' classes: a second run would wrap their methods in `asApp`
    // again.
    const get = () => (made ??= moduleOf(device, offer, answers[name] ?? {}, classes));
    Object.defineProperty(modules, name, {enumerable: true, get});
  }
  return {
    ...classes,
    modules,
    expoModulesCoreVersion: {version: '57.0.0', major: 57, minor: 0, patch: 0},
    cacheDir: cache,
    documentsDir: documents,
    uuidv4: () => randomUUID(),
    getViewConfig(moduleName: string, viewName?: string) {
      const config = viewConfig(offers, moduleName, viewName);
      if (!config) device.missing(`the view ${moduleName} ${viewName ?? ''}`);
      return config;
    },
    reloadAppAsync: notModelled(device, 'expo.reloadAppAsync'),
  };
}
