/*
 * Draws the booked sessions on home or, failing that, a loader, an error card or an invitation to
 * explore events. It fetches nothing itself: the schedule, the loading state and the retry come
 * from the caller. The checks run from loading through error to empty, and the list is drawn only
 * when none of them applies.
 */
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import type {EventSessionSummary} from '../../api/myScheduleApi';
import {AppAssets} from '../../assets/AppAssets';
import {DashboardSessionItem} from '../../events/schedule/DashboardSessionItem';
import {DASHBOARD_MANAGEMENT, EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {MediumDefaultButton} from '../../ui/buttons/buttons';
import {EmptyView, EmptyViewType} from '../../ui/states/EmptyView';
import {InlineLoader} from '../../ui/states/InlineLoader';
import {ColorName, defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {DashboardDataStatus, type DashboardSection} from '../dashboardData';

interface BookedSessionsProps {
  schedule?: DashboardSection<EventSessionSummary[]>;
  /**
   * Goes unchanged to each session item; nothing is decided by it here.
   */
  userGAQStatus?: string;
  isLoading: boolean;
  retry: () => void;
  screenName: string;
}

export function BookedSessions({schedule, userGAQStatus, isLoading, retry, screenName}: BookedSessionsProps) {
  const {t} = useTranslation([DASHBOARD_MANAGEMENT, EVENT_MANAGEMENT]);
  const navigation = useScreenNavigation();
  // A schedule that is absent or has no data counts as an empty list, so without an error status
  // it ends in the empty view.
  const sessions = schedule?.data ?? [];

  // Loading goes before everything else, so even sessions already at hand give way to the loader.
  if (isLoading) return <InlineLoader />;
  // This has to come before the check of the length. A failed section without data has a length of
  // 0 too, and the user would be told that nothing is booked. An error also wins over data that
  // came with it.
  if (schedule?.status === DashboardDataStatus.ERROR) {
    return (
      <EmptyView
        type={EmptyViewType.CARD}
        title={t('MySchedule-Empty-Title')}
        actionText={t('Global-CTA-TryAgain')}
        action={retry}
        screenName={`${screenName}-ErrorView`}
      />
    );
  }
  if (!sessions.length) {
    return (
      <EmptyView
        type={EmptyViewType.SECTION}
        icon={<Image source={AppAssets.images.challenges.emptySchedule} style={styles.picture} />}
        title={t('Home-Events-Tab-NoBooking-Title')}
        actionText={t('Home-Events-Tab-NoBooking-Subtitle')}
        action={() => navigation.navigate(Navigation.ExploreEvents)}
        screenName={`${screenName}-EmptyView`}
      />
    );
  }
  // The sessions keep the order in which they came, with positions counted from 0. The button
  // below them leads to the full schedule and is there even for a single session.
  return (
    <View>
      {sessions.map((session, index) => (
        <View key={session.id} style={styles.session}>
          <DashboardSessionItem
            session={session}
            sessionIndex={index}
            userGAQStatus={userGAQStatus}
            screenName={screenName}
          />
        </View>
      ))}
      <MediumDefaultButton
        text={t('Global-CTA-ViewAllBookedEvents')}
        onPress={() => navigation.navigate(Navigation.MySchedule)}
        appAnalyticsId="HomeScreen-MyEventsSection-ViewAllBookedEvents-MySchedule"
        layout={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  picture: {width: 120, height: 120},
  session: {borderBottomWidth: 1, borderBottomColor: ColorName.Linen},
  button: {marginTop: defaultSpacing(SpacingType.Medium)},
});
