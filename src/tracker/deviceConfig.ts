// How a step source is described to the phone's tracker manager.
import {AppConfig} from '../core/appConfig';
import {formatIsoWithOffset} from '../core/dates';
import {KTLRNLogger} from '../core/logger';
import {AsyncStorageUtils} from '../core/storage';
import {platformUtils} from '../native/platform';
import type {ActiveTracker} from './activeTracker';
import {ensureHealthKitRegistration} from './healthKitRegistration';
import {asOneSource} from './registeredAgain';
import {trackerModels} from './trackerModels';
import {isTrackerInitialSync, parseTrackerSyncingMode} from './syncingMode';
import {ACTIVITY_WIDGET_KEYS, TRACKER_STORAGE_KEYS, TrackerModels} from './vocabulary';

export const bleServiceId = platformUtils.isiOS() ? 'FFF0' : '0000FFF0-0000-1000-8000-00805F9B34FB';

const BLE_TRACKER_TIMEOUT_IN_SECONDS = '600';
const SDK_TIMEOUT_IN_SECONDS = '60';

/** Every field is a text. */
export interface DeviceConfig {
  timeoutInSeconds: string;
  type: string;
  model: string;
  uuid: string;
  name: string;
  /** Where to go on reading: the registration, before a tracker's first sync. */
  lastSyncedAt: string;
  registeredAt: string;
  age: string;
  isLastSleepSyncComplete: string;
  serverTimeUrl: string;
  /** A setting of the build; never logged. */
  password: string;
  sleepStatusCommandToggle?: string;
}

type DescribedTracker = Pick<ActiveTracker, 'model' | 'name'> & Partial<Pick<ActiveTracker, 'deviceId'>>;

/** The other trackers are found by their name alone. */
const foundByName = (password?: string): Partial<DeviceConfig> => ({uuid: '', ...(password && {password})});

const modelConfigOverrides: Record<string, (tracker: DescribedTracker) => Partial<DeviceConfig>> = {
  [TrackerModels.CAREEACH_HR]: () => foundByName(AppConfig.careeachHRTrackerPassword),
  [TrackerModels.ACTXA_TEMPO_4C]: () => foundByName(AppConfig.tempo4cTrackerPassword),
  [TrackerModels.ACTXA_TEMPO_5C]: () => foundByName(AppConfig.tempo5cTrackerPassword),
  [TrackerModels.RUDIV_FIT]: () => foundByName(AppConfig.rudivFitTrackerPassword),
  [TrackerModels.RUDIV_FIT_2]: () => foundByName(),
  [TrackerModels.RUDIV_FIT_3]: () => foundByName(AppConfig.rudivFit3TrackerPassword),
  [TrackerModels.RUDIV_FIT_4]: () => foundByName(AppConfig.rudivFit4TrackerPassword),
  [TrackerModels.GLIDE_HR]: () => foundByName(),
  [TrackerModels.HEALTH_KIT]: () => ({timeoutInSeconds: SDK_TIMEOUT_IN_SECONDS, type: 'HealthKit'}),
  [TrackerModels.SAMSUNG_HEALTH]: ({name}) => ({
    timeoutInSeconds: SDK_TIMEOUT_IN_SECONDS,
    type: 'SamsungHealth',
    // "manufacturer,own name,device id"
    name: name.split(',')[2] ?? '',
  }),
  [TrackerModels.ACTXA]: ({deviceId = ''}) => ({
    timeoutInSeconds: SDK_TIMEOUT_IN_SECONDS,
    type: 'Actxa',
    uuid: '',
    name: deviceId,
    password: AppConfig.actxaClientIdPipeSecret,
  }),
};

interface SessionFacts {
  uuid: string;
  lastSyncedAt: string;
  registeredAt: string;
  age: number;
  isLastSleepSyncComplete?: boolean;
}

export function createDeviceConfig(
  tracker: DescribedTracker,
  {uuid, lastSyncedAt, registeredAt, age, isLastSleepSyncComplete = true}: SessionFacts,
): DeviceConfig {
  return {
    timeoutInSeconds: BLE_TRACKER_TIMEOUT_IN_SECONDS,
    type: 'BLETracker',
    model: tracker.model,
    uuid,
    name: tracker.name,
    lastSyncedAt,
    registeredAt,
    age: String(age),
    isLastSleepSyncComplete: String(isLastSleepSyncComplete),
    serverTimeUrl: serverTimeUrl(),
    password: AppConfig.tempo2TrackerPassword,
    ...modelConfigOverrides[tracker.model]?.(tracker),
  };
}

/** Asked by the manager itself. */
export const serverTimeUrl = () => `${AppConfig.apiBaseUrl}/server-time/`;

const DEFAULT_AGE = 30;

/** Of the user; the tracker works out effort from it. */
export async function getAge(): Promise<number> {
  const text = await AsyncStorageUtils.getText(ACTIVITY_WIDGET_KEYS.AGE);
  const age = Number.parseInt(text ?? '', 10);
  if (age >= 7 && age <= 200) {
    KTLRNLogger.info('Brisko', `Got age from AsyncStorage: ${text}`);
    return age;
  }
  KTLRNLogger.info('Brisko', 'Using the default age to set profile');
  return DEFAULT_AGE;
}

/** For a sync or an update. An Apple Health that this phone has not registered is registered first. */
export async function getDeviceConfig(activeTracker: ActiveTracker): Promise<DeviceConfig> {
  const age = await getAge();
  const isAppleHealth = activeTracker.model === TrackerModels.HEALTH_KIT;
  const registered = isAppleHealth ? await ensureHealthKitRegistration(activeTracker) : activeTracker;
  const tracker = await asOneSource(registered);
  const {registeredAt = ''} = tracker;
  const isFirstSync = isTrackerInitialSync(parseTrackerSyncingMode(tracker));
  const isLastSleepSyncComplete = await AsyncStorageUtils.getObject<boolean>(
    TRACKER_STORAGE_KEYS.IS_LAST_SLEEP_SYNC_COMPLETE,
  );
  return createDeviceConfig(tracker, {
    uuid: bleServiceId,
    lastSyncedAt: isFirstSync ? registeredAt : (tracker.lastSyncedAt ?? registeredAt),
    registeredAt,
    age,
    isLastSleepSyncComplete: isLastSleepSyncComplete ?? true,
  });
}

/** For a tracker that nobody has registered yet. */
export function buildDummyConfig(model: string, friendlyName: string): DeviceConfig {
  const now = formatIsoWithOffset(Date.now());
  const row = trackerModels.find(({trackerModel}) => trackerModel === model);
  return createDeviceConfig(
    {model: row?.trackerModel ?? '', name: friendlyName},
    {uuid: bleServiceId, lastSyncedAt: now, registeredAt: now, age: DEFAULT_AGE},
  );
}
