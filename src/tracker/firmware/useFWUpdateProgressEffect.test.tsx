/*
 * Runs the hook against a mocked download and a tracker call whose end the test decides, with a
 * faked clock. The helper logs in, mounts the hook and hands back the means to pass time, report a
 * percentage and finish the transfer. The outcome is read from the calls to the navigation
 * service, which is replaced so that no page opens. The cases cover where a success leads, when a
 * silent update is given up and what a wrong checksum does.
 */
import {act, renderHook} from '@testing-library/react-native';
import {NavigationService} from '../../core/navigationService';
import {DeviceEvents} from '../../native/deviceEvents';
import {KTLTrackerManager} from '../../native/trackerManager';
import {logIn} from '../../testing/logIn';
import {
  GIVES_UP_AT_FULL_PROGRESS_MS,
  GIVES_UP_MS,
  SAYS_IT_TAKES_LONGER_MS,
  useFWUpdateProgressEffect,
} from './useFWUpdateProgressEffect';

/**
 * Serves as the computed digest and, by default, as the promised one, so the file matches unless a
 * test changes it. The mock prefix is what lets Jest's hoisted factories refer to it.
 */
const mockDigest = 'd41d8cd98f00b204e9800998ecf8427e';
/**
 * Read when the mocked parameters are asked for, so a test has to change it before startUpdate.
 */
const mockUpdate = {model: 'RUDIV3', checksum: mockDigest};

jest.mock('../../core/screenProps', () => ({
  useScreenParams: () => ({
    activeTracker: {
      deviceId: '4102',
      name: 'RUDIV3_4102',
      model: mockUpdate.model,
      registeredAt: '2026-06-01',
    },
    trackerFirmware: {version: '1.1.0', firmwareUrl: 'x', checksum: mockUpdate.checksum},
    currentVersion: '1.0.2',
  }),
}));
jest.mock('../../native/fileDownloader', () => ({
  TavrRNFileDownloader: {downloadToCacheFolder: async () => 'file'},
  doesFileExist: async () => true,
}));
jest.mock('../../native/secureStore', () => ({
  TavrLibSecurity: {
    ...jest.requireActual('../../native/secureStore').TavrLibSecurity,
    calculateMD5Value: async () => mockDigest,
  },
}));
jest.mock('../../native/keepAwake', () => ({TavrKeepAwake: {activate() {}, deactivate() {}}}));

let open: jest.SpyInstance;

/** Opens the page of an update that the test itself ends. */
async function startUpdate() {
  // Does nothing until the mocked transfer begins and puts its own resolve here.
  let end = () => {};
  jest
    .spyOn(KTLTrackerManager, 'updateFirmware')
    .mockImplementation(() => new Promise<void>(resolve => (end = resolve)));
  await logIn('amara');
  // The excluded functions stay real, so work queued through them still runs while the clock
  // stands still.
  jest.useFakeTimers({doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask']});
  const {result} = renderHook(() => useFWUpdateProgressEffect());
  const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
  // Lets the awaited steps before the transfer settle.
  await pass(100);
  return {
    page: () => result.current,
    pass,
    tell: (percent: number) => act(async () => DeviceEvents.emit('FirmwareUpdateProgress', percent)),
    end: async () => {
      end();
      await pass(100);
    },
  };
}

beforeEach(() => {
  open = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => undefined);
});
afterEach(() => {
  jest.useRealTimers();
  // The object is shared by the tests, so a changed model or checksum would leak into the next
  // one.
  Object.assign(mockUpdate, {model: 'RUDIV3', checksum: mockDigest});
});

const failure = ['FirmwareUpdatedResultScreen', {updatedResult: 'failure', firmwareVersion: undefined}];

// One model is sent to set its date and time first; the other goes straight to the result.
test.each([
  {of: 'RUDIV3', route: 'FirmwareUpdatedSetDateTimeScreen', told: {firmwareVersion: '1.1.0'}},
  {of: '1963', route: 'FirmwareUpdatedResultScreen', told: {updatedResult: 'successful'}},
])('an update of $of leads to $route', async ({of, route, told}) => {
  mockUpdate.model = of;
  const update = await startUpdate();
  await update.tell(40);
  expect(update.page()).toEqual({progress: 40, description: '40% completed'});
  await update.end();
  expect(open.mock.calls).toEqual([[route, expect.objectContaining(told)]]);
});

test('an update that gets stuck ends, also at 100 per cent', async () => {
  const stuck = await startUpdate();
  // With the 100 ms from startUpdate this makes 180,100 ms, just past the first limit; the next
  // step reaches 300,100 ms.
  await stuck.pass(SAYS_IT_TAKES_LONGER_MS);
  expect(stuck.page().description).toBe('Update is getting longer than expected...');
  expect(open).not.toHaveBeenCalled();
  await stuck.pass(GIVES_UP_MS - SAYS_IT_TAKES_LONGER_MS);
  expect(open.mock.calls).toEqual([failure]);

  open.mockClear();
  // startUpdate logs in before it fakes the clock, so the second round has to begin with the real
  // one.
  jest.useRealTimers();
  const full = await startUpdate();
  await full.tell(100);
  // Past 300,000 ms nothing has happened, because 100 was reported; the remaining 120,000 ms bring
  // the last limit.
  await full.pass(GIVES_UP_MS);
  expect([full.page().description, open.mock.calls]).toEqual(['100% completed', []]);
  await full.pass(GIVES_UP_AT_FULL_PROGRESS_MS - GIVES_UP_MS);
  expect(open.mock.calls).toEqual([failure]);
  // Its tracker answers after all.
  await full.end();
  // The failure stays counted, and the late success opens a second page.
  expect(open).toHaveBeenCalledTimes(2);
});

test('a file that isn’t exactly the promised one never reaches the tracker', async () => {
  // The same digest in capitals is enough to be refused.
  mockUpdate.checksum = mockDigest.toUpperCase();
  await startUpdate();
  expect(open.mock.calls).toEqual([failure]);
  expect(KTLTrackerManager.updateFirmware).not.toHaveBeenCalled();
});
