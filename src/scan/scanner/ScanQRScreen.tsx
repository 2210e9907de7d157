import React, {useLayoutEffect} from 'react';
import {StatusBar, StyleSheet, View} from 'react-native';
import {useScreenNavigation} from '../../core/screenProps';
import {UnauthorizedScreen} from '../../ui/page/UnauthorizedScreen';
import {isiOS} from '../../ui/theme/deviceMetrics';
import {CodeCamera} from '../../native/codeCamera';
import {QRFrame} from './QRFrame';
import {useCameraPermission} from './useCameraPermission';
import {useQRScannerEffect, type ReadHandlerScreen} from './useQRScannerEffect';

interface ScanQRScreenProps {
  /** Where the text of a code goes. */
  readHandlerScreen: ReadHandlerScreen;
  qrFrameMessage: string;
  /** Offers to choose a picture of a code instead. */
  showImageUploadButton?: boolean;
  /** Handed on with the code. */
  balance?: number;
}

/** The body of every scanner. The camera is on only while its page is in front. */
export function ScanQRScreen({
  readHandlerScreen,
  qrFrameMessage,
  showImageUploadButton = false,
  balance,
}: ScanQRScreenProps) {
  const isAllowed = useCameraPermission();
  const scanner = useQRScannerEffect(readHandlerScreen, balance);

  const isRefused = isAllowed === false || scanner.showImageUploadPermissionError;
  const navigation = useScreenNavigation();
  useLayoutEffect(() => {
    // An iPhone doesn't listen to `StatusBar`.
    if (isiOS()) navigation.setOptions({statusBarStyle: isRefused ? 'dark' : 'light'});
  }, [navigation, isRefused]);

  if (isAllowed === false) return <NotAuthorizedCameraView />;
  if (scanner.showImageUploadPermissionError) return <NotAuthorizedPhotoLibraryView />;
  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" />
      {isAllowed && scanner.mountComponent ? <CodeCamera onRead={scanner.onRead} /> : null}
      <QRFrame
        qrFrameMessage={qrFrameMessage}
        showImageUploadButton={showImageUploadButton}
        selectImageFromGallery={() => void scanner.selectImageFromGallery()}
      />
    </View>
  );
}

const NotAuthorizedCameraView = () => <UnauthorizedScreen />;
const NotAuthorizedPhotoLibraryView = () => <UnauthorizedScreen screenType="photoLibrary" />;

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: 'black'},
});
