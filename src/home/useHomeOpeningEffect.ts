import {useEffect} from 'react';
import {useAppStateSetters} from '../core/appState';
import {updateCachedAppRecord} from '../core/cachedAppRecord';
import {useIsScreenFocused, useScreenNavigation, useScreenParams} from '../core/screenProps';
import {useFetchExternalConfigsEffect} from '../api/externalConfigApi';
import {TavrBriskoNotificationHandler} from '../native/pushToken';
import {BannerNotification} from '../ui/overlays/banners';

/** What the app does once its user has arrived at home. */
export function useHomeOpeningEffect(): void {
  const {setExternalConfigs} = useAppStateSetters();
  const configs = useFetchExternalConfigsEffect();
  useEffect(() => {
    // Empty means: not there yet. What another visit to home has fetched stays until then.
    if (Object.keys(configs).length) setExternalConfigs(configs);
  }, [configs, setExternalConfigs]);

  useEffect(() => {
    void updateCachedAppRecord().catch(() => undefined);
    void TavrBriskoNotificationHandler.registerNotificationToken().catch(() => undefined);
  }, []);

  const isFocused = useIsScreenFocused();
  const {notification} = useScreenParams<'HomeScreen'>();
  const navigation = useScreenNavigation();
  useEffect(() => {
    if (!isFocused || !notification) return;
    BannerNotification.success(notification);
    navigation.setParams({notification: null});
  }, [isFocused, notification, navigation]);
}
