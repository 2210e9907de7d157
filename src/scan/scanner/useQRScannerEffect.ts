/*
 * Reads codes from the live camera or from a picked picture and navigates to the given screen with
 * the text. Camera events go through onRead, pictures through selectImageFromGallery and pick, and
 * both end in handOn. Two refs keep the paths apart: isPicking mutes the camera while a picture is
 * being chosen, and hasNavigated lets one camera code through until the screen gains focus again.
 */
import {useEffect, useRef, useState} from 'react';
import {Vibration} from 'react-native';
import {KTLRNLogger} from '../../core/logger';
import {useIsScreenFocused, useScreenNavigation} from '../../core/screenProps';
import {useAppStateEffect} from '../../core/useAppStateEffect';
import {BannerNotification} from '../../ui/overlays/banners';
import {whileLoading} from '../../ui/overlays/FullScreenLoader';
import {PermissionUtils} from '../../ui/page/permissions';
import type {CameraCodeEvent} from '../../native/codeCamera';
import {pickPictureOfCode} from '../../native/codeReader';
import {devicePermissions} from '../../native/devicePermissions';
import type {ScannedCode} from '../scannedCode';
import {codeToHandOn, recordAlbumQREvent, recordCameraQREvent} from './scannerEvents';

export type ReadHandlerScreen = 'SendScanData' | 'SendGovWalletScanData' | 'RegisterTracker';

const VIBRATION_MS = 500;

/** Hands the first code of each visit to the screen that reads it. */
export function useQRScannerEffect(readHandlerScreen: ReadHandlerScreen, balance?: number) {
  const navigation = useScreenNavigation();
  const isFocused = useIsScreenFocused();
  const [showImageUploadPermissionError, setShowImageUploadPermissionError] = useState(false);
  // A ref, because camera events can follow each other before React renders again; a state value
  // would still read false in the second one.
  const hasNavigated = useRef(false);
  const isPicking = useRef(false);

  useEffect(() => {
    if (isFocused) hasNavigated.current = false;
    KTLRNLogger.info('Brisko', `mount Component status: ${isFocused}`);
  }, [isFocused]);

  // Returning to an open screen merges parameters, so each one is named every time.
  const handOn = (qrCodeData: string, more: Pick<ScannedCode, 'fromGallery' | 'balance'>) =>
    navigation.navigate(readHandlerScreen, {fromGallery: undefined, balance: undefined, ...more, qrCodeData});

  const onRead = (event: CameraCodeEvent) => {
    recordCameraQREvent(event, readHandlerScreen);
    const qrCodeData = codeToHandOn(event);
    // The camera goes on for a moment after the screen has been left.
    if (!qrCodeData || isPicking.current || hasNavigated.current || !navigation.isFocused()) return;
    hasNavigated.current = true;
    KTLRNLogger.info('Brisko', {'QR from camera': event});
    Vibration.vibrate(VIBRATION_MS);
    // A balance of 0 is handed on as undefined here, while the gallery path passes it unchanged.
    handOn(qrCodeData, {balance: balance || undefined});
  };

  const pick = async () => {
    const answer = await pickPictureOfCode();
    KTLRNLogger.info('Brisko', {'QR from album': answer});
    recordAlbumQREvent(answer, readHandlerScreen);
    if (answer.didCancel) return;
    Vibration.vibrate(VIBRATION_MS);
    // A picture without a code gives an empty text, so the reading screen still opens;
    // useSendScanDataEffect, for one, turns that into its invalid-code error.
    handOn(answer.barcodes[0] ?? '', {fromGallery: true, balance});
  };

  const selectImageFromGallery = async () => {
    if (isPicking.current) return;
    isPicking.current = true;
    try {
      if (await PermissionUtils.gotPhotoLibraryPermissions()) await whileLoading(pick);
      else setShowImageUploadPermissionError(true);
    } catch {
      BannerNotification.genericError();
    } finally {
      // Also runs after a refusal or an error; otherwise camera and gallery would both stay
      // blocked.
      isPicking.current = false;
    }
  };

  const checkAgain = async () => {
    if ((await devicePermissions.photoLibrary.check()) === 'granted')
      setShowImageUploadPermissionError(false);
  };
  useAppStateEffect({
    onForeground: () => void (showImageUploadPermissionError && checkAgain().catch(() => undefined)),
  });

  return {mountComponent: isFocused, showImageUploadPermissionError, onRead, selectImageFromGallery};
}
