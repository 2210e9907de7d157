/*
 * Lists a day's sleep sessions in a bottom sheet, each with its times, its length and a bar, and
 * ends with an explaining card. It fetches nothing and holds no state: the sessions, the show flag
 * and the way to close come from the parent. The length as text and the bar come from separate
 * fields, so a session without its minutes keeps the text and has an empty bar.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {joinWithDelimiter} from '../../core/text';
import {ACTIVITY_HISTORY} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {keepsGrounds} from '../../native/contrastTheme';
import {BottomModal} from '../../ui/overlays/BottomModal';
import {Header3, ParaMed} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {CollapsibleCard} from './CollapsibleCard';
import type {SleepSessionEntry} from './historyApi';

interface DailySleepDurationsViewProps {
  show: boolean;
  /**
   * Drawn in the order given. An empty list leaves just the title and the card.
   */
  durations: SleepSessionEntry[];
  closeModal: () => void;
  screenName: string;
}

/**
 * The length that fills the track. A session of 210 minutes takes 50% of it, while 480 would take
 * 114% and is capped at 100%.
 */
const FULL_BAR_MINUTES = 7 * 60;

/** When somebody slept, and how long. */
export function DailySleepDurationsView({
  show,
  durations,
  closeModal,
  screenName,
}: DailySleepDurationsViewProps) {
  const {t} = useTranslation(ACTIVITY_HISTORY);
  // The index is part of each row's key because two sessions may start at the same time. The card
  // at the end gets no collapsed body, so it is open and has no link.
  return (
    <BottomModal
      show={show}
      showCancelButton
      onCancel={closeModal}
      appAnalyticsId={joinWithDelimiter([screenName, 'DailySleepDurationPopup'])}
    >
      <View style={styles.sheet}>
        <Header3 weight={FontWeight.ExtraBold} text={t('ActivityHistory-Modal-SleepSessions-Title')} />
        {durations.map(({startTime, endTime, duration, durationValue = 0}, index) => (
          <View key={`${startTime}-${index}`} style={styles.session}>
            <View style={styles.row}>
              <ParaMed
                weight={FontWeight.SemiBold}
                text={`${startTime} - ${endTime}`}
                layout={styles.times}
              />
              <ParaMed weight={FontWeight.ExtraBold} text={duration} />
            </View>
            <View {...keepsGrounds} style={styles.track}>
              <View
                style={[styles.bar, {width: `${Math.min(100, (100 * durationValue) / FULL_BAR_MINUTES)}%`}]}
              />
            </View>
          </View>
        ))}
        <CollapsibleCard
          headerText={t('ActivityHistory-Modal-SleepSessions-NudgeCard-Title')}
          screenName={joinWithDelimiter([screenName, 'DailySleepDurationsView', 'SleepDurationInfoCard'])}
        >
          <ParaMed
            weight={FontWeight.Regular}
            text={t('ActivityHistory-Modal-SleepSessions-NudgeCard-Desc')}
          />
        </CollapsibleCard>
      </View>
    </BottomModal>
  );
}

const medium = defaultSpacing(SpacingType.Medium);

/**
 * The bar has square corners of its own; the track's `overflow` clips them to its rounded shape.
 * Track and bar share a height of 16 and have to change together.
 */
const styles = StyleSheet.create({
  sheet: {gap: medium, padding: medium, paddingTop: 0},
  session: {gap: 4},
  row: {flexDirection: 'row', gap: defaultSpacing(SpacingType.Small)},
  times: {flex: 1},
  track: {
    height: 16,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: defaultColor(ColorType.Base, 4),
  },
  bar: {height: 16, backgroundColor: defaultColor(ColorType.Secondary, 1)},
});
