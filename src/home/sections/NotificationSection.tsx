/*
 * Turns the record's notifications into nudge cards, in the order of the data, each with an icon
 * chosen by its type.
 */
import React from 'react';
import {StyleSheet} from 'react-native';
import {AppConfig} from '../../core/appConfig';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {InfoIcon, WarningIcon} from '../../ui/icons/marks';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';
import type {DashboardData, DashboardNotificationItem} from '../dashboardData';

/** News for everybody. Only builds that update tracker firmware show them. */
export function NotificationSection({data: record}: {data: DashboardData['notificationData']}) {
  // The setting is compared as a text, so a missing value hides the section just as 'false' does.
  if (AppConfig.firmwareUpdate !== 'true') return null;
  return record?.data?.map((item, index) => <NotificationNudgeCard key={index} data={item} />);
}

/**
 * Warning is the one type with an icon of its own; the others get the info icon, while the status
 * goes on as it came.
 */
const NotificationNudgeCard = ({data: {type, title, description}}: {data: DashboardNotificationItem}) => (
  <NudgeCard
    behaviour={{status: type as InfoType}}
    icon={type === InfoType.Warning ? <WarningIcon /> : <InfoIcon />}
    title={title}
    description={description}
    layout={styles.card}
    appAnalyticsId="NotificationNudgeCard"
  />
);

const styles = StyleSheet.create({
  card: {marginHorizontal: defaultSpacing(SpacingType.Medium)},
});
