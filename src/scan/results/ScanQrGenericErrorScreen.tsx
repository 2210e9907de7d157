import React from 'react';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {BFFErrorCodes} from '../../api/errorCodes';
import {AppAssets} from '../../assets/AppAssets';
import {UnauthorizedScreen} from '../../ui/page/UnauthorizedScreen';
import {ScanErrorType, type ScanErrorDetails} from '../scanErrors';
import {leaveScan, ScanMessage} from './ScanMessage';

const {invalidQr, networkError} = AppAssets.images.icons;

/** For whatever has no page of its own. */
export function ScanQrGenericErrorScreen({type, code, message, detail}: Partial<ScanErrorDetails>) {
  const navigation = useScreenNavigation();
  const screenName = 'ScanQrGenericErrorScreen';
  // To the scanner, which lies below.
  const tryAgain = {text: 'Global-CTA-TryAgain', onPress: () => navigation.goBack()};

  if (type === ScanErrorType.Network) {
    return (
      <ScanMessage
        picture={networkError}
        title={message || 'Global-Error-CheckConnection-Title'}
        text={detail || 'Global-Error-SeemsOffline-Desc'}
        button={tryAgain}
        screenName={screenName}
      />
    );
  }
  if (code === BFFErrorCodes.INVALID_QR_CODE) {
    return (
      <ScanMessage
        picture={invalidQr}
        title={message || 'Global-Error-QRCodeNotValid-Title'}
        text={detail || 'Global-Error-InvalidQRCode-Desc'}
        button={{text: 'Global-CTA-TryAgain', onPress: () => navigation.navigate(Navigation.ScanTavrQR)}}
        link={{text: 'Global-CTA-BackToHome', onPress: () => leaveScan()}}
        screenName={screenName}
      />
    );
  }
  if (code === BFFErrorCodes.QR_SCANWIN_LOCATION_NOT_GRANTED)
    return <UnauthorizedScreen screenType="geoLocationNotGranted" />;
  if (code === BFFErrorCodes.QR_SCANWIN_LOCATION_NOT_ACCESSIBLE)
    return <UnauthorizedScreen screenType="geoLocationNotAccessible" />;
  return (
    <ScanMessage
      picture={invalidQr}
      title={message || 'Global-Label-SthWentWrong'}
      text={detail || 'Global-Error-SthWentWrong-Desc'}
      button={tryAgain}
      screenName={screenName}
    />
  );
}
