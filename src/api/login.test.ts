// The life of a login against the sandbox: the gate behind it, its end, and what it leaves on the phone.
import {act, renderHook} from '@testing-library/react-native';
import type {Fault} from '../../sandbox/calls/faults';
import {useSandbox as answerFromSandbox} from '../../sandbox/serve/inProcess';
import {startSession} from '../../sandbox/calls/tokens';
import {createWorld, type World} from '../../sandbox/state/world';
import {NavigationService, type ResetEntry} from '../core/navigationService';
import {AsyncStorageUtils, StorageKeys} from '../core/storage';
import {TavrBriskoNotificationHandler} from '../native/pushToken';
import {isInternetReachable} from '../native/reachability';
import {TavrLibSecurity} from '../native/secureStore';
import {createTokenKeeper} from '../native/tokenKeeper';
import {BannerNotification} from '../ui/overlays/banners';
import {authTokenStore} from './authTokenStore';
import {AuthenticationError} from './errors';
import {AuthorizedHttpClient} from './httpClient';
import {restorePushes} from './logout';
import {onLoginEnd, welcomePerson} from './personalData';
import {usePostApiEffect} from './usePostApiEffect';
import {userService} from './userService';

// Lets a test go offline: after a failure the client asks this check whether the network is to
// blame.
jest.mock('../native/reachability', () => ({isInternetReachable: jest.fn()}));

let world: World;
let opened: {name: string; params?: object}[] = [];

async function logIn(personId: string): Promise<void> {
  const tokens = startSession(world, world.people.get(personId)!);
  await authTokenStore.saveAccessToken(tokens.access_token);
  await authTokenStore.saveRefreshToken(tokens.refresh_token);
}
const isLoggedIn = () =>
  authTokenStore.retrieveRefreshToken().then(
    () => true,
    () => false,
  );

beforeEach(async () => {
  world = createWorld();
  answerFromSandbox(world);
  // A new vault for each test, so no token outlives it. The real token keeper runs on top of this
  // map, where an unknown key reads as null.
  const vault = new Map<string, string>();
  const phoneStore = createTokenKeeper({
    get: async key => vault.get(key) ?? null,
    set: async (key, value) => void vault.set(key, value),
    remove: async key => void vault.delete(key),
  });
  // The object is changed in place, so modules that have already imported it use the new vault
  // too.
  Object.assign(TavrLibSecurity, phoneStore);
  jest.mocked(isInternetReachable).mockResolvedValue(true);
  opened = [];
  NavigationService.setTopLevelNavigator({
    dispatch({type, payload}) {
      // A reset carries a list of entries, of which only the first is kept; any other action is
      // recorded with its payload as it is.
      const [first] = type === 'RESET_TO' ? (payload as ResetEntry[]) : [];
      opened.push(first ? {name: first.routeName, params: first.params} : (payload as {name: string}));
    },
  });
  // This also clears cached answers such as the stored verification, which would spare the gate
  // its question.
  await AsyncStorageUtils.removeKeys(await AsyncStorageUtils.allKeys());
  await logIn('amara');
});

