import React from 'react';
import type {ScreenProps} from '../../core/screenProps';
import {SCAN_QR_DATA_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import '../scannedCode';
import {ScanQRScreen} from './ScanQRScreen';

/** A merchant's code, to pay there with credit. */
export function ScanGovWalletQRScreen({route}: ScreenProps<'ScanGovWalletQRScreen'>) {
  const {t} = useTranslation(SCAN_QR_DATA_MANAGEMENT);
  return (
    <ScanQRScreen
      readHandlerScreen="SendGovWalletScanData"
      qrFrameMessage={t('ScanQR-Desc-ScanToProceedWithPayment')}
      showImageUploadButton
      balance={route.params?.balance}
    />
  );
}
