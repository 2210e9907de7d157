// What to do where the tracker is collected or exchanged.
import React from 'react';
import {useAppState} from '../../core/appState';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation, type ScreenProps} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {userApi} from '../../api/userApi';
import {SupportedLanguages} from '../../i18n/i18n';
import {DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {openLink} from '../../ui/web/openLink';
import {AppointmentType} from './appointmentTypes';
import {getEligibleData, useAppointmentFlags, useAppointmentBooking} from './booking';
import {InstructionBullet, InstructionsScreen} from './InstructionsScreen';

/**
 * Type only: lets ScreenProps and navigate check the parameter of this route.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    AppointmentCentresInstructionsScreen: {appointmentType: AppointmentType};
  }
}

/** The user's code, with the name once that is known. */
function useShowMyCode(screenName: string) {
  // Builds the button that opens the user's code, used as the next button on the machine page and
  // in the cancel slot on the centres' page. The accessibility text is asked for in English
  // whatever the language of the app.
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  const navigation = useScreenNavigation();
  const [profile] = useGetApiEffect(userApi.fetchUserProfile);
  return {
    text: t('MVL-Tracker-ScanQR-ButtonText'),
    accessibilityText: t('MVL-Tracker-ScanQR-ButtonText', {lng: SupportedLanguages.EN}),
    appAnalyticsId: `${screenName}-ScanQrCode`,
    // The name is read at the press. If the profile has not come by then, the code opens with
    // userName undefined instead of making the user wait.
    onPress: () => navigation.navigate(Navigation.MyQRCode, {userName: profile?.name}),
  };
}

/**
 * Calls useShowMyCode inside the JSX. It is a hook, so the call must not move behind a condition.
 */
export function VendingMachineInstructionsScreen() {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  // Also the start of the button's analytics id, which becomes
  // VendingMachineInstructionsScreen-ScanQrCode. Renaming it changes both.
  const screenName = 'VendingMachineInstructionsScreen';
  // Without this setting the first bullet keeps its link text but gets no press handler.
  const {TAVR_APP_MVL_TRACKER_VENDING_MACHINE_GO_WHERE_LINK: machines} = useAppState('publicExternalConfigs');
  return (
    <InstructionsScreen
      title={t('MVL-Tracker-Collection-Header')}
      screenName={screenName}
      pageIcon={AppAssets.images.icons.bigVendingMachine}
      header={t('MVL-Tracker-VendingMachine-Collection-Instruction-Header')}
      instructions={
        <>
          <InstructionBullet
            text={t('MVL-Tracker-VendingMachine-Collection-Instruction-Bullet-One')}
            linkText={t('MVL-Tracker-VendingMachine-Collection-List-link')}
            linkOnPress={machines ? () => void openLink(machines) : undefined}
          />
          <InstructionBullet text={t('MVL-Tracker-VendingMachine-Collection-Instruction-Bullet-Two')} />
          <InstructionBullet text={t('MVL-Tracker-VendingMachine-Collection-Instruction-Bullet-Three')} />
        </>
      }
      onNext={useShowMyCode(screenName)}
    />
  );
}

/**
 * Just the texts that differ between the two kinds; the first bullet and the button are the same
 * for both. The const assertion keeps each key a literal type, so that it can be checked against
 * the known text keys.
 */
const texts = {
  collection: {
    title: 'MVL-Tracker-Collection-Header',
    header: 'MVL-Tracker-Appointment-Centres-Instruction-Collection-Header',
    whatToBring: 'MVL-Tracker-Appointment-Centres-Instruction-Collection-Bullet-Two',
  },
  exchange: {
    title: 'MVL-Tracker-Exchange-Header',
    header: 'MVL-Tracker-Appointment-Centres-Instruction-Exchange-Header',
    whatToBring: 'MVL-Tracker-Appointment-Centres-Instruction-Exchange-Bullet-Two',
  },
} as const;

/**
 * One page for collecting and exchanging at a centre. The next button leads to the booking, and
 * the cancel slot opens the user's own code for those who are already there to show it.
 */
export function AppointmentCentresInstructionsScreen({
  navigation,
  route,
}: ScreenProps<'AppointmentCentresInstructionsScreen'>) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  const screenName = 'AppointmentCentresInstructionsScreen';
  // A missing parameter counts as Exchange, for the texts and for the booking alike.
  const type = route.params?.appointmentType ?? AppointmentType.Exchange;
  // Follows the same type that goes into the booking, so the instructions and the appointment
  // can't drift apart. A type other than Collection takes the exchange texts.
  const own = type === AppointmentType.Collection ? texts.collection : texts.exchange;
  // Whoever goes in person has no code to share afterwards.
  const flags = {...useAppointmentFlags(), redirectToShareQRCodeScreenToggle: false};
  const bookingOf = useAppointmentBooking();
  // The booking is put together at the press, from the type and from the flags with the share
  // redirect turned off. That override stands after the spread, so it wins over the value from
  // useAppointmentFlags.
  const book = () =>
    navigation.navigate(Navigation.AppointmentEligibility, {
      viewData: getEligibleData(bookingOf(type, flags)),
    });
  return (
    <InstructionsScreen
      title={t(own.title)}
      screenName={screenName}
      pageIcon={AppAssets.images.icons.bigMvlAppointedCentres}
      header={t(own.header)}
      instructions={
        <>
          <InstructionBullet text={t('MVL-Tracker-Appointment-Centres-Instruction-Bullet-One')} />
          <InstructionBullet text={t(own.whatToBring)} />
        </>
      }
      onNext={{
        text: t('MVL-Tracker-Appointment-Centres-ButtonText'),
        accessibilityText: t('MVL-Tracker-Appointment-Centres-ButtonText', {lng: SupportedLanguages.EN}),
        appAnalyticsId: `${screenName}-BookAndManageAppointment`,
        onPress: book,
      }}
      onCancel={useShowMyCode(screenName)}
    />
  );
}
