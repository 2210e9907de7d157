/*
 * Shows the sessions on offer and lets the user tick more of them beside the opened one. The
 * offered list is split in two: fixed sessions are drawn as cards that can't be unticked, the rest
 * as cards that can. Ticks go out through onChange, and the parent hands back a new wanted list.
 * After a try that booked nothing, the reasons stand below the cards.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Header3, ParaMed, ParaSmall} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import type {SessionRegistrationResult, UpcomingSession} from '../eventsService';
import {failureReasons, toggled} from './bookingRules';
import {BookingSessionCard, DefaultBookingSessionCard} from './sessionCards';

interface SessionsStepProps {
  /**
   * Already filtered by status and by the chosen children; nothing is left out here.
   */
  offered: UpcomingSession[];
  /** Ids of what will be booked. */
  wanted: string[];
  /**
   * May be absent from the offered list, for instance when that session is full.
   */
  openedId: string;
  /**
   * Gets the full next list, built from wanted and so possibly with the opened id in it.
   * sessionsToBook takes that id out of the ticks before it puts it first, so it isn't booked
   * twice.
   */
  onChange: (ids: string[]) => void;
  /** Of a try that booked nothing. */
  failure?: SessionRegistrationResult | null;
  screenName: string;
}

/** The sessions of the event that can be booked together. */
export function SessionsStep({offered, wanted, openedId, onChange, failure, screenName}: SessionsStepProps) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  // Has to match sessionsToBook, which books a lone session without a tick. If c is the one
  // offered while a is open, c is drawn as selected. If a is not offered but b and c are, neither
  // is fixed and both can be ticked.
  const isFixed = ({id}: UpcomingSession) => offered.length === 1 || id === openedId;
  const more = offered.filter(session => !isFixed(session));
  return (
    <View style={styles.step}>
      <Header3 text={t('EventDetails-Modal-SelectSessions-Title-Default')} weight={FontWeight.ExtraBold} />
      {offered.length ? null : (
        <ParaMed text={t('Events-Empty-NoUpcomingSessions-Title')} weight={FontWeight.SemiBold} />
      )}
      {offered.filter(isFixed).map(session => (
        <DefaultBookingSessionCard
          key={session.id}
          upcomingSession={session}
          screenName={`${screenName}-DefaultSession`}
        />
      ))}
      {more.length ? (
        <ParaSmall
          text={t('EventDetails-Modal-SelectSessions-Label-MoreSessions')}
          weight={FontWeight.SemiBold}
          color={ColorName.LinenDark}
          layout={styles.more}
        />
      ) : null}
      {more.map(session => (
        <BookingSessionCard
          key={session.id}
          upcomingSession={session}
          hasSelected={wanted.includes(session.id)}
          stateChanged={(id, isOn) => onChange(toggled(wanted, id, isOn))}
          screenName={`${screenName}-SessionList-SessionBooking-Card`}
        />
      ))}
      {failure ? <FailureNote result={failure} /> : null}
    </View>
  );
}

/** Why nothing was booked: the sessions' own reasons, else the limit. */
function FailureNote({result}: {result: SessionRegistrationResult}) {
  // A reason shared by several sessions appears once, because failureReasons removes duplicates.
  // With no reasons at all the joined text is empty, and the message about the limit takes its
  // place.
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const {maxUserBookingsAllowed, availableUserBookings: count} = result;
  const reasons = failureReasons(result);
  return (
    <ParaSmall
      text={
        reasons.join('\n') ||
        t('EventDetails-Modal-SelectSessions-Error-MaxAllowed', {maxUserBookingsAllowed, count})
      }
      weight={FontWeight.SemiBold}
      color={ColorName.HotCinnamon}
      textAlign="center"
    />
  );
}

const styles = StyleSheet.create({
  step: {gap: defaultSpacing(SpacingType.Small), paddingBottom: defaultSpacing(SpacingType.Large)},
  more: {marginTop: defaultSpacing(SpacingType.Small)},
});
