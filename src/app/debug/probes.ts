// What the debug cards do. A failure is only logged: the testers read the log.
import {KTLTrackerManager} from '../../native/trackerManager';
import {readActiveTracker} from '../../tracker/activeTracker';
import {bleServiceId, createDeviceConfig} from '../../tracker/deviceConfig';
import {tearDownDevice} from '../../tracker/deviceSession';
import {whileLoading} from '../../ui/overlays/FullScreenLoader';
import {dayjs, ISO_DATE} from '../../core/dates';
import {KTLRNLogger} from '../../core/logger';
import {AsyncStorageUtils, StorageKeys} from '../../core/storage';

/** Reaches the flag of every challenge as well: their keys begin with the plain flag's. */
async function setUserConsent(value: string): Promise<void> {
  const flags = await AsyncStorageUtils.allKeys(StorageKeys.USER_CONSENT_POP_UP_SHOWN);
  await Promise.all(flags.map(key => AsyncStorageUtils.setObject(key, value)));
}

/** Lets the consent pop-ups show again. */
export const backdateUserConsent = () => setUserConsent(dayjs().subtract(1, 'day').format(ISO_DATE));

export const silenceUserConsent = () => setUserConsent('DoNotShowAgain');

// Any past moment will do: nothing is synced in this session.
const SOME_TIME_AGO = '2021-08-18T11:54:00+08:00';

/** False when no tracker is paired. */
async function buildActiveTracker(): Promise<boolean> {
  const tracker = await readActiveTracker();
  if (!tracker) {
    KTLRNLogger.error('Brisko', 'No active tracker found in local storage');
    return false;
  }
  const session = {
    uuid: bleServiceId,
    lastSyncedAt: SOME_TIME_AGO,
    registeredAt: SOME_TIME_AGO,
    age: 60,
  };
  await KTLTrackerManager.buildTracker(createDeviceConfig(tracker, session));
  return true;
}

const runBehindLoader = <Result>(work: () => Promise<Result>): Promise<Result | void> =>
  whileLoading(work).catch(error => KTLRNLogger.error('Brisko', error));

export const readFirmwareVersion = () =>
  runBehindLoader(async () => {
    try {
      if (!(await buildActiveTracker())) return;
      await KTLTrackerManager.setup({enableSleepTracking: 'false'});
      return await KTLTrackerManager.getFirmwareVersion();
    } finally {
      // A failed session would keep the tracker from the next one.
      await tearDownDevice();
    }
  });

/** With a paired tracker it is only connected, ready for the update that a tester puts here. */
export const connectForFirmwareUpdate = (openWithoutTracker: () => void) =>
  runBehindLoader(async () => {
    if (!(await buildActiveTracker())) openWithoutTracker();
  });
