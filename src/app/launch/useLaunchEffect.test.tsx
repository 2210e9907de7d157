/*
 * Checks what the launch hook does, and in which order, for each state a phone can start in.
 * Storage is filled before each test, the token store is replaced, and the splash screen, gate,
 * banner, launch event and navigation all write into one shared list, which is compared as a
 * whole. Time is simulated, so the steps have to be moved on by hand. The table covers single
 * launches; the last test covers a switch that comes on while a launch is under way.
 */
import {act, renderHook} from '@testing-library/react-native';
import React, {type ReactNode} from 'react';
import {AuthTokenErrorCodes} from '../../api/errorCodes';
import {authTokenStore} from '../../api/authTokenStore';
import {userService} from '../../api/userService';
import {DeviceEvents} from '../../native/deviceEvents';
import {TavrSplash} from '../../native/splash';
import {BannerNotification} from '../../ui/overlays/banners';
import {AppConfig} from '../../core/appConfig';
import {FeatureFlagProvider} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {AsyncStorageUtils, StorageKeyMap, StorageKeys} from '../../core/storage';
import {useLaunchEffect} from './useLaunchEffect';

/** What the start did, in order. */
let seen: string[] = [];
/**
 * Read by the wrapper at render time, so a test that replaces it has to render again before the
 * hook sees the change.
 */
let flags: Record<string, boolean> = {};
const {multilingualToggle} = featureToggleNames;
const {TOKEN_REFRESH_ERROR, TOKEN_INVALID_OR_NOT_FOUND} = AuthTokenErrorCodes;

/**
 * Stored keys that must survive every launch, even the one after an update that clears the user's
 * keys.
 */
const keptKeys = [StorageKeys.USER_VERIFIED_STATUS, StorageKeys.APP_TOGGLES];

beforeEach(async () => {
  jest.useFakeTimers();
  seen = [];
  flags = {};
  // Storage is emptied first and then filled with a dummy under each key. The app's version is not
  // among the keys set, so a test that stores none counts as a first run.
  await AsyncStorageUtils.removeKeys(await AsyncStorageUtils.allKeys());
  for (const key of [...StorageKeyMap.UserKeys, ...keptKeys]) await AsyncStorageUtils.setObject(key, 'x');
  jest.spyOn(TavrSplash, 'hide').mockImplementation(() => void seen.push('splash hidden'));
  jest
    .spyOn(userService, 'validateUserStatusAndNavigateTo')
    .mockImplementation(async target => void seen.push(`gate to ${target}`));
  jest.spyOn(BannerNotification, 'genericError').mockImplementation(() => void seen.push('banner'));
});
// Registered once for the whole module. It looks up `seen` when the event arrives, so it writes
// into the list of the current test.
DeviceEvents.addListener('app_launch', () => void seen.push('app_launch'));

const wrapper = ({children}: {children: ReactNode}) => (
  <FeatureFlagProvider flags={flags}>{children}</FeatureFlagProvider>
);
/**
 * The asynchronous form lets promises settle between timers; the hook's steps depend on both.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
/**
 * The hook's navigate function only notes the route, so a direct navigation appears as 'Login' and
 * one through the gate as 'gate to App'.
 */
const start = () => renderHook(() => useLaunchEffect(route => void seen.push(route)), {wrapper});

const storeVersion = (cachedAppVersion: string) =>
  AsyncStorageUtils.setObject(StorageKeys.CACHED_APP_META_INFO, {cachedAppVersion});

// Columns: title, stored version compared with the running one, the token or the code with which
// the token store rejects, and the expected steps. In the last row the user reaches App without
// the gate and without the launch event.
test.each<[string, 'none' | 'older' | 'same', string | undefined, string[]]>([
  ['a first run', 'none', TOKEN_INVALID_OR_NOT_FOUND, ['Welcome', 'splash hidden']],
  ['a login that has not seen home yet', 'none', 'token', ['app_launch', 'splash hidden', 'gate to App']],
  ['nobody logged in', 'same', TOKEN_INVALID_OR_NOT_FOUND, ['Login', 'splash hidden']],
  ['a login', 'same', 'token', ['app_launch', 'splash hidden', 'gate to App']],
  ['a login after an update', 'older', 'token', ['app_launch', 'splash hidden', 'gate to App']],
  ['a login that can’t be renewed just now', 'same', TOKEN_REFRESH_ERROR, ['App', 'splash hidden']],
])('%s', async (_, version, token, expected) => {
  // 'same' stores the running version and 'older' stores 0.1.
  if (version !== 'none') await storeVersion(version === 'same' ? AppConfig.appVersion : '0.1');
  const getToken = jest.spyOn(authTokenStore, 'getAccessToken');
  if (token === 'token') getToken.mockResolvedValue(token);
  else getToken.mockRejectedValue(token);

  start();
  await pass(1000);
  expect(seen).toEqual(expected);

  const keys = await AsyncStorageUtils.allKeys();
  expect(keys).toEqual(expect.arrayContaining(keptKeys));
  // Only an update clears the user's keys: with 0.1 stored none may be left, in the other rows all
  // must be.
  expect(StorageKeyMap.UserKeys.filter(key => keys.includes(key))).toHaveLength(
    version === 'older' ? 0 : StorageKeyMap.UserKeys.length,
  );
});

test('the device’s language is sent once, when the switch for languages comes on', async () => {
  await storeVersion(AppConfig.appVersion);
  jest.spyOn(authTokenStore, 'getAccessToken').mockResolvedValue('token');
  // Notes the call and then refuses it, which accounts for the banner in the expected steps.
  jest.spyOn(userService, 'updateLanguagePreference').mockImplementation(async ({languagePreference}) => {
    seen.push(`language ${languagePreference}`);
    throw new Error('refused');
  });

  const {rerender} = start();
  // Long enough for the first run to hide the splash screen, but not for the gate.
  await pass(100);
  flags = {[multilingualToggle]: true};
  rerender({});
  // At 340 ms in all, the second run has sent the language and shown the banner, and the gate
  // still hasn't been called.
  await pass(240);
  const first = ['app_launch', 'splash hidden'];
  const second = ['app_launch', 'language en', 'banner', 'splash hidden'];
  expect(seen).toEqual([...first, ...second]);
  // Both runs share one gate.
  await pass(20);
  // By 360 ms the gate has been called exactly once, although the hook ran twice.
  expect(seen).toEqual([...first, ...second, 'gate to App']);

  // A second mount with the switch still on. The language isn't sent again even though the first
  // attempt was refused.
  start();
  await pass(1000);
  expect(seen.filter(what => what.startsWith('language'))).toHaveLength(1);
});
