/*
 * Decides where the link of a message leads and returns the function that opens it. App links are
 * tried first, then what the phone opens itself, and the rest goes to a browser, inside the app or
 * on its own page, as the flag says.
 */
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {NotificationLink, parseQuery, splitLink} from '../../core/linkMessages';
import {KTLRNLogger} from '../../core/logger';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {navigateToWhitelistedScreenPath} from '../../api/links';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {openUrl} from '../../native/links';
import {openLink} from '../../ui/web/openLink';
import {isAppLink, type ShownMessage} from './messageLinks';

/** Some links open a screen, some the dialler or the mail app, all others a web page. */
export function useOpenMessageLink() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  const opensWallet = useFeatureFlag(featureToggleNames.shortenInboxMsgLinkToggle);
  const opensInAppBrowser = useFeatureFlag(featureToggleNames.useInAppBrowserMessageToggle);

  return ({link = '', protocol}: Partial<ShownMessage>) => {
    // The link's query goes along as parameters; the path is one of the known constants, not text
    // from the link.
    const openPath = (path: string) =>
      navigateToWhitelistedScreenPath(path, parseQuery(splitLink(link).query));
    // The protocol test must come before the browsers: "tel:1800||Call us" arrives as protocol
    // "tel:1800" and link "Call us", and a browser would take the button's text for an address.
    if (isAppLink(link, NotificationLink.EventDetails)) openPath(NotificationLink.EventDetails);
    else if (opensWallet && isAppLink(link, NotificationLink.MyWallet)) openPath(NotificationLink.MyWallet);
    else if (protocol) {
      // Nobody waits for this promise, so a refusal is logged here rather than left unhandled.
      openUrl(protocol).catch(error =>
        KTLRNLogger.error('Brisko', {message: 'The phone refused a link of a message', error}),
      );
    } else if (opensInAppBrowser) void openLink(link);
    else navigate(Navigation.WebPage, {title: t('Global-CTA-Announcement'), targetUrl: link});
  };
}
