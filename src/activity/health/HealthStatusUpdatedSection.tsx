/*
 * Fills a bottom sheet with the number of booked sessions to look at and a button that closes the
 * sheet and opens the schedule.
 */
import React from 'react';
import {Navigation} from '../../core/routeNames';
import type {ScreenNavigation} from '../../core/screenProps';
import {SupportedLanguages} from '../../i18n/i18n';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BottomModalBox} from '../../ui/overlays/BottomModalBox';
import {SheetMessage} from '../../ui/overlays/SheetMessage';
import {ParaMed} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';

interface HealthStatusUpdatedSectionProps {
  /**
   * Goes into the translated subtitle under the name numberOfSessions, which the placeholder there
   * has to match; 2 gives "You have 2 session(s) to cancel" in English.
   */
  numberOfSessionsToReview: number;
  navigation: Pick<ScreenNavigation, 'navigate'>;
}

/** Sends somebody who is unfit now to the bookings that no longer suit them. */
export function HealthStatusUpdatedSection({
  numberOfSessionsToReview: numberOfSessions,
  navigation,
}: HealthStatusUpdatedSectionProps) {
  const {t} = useTranslation(USER_MANAGEMENT);
  // Used twice: for the visible label in the user's language and for the accessibility text in
  // English.
  const review = 'HealthDeclaration-Modal-Health-Status-Updated-CTA-Review-Session';
  return (
    <SheetMessage
      title={t('HealthDeclaration-Modal-Health-Status-Updated-Title')}
      text={t('HealthDeclaration-Modal-Health-Status-Updated-Desc')}
      screenName="HealthDeclaration"
      buttons={[
        {
          text: t(review),
          accessibilityText: t(review, {lng: SupportedLanguages.EN}),
          appAnalyticsId: 'GAQ-HealthDeclaration-Success',
          // The sheet is set up through BottomModalBox, apart from the screen, so it is closed
          // explicitly and not left to the navigation.
          onPress() {
            BottomModalBox.hideModal();
            navigation.navigate(Navigation.MySchedule);
          },
        },
      ]}
    >
      <ParaMed
        weight={FontWeight.ExtraBold}
        text={t('HealthDeclaration-Modal-Health-Status-Updated-Subtitle', {numberOfSessions})}
        textAlign="center"
      />
    </SheetMessage>
  );
}
