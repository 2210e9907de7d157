import {useEffect, useMemo} from 'react';
import {AuthTokenErrorCodes} from '../../api/errorCodes';
import {authTokenStore} from '../../api/authTokenStore';
import {tellLanguageFailure} from '../../api/tellLanguageFailure';
import {userService} from '../../api/userService';
import {getAppLanguage} from '../../i18n/i18n';
import {DeviceEvents} from '../../native/deviceEvents';
import {TavrSplash} from '../../native/splash';
import {AppConfig} from '../../core/appConfig';
import {readCachedAppRecord} from '../../core/cachedAppRecord';
import {debounce} from '../../core/debounce';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation, type RouteName} from '../../core/routeNames';
import {AsyncStorageUtils, remember, StorageKeyMap, StorageKeys} from '../../core/storage';
import {useNewest} from '../../core/useNewest';

const GATE_DELAY_MS = 250;

type Navigate = (route: RouteName) => void;

interface LaunchFacts {
  isMultilingual: boolean;
  openGate: () => void;
}

/** Decides between welcome, login and the main stack, again whenever the language switch changes meanwhile. */
export function useLaunchEffect(navigate: Navigate): void {
  const isMultilingual = useFeatureFlag(featureToggleNames.multilingualToggle);
  const newestNavigate = useNewest(navigate);
  // Two runs close together merge into one gate run. It still fires when this screen has been left.
  const openGate = useMemo(
    () => debounce(() => void userService.validateUserStatusAndNavigateTo(Navigation.App), GATE_DELAY_MS),
    [],
  );

  useEffect(() => {
    void decideLaunch(route => newestNavigate.current(route), {isMultilingual, openGate});
  }, [isMultilingual, newestNavigate, openGate]);
}

async function decideLaunch(navigate: Navigate, facts: LaunchFacts): Promise<void> {
  // Home writes the record. Whoever has logged in but not got there yet is a user all the same.
  let isFirstRun = false;
  try {
    const record = await readCachedAppRecord();
    isFirstRun = !record;
    if (record && record.cachedAppVersion !== AppConfig.appVersion) {
      await AsyncStorageUtils.removeKeys(StorageKeyMap.UserKeys);
    }
    if (!(await authTokenStore.getAccessToken())) {
      return navigate(isFirstRun ? Navigation.Welcome : Navigation.Login);
    }

    DeviceEvents.emit('app_launch');
    facts.openGate();
    await sendDeviceLanguageOnce(facts.isMultilingual);
  } catch (error) {
    // A login whose token can't be refreshed just now is still a login: home shows what is stored.
    if (error === AuthTokenErrorCodes.TOKEN_REFRESH_ERROR) navigate(Navigation.App);
    else navigate(isFirstRun ? Navigation.Welcome : Navigation.Login);
  } finally {
    TavrSplash.hide();
  }
}

async function sendDeviceLanguageOnce(isMultilingual: boolean): Promise<void> {
  if (!isMultilingual || (await AsyncStorageUtils.getObject(StorageKeys.APP_LANGUAGE))) return;
  const languagePreference = await getAppLanguage();
  await remember(StorageKeys.APP_LANGUAGE, languagePreference);
  try {
    await userService.updateLanguagePreference({languagePreference});
  } catch (error) {
    tellLanguageFailure('update', error);
  }
}
