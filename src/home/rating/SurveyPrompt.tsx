/*
 * Invites the user to a session's own survey, with the event and its start time in the title. It
 * keeps no state and opens nothing itself: the button calls giveFeedback, and RatingSheet then
 * slides away, reports the visit and goes to the survey's screen.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {MediumPrimaryButton} from '../../ui/buttons/buttons';
import {Header3, ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import type {SessionToRate} from '../dashboardData';

interface SurveyPromptProps {
  session: SessionToRate;
  giveFeedback: () => void;
}

/** For a session that has a survey of its own. */
export function SurveyPrompt({session, giveFeedback}: SurveyPromptProps) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  // Renamed because the translated title takes its values by name and is given sessionTime, not
  // startTime.
  const {eventName, startTime: sessionTime} = session;
  return (
    <View style={styles.prompt}>
      <Header3
        text={t('Home-Modal-SessionFeedback-Title', {eventName, sessionTime})}
        weight={FontWeight.ExtraBold}
        textAlign="center"
        layout={styles.title}
      />
      <ParaMed text={t('Home-Modal-SessionFeedback-Desc')} weight={FontWeight.SemiBold} textAlign="center" />
      <MediumPrimaryButton
        text={t('Global-CTA-GiveFeedback')}
        onPress={giveFeedback}
        appAnalyticsId="HomeScreen-FeedbackContainer-GiveFeedback"
      />
    </View>
  );
}

/**
 * The title's margin is on both sides, though the close button is only on the right, so that the
 * centred text stays in the middle.
 */
const styles = StyleSheet.create({
  prompt: {alignItems: 'center', gap: defaultSpacing(SpacingType.Medium)},
  // Leaves the corner to the close button.
  title: {marginHorizontal: defaultSpacing(SpacingType.Large)},
});
