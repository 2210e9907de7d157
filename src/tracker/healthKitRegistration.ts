// Apple Health is registered under an id made on the phone; a new phone must register its own.
import {getDefaultIfFails} from '../core/getDefaultIfFails';
import {KTLRNLogger} from '../core/logger';
import {authTokenStore} from '../api/authTokenStore';
import {randomUUID} from '../native/random';
import {storeActiveTracker, type ActiveTracker} from './activeTracker';
import {trackerApi} from './trackerApi';
import {APPLE_HEALTH_KEY, TrackerModels} from './vocabulary';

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
    return current;
  }
  // The user has moved on to another tracker, which this old phone must not push out. The next sync reads it.
  if (current.model !== TrackerModels.HEALTH_KIT)
    throw new Error('Apple Health is no longer the active tracker');
  return registerThisPhone(tracker);
}

async function registerThisPhone({type = '', name, model}: ActiveTracker): Promise<ActiveTracker> {
  const {data} = await trackerApi.registerUnderNewId({deviceId: randomUUID(), type, name, model});
  if (!data?.deviceId) {
    KTLRNLogger.error('Brisko', 'automatic change healthkit failed');
    throw new Error('Change tracker failed');
  }
  KTLRNLogger.info('Brisko', `changed iphone with hk id ${data.deviceId}`);
  await authTokenStore.set(APPLE_HEALTH_KEY, data.deviceId);
  KTLRNLogger.info('Brisko', 'saved changed hk');
  return data;
}
