/*
 * Draws one week from Monday to Sunday, below a header with its date range and a button for the
 * calendar. The parent holds all state: week, selection and records come in as props, and presses
 * go back through callbacks. Under the header stands an error with a retry, a loader while the
 * records are missing, or seven arcs with dates counted on from the Monday.
 */
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {BIG_DATE, dayjs, ISO_DATE} from '../../core/dates';
import {AppAssets} from '../../assets/AppAssets';
import {COMMON} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {SymbolButton} from '../../ui/buttons/buttons';
import {EmptyView, EmptyViewType} from '../../ui/states/EmptyView';
import {InlineLoader} from '../../ui/states/InlineLoader';
import {ParaLarge} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import type {DailyAchievements} from '../activityDashboardApi';
import {IntegratedTinyArc} from './IntegratedTinyArc';

interface WeeklyBarProps {
  /** Its Monday. */
  monday: string;
  /**
   * Missing or null means still loading. An empty record counts as loaded and draws seven arcs
   * without metrics.
   */
  days?: DailyAchievements | null;
  unfitDays: string[];
  /** The days, or what is known of the user's health on them, can't be had. */
  hasFailed: boolean;
  retry: () => void;
  selectedDate: string;
  select: (date: string) => void;
  openCalendar: () => void;
  isTrackerAbsent: boolean;
  now: number;
  screenName: string;
}

/**
 * Offsets in days from the Monday; 6 is the Sunday that also ends the range in the title.
 */
const WEEK = [0, 1, 2, 3, 4, 5, 6];

/** The days of a week side by side. */
export function WeeklyBar(props: WeeklyBarProps) {
  const {monday, days, unfitDays, hasFailed, retry, selectedDate, isTrackerAbsent, screenName} = props;
  const {t} = useTranslation(COMMON);
  // Not checked: given a Wednesday, title and arcs would run from Wednesday to Tuesday.
  const first = dayjs(monday);
  return (
    <View>
      <View style={styles.header}>
        <ParaLarge
          weight={FontWeight.ExtraBold}
          text={`${first.format('D MMM')} - ${first.add(6, 'day').format(BIG_DATE)}`}
          textAlign="center"
          layout={styles.title}
        />
        <SymbolButton
          testID="calendar-date-picker"
          accessibilityText="Choose a day"
          appAnalyticsId={`${screenName}-showCalendar`}
          disabled={hasFailed || isTrackerAbsent}
          onPress={props.openCalendar}
        >
          <Image source={AppAssets.images.activityChallengeDashboard.calenderBlue} style={styles.calendar} />
        </SymbolButton>
      </View>
      {hasFailed ? (
        <EmptyView
          type={EmptyViewType.SECTION}
          title={t('Global-Error-Occured')}
          actionText={t('Global-CTA-PleaseTryAgain')}
          action={retry}
          screenName={screenName}
        />
      ) : (
        <View style={styles.week}>
          {!days ? <InlineLoader /> : null}
          {days
            ? WEEK.map(index => {
                // Day.js objects are immutable, so `first` remains the Monday for every offset.
                const day = first.add(index, 'day');
                // One string serves as React key, as key into `days` and for the comparison with
                // `unfitDays` and `selectedDate`, so all of them must use the same format. A date
                // without a record gets undefined metrics and still has its arc.
                const date = day.format(ISO_DATE);
                return (
                  <IntegratedTinyArc
                    key={date}
                    date={date}
                    label={day.format('dd').charAt(0)}
                    metrics={days[date]?.metrics}
                    isUnfit={unfitDays.includes(date)}
                    isSelected={date === selectedDate}
                    isTrackerAbsent={isTrackerAbsent}
                    now={props.now}
                    onPress={props.select}
                    screenName={screenName}
                  />
                );
              })
            : null}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {flexDirection: 'row', alignItems: 'center'},
  title: {flex: 1, marginLeft: 32},
  calendar: {width: 24, height: 24},
  // As high while it loads: the day below stays where it is.
  week: {flexDirection: 'row', height: 60, alignItems: 'center', justifyContent: 'center'},
});
