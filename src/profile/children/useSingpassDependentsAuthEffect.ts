import {useEffect, useRef} from 'react';
import {AppConfig} from '../../core/appConfig';
import {KTLRNLogger} from '../../core/logger';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {useNewest} from '../../core/useNewest';
import {parseSingpassReturn} from '../../account/singpass/useSingpassAuthEffect';
import {DeviceEvents} from '../../native/deviceEvents';
import {inAppBrowser} from '../../native/inAppBrowser';
import {platformUtils} from '../../native/platform';

/**
 * The way to the user's children at Singpass and back. Several pages wait for the same return link, so
 * each takes one only after `expectReturn`, and only once.
 */
export function useSingpassDependentsAuthEffect(goBackOnFailure: boolean) {
  const newest = useNewest({navigation: useScreenNavigation(), goBackOnFailure});
  const isExpecting = useRef(false);

  useEffect(() => {
    const subscription = DeviceEvents.addListener('deep_link', message => {
      const result = isExpecting.current ? parseSingpassReturn(message) : null;
      if (!result) return;
      KTLRNLogger.info('Opening Deep Link', message);
      isExpecting.current = false;
      inAppBrowser.close();
      const {authToken, state, success} = result;
      const {navigation} = newest.current;
      if (success) navigation.navigate(Navigation.SingpassDependentsProfileImportScreen, {authToken, state});
      else if (newest.current.goBackOnFailure) navigation.goBack();
    });
    return () => subscription.remove();
  }, [newest]);

  const query = `includeAppLaunchUrl=${platformUtils.isiOS()}&includeNewAppLaunchUrl=true`;
  return {
    singpassDependentsAuthUrl: `${AppConfig.apiBaseUrl}/singpass/oauth/dependents-auth-url?${query}`,
    expectReturn() {
      isExpecting.current = true;
    },
  };
}
