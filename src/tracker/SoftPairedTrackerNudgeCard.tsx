import React from 'react';
import {Navigation} from '../core/routeNames';
import {useScreenNavigation} from '../core/screenProps';
import {TRACKER_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {InfoType} from '../ui/cards/CardWrapper';
import {NudgeCard} from '../ui/cards/NudgeCard';
import type {ActiveTracker} from './activeTracker';
import {NotificationBellIcon} from './NotificationBellIcon';

interface SoftPairedTrackerNudgeCardProps {
  softPairedTracker: Pick<ActiveTracker, 'model' | 'displayInformation'> | undefined;
  screenName: string;
}

/** A newly issued tracker waits to be connected. */
export function SoftPairedTrackerNudgeCard({softPairedTracker, screenName}: SoftPairedTrackerNudgeCardProps) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const navigation = useScreenNavigation();
  if (!softPairedTracker) return null;
  const {model, displayInformation} = softPairedTracker;
  const appAnalyticsId = `${screenName}-SoftPairedTrackerNudgeCard`;
  return (
    <NudgeCard
      behaviour={{status: InfoType.Warning}}
      testID="soft-paired-tracker-card"
      icon={<NotificationBellIcon />}
      title={t('MyFitnessTracker-NudgeCard-NewTracker-Title', {name: displayInformation?.name ?? model})}
      appAnalyticsId={appAnalyticsId}
      link={{
        text: t('Global-CTA-Manage'),
        appAnalyticsId: `${appAnalyticsId}-ManageLink`,
        onPress: () => navigation.navigate(Navigation.SoftPairedTrackerManagement),
      }}
    />
  );
}
