// Links to other apps and from them, and what the app may ask of Android.
import type {Device, Permission} from '../types';
import {appError, type Answers} from './answering';
import {appSettings} from './installed';
import {permissionOf, requestPermission} from './permissions';

/** The schemes that the app's own build declares for iPhones. */
const declaredSchemes = (): string[] => appSettings().ios?.infoPlist?.LSApplicationQueriesSchemes ?? [];

/** Phones tell an app of other apps only if its build names their schemes, and Expo's names `https` alone. */
async function canOpen(device: Device, url: string): Promise<boolean> {
  const scheme = url.slice(0, url.indexOf(':')).toLowerCase();
  if (/^https?$/.test(scheme)) return true;
  if (device.platform === 'android') return scheme === 'tavr';
  if (declaredSchemes().includes(scheme)) return true;
  const advice = `Add ${scheme} to LSApplicationQueriesSchemes in your Info.plist.`;
  throw appError(device, 'EUNSPECIFIED', `Unable to open URL: ${url}. ${advice}`);
}

/** A link from elsewhere reaches the running app, which Android then shows in place of the browser. */
export function openLink(device: Device, url: string): void {
  device.emit('url', {url});
  if (device.platform === 'android') device.around.browser?.close();
}

const androidPermissions: Record<string, Permission> = {
  'android.permission.POST_NOTIFICATIONS': 'notifications',
  'android.permission.CAMERA': 'camera',
  'android.permission.ACCESS_FINE_LOCATION': 'location',
  'android.permission.ACCESS_COARSE_LOCATION': 'location',
  'android.permission.ACTIVITY_RECOGNITION': 'activity',
};

export function linkModules(device: Device): Answers {
  const open = (what: string) => void device.opened.push(what);
  const common = {
    getInitialURL: async () => device.around.startLink ?? null,
    canOpenURL: (url: string) => canOpen(device, url),
    async openURL(url: string) {
      open(url);
      return true;
    },
    openSettings: async () => open('settings'),
  };
  const named = (name: string): Permission => {
    const permission = androidPermissions[name];
    if (!permission) device.missing(`the permission ${name}`);
    return permission ?? 'notifications';
  };
  const request = async (name: string) => {
    const {granted, canAskAgain} = await requestPermission(device, named(name));
    return granted ? 'granted' : canAskAgain ? 'denied' : 'never_ask_again';
  };
  return {
    IntentAndroid: {...common, sendIntent: async (action: string) => open(action)},
    LinkingManager: common,
    PermissionsAndroid: {
      checkPermission: async (name: string) => permissionOf(device, named(name)).granted,
      requestPermission: request,
      async requestMultiplePermissions(names: string[]) {
        const answers: Record<string, string> = {};
        for (const name of names) answers[name] = await request(name);
        return answers;
      },
      shouldShowRequestPermissionRationale: async (name: string) =>
        permissionOf(device, named(name)).status === 'denied',
    },
  };
}
