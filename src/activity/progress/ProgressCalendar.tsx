import React, {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {
  appToday,
  dayjs,
  getStartAndEndDateFor,
  setFutureEndDateToCurrentDate,
  startDateOfMonth,
} from '../../core/dates';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {CustomCalendar} from '../../ui/inputs/CustomCalendar';
import {BannerNotification} from '../../ui/overlays/banners';
import {BottomModal} from '../../ui/overlays/BottomModal';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {fetchDailyAchievementsForRange, type DailyAchievements} from '../activityDashboardApi';
import {useDailyGaqHealthStatusEffect} from '../health/useDailyGaqHealthStatusEffect';
import {Day, MonthHeader, MonthProvider} from './calendarParts';

/** What has been loaded, by the last day that it covers: the present month is asked for anew each day. */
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
  const [{firstDay, isTurnedTo}, setMonth] = useState({
    firstDay: startDateOfMonth(dayjs(selectedDate)),
    isTurnedTo: false,
  });
  const today = appToday(now);
  const range = setFutureEndDateToCurrentDate(getStartAndEndDateFor(firstDay, 'month'), now);
  const {gaqUnfitDays, hasGaqFailed, isGaqLoading} = useDailyGaqHealthStatusEffect(firstDay, range);
  const {days, isLoading} = useMonthlyData(range, months);

  return (
    <View style={styles.month}>
      <MonthProvider
        value={{
          firstDay,
          isTurnedTo,
          // Whether a day's goals were met depends on both.
          days: isGaqLoading || hasGaqFailed ? undefined : days,
          unfitDays: gaqUnfitDays,
          selectedDate,
          now,
          select,
          selectToday: () => select(today),
          screenName,
        }}
      >
        <CustomCalendar
          initialDate={firstDay}
          now={dayjs(today)}
          minDate={startDateOfMonth(dayjs(today).subtract(2, 'month'))}
          maxDate={today}
          firstDay={1}
          setSelectedMonth={date => setMonth({firstDay: startDateOfMonth(dayjs(date)), isTurnedTo: true})}
          dayComponent={Day}
          customHeader={MonthHeader}
          isLoading={isLoading || isGaqLoading}
          screenName={screenName}
        />
      </MonthProvider>
    </View>
  );
}

/** No days while the month is on its way, when it can't be had, and while the arcs are switched off. */
function useMonthlyData(range: {startDate: string; endDate: string}, months: MonthCache) {
  const hasArcs = useFeatureFlag(featureToggleNames.ipEnableADCalenderArcToggle);
  const fetchMonth = async (asked: typeof range) => {
    const days = months.get(asked.endDate) ?? (await fetchDailyAchievementsForRange(asked)).data;
    months.set(asked.endDate, days);
    return {data: {days, month: asked.startDate}};
  };
  const [answer, request] = useGetApiEffect(fetchMonth, range, {autoFetch: hasArcs}, () =>
    BannerNotification.refreshError(),
  );
  return {
    days: answer?.month === range.startDate ? answer.days : undefined,
    // A month that has been seen stands at once.
    isLoading: (request.isLoading || request.isRefreshing) && !months.has(range.endDate),
  };
}

const styles = StyleSheet.create({
  month: {paddingBottom: defaultSpacing(SpacingType.Large)},
});
