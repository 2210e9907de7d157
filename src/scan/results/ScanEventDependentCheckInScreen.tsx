// The user has checked in; now the children who were booked with them.
import React, {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {convertToDateString} from '../../core/dates';
import {BFFErrorCodes} from '../../api/errorCodes';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {AppAssets} from '../../assets/AppAssets';
import {DependentBookingCard} from '../../events/booking/DependentBookingCard';
import {SCAN_QR_DATA_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkLargeButton, NormalPrimaryButton} from '../../ui/buttons/buttons';
import {BannerNotification} from '../../ui/overlays/banners';
import {ScreenContainer} from '../../ui/page/ScreenContainer';
import {RefreshableScrollView} from '../../ui/states/RefreshableLists';
import {Header1, ParaLarge, ParaMed} from '../../ui/text/text';
import {STATUS_BAR_HEIGHT} from '../../ui/theme/deviceMetrics';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import type {EventAttendanceScanResult} from '../scanApi';
import {checkInChildrenOnce} from '../checkInChildrenOnce';
import {goHome, leaveScan, ScanMessage} from './ScanMessage';

/** Booked for this session, and still known. */
export const registeredChildren = ({
  userDependents,
  dependentRegistrations = [],
}: Pick<EventAttendanceScanResult, 'userDependents' | 'dependentRegistrations'>) =>
  (userDependents?.dependents ?? []).filter(({dependentId}) =>
    dependentRegistrations.some(booked => booked.dependentId === dependentId),
  );

export function useDependentCheckInEffect(result: EventAttendanceScanResult) {
  const {sessionId, attendanceId, startTimestamp, endTimestamp, area = '', location = ''} = result;
  const [selectedDependents, setSelectedDependents] = useState<string[]>([]);
  const [isDependentCheckedIn, setIsDependentCheckedIn] = useState(false);
  const [send] = usePostApiEffect(checkInChildrenOnce, {
    showsLoader: true,
    didReceiveDataHandler: () => setIsDependentCheckedIn(true),
    didReceiveBusinessErrorHandler: ({code, message}) => {
      if (message) BannerNotification.info(message);
      if (code === BFFErrorCodes.DEPENDENT_ATTENDANCE_ALREADY_CHECKIN) setIsDependentCheckedIn(true);
      else if (!message) BannerNotification.genericError();
    },
  });
  const time = (at: string) => convertToDateString(at, 'HH:mm');
  return {
    registeredDependentsInfo: registeredChildren(result),
    eventDetailsInfo: `${time(startTimestamp)} - ${time(endTimestamp)} at ${area}, ${location}`,
    selectedDependents,
    select: (id: string, isSelected: boolean) =>
      setSelectedDependents(ids => [...ids.filter(other => other !== id), ...(isSelected ? [id] : [])]),
    checkinDependents: () => void send({sessionId, attendanceId, dependentIds: selectedDependents}),
    isDependentCheckedIn,
  };
}

export function ScanEventDependentCheckInScreen(result: EventAttendanceScanResult) {
  const {t} = useTranslation(SCAN_QR_DATA_MANAGEMENT);
  const checkIn = useDependentCheckInEffect(result);
  if (checkIn.isDependentCheckedIn) {
    return (
      <ScanMessage
        picture={AppAssets.images.event.strongBig}
        title="EventCheckIn-Success-Title"
        text={result.eventName}
        button={goHome}
        screenName="ScanEventDependentCheckInScreen"
      >
        <ParaMed weight={FontWeight.SemiBold} text={checkIn.eventDetailsInfo} textAlign="center" />
      </ScanMessage>
    );
  }
  return (
    <ScreenContainer>
      <RefreshableScrollView contentContainerStyle={styles.page}>
        <Header1 weight={FontWeight.ExtraBold} text={t('ScanEventDependentCheckIn-Text-CheckingIn')} />
        <ParaLarge
          weight={FontWeight.SemiBold}
          text={t('ScanEventDependentCheckIn-Text-SelectChildProfile')}
        />
        {checkIn.registeredDependentsInfo.map(dependent => (
          <DependentBookingCard
            key={dependent.dependentId}
            dependent={dependent}
            hasSelected={checkIn.selectedDependents.includes(dependent.dependentId)}
            stateChanged={checkIn.select}
            screenName="ScanEventDependentCheckIn-SectionList"
          />
        ))}
        <View>
          <ParaLarge weight={FontWeight.ExtraBold} text={result.eventName} />
          <ParaMed weight={FontWeight.SemiBold} text={checkIn.eventDetailsInfo} />
        </View>
        <NormalPrimaryButton
          text={t('Global-CTA-Next')}
          appAnalyticsId="ScanEvent-DependentCheckIn-Next"
          disabled={!checkIn.selectedDependents.length}
          onPress={checkIn.checkinDependents}
        />
        {/* The children may have stayed at home. */}
        <LinkLargeButton
          text={t('Global-CTA-GoToHome')}
          appAnalyticsId="ScanEvent-DependentCheckIn-GoToHome"
          onPress={() => leaveScan()}
        />
      </RefreshableScrollView>
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({
  page: {
    gap: defaultSpacing(SpacingType.Medium),
    padding: defaultSpacing(SpacingType.Medium),
    paddingTop: Math.max(
      defaultSpacing(SpacingType.Largest),
      STATUS_BAR_HEIGHT + defaultSpacing(SpacingType.Medium),
    ),
  },
});
