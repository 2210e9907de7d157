// The app's own native modules: what its build tells it, and the manager of trackers, whose trackers live in
// the sandbox.
import type {SimulatorAnswer, SimulatorCall} from '../../src/native/simulatedTrackerManager';
import type {Device} from '../types';
import {appError, later} from './answering';

/**
 * Each name becomes a function that passes its inputs to `perform`. In the returned object the
 * functions written out below come after these and replace `batchScanByModel` and `stopScan`,
 * which need more than a plain call.
 */
const operations: SimulatorCall['operation'][] = [
  'buildTracker',
  'setup',
  'teardownDevice',
  'getStepsAndMvpaData',
  'getSleepData',
  'isSleepDataProcessingCompleted',
  'setLastSyncedFlag',
  'getBatteryLevel',
  'getFirmwareVersion',
  'updateFirmware',
  'getMacAddress',
  'setTime',
  'requestHealthKitPermission',
  'requestActxaPermission',
  'getAvailableDeviceList',
  'batchScanByModel',
  'stopScan',
];

const trackers = ['RUDIV_FIT', 'RUDIV_FIT_2', 'RUDIV3', 'RUDIV4', 'WP-809', 'BX02', '1963', '2228', 'Actxa'];
const healthPlatform = {android: 'SamsungHealth', ios: 'HealthKit'};

const BETWEEN_EVENTS_MS = 50;

function trackerManager(device: Device): object {
  // Made once per manager and sent with every call, so that all its calls carry the same mark.
  const phone = Math.random().toString(36).slice(2);
  let newestScan = 0;

  async function ask(call: SimulatorCall): Promise<SimulatorAnswer> {
    // Raised before the request and lowered in `finally`, so a failed request doesn't leave the
    // count too high.
    device.trackerCalls++;
    try {
      const response = await fetch(`${String(device.build.SIMULATOR_URL)}/tracker`, {
        method: 'POST',
        headers: {'Content-Type': 'application/json'},
        body: JSON.stringify({...call, phone}),
      });
      return (await response.json()) as SimulatorAnswer;
    } finally {
      device.trackerCalls--;
    }
  }

  // Repeats the same call until an answer carries neither a failure nor an event, and returns that
  // answer's result. `isWanted` is asked after each answer and before its content is used, so an
  // unwanted call ends quietly, without an event or an error.
  async function perform(call: SimulatorCall, isWanted = () => true): Promise<unknown> {
    const answer = await ask(call);
    if (!isWanted()) return undefined;
    if ('failure' in answer) throw appError(device, answer.failure.code, answer.failure.message);
    if (!('event' in answer)) return answer.result;
    // The work goes on: the same call continues it.
    device.emit(answer.event, answer.payload);
    await new Promise(done => later(device, () => done(undefined), BETWEEN_EVENTS_MS));
    return perform(call, isWanted);
  }

  const asked = operations.map(operation => [
    operation,
    (...inputs: unknown[]) => perform({operation, inputs}),
  ]);
  return {
    ...Object.fromEntries(asked),
    supportList: [...trackers, healthPlatform[device.platform]],
    addListener: () => undefined,
    removeListeners: () => undefined,
    // The scan goes on when the call has returned.
    async batchScanByModel(prefix: string) {
      // A newer scan ends the older one: when scan 1 runs and a second begins, `newestScan` is 2,
      // and scan 1 stops at its next answer.
      const scan = ++newestScan;
      const call: SimulatorCall = {operation: 'batchScanByModel', inputs: [prefix]};
      // Not awaited, so a failure can't reach the caller as a rejection and goes out as an event
      // instead.
      perform(call, () => scan === newestScan).catch(error => device.emit('BatchScanError', error.message));
    },
    async stopScan() {
      // Raised before the request, so the running scan emits nothing more even while the stop is
      // still under way.
      newestScan++;
      await perform({operation: 'stopScan', inputs: []});
    },
  };
}

export const ownModules = (device: Device): Record<string, object> => ({
  RNTavrLibConfig: device.build,
  KTLTrackerManager: trackerManager(device),
});
