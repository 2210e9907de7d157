/*
 * Shows the outcome of a booking: a title, a card for each session in the answer, and a link home.
 * It works from the answer alone and sends nothing. The link resets the navigation to the bottom
 * tabs instead of going through the closing of the sheet.
 */
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkMedButton} from '../../ui/buttons/buttons';
import {Header3} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import type {SessionRegistrationResult} from '../eventsService';
import {resultTitle} from './bookingRules';
import {RegisteredSessionCard} from './sessionCards';

interface ResultStepProps {
  /**
   * Its list of sessions may be missing; the title and the link then stand alone.
   */
  result: SessionRegistrationResult;
  screenName: string;
}

/** What became of each session. */
export function ResultStep({result, screenName}: ResultStepProps) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  // These are the same conditions under which resultTitle reaches its success text, so picture and
  // title agree. If all sessions are booked but the user has a penalty, the title speaks of the
  // penalty and the picture stays away.
  const isAllBooked = result.allSessionsBooked && !result.userHasPenalty && !result.userHasInvalidGaq;
  return (
    <View style={styles.step}>
      {isAllBooked ? <Image source={AppAssets.images.event.bookingSuccess} style={styles.picture} /> : null}
      <Header3 text={t(resultTitle(result))} weight={FontWeight.ExtraBold} textAlign="center" />
      {result.results?.map(session => (
        <RegisteredSessionCard key={session.id} session={session} screenName={screenName} />
      ))}
      <LinkMedButton
        text={t('Global-CTA-GoToHome')}
        appAnalyticsId="EventSessionDetail-SelectSessions-GoToHome"
        onPress={() => NavigationService.reset(Navigation.BottomTab)}
        layout={styles.link}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  step: {gap: defaultSpacing(SpacingType.Small), paddingBottom: defaultSpacing(SpacingType.Large)},
  picture: {alignSelf: 'center'},
  link: {marginTop: defaultSpacing(SpacingType.Medium)},
});
