/*
 * Checks what fetching the dashboard record leaves in the phone's storage for other areas. Known
 * values are stored before every test, and what is stored afterwards is compared with them.
 * Answers come from a spy on the HTTP client's get or, for broken ones, from a sandbox world with
 * a fault in it. The request numbers live in the module under test and run on from one test to the
 * next, so just their order matters.
 */
import {useSandbox} from '../../sandbox/serve/inProcess';
import {createWorld} from '../../sandbox/state/world';
import {AsyncStorageUtils, StorageKeys} from '../core/storage';
import {AuthorizedHttpClient} from '../api/httpClient';
import {TRACKER_STORAGE_KEYS} from '../tracker/vocabulary';
import {dashboardApi} from './dashboardApi';
import {DashboardDataStatus, type DashboardData} from './dashboardData';

const {getText, setObject} = AsyncStorageUtils;
const tracker = {deviceId: '4102', name: 'Old', model: '1811'};

beforeEach(async () => {
  await setObject('age', 40);
  await setObject(StorageKeys.TOTAL_ZEST_COINS, 900);
  await setObject(StorageKeys.LAST_AUTO_ENROLL_CHALLENGE_ATTEMPT, '1.0');
  await setObject(TRACKER_STORAGE_KEYS.ACTIVE_TRACKER, tracker);
});

/**
 * Reads the raw text, so the stored number 40 comes back as '40'. The tracker counts only as
 * present or absent.
 */
const stored = async () => ({
  age: await getText('age'),
  coins: await getText(StorageKeys.TOTAL_ZEST_COINS),
  marker: await getText(StorageKeys.LAST_AUTO_ENROLL_CHALLENGE_ATTEMPT),
  hasTracker: !!(await getText(TRACKER_STORAGE_KEYS.ACTIVE_TRACKER)),
});
const before = {age: '40', coins: '900', marker: '1.0', hasTracker: true};

describe('a fresh record', () => {
  // The third column lists just what differs from the values before. The second row still sends
  // the tracker, because a record without one removes the stored tracker.
  test.each<[string, DashboardData, Partial<typeof before>]>([
    [
      'replaces what is known',
      {
        userAge: 41,
        zestCoins: {status: DashboardDataStatus.OK, data: 0},
        autoEnrollChallenge: {lastAttempt: '2.0'},
        trackerInfo: tracker,
      },
      {age: '41', coins: '0', marker: '2.0'},
    ],
    [
      'without age or balance keeps them',
      {userAge: 0, zestCoins: {status: DashboardDataStatus.ERROR}, trackerInfo: tracker},
      {},
    ],
    ['without a tracker forgets it', {}, {hasTracker: false}],
  ])('%s', async (_case, data, changes) => {
    const get = jest.spyOn(AuthorizedHttpClient.prototype, 'get').mockResolvedValue({data});
    await dashboardApi.syncDashboardData({});
    expect(await stored()).toEqual({...before, ...changes});
    // The marker is the server's own text, which must not come back as a number.
    expect(get).toHaveBeenLastCalledWith(
      'dashboard',
      expect.objectContaining({lastAutoEnrollChallengeAttempt: '1.0'}),
    );
  });
});

test('an answer that a later one has overtaken brings no old tracker back', async () => {
  const answers: ((data: DashboardData) => void)[] = [];
  // Keeps each request open and collects its resolver, so the test decides which answer arrives
  // first.
  jest
    .spyOn(AuthorizedHttpClient.prototype, 'get')
    .mockImplementation(() => new Promise(resolve => answers.push(data => resolve({data}))));
  const asked = [dashboardApi.syncDashboardData({}), dashboardApi.syncDashboardData({})];
  // Both calls read the stored marker before they send anything, so the test yields until both
  // requests are out.
  while (answers.length < 2) await Promise.resolve();
  const next = {...tracker, deviceId: 'garmin'};
  // The later request is answered first and its number becomes the last stored. The earlier one
  // then has a lower number, so its tracker is not written.
  answers[1]!({trackerInfo: next});
  await asked[1];
  answers[0]!({trackerInfo: tracker});
  await asked[0];
  expect(await AsyncStorageUtils.getObject(TRACKER_STORAGE_KEYS.ACTIVE_TRACKER)).toEqual(next);
});

test.each(['not JSON', 'empty body'] as const)('an answer with %s fails and wipes nothing', async kind => {
  const world = createWorld();
  world.faults.push({kind});
  useSandbox(world);
  await expect(dashboardApi.syncDashboardData({})).rejects.toThrow();
  // The failure comes before anything is stored, so all four values stand as they were.
  expect(await stored()).toEqual(before);
});
