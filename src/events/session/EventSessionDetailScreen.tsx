/*
 * Shows one session of an event and lets the user book, cancel or join it and manage who comes
 * along. A thin outer screen keys the page by event and session, and the page loads the session
 * and hands it to the details, the action bar, the sheets and the hooks that book and cancel.
 * Those hooks also get the fetch and noteChange, so that they can load the session again and pass
 * a change on. Until a session has arrived, the sheets, details and bar are left out.
 */
import React, {useEffect, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {useAppStateSetters} from '../../core/appState';
import {refreshDashboard} from '../../core/refreshFlags';
import {Navigation, type RouteName} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {useNewDayEffect} from '../../core/useNewDayEffect';
import {scrollByKey} from '../../native/keyPress';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {RefreshableScrollView} from '../../ui/states/RefreshableLists';
import {ColorType, defaultColor} from '../../ui/theme/theme';
import {BookingSheet} from '../booking/BookingSheet';
import {canBook, isVirtualPhysicalEvent} from '../booking/bookingRules';
import {EmergencyContactUpdateModal} from '../booking/EmergencyContactUpdateModal';
import {ManageSheet} from '../booking/ManageSheet';
import {useBooking} from '../booking/useBooking';
import {refreshCalendar} from '../calendarSync';
import {eventsApi} from '../eventsService';
import {EventSessionDetailWidget} from './EventSessionDetailWidget';
import {SessionActionBar} from './SessionActionBar';
import {useCancelBooking} from './useCancelBooking';
import {useVirtualSessionJoinEffect} from './useVirtualSessionJoinEffect';

export interface EventSessionDetailParams {
  eventId: string;
  sessionId: string;
  /** Where to go from here, in place of back. */
  backTo?: RouteName;
  /** Told when the user leaves after booking or cancelling. */
  onBack?: () => void;
  /** Where a booking comes from. */
  source?: string;
  eventName?: string;
  programmeName?: string;
}

/**
 * Merges this screen's params into the shared RouteParams, so that
 * ScreenProps<'EventSessionDetail'> can be typed with them.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    EventSessionDetail: EventSessionDetailParams;
  }
}

type DetailProps = ScreenProps<'EventSessionDetail'>;

/** An open page can be handed another session: nothing chosen for the one before may stay. */
export const EventSessionDetailScreen = (props: DetailProps) => (
  <SessionDetailPage key={`${props.route.params?.eventId} ${props.route.params?.sessionId}`} {...props} />
);

const SCREEN_NAME = 'EventSessionDetailScreen';

function SessionDetailPage({navigation, route}: DetailProps) {
  const {eventId = '', sessionId = '', source, backTo, onBack} = route.params ?? {};
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const appState = useAppStateSetters();
  const [session, fetch] = useGetApiEffect(eventsApi.fetchEventSessionDetailInfo, {sessionId, eventId});
  const [isManaging, setIsManaging] = useState(false);
  const {refresh} = fetch;
  // Loads again on a new day and on coming back to the page. Without the latter, a clashing
  // session cancelled on a page further up would still block the booking here.
  useNewDayEffect(refresh, {alsoOnReturn: true});

  // A push about this very session finds its page open, and has news of it.
  const openedWith = useRef(route.params);
  // Compares the params by identity, so the same ids in a new object also load again. On the first
  // run the ref holds the very same object, which avoids a second request beside the one
  // useGetApiEffect makes. A run caused only by a changed refresh does nothing either.
  useEffect(() => {
    if (openedWith.current !== route.params) refresh();
    openedWith.current = route.params;
  }, [route.params, refresh]);

  // Shared by booking, cancelling and managing participants, since each can change what calendar
  // and dashboard show. The calendar is not waited for, so a slow one holds nothing up.
  const noteChange = () => {
    void refreshCalendar();
    refreshDashboard(appState);
  };
  const goBack = () => (backTo ? navigation.navigate(backTo) : navigation.goBack());
  // Tells the opener first and moves second. The page's own back button uses goBack alone, so
  // onBack is not called when the user just looks and leaves.
  const leave = () => {
    onBack?.();
    goBack();
  };
  const booking = useBooking({eventId, sessionId, source, session, fetch, noteChange, leave});
  const join = useVirtualSessionJoinEffect();
  const cancelBooking = useCancelBooking({
    eventId,
    sessionId,
    session,
    fetch,
    noteChange,
    leave() {
      // After a cancellation the page goes back one step even when backTo is set, whereas leave
      // above follows backTo.
      onBack?.();
      navigation.goBack();
    },
  });

  // An open booking keeps the sheet in place even when canBook turns false. This happens right
  // after a success: the reloaded session counts as booked, and without isOpen the sheet would
  // vanish together with its message.
  const isBookable = !!session && (canBook(session) || booking.isOpen);
  return (
    <Page
      title={t('EventDetails-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      request={fetch}
      hasOwnScrolling
      hideShadow
      backgroundColor={barColor}
      onBack={goBack}
      bottom={
        session ? (
          <>
            {isBookable ? <BookingSheet session={session} booking={booking} /> : null}
            <ManageSheet
              eventId={eventId}
              session={session}
              show={isManaging}
              close={() => setIsManaging(false)}
              reload={refresh}
              noteChange={noteChange}
            />
            <EmergencyContactUpdateModal
              showModal={booking.isReminderShown}
              setShowModal={booking.setIsReminderShown}
              isVirtualPhysicalEvent={isVirtualPhysicalEvent(session.eventSessionDetail)}
              screenName={SCREEN_NAME}
            />
          </>
        ) : null
      }
    >
      <View style={styles.page}>
        <View style={styles.band} />
        <RefreshableScrollView
          apiEffect={fetch}
          layout={styles.scroll}
          {...scrollByKey(t('EventDetails-AppHeader'))}
        >
          {session ? (
            <EventSessionDetailWidget
              session={session}
              actions={{
                cancelBooking,
                viewSchedule: () => navigation.navigate(Navigation.MySchedule),
                addChild: () => navigation.navigate(Navigation.DependentsList),
              }}
              manageParticipants={() => setIsManaging(true)}
            />
          ) : null}
        </RefreshableScrollView>
        {session ? (
          <SessionActionBar
            detail={session.eventSessionDetail}
            book={canBook(session) ? booking.start : undefined}
            join={() => {
              // Joining needs a registration; without an id the press does nothing.
              const {registrationId} = session.eventSessionDetail;
              if (registrationId) void join(registrationId);
            }}
          />
        ) : null}
      </View>
    </Page>
  );
}

/**
 * Used for the page's background and for the band, so the colour runs on behind the action bar,
 * which floats over the top of the page.
 */
const barColor = defaultColor(ColorType.Secondary, 0);

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: defaultColor(ColorType.Base, 5)},
  band: {height: 43, backgroundColor: barColor},
  scroll: {flex: 1},
});
