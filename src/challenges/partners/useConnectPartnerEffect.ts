/*
 * Runs the linking of a partner's account from the button press to the result screen. Login
 * details are requested on mount, and a press either uses them at once or asks again when they are
 * missing or unusable. The login opens in the app's web view or through openLink, depending on
 * whether there is a secret. Its end arrives separately, as a deep_link event, which is matched to
 * this partner and turned into the success or error screen.
 */
import {useEffect} from 'react';
import {AnalyticsEvents, logAnalyticsEvent} from '../../core/analytics';
import {KTLRNLogger} from '../../core/logger';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {sha256Hex} from '../../core/signing';
import {useNewest} from '../../core/useNewest';
import {BFFErrorCodes} from '../../api/errorCodes';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {useGetApiRequestEffect} from '../../api/useGetApiRequestEffect';
import {PARTNER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {DeviceEvents} from '../../native/deviceEvents';
import {inAppBrowser} from '../../native/inAppBrowser';
import {BannerNotification} from '../../ui/overlays/banners';
import {openLink} from '../../ui/web/openLink';
import {parsePartnerReturn, type LinkOutcome} from './partnerRules';
import {getPartnerLoginDetails, type PartnerLoginDetails} from './partnersApi';

/** Where a login can begin. A secret is of use only with the address that the partner returns it to. */
const canLogIn = ({error, loginUrl, clientSecret, callbackUrl}: PartnerLoginDetails): boolean =>
  !error && !!loginUrl && (!clientSecret || !!callbackUrl);

/** Has the partner's login ready, and waits for the link by which the partner's page ends it. */
export function useConnectPartnerEffect(
  partnerId: string,
  partnerDisplayName: string,
  partnerKeyName: string,
) {
  const {t} = useTranslation(PARTNER_MANAGEMENT);
  const navigation = useScreenNavigation();
  const partner = {partnerId, keyName: partnerKeyName};
  const [loginDetails] = useGetApiEffect(getPartnerLoginDetails, partner);

  // Checks the details again, because an answer to askAgain arrives here unchecked. A URL alone
  // goes to openLink, a URL with both secret and return address goes to the web view, and a secret
  // without a return address ends in the error banner.
  const open = (details: PartnerLoginDetails) => {
    const {loginUrl, clientSecret, callbackUrl} = details;
    if (!canLogIn(details)) BannerNotification.genericError();
    else if (clientSecret)
      navigation.navigate(Navigation.PartnerLoginScreen, {loginUrl, clientSecret, callbackUrl});
    else void openLink(loginUrl);
  };
  const [askAgain] = useGetApiRequestEffect(getPartnerLoginDetails, {
    showsLoader: true,
    // The answer may come after the user has moved on to another screen, and then no login should
    // open over it.
    didReceiveDataHandler: details => navigation.isFocused() && open(details),
  });

  // Leads to the result screen and closes the in-app browser, whichever way the login ended. The
  // error screen gets the partner's parameters so that trying again can lead back to the detail
  // page.
  const finish = ({success, errorTitle, errorDescription}: LinkOutcome) => {
    if (success) {
      logAnalyticsEvent({name: AnalyticsEvents.PartnerLinked, params: {partnerId: sha256Hex(partnerId)}});
      navigation.navigate(Navigation.PartnerLinkingSuccessScreen, {
        successMessage: t('PartnerLogin-Success-WhyQLinked-Desc', {partnerDisplayName}),
      });
    } else {
      // For this one case the description is a code, not a sentence, and is replaced by a
      // translated text. Other descriptions are shown as they came.
      const isTaken = errorDescription === BFFErrorCodes.PARTNER_ALREADY_LINKED;
      navigation.navigate(Navigation.PartnerLinkingErrorScreen, {
        errorTitle,
        errorDescription: isTaken
          ? t('PartnerLogin-Error-WhyQAlreadyLinked-Desc', {partnerName: partnerDisplayName})
          : errorDescription,
        partner: {partnerId, partnerDisplayName, partnerKeyName},
      });
    }
    inAppBrowser.close();
  };
  // finish is created anew at each render. The listener reads the newest one when a link arrives,
  // so it uses the current translation and names without having to subscribe again each time.
  const finishNewest = useNewest(finish);
  useEffect(() => {
    const subscription = DeviceEvents.addListener('deep_link', message => {
      const outcome = parsePartnerReturn(message, partnerId, partnerKeyName);
      // The event carries every deep link, so those for other partners or other parts of the app
      // are passed over here.
      if (!outcome) return;
      const {path, success} = outcome;
      // The rest of the link names the user.
      KTLRNLogger.info('Opening Deep Link', {path, success});
      finishNewest.current(outcome);
    });
    // Without this, a change of partner or leaving the page would leave an old listener behind,
    // and one link would be handled twice.
    return () => subscription.remove();
  }, [partnerId, partnerKeyName, finishNewest]);

  /** Asks once more for details that are missing or of no use, and says so when they stay so. */
  const startLogin = () =>
    loginDetails && canLogIn(loginDetails) ? open(loginDetails) : void askAgain(partner);
  return {loginDetails, startLogin};
}
