import {DeviceEventEmitter} from 'react-native';
import type {TrackerEventPayloads} from './trackerManager';

/** Launch, login, pushes and links, by event name. Pushes and links carry a JSON text. */
interface DeviceEventPayloads extends TrackerEventPayloads {
  remote_notification: string;
  deep_link: string;
  universal_link: string;
  app_launch: undefined;
  login_success: boolean | undefined;
  /** The text of a code that the device panel holds up to the camera. */
  camera_code: string;
}
type EventName = keyof DeviceEventPayloads;

export const DeviceEvents = {
  addListener<Name extends EventName>(
    name: Name,
    listener: (payload: DeviceEventPayloads[Name]) => void,
  ): {remove(): void} {
    return DeviceEventEmitter.addListener(name, listener);
  },
  emit<Name extends EventName>(name: Name, payload?: DeviceEventPayloads[Name]): void {
    DeviceEventEmitter.emit(name, payload);
  },
};
