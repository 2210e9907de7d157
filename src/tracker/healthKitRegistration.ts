// Apple Health is registered under an id made on the phone; a new phone must register its own.
import {getDefaultIfFails} from '../core/getDefaultIfFails';
import {KTLRNLogger} from '../core/logger';
import {AsyncStorageUtils} from '../core/storage';
import {authTokenStore} from '../api/authTokenStore';
import {randomUUID} from '../native/random';
import {storeActiveTracker, type ActiveTracker} from './activeTracker';
import {isTrackerInitialSync, parseTrackerSyncingMode} from './syncingMode';
import {trackerApi} from './trackerApi';
import {APPLE_HEALTH_KEY, TrackerModels} from './vocabulary';

/** Where the old phone had stopped. Kept until this one has synced: a first sync may fail half-way. */
const SYNCED_BEFORE = 'APPLE_HEALTH_SYNCED_BEFORE';
type SyncedBefore = Pick<ActiveTracker, 'deviceId' | 'deviceIndex' | 'registeredAt' | 'lastSyncedAt'>;

/**
 * A registration counts as a new tracker, which has nothing to tell of the days before. This one has: it is the
 * same Apple Health, on a new phone.
 */
async function asOneSource(registered: ActiveTracker): Promise<ActiveTracker> {
  if (!isTrackerInitialSync(parseTrackerSyncingMode(registered))) return registered;
  const before = await AsyncStorageUtils.getObject<SyncedBefore>(SYNCED_BEFORE);
  return before?.deviceId === registered.deviceId ? {...registered, ...before} : registered;
}

/** Gives the record to sync with. */
export async function ensureHealthKitRegistration(tracker: ActiveTracker): Promise<ActiveTracker> {
  // The secure store rejects a key that isn't there, as on every new phone.
  const ownId = await getDefaultIfFails(() => authTokenStore.get(APPLE_HEALTH_KEY), '');
  KTLRNLogger.info('Brisko', `get hk id: ${ownId}, cached hk id: ${tracker.deviceId}`);

  const {data} = await trackerApi.fetchActiveTracker();
  const {current} = data;
  if (!current) {
    KTLRNLogger.info('Brisko', 'can not fetch active tracker');
    throw new Error('Fetch active tracker failed');
  }
  await storeActiveTracker(current);
  if (ownId && ownId === current.deviceId) {
    KTLRNLogger.info('Brisko', 'sync with the same iphone');
    return asOneSource(current);
  }
  // The user has moved on to another tracker, which this old phone must not push out. The next sync reads it.
  if (current.model !== TrackerModels.HEALTH_KIT)
    throw new Error('Apple Health is no longer the active tracker');
  return registerThisPhone(tracker, await asOneSource(current));
}

async function registerThisPhone(
  {type = '', name, model}: ActiveTracker,
  {deviceIndex, registeredAt, lastSyncedAt}: ActiveTracker,
): Promise<ActiveTracker> {
  const deviceId = randomUUID();
  // Before the request, whose answer may be lost.
  await AsyncStorageUtils.setObject(SYNCED_BEFORE, {deviceId, deviceIndex, registeredAt, lastSyncedAt});
  const {data} = await trackerApi.registerUnderNewId({deviceId, type, name, model});
  if (!data?.deviceId) {
    KTLRNLogger.error('Brisko', 'automatic change healthkit failed');
    throw new Error('Change tracker failed');
  }
  KTLRNLogger.info('Brisko', `changed iphone with hk id ${data.deviceId}`);
  await authTokenStore.set(APPLE_HEALTH_KEY, data.deviceId);
  KTLRNLogger.info('Brisko', 'saved changed hk');
  return asOneSource(data);
}
