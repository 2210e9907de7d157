/*
 * Sends the scanned code through useSendScanDataEffect and turns the outcome into a result screen.
 * While there is no outcome the loader shows; after that its kind selects the screen, and errors
 * are divided further by their type. The back button follows the same outcome: it is taken over
 * until an error is known.
 */
import React from 'react';
import type {ScreenProps} from '../core/screenProps';
import {useHardwareBackPressEffect} from '../ui/page/backButtonEffects';
import {ScanEventQrAttendanceErrorScreen, ScanEventQrSuccessScreen} from './results/eventResults';
import {JoinNtvoChallengeScreen} from './results/JoinNtvoChallengeScreen';
import {ScanPurchaseQrErrorScreen, ScanPurchaseQrSuccessScreen} from './results/purchaseResults';
import {ScanQrEventErrorScreen, ScanQrEventSuccessScreen} from './results/qrEventResults';
import {ScanHasCountedScreen} from './results/ScanHasCountedScreen';
import {ScanLoader} from './results/ScanLoader';
import {leaveScan} from './results/ScanMessage';
import {ScanQrGenericErrorScreen} from './results/ScanQrGenericErrorScreen';
import {ScanQrScanWinErrorScreen, ScanQrScanWinSuccessScreen} from './results/scanWinResults';
import {ScanErrorType, type ScanErrorDetails} from './scanErrors';
import './scannedCode';
import {useSendScanDataEffect} from './useSendScanDataEffect';

/** Where every scanned code of the app's own ends up: sends it, and shows what came of it. */
export function SendScanDataScreen({navigation, route}: ScreenProps<'SendScanData'>) {
  // The outcome stays unset while the sending runs, and retry is passed on for the error case.
  const {outcome, retry} = useSendScanDataEffect(route.params);
  // The scanner below would read the same code again, though it has counted, or still may.
  useHardwareBackPressEffect(() => {
    // Returning false leaves the press to the normal back handling, which is fine after an error,
    // when scanning again makes sense. With no outcome yet, kind reads as undefined, so the press
    // is caught and leaves the scan. The focus check keeps this screen from catching presses meant
    // for one on top of it.
    if (outcome?.kind === 'error' || !navigation.isFocused()) return false;
    leaveScan();
    return true;
  });

  // Has to come before the switch, which reads outcome.kind. The switch has no default, so a new
  // kind of outcome needs its own case.
  if (!outcome) return <ScanLoader />;
  switch (outcome.kind) {
    case 'attendance':
      return <ScanEventQrSuccessScreen {...outcome.result} />;
    case 'purchase':
      return <ScanPurchaseQrSuccessScreen {...outcome.result} />;
    case 'qrEvent':
      return <ScanQrEventSuccessScreen {...outcome.result} />;
    case 'scanWin':
      return <ScanQrScanWinSuccessScreen {...outcome.result} />;
    case 'counted':
      return <ScanHasCountedScreen what={outcome.what} />;
    case 'error':
      return <ScanError error={outcome.error} retry={retry} />;
  }
}

/**
 * Only the purchase screen receives retry, together with the error as one object; most others get
 * the error's fields as separate props. The NTVO case needs no details, and a type without a case
 * ends in the generic screen.
 */
function ScanError({error, retry}: {error: ScanErrorDetails; retry: () => Promise<boolean>}) {
  switch (error.type) {
    case ScanErrorType.Event:
      return <ScanEventQrAttendanceErrorScreen {...error} />;
    case ScanErrorType.Purchase:
      return <ScanPurchaseQrErrorScreen error={error} retry={retry} />;
    case ScanErrorType.QrEvent:
      return <ScanQrEventErrorScreen {...error} screenName="SendScanDataScreen" />;
    case ScanErrorType.NTVO:
      return <JoinNtvoChallengeScreen />;
    case ScanErrorType.ScanWin:
      return <ScanQrScanWinErrorScreen {...error} />;
    default:
      return <ScanQrGenericErrorScreen {...error} />;
  }
}
