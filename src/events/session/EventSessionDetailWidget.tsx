/*
 * Draws the body of a session page from one loaded session: picture, names, notices, time and
 * place, then the description, the way there and the organiser. Data only flows down; booking
 * matters go back up through the actions and manageParticipants callbacks. Maps, calls and mails
 * are started right here through the contact helpers. Parts that lack their data fall back to
 * something plainer, as the picture does, or drop out, as the organiser does.
 */
import React, {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkDefaultButton} from '../../ui/buttons/buttons';
import {CalendarIcon, EmailIcon, PhoneIcon} from '../../ui/icons/detailIcons';
import {LocationPinIcon} from '../../ui/icons/marks';
import {ActionSection, ContentSection, HeaderSection, ImageOnDetailScreen} from '../../ui/page/detailBlocks';
import {Header2, ParaMed} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import type {EventSessionDetailInfo, EventSessionDetailRecord} from '../eventsService';
import {IntensityIndicator} from '../IntensityIndicator';
import {placeOf} from '../sessionTexts';
import {call, openMap, sendEmail} from './contacts';
import {ParticipantsSection} from './ParticipantsSection';
import {SessionBadge} from './SessionBadge';
import {SessionStatusBanner, type NoticeActions} from './SessionStatusBanner';
import {useMapUrls} from './useMapUrls';

interface EventSessionDetailWidgetProps {
  session: EventSessionDetailInfo;
  /**
   * One handler for each action a notice's link can have; handed on to the banner untouched.
   */
  actions: NoticeActions;
  manageParticipants: () => void;
}

/**
 * Goes into the banner's analytics ids, so changing it changes what is reported.
 */
const SCREEN_NAME = 'EventSessionDetailScreen';

/** Everything about a session. */
export function EventSessionDetailWidget({
  session,
  actions,
  manageParticipants,
}: EventSessionDetailWidgetProps) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const {eventSessionDetail: detail} = session;
  // In the description below, a backslash and an n stored as two characters become a real line
  // break, so Mat\nTowel shows on two lines. A missing description stays undefined and does not
  // throw.
  return (
    <>
      <SessionPicture key={detail.illustrationUrl?.uri} picture={detail.illustrationUrl} />
      <View style={styles.head}>
        <View style={styles.row}>
          <ParaMed text={detail.programme.name} weight={FontWeight.SemiBold} layout={styles.fill} />
          <SessionBadge detail={detail} />
        </View>
        <Header2 text={detail.event.name} weight={FontWeight.ExtraBold} layout={styles.name} />
        <SessionStatusBanner session={session} actions={actions} screenName={SCREEN_NAME} />
        <View style={styles.facts}>
          <ParticipantsSection session={session} manage={manageParticipants} />
          <HeaderSection
            title={t('Global-Label-When')}
            icon={<CalendarIcon />}
            text={`${detail.weekdayFull} ${detail.date}, ${detail.startTime} - ${detail.endTime}`}
          />
          <View style={styles.row}>
            <View style={styles.fill}>
              <HeaderSection
                title={t('Global-Label-Where')}
                icon={<LocationPinIcon />}
                text={placeOf(detail, t('EventDetails-Label-VirtualEvent'))}
              />
            </View>
            <IntensityIndicator intensity={detail.event.intensity} showLargeImage />
          </View>
        </View>
      </View>
      <View style={styles.content}>
        <ContentSection
          title={t('EventDetails-Heading-About')}
          text={detail.event.description?.replaceAll('\\n', '\n')}
        />
        <WayThere detail={detail} />
        <Organiser {...detail.organiser} />
      </View>
    </>
  );
}

function SessionPicture({picture}: {picture: EventSessionDetailRecord['illustrationUrl']}) {
  // A failure is remembered for as long as this component stays mounted. The caller keys it by the
  // picture's uri, so a new address gets a fresh try, while a reload with the same address does
  // not bring the broken picture back.
  const [hasFailed, setHasFailed] = useState(false);
  // A missing address and a failed load end alike, in an empty strip that still leaves space under
  // the action bar.
  if (!picture?.uri || hasFailed) return <View style={styles.noPicture} />;
  return <ImageOnDetailScreen fullImageUrl={picture} onError={() => setHasFailed(true)} />;
}

/**
 * Tells how to join a virtual session, and for any other how to reach the place, with a link that
 * opens the map.
 */
function WayThere({detail}: {detail: EventSessionDetailRecord}) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  // Called before the branch although only the second half needs it: hooks must run in the same
  // order on each render, and a reload may turn a virtual session into a physical one.
  const mapUrls = useMapUrls();
  if (detail.isVirtual) {
    // An empty description counts as missing because of the ||, and gives way to the standard text
    // that names the platform.
    const {virtualDescription, virtualPlatform} = detail;
    return (
      <ContentSection
        title={t('EventDetails-Heading-HowToJoin')}
        text={virtualDescription || t('EventDetails-Desc-HowToJoin', {virtualPlatform})}
      />
    );
  }
  return (
    <ContentSection title={t('EventDetails-Heading-HowToGetThere')} text={detail.locationDescription}>
      <LinkDefaultButton
        text={t('EventDetails-Link-GetDirections')}
        onPress={() => openMap(detail, mapUrls)}
        appAnalyticsId="EventsDetailScreen-SessionsDetails-GetDirections"
        layout={styles.link}
      />
    </ContentSection>
  );
}

/**
 * The caller spreads detail.organiser into the props. Spreading undefined gives no props at all,
 * so a session without an organiser arrives here with all three fields undefined.
 */
function Organiser({name, phone, email}: NonNullable<EventSessionDetailRecord['organiser']>) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  // One of the three is enough for the section: with just a phone number it shows the heading and
  // the row to call, without name or mail.
  if (!name && !phone && !email) return null;
  return (
    <ContentSection title={t('EventDetails-Heading-Organiser')} text={name}>
      {phone ? (
        <ActionSection
          text={phone}
          icon={<PhoneIcon width={16} height={16} />}
          separator
          onPress={() => call(phone)}
          screenName="EventsDetailScreen-SessionsDetails-Call-Action"
        />
      ) : null}
      {email ? (
        <ActionSection
          text={email}
          icon={<EmailIcon />}
          onPress={() => sendEmail(email)}
          screenName="EventsDetailScreen-SessionsDetails-Email-Action"
        />
      ) : null}
    </ContentSection>
  );
}

const medium = defaultSpacing(SpacingType.Medium);
/**
 * Shared by the head and the strip that replaces a missing picture, so the two join without a
 * visible edge.
 */
const ground = defaultColor(ColorType.Base, 4);

/**
 * In a row 300 wide, fill asks for 120, its 40%. A badge wider than the remaining 180 less the gap
 * therefore wraps to the next line, and the text then grows over the whole row.
 */
const styles = StyleSheet.create({
  // Room for the bar that floats above.
  noPicture: {height: 40, backgroundColor: ground},
  head: {padding: medium, backgroundColor: ground},
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    gap: defaultSpacing(SpacingType.Small),
  },
  // A badge that leaves less goes below.
  fill: {flex: 1, flexBasis: '40%'},
  name: {marginBottom: medium},
  facts: {marginTop: medium},
  content: {padding: medium},
  link: {alignSelf: 'flex-start', marginTop: defaultSpacing(SpacingType.Small)},
});
