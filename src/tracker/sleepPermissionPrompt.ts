import {AppConfig} from '../core/appConfig';
import {getDefaultIfFails} from '../core/getDefaultIfFails';
import {NavigationService} from '../core/navigationService';
import {Navigation} from '../core/routeNames';
import {AsyncStorageUtils, StorageKeys} from '../core/storage';
import {isOnTop} from '../api/presence';
import type {ActiveTracker} from './activeTracker';
import {checkIsCommercialSleepTracker, isNeedGiveSleepPermission} from './trackerModels';
import {TrackerModels} from './vocabulary';

/**
 * For each fresh record of home. Asks a fitness app's user, once in each login, to share their sleep. Whoever has
 * left home meanwhile is asked on their return.
 */
export async function handleSleepPermissionPrompt(tracker?: ActiveTracker | null): Promise<void> {
  if (!tracker?.model) return;
  const {model} = tracker;
  if (model === TrackerModels.FITBIT && AppConfig.fitbitSleepDataToggle !== 'true') return;
  if (!checkIsCommercialSleepTracker(model) || !isNeedGiveSleepPermission(tracker)) return;
  const wasAsked = await getDefaultIfFails(
    () => AsyncStorageUtils.getObject(StorageKeys.USER_CONSENT_POP_UP_SHOWN_SLEEP_PERMISSION_MODAL),
    true,
  );
  if (wasAsked || !isOnTop(Navigation.HomeScreen)) return;
  NavigationService.navigate(Navigation.RequestTrackerSleepPermissionsScreen, {trackerModel: model});
}
