import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {joinWithDelimiter} from '../../core/text';
import {AppAssets} from '../../assets/AppAssets';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {InfoCircleIcon, WarningIcon} from '../../ui/icons/marks';
import {ColorType, defaultColor, defaultSpacing, SpacingType} from '../../ui/theme/theme';
import type {EventSessionDetailInfo} from '../eventsService';
import {sessionNotices, type SessionNotice} from './sessionNotices';

export type NoticeActions = Record<NonNullable<SessionNotice['link']>['action'], () => void>;

interface SessionStatusBannerProps {
  session: EventSessionDetailInfo;
  actions: NoticeActions;
  screenName: string;
}

/** The notes under an event's name. */
export function SessionStatusBanner({session, actions, screenName}: SessionStatusBannerProps) {
  const toggles = {
    cancellationLeadTimeEnabled: useFeatureFlag(featureToggleNames.cancellationLeadTimeEnabled),
    ipDynamicActivityCategories: useFeatureFlag(featureToggleNames.ipDynamicActivityCategories),
  };
  const shown = sessionNotices(session, toggles, Date.now());
  if (!shown.length) return null;
  return (
    <View style={styles.notices}>
      {shown.map(notice => (
        <Notice key={notice.id} notice={notice} actions={actions} screenName={screenName} />
      ))}
    </View>
  );
}

function Notice({
  notice,
  actions,
  screenName,
}: Omit<SessionStatusBannerProps, 'session'> & {notice: SessionNotice}) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const {title, description, params, leadTime, link} = notice;
  const unit = leadTime?.isDays ? 'EventDetails-NudgeCard-Days' : 'EventDetails-NudgeCard-Hours';
  const filled = {...params, cancellationLeadTime: leadTime && `${leadTime.leadTime} ${t(unit)}`};
  const id = joinWithDelimiter([screenName, 'SessionStatusBanner', notice.id]);
  return (
    <NudgeCard
      icon={icons[notice.icon]}
      title={t(title, params)}
      description={description && t(description, filled)}
      behaviour={{status: borders[notice.kind]}}
      appAnalyticsId={id}
      link={
        link && {
          text: t(link.text),
          color: defaultColor(link.action === 'cancelBooking' ? ColorType.Accent : ColorType.Primary, 0),
          disabled: link.disabled,
          onPress: actions[link.action],
          appAnalyticsId: `${id}-${linkIds[link.action]}`,
        }
      }
    />
  );
}

const icons = {
  info: <InfoCircleIcon />,
  warning: <WarningIcon />,
  family: <Image source={AppAssets.images.icons.familyIcon} />,
};
const borders = {info: InfoType.Default, warning: InfoType.Warning, error: InfoType.Error};
const linkIds = {
  cancelBooking: 'CancelBookingLink',
  viewSchedule: 'ViewMyScheduleLink',
  addChild: 'AddChildProfileLink',
};

const styles = StyleSheet.create({notices: {gap: defaultSpacing(SpacingType.Small)}});
