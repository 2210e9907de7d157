/*
 * Tells the Apple Health page whether the data may be read, and registers Apple Health as the
 * source on request. The state has three values: undefined for unknown, false for refused, and
 * true once reading is allowed and, for a new connection, the registration's id has been stored.
 * Failures go back to undefined, so the user can try again.
 */
import {useEffect, useState} from 'react';
import {authTokenStore} from '../../api/authTokenStore';
import {randomUUID} from '../../native/random';
import {BannerNotification} from '../../ui/overlays/banners';
import {readActiveTracker, type ActiveTracker} from '../../tracker/activeTracker';
import {requestHealthKitPermission} from '../../tracker/pairingSession';
import {APPLE_HEALTH_KEY, TrackerModels, TrackerType} from '../../tracker/vocabulary';
import {useRegisterSource} from '../../tracker/useRegisterSource';

/** Undefined until it is known whether this phone's Apple Health may be read. */
export function useConnectAppleHealthEffect() {
  const [granted, setGranted] = useState<boolean>();

  useEffect(() => {
    let isOpen = true;
    const checkConnected = async () => {
      // Permission is asked for on opening only if Apple Health is already the source. For anyone
      // else it waits until register is called.
      if ((await readActiveTracker())?.model !== TrackerModels.HEALTH_KIT) return;
      const answer = await requestHealthKitPermission();
      if (isOpen) setGranted(answer);
    };
    void checkConnected().catch(() => undefined);
    return () => {
      isOpen = false;
    };
  }, []);

  /** Syncs recognise by the id whether the registered Apple Health is this phone's. */
  const keepId = async ({deviceId}: ActiveTracker) => {
    // Without an id nothing could be stored for syncs to compare, so this ends in fail. The id is
    // stored before granted turns true, so true is never shown for a registration that syncs
    // wouldn't recognise.
    if (!deviceId) throw new Error('The registration has no id');
    await authTokenStore.set(APPLE_HEALTH_KEY, deviceId);
    setGranted(true);
  };
  const fail = () => {
    setGranted(undefined);
    BannerNotification.genericError();
  };
  const send = useRegisterSource({
    showsLoader: true,
    onRegistered: tracker => void keepId(tracker).catch(fail),
    onRefused: refusal => {
      setGranted(undefined);
      BannerNotification.genericError(refusal?.description || refusal?.title);
    },
    onFailed: () => setGranted(undefined),
  });

  const register = async () => {
    try {
      // A refusal ends here with false, before anything is sent. An error while asking is not a
      // refusal and gives undefined with a banner.
      if (!(await requestHealthKitPermission())) return setGranted(false);
    } catch {
      return fail();
    }
    const {HEALTH_KIT} = TrackerModels;
    // Each registration gets a new random id. keepId stores the id from the registered tracker,
    // not this one.
    await send({deviceId: randomUUID(), type: TrackerType.FITNESS_APP, name: HEALTH_KIT, model: HEALTH_KIT});
  };
  return {granted, register};
}
