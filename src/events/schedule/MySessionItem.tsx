import React from 'react';
import type {EventSessionStatus, EventSessionSummary} from '../../api/myScheduleApi';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {joinWithDelimiter} from '../../core/text';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import type {TextKey} from '../../i18n/textKeys';
import {useTranslation} from '../../i18n/useTranslation';
import {BadgeType, GeneralBadge} from '../../ui/cards/badges';
import {MyBaseSessionItem} from './MyBaseSessionItem';

interface MySessionItemProps {
  item: EventSessionSummary;
  userGAQStatus?: string;
  screenName: string;
}

interface Change {
  type: BadgeType;
  label: TextKey<typeof EVENT_MANAGEMENT>;
  infoText?: TextKey<typeof EVENT_MANAGEMENT>;
  id: string;
}

const changes: Partial<Record<EventSessionStatus, Change>> = {
  canceled: {type: BadgeType.Error, label: 'Global-StatusLabel-Cancelled', id: 'CancelledEventSession'},
  event_updated: {
    type: BadgeType.Warning,
    label: 'Global-StatusLabel-EventUpdated',
    infoText: 'DashboardSession-Prompt-Footer-EventChanged',
    id: 'EventUpdatedEventSession',
  },
  venue_updated: {
    type: BadgeType.Warning,
    label: 'Global-StatusLabel-VenueUpdated',
    id: 'VenueUpdatedEventSession',
  },
  intensity_updated: {
    type: BadgeType.Warning,
    label: 'Global-StatusLabel-IntensityUpdated',
    id: 'IntensityUpdatedEventSession',
  },
};

export function MySessionItem({item, userGAQStatus, screenName}: MySessionItemProps) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const navigation = useScreenNavigation();
  const {id: sessionId, eventId, eventName, programme: programmeName, status} = item;
  const change = changes[status];
  return (
    <MyBaseSessionItem
      data={item}
      userGAQStatus={userGAQStatus}
      infoText={change?.infoText}
      screenName={joinWithDelimiter([screenName, change?.id ?? 'DefaultEventSession'])}
      onPress={() =>
        // On top of the schedule, also when it was opened from the page of a session that clashes with this one.
        navigation.push(Navigation.EventSessionDetail, {sessionId, eventId, eventName, programmeName})
      }
    >
      {change ? <GeneralBadge type={change.type} text={t(change.label)} /> : null}
    </MyBaseSessionItem>
  );
}
