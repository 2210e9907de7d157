import {Camera} from 'expo-camera';
import {RNTavrLibConfig} from './buildConfig';

export async function hasCamera(): Promise<boolean> {
  const devices = await navigator.mediaDevices?.enumerateDevices().catch(() => []);
  return !!devices?.some(({kind}) => kind === 'videoinput');
}

/** On a machine without a camera, the device panel is the one that holds codes up. */
const isSimulated = async () => !!RNTavrLibConfig()?.SIMULATOR_URL && !(await hasCamera());

const allowed = {granted: true, canAskAgain: true};

export const cameraPermission = {
  check: async () => ((await isSimulated()) ? allowed : Camera.getCameraPermissionsAsync()),
  request: async () => ((await isSimulated()) ? allowed : Camera.requestCameraPermissionsAsync()),
};
