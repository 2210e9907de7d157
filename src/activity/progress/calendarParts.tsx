// The header and the days of the progress calendar.
import React, {createContext, useContext} from 'react';
import {StyleSheet, View} from 'react-native';
import {dayjs} from '../../core/dates';
import {COMMON} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkMedButton} from '../../ui/buttons/buttons';
import {MonthTitle, type CalendarHeaderProps} from '../../ui/inputs/CustomCalendar';
import {ParaSmallest} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import type {DailyAchievements} from '../activityDashboardApi';
import {IntegratedTinyArc} from './IntegratedTinyArc';

interface ShownMonth {
  firstDay: string;
  /** And not what the calendar has opened with. */
  isTurnedTo: boolean;
  /** None until they can be drawn as arcs. */
  days?: DailyAchievements;
  unfitDays: string[];
  selectedDate: string;
  now: number;
  select: (date: string) => void;
  selectToday: () => void;
  screenName: string;
}

const MonthContext = createContext<ShownMonth | null>(null);

/** The calendar takes components, not elements: one that is made while drawing loses the press of a finger. */
export const MonthProvider = MonthContext.Provider;

export function Day({date}: {date?: {dateString: string; day: number}}) {
  const month = useContext(MonthContext);
  if (!date || !month) return null;
  const {days, unfitDays, selectedDate, now, select, screenName} = month;
  return (
    <View style={styles.day}>
      <IntegratedTinyArc
        date={date.dateString}
        label={String(date.day)}
        metrics={days?.[date.dateString]?.metrics}
        isUnfit={unfitDays.includes(date.dateString)}
        isSelected={date.dateString === selectedDate}
        hasArc={!!days}
        now={now}
        onPress={select}
        screenName={screenName}
      />
    </View>
  );
}

const WEEKDAYS = ['MON', 'TUE', 'WED', 'THU', 'FRI', 'SAT', 'SUN'];

export function MonthHeader({renderArrow}: CalendarHeaderProps) {
  const {t} = useTranslation(COMMON);
  const month = useContext(MonthContext);
  return (
    <>
      <View style={[styles.header, styles.month]}>
        {renderArrow('left')}
        {/* The whole calendar goes while another month is loaded. */}
        <MonthTitle text={dayjs(month?.firstDay).format('MMMM YYYY')} isNews={month?.isTurnedTo} />
        {renderArrow('right')}
        <LinkMedButton
          text={t('Global-Label-Today')}
          testID="ADCalendarViewTodayButton"
          appAnalyticsId="AD-Calendar-View-Today"
          onPress={() => month?.selectToday()}
        />
      </View>
      <View style={styles.header} aria-hidden>
        {WEEKDAYS.map(name => (
          <ParaSmallest
            key={name}
            weight={FontWeight.SemiBold}
            text={name}
            textAlign="center"
            layout={styles.weekday}
            disableDynamicFont
          />
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  header: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 4},
  // "Today" ends where the sheet's other contents do.
  month: {paddingRight: 12},
  weekday: {flex: 1},
  day: {alignSelf: 'stretch'},
});
