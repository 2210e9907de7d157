import {AuthorizedHttpClient} from '../api/httpClient';

export enum TrackerFirmwareStatus {
  /** A newer firmware exists. */
  Ok = 'Ok',
  NoUpdateAvailable = 'NoUpdateAvailable',
  AlreadyOnLatest = 'AlreadyOnLatest',
}

export interface LatestFirmware {
  status: TrackerFirmwareStatus;
  version?: string;
  checksum?: string;
}

export const trackerApi = {
  getLatestTrackerFirmware: (installed: {trackerModel: string; firmwareVersion: string}) =>
    new AuthorizedHttpClient().get<LatestFirmware | undefined>('/tracker/latest-tracker-firmware', installed),
};
