// Import this from screens only: it brings the camera and location libraries along.
import {Camera} from 'expo-camera';
import {getMediaLibraryPermissionsAsync, requestMediaLibraryPermissionsAsync} from 'expo-image-picker';
import {getForegroundPermissionsAsync, requestForegroundPermissionsAsync} from 'expo-location';

export type PermissionResult = 'granted' | 'denied' | 'blocked';

interface LibraryAnswer {
  granted: boolean;
  canAskAgain: boolean;
  accessPrivileges?: string;
}
// A photo library opened for chosen pictures only doesn't count as granted.
const resultOf = ({granted, canAskAgain, accessPrivileges}: LibraryAnswer): PermissionResult =>
  granted && accessPrivileges !== 'limited' ? 'granted' : canAskAgain ? 'denied' : 'blocked';

const permission = (check: () => Promise<LibraryAnswer>, request: () => Promise<LibraryAnswer>) => ({
  check: async () => resultOf(await check()),
  /** Shows the system's dialog where it still may. */
  request: async () => resultOf(await request()),
});

export const devicePermissions = {
  camera: permission(Camera.getCameraPermissionsAsync, Camera.requestCameraPermissionsAsync),
  location: permission(getForegroundPermissionsAsync, requestForegroundPermissionsAsync),
  photoLibrary: permission(getMediaLibraryPermissionsAsync, requestMediaLibraryPermissionsAsync),
};
