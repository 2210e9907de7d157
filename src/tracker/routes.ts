import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';

const updateProgress = () =>
  import('./firmware/FirmwareUpdateProgressScreen').then(m => m.FirmwareUpdateProgressScreen);

export const trackerRoutes: ScreenTable = {
  [Navigation.TrackerManagement]: () =>
    import('./management/TrackerManagementScreen').then(m => m.TrackerManagementScreen),
  [Navigation.TrackingModeSelection]: () =>
    import('./management/TrackingModeSelectionScreen').then(m => m.TrackingModeSelectionScreen),
  [Navigation.SoftPairedTrackerManagement]: () =>
    import('./softPaired/SoftPairedTrackerManagementScreen').then(m => m.SoftPairedTrackerManagementScreen),
  [Navigation.ConnectSoftPairedTrackerScreen]: () =>
    import('./softPaired/ConnectSoftPairedTrackerScreen').then(m => m.ConnectSoftPairedTrackerScreen),
  [Navigation.TrackerSupport]: () =>
    import('./support/TrackerSupportScreen').then(m => m.TrackerSupportScreen),
  [Navigation.TrackerClearBluetoothCache]: () =>
    import('./support/TrackerClearBluetoothScreen').then(m => m.TrackerClearBluetoothScreen),
  [Navigation.UpdateTrackerFirmwareScreen]: () =>
    import('./firmware/UpdateTrackerFirmwareScreen').then(m => m.UpdateTrackerFirmwareScreen),
  [Navigation.FirmwareUpdateProgressScreen]: updateProgress,
  // The testers' way to it.
  FirmwareUpdateProgressPage: updateProgress,
  [Navigation.FirmwareUpdatedResultScreen]: () =>
    import('./firmware/FirmwareUpdatedResultScreen').then(m => m.FirmwareUpdatedResultScreen),
  [Navigation.FirmwareUpdatedSetDateTimeScreen]: () =>
    import('./firmware/FirmwareUpdatedSetDateTimeScreen').then(m => m.FirmwareUpdatedSetDateTimeScreen),
};
