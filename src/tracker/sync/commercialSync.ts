// Fitness apps that the back end reaches by itself: the phone only asks it to.
import {KTLRNLogger} from '../../core/logger';
import {COMMERCIAL_TRACKER_ERROR} from '../vocabulary';
import {getLatestDayActivityFromSyncResult} from './latestDay';
import {garminApi, syncApi} from './syncApi';
import type {SyncRun} from './syncRun';
import type {LatestDayActivity, SyncCallbacks} from './syncTypes';

export async function runCommercialTrackerSync(run: SyncRun): Promise<void> {
  const {callbacks} = run;
  callbacks.onSyncStarted();
  let latestDay: LatestDayActivity;
  try {
    latestDay = await askBackEndToSync(run);
  } catch (error) {
    run.refreshArcPrompt();
    return dispatchAuthorisationError(error, callbacks);
  }
  callbacks.onSyncCompleted(latestDay);
}

async function askBackEndToSync(run: SyncRun): Promise<LatestDayActivity> {
  const {tracker, callbacks, mustStillCount, upload} = run;
  const answer = await upload(async () => {
    const {data} = await syncApi.syncCommercialTracker(tracker.model);
    if (!data) throw new Error('Sync failed');
    return data;
  });
  KTLRNLogger.info('Brisko', `Retrieved steps/mvpa from device is: ${JSON.stringify(answer)}`);
  mustStillCount();
  await callbacks.onActivitiesDataUploaded?.();
  return getLatestDayActivityFromSyncResult(answer);
}

/** The refusal's text alone tells which app it is about. */
function dispatchAuthorisationError(failure: unknown, callbacks: SyncCallbacks): void {
  const refusal = (failure as {error?: {error?: string}} | null)?.error?.error;
  switch (refusal) {
    case COMMERCIAL_TRACKER_ERROR.FITBIT_INVALID_TOKEN:
      return callbacks.onFitbitPermissionError();
    case COMMERCIAL_TRACKER_ERROR.POLAR_INVALID_TOKEN:
      return callbacks.onPolarPermissionError();
    case COMMERCIAL_TRACKER_ERROR.HUAWEI_INVALID_TOKEN:
      return callbacks.onHuaweiPermissionError();
    default:
      return callbacks.onGenericError(failure);
  }
}

/** Garmin sends its data to the back end unasked, so that only an ended authorisation is worth a word. */
export async function checkGarminToken({callbacks, mustStillCount}: SyncRun): Promise<void> {
  let error: string | undefined;
  try {
    error = (await garminApi.getDailies()).data?.error;
    mustStillCount();
  } catch {
    return;
  }
  if (error === COMMERCIAL_TRACKER_ERROR.GARMIN_INVALID_TOKEN) callbacks.onGarminPermissionError();
}
