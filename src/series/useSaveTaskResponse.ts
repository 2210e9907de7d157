/*
 * Wraps the submission of a task response and returns the function that sends it. Success and
 * business errors are both handled here, so a caller only supplies what follows a saved response.
 */
import {useAppStateSetters} from '../core/appState';
import {refreshDashboard} from '../core/refreshFlags';
import {BFFErrorCodes} from '../api/errorCodes';
import {usePostApiEffect} from '../api/usePostApiEffect';
import {BannerNotification} from '../ui/overlays/banners';
import {seriesApi, type TaskResponseResult} from './seriesApi';
import {tellWithdrawn} from './tellWithdrawn';

/** Reports a finished quiz or workout. After a failure it can be sent again. */
export function useSaveTaskResponse(onSaved: (result: TaskResponseResult) => void) {
  const appState = useAppStateSetters();
  const [saveTaskResponse] = usePostApiEffect(seriesApi.submitTaskResponse, {
    showsLoader: true,
    didReceiveDataHandler(result) {
      // The dashboard is marked for refreshing before onSaved runs, as the caller may go to
      // another screen there.
      refreshDashboard(appState);
      onSaved(result);
    },
    didReceiveBusinessErrorHandler({code, message}) {
      BannerNotification.genericError(message);
      if (code === BFFErrorCodes.USER_WITHDRAWN_FROM_SERIES) tellWithdrawn();
    },
  });
  return saveTaskResponse;
}
