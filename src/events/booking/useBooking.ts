// The way from "Book now" to the booked sessions. The choice lives here, above the sheet, so that it
// survives everything that draws the page anew.
import {useEffect, useEffectEvent, useState} from 'react';
import {AnalyticsEvents, logAnalyticsEvent} from '../../core/analytics';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {sha256Hex} from '../../core/signing';
import {useNewest} from '../../core/useNewest';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Alert} from '../../native/alert';
import {BannerNotification} from '../../ui/overlays/banners';
import {FullScreenHolder} from '../../ui/overlays/FullScreenHolder';
import type {ApiFetchState} from '../../ui/states/fetchState';
import {bookSessions} from '../bookingCalls';
import type {EventSessionDetailInfo, SessionRegistrationResult} from '../eventsService';
import {mustChooseAgain, nextPrecheck, offeredSessions, sessionsToBook} from './bookingRules';

/**
 * In the order they are passed through. The children's step is skipped when the programme has no
 * booking on behalf.
 */
export type BookingStep = 'children' | 'sessions' | 'result';

export interface BookingChoice {
  /** Ids. */
  children: string[];
  /** Ids of the ticked sessions, beside the one on the screen. */
  sessions: string[];
  /** All who come are physically ready. */
  isVerified: boolean;
}
/**
 * Shared as the starting value and for every reset, so it must not be mutated; choose builds a new
 * object instead.
 */
const NO_CHOICE: BookingChoice = {children: [], sessions: [], isVerified: false};

interface BookingContext {
  eventId: string;
  sessionId: string;
  source?: string;
  /** Null while it is loading. */
  session: EventSessionDetailInfo | null;
  fetch: ApiFetchState;
  /** After a booking, a change or a cancellation. */
  noteChange: () => void;
  /** The user has booked, and is done with the page. */
  leave: () => void;
}

export type Booking = ReturnType<typeof useBooking>;

/**
 * A press on the button goes through start, which runs the next check or opens the sheet. From
 * there goOn moves through the steps, and book sends the request. Its answer leads to the result,
 * back to the choice of sessions, or, when it is lost, to a fresh load of the detail that settle
 * then judges.
 */
