import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';

const agencyTrackers: ScreenTable = {
  [Navigation.ConnectNewTracker]: () =>
    import('./ConnectNewTrackerScreen').then(m => m.ConnectNewTrackerScreen),
  [Navigation.PairViaBluetooth]: () =>
    import('./bluetooth/PairViaBluetoothScreen').then(m => m.PairViaBluetoothScreen),
  [Navigation.NonPDR6TrackerReminderScreen]: () =>
    import('./sleepReminders').then(m => m.NonPDR6TrackerReminderScreen),
  [Navigation.SelectTrackerBluetoothFriendlyName]: () =>
    import('./bluetooth/SelectTrackerBluetoothFriendlyNameScreen').then(
      m => m.SelectTrackerBluetoothFriendlyNameScreen,
    ),
  [Navigation.InputTrackerPasscode]: () =>
    import('./bluetooth/InputTrackerPasscodeScreen').then(m => m.InputTrackerPasscodeScreen),
  RegisterTracker: () => import('./qr/RegisterTrackerScreen').then(m => m.RegisterTrackerScreen),
};

const fitnessApps: ScreenTable = {
  [Navigation.FitnessAppsSelection]: () =>
    import('./apps/FitnessAppsSelectionScreen').then(m => m.FitnessAppsSelectionScreen),
  [Navigation.NonPDR6TrackerReminderForFitnessAppScreen]: () =>
    import('./sleepReminders').then(m => m.NonPDR6TrackerReminderForFitnessAppScreen),
  [Navigation.ConnectActxa]: () => import('./apps/ConnectActxaScreen').then(m => m.ConnectActxaScreen),
  [Navigation.ConnectAppleHealth]: () =>
    import('./apps/ConnectAppleHealthScreen').then(m => m.ConnectAppleHealthScreen),
  [Navigation.SamsungHealthDeviceSelectionScreen]: () =>
    import('./apps/SamsungHealthDeviceSelectionScreen').then(m => m.SamsungHealthDeviceSelectionScreen),
  [Navigation.ConnectedFitnessAppSuccess]: () =>
    import('./apps/ConnectedFitnessAppSuccessScreen').then(m => m.ConnectedFitnessAppSuccessScreen),
  [Navigation.RequestTrackerSleepPermissionsScreen]: () =>
    import('./apps/RequestTrackerSleepPermissionsScreen').then(m => m.RequestTrackerSleepPermissionsScreen),

  [Navigation.ConnectFitbit]: () => import('./oauth/connectScreens').then(m => m.ConnectFitbitScreen),
  [Navigation.ConnectGarmin]: () => import('./oauth/connectScreens').then(m => m.ConnectGarminScreen),
  [Navigation.ConnectPolar]: () => import('./oauth/connectScreens').then(m => m.ConnectPolarScreen),
  [Navigation.ConnectHuawei]: () => import('./oauth/connectScreens').then(m => m.ConnectHuaweiScreen),

  [Navigation.HuaweiHealthPrivacyCheckScreen]: () =>
    import('./huawei/HuaweiHealthPrivacyCheckScreen').then(m => m.HuaweiHealthPrivacyCheckScreen),
  [Navigation.HuaweiPrivacyTooltipsScreen]: () =>
    import('./huawei/HuaweiPrivacyTooltipsScreen').then(m => m.HuaweiPrivacyTooltipsScreen),
  [Navigation.ConnectHuaweiPrivacy]: () =>
    import('./huawei/ConnectHuaweiPrivacyScreen').then(m => m.ConnectHuaweiPrivacyScreen),
};

const collection: ScreenTable = {
  [Navigation.SelectAppointmentType]: () =>
    import('./collection/SelectAppointmentTypeScreen').then(m => m.SelectAppointmentTypeScreen),
  [Navigation.AppointmentEligibility]: () =>
    import('./collection/AppointmentEligibilityScreen').then(m => m.AppointmentEligibilityScreen),
  [Navigation.AppointmentNonEligibility]: () =>
    import('./collection/AppointmentNonEligibilityScreen').then(m => m.AppointmentNonEligibilityScreen),
  [Navigation.SelectCollectionMethodScreen]: () =>
    import('./collection/methodScreens').then(m => m.SelectCollectionMethodScreen),
  [Navigation.SelectExchangeMethodScreen]: () =>
    import('./collection/methodScreens').then(m => m.SelectExchangeMethodScreen),
  [Navigation.SelectVenueTypeScreen]: () =>
    import('./collection/methodScreens').then(m => m.SelectVenueTypeScreen),
  [Navigation.VendingMachineInstructionsScreen]: () =>
    import('./collection/venueScreens').then(m => m.VendingMachineInstructionsScreen),
  [Navigation.AppointmentCentresInstructionsScreen]: () =>
    import('./collection/venueScreens').then(m => m.AppointmentCentresInstructionsScreen),
  [Navigation.AppointCollectorInstructionsScreen]: () =>
    import('./collection/appointScreens').then(m => m.AppointCollectorInstructionsScreen),
  [Navigation.AppointExchangeInstructionsScreen]: () =>
    import('./collection/appointScreens').then(m => m.AppointExchangeInstructionsScreen),
  [Navigation.ShareQRCodeScreen]: () =>
    import('./collection/ShareQRCodeScreen').then(m => m.ShareQRCodeScreen),
  [Navigation.MVLTrackerContactUsScreen]: () =>
    import('./collection/trackerHelp').then(m => m.MVLTrackerContactUsScreen),
  [Navigation.MVLTrackerFaqScreen]: () => import('./collection/trackerHelp').then(m => m.MVLTrackerFaqScreen),
};

export const pairingRoutes: ScreenTable = {...agencyTrackers, ...fitnessApps, ...collection};
