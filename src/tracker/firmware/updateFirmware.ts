// Brings a new firmware onto the tracker.
import {KTLRNLogger} from '../../core/logger';
import {doesFileExist, TavrRNFileDownloader} from '../../native/fileDownloader';
import {TavrLibSecurity} from '../../native/secureStore';
import {KTLTrackerManager} from '../../native/trackerManager';
import {updateCachedHardwareInfo} from '../activeTracker';
import {getDeviceConfig} from '../deviceConfig';
import {openSession} from '../deviceSession';
import {trackerApi, type TrackerFirmware} from '../trackerApi';
import type {FirmwareUpdate} from './firmwareRoutes';

/** Resolves when the tracker runs the new version. Fails with everything that keeps it from that. */
export async function updateFirmware(update: FirmwareUpdate): Promise<void> {
  const {activeTracker, trackerFirmware, currentVersion: previousVersion} = update;
  // Fetched and checked before a session is opened, so a failed download leaves the tracker
  // untouched.
  const file = await downloadFirmware(trackerFirmware);
  const config = await getDeviceConfig(activeTracker);
  // Opened after the slow steps: a session ends when somebody else builds a source, and one built
  // during the download would end it before its first call.
  const session = openSession();
  try {
    await session.build(config);
    await session.use(() => KTLTrackerManager.updateFirmware(activeTracker.name, file));
  } finally {
    // Runs after a failure too. It isn't awaited, because closing includes a wait of 2000 ms that
    // would hold up the outcome.
    void session.close();
  }

  const {version} = trackerFirmware;
  // The tracker has its firmware by now, so a history record that can't be written is logged and
  // doesn't fail the update.
  await trackerApi
    .updateTrackerFirmwareHistory({currentVersion: version, previousVersion})
    .catch(() => KTLRNLogger.error('Brisko', 'update tracker firmware history record failed'));
  void updateCachedHardwareInfo(
    {currentVersion: version, trackerFirmware, updateAvailable: false},
    activeTracker,
  );
}

/** Gives the path of a file that is exactly what the back end offers. */
async function downloadFirmware({firmwareUrl, checksum}: TrackerFirmware): Promise<string> {
  const file = await TavrRNFileDownloader.downloadToCacheFolder(firmwareUrl);
  if (!(await doesFileExist(file))) throw new Error('The firmware was not downloaded');
  const digest = await TavrLibSecurity.calculateMD5Value(file);
  KTLRNLogger.info('Brisko', `checksum: ${digest} ${checksum}`);
  // The comparison is exact, letter case included: the same digest in capitals is refused.
  if (digest === checksum) return file;
  KTLRNLogger.error('Brisko', 'checksum: not match');
  throw new Error('The firmware file is damaged');
}
