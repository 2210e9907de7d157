// What came of the code at an event's door.
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {BFFErrorCodes} from '../../api/errorCodes';
import {AppAssets} from '../../assets/AppAssets';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BalanceHeartIcon} from '../../ui/icons/marks';
import {ParaLarge} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import type {EventAttendanceScanResult} from '../scanApi';
import type {ScanErrorDetails} from '../scanErrors';
import {registeredChildren, ScanEventDependentCheckInScreen} from './ScanEventDependentCheckInScreen';
import {goHome, ScanMessage} from './ScanMessage';
import {ScanQrGenericErrorScreen} from './ScanQrGenericErrorScreen';

const {event, icons} = AppAssets.images;

export function ScanEventQrSuccessScreen(result: EventAttendanceScanResult) {
  const {isCheckin, isBookOnBehalf, eventName, zestCoins = 0} = result;
  if (isCheckin && isBookOnBehalf && registeredChildren(result).length)
    return <ScanEventDependentCheckInScreen {...result} />;
  return (
    <ScanMessage
      picture={isCheckin ? event.strongBig : event.successBigTick}
      title={isCheckin ? 'EventCheckIn-Success-Title' : 'EventCheckOut-Success-Title'}
      text={eventName}
      button={goHome}
      screenName="ScanEventQrSuccessScreen"
    >
      {zestCoins > 0 ? <EarnedZestcoins count={zestCoins} /> : null}
    </ScanMessage>
  );
}

function EarnedZestcoins({count}: {count: number}) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  return (
    <View style={styles.earned}>
      <ParaLarge weight={FontWeight.ExtraBold} text={count} />
      <BalanceHeartIcon width={20} />
      <ParaLarge weight={FontWeight.SemiBold} text={t('EventCheckIn-Success-Desc')} />
    </View>
  );
}

/** Only the answer to the first check-in opens the page on which they are ticked. */
export function ChildrenAtTheDoor() {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  return (
    <ParaLarge
      weight={FontWeight.SemiBold}
      text={t('EventCheckIn-Success-Children-Desc')}
      textAlign="center"
    />
  );
}

const attendanceErrors = {
  [BFFErrorCodes.CHECKIN_AND_CHECKOUT_CLOSED]: {
    picture: event.checkInClosed,
    title: 'EventCheckIn-Error-CheckInClosed-Title',
    text: 'EventCheckIn-Error-CheckInClosed-Desc',
  },
  [BFFErrorCodes.ATTENDANCE_ALREADY_CHECKOUT]: {
    picture: event.successBigTick,
    title: 'EventCheckOut-Success-AlreadyCheckedOut-Title',
    text: 'EventCheckOut-Success-AlreadyCheckedOut-Desc',
  },
  [BFFErrorCodes.ATTENDANCE_ALREADY_CHECKIN]: {
    picture: event.successBigTick,
    title: 'EventCheckIn-Success-AlreadyCheckedIn-Title',
    text: 'EventCheckIn-Success-AlreadyCheckedIn-Desc',
  },
  [BFFErrorCodes.SESSION_UNREGISTERED]: {
    picture: event.checkInClosed,
    title: 'EventCheckIn-Error-NotBooked-Title',
    text: 'EventCheckIn-Error-NotBooked-Desc',
  },
  [BFFErrorCodes.SESSION_TO_ATTEND_FULL]: {
    picture: icons.userError,
    title: 'EventCheckIn-Error-SessionFull-Title',
    text: 'EventCheckIn-Error-SessionFull-Desc',
  },
  [BFFErrorCodes.USER_GAQ_DECLARATION_STATUS_IS_UNFIT]: {
    picture: icons.userError,
    title: 'EventCheckIn-Error-UnableToLogin-Title',
    text: 'EventCheckIn-Error-UnableToLogin-Desc',
  },
};

export function ScanEventQrAttendanceErrorScreen(error: ScanErrorDetails) {
  const {navigate} = useScreenNavigation();
  const page = attendanceErrors[error.code as keyof typeof attendanceErrors];
  if (!page) return <ScanQrGenericErrorScreen {...error} />;

  const {eventId, sessionId, isBeforeSessionStart} = error.extras ?? {};
  // Whoever comes early can still book.
  const canBook =
    error.code === BFFErrorCodes.SESSION_UNREGISTERED &&
    isBeforeSessionStart === true &&
    eventId &&
    sessionId;
  const viewSession = {
    text: 'EventCheckIn-CTA-ViewThisSession',
    onPress: () =>
      navigate(Navigation.EventSessionDetail, {eventId: String(eventId), sessionId: String(sessionId)}),
  };
  return (
    <ScanMessage
      {...page}
      button={canBook ? viewSession : goHome}
      link={canBook ? goHome : undefined}
      screenName="ScanEventQrAttendanceErrorScreen"
    >
      {error.code === BFFErrorCodes.ATTENDANCE_ALREADY_CHECKIN ? <ChildrenAtTheDoor /> : null}
    </ScanMessage>
  );
}

const styles = StyleSheet.create({
  earned: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    alignItems: 'center',
    gap: 4,
  },
});
