/*
 * Sends a scanned text to the server and turns whatever comes back into one ScanOutcome for the
 * screen. Each new code record triggers dispatch, which either refuses the text on the spot or
 * posts it by the plain or the scan-to-win request. Both requests run inside scanOnce and share
 * the failure handlers. Every path ends in settle, which keeps the outcome twice: as state for
 * drawing and in a ref for retry.
 */
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {AnalyticsEvents, logAnalyticsEvent} from '../core/analytics';
import {sha256Hex} from '../core/signing';
import {BFFErrorCodes} from '../api/errorCodes';
import {usePostApiEffect} from '../api/usePostApiEffect';
import {LocationNotAccessibleError, LocationNotGrantedError} from '../events/locationService';
import {
  scanApi,
  type EventAttendanceScanResult,
  type PurchaseScanResult,
  type QrEventScanResult,
  type ScanResult,
  type ScanWinScanResult,
} from './scanApi';
import {
  genericErrorDetail,
  genericScanError,
  getErrorNavigatorParams,
  networkError,
  scanFromGalleryError,
  ScanErrorType,
  type ScanErrorDetails,
} from './scanErrors';
import type {ScannedCode} from './scannedCode';
import {scanOnce, type Counted} from './scanOnce';

export type ScanOutcome =
  | {kind: 'attendance'; result: EventAttendanceScanResult}
  | {kind: 'purchase'; result: PurchaseScanResult}
  | {kind: 'qrEvent'; result: QrEventScanResult}
  | {kind: 'scanWin'; result: ScanWinScanResult}
  /** Nobody knows what it has brought. */
  | {kind: 'counted'; what: Counted}
  | {kind: 'error'; error: ScanErrorDetails};

const APP_CODE = 'tavr://';
const SCAN_WIN = 'scanwin';

const localError = (code: string, message: string): ScanErrorDetails => ({
  type: ScanErrorType.Generic,
  code,
  message,
  detail: genericErrorDetail,
});
const notAnAppCode = localError(BFFErrorCodes.INVALID_QR_CODE, 'Global-Error-QRCodeNotValid-Title');

/**
 * Only the two location failures get a message of their own; whatever else was thrown becomes the
 * generic scan error.
 */
function errorOf(failure: Error): ScanErrorDetails {
  if (failure instanceof LocationNotGrantedError) {
    return localError(
      BFFErrorCodes.QR_SCANWIN_LOCATION_NOT_GRANTED,
      'Global-Unauthorized-Heading-LocationNotGranted',
    );
  }
  if (failure instanceof LocationNotAccessibleError) {
    return localError(
      BFFErrorCodes.QR_SCANWIN_LOCATION_NOT_ACCESSIBLE,
      'Global-Error-DisabledLocationService',
    );
  }
  return genericScanError;
}

/** The answer's own fields tell what was scanned. */
export function outcomeOf(result: ScanResult): ScanOutcome {
  // The order decides when an answer has several of these fields: one with both eventName and
  // purchaseId counts as attendance. An answer with none of them is an error, even though the
  // request succeeded.
  if (result.eventName) return {kind: 'attendance', result: result as EventAttendanceScanResult};
  if (result.purchaseId ?? false) return {kind: 'purchase', result: result as PurchaseScanResult};
  if (result.qrEventTransactionId ?? false) return {kind: 'qrEvent', result: result as QrEventScanResult};
  return {kind: 'error', error: genericScanError};
}

const scan = (qrData: string) => scanOnce(qrData, attempt => scanApi.sendQrData(qrData, attempt));
async function scanToWin(qrData: string) {
  // Whoever may not be asked where they are has sent nothing yet.
  const located = await scanApi.locateScan(qrData);
  return scanOnce(qrData, attempt => scanApi.sendScanWinQrData(located, attempt));
}

/** Sends each code that the scanner hands over, once. No outcome means that it is on its way. */
export function useSendScanDataEffect(code: ScannedCode | undefined) {
  const [outcome, setOutcome] = useState<ScanOutcome>();
  const latest = useRef<ScanOutcome>(undefined);
  const settle = (next: ScanOutcome | undefined) => {
    // The ref changes at once, whereas the state shows up only in the next render, too late for a
    // retry that is still running.
    latest.current = next;
    setOutcome(next);
  };
  const fail = (error: ScanErrorDetails) => settle({kind: 'error', error});
  const failures = {
    didReceiveBusinessErrorHandler: (body: Parameters<typeof getErrorNavigatorParams>[0]) =>
      fail(getErrorNavigatorParams(body)),
    didReceiveNetworkErrorHandler: () => fail(networkError),
    overrideGenericInternalErrorHandler: (failure: Error) => fail(errorOf(failure)),
  };
  const [sendQrData] = usePostApiEffect(scan, {
    ...failures,
    didReceiveDataHandler(result: ScanResult | Counted) {
      // scanOnce can answer with a plain string instead of a server result; that string is the
      // Counted case.
      if (typeof result === 'string') return settle({kind: 'counted', what: result});
      const next = outcomeOf(result);
      if (next.kind === 'purchase') {
        // Analytics gets the SHA-256 hash of the purchase id, not the id itself.
        const purchaseId = sha256Hex(String(next.result.purchaseId));
        logAnalyticsEvent({name: AnalyticsEvents.PurchaseQRScan, params: {purchaseId}});
      }
      settle(next);
    },
  });
  const [sendScanWinQrData] = usePostApiEffect(scanToWin, {
    ...failures,
    didReceiveDataHandler: (result: ScanWinScanResult | Counted) =>
      settle(typeof result === 'string' ? {kind: 'counted', what: result} : {kind: 'scanWin', result}),
  });

  // As an effect event it sees the newest code and senders without being a dependency, so a mere
  // render sends nothing again.
  const dispatch = useEffectEvent(() => {
    settle(undefined);
    const text = code?.qrCodeData ?? '';
    if (!text.startsWith(APP_CODE)) fail(notAnAppCode);
    else if (!text.includes(SCAN_WIN)) void sendQrData(text);
    else if (code?.fromGallery) fail(scanFromGalleryError);
    else void sendScanWinQrData(text);
  });
  // Each hand-over brings a record of its own, also for the same code.
  useEffect(() => dispatch(), [code]);

  /** Sends the same code again; tells whether it has brought something. */
  const retry = async () => {
    settle(undefined);
    await sendQrData(code?.qrCodeData ?? '');
    // Reads the ref, since outcome in this closure is still the one from before the retry. A
    // counted scan also gives true.
    return latest.current !== undefined && latest.current.kind !== 'error';
  };
  return {outcome, retry};
}
