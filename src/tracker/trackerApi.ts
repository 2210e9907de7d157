import {AsyncStorageUtils, remember, StorageKeys} from '../core/storage';
import {recordWith} from '../api/answers';
import {AuthorizedHttpClient, type ApiResult} from '../api/httpClient';
import {readActiveTracker, storeActiveTracker, type ActiveTracker} from './activeTracker';
import {replaceSource} from './sourceInUse';
import {TRACKER_STORAGE_KEYS, TrackerFirmwareStatus, TrackerType} from './vocabulary';

export {TrackerFirmwareStatus};

export interface TrackerFirmware {
  version: string;
  firmwareUrl: string;
  /** MD5 of the file. */
  checksum: string;
}

export interface LatestFirmware {
  status: TrackerFirmwareStatus;
  /** There with "Ok". */
  data?: TrackerFirmware;
}

export interface TrackerRegistration {
  /** The tracker's address or id, or the user's id at the fitness app. */
  deviceId: string;
  type: string;
  name: string;
  model: string;
}

/** Comes beside the data, with status 200. */
export interface RegistrationRefusal {
  code?: string;
  title?: string;
  description?: string;
}

export interface RegistrationResult extends ApiResult<ActiveTracker | null> {
  error?: RegistrationRefusal | null;
}

/** A model that can be paired. */
export interface TrackerModelInfo {
  trackerModel: string;
  trackerName?: string;
  /** How the Bluetooth names of this model begin. */
  trackerBFNPrefix?: string;
  isSleepSupported?: boolean;
  season?: number;
}

const client = () => new AuthorizedHttpClient();

/** Set when a registration got no answer. */
const IS_SOURCE_IN_DOUBT = 'IS_SOURCE_IN_DOUBT';

/** Makes what the back end has registered the phone's active tracker too. */
export async function noteRegistered(tracker: ActiveTracker): Promise<void> {
  await storeActiveTracker(tracker);
  await AsyncStorageUtils.removeObject(IS_SOURCE_IN_DOUBT);
  await AsyncStorageUtils.setObject(TRACKER_STORAGE_KEYS.IS_LAST_SLEEP_SYNC_COMPLETE, true);
  // Nobody waits for the end of that login any more.
  await AsyncStorageUtils.removeObject(StorageKeys.FITBIT_LOGIN_BEGUN_AT);
}

async function register(registration: TrackerRegistration | ActiveTracker): Promise<RegistrationResult> {
  let result: RegistrationResult;
  try {
    result = (await client().post('register-tracker', registration)) as RegistrationResult;
  } catch (failure) {
    await remember(IS_SOURCE_IN_DOUBT, true);
    throw failure;
  }
  if (result.data) await noteRegistered(result.data);
  return result;
}

export const trackerApi = {
  /** Ends a sync of the source before. A record that the back end gave may go back as it is. */
  registerTracker(registration: TrackerRegistration | ActiveTracker): Promise<RegistrationResult> {
    replaceSource();
    return register(registration);
  },
  /** The user's present source under another id. The sync that needs it goes on. */
  registerUnderNewId: (registration: TrackerRegistration) => register(registration),
  async fetchActiveTracker() {
    const {data} = await client().get<{current?: ActiveTracker} | undefined>('tracker');
    return {data: {current: recordWith(data?.current, 'deviceId')}};
  },
  /** Whether somebody uses this tracker already. */
  isActiveTracker: (deviceId: string) => client().get<{isActive: boolean}>('tracker/active', {deviceId}),
  /** Issued to the user and not yet in use; an empty answer when there is none. */
  async fetchSoftPairedTracker() {
    const {data} = await client().get<ActiveTracker | ''>('tracker/soft-paired');
    return {data: recordWith(data || null, 'deviceId') ?? null};
  },
  fetchTrackerModels: ({
    trackerType = TrackerType.MVL_TRACKER,
    includeHuawei = false,
  }: {trackerType?: string; includeHuawei?: boolean} = {}) =>
    client().get<TrackerModelInfo[]>('/tracker/tracker-models', {
      trackerType,
      includeHuawei: String(includeHuawei),
    }),
  getLatestTrackerFirmware: (installed: {trackerModel: string; firmwareVersion: string}) =>
    client().get<LatestFirmware | undefined>('/tracker/latest-tracker-firmware', installed),
  updateTrackerFirmwareHistory: (change: {currentVersion: string; previousVersion: string}) =>
    client().post('/tracker/update-version-history', change),
};

/** Asks the back end when nothing is stored, and keeps its answer. */
export async function getCachedOrActiveTracker(): Promise<ActiveTracker | undefined> {
  const stored = await readActiveTracker();
  if (stored) return stored;
  const {data} = await trackerApi.fetchActiveTracker();
  if (data.current) await storeActiveTracker(data.current);
  return data.current;
}

/**
 * For a sync. After a registration without an answer only the back end knows which source counts: the steps of
 * the one before would count again.
 */
export async function readSourceToSync(): Promise<ActiveTracker | null | undefined> {
  if (!(await AsyncStorageUtils.getObject(IS_SOURCE_IN_DOUBT))) return readActiveTracker();
  const {current} = (await trackerApi.fetchActiveTracker()).data;
  if (current) await storeActiveTracker(current);
  await AsyncStorageUtils.removeObject(IS_SOURCE_IN_DOUBT);
  return current;
}
