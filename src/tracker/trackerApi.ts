import {AuthorizedHttpClient} from '../api/httpClient';

export enum TrackerFirmwareStatus {
  /** A newer firmware exists. */
  Ok = 'Ok',
  NoUpdateAvailable = 'NoUpdateAvailable',
  AlreadyOnLatest = 'AlreadyOnLatest',
}

export interface TrackerFirmware {
  version: string;
  firmwareUrl: string;
  /** MD5 of the file. */
  checksum: string;
}

export interface LatestFirmware {
  status: TrackerFirmwareStatus;
  /** There with "Ok". */
  data?: TrackerFirmware;
}

export const trackerApi = {
  getLatestTrackerFirmware: (installed: {trackerModel: string; firmwareVersion: string}) =>
    new AuthorizedHttpClient().get<LatestFirmware | undefined>('/tracker/latest-tracker-firmware', installed),
};
