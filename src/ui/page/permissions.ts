// May the app use the camera, the position or the photo library now? Asks the user where the phone
// still may; what follows a refusal is the caller's business.
import {devicePermissions} from '../../native/devicePermissions';
import {nativeDeviceUtils, platformUtils} from '../../native/platform';

type Permission = (typeof devicePermissions)[keyof typeof devicePermissions];

const isGranted = async ({check, request}: Permission, ask = true): Promise<boolean> =>
  (await check()) === 'granted' || (ask && (await request()) === 'granted');

export const PermissionUtils = {
  gotCameraPermissions: (): Promise<boolean> => isGranted(devicePermissions.camera),
  /** Without `ask` the user sees no dialog. */
  gotLocationPermission: (ask = true): Promise<boolean> => isGranted(devicePermissions.location, ask),
  /** Android answers through the app's own module, without a check beforehand. */
  gotPhotoLibraryPermissions: async (): Promise<boolean> =>
    platformUtils.isAndroid()
      ? !!(await nativeDeviceUtils.requestPhotoLibPermissionForAndroid())
      : isGranted(devicePermissions.photoLibrary),
};
