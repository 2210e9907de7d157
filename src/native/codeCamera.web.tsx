import {CameraView} from 'expo-camera';
import React, {useEffect, useLayoutEffect, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {hasCamera} from './cameraPermission.web';
import {prepareCodeDecoder} from './codeDecoder';
import {DeviceEvents} from './deviceEvents';
import type {CodeCameraProps} from './codeCamera';

/** The device panel can hold codes up too, also where the machine has no camera. */
export function CodeCamera({onRead}: CodeCameraProps) {
  const [isReady, setIsReady] = useState(false);
  // The library keeps the first handler that it is given.
  const newest = useRef(onRead);
  useLayoutEffect(() => {
    newest.current = onRead;
  });

  useEffect(() => {
    let isOpen = true;
    void prepareCodeDecoder()
      .catch(() => undefined)
      .then(hasCamera)
      .then(isThere => isOpen && setIsReady(isThere));
    const panel = DeviceEvents.addListener('camera_code', data => newest.current({barcodes: [{data}]}));
    return () => {
      isOpen = false;
      panel.remove();
    };
  }, []);

  if (!isReady) return <View style={[StyleSheet.absoluteFill, styles.wall]} />;
  return (
    <CameraView
      testID="rn-camera"
      style={StyleSheet.absoluteFill}
      // A till's bar code is never held up to a browser, and each further kind takes time.
      barcodeScannerSettings={{barcodeTypes: ['qr', 'code128']}}
      onBarcodeScanned={({data}) => newest.current({barcodes: [{data}]})}
    />
  );
}

const styles = StyleSheet.create({
  wall: {backgroundColor: '#8a8780'},
});
