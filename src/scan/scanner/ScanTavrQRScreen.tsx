import React from 'react';
import {AppConfig} from '../../core/appConfig';
import {SCAN_QR_DATA_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ScanQRScreen} from './ScanQRScreen';

/** Events, purchases, prizes: every code of the programme. */
export function ScanTavrQRScreen() {
  const {t} = useTranslation(SCAN_QR_DATA_MANAGEMENT);
  return (
    <ScanQRScreen
      readHandlerScreen="SendScanData"
      qrFrameMessage={t('Global-ScanQR-Desc-2')}
      showImageUploadButton={AppConfig.ntvoThematic === 'true'}
    />
  );
}
