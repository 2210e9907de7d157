import type {Device} from '../types';
import {asApp, notModelled, type Answers} from './answering';
import {dialogModules} from './dialogs';
import {featureFlags} from './featureFlags';
import {libraryModules} from './libraries';
import {linkModules} from './links';
import {networkModules} from './network';
import {ownModules} from './ownModules';
import {moduleSpecs} from './specs';
import {systemModules} from './system';

const listening = {addListener: () => undefined, removeListeners: () => undefined};

/** Whoever asks for these does without them. */
const doneWithout = [
  // Expo's tools for development, and how its modules were reached before.
  'EXDevLauncher',
  'ExpoGo',
  'ExpoUpdates',
  'NativeUnimoduleProxy',
  // The stores of other phones.
  'PlatformLocalStorage',
  'RNC_AsyncSQLiteDBStorage',
  // Services of the app's own builds.
  'RNTracker',
  'TavrBriskoNotificationHandler',
  'TavrBriskoPermission',
  'TavrRNFirebase',
];

/** React Native's modules and those of its libraries, by name. Those that the app may ask for in vain are undefined. */
export function reactNativeModules(device: Device): Record<string, object | undefined> {
  const {has, mayLack} = moduleSpecs(device.platform);
  const answers: Answers = {
    ...systemModules(device),
    ...dialogModules(device),
    ...linkModules(device),
    ...networkModules(device),
    ...libraryModules(device),
    NativeReactNativeFeatureFlagsCxx: featureFlags(),
  };
  const modules: Record<string, object | undefined> = {};
  for (const name of [...mayLack, ...doneWithout]) modules[name] = undefined;
  for (const {name, functions} of has.values()) {
    const own: Answers[string] = {...listening, ...answers[name]};
    const given = (key: string) => {
      const answer = own[key];
      return answer ? asApp(device, answer) : notModelled(device, `${name}.${key}`);
    };
    modules[name] = Object.fromEntries(functions.map(key => [key, given(key)]));
  }
  return {...modules, ...ownModules(device)};
}
