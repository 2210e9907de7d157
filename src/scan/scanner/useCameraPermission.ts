import {useEffect, useState} from 'react';
import {useAppStateEffect} from '../../core/useAppStateEffect';
import {PermissionUtils} from '../../ui/page/permissions';
import {devicePermissions} from '../../native/devicePermissions';

/** Undefined until the user has answered. Whoever allows it in the settings comes back to the camera. */
export function useCameraPermission(): boolean | undefined {
  const [isGranted, setIsGranted] = useState<boolean>();

  useEffect(() => {
    let isOpen = true;
    void PermissionUtils.gotCameraPermissions()
      .catch(() => false)
      .then(answer => isOpen && setIsGranted(answer));
    return () => {
      isOpen = false;
    };
  }, []);

  const checkAgain = async () => {
    if ((await devicePermissions.camera.check()) === 'granted') setIsGranted(true);
  };
  useAppStateEffect({onForeground: () => void checkAgain().catch(() => undefined)});

  return isGranted;
}
