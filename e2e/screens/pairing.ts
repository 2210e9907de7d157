/*
 * Lists the screens for pairing trackers, connecting fitness apps and making appointments to
 * collect or exchange a tracker. Most need no params; the rest get small fixed objects in the
 * shape their screen takes. The accepts entries name findings that are expected on a screen, and
 * leadsTo names the screen on which one ends up instead.
 */
import {Navigation} from '../../src/core/routeNames';
import type {ScreenLines} from '../sweep/screenLine';

/**
 * Goes whole to two screens under different keys, trackerModel and tracker. The passcode screen
 * gets only strings, which have to agree with it: the prefix RUDIV4_ and the device id 3311 make
 * the bfn RUDIV4_3311.
 */
const rudivFit4 = {
  trackerModel: 'RUDIV4',
  trackerName: 'Rudiv Fit 4',
  trackerBFNPrefix: 'RUDIV4_',
  season: 6,
};

/**
 * An inline drawing, so that the view has an icon without a request.
 */
const icon = {uri: 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>'};
/**
 * Used by both the eligible and the non-eligible view, which therefore carry the same button.
 */
const primaryBtn = 'Global-CTA-Confirm';

/**
 * Keys like these keep the order in which they are written, so the place of an entry counts. Put
 * new screens above the last one, or they will come after it and may meet the message it leaves
 * behind.
 */
export const screens: ScreenLines = {
  [Navigation.ConnectNewTracker]: {},
  [Navigation.PairViaBluetooth]: {},
  [Navigation.SelectTrackerBluetoothFriendlyName]: {
    params: {trackerModel: rudivFit4},
    // It looks for trackers for as long as it is open.
    accepts: ['it does not come to rest', 'the loader stays'],
  },
  [Navigation.NonPDR6TrackerReminderScreen]: {params: {tracker: rudivFit4}},
  [Navigation.InputTrackerPasscode]: {
    params: {deviceId: '3311', passcode: '0101', trackerModel: 'RUDIV4', bfn: 'RUDIV4_3311'},
  },
  RegisterTracker: {as: 'noel', params: {qrCodeData: 'MOD=1963;BFN=1963-0417;MAC=0417;UID=0417'}},

  [Navigation.FitnessAppsSelection]: {},
  [Navigation.NonPDR6TrackerReminderForFitnessAppScreen]: {
    params: {selection: 'Actxa', redirect: Navigation.ConnectActxa},
  },
  [Navigation.ConnectActxa]: {leadsTo: Navigation.ConnectedFitnessAppSuccess},
  [Navigation.ConnectAppleHealth]: {},
  [Navigation.ConnectedFitnessAppSuccess]: {params: {app: 'Garmin Connect'}},
  [Navigation.RequestTrackerSleepPermissionsScreen]: {params: {trackerModel: 'Fitbit'}},
  [Navigation.ConnectFitbit]: {},
  [Navigation.ConnectGarmin]: {},
  [Navigation.ConnectPolar]: {},
  [Navigation.ConnectHuawei]: {},
  [Navigation.HuaweiHealthPrivacyCheckScreen]: {},
  [Navigation.HuaweiPrivacyTooltipsScreen]: {params: {showSleepMessage: true}},
  [Navigation.ConnectHuaweiPrivacy]: {},

  [Navigation.SelectAppointmentType]: {},
  [Navigation.AppointmentEligibility]: {
    params: {viewData: {title: 'CollectTracker-Title', icon, primaryBtn}},
  },
  [Navigation.AppointmentNonEligibility]: {
    params: {viewData: {title: 'Sorry', reasons: ['•You have one already'], primaryBtn}},
  },
  [Navigation.SelectCollectionMethodScreen]: {},
  [Navigation.SelectExchangeMethodScreen]: {},
  [Navigation.SelectVenueTypeScreen]: {},
  [Navigation.VendingMachineInstructionsScreen]: {},
  [Navigation.AppointmentCentresInstructionsScreen]: {params: {appointmentType: 'Collection'}},
  [Navigation.AppointCollectorInstructionsScreen]: {},
  [Navigation.AppointExchangeInstructionsScreen]: {},
  [Navigation.ShareQRCodeScreen]: {params: {appointmentType: 'Exchange'}},
  [Navigation.MVLTrackerContactUsScreen]: {},
  [Navigation.MVLTrackerFaqScreen]: {params: ({apiUrl}) => ({faqLink: `${apiUrl}/pages/Questions`})},

  // Last: it leaves by itself when something fails, and its message would be found on the next screen.
  // Its loader begins a moment after the screen, and ends once the phone has let go of Samsung Health.
  [Navigation.SamsungHealthDeviceSelectionScreen]: {accepts: ['the loader stays']},
};
