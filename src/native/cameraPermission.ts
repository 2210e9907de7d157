import {Camera} from 'expo-camera';

export const cameraPermission = {
  check: Camera.getCameraPermissionsAsync,
  request: Camera.requestCameraPermissionsAsync,
};