export function useBooking({
  eventId,
  sessionId,
  source = 'tavr',
  session,
  fetch,
  noteChange,
  leave,
}: BookingContext) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const navigation = useScreenNavigation();
  const emergencyContactModalV2 = useFeatureFlag(featureToggleNames.emergencyContactModalV2Toggle);
  const vpeEcReminder = useFeatureFlag(featureToggleNames.vpeEcReminderToggle);
  const [isOpen, setIsOpen] = useState(false);
  const [step, setStep] = useState<BookingStep>('sessions');
  const [choice, setChoice] = useState(NO_CHOICE);
  const [result, setResult] = useState<SessionRegistrationResult | null>(null);
  const [isLeaving, setIsLeaving] = useState(false);
  const [isReminderShown, setIsReminderShown] = useState(false);
  /** The answer to a booking got lost: only a fresh detail tells what became of it. */
  const [isUnsure, setIsUnsure] = useState(false);

  // Worked out on every render, not stored. If a chosen child clashes with a ticked session, it
  // drops out of wanted but stays in choice.sessions, and so returns when that child is unticked.
  const offered = session ? offeredSessions(session, choice.children) : [];
  const wanted = sessionsToBook(offered, sessionId, choice.sessions);

  // Doesn't send the booking again, since the first one may have gone through. It marks the
  // outcome as open and loads the detail.
  const lookAgain = () => {
    setResult(null);
    setIsUnsure(true);
    fetch.retry();
  };
  const [send, {isLoading}] = usePostApiEffect(bookSessions, {
    didReceiveDataHandler(answer) {
      // An empty answer says as little as an error and is treated alike.
      if (!answer) return lookAgain();
      setResult(answer);
      // When another choice may help, the step stays at the sessions, and the result just set is
      // there to explain the failure.
      if (!mustChooseAgain(answer)) setStep('result');
      noteChange();
      logAnalyticsEvent({name: AnalyticsEvents.EventRegistered, params: {eventId: sha256Hex(eventId)}});
    },
    didReceiveErrorHandler: lookAgain,
  });

  // As an effect event it sees the current isUnsure without the effect having to depend on it.
  const settle = useEffectEvent(() => {
    // A null session means that loading is still going on, so the question stays open.
    if (!session || !isUnsure) return;
    // Cleared before the verdict, so that later reloads don't announce the booking again.
    setIsUnsure(false);
    // Not registered: the sheet and the choice stay as they are for another try.
    if (!session.eventSessionDetail.registrationId) return;
    setIsOpen(false);
    setChoice(NO_CHOICE);
    noteChange();
    BannerNotification.success(t('EventDetails-Modal-SelectSessions-Title-BookingSuccess'));
  });
  // Runs on a new session and not when isUnsure is set. Otherwise the old detail, still in place
  // at that moment, would be taken for the answer.
  useEffect(() => settle(), [session]);

  function open(): void {
    if (!session) return;
    setStep(session.eventSessionDetail.programme.bookOnBehalf ? 'children' : 'sessions');
    setIsOpen(true);
    // Shown along with the sheet, not instead of it; here the reminder doesn't hold up the
    // booking.
    if (!emergencyContactModalV2 && session.userStatus?.emergencyInfoExpired) setIsReminderShown(true);
  }

  // Stops at the first check that applies. After the contact reminder nothing goes on by itself,
  // and the next press starts again from the top.
  function start(hasDeclared = false): void {
    if (!session) return;
    const toggles = {emergencyContactModalV2, vpeEcReminder};
    switch (nextPrecheck(session, toggles, {now: Date.now(), hasDeclared})) {
      case 'emergencyContact':
        return setIsReminderShown(true);
      case 'healthDeclaration':
        return navigation.navigate(Navigation.HealthDeclaration, {
          activeSession: session.activeSession,
          updateCallback: status => {
            // Goes through the ref, because the page may have been drawn anew while the
            // declaration was open. Passing true skips the declaration, though the other checks
            // still run: a late booking gets the penalty alert next.
            if (status !== 'unfit') newestStart.current(true);
          },
        });
      case 'penalty':
        return Alert.alert(
          t('EventDetails-Alert-CancellationLeadTimeExpiry-Title'),
          t('EventDetails-Alert-CancellationLeadTimeExpiry-Desc'),
          [
            {text: t('Global-CTA-Cancel'), style: 'cancel'},
            {
              text: t('EventDetails-Alert-CancellationLeadTimeExpiry-CTA-Proceed'),
              style: 'destructive',
              onPress: open,
            },
          ],
          {cancelable: false},
        );
      default:
        open();
    }
  }
  const newestStart = useNewest(start);

  // Needs a loaded session. It sends wanted instead of the raw ticks, so the opened session comes
  // first and those that clash with a child are left out.
  function book(): void {
    const {agency} = session!.eventSessionDetail.programme;
    const booking = {eventId, sessionIds: wanted, dependentIds: choice.children, source, agency};
    void FullScreenHolder.whileRunning(() => send(booking));
  }

  return {
    isOpen,
    step,
    choice,
    // Merges into the latest state, so two changes in quick succession both count.
    choose: (change: Partial<BookingChoice>) => setChoice(before => ({...before, ...change})),
    offered,
    wanted,
    result,
    isLoading,
    isReminderShown,
    setIsReminderShown,
    // Wrapped so that a press event handed over by a button can't land in hasDeclared and skip the
    // declaration.
    start: () => start(),
    /** What the button does at the present step. */
    goOn(): void {
      if (!isOpen) start();
      else if (step === 'children') setStep('sessions');
      else if (step === 'sessions') book();
      else {
        // Just noted here; onClosed acts on it when the sheet is gone. A user with a penalty stays
        // on the page.
        setIsLeaving(!result?.userHasPenalty);
        setIsOpen(false);
      }
    },
    close: () => setIsOpen(false),
    /** Once the sheet is out of sight. */
    onClosed(): void {
      // Leaving skips the cleanup below, as the page is done with. Any other closing, also by
      // hand, forgets choice and result and refreshes the detail. The step needs no reset, since
      // open sets it.
      if (isLeaving) return leave();
      setChoice(NO_CHOICE);
      setResult(null);
      fetch.refresh();
    },
  };
}
