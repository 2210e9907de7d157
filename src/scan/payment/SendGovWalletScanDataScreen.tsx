import React, {useEffect, useEffectEvent, useState} from 'react';
import type {ScreenProps} from '../../core/screenProps';
import {BFFErrorCodes} from '../../api/errorCodes';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {creditApi, type GovWalletMerchantDetail} from '../../rewards/credit/creditApi';
import {ScanLoader} from '../results/ScanLoader';
import {genericScanError, networkError, ScanErrorType, type ScanErrorDetails} from '../scanErrors';
import '../scannedCode';
import {GovWalletScanQrErrorScreen} from './GovWalletScanQrErrorScreen';
import {MvlCreditTransactionScreen} from './MvlCreditTransactionScreen';

const merchantCodes: readonly (string | undefined)[] = [
  BFFErrorCodes.GOV_WALLET_INVALID_MERCHANT_QR_CODE,
  BFFErrorCodes.GOV_WALLET_DEFORMED_QR,
  BFFErrorCodes.GOV_WALLET_GENERIC_QR_ERROR,
];

/** Asks whose code was scanned; then the amount can be entered. */
export function SendGovWalletScanDataScreen({route}: ScreenProps<'SendGovWalletScanData'>) {
  const code = route.params;
  const [merchant, setMerchant] = useState<GovWalletMerchantDetail>();
  const [error, setError] = useState<ScanErrorDetails>();
  const [send] = usePostApiEffect(creditApi.sendGovWalletQrData, {
    didReceiveDataHandler: (detail: GovWalletMerchantDetail) =>
      detail.merchantId && detail.merchantName ? setMerchant(detail) : setError(genericScanError),
    didReceiveBusinessErrorHandler: ({code, message = ''}) => {
      const type = merchantCodes.includes(code) ? ScanErrorType.Business : ScanErrorType.Generic;
      setError({type, code, message});
    },
    didReceiveNetworkErrorHandler: () => setError(networkError),
    overrideGenericInternalErrorHandler: () => setError(genericScanError),
  });
  const ask = useEffectEvent(() => {
    setMerchant(undefined);
    setError(undefined);
    void send(code?.qrCodeData ?? '');
  });
  // Each hand-over of the scanner brings a record of its own.
  useEffect(() => ask(), [code]);

  if (error) return <GovWalletScanQrErrorScreen {...error} />;
  if (!merchant) return <ScanLoader />;
  return (
    <MvlCreditTransactionScreen
      // Another merchant's amount begins anew.
      key={code?.qrCodeData}
      merchantDetail={merchant}
      qrData={code?.qrCodeData ?? ''}
      // A link brings it as a text.
      balance={code?.balance === undefined ? undefined : Number(code.balance)}
    />
  );
}
