/*
 * Connects Actxa without any further press: the id of the user's tracker is read through the
 * native module and then registered as the source. Every native call runs inside one session,
 * which is torn down before registration starts. Success leads to the success screen. Failures
 * with a known reason go back to the app list with an error to show there, and the others show a
 * banner and leave the page. Once the user has left, the outcome of the read is ignored.
 */
import {useEffect, useEffectEvent} from 'react';
import {AppConfig} from '../../core/appConfig';
import {formatIsoWithOffset} from '../../core/dates';
import {KTLRNLogger} from '../../core/logger';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {BFFErrorCodes} from '../../api/errorCodes';
import {KTLTrackerManager} from '../../native/trackerManager';
import {BannerNotification} from '../../ui/overlays/banners';
import {serverTimeUrl, type DeviceConfig} from '../../tracker/deviceConfig';
import {openSession, tearDownDevice} from '../../tracker/deviceSession';
import {trackerAndFitnessAppDetail} from '../../tracker/trackerModels';
import {TRACKER_ERRORS, TrackerModels, TrackerType} from '../../tracker/vocabulary';
import {useRegisterSource} from '../../tracker/useRegisterSource';
import {couldNotConnect, type ConnectionError} from './connectionError';
import {leaveApp} from './leaveApp';

export const actxa = trackerAndFitnessAppDetail[TrackerModels.ACTXA]!;

function actxaConfig(): DeviceConfig {
  // Taken once, so that both times below are exactly equal.
  const now = formatIsoWithOffset(Date.now());
  return {
    type: 'Actxa',
    model: actxa.trackerModel,
    name: 'dummyName',
    age: '30',
    uuid: '',
    lastSyncedAt: now,
    registeredAt: now,
    timeoutInSeconds: '30',
    serverTimeUrl: serverTimeUrl(),
    isLastSleepSyncComplete: 'true',
    password: AppConfig.actxaClientIdPipeSecret,
  };
}

/**
 * A type of its own lets explain tell the user's refusal from errors that the native calls throw.
 */
class PermissionRefusedError extends Error {}

/** The id of the tracker in the user's Actxa account. The Actxa app asks its user first. */
async function readActxaDevice(): Promise<string> {
  // The order matters: the session is built first, then the permission is asked for, and only with
  // it is the address read. A refusal throws, so getMacAddress is never reached without consent.
  const session = openSession();
  try {
    await session.build(actxaConfig());
    if (!(await session.use(KTLTrackerManager.requestActxaPermission))) throw new PermissionRefusedError();
    return await session.use(KTLTrackerManager.getMacAddress);
  } finally {
    // Runs after success, refusal and failure alike, and is awaited, so the device is torn down
    // before the caller registers or explains anything.
    await tearDownDevice();
  }
}

/** Connects Actxa as soon as the screen opens, and leads on from there in any case. */
export function useConnectActxaEffect(): void {
  const navigation = useScreenNavigation();
  // The error travels as a route parameter. The selection screen takes it from there and shows it
  // above its list.
  const showError = (error: ConnectionError) => navigation.navigate(Navigation.FitnessAppsSelection, {error});
  const couldNot = (reason: 'NoAccessAllData' | 'NoTrackerPaired' | 'AccountUsedTryDiffAccount') =>
    showError(couldNotConnect('Actxa', `PairFitnessApps-NudgeCard-CouldNotConnect-Desc-${reason}`));

  const register = useRegisterSource({
    showsLoader: true,
    onRegistered: () => navigation.navigate(Navigation.ConnectedFitnessAppSuccess, {app: 'Actxa'}),
    // Three cases: an account in use by someone else gets its own advice, another refusal shows
    // the texts it came with, and a refusal without any details ends like an unknown failure.
    // giveUp is declared further down, which works because this runs only after the render has
    // finished.
    onRefused(refusal) {
      KTLRNLogger.error('Connect Actxa Register Tracker error: ', refusal);
      if (refusal?.code === BFFErrorCodes.TRACKER_ALREADY_IN_USE) couldNot('AccountUsedTryDiffAccount');
      else if (refusal) showError({title: refusal.title, description: refusal.description});
      else giveUp();
    },
    // Its banner stands already.
    onFailed: () => leaveApp(navigation),
  });

  const giveUp = () => {
    BannerNotification.genericError();
    leaveApp(navigation);
  };
  const explain = (failure: unknown) => {
    if (failure instanceof PermissionRefusedError) {
      KTLRNLogger.error('Brisko', 'Actxa Permission not granted');
      couldNot('NoAccessAllData');
    } else if ((failure as {code?: string} | null)?.code === TRACKER_ERRORS.ACTXA_ACCOUNT_HAS_NO_DEVICE) {
      couldNot('NoTrackerPaired');
    } else giveUp();
  };

  // An effect event, so that the effect below can run once and still call the handlers of the
  // latest render.
  const connect = useEffectEvent(async (isLeft: () => boolean) => {
    try {
      const deviceId = await readActxaDevice();
      // Leaving during the read stops the connection here, before anything is registered. Leaving
      // later doesn't stop a registration that is under way.
      if (isLeft()) return;
      // An empty id can't be registered, and no error says why it is empty, so the general banner
      // has to do.
      if (!deviceId) return giveUp();
      const {type, trackerModel: model, trackerName: name} = actxa;
      await register({deviceId, type: type || TrackerType.FITNESS_APP, name, model});
    } catch (failure) {
      if (!isLeft()) explain(failure);
    }
  });
  useEffect(() => {
    let isLeft = false;
    // Passes a function, not the flag's value. A plain false would stay false, and connect
    // couldn't see that the screen was left meanwhile.
    void connect(() => isLeft);
    return () => {
      isLeft = true;
    };
  }, []);
}
