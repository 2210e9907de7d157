// The back camera, reading the codes that are held up to it.
import {CameraView, type BarcodeType} from 'expo-camera';
import React from 'react';
import {StyleSheet} from 'react-native';
import {platformUtils} from './platform';

export interface CameraCode {
  data: string;
  /** What has read it, where the phone tells. */
  detector?: string;
}

/** Android tells all codes of one picture, an iPhone each code that it reads. */
export type CameraCodeEvent = {barcodes: CameraCode[]} | {data: string; type: string};

export interface CodeCameraProps {
  /** Again and again while a code stays in sight. */
  onRead: (event: CameraCodeEvent) => void;
}

export const barcodeTypes: BarcodeType[] = [
  'qr',
  'aztec',
  'datamatrix',
  'pdf417',
  'codabar',
  'code39',
  'code93',
  'code128',
  'ean8',
  'ean13',
  'itf14',
  'upc_a',
  'upc_e',
];

export const cameraCodeEvent = ({data, type}: {data: string; type: string}): CameraCodeEvent =>
  platformUtils.isAndroid() ? {barcodes: [{data}]} : {data, type};

/** Fills its parent. The camera is on for as long as this is drawn, and needs its permission before. */
export const CodeCamera = ({onRead}: CodeCameraProps) => (
  <CameraView
    testID="rn-camera"
    style={StyleSheet.absoluteFill}
    barcodeScannerSettings={{barcodeTypes}}
    onBarcodeScanned={code => onRead(cameraCodeEvent(code))}
  />
);
