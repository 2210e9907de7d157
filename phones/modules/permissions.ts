/*
 * Answers what the app may do from `around.permissions`, the one record that both functions share.
 * Asking may change that record first, and the reply is then read from it in the same way as a
 * plain look.
 */
import type {Device, Permission} from '../types';
import {whileAway} from './appState';

export interface PermissionAnswer {
  status: 'granted' | 'denied' | 'undetermined';
  granted: boolean;
  canAskAgain: boolean;
  expires: 'never';
}

export function permissionOf({around}: Device, name: Permission): PermissionAnswer {
  const answer = around.permissions[name];
  // A blocked permission counts as denied; only `canAskAgain` tells the two apart.
  return {
    status: answer === 'blocked' ? 'denied' : (answer ?? 'undetermined'),
    granted: answer === 'granted',
    canAskAgain: answer !== 'blocked',
    expires: 'never',
  };
}

/** Shows the system's question where the phone still asks it: an iPhone once, Android twice. */
export async function requestPermission(device: Device, name: Permission): Promise<PermissionAnswer> {
  const {permissions, refuses} = device.around;
  const earlier = permissions[name];
  if (earlier === undefined || earlier === 'denied') {
    await whileAway(device, () => {
      // With `refuses` set, Android goes from undefined to denied and then to blocked, an iPhone
      // straight to blocked.
      const isLast = device.platform === 'ios' || earlier === 'denied';
      permissions[name] = !refuses ? 'granted' : isLast ? 'blocked' : 'denied';
    });
  }
  return permissionOf(device, name);
}
