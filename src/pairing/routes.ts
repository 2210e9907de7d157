import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';
import {ConnectNewTrackerScreen} from './ConnectNewTrackerScreen';
import {PairViaBluetoothScreen} from './bluetooth/PairViaBluetoothScreen';
import {NonPDR6TrackerReminderScreen, NonPDR6TrackerReminderForFitnessAppScreen} from './sleepReminders';
import {SelectTrackerBluetoothFriendlyNameScreen} from './bluetooth/SelectTrackerBluetoothFriendlyNameScreen';
import {InputTrackerPasscodeScreen} from './bluetooth/InputTrackerPasscodeScreen';
import {RegisterTrackerScreen} from './qr/RegisterTrackerScreen';
import {FitnessAppsSelectionScreen} from './apps/FitnessAppsSelectionScreen';
import {ConnectActxaScreen} from './apps/ConnectActxaScreen';
import {ConnectAppleHealthScreen} from './apps/ConnectAppleHealthScreen';
import {SamsungHealthDeviceSelectionScreen} from './apps/SamsungHealthDeviceSelectionScreen';
import {ConnectedFitnessAppSuccessScreen} from './apps/ConnectedFitnessAppSuccessScreen';
import {RequestTrackerSleepPermissionsScreen} from './apps/RequestTrackerSleepPermissionsScreen';
import {
  ConnectFitbitScreen,
  ConnectGarminScreen,
  ConnectPolarScreen,
  ConnectHuaweiScreen,
} from './oauth/connectScreens';
import {HuaweiHealthPrivacyCheckScreen} from './huawei/HuaweiHealthPrivacyCheckScreen';
import {HuaweiPrivacyTooltipsScreen} from './huawei/HuaweiPrivacyTooltipsScreen';
import {ConnectHuaweiPrivacyScreen} from './huawei/ConnectHuaweiPrivacyScreen';
import {SelectAppointmentTypeScreen} from './collection/SelectAppointmentTypeScreen';
import {AppointmentEligibilityScreen} from './collection/AppointmentEligibilityScreen';
import {AppointmentNonEligibilityScreen} from './collection/AppointmentNonEligibilityScreen';
import {
  SelectCollectionMethodScreen,
  SelectExchangeMethodScreen,
  SelectVenueTypeScreen,
} from './collection/methodScreens';
import {
  VendingMachineInstructionsScreen,
  AppointmentCentresInstructionsScreen,
} from './collection/venueScreens';
import {
  AppointCollectorInstructionsScreen,
  AppointExchangeInstructionsScreen,
} from './collection/appointScreens';
import {ShareQRCodeScreen} from './collection/ShareQRCodeScreen';
import {MVLTrackerContactUsScreen, MVLTrackerFaqScreen} from './collection/trackerHelp';

const agencyTrackers: ScreenTable = {
  [Navigation.ConnectNewTracker]: () => ConnectNewTrackerScreen,
  [Navigation.PairViaBluetooth]: () => PairViaBluetoothScreen,
  [Navigation.NonPDR6TrackerReminderScreen]: () => NonPDR6TrackerReminderScreen,
  [Navigation.SelectTrackerBluetoothFriendlyName]: () => SelectTrackerBluetoothFriendlyNameScreen,
  [Navigation.InputTrackerPasscode]: () => InputTrackerPasscodeScreen,
  RegisterTracker: () => RegisterTrackerScreen,
};

const fitnessApps: ScreenTable = {
  [Navigation.FitnessAppsSelection]: () => FitnessAppsSelectionScreen,
  [Navigation.NonPDR6TrackerReminderForFitnessAppScreen]: () => NonPDR6TrackerReminderForFitnessAppScreen,
  [Navigation.ConnectActxa]: () => ConnectActxaScreen,
  [Navigation.ConnectAppleHealth]: () => ConnectAppleHealthScreen,
  [Navigation.SamsungHealthDeviceSelectionScreen]: () => SamsungHealthDeviceSelectionScreen,
  [Navigation.ConnectedFitnessAppSuccess]: () => ConnectedFitnessAppSuccessScreen,
  [Navigation.RequestTrackerSleepPermissionsScreen]: () => RequestTrackerSleepPermissionsScreen,

  [Navigation.ConnectFitbit]: () => ConnectFitbitScreen,
  [Navigation.ConnectGarmin]: () => ConnectGarminScreen,
  [Navigation.ConnectPolar]: () => ConnectPolarScreen,
  [Navigation.ConnectHuawei]: () => ConnectHuaweiScreen,

  [Navigation.HuaweiHealthPrivacyCheckScreen]: () => HuaweiHealthPrivacyCheckScreen,
  [Navigation.HuaweiPrivacyTooltipsScreen]: () => HuaweiPrivacyTooltipsScreen,
  [Navigation.ConnectHuaweiPrivacy]: () => ConnectHuaweiPrivacyScreen,
};

const collection: ScreenTable = {
  [Navigation.SelectAppointmentType]: () => SelectAppointmentTypeScreen,
  [Navigation.AppointmentEligibility]: () => AppointmentEligibilityScreen,
  [Navigation.AppointmentNonEligibility]: () => AppointmentNonEligibilityScreen,
  [Navigation.SelectCollectionMethodScreen]: () => SelectCollectionMethodScreen,
  [Navigation.SelectExchangeMethodScreen]: () => SelectExchangeMethodScreen,
  [Navigation.SelectVenueTypeScreen]: () => SelectVenueTypeScreen,
  [Navigation.VendingMachineInstructionsScreen]: () => VendingMachineInstructionsScreen,
  [Navigation.AppointmentCentresInstructionsScreen]: () => AppointmentCentresInstructionsScreen,
  [Navigation.AppointCollectorInstructionsScreen]: () => AppointCollectorInstructionsScreen,
  [Navigation.AppointExchangeInstructionsScreen]: () => AppointExchangeInstructionsScreen,
  [Navigation.ShareQRCodeScreen]: () => ShareQRCodeScreen,
  [Navigation.MVLTrackerContactUsScreen]: () => MVLTrackerContactUsScreen,
  [Navigation.MVLTrackerFaqScreen]: () => MVLTrackerFaqScreen,
};

export const pairingRoutes: ScreenTable = {...agencyTrackers, ...fitnessApps, ...collection};
