import React from 'react';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {BFFErrorCodes} from '../../api/errorCodes';
import {AppAssets} from '../../assets/AppAssets';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ScanMessage} from '../results/ScanMessage';
import {ScanErrorType, type ScanErrorDetails} from '../scanErrors';

const {invalidQr, networkError, techError} = AppAssets.images.icons;

/** A merchant's code that can't be paid. */
export function GovWalletScanQrErrorScreen({type, code, message, detail}: ScanErrorDetails) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const navigation = useScreenNavigation();
  const page = {screenName: 'WalletScanQrErrorScreen'};
  // To the scanner, which lies below.
  const tryAgain = {text: 'Global-CTA-TryAgain', onPress: () => navigation.goBack()};
  const toWallet = {
    text: t('Rewards-CTA-GoToMVLCreditsWallet'),
    onPress: () => navigation.navigate(Navigation.MvlCreditWallet),
  };

  if (type === ScanErrorType.Network)
    return <ScanMessage {...page} picture={networkError} title={message} text={detail} button={tryAgain} />;
  switch (code) {
    case BFFErrorCodes.GOV_WALLET_INVALID_MERCHANT_QR_CODE:
      return (
        <ScanMessage
          {...page}
          picture={invalidQr}
          title="Global-Error-QRCodeNotValid-Title"
          text="ScanQR-Error-InvalidQRCodeMerchants-Desc"
          button={toWallet}
        />
      );
    case BFFErrorCodes.GOV_WALLET_DEFORMED_QR:
      return (
        <ScanMessage
          {...page}
          picture={invalidQr}
          title="Global-Error-CannotProcessQRCode-Title"
          text="ScanQR-Error-EnsureFullQRCode-Desc"
          button={tryAgain}
        />
      );
    default: {
      const isNamed = code && code !== BFFErrorCodes.GOV_WALLET_GENERIC_QR_ERROR;
      return (
        <ScanMessage
          {...page}
          picture={techError}
          title={(isNamed && message) || 'Global-Label-SthWentWrong'}
          text="Global-Error-SthWentWrong-Desc"
          button={toWallet}
        />
      );
    }
  }
}
