import type {Device, Modules} from '../types';
import {expoModules} from './expo';
import {livingViews} from './livingViews';
import {reactNativeModules} from './reactNative';
import {phoneViews} from './views';
import {webViews} from './webView';

/** Everything that the app finds on its phone. */
export function modulesOf(device: Device): Modules {
  const web = webViews(device);
  const others = livingViews(device);
  const views = phoneViews(device.platform);
  const unknown = new Set<string>();
  return {
    native: {...reactNativeModules(device), RNCWebViewModule: web.module},
    expo: expoModules(device),
    onDraw(drawn) {
      for (const {viewName} of drawn)
        if (!views.has(viewName) && !unknown.has(viewName)) {
          unknown.add(viewName);
          device.missing(`the view ${viewName}`);
        }
      web.onDraw(drawn);
      others.onDraw(drawn);
    },
  };
}
