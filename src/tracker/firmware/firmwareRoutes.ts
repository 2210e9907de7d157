// What the four pages of an update hand to one another.
import type {ActiveTracker} from '../activeTracker';
import type {TrackerFirmware} from '../trackerApi';

export const UpdatedResult = {
  Failure: 'failure',
  Successful: 'successful',
  SuccessfulWithDateTime: 'successfulWithDateTime',
} as const;
export type UpdatedResult = (typeof UpdatedResult)[keyof typeof UpdatedResult];

export interface FirmwareUpdate {
  activeTracker: ActiveTracker;
  trackerFirmware: TrackerFirmware;
  /** What the tracker runs now. */
  currentVersion: string;
}

declare module '../../core/screenProps' {
  interface RouteParams {
    UpdateTrackerFirmwareScreen: FirmwareUpdate & {
      /** Missing without a reading. */
      batteryPercentage?: number;
      /** Read the battery again after the sync. */
      getBatteryLevel: boolean;
    };
    FirmwareUpdateProgressScreen: FirmwareUpdate;
    FirmwareUpdatedResultScreen: {updatedResult: UpdatedResult; firmwareVersion?: string};
    FirmwareUpdatedSetDateTimeScreen: {activeTracker: ActiveTracker; firmwareVersion?: string};
  }
}
