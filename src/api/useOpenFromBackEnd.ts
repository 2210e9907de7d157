// What opens when the user taps something that the back end has sent: a screen by its name, or an outside page.
import {useFeatureFlag} from '../core/featureFlags';
import {isRouteName, Navigation} from '../core/routeNames';
import {useScreenNavigation} from '../core/screenProps';
import {translate} from '../i18n/i18n';
import {BannerNotification} from '../ui/overlays/banners';
import {openLink} from '../ui/web/openLink';
import type {WebPageParams} from '../ui/web/WebPageScreen';

/** Opens an outside page, in the browser over the app where this switch (`featureToggleNames.x`) is on. */
export function useOpenWebPage(inAppBrowserSwitch: string): (page: WebPageParams) => void {
  const {navigate} = useScreenNavigation();
  const opensInAppBrowser = useFeatureFlag(inAppBrowserSwitch);
  return page => {
    if (opensInAppBrowser) void openLink(page.targetUrl ?? '');
    else navigate(Navigation.WebPage, page);
  };
}

/** Opens the screen that the back end names. It may know screens that this version of the app lacks. */
export function useOpenBackEndRoute(
  inAppBrowserSwitch: string,
): (name: string, params?: Record<string, unknown>) => void {
  const {navigate} = useScreenNavigation();
  const openWebPage = useOpenWebPage(inAppBrowserSwitch);
  return (name, params) => {
    if (name === Navigation.WebPage) openWebPage(params ?? {});
    else if (isRouteName(name)) navigate(name, params);
    else BannerNotification.info(translate('Global-BannerError-UpdateApp'));
  };
}
