// Import this from screens only: it brings the camera and location libraries along.
import {getMediaLibraryPermissionsAsync, requestMediaLibraryPermissionsAsync} from 'expo-image-picker';
import {getForegroundPermissionsAsync, requestForegroundPermissionsAsync} from 'expo-location';
import {cameraPermission} from './cameraPermission';
import {whileAsking} from './permissionDialog';

export type PermissionResult = 'granted' | 'denied' | 'blocked';

interface LibraryAnswer {
  granted: boolean;
  canAskAgain: boolean;
  accessPrivileges?: string;
  android?: {accuracy: string};
}

/** Neither a photo library opened for chosen pictures only nor an approximate position counts as granted. */
function resultOf({granted, canAskAgain, accessPrivileges, android}: LibraryAnswer): PermissionResult {
  const isPartial = accessPrivileges === 'limited' || android?.accuracy === 'coarse';
  if (granted && !isPartial) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

const permission = (check: () => Promise<LibraryAnswer>, request: () => Promise<LibraryAnswer>) => ({
  check: async () => resultOf(await check()),
  /** Shows the system's dialog where it still may. */
  request: async () => resultOf(await whileAsking(request)),
});

export const devicePermissions = {
  camera: permission(cameraPermission.check, cameraPermission.request),
  location: permission(getForegroundPermissionsAsync, requestForegroundPermissionsAsync),
  photoLibrary: permission(getMediaLibraryPermissionsAsync, requestMediaLibraryPermissionsAsync),
};
