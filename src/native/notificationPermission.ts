import {PermissionsAndroid} from 'react-native';
import {whileAsking} from './permissionDialog';

/** Android asks before an app may show notifications; the first call shows the system's dialog. */
export async function requestNotificationPermission(): Promise<void> {
  await whileAsking(() => PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.POST_NOTIFICATIONS!));
}
