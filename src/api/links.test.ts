/*
 * Follows links from their path to the navigation actions they cause, with the back end played by
 * a sandbox world inside the test process. `logIn` puts the tokens of a sandbox session into the
 * token store, the routing asks that world about verification and terms, and the fake navigator
 * collects each payload in `opened`. World, tokens and the cached verification are renewed before
 * every test, since a leftover would change what the gate answers.
 */
import type {Fault} from '../../sandbox/calls/faults';
import {useSandbox as answerFromSandbox} from '../../sandbox/serve/inProcess';
import {startSession} from '../../sandbox/calls/tokens';
import {createWorld} from '../../sandbox/state/world';
import {NavigationService} from '../core/navigationService';
import {AsyncStorageUtils, StorageKeys} from '../core/storage';
import {BannerNotification} from '../ui/overlays/banners';
import {BottomModalBox} from '../ui/overlays/BottomModalBox';
import {authTokenStore} from './authTokenStore';
import {registerLinkJob, routeLink, runLinkJob} from './links';

let world: ReturnType<typeof createWorld>;
let opened: unknown[] = [];

beforeEach(async () => {
  world = createWorld();
  answerFromSandbox(world);
  opened = [];
  NavigationService.setTopLevelNavigator({dispatch: ({payload}) => void opened.push(payload)});
  await AsyncStorageUtils.removeObject(StorageKeys.USER_VERIFIED_STATUS);
  await authTokenStore.clearTokens();
});

async function logIn(id: string): Promise<void> {
  const {access_token, refresh_token} = startSession(world, world.people.get(id)!);
  await authTokenStore.saveAccessToken(access_token);
  await authTokenStore.saveRefreshToken(refresh_token);
}

const params = {id: '7'};
/**
 * A reset hands over a list of routes, a navigation a single object; that tells the two apart in
 * `opened`.
 */
const freshTabs = [{routeName: 'BottomTabNavigator', params: {}}];
const wallet = {name: 'MyWallet', params, merge: false};
const brokenTerms: Fault = {kind: 'server error', path: '/acknowledgement'};

// Amara passes the gate and so gets fresh tabs and then the wallet, two entries, whereas Olga gets
// the wallet alone.
test.each<[string, string, string | null, Fault[], unknown[]]>([
  ['opens for who owes nothing', 'survey', 'amara', [], [{name: 'Survey', params, merge: false}]],
  ['opens nothing before verification', 'survey', 'olga', [], []],
  ['opens nothing while terms are owed', 'activity-history', 'tessa', [], []],
  ['opens nothing that isn’t listed', 'Settings', 'amara', [], []],
  ['stands on fresh tabs', 'my-wallet', 'amara', [], [freshTabs, wallet]],
  ['opens the wallet also before verification', 'my-wallet', 'olga', [], [wallet]],
  ['opens nothing when the terms can’t be checked', 'my-wallet', 'amara', [brokenTerms], []],
  ['opens nothing to who is logged out', 'my-wallet', null, [], []],
])('a link %s: %s', async (_, path, personId, faults, expected) => {
  if (personId) await logIn(personId);
  world.faults.push(...faults);
  const onNothingOpened = jest.fn();
  // The spies can outlive a row, so their counts are cleared. Each listed fault stands for one
  // expected banner.
  const tellFailure = jest.spyOn(BannerNotification, 'genericError').mockClear();
  const closeSheet = jest.spyOn(BottomModalBox, 'hideModal').mockClear();
  await routeLink(path, params, {onNothingOpened});
  expect(opened).toEqual(expected);
  expect(onNothingOpened).toHaveBeenCalledTimes(expected.length ? 0 : 1);
  expect(tellFailure).toHaveBeenCalledTimes(faults.length);
  // It would cover the page, or be gone for nothing.
  expect(closeSheet).toHaveBeenCalledTimes(expected.length ? 1 : 0);
});

test('a card’s link runs its job first, and its switches are no texts', async () => {
  await logIn('amara');
  // A screen opened too early would make the job reject, and `runLinkJob` with it.
  const job = jest.fn(async () => expect(opened).toEqual([]));
  registerLinkJob('challenge-progress-screen', job);
  const card = {refresh: () => undefined};
  await runLinkJob('challenge-progress-screen?challengeId=7&userConsent=true&callback=x', card);
  // `challengeId` stays the text '7', `true` becomes a boolean, and `callback` doesn't get through
  // from a query.
  const given = {challengeId: '7', userConsent: true};
  expect(job).toHaveBeenCalledWith(given, card);
  // Routing goes on after `runLinkJob` has resolved, so the test waits for the gate.
  while (!opened.length) await new Promise(resolve => setTimeout(resolve));
  expect(opened).toEqual([
    {name: 'ChallengeProgress', params: {...given, linkTimestamp: expect.any(Number)}, merge: false},
  ]);
});
