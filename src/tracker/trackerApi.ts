import {AsyncStorageUtils, StorageKeys} from '../core/storage';
import {recordWith} from '../api/answers';
import {client, harmlessly, quietly, type ApiResult} from '../api/httpClient';
import {readActiveTracker, storeActiveTracker, type ActiveTracker} from './activeTracker';
import {forgetOtherSources, noteWhereItStopped} from './registeredAgain';
import {replaceSource} from './sourceInUse';
import {TRACKER_STORAGE_KEYS, TrackerType, type TrackerFirmwareStatus} from './vocabulary';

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

/** What the back end has registered becomes the phone's active tracker too. */
async function register(registration: TrackerRegistration | ActiveTracker): Promise<RegistrationResult> {
  await noteWhereItStopped(registration);
  const sent = harmlessly().post('register-tracker', registration);
  const result = (await sent) as RegistrationResult;
  if (!result.data) return result;
  await storeActiveTracker(result.data);
  await forgetOtherSources(result.data);
  await AsyncStorageUtils.setObject(TRACKER_STORAGE_KEYS.IS_LAST_SLEEP_SYNC_COMPLETE, true);
  // Nobody waits for the end of that login any more.
  await AsyncStorageUtils.removeObject(StorageKeys.FITBIT_LOGIN_BEGUN_AT);
  return result;
}

export const trackerApi = {
  /** Ends a sync of the source before. A record that the back end gave may go back as it is. */
  async registerTracker(registration: TrackerRegistration | ActiveTracker): Promise<RegistrationResult> {
    await replaceSource();
    return register(registration);
  },
  /** The user's present source under another id. The sync that needs it goes on. */
  registerUnderNewId: register,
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
    quietly().post('/tracker/update-version-history', change),
};

/** Asks the back end when nothing is stored, and keeps its answer. */
export async function getCachedOrActiveTracker(): Promise<ActiveTracker | undefined> {
  const stored = await readActiveTracker();
  if (stored) return stored;
  const {data} = await trackerApi.fetchActiveTracker();
  if (data.current) await storeActiveTracker(data.current);
  return data.current;
}
