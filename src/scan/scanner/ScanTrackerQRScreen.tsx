import React from 'react';
import {SCAN_QR_DATA_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ScanQRScreen} from './ScanQRScreen';

/** The code on a new tracker's packaging. */
export function ScanTrackerQRScreen() {
  const {t} = useTranslation(SCAN_QR_DATA_MANAGEMENT);
  return <ScanQRScreen readHandlerScreen="RegisterTracker" qrFrameMessage={t('Global-ScanQR-Desc')} />;
}
