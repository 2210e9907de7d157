/*
 * Asks for confirmation, cancels a booking and keeps the page in step with the back end. Success
 * leaves the page and tells the user, while a refusal fetches the detail again and explains. After
 * an internal error the outcome is unknown, so `isUnsure` is set and the next `session` to arrive
 * decides whether to announce the cancellation.
 */
import {useEffect, useEffectEvent, useRef} from 'react';
import {EventErrorCodes} from '../../api/errorCodes';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Alert} from '../../native/alert';
import {BannerNotification} from '../../ui/overlays/banners';
import type {ApiFetchState} from '../../ui/states/fetchState';
import {isPenaltyWindowOpen} from '../booking/bookingRules';
import {cancelSession} from '../bookingCalls';
import type {EventSessionDetailInfo} from '../eventsService';

interface CancelContext {
  eventId: string;
  sessionId: string;
  session: EventSessionDetailInfo | null;
  fetch: ApiFetchState;
  noteChange: () => void;
  leave: () => void;
}

/** Gives what the "Cancel my booking" link does. */
export function useCancelBooking({eventId, sessionId, session, fetch, noteChange, leave}: CancelContext) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  /** A cancellation got no answer: only a fresh detail tells whether the session is still booked. */
  const isUnsure = useRef(false);
  const tell = () => {
    noteChange();
    BannerNotification.info(t('EventDetails-Banner-BookingCancelled'));
  };
  const [cancel] = usePostApiEffect(cancelSession, {
    showsLoader: true,
    didReceiveDataHandler() {
      leave();
      tell();
    },
    didReceiveBusinessErrorHandler({code, message}) {
      // The page may show a booking that another phone has replaced.
      fetch.refresh();
      if (code !== EventErrorCodes.ATTENDANCE_ALREADY_CHECKIN)
        return BannerNotification.genericError(message);
      Alert.alert(
        t('EventDetails-Alert-UnableToCancel-Title'),
        t('EventDetails-Alert-UnableToCancel-AlreadyCheckedIn-Desc'),
        [{text: t('Global-CTA-GoBack')}],
        {cancelable: false},
      );
    },
    didReceiveInternalErrorHandler() {
      // Set before the retry, so that the detail it brings finds the mark.
      isUnsure.current = true;
      fetch.retry();
    },
  });
  // As an effect event it sees the latest `session` and `tell` without making the effect depend on
  // them, so the effect runs on mounting and when `session` changes.
  const settle = useEffectEvent(() => {
    if (!session || !isUnsure.current) return;
    // Cleared first, so one lost answer is settled once. No registration id means that the
    // cancellation went through; with one, the booking still stands and nothing is said.
    isUnsure.current = false;
    if (!session.eventSessionDetail.registrationId) tell();
  });
  useEffect(() => settle(), [session]);

  return () => {
    if (!session) return;
    const {eventSessionDetail: detail, dependentRegistrations = []} = session;
    // Judged when the alert opens. The penalty text wins over the one for children, so a late
    // family cancellation warns of the penalty.
    const isLate = isPenaltyWindowOpen(detail, Date.now());
    const withChildren = detail.programme.bookOnBehalf && dependentRegistrations.length > 0;
    Alert.alert(
      t(
        isLate
          ? 'EventDetails-Alert-CancelBooking-Title-With-Penalty'
          : 'EventDetails-Alert-CancelBooking-Title',
      ),
      t(
        isLate
          ? 'EventDetails-Alert-CancelBooking-Desc-With-Penalty'
          : withChildren
            ? 'EventDetails-Alert-CancelParentChildBooking-Desc'
            : 'EventDetails-Alert-CancelBooking-Desc',
      ),
      [
        {text: t('Global-CTA-No'), style: 'cancel'},
        {
          text: t('Global-CTA-YesCancel'),
          style: 'destructive',
          onPress: () => void cancel({eventId, sessionId, registrationId: detail.registrationId}),
        },
      ],
      {cancelable: false},
    );
  };
}
