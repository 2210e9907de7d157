/*
 * Runs the sync bar's hook against the sandbox's tracker and radio, and checks what the bar shows
 * beside what its owner hears. A test opens a bar for a logged-in user, presses it and moves faked
 * time on by hand, since a run and the completion after it wait on timers.
 */
import {act, renderHook} from '@testing-library/react-native';
import {deviceCalled} from '../../../sandbox/areas/tracker/devices';
import {radioOf} from '../../../sandbox/areas/tracker/manager';
import {trackersOf} from '../../../sandbox/areas/tracker/registry';
import {TRACKER_STATE} from '../../core/sharedTypes';
import {AsyncStorageUtils} from '../../core/storage';
import {Alert} from '../../native/alert';
import {logIn} from '../../testing/logIn';
import {readActiveTracker, storeActiveTracker} from '../activeTracker';
import {logBluetoothError, TRACKER_BLUETOOTH_ERROR_TIMES} from '../bluetoothErrors';
import {DELAY_FOR_TRACKER_TO_BE_READY_FOR_BLE_SCAN, RELEASE_AFTER_SYNC_MS} from '../deviceSession';
import {useTrackerSyncBar} from './useTrackerSyncBar';

const {IDLE, SYNCING, ERROR_TRACKER_NOT_FOUND} = TRACKER_STATE;

async function openBar({showAutoSync = false, model = ''} = {}) {
  const owner = await logIn('amara');
  const trackerInfo = {...trackersOf(owner).active!, ...(model && {model})};
  await storeActiveTracker(trackerInfo);
  // Date stays real, so moving timers on doesn't move the clock. setImmediate stays real because
  // `pass` uses it to let pending work finish.
  jest.useFakeTimers({doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask', 'Date', 'performance']});
  const heard: [TRACKER_STATE, boolean][] = [];
  const {result} = renderHook(() =>
    useTrackerSyncBar({trackerInfo, showAutoSync, onSyncCompleted: (...told) => heard.push(told)}),
  );
  const pass = async (milliseconds: number) => {
    // The `<=` adds a step: `pass(500)` moves time on by 600 ms. Small steps let promises settle
    // and set new timers in between.
    for (let passed = 0; passed <= milliseconds; passed += 100) {
      await act(async () => {
        await jest.advanceTimersByTimeAsync(100);
        await new Promise(resolve => setImmediate(resolve));
      });
    }
  };
  return {
    ...owner,
    trackerInfo,
    bar: () => result.current,
    pass,
    heard,
    async press() {
      // Not awaited, as the run can't end until `pass` moves the timers.
      void act(() => void result.current.startSync());
      await pass(RELEASE_AFTER_SYNC_MS + 500);
      // Empties the list too, so that each press returns only its own states.
      return heard.splice(0);
    },
  };
}

afterEach(() => void jest.useRealTimers());

test('a bar is done once the tracker can be found again', async () => {
  // Leaves an error in storage, so the empty list at the end shows that completing clears it.
  await logBluetoothError();
  const {bar, press, pass, heard, trackerInfo} = await openBar();
  expect(bar()).toMatchObject({isLoading: false, syncBtnText: 'Sync current fitness device'});
  // No IDLE yet: the bar holds it back until the delay passed below is over.
  expect(await press()).toEqual([[SYNCING, false]]);
  expect(bar()).toMatchObject({isLoading: true, syncBtnText: 'Syncing'});
  await pass(DELAY_FOR_TRACKER_TO_BE_READY_FOR_BLE_SCAN);
  expect(heard).toEqual([[IDLE, true]]);
  expect(bar()).toMatchObject({isLoading: false, isSyncCompleted: true, syncBtnText: 'Sync completed'});
  const {lastSyncedAt, ...stored} = (await readActiveTracker())!;
  expect(stored).toEqual({...trackerInfo, lastSyncedAt: undefined});
  expect(Date.parse(lastSyncedAt!)).toBeGreaterThan(Date.parse(trackerInfo.lastSyncedAt!));
  expect(await AsyncStorageUtils.getObject(TRACKER_BLUETOOTH_ERROR_TIMES)).toEqual([]);
});

test('the third failure offers support; Bluetooth that is off is no failure', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);
  const {bar, press, world, trackerInfo} = await openBar();
  const radio = radioOf(world);
  radio.isOn = false;
  expect(await press()).toEqual([
    [SYNCING, false],
    [IDLE, false],
  ]);
  expect(alert).toHaveBeenCalledTimes(1);

  radio.isOn = true;
  deviceCalled(world, trackerInfo.name)!.isNear = false;
  // Had the press with Bluetooth off counted, support would show at the second press here, not the
  // third.
  for (const showGetSupport of [false, false, true]) {
    expect(await press()).toContainEqual([ERROR_TRACKER_NOT_FOUND, false]);
    expect(bar()).toMatchObject({showGetSupport, syncBtnText: 'Try again'});
  }
  expect(bar().errorCount).toBe(3);
});

test('a run that has nothing to say leaves no bar syncing, but a press is seen', async () => {
  const {bar, press, pass} = await openBar({showAutoSync: true, model: 'Garmin'});
  expect(bar().isLoading).toBe(true);
  // SYNCING isn't heard, because the press sets it without telling the owner. The lone IDLE comes
  // from the hook once the silent run has ended.
  expect(await press()).toEqual([[IDLE, false]]);
  expect(bar().isLoading).toBe(false);
  act(() => void bar().startSync());
  expect(bar().isLoading).toBe(true);
  await pass(500);
  expect(bar().isLoading).toBe(false);
});