describe('the gate', () => {
  const terms = '/acknowledgement';
  // Each row ends on exactly one page. An empty body from the terms endpoint counts as consent
  // still owed, so doubt leads to the consent page and not into the app.
  test.each<[string, string, Fault[], string, object]>([
    ['lets in who owes nothing', 'amara', [], 'App', {}],
    ['asks for verification', 'olga', [], 'SingpassConsentScreen', {userFlow: 'VERIFY'}],
    ['asks for consent', 'tessa', [], 'TnCSummaryScreen', {userFlow: 'TNC_CONSENT'}],
    ['shows changed terms', 'reader', [], 'TnCSummaryScreen', {userFlow: 'TNC_SUMMARY'}],
    [
      'takes no answer for no consent',
      'amara',
      [{kind: 'empty body', path: terms}],
      'TnCSummaryScreen',
      {userFlow: 'TNC_CONSENT'},
    ],
    ['reports a server error', 'amara', [{kind: 'server error', path: terms}], 'ErrorScreen', {}],
    [
      'reports a lost network',
      'amara',
      [{kind: 'offline', path: terms}],
      'ErrorScreen',
      {isNetworkError: true},
    ],
    ['leaves a login that has ended', 'amara', [{kind: 'login ended', path: terms}], 'LoggedOutScreen', {}],
    ['tells of maintenance', 'amara', [{kind: 'maintenance', path: terms}], 'MaintenanceScreen', {}],
    ['tells of it before anything else', 'amara', [{kind: 'maintenance'}], 'MaintenanceScreen', {}],
    [
      'reports a verification that can’t be checked',
      'amara',
      [{kind: 'server error', path: '/verified-status'}],
      'ErrorScreen',
      {},
    ],
  ])('%s', async (_, personId, faults, name, params) => {
    const person = world.people.get('amara')!;
    // Has to be in the world before `logIn` looks the id up. The copy owes no consent but still
    // has a summary of terms to see.
    world.people.set('reader', {...person, id: 'reader', terms: {consentRequired: false, showSummary: true}});
    await logIn(personId);
    world.faults.push(...faults);
    await userService.validateUserStatusAndNavigateTo('App');
    expect(opened).toEqual([{name, params}]);
  });

  // Without a target the same check runs for somebody already inside the app: a maintenance answer
  // moves them, while a server error or a lost network leaves them on their page.
  test.each<[string, Fault[], string[]]>([
    ['an answer', [{kind: 'maintenance', path: terms}], ['MaintenanceScreen']],
    ['no failure', [{kind: 'server error', path: terms}], []],
    ['no lost network', [{kind: 'offline'}], []],
  ])('moves somebody who comes back to the app by %s', async (_, faults, expected) => {
    world.faults.push(...faults);
    await userService.validateUserStatusAndNavigateTo();
    expect(opened.map(({name}) => name)).toEqual(expected);
  });

  test('asks only once whether somebody is verified', async () => {
    await userService.isUserVerifiedBySingpass();
    // The fault would turn the answer to false if the question went out again, so true proves that
    // the stored status was used. After the clearing it does go out, and a failed check reads as
    // not verified.
    world.faults.push({kind: 'server error', path: '/verified-status'});
    expect(await userService.isUserVerifiedBySingpass()).toBe(true);
    await userService.clearCachedUserVerifiedStatus();
    expect(await userService.isUserVerifiedBySingpass()).toBe(false);
  });
});

describe('logging out', () => {
  // The key has a suffix, so a removal by the bare storage key would miss it.
  const consentFlag = `${StorageKeys.USER_CONSENT_POP_UP_SHOWN}-step-season-7`;
  beforeEach(async () => {
    // The first two keys belong to the user and have to go; the language stays on the phone.
    for (const key of [StorageKeys.DASHBOARD_DATA, consentFlag, StorageKeys.APP_LANGUAGE])
      await AsyncStorageUtils.setObject(key, 'kept');
  });

  test.each<[string, Fault[]]>([
    ['removes the login and what the user left on the phone', []],
    ['does so also when the back end refuses every step', [{kind: 'server error'}]],
  ])('%s', async (_, faults) => {
    const dropPushToken = jest.spyOn(TavrBriskoNotificationHandler, 'deregisterNotificationToken');
    // Refusals by the back end don't hold a logout up: it still resolves to true and the tokens
    // go. Only a lost network stops it, as the next test shows.
    world.faults.push(...faults);
    expect(await userService.logout()).toBe(true);
    expect(await isLoggedIn()).toBe(false);
    expect(await AsyncStorageUtils.allKeys()).toEqual([StorageKeys.APP_LANGUAGE]);
    expect(dropPushToken).toHaveBeenCalled();
  });

  test('changes nothing without a network', async () => {
    const banner = jest.spyOn(BannerNotification, 'networkError');
    jest.mocked(isInternetReachable).mockResolvedValue(false);
    // Both settings are needed: the fault makes the requests fail, and the mocked check makes the
    // client read that failure as a lost network.
    world.faults.push({kind: 'offline'});
    expect(await userService.logout()).toBe(false);
    expect(banner).toHaveBeenCalledTimes(1);
    expect(await isLoggedIn()).toBe(true);
    // These are the three keys from `beforeEach`; the tokens live in the vault and don't count
    // here.
    expect(await AsyncStorageUtils.allKeys()).toHaveLength(3);
  });

  test('that loses its network half-way gives the pushes back', async () => {
    const register = jest.spyOn(TavrBriskoNotificationHandler, 'registerNotificationToken');
    // Nothing has been taken away yet, so there is nothing to give back.
    await restorePushes();
    expect(register).not.toHaveBeenCalled();
    jest.mocked(isInternetReachable).mockResolvedValue(false);
    // Only the `/logout` step fails, when the push token has already been dropped.
    world.faults.push({kind: 'offline', path: '/logout'});
    expect(await userService.logout()).toBe(false);
    register.mockRejectedValueOnce(new Error('Still no network'));
    await expect(restorePushes()).rejects.toThrow();
    // The failed attempt leaves the pushes owed, so this call tries again and succeeds, and the
    // one after it finds nothing to do: 2 registrations in all.
    await restorePushes();
    await restorePushes();
    expect(register).toHaveBeenCalledTimes(2);
  });
});

