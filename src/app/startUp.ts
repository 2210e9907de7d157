// What the root does once when the app starts, in this order. No step waits for the one before it.
import {useEffect, useRef} from 'react';
import {useAppStateEffect} from '../core/useAppStateEffect';
import {authTokenStore} from '../api/authTokenStore';
import {noteChange} from '../api/changes';
import {getPublicExternalConfigs, useConfigsEffect} from '../api/externalConfigApi';
import {navigateToWhitelistedScreenPath} from '../api/links';
import {useFetchFeatureToggleEffect} from '../api/featureToggleApi';
import {restorePushes} from '../api/logout';
import {onLoginEnd} from '../api/personalData';
import {userService} from '../api/userService';
import {useLanguageEffect} from '../i18n/useLanguageEffect';
import {DeviceEvents} from '../native/deviceEvents';
import {whenIdle} from '../native/idle';
import {requestNotificationPermission} from '../native/notificationPermission';
import {platformUtils} from '../native/platform';
import {RNTracker} from '../native/screenTracker';
import {getUncaughtErrorHandler, setUncaughtErrorHandler} from '../native/uncaughtErrors';
import {setLinkOpener} from '../ui/page/linkOpener';
import {recordException} from '../core/analytics';
import {AppConfig} from '../core/appConfig';
import type {AppStateStore} from '../core/appState';
import {featureToggleNames} from '../core/featureToggles';
import {parseNotificationObject} from '../core/linkMessages';
import {AsyncStorageUtils, StorageKeys} from '../core/storage';
import {useLinkingEffect} from './links/useLinkingEffect';

setLinkOpener(navigateToWhitelistedScreenPath);

/** A push that started the app may ask home to wait until the screen it links to is shown. */
export const asksToDeferHome = (launchProperties: Record<string, unknown>): boolean =>
  parseNotificationObject(launchProperties)?.params.skipRequestsOnAppLoad === 'true';

export function useStartUp(launchProperties: Record<string, unknown>, appState: AppStateStore): void {
  const [toggles] = useFetchFeatureToggleEffect();
  const {setFeatureToggles, setPublicExternalConfigs, setRewardStatus, setSkipRequestsOnAppLoad} =
    appState.setters;

  useConfigsEffect(() => whenIdle().then(getPublicExternalConfigs), setPublicExternalConfigs);

  const isMultilingual = !!toggles[featureToggleNames.multilingualToggle];
  const {changeAppLanguage} = useLanguageEffect(isMultilingual);
  useEffect(() => {
    void changeAppLanguage();
    // Once per value of the switch: the operation itself is new on every draw.
  }, [isMultilingual]); // eslint-disable-line react-hooks/exhaustive-deps

  useEffect(() => setFeatureToggles(toggles), [toggles, setFeatureToggles]);

  useLinkingEffect(launchProperties, {
    onRewardHistoryPush: () => setRewardStatus(true),
    onLaunchLinkDone: () => setSkipRequestsOnAppLoad(false),
  });

  useEffect(() => onLoginEnd(appState.beginAfresh), [appState]);
  useEffect(reportCrashes, []);
  useEffect(() => void RNTracker.start(AppConfig.wogaaEnvironment), []);
  useEffect(listenForLaunchAndLogin, []);
  useReturnEffect(() => void returnToForeground(appState).catch(() => undefined));
  useEffect(() => {
    if (platformUtils.isAndroid()) void requestNotificationPermission();
  }, []);
}

/** Other apps' windows before this one count as well on Android; on an iPhone only a real absence does. */
function useReturnEffect(comeBack: () => void): void {
  const wasAway = useRef(false);
  useAppStateEffect({
    onChange(state) {
      if (state === 'background') {
        wasAway.current = true;
        // What is still on its way may die meanwhile, or be answered when the world has gone on.
        noteChange();
      }
      if (state !== 'active' || !wasAway.current) return;
      wasAway.current = false;
      comeBack();
    },
  });
}

function reportCrashes(): void {
  const earlier = getUncaughtErrorHandler();
  setUncaughtErrorHandler((error, isFatal) => {
    // The earlier handler runs also when the report fails, or the crash would be swallowed.
    void recordException(error)
      .catch(() => undefined)
      .then(() => earlier?.(error, isFatal));
  });
}

function listenForLaunchAndLogin() {
  const subscriptions = [
    DeviceEvents.addListener('app_launch', () => void userService.saveDeviceInfo()),
    DeviceEvents.addListener('login_success', (isMigratedElsewhere?: boolean) => {
      void userService.saveDeviceInfo();
      if (!isMigratedElsewhere) userService.registerUserProgram({programKey: 'tavr'});
    }),
  ];
  return () => subscriptions.forEach(subscription => subscription.remove());
}

async function returnToForeground({read, setters}: AppStateStore): Promise<void> {
  if (!(await authTokenStore.getAccessToken())) return;
  void restorePushes().catch(() => undefined);

  const unread = await AsyncStorageUtils.getObject<number>(StorageKeys.UNREAD_MESSAGES_COUNT);
  if (unread !== null) setters.setUnreadMessagesCount(unread);

  const {currentScreenName} = read();
  if (currentScreenName && userService.isAllowedScreenForUnverifiedUsers(currentScreenName)) return;
  await userService.validateUserStatusAndNavigateTo();
}
