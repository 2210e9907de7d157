import {PermissionsAndroid} from 'react-native';

/** Android asks before an app may show notifications; the first call shows the system's dialog. */
export async function requestNotificationPermission(): Promise<void> {
  await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.POST_NOTIFICATIONS!);
}
