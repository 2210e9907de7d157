/*
 * Gives the back end's address for a Singpass login that concerns the user's children, and handles
 * the return: success opens the import screen, failure goes back if the caller wants that.
 */
import {AppConfig} from '../../core/appConfig';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {useSingpassReturn} from '../../account/singpass/useSingpassReturn';
import {platformUtils} from '../../native/platform';

/** The way to the user's children at Singpass and back. */
export function useSingpassDependentsAuthEffect(goBackOnFailure: boolean) {
  const navigation = useScreenNavigation();
  const {expectReturn} = useSingpassReturn(({authToken, state, success}) => {
    if (success) navigation.navigate(Navigation.SingpassDependentsProfileImportScreen, {authToken, state});
    else if (goBackOnFailure) navigation.goBack();
  });
  // Off iOS this reads includeAppLaunchUrl=false&includeNewAppLaunchUrl=true; the second flag
  // doesn't depend on the platform.
  const query = `includeAppLaunchUrl=${platformUtils.isiOS()}&includeNewAppLaunchUrl=true`;
  return {
    singpassDependentsAuthUrl: `${AppConfig.apiBaseUrl}/singpass/oauth/dependents-auth-url?${query}`,
    expectReturn,
  };
}
