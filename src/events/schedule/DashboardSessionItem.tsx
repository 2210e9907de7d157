import React from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import type {EventSessionSummary} from '../../api/myScheduleApi';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {sha256Hex} from '../../core/signing';
import {joinWithDelimiter} from '../../core/text';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import type {TextKey} from '../../i18n/textKeys';
import {useTranslation} from '../../i18n/useTranslation';
import {MediumDefaultButton} from '../../ui/buttons/buttons';
import {WarningBadge} from '../../ui/cards/badges';
import {NudeInfoCard} from '../../ui/cards/Card';
import {CalendarIcon} from '../../ui/icons/detailIcons';
import {ParaMed, ParaSmall, ParaSmallest} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {isAgainstDeclaration} from '../healthNote';
import {placeOf} from '../sessionTexts';
import {useVirtualSessionJoinEffect} from '../session/useVirtualSessionJoinEffect';

interface DashboardSessionItemProps {
  session: EventSessionSummary;
  /** From 0. */
  sessionIndex: number;
  userGAQStatus?: string;
  screenName: string;
}

/** A booked session on home. */
export function DashboardSessionItem(props: DashboardSessionItemProps) {
  const {session, sessionIndex, userGAQStatus, screenName} = props;
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const navigation = useScreenNavigation();
  const showsChanges = useFeatureFlag(featureToggleNames.ipDynamicActivityCategories);
  const {id: sessionId, eventId, eventName, programme: programmeName, status} = session;
  const times = `${session.startTime} - ${session.endTime}`;
  const badge = showsChanges && badges[status];
  return (
    <View>
      <NudeInfoCard
        appAnalyticsId={joinWithDelimiter([screenName, `SessionItem${sessionIndex + 1}`])}
        appAnalyticsParams={{sessionId: sha256Hex(sessionId)}}
        onPress={() =>
          navigation.navigate(Navigation.EventSessionDetail, {sessionId, eventId, eventName, programmeName})
        }
        layout={styles.card}
      >
        <View style={styles.row}>
          <CalendarIcon
            width={14}
            height={14}
            color={ColorName.DelightGreen}
            borderColor={ColorName.LinenDarkest}
            fillColor={ColorName.White}
          />
          <ParaSmall
            text={`${session.startDate},${showsChanges ? '\n' : ' '}${times}`}
            weight={FontWeight.SemiBold}
            layout={styles.fill}
          />
          {badge ? <WarningBadge text={t(badge)} /> : null}
        </View>
        <ParaMed text={eventName} weight={FontWeight.ExtraBold} />
        <ParaSmall text={placeOf(session)} weight={FontWeight.SemiBold} color={ColorName.LinenDark} />
        {isAgainstDeclaration(session, userGAQStatus) ? (
          <ParaSmall
            text={t('DashboardSession-Session-Is-Subjected-To-GAQStatus-Text')}
            weight={FontWeight.SemiBold}
            color={ColorName.HotCinnamon}
          />
        ) : null}
      </NudeInfoCard>
      <Footer session={session} showsChanges={showsChanges} />
    </View>
  );
}

type Key = TextKey<typeof EVENT_MANAGEMENT>;
type ByStatus = Partial<Record<string, Key>>;

const badges: ByStatus = {
  event_updated: 'Global-StatusLabel-EventUpdated',
  venue_updated: 'Global-StatusLabel-VenueUpdated',
  intensity_updated: 'Global-StatusLabel-IntensityUpdated',
};
const prompts: ByStatus = {
  venue_updated: 'DashboardSession-Prompt-Footer-VenueChanged',
  intensity_updated: 'DashboardSession-Prompt-Footer-IntensityChanged',
  event_updated: 'DashboardSession-Prompt-Footer-EventChanged',
};

function promptOf({status, isVirtual}: EventSessionSummary, showsChanges: boolean): Key | undefined {
  if (status === 'canceled') return 'DashboardSession-Prompt-Footer-EventCancelled';
  if (isVirtual) return 'DashboardSession-Prompt-Footer-VirtualEvent';
  if (status === 'venue_updated' && showsChanges) return 'DashboardSession-Prompt-Footer-VenueChanged_2';
  return prompts[status];
}

/** Outside the card: a button can't hold another. */
function Footer({session, showsChanges}: {session: EventSessionSummary; showsChanges: boolean}) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const join = useVirtualSessionJoinEffect();
  const {fontScale} = useWindowDimensions();
  const {status, isVirtual, registrationId, leadTimeInMins} = session;
  const prompt = promptOf(session, showsChanges);
  if (!prompt) return null;
  // Large letters find no room beside each other on a narrow phone.
  const half = [styles.fill, {minWidth: HALF * fontScale}];
  return (
    <View style={styles.footer}>
      <ParaSmallest text={t(prompt, {leadTimeInMins})} weight={FontWeight.SemiBold} layout={half} />
      {isVirtual ? (
        <MediumDefaultButton
          text={t('Global-CTA-JoinSession')}
          disabled={status !== 'can_join'}
          onPress={() => {
            if (registrationId) void join(registrationId);
          }}
          appAnalyticsId="HomeScreen-SessionItem-JoinSession"
          layout={[half, styles.button]}
        />
      ) : null}
    </View>
  );
}

const small = defaultSpacing(SpacingType.Small);
const HALF = 96;

const styles = StyleSheet.create({
  card: {gap: defaultSpacing(SpacingType.Smallest), paddingVertical: small},
  row: {flexDirection: 'row', alignItems: 'center', gap: small},
  fill: {flex: 1},
  button: {paddingHorizontal: small},
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: small,
    paddingHorizontal: defaultSpacing(SpacingType.Smallest),
    paddingBottom: small,
  },
});
