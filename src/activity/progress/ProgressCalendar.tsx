import React, {useState, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {
  convertToDefaultZoneWithFormat,
  dayjs,
  getStartAndEndDateFor,
  ISO_DATE,
  setFutureEndDateToCurrentDate,
  startDateOfMonth,
} from '../../core/dates';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {COMMON} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkMedButton} from '../../ui/buttons/buttons';
import {CustomCalendar, type CalendarHeaderProps} from '../../ui/inputs/CustomCalendar';
import {BottomModal} from '../../ui/overlays/BottomModal';
import {ParaLarge, ParaSmallest} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {fetchDailyAchievementsForRange, type DailyAchievements} from '../activityDashboardApi';
import {useDailyGaqHealthStatusEffect} from '../health/useDailyGaqHealthStatusEffect';
import {IntegratedTinyArc} from './IntegratedTinyArc';

/** What has been loaded, by the first day of the month. */
export type MonthCache = Map<string, DailyAchievements>;

interface ProgressCalendarProps {
  isShown: boolean;
  close: () => void;
  selectedDate: string;
  select: (date: string) => void;
  months: MonthCache;
  now: number;
  screenName: string;
}

/** A month with each day's arc, back to two months ago. */
export function ProgressCalendar({isShown, close, select, screenName, ...month}: ProgressCalendarProps) {
  const selectAndClose = (date: string) => {
    select(date);
    close();
  };
  return (
    <BottomModal
      show={isShown}
      showCancelButton
      onCancel={close}
      testID="progress-calender-modal"
      appAnalyticsId={`${screenName}-CalendarPopup`}
    >
      {/* Made anew with each opening, so it begins with the selected day's month. */}
      <Month {...month} select={selectAndClose} screenName={screenName} />
    </BottomModal>
  );
}

function Month({
  selectedDate,
  select,
  months,
  now,
  screenName,
}: Omit<ProgressCalendarProps, 'isShown' | 'close'>) {
  const [firstDay, setFirstDay] = useState(() => startDateOfMonth(dayjs(selectedDate)));
  const today = convertToDefaultZoneWithFormat(now, ISO_DATE);
  const range = setFutureEndDateToCurrentDate(getStartAndEndDateFor(firstDay, 'month'), now);
  const {gaqUnfitDays} = useDailyGaqHealthStatusEffect(firstDay, range);
  const days = useMonthlyData(range, months);

  const renderDay = ({date}: {date?: {dateString: string; day: number}}) =>
    date ? (
      <View style={styles.day}>
        <IntegratedTinyArc
          date={date.dateString}
          label={String(date.day)}
          metrics={days?.[date.dateString]?.metrics}
          isUnfit={gaqUnfitDays.includes(date.dateString)}
          isSelected={date.dateString === selectedDate}
          hasArc={!!days}
          now={now}
          highlightColor={defaultColor(ColorType.Base, 4)}
          onPress={select}
          screenName={screenName}
        />
      </View>
    ) : null;
  return (
    <View style={styles.month}>
      <CustomCalendar
        initialDate={firstDay}
        now={dayjs(today)}
        minDate={startDateOfMonth(dayjs(today).subtract(2, 'month'))}
        maxDate={today}
        firstDay={1}
        setSelectedMonth={date => setFirstDay(startDateOfMonth(dayjs(date)))}
        dayComponent={renderDay}
        customHeader={({renderArrow}: CalendarHeaderProps) => (
          <MonthHeader firstDay={firstDay} renderArrow={renderArrow} selectToday={() => select(today)} />
        )}
        screenName={screenName}
      />
    </View>
  );
}

/** Undefined while the month is on its way, when it can't be had, and while the arcs are switched off. */
function useMonthlyData(range: {startDate: string; endDate: string}, months: MonthCache) {
  const hasArcs = useFeatureFlag(featureToggleNames.ipEnableADCalenderArcToggle);
  const fetchMonth = async (asked: typeof range) => {
    const days = months.get(asked.startDate) ?? (await fetchDailyAchievementsForRange(asked)).data ?? {};
    months.set(asked.startDate, days);
    return {data: {days, month: asked.startDate}};
  };
  const [answer] = useGetApiEffect(fetchMonth, range, {autoFetch: hasArcs});
  return answer?.month === range.startDate ? answer.days : undefined;
}

const WEEKDAYS = ['MON', 'TUE', 'WED', 'THU', 'FRI', 'SAT', 'SUN'];

interface MonthHeaderProps {
  firstDay: string;
  renderArrow: (direction: 'left' | 'right') => ReactNode;
  selectToday: () => void;
}

function MonthHeader({firstDay, renderArrow, selectToday}: MonthHeaderProps) {
  const {t} = useTranslation(COMMON);
  return (
    <>
      <View style={styles.header}>
        {renderArrow('left')}
        <ParaLarge
          weight={FontWeight.ExtraBold}
          text={dayjs(firstDay).format('MMMM YYYY')}
          accessibilityRole="heading"
        />
        {renderArrow('right')}
        <LinkMedButton
          text={t('Global-Label-Today')}
          testID="ADCalendarViewTodayButton"
          appAnalyticsId="AD-Calendar-View-Today"
          onPress={selectToday}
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
  month: {paddingBottom: defaultSpacing(SpacingType.Large)},
  header: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 4},
  weekday: {flex: 1},
  day: {alignSelf: 'stretch'},
});
