/*
 * Names the children registered along with a booking and offers a link to change them. It joins
 * two lists of the session by dependent id: the registrations say who comes along, and the user's
 * dependents supply the names.
 */
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkDefaultButton} from '../../ui/buttons/buttons';
import {HeaderSection} from '../../ui/page/detailBlocks';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';
import type {EventSessionDetailInfo} from '../eventsService';

interface ParticipantsSectionProps {
  session: EventSessionDetailInfo;
  manage: () => void;
}

/** The children who come along on a booking. */
export function ParticipantsSection({session, manage}: ParticipantsSectionProps) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  // With no registrations the list is empty, and the section still appears with its link, so that
  // children can be managed.
  const {eventSessionDetail, userDependents, dependentRegistrations = []} = session;
  const {status, programme} = eventSessionDetail;
  // Both must hold: the programme lets people book for others, and the status is that of a
  // standing booking.
  if (!programme.bookOnBehalf || (status !== 'booked' && status !== 'can_join')) return null;
  // Returning [] from flatMap drops a registration whose child is not found. With registrations
  // for 1 and 9 and only child 1 known, a single name is left and no stray comma.
  const names = dependentRegistrations.flatMap(
    ({dependentId}) =>
      userDependents?.dependents.find(child => child.dependentId === dependentId)?.name ?? [],
  );
  return (
    <View style={styles.section}>
      <HeaderSection
        title={t('EventDetails-Label-ParticipatingWith')}
        icon={<Image source={AppAssets.images.icons.participantIcon} style={styles.icon} />}
        text={names.join(', ')}
      />
      <LinkDefaultButton
        text={t('EventDetails-Link-ManageParticipants')}
        onPress={manage}
        appAnalyticsId="Events-SessionsDetails-ManageParticipants"
        layout={styles.link}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: {marginBottom: defaultSpacing(SpacingType.Medium)},
  icon: {width: 16, height: 16},
  link: {alignSelf: 'flex-start', marginTop: -defaultSpacing(SpacingType.Small)},
});
