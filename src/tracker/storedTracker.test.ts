// What the phone remembers of the user's tracker, and what it makes of it.
import axios, {type AxiosAdapter} from 'axios';
import {batteryOf, deviceCalled} from '../../sandbox/areas/tracker/devices';
import {register, trackersOf} from '../../sandbox/areas/tracker/registry';
import {AppConfig} from '../core/appConfig';
import {AsyncStorageUtils} from '../core/storage';
import {dashboardApi} from '../home/dashboardApi';
import {KTLTrackerManager} from '../native/trackerManager';
import {logIn} from '../testing/logIn';
import {
  readActiveTracker,
  readCachedHardwareInfo,
  rememberLastSync,
  storeActiveTracker,
  updateCachedHardwareInfo,
} from './activeTracker';
import {logBluetoothError} from './bluetoothErrors';
import {bleServiceId, createDeviceConfig, getAge, getDeviceConfig} from './deviceConfig';
import {getTrackerHardwareInfo} from './hardwareInfo';
import {trackerApi} from './trackerApi';

test('the firmware and battery of one tracker are never told of another', async () => {
  const owner = await logIn('mei');
  const tracker = trackersOf(owner).active!;
  await storeActiveTracker(tracker);
  const device = deviceCalled(owner.world, tracker.name)!;

  const found = await getTrackerHardwareInfo(true);
  expect(found).toMatchObject({
    updateAvailable: true,
    currentVersion: '1.0.2',
    battery: {batteryLevel: batteryOf(device, owner.world.now())},
  });
  // A failed check leaves what is known.
  const read = jest.spyOn(KTLTrackerManager, 'getBatteryLevel').mockResolvedValue('UNKNOWN');
  expect(await getTrackerHardwareInfo(true)).toBeUndefined();
  expect(read).toHaveBeenCalled();
  expect(await getTrackerHardwareInfo()).toEqual(found);

  const next = {deviceId: '3311', type: 'MVLTracker', name: 'RUDIV4_3311', model: 'RUDIV4'};
  await storeActiveTracker(register(owner, next));
  expect(await getTrackerHardwareInfo()).toBeUndefined();
  await updateCachedHardwareInfo({currentVersion: '9'}, tracker);
  expect(await readCachedHardwareInfo()).toBeNull();
  await updateCachedHardwareInfo({currentVersion: '2.0'}, next);
  expect(await getTrackerHardwareInfo()).toEqual({currentVersion: '2.0', timestamp: expect.any(Number)});
}, 20_000);

test('home’s record from before a registration doesn’t bring the old tracker back', async () => {
  const owner = await logIn('amara');
  const answer = axios.defaults.adapter as AxiosAdapter;
  let isRegistered = false;
  axios.defaults.adapter = async request => {
    const response = await answer(request);
    if (request.url === 'dashboard' && !isRegistered) {
      isRegistered = true;
      await trackerApi.registerTracker({
        deviceId: 'mine',
        type: 'FitnessApp',
        name: 'Garmin',
        model: 'Garmin',
      });
    }
    return response;
  };
  await storeActiveTracker(trackersOf(owner).active!);
  await dashboardApi.syncDashboardData({});
  expect(isRegistered).toBe(true);
  expect(await readActiveTracker()).toMatchObject({model: 'Garmin'});
});

test('the end of a sync changes when the tracker was synced, and nothing else', async () => {
  const old = {deviceId: '1', name: 'A', model: 'RUDIV3'};
  const present = {...old, warrantyDate: 'later'};
  await storeActiveTracker(present);
  await rememberLastSync(old, undefined);
  expect(await readActiveTracker()).toEqual(present);
  await rememberLastSync(old, 'now');
  expect(await readActiveTracker()).toEqual({...present, lastSyncedAt: 'now'});
  await storeActiveTracker({...old, deviceId: '2'});
  await rememberLastSync(old, 'now');
  expect(await readActiveTracker()).toEqual({...old, deviceId: '2'});
});

test('Bluetooth errors count for an hour, and at most ten', async () => {
  const start = Date.parse('2026-06-10T12:00:00Z');
  const counts = [];
  for (let minute = 0; minute < 12; minute++) counts.push(await logBluetoothError(start + minute * 60_000));
  expect(counts).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 10, 10]);
  expect(await logBluetoothError(start + 71 * 60_000)).toBe(1);
  expect(await logBluetoothError(start)).toBe(1); // the clock was set back
});

describe('the description for the tracker manager', () => {
  const facts = {uuid: bleServiceId, lastSyncedAt: 'l', registeredAt: 'r', age: 30};
  beforeEach(() => {
    for (const name of ['tempo2TrackerPassword', 'rudivFit4TrackerPassword', 'actxaClientIdPipeSecret'])
      jest.spyOn(AppConfig, name as 'env', 'get').mockReturnValue(name);
  });

  test.each([
    {model: '1811', uuid: bleServiceId, password: 'tempo2TrackerPassword'},
    {model: 'BX02', uuid: '', password: 'tempo2TrackerPassword'},
    {model: 'RUDIV4', uuid: '', password: 'rudivFit4TrackerPassword'},
    {model: 'Actxa', type: 'Actxa', uuid: '', name: 'id', password: 'actxaClientIdPipeSecret'},
    {
      model: 'SamsungHealth',
      type: 'SamsungHealth',
      uuid: bleServiceId,
      name: 'watch',
      timeoutInSeconds: '60',
    },
  ])('of $model', expected => {
    const tracker = {model: expected.model, name: 'Samsung,Mine,watch', deviceId: 'id'};
    expect(createDeviceConfig(tracker, facts)).toMatchObject(expected);
  });

  test('of a new tracker begins at its registration', async () => {
    const tracker = {deviceId: '1', name: 'A', model: 'RUDIV3', registeredAt: '2026-06-02', deviceIndex: 1};
    const startOf = async (lastSyncedAt?: string) =>
      (await getDeviceConfig({...tracker, lastSyncedAt})).lastSyncedAt;
    expect(await startOf()).toBe('2026-06-02');
    expect(await startOf('2026-06-01')).toBe('2026-06-02');
    expect(await startOf('2026-06-03')).toBe('2026-06-03');
  });

  test.each([
    ['6', 30],
    ['7', 7],
    ['200', 200],
    ['201', 30],
    ['old', 30],
  ])('holds an age of %s as %i', async (text, age) => {
    await AsyncStorageUtils.setObject('age', text);
    expect(await getAge()).toBe(age);
  });
});
