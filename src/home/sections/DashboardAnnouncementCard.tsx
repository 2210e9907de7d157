/*
 * Draws home's announcements from the part of the record it is given: nothing for an absent or
 * empty list, a plain card for a single item, and a carousel that turns by itself, with dots
 * below, for more. The carousel reports the page it has come to, and the state held here passes
 * that on to the dots.
 */
import React, {useState} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Carousel} from '../../ui/cards/Carousel';
import {PageDots} from '../../ui/cards/PageDots';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {AnnouncementCard} from './AnnouncementCard';
import type {DashboardData} from '../dashboardData';
import {SectionHeading} from './SectionHeading';

const TURN_EVERY_MS = 4000;

interface DashboardAnnouncementCardProps {
  announcementsData: DashboardData['announcements'];
  screenName: string;
}

export function DashboardAnnouncementCard({announcementsData, screenName}: DashboardAnnouncementCardProps) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  const {width} = useWindowDimensions();
  const [page, setPage] = useState(0);
  const announcements = announcementsData?.data ?? [];
  const [only] = announcements;
  // No first item means an empty list or no announcements in the record. This return has to stay
  // below the hooks: React needs them in the same order when the list fills later.
  if (!only) return null;

  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <SectionHeading text={t('Home-Announcements-Heading')} />
      </View>
      {announcements.length === 1 ? (
        <AnnouncementCard announcement={only} screenName={screenName} />
      ) : (
        <>
          <Carousel
            data={announcements}
            width={width}
            autoPlayMs={TURN_EVERY_MS}
            onSnap={setPage}
            testID="announcements"
            renderItem={announcement => (
              <AnnouncementCard announcement={announcement} screenName={screenName} />
            )}
          />
          <PageDots count={announcements.length} page={page} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: {gap: defaultSpacing(SpacingType.Small)},
  heading: {marginHorizontal: defaultSpacing(SpacingType.Medium)},
});
