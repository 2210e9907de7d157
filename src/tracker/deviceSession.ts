// How a tracker is described to the phone's tracker manager, and how a session with it ends.
import {AppConfig} from '../core/appConfig';
import {platformUtils} from '../native/platform';
import {KTLTrackerManager} from '../native/trackerManager';
import type {ActiveTracker} from './activeTracker';

export const bleServiceId = platformUtils.isiOS() ? 'FFF0' : '0000FFF0-0000-1000-8000-00805F9B34FB';

/** Every field is a text. */
export interface DeviceConfig {
  timeoutInSeconds: string;
  type: string;
  model: string;
  uuid: string;
  name: string;
  lastSyncedAt: string;
  registeredAt: string;
  age: string;
  isLastSleepSyncComplete: string;
  serverTimeUrl: string;
  /** A setting of the build; never logged. */
  password: string;
}

// These models are found without a Bluetooth service id, and most have a password of their own.
const ownPasswords: Record<string, () => string> = {
  'WP-809': () => AppConfig.careeachHRTrackerPassword,
  '1963': () => AppConfig.tempo4cTrackerPassword,
  '2228': () => AppConfig.tempo5cTrackerPassword,
  RUDIV_FIT: () => AppConfig.rudivFitTrackerPassword,
  RUDIV_FIT_2: () => AppConfig.tempo2TrackerPassword,
  RUDIV3: () => AppConfig.rudivFit3TrackerPassword,
  RUDIV4: () => AppConfig.rudivFit4TrackerPassword,
  BX02: () => AppConfig.tempo2TrackerPassword,
};

interface SessionFacts {
  uuid: string;
  lastSyncedAt: string;
  registeredAt: string;
  age: number;
  isLastSleepSyncComplete?: boolean;
}

export function createDeviceConfig(
  {model, name}: Pick<ActiveTracker, 'model' | 'name'>,
  {uuid, lastSyncedAt, registeredAt, age, isLastSleepSyncComplete = true}: SessionFacts,
): DeviceConfig {
  const ownPassword = ownPasswords[model];
  return {
    timeoutInSeconds: '600',
    type: 'BLETracker',
    model,
    uuid: ownPassword ? '' : uuid,
    name,
    lastSyncedAt,
    registeredAt,
    age: String(age),
    isLastSleepSyncComplete: String(isLastSleepSyncComplete),
    serverTimeUrl: `${AppConfig.apiBaseUrl}/server-time/`,
    password: ownPassword ? ownPassword() : AppConfig.tempo2TrackerPassword,
  };
}

const RELEASE_MS = 1000;

/** The tracker needs a moment to let go; the manager doesn't tell when it has. */
export function tearDownDevice(): Promise<void> {
  KTLTrackerManager.teardownDevice();
  return new Promise(resolve => setTimeout(resolve, RELEASE_MS));
}
