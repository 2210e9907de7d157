/*
 * Puts the steps of a booking into a sheet above one button. The sheet holds no state: the booking
 * object says whether it is open, at which step and with what choice, and its operations change
 * that. The button's text and whether it can be pressed follow from the same values.
 */
import React from 'react';
import {pascalCase} from '../../core/text';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LargePrimaryButton} from '../../ui/buttons/buttons';
import {SheetAboveButton} from '../../ui/overlays/SheetAboveButton';
import {useCloseOnBackPressEffect} from '../../ui/page/backButtonEffects';
import type {EventSessionDetailInfo} from '../eventsService';
import {ChildrenStep} from './ChildrenStep';
import {ResultStep} from './ResultStep';
import {SessionsStep} from './SessionsStep';
import type {Booking} from './useBooking';

interface BookingSheetProps {
  session: EventSessionDetailInfo;
  /**
   * Passed on whole to the step's view, so the button and the content follow the same step.
   */
  booking: Booking;
}

/**
 * Starts the button's analytics id too, which ends in the button's text in Pascal case.
 */
const ID = 'EventSessionDetailScreen-SelectSessions';

/** The foot of a bookable session's page: its button, and the sheet that the button leads through. */
export function BookingSheet({session, booking}: BookingSheetProps) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const {isOpen, step, choice, wanted, isLoading} = booking;
  // The back button closes the sheet only while it is open.
  useCloseOnBackPressEffect(isOpen, booking.close);
  // Used only while the sheet is open; a closed one shows the text for starting a booking.
  const stepTexts = {
    children: t('Global-CTA-Next'),
    sessions: t('EventDetails-CTA-ConfirmBooking', {noOfSession: wanted.length}),
    result: t('EventDetails-CTA-GoToExploreEvents'),
  };
  // What holds the button back at each step: children must be verified and at least one chosen,
  // and at least one session wanted. A result never holds it back.
  const isIncomplete = {
    children: !choice.isVerified || !choice.children.length,
    sessions: !wanted.length,
    result: false,
  };
  const text = isOpen ? stepTexts[step] : t('Global-CTA-BookNow');
  return (
    <SheetAboveButton
      show={isOpen}
      content={<BookingStepView session={session} booking={booking} />}
      isLoading={isLoading}
      showCancelButton={!isLoading}
      onCancel={booking.close}
      onHideComplete={booking.onClosed}
      appAnalyticsId={ID}
    >
      <LargePrimaryButton
        testID="cta-button"
        text={text}
        disabled={isLoading || (isOpen && isIncomplete[step])}
        onPress={booking.goOn}
        appAnalyticsId={`${ID}-${pascalCase(text)}`}
      />
    </SheetAboveButton>
  );
}

/**
 * Picks the content for the current step. The sessions are what remains when no other step
 * applies, also for a result step that has no result yet.
 */
function BookingStepView({session, booking}: BookingSheetProps) {
  const {eventSessionDetail: detail, userDependents, upcomingSessions = []} = session;
  const {step, choice, choose, offered, wanted, result} = booking;
  const screenName = 'EventSessionDetail';
  // At the sessions step a result isn't shown here but handed on as that step's failure.
  if (step === 'result' && result) return <ResultStep result={result} screenName={screenName} />;
  if (step === 'children') {
    // Conflicts are listed for each upcoming session, so the opened one is looked up by its id. If
    // it isn't among them, no child counts as busy.
    const opened = upcomingSessions.find(({id}) => id === detail.id);
    return (
      <ChildrenStep
        userDependents={userDependents}
        limits={{
          most: detail.programme.maxDependents ?? 0,
          ageLimit: detail.programme.ageLimit ?? 0,
          busy: opened?.dependentsWithConflict ?? [],
        }}
        chosen={choice.children}
        isVerified={choice.isVerified}
        onChange={choose}
        screenName={screenName}
      />
    );
  }
  return (
    <SessionsStep
      offered={offered}
      wanted={wanted}
      openedId={detail.id}
      onChange={sessions => choose({sessions})}
      failure={result}
      screenName={screenName}
    />
  );
}
