// Sessions with a step source. The phone's manager holds one source at a time and never tells that it was
// taken away, so every session goes through here: it ends when somebody else builds a source, and when the
// user chooses another.
import {AnalyticsEvents, logAnalyticsEvent} from '../core/analytics';
import {AppConfig} from '../core/appConfig';
import {featureToggleNames} from '../core/featureToggles';
import {KTLRNLogger} from '../core/logger';
import {userService} from '../api/userService';
import {KTLTrackerManager} from '../native/trackerManager';
import {checkCompatibleTracker, type ActiveTracker} from './activeTracker';
import {getDeviceConfig, type DeviceConfig} from './deviceConfig';
import {holderOfManager, holdManager, numberOfSource, releaseManager} from './sourceInUse';
import {trackerApi} from './trackerApi';
import {IncompatibleTrackerError, Timer, TrackerDataMigrationError, TrackerModels} from './vocabulary';

// The manager doesn't tell when it has released a tracker, nor a tracker when it can be found again.
const RELEASE_MS = 1000;
export const RELEASE_AFTER_SYNC_MS = 2000;
export const DELAY_FOR_TRACKER_TO_BE_READY_FOR_BLE_SCAN = 6000;

export const delay = (milliseconds: number): Promise<void> =>
  new Promise(resolve => setTimeout(resolve, milliseconds));

/** Server toggle keys; a missing one is off. */
export type TrackerToggles = Readonly<Record<string, boolean | undefined>>;

/** Handed to `setup`. Every field is a text. */
export interface TrackerSetupParams {
  enableSleepTracking: string;
  showPermissionPopup: string;
}

export class SourceReplacedError extends Error {
  constructor() {
    super('Another source has taken the place of the tracker');
  }
}

export interface DeviceSession {
  build(config: Partial<DeviceConfig>): Promise<void>;
  /** Makes a call of the manager. Fails when the source was replaced, before the call or while it ran. */
  use<Result>(call: () => Promise<Result>): Promise<Result>;
  /** Releases the source and waits. What somebody else has built since stays as it is. */
  close(milliseconds?: number): Promise<void>;
}

export function openSession(): DeviceSession {
  const source = numberOfSource();
  const isReplaced = () => numberOfSource() !== source;
  const mustHold = () => {
    if (isReplaced() || holderOfManager() !== session) throw new SourceReplacedError();
  };
  const session: DeviceSession = {
    async build(config) {
      if (isReplaced()) throw new SourceReplacedError();
      holdManager(session);
      return session.use(() => KTLTrackerManager.buildTracker(config));
    },
    async use(call) {
      mustHold();
      try {
        return await call();
      } finally {
        // Whatever the call gave or said is about the other source.
        mustHold();
      }
    },
    async close(milliseconds) {
      const isFree = !holderOfManager() || holderOfManager() === session;
      if (isFree && !isReplaced()) await teardownAndWait(milliseconds);
    },
  };
  return session;
}

/** After pairing and Samsung Health. */
export const tearDownDevice = (): Promise<void> => teardownAndWait(RELEASE_MS);

export function teardownAndWait(milliseconds = RELEASE_AFTER_SYNC_MS): Promise<void> {
  releaseManager();
  return delay(milliseconds);
}

interface SetupOptions {
  toggles?: TrackerToggles;
  /** Off: the health platform asks for nothing, and missing permissions fail the set-up. */
  isPopupAllowed?: boolean;
}

export async function buildSetupParams(
  model: string,
  {toggles, isPopupAllowed = true}: SetupOptions = {},
): Promise<TrackerSetupParams> {
  const {data} = await userService.fetchSleepPilotEligibility();
  const isEligible = data?.isEligible === true;
  return {
    enableSleepTracking: String(isEligible && isSleepSwitchedOn(model, toggles)),
    showPermissionPopup: String(isPopupAllowed),
  };
}

/** Sources that may keep their sleep data to themselves; the agency's trackers never do. */
export function isSleepSwitchedOn(model: string, toggles?: TrackerToggles): boolean {
  if (model === TrackerModels.HEALTH_KIT) return AppConfig.healthkitSleepDataToggle === 'true';
  if (model === TrackerModels.SAMSUNG_HEALTH)
    return toggles?.[featureToggleNames.samsungHealthSleepTrackerToggle] === true;
  return true;
}

/** Builds the active tracker and connects it, for a sync or a check. */
export async function setupTracker(
  session: DeviceSession,
  tracker: ActiveTracker,
  options: SetupOptions = {},
): Promise<void> {
  const {model, name} = tracker;
  if (!checkCompatibleTracker(tracker)) throw new IncompatibleTrackerError();
  if (!name || !model) throw new TrackerDataMigrationError();

  const timer = new Timer();
  const config = await getDeviceConfig(tracker);
  const params = await buildSetupParams(model, options);
  const sleepStatusCommandToggle = String(
    options.toggles?.[featureToggleNames.tracker2023SleepStatusCommandToggle] === true,
  );
  await session.build({...config, sleepStatusCommandToggle});
  await session.use(() => KTLTrackerManager.setup(params));

  KTLRNLogger.info(
    'Brisko',
    `Setup/connect device with config. Name: ${config.name}, Model: ${config.model}, Type: ${config.type}, ` +
      `LastSyncedAt: ${config.lastSyncedAt}, RegisteredAt: ${config.registeredAt}, ` +
      `SetupParam:enableSleepTracking: ${params.enableSleepTracking}, ` +
      `isLastSleepSyncComplete: ${config.isLastSleepSyncComplete}, ` +
      `sleepStatusCommandToggle: ${sleepStatusCommandToggle}`,
  );
  logAnalyticsEvent({
    name: AnalyticsEvents.TrackerSetupAndConnect,
    params: {model, name, timeInMilliseconds: timer.elapsedTimeInMilliseconds},
  });
}

/** Needs an open session. */
export async function checkTrackerFirmware({model}: ActiveTracker) {
  const currentVersion = await KTLTrackerManager.getFirmwareVersion();
  const {data: resp} = await trackerApi.getLatestTrackerFirmware({
    trackerModel: model,
    firmwareVersion: currentVersion,
  });
  return {resp, currentVersion};
}
