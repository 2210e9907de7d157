/*
 * Draws the notice cards that belong to a session's present state. sessionNotices picks them from
 * the session, two feature flags and the current time; each one then becomes a card with
 * translated texts, a border for its kind and perhaps a link. Pressing a link runs the handler
 * that actions holds under the link's action name. Because time plays a part, the banner also
 * redraws itself when the session begins.
 */
import React, {useReducer} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {useNewDayEffect} from '../../core/useNewDayEffect';
import {AppAssets} from '../../assets/AppAssets';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {InfoCircleIcon, WarningIcon} from '../../ui/icons/marks';
import {ColorType, defaultColor, defaultSpacing, SpacingType} from '../../ui/theme/theme';
import type {EventSessionDetailInfo} from '../eventsService';
import {noticeIds} from './noticeIds';
import {sessionNotices, type SessionNotice} from './sessionNotices';

/**
 * The keys are taken from the notices' own link actions, so a new action without a handler fails
 * to compile.
 */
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
  const {status, startDateTime} = session.eventSessionDetail;
  // The count itself is never read. Raising it is just a way to force a render, in which
  // Date.now() below is read afresh.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  // Once the session has begun, a booking stands.
  useNewDayEffect(redraw, {period: () => (Date.now() < Date.parse(startDateTime) ? 'before' : 'begun')});
  const shown = sessionNotices(session, toggles, Date.now());
  // Comes after the hooks, which have to run on each render, also when there is nothing to show.
  if (!shown.length) return null;
  return (
    <View style={styles.notices}>
      {shown.map(notice => (
        <Notice
          key={notice.id}
          notice={notice}
          actions={actions}
          ids={noticeIds(notice, status, screenName)}
        />
      ))}
    </View>
  );
}

interface NoticeProps {
  notice: SessionNotice;
  actions: NoticeActions;
  ids: ReturnType<typeof noticeIds>;
}

function Notice({notice, actions, ids}: NoticeProps) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const {title, description, params, leadTime, link} = notice;
  // Decides between days and hours by isDays alone, and falls to hours when there is no lead time.
  const unit = leadTime?.isDays ? 'EventDetails-NudgeCard-Days' : 'EventDetails-NudgeCard-Hours';
  // A lead time of 2 with isDays set becomes "2" and the translated word for days. Only the
  // description gets this value; the title is filled from params alone.
  const filled = {...params, cancellationLeadTime: leadTime && `${leadTime.leadTime} ${t(unit)}`};
  return (
    <NudgeCard
      icon={icons[notice.icon]}
      title={t(title, params)}
      description={description && t(description, filled)}
      behaviour={{status: borders[notice.kind]}}
      appAnalyticsId={ids.card}
      link={
        link && {
          text: t(link.text),
          color: defaultColor(link.action === 'cancelBooking' ? ColorType.Accent : ColorType.Primary, 0),
          disabled: link.disabled,
          onPress: actions[link.action],
          appAnalyticsId: ids.link,
        }
      }
    />
  );
}

/**
 * Looked up by the notice's icon, while the borders below go by its kind, so the two can be
 * combined freely. The elements are made once and shared by all cards, which works because React
 * elements are immutable.
 */
const icons = {
  info: <InfoCircleIcon />,
  warning: <WarningIcon />,
  family: <Image source={AppAssets.images.icons.familyIcon} />,
};
const borders = {info: InfoType.Default, warning: InfoType.Warning, error: InfoType.Error};

const styles = StyleSheet.create({notices: {gap: defaultSpacing(SpacingType.Small)}});