test('what comes after a login has ended reaches nobody, neither the phone nor the next person', async () => {
  const forget = jest.fn();
  const stopListening = onLoginEnd(forget);
  // Made while Amara is logged in, the client remembers the number of that login. After the logout
  // the number differs, and `checkOwner` throws whatever the answer says.
  const late = new AuthorizedHttpClient();
  await userService.logout();
  await expect(late.get('/app-toggles')).rejects.toBeInstanceOf(AuthenticationError);
  expect(forget).toHaveBeenCalledTimes(1);
  stopListening();
});

test('the tracker’s state waits for the same person, and goes when somebody else logs in', async () => {
  const {nric} = world.people.get('amara')!;
  await welcomePerson(nric);
  for (const key of ['REGISTERED_ACTIVE_TRACKER', StorageKeys.APP_LANGUAGE])
    await AsyncStorageUtils.setObject(key, 'kept');
  await userService.logout();
  // Lower case still means the same person, so the tracker's state stays beside the language: 2
  // keys. Only the different number of the next person removes it.
  await welcomePerson(nric.toLowerCase());
  expect(await AsyncStorageUtils.allKeys()).toHaveLength(2);
  await welcomePerson(world.people.get('mei')!.nric);
  expect(await AsyncStorageUtils.allKeys()).toEqual([StorageKeys.APP_LANGUAGE]);
});

describe('a login that the back end has ended', () => {
  // Each call renders a hook of its own, so the requests share no component state and the single
  // exit can't depend on it.
  const request = () =>
    renderHook(() => usePostApiEffect(userService.getLanguagePreference)).result.current[0];

  test('is left once, however many requests find out and however late', async () => {
    const logouts = jest.spyOn(TavrBriskoNotificationHandler, 'deregisterNotificationToken');
    const late = renderHook(() =>
      usePostApiEffect(async () => {
        // Its request starts 50 ms after the others, when they can already have led to the logout
        // page.
        await new Promise(resolve => setTimeout(resolve, 50));
        return userService.getLanguagePreference();
      }),
    );
    // Ends the sessions in the back end only; the phone still holds its tokens and learns of the
    // end from the answers.
    world.sessions.clear();
    const [first, second, third] = [request(), request(), request()];
    await act(() => Promise.all([late.result.current[0](), first(), second(), third()]));
    expect(opened.map(({name}) => name)).toEqual(['LoggedOutScreen']);
    expect(logouts).toHaveBeenCalledTimes(1);
  });

  test('leads to the login page when the phone has no token any more', async () => {
    // With no token left there is no login to end, so the rule of leaving once doesn't apply: two
    // sends lead to the login page twice.
    await authTokenStore.clearTokens();
    const send = request();
    await act(() => send());
    await act(() => send());
    expect(opened.map(({name}) => name)).toEqual(['Login', 'Login']);
  });
});

test('the device record is sent when it has changed, and again after a failure', async () => {
  // With `times: 1` the fault strikes once and then leaves the list.
  const fault: Fault = {kind: 'server error', path: '/device-info', times: 1};
  world.faults.push(fault);
  await userService.saveDeviceInfo();
  // The record is stored only after a successful send, so a failure leaves nothing to compare with
  // and the next call sends again.
  expect(await AsyncStorageUtils.getObject(StorageKeys.USER_DEVICE_INFO)).toBeNull();
  await userService.saveDeviceInfo();
  expect(await AsyncStorageUtils.getObject(StorageKeys.USER_DEVICE_INFO)).toHaveProperty('brand');
  world.faults.push({...fault, times: 1});
  await userService.saveDeviceInfo();
  // The new fault is still waiting, which shows that the unchanged record wasn't sent once more.
  expect(world.faults).toHaveLength(1);
});
