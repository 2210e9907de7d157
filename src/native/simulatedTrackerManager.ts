// The tracker manager of a phone whose trackers are simulated outside the app: by the development sandbox
// for the browser, and in tests.
import {DeviceEvents} from './deviceEvents';
import type {TrackerEventPayloads, TrackerManager} from './trackerManager';

/** Everything that the manager does, by name, as one call of it. */
export interface SimulatorCall {
  operation: Exclude<keyof TrackerManager, 'supportList'>;
  inputs: unknown[];
}

/** An event means that the work goes on: the same call, made again, continues it. */
export type SimulatorAnswer =
  | {result?: unknown}
  | {failure: {code: string; message: string}}
  | {
      [Name in keyof TrackerEventPayloads]: {event: Name; payload: TrackerEventPayloads[Name]};
    }[keyof TrackerEventPayloads];

type Ask = (call: SimulatorCall) => Promise<SimulatorAnswer>;

const BETWEEN_EVENTS_MS = 400;
const pause = () => new Promise(resolve => setTimeout(resolve, BETWEEN_EVENTS_MS));

/** An Android phone: it has no Apple Health. The two oldest trackers are no longer read. */
const supportList = [
  'RUDIV_FIT',
  'RUDIV_FIT_2',
  'RUDIV3',
  'RUDIV4',
  'WP-809',
  'BX02',
  '1963',
  '2228',
  'SamsungHealth',
  'Actxa',
];

export function createSimulatedTrackerManager(ask: Ask): TrackerManager {
  let newestScan = 0;

  const perform = async (
    operation: SimulatorCall['operation'],
    inputs: unknown[],
    isWanted = () => true,
  ): Promise<unknown> => {
    for (;;) {
      const answer = await ask({operation, inputs});
      if (!isWanted()) return undefined;
      if ('failure' in answer) throw Object.assign(new Error(answer.failure.message), answer.failure);
      if (!('event' in answer)) return answer.result;
      DeviceEvents.emit(answer.event, answer.payload);
      await pause();
    }
  };
  const operation =
    (name: SimulatorCall['operation']) =>
    (...inputs: unknown[]) =>
      perform(name, inputs) as Promise<never>;

  return {
    supportList,
    buildTracker: operation('buildTracker'),
    setup: operation('setup'),
    teardownDevice: () => void perform('teardownDevice', []).catch(() => undefined),
    getStepsAndMvpaData: operation('getStepsAndMvpaData'),
    getSleepData: operation('getSleepData'),
    isSleepDataProcessingCompleted: operation('isSleepDataProcessingCompleted'),
    setLastSyncedFlag: operation('setLastSyncedFlag'),
    getBatteryLevel: operation('getBatteryLevel'),
    getFirmwareVersion: operation('getFirmwareVersion'),
    updateFirmware: operation('updateFirmware'),
    getMacAddress: operation('getMacAddress'),
    setTime: operation('setTime'),
    requestHealthKitPermission: operation('requestHealthKitPermission'),
    requestActxaPermission: operation('requestActxaPermission'),
    getAvailableDeviceList: operation('getAvailableDeviceList'),
    // Starts the scan and returns; what it finds comes as events.
    async batchScanByModel(prefix) {
      const self = ++newestScan;
      void perform('batchScanByModel', [prefix], () => self === newestScan).catch(error =>
        DeviceEvents.emit('BatchScanError', (error as Error).message),
      );
    },
    async stopScan() {
      newestScan++;
      await perform('stopScan', []);
    },
  };
}
