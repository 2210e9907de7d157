/*
 * Shows the current health status as a card above the form for a new declaration, and opens a
 * sheet when booked sessions need another look. useHealthDeclarationEffect holds the state and the
 * actions, which the page passes down to the card and the form. The count of bookings in that
 * state is what triggers the sheet.
 */
import React, {useEffect, useEffectEvent, useRef} from 'react';
import {StyleSheet, type ScrollView} from 'react-native';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {InfoIcon, WarningIcon} from '../../ui/icons/marks';
import {BottomModalBox} from '../../ui/overlays/BottomModalBox';
import {Page} from '../../ui/page/Page';
import {RefreshableScrollView} from '../../ui/states/RefreshableLists';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {EventEllipse, ValidityEllipse} from '../ValidityEllipse';
import {HealthDeclarationSection} from './HealthDeclarationSection';
import {HealthStatusUpdatedSection} from './HealthStatusUpdatedSection';
import type {HealthStatusCard} from './healthStatusCard';
import {useHealthDeclarationEffect} from './useHealthDeclarationEffect';

/** How long the user's health declaration holds, and the way to declare again. */
export function HealthDeclarationScreen({navigation, route}: ScreenProps<'HealthDeclaration'>) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const scroll = useRef<ScrollView>(null);
  const reviewsBookings = useFeatureFlag(
    featureToggleNames.tavrUserToReviewBookingAfterGAQStatusUpdateToggle,
  );
  const [state, actions] = useHealthDeclarationEffect(true, reviewsBookings);
  const {card, fetch, numberOfBookedSessionsToBeReviewed: toReview} = state;

  // An effect event, so that the sheet is built with the latest navigation while the effect below
  // depends on the count alone. A new navigation object therefore does not open the sheet again.
  const showReview = useEffectEvent(() =>
    BottomModalBox.setupModal({
      showModal: true,
      appAnalyticsId: 'HealthDeclaration-ReviewBookedSessionAsPerGAQStatusPopup',
      contentHeight: -1,
      closeOnBackPress: true,
      // Cancelling leads to the profile; the button inside the sheet is what leads to the
      // bookings.
      onCancel() {
        BottomModalBox.hideModal();
        navigation.navigate(Navigation.Profile);
      },
      children: <HealthStatusUpdatedSection numberOfSessionsToReview={toReview} navigation={navigation} />,
    }),
  );
  // Runs at first and whenever the count changes: 0 opens nothing, going from 0 to 2 opens the
  // sheet once, and later renders with 2 leave it alone.
  useEffect(() => {
    if (toReview > 0) showReview();
  }, [toReview]);

  // The form is locked once today's declaration is made, and also while an active session has
  // attendance. The section does not scroll by itself here, so the page scrolls to the warning
  // through its own ref.
  return (
    <Page
      title={t('HealthDeclaration-AppHeader')}
      screenName="HealthDeclarationScreen"
      route={route}
      hasOwnScrolling
    >
      <RefreshableScrollView ref={scroll} apiEffect={fetch} contentContainerStyle={styles.content}>
        {card ? <StatusCard card={card} /> : null}
        <HealthDeclarationSection
          healthDeclaration={state.healthDeclaration}
          setHealthDeclaration={actions.setHealthDeclaration}
          confirmBtnHandler={actions.declareHealthStatus}
          showConfirmButton
          disabled={state.hasDeclaredToday || !!state.activeSession?.hasActiveSessionAttendance}
          navigation={navigation}
          onWarningShown={() => scroll.current?.scrollToEnd()}
        />
      </RefreshableScrollView>
    </Page>
  );
}

/**
 * The card carries translation keys for its title, description and event text, which are
 * translated here; validity and validityText are passed on as they are.
 */
function StatusCard({card}: {card: HealthStatusCard}) {
  const {t} = useTranslation(USER_MANAGEMENT);
  // An event takes the label's place only when both its text and its status are set; with either
  // one missing, the validity is shown.
  const {title, description, isWarning, status, eventText, eventStatus, validity, validityText} = card;
  return (
    <NudgeCard
      behaviour={{status}}
      icon={isWarning ? <WarningIcon /> : <InfoIcon />}
      title={t(title)}
      description={t(description)}
      label={
        eventText && eventStatus ? (
          <EventEllipse eventText={t(eventText)} eventStatus={eventStatus} />
        ) : (
          <ValidityEllipse validity={validity} validityText={validityText} />
        )
      }
      appAnalyticsId="HealthDeclarationScreen-HealthStatusInfoCard"
    />
  );
}

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({content: {padding: medium, gap: medium}});
