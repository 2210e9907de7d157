import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';
import {FirmwareUpdateProgressScreen} from './firmware/FirmwareUpdateProgressScreen';
import {TrackerManagementScreen} from './management/TrackerManagementScreen';
import {TrackingModeSelectionScreen} from './management/TrackingModeSelectionScreen';
import {SoftPairedTrackerManagementScreen} from './softPaired/SoftPairedTrackerManagementScreen';
import {ConnectSoftPairedTrackerScreen} from './softPaired/ConnectSoftPairedTrackerScreen';
import {TrackerSupportScreen} from './support/TrackerSupportScreen';
import {TrackerClearBluetoothScreen} from './support/TrackerClearBluetoothScreen';
import {UpdateTrackerFirmwareScreen} from './firmware/UpdateTrackerFirmwareScreen';
import {FirmwareUpdatedResultScreen} from './firmware/FirmwareUpdatedResultScreen';
import {FirmwareUpdatedSetDateTimeScreen} from './firmware/FirmwareUpdatedSetDateTimeScreen';

const updateProgress = () => FirmwareUpdateProgressScreen;

export const trackerRoutes: ScreenTable = {
  [Navigation.TrackerManagement]: () => TrackerManagementScreen,
  [Navigation.TrackingModeSelection]: () => TrackingModeSelectionScreen,
  [Navigation.SoftPairedTrackerManagement]: () => SoftPairedTrackerManagementScreen,
  [Navigation.ConnectSoftPairedTrackerScreen]: () => ConnectSoftPairedTrackerScreen,
  [Navigation.TrackerSupport]: () => TrackerSupportScreen,
  [Navigation.TrackerClearBluetoothCache]: () => TrackerClearBluetoothScreen,
  [Navigation.UpdateTrackerFirmwareScreen]: () => UpdateTrackerFirmwareScreen,
  [Navigation.FirmwareUpdateProgressScreen]: updateProgress,
  // The testers' way to it.
  FirmwareUpdateProgressPage: updateProgress,
  [Navigation.FirmwareUpdatedResultScreen]: () => FirmwareUpdatedResultScreen,
  [Navigation.FirmwareUpdatedSetDateTimeScreen]: () => FirmwareUpdatedSetDateTimeScreen,
};
