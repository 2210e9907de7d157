/*
 * Explains a refused registration, choosing picture, texts and button by the refusal's code. Two
 * codes have fixed texts of their own, while the others show what the back end sent. Most refusals
 * lead back to the scanner, one leads home.
 */
import React from 'react';
import {Image} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {BFFErrorCodes} from '../../api/errorCodes';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {useResetNavigationEffect} from '../../ui/page/backButtonEffects';
import {FullScreen} from '../../ui/page/FullScreen';
import type {RegistrationRefusal} from '../../tracker/trackerApi';

const {icons, trackers} = AppAssets.images;

/** Why a scanned tracker could not be registered. */
export function ScanTrackerQrErrorScreen({code, title, description}: RegistrationRefusal) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const navigation = useScreenNavigation();
  const {resetNavigation} = useResetNavigationEffect();
  const scanAgain = {buttonText: t('Global-CTA-ScanAgain'), onPress: () => navigation.goBack()};
  const goHome = {
    buttonText: t('Global-CTA-GoToHome'),
    onPress: () => resetNavigation([{routeName: Navigation.BottomTab}]),
  };
  // An empty title falls back to the general one too, as || is used and not ??.
  const headerText = title || t('ConnectNewTracker-Error-PairingNotSuccessful-Title');

  const pageOf = () => {
    switch (code) {
      case BFFErrorCodes.INVALID_QR_CODE:
        return {
          picture: icons.invalidQr,
          headerText: t('Global-Error-QRCodeNotValid-Title'),
          subheaderText: t('Global-Error-QRCodeNotValid-Desc'),
          ...scanAgain,
        };
      // Scanning the same tracker again wouldn't help while it is unavailable, so this page leads
      // home.
      case BFFErrorCodes.UNREGISTERED_TRACKER_NOT_AVAILABLE_YET:
        return {picture: trackers.trackerInUse, headerText, subheaderText: description, ...goHome};
      case BFFErrorCodes.TRACKER_ALREADY_IN_USE:
        return {
          picture: trackers.trackerInUse,
          headerText: t('ConnectNewTracker-Error-TrackerAlreadyInUse-Title'),
          subheaderText: t('ConnectNewTracker-Error-TrackerAlreadyInUse-Desc'),
          ...scanAgain,
        };
      // Also catches a refusal with an unknown code; title and description fall back separately,
      // so one may come from the back end and the other from the translations.
      default:
        return {
          picture: trackers.pairFailed,
          headerText,
          subheaderText: description || t('ConnectNewTracker-Error-PairingNotSuccessful-Desc'),
          ...scanAgain,
        };
    }
  };
  // The picture is taken out because it has to be wrapped as an icon; the rest fits the page's
  // props as it is.
  const {picture, ...page} = pageOf();
  return (
    <FullScreen
      {...page}
      icon={<Image source={picture} accessibilityIgnoresInvertColors />}
      screenName="ScanTrackerQrErrorScreen"
    />
  );
}
