// What a phone's tracker manager does with the trackers around it. Each open page of the app is a phone.
import type {SimulatorAnswer, SimulatorCall} from '../../../src/native/simulatedTrackerManager';
import type {DeviceConfig} from '../../../src/tracker/deviceConfig';
import type {World} from '../../state/types';
import {
  batteryOf,
  countedOn,
  countsSince,
  daysSince,
  deviceCalled,
  devicesAround,
  platformCalled,
  type Device,
} from './devices';
import {models} from './models';

interface Phone {
  source?: DeviceConfig;
  /**
   * Set by `setup` and cleared by `buildTracker` and `teardownDevice`. It says nothing about range
   * or Bluetooth, which `reach` checks anew for each operation that needs the device.
   */
  isConnected: boolean;
  /** How many answers a scan has given; undefined while none runs. */
  scanned?: number;
}

export interface Radio {
  isOn: boolean;
  /** What the phone's user answers when a fitness app asks. */
  isReadingAllowed: boolean;
  /** The code of the next call's failure. */
  failNextWith?: string;
  phones: Map<string, Phone>;
}

/**
 * Keyed weakly by world, so a discarded world takes its switches and phones along, and a new one
 * starts with Bluetooth on and no phones.
 */
const radios = new WeakMap<World, Radio>();

/** The Bluetooth of everybody's phone: one switch serves the demo. */
export function radioOf(world: World): Radio {
  // Panel and manager must get the same object, since the panel changes its fields in place. That
  // is why a new one is stored before it is returned.
  const radio = radios.get(world) ?? {isOn: true, isReadingAllowed: true, phones: new Map()};
  radios.set(world, radio);
  return radio;
}

/**
 * A failure the app is meant to see. `askTrackerManager` turns it into a `failure` answer and
 * throws every other error on.
 */
class Failure extends Error {
  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message);
  }
}

const SCANS_BEFORE_GIVING_UP = 12;
const UPDATE_STEP = 10;

interface Context {
  world: World;
  radio: Radio;
  phone: Phone;
  now: number;
}
/**
 * `never[]` lets each operation declare inputs of its own type. The price is the cast in
 * `askTrackerManager`, so nothing checks the inputs against the operation.
 */
type Operation = (context: Context, ...inputs: never[]) => unknown;

function reach({world, radio, phone: {source}}: Context): Device {
  // A health platform on the phone itself is always at hand.
  const isRemote = source?.type === 'BLETracker';
  if (isRemote && !radio.isOn) throw new Failure('4', 'Bluetooth is off');
  const device =
    source &&
    (isRemote ? deviceCalled(world, source.name) : platformCalled(world, source.model, source.name));
  // Also catches a phone without a source, for which no device was looked up: it fails with '5'
  // too.
  if (!device?.isNear) throw new Failure('5', 'The tracker was not found');
  return device;
}

/**
 * The connection is checked first, so '6' wins over '4' and '5'. A tracker that goes out of range
 * after `setup` fails with '5' at the next operation, while the phone still counts as connected.
 */
function connected(context: Context): Device {
  if (!context.phone.isConnected) throw new Failure('6', 'The tracker is not connected');
  return reach(context);
}

/** The phone's own platforms are asked for their devices before anybody has registered one. */
const isBeforePairing = ({phone: {source}}: Context): boolean => source?.name === 'dummyName';

/** What the source has counted since its last sync. */
const tell = (context: Context) =>
  countsSince(connected(context), context.phone.source?.lastSyncedAt, context.now);

const stages = ['Light', 'Deep', 'Light', 'REM', 'SAwake', 'Light'];

function nights(context: Context): string {
  const device = connected(context);
  const data = daysSince(context.phone.source?.lastSyncedAt, context.now).flatMap(day =>
    countedOn(device, day, context.now).sleep.map(({start, end}) => {
      // Cuts the night into six equal parts. In a night of six hours each lasts one hour: REM, at
      // index 3, runs from the third hour to the fourth, and `at(6)` is the end of the night.
      const at = (part: number) => new Date(start + ((end - start) * part) / stages.length).toISOString();
      return {
        sleepType: 'Stage',
        startTime: at(0),
        endTime: at(stages.length),
        sleepDate: day,
        intervals: stages.map((sleepStageCategory, part) => ({
          sleepStageCategory,
          intervalStartDateTime: at(part),
          intervalEndDateTime: at(part + 1),
        })),
      };
    }),
  );
  return JSON.stringify({data});
}

