/*
 * Draws one session as a card that can be pressed: its times on the left, then distance,
 * programme, badge, name, place, agency logo and intensity. The parts without data are left out,
 * so cards differ in height. `StatusBadge` reduces status, recommendation and free places to one
 * badge at most, and `AgencyLogo` remembers a failed load on its own, so one broken picture
 * redraws only itself.
 */
import React, {useState} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {EventSessionStatus, type EventSessionSummary} from '../../api/myScheduleApi';
import {sha256Hex} from '../../core/signing';
import {joinWithDelimiter} from '../../core/text';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BadgeType, GeneralBadge} from '../../ui/cards/badges';
import {Card} from '../../ui/cards/Card';
import {ParaMed, ParaSmallest} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {IntensityIndicator} from '../IntensityIndicator';
import {placeOf} from '../sessionTexts';
import {TimeColumn} from '../TimeColumn';
import {getDistanceLabel} from './distanceLabel';
import {isEventsFilterOn} from './exploreRules';

interface SessionItemProps {
  data: EventSessionSummary;
  onPress: () => void;
  /**
   * Shown unless the caller passes false, but only where event filters are on and the session has
   * a distance.
   */
  showDistanceLabel?: boolean;
  /** Marks what is recommended. */
  showRecommended?: boolean;
  screenName: string;
}

/** A session that can be booked. */
export function SessionItem(props: SessionItemProps) {
  const {data, onPress, showDistanceLabel = true, showRecommended, screenName} = props;
  // Testing for a number keeps a distance of 0, which is shown as "(0m)"; a test for truth would
  // hide it. It also makes the `!` below hold.
  const hasDistance = showDistanceLabel && isEventsFilterOn() && typeof data.distance === 'number';
  return (
    <Card
      onPress={onPress}
      appAnalyticsId={joinWithDelimiter([screenName, 'Session'])}
      appAnalyticsParams={{
        sessionName: data.eventName,
        // Worked out when somebody presses: a long list would do it for each row.
        get sessionId() {
          // Hashed at each read of the property. Copying these params with a spread would read
          // both getters and bring the cost back to every row.
          return sha256Hex(data.id);
        },
        get eventId() {
          return sha256Hex(data.eventId);
        },
      }}
      layout={styles.card}
    >
      <TimeColumn startTime={data.startTime} endTime={data.endTime} />
      <View style={styles.about}>
        {hasDistance ? (
          <ParaSmallest
            text={getDistanceLabel(data.distance!)}
            weight={FontWeight.SemiBold}
            color={ColorName.LinenDark}
          />
        ) : null}
        <View style={styles.row}>
          <ParaSmallest text={data.programme} weight={FontWeight.SemiBold} layout={styles.fill} />
          <StatusBadge data={data} showRecommended={showRecommended} />
        </View>
        <View style={styles.row}>
          <View style={styles.fill}>
            <ParaMed text={data.eventName} weight={FontWeight.ExtraBold} />
            <ParaSmallest text={placeOf(data)} weight={FontWeight.SemiBold} color={ColorName.LinenDark} />
          </View>
          <AgencyLogo uri={data.agencyUrl} />
        </View>
        <IntensityIndicator intensity={data.intensity} />
      </View>
    </Card>
  );
}

/**
 * The order decides where several things are true. A booked or full session says so even if it is
 * recommended, and a recommended one doesn't tell how few places are left.
 */
function StatusBadge({data, showRecommended}: Pick<SessionItemProps, 'data' | 'showRecommended'>) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const {status, isRecommended, availableSlots} = data;
  // Someone who can join has a booking already as far as the badge is concerned.
  if (status === EventSessionStatus.BOOKED || status === EventSessionStatus.CAN_JOIN)
    return <GeneralBadge type={BadgeType.Success} text={t('EventDetails-Badge-Booked')} />;
  if (status === EventSessionStatus.FULL)
    return <GeneralBadge type={BadgeType.Error} text={t('EventDetails-Badge-Full')} />;
  if (showRecommended && isRecommended)
    return <GeneralBadge type={BadgeType.Warning} text={t('Global-StatusLabel-RECOMMENDED')} />;
  if (status === EventSessionStatus.FEW_SLOTS_LEFT) {
    // Only exactly 1 takes the singular; 3, for example, gives "3" followed by the plural text.
    const unit = availableSlots === 1 ? 'EventDetails-Badge-Slot_Left' : 'EventDetails-Badge-Slots_Left';
    return <GeneralBadge type={BadgeType.Warning} text={`${availableSlots} ${t(unit)}`} />;
  }
  // Any other status has no badge, and neither has a recommended session when the caller didn't
  // ask for the mark.
  return null;
}

/** Goes away when it can't be loaded. */
function AgencyLogo({uri}: {uri?: string}) {
  // Stands before the early return because hooks must run in the same order on each render.
  const [hasFailed, setHasFailed] = useState(false);
  if (!uri || hasFailed) return null;
  return (
    <Image
      source={{uri}}
      style={styles.logo}
      onError={() => setHasFailed(true)}
      accessibilityIgnoresInvertColors
    />
  );
}

/**
 * In a row 300 wide the text claims 120 at first, so a badge stays beside it up to 180 less the
 * gap. The text then grows into whatever is left.
 */
const styles = StyleSheet.create({
  card: {flexDirection: 'row', gap: defaultSpacing(SpacingType.Medium)},
  about: {flex: 1, gap: defaultSpacing(SpacingType.Smallest)},
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: defaultSpacing(SpacingType.Small)},
  // A badge that leaves less goes below.
  fill: {flex: 1, flexBasis: '40%'},
  logo: {width: 32, height: 32, resizeMode: 'contain'},
});
