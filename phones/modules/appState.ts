import type {Device} from '../types';
import {later} from './answering';

export const tellAppState = (device: Device, state: 'active' | 'inactive' | 'background'): void =>
  device.emit('appStateDidChange', {app_state: state});

/** While another window is in front: Android counts that as the background, an iPhone doesn't. */
export async function whileAway(device: Device, action: () => unknown): Promise<void> {
  tellAppState(device, device.platform === 'android' ? 'background' : 'inactive');
  await new Promise<void>(done => later(device, done, 5));
  await action();
  tellAppState(device, 'active');
}