const operations: Record<SimulatorCall['operation'], Operation> = {
  buildTracker({phone}, config: DeviceConfig) {
    phone.source = config;
    phone.isConnected = false;
  },
  setup(context, {enableSleepTracking}: {enableSleepTracking?: string}) {
    // Succeeds without connecting, so operations that go through `connected` still fail with '6'.
    // `getMacAddress` has its own answer for this case.
    if (isBeforePairing(context)) return;
    // Must come before the flag is set: when it throws, the phone stays unconnected.
    const device = reach(context);
    context.phone.isConnected = true;
    // A sync sets the clock. Pairing shows a passcode on it, and names nothing to track.
    if (enableSleepTracking !== undefined) device.clockAhead = 0;
  },
  teardownDevice({phone}) {
    delete phone.source;
    phone.isConnected = false;
  },
  getStepsAndMvpaData: tell,
  getSleepData: nights,
  // Never gives false, because `connected` either returns a device or throws.
  isSleepDataProcessingCompleted: context => !!connected(context),
  setLastSyncedFlag: context => JSON.stringify({result: !!connected(context)}),
  getBatteryLevel: context =>
    JSON.stringify({batteryLevel: batteryOf(connected(context), context.now), isCharging: false}),
  getFirmwareVersion: context => connected(context).firmwareVersion,
  updateFirmware(context) {
    const device = reach(context);
    // The first call gives -10 + 10 = 0, and the following ones 10, 20 and so on up to 100. The
    // twelfth reaches 110, installs the firmware and returns no event, which ends the update.
    // Progress is kept on the device, so a call that fails in `reach` doesn't lose it.
    device.updateProgress = (device.updateProgress ?? -UPDATE_STEP) + UPDATE_STEP;
    if (device.updateProgress <= 100)
      return {event: 'FirmwareUpdateProgress', payload: device.updateProgress};
    delete device.updateProgress;
    // Needs a device whose model is a key of `models`.
    device.firmwareVersion = models[device.model]!.firmware;
    // The new program starts without the time.
    device.clockAhead = undefined;
    return undefined;
  },
  // The last four characters are also the `deviceId` that the registry gives agency trackers:
  // 'RUDIV3_4102' gives '4102'.
  getMacAddress: context => (isBeforePairing(context) ? 'actxa-band' : connected(context).name.slice(-4)),
  setTime(context, unixSeconds: number) {
    // Keeps the distance from the world's clock in milliseconds, not the time itself, so the
    // tracker's clock runs on. A time two minutes ahead is kept as 120000.
    connected(context).clockAhead = unixSeconds * 1000 - context.now;
  },
  requestHealthKitPermission: ({radio}) => radio.isReadingAllowed,
  requestActxaPermission: ({radio}) => radio.isReadingAllowed,
  getAvailableDeviceList: () => [
    {deviceId: 'samsung-phone', model: 'Galaxy', manufacturer: 'Samsung', customName: 'My phone'},
    {deviceId: 'samsung-watch', model: 'Watch', manufacturer: 'Samsung', customName: 'My watch'},
  ],
  batchScanByModel({world, radio, phone}, prefix: string) {
    // Counted before the Bluetooth check, so a scan with Bluetooth off uses up a try as well.
    phone.scanned = (phone.scanned ?? 0) + 1;
    if (!radio.isOn) throw new Failure('4', 'ble is off');
    const names = devicesAround(world).flatMap(({name, isNear}) =>
      isNear && name.startsWith(prefix) ? name : [],
    );
    // Twelve scans without a match answer with an empty list; the thirteenth fails and resets the
    // count.
    if (!names.length && phone.scanned > SCANS_BEFORE_GIVING_UP) {
      delete phone.scanned;
      throw new Failure('1', 'Batch scan timed out');
    }
    // Trackers turn up one by one: with three in range, the first scan names one, the second two
    // and the third all of them.
    return {event: 'BatchScanResult', payload: names.slice(0, phone.scanned)};
  },
  stopScan({phone}) {
    delete phone.scanned;
  },
};

const isEvent = (result: unknown): result is SimulatorAnswer =>
  typeof result === 'object' && result !== null && 'event' in result;

/** `phone` tells the pages apart. */
export function askTrackerManager(
  world: World,
  {operation, inputs, phone: id = 'phone'}: SimulatorCall & {phone?: string},
): SimulatorAnswer {
  const radio = radioOf(world);
  const phone = radio.phones.get(id) ?? {isConnected: false};
  radio.phones.set(id, phone);
  // A teardown neither fails nor uses up the waiting failure, which stays for the next other call
  // from whichever phone makes it.
  const code = operation === 'teardownDevice' ? undefined : radio.failNextWith;
  try {
    if (code) {
      // Removed before the throw, so that just one call fails.
      delete radio.failNextWith;
      throw new Failure(code, `Failed on request with code ${code}`);
    }
    const run = operations[operation] as (context: Context, ...inputs: unknown[]) => unknown;
    const result = run({world, radio, phone, now: world.now()}, ...inputs);
    // Events go out as they are; everything else, undefined included, is wrapped in `result`.
    return isEvent(result) ? result : {result};
  } catch (error) {
    if (!(error instanceof Failure)) throw error;
    return {failure: {code: error.code, message: error.message}};
  }
}
