// A registration counts as a new source, which has nothing to tell of the days before. But people also register the
// one that they have: because it won't sync, or on a new phone. That one goes on where it had stopped.
import {AsyncStorageUtils} from '../core/storage';
import {isSameTracker, readActiveTracker, type ActiveTracker} from './activeTracker';
import {isTrackerInitialSync, parseTrackerSyncingMode} from './syncingMode';

/** Stays after the registration: the first sync may fail half-way. */
const STOPPED_SOURCE = 'STOPPED_SOURCE';

type Source = Pick<ActiveTracker, 'deviceId' | 'model'>;
type StoppedSource = Pick<ActiveTracker, 'deviceId' | 'deviceIndex' | 'registeredAt' | 'lastSyncedAt'>;

async function readStopped({deviceId}: Source): Promise<StoppedSource | undefined> {
  const stopped = await AsyncStorageUtils.getObject<StoppedSource>(STOPPED_SOURCE);
  return stopped && String(stopped.deviceId) === String(deviceId) ? stopped : undefined;
}

/** Before the registration is sent, whose answer may be lost. */
export async function noteWhereItStopped(registered: Source): Promise<void> {
  const present = await readActiveTracker();
  if (present && isSameTracker(present, registered)) {
    const {deviceIndex, registeredAt, lastSyncedAt} = await asOneSource(present);
    const {deviceId} = registered;
    await AsyncStorageUtils.setObject(STOPPED_SOURCE, {deviceId, deviceIndex, registeredAt, lastSyncedAt});
  } else if (await readStopped(registered)) {
    // Who comes back to a source has counted with another one meanwhile.
    await forgetWhereItStopped();
  }
}

/** Once the source has brought what it had. Whoever comes back to it later may have counted with another one. */
export const forgetWhereItStopped = () => AsyncStorageUtils.removeObject(STOPPED_SOURCE);

/** After the registration, not before: whoever is refused another source keeps their own. */
export async function forgetOtherSources(registered: Source): Promise<void> {
  if (!(await readStopped(registered))) await forgetWhereItStopped();
}

/** The record to sync with. */
export async function asOneSource(tracker: ActiveTracker): Promise<ActiveTracker> {
  const isNew = isTrackerInitialSync(parseTrackerSyncingMode(tracker));
  return isNew ? {...tracker, ...(await readStopped(tracker))} : tracker;
}
