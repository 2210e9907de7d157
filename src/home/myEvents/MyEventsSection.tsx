/*
 * Puts a heading over a card with two tabs and draws the view of the chosen one. The schedule with
 * its loading state and retry passes through to `BookedSessions`, while `RecommendedGenres` gets
 * just a screen name and finds its own data. The chosen tab is the only state kept here.
 */
import React, {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {joinWithDelimiter} from '../../core/text';
import type {EventSessionSummary} from '../../api/myScheduleApi';
import {DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {CardTab} from '../../ui/tabs/CardTab';
import {defaultSpacing, Radius, SpacingType} from '../../ui/theme/theme';
import type {DashboardSection} from '../dashboardData';
import {SectionHeading} from '../sections/SectionHeading';
import {BookedSessions} from './BookedSessions';
import {RecommendedGenres} from './RecommendedGenres';

/**
 * `isLoading` and `retry` concern the booked sessions alone; the recommended tab has its own
 * loader and retry.
 */
interface MyEventsSectionProps {
  schedule?: DashboardSection<EventSessionSummary[]>;
  userGAQStatus?: string;
  isLoading: boolean;
  retry: () => void;
  screenName: string;
}

/** What the user has booked, and what else would suit them. */
export function MyEventsSection({
  schedule,
  userGAQStatus,
  isLoading,
  retry,
  screenName,
}: MyEventsSectionProps) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  // Holds the `value` of one of the tabs below. Only 'booked' is compared, so any other value
  // would show the recommendations. Switching unmounts the view that was open, and a newly mounted
  // section starts with the bookings.
  const [tab, setTab] = useState('booked');
  // The stem of the names below. The tabs' views add to it in turn: with nothing booked, the
  // screen name ends in `-Booked-EmptyView`.
  const id = joinWithDelimiter([screenName, 'MyEventsSection']);
  return (
    <View style={styles.section}>
      <SectionHeading text={t('Home-Events-Heading')} />
      <NudgeCard
        behaviour={{status: InfoType.Default}}
        borderRadius={Radius.Medium}
        appAnalyticsId={`${id}-MyEventsTabs`}
      >
        <CardTab
          items={[
            {value: 'booked', label: t('Home-Events-Tab-Booked')},
            {value: 'recommended', label: t('Home-Events-Tab-Recommended')},
          ]}
          selectedValue={tab}
          onSelected={setTab}
          appAnalyticsId={id}
        />
        {tab === 'booked' ? (
          <BookedSessions
            schedule={schedule}
            userGAQStatus={userGAQStatus}
            isLoading={isLoading}
            retry={retry}
            screenName={`${id}-Booked`}
          />
        ) : (
          <RecommendedGenres screenName={`${id}-Recommended`} />
        )}
      </NudgeCard>
    </View>
  );
}

const styles = StyleSheet.create({
  section: {gap: defaultSpacing(SpacingType.Small), marginHorizontal: defaultSpacing(SpacingType.Medium)},
});
