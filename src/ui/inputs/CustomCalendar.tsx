// The app's month calendar. It brings its widget along, so only screens that load on their own import it.
import React, {useState, type ComponentType, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import Calendar, {type CalendarProps} from 'react-native-calendars/src/calendar';
import {dayjs, type Dayjs} from '../../core/dates';
import {isBrowser} from '../../native/platform';
import {BackChevronIcon} from '../icons/BackChevronIcon';
import {Announced} from '../states/Announced';
import {Loader} from '../states/Loader';
import {ParaLarge, ParaSmall} from '../text/text';
import {
  ColorType,
  defaultColor,
  defaultSpacing,
  defaultTypography,
  FontType,
  FontWeight,
  SpacingType,
} from '../theme/theme';
import {AnalyticsTouchableOpacity, TouchArea} from '../buttons/Touchable';

export const CALENDAR_DATE_FORMAT = 'YYYY-MM-DD';
export const CALENDAR_MONTH_FORMAT = 'YYYY/MM';
export const CALENDAR_DAY_FONT_WEIGHT = '500';
const MONTH_TITLE_FORMAT = 'MMMM YYYY';
const WEEKDAYS = ['SUN', 'MON', 'TUE', 'WED', 'THU', 'FRI', 'SAT'];

type Direction = 'left' | 'right';

/** What a header of the caller's own receives, among others. */
export interface CalendarHeaderProps {
  renderArrow: (direction: Direction) => ReactNode;
}

interface CustomCalendarProps extends Pick<
  CalendarProps,
  'dayComponent' | 'markingType' | 'markedDates' | 'onDayPress'
> {
  /** Dates are texts in `CALENDAR_DATE_FORMAT`. Without this one the calendar opens on the month of `now`. */
  initialDate?: string;
  now: Dayjs;
  minDate?: string;
  maxDate?: string;
  /** 0 is Sunday. */
  firstDay?: number;
  hideExtraDays?: boolean;
  customHeader?: ComponentType<CalendarHeaderProps>;
  setSelectedMonth?: (date: string) => void;
  isLoading?: boolean;
  screenName?: string;
}

export function CustomCalendar({
  initialDate,
  now,
  minDate,
  maxDate,
  firstDay = 0,
  hideExtraDays = true,
  markingType = 'period',
  customHeader,
  setSelectedMonth,
  isLoading = false,
  screenName = '',
  onDayPress,
  ...widget
}: CustomCalendarProps) {
  const startDate = initialDate ?? now.format(CALENDAR_DATE_FORMAT);
  const [shown, setShown] = useState({date: startDate, startDate});
  if (shown.startDate !== startDate) setShown({date: startDate, startDate});

  const month = dayjs(shown.date);
  const isLeftDisabled = !!minDate && !month.isAfter(minDate, 'month');
  const isRightDisabled = !!maxDate && !month.isBefore(maxDate, 'month');

  function changeMonth(date: string): void {
    if (month.isSame(date, 'month')) return;
    setShown({date, startDate});
    setSelectedMonth?.(date);
  }
  function step(direction: Direction): void {
    if (direction === 'left' ? isLeftDisabled : isRightDisabled) return;
    changeMonth(month.add(direction === 'left' ? -1 : 1, 'month').format(CALENDAR_DATE_FORMAT));
  }

  if (isLoading) {
    return (
      <View role="progressbar" aria-label="Loading" style={styles.loading}>
        <Loader />
      </View>
    );
  }
  return (
    <Calendar
      {...widget}
      initialDate={shown.date}
      minDate={minDate}
      maxDate={maxDate}
      firstDay={firstDay}
      hideExtraDays={hideExtraDays}
      markingType={markingType}
      disableAllTouchEventsForDisabledDays
      theme={widget.dayComponent ? theme : themeOfOwnDays}
      customHeader={customHeader ?? MonthHeader}
      renderArrow={direction => renderArrow(direction, isLeftDisabled, isRightDisabled, screenName, step)}
      // The month is told to the widget and never taken from it: it reports late what it was told before, and
      // the two would send each other back and forth for ever.
      disableMonthChange
      onDayPress={day => {
        changeMonth(day.dateString);
        onDayPress?.(day);
      }}
    />
  );
}

interface MonthHeaderProps extends CalendarHeaderProps {
  month: {toString(format: string): string};
  firstDay: number;
}

const MonthHeader = ({month, firstDay, renderArrow: arrow}: MonthHeaderProps) => (
  <>
    <View style={styles.header}>
      {arrow('left')}
      <MonthTitle text={dayjs(month.toString('yyyy-MM-dd')).format(MONTH_TITLE_FORMAT)} />
      {arrow('right')}
    </View>
    <View style={styles.week} aria-hidden>
      {WEEKDAYS.map((_, index) => (
        <ParaSmall
          key={index}
          text={WEEKDAYS[(index + firstDay) % WEEKDAYS.length]}
          weight={FontWeight.ExtraBold}
          color={defaultColor(ColorType.Base, 7)}
          textAlign="center"
          layout={styles.weekday}
          disableDynamicFont
        />
      ))}
    </View>
  </>
);

/** Is told when the month changes. On phones the calendar's widget does it by itself. */
export const MonthTitle = ({text, isNews}: {text: string; isNews?: boolean}) => (
  <Announced message={text} isNews={isBrowser && isNews} isSilent={!isBrowser}>
    <ParaLarge
      text={text}
      weight={FontWeight.ExtraBold}
      color={defaultColor(ColorType.Base, 0)}
      accessibilityRole="heading"
    />
  </Announced>
);

/** One month arrow. Without `onPress` it is the bare picture, for a header that makes it pressable itself. */
export function renderArrow(
  direction: Direction,
  isLeftDisabled: boolean,
  isRightDisabled: boolean,
  screenName: string,
  onPress?: (direction: Direction) => void,
): ReactNode {
  const isDisabled = direction === 'left' ? isLeftDisabled : isRightDisabled;
  const button = {
    accessibilityRole: 'button',
    accessibilityLabel: `${direction === 'left' ? 'Previous' : 'Next'} Month`,
    accessibilityState: {disabled: isDisabled},
  } as const;
  const arrow = (
    <View
      testID={`change-month-${direction}-arrow`}
      style={[styles.arrow, direction === 'right' && styles.mirrored]}
      {...(onPress ? undefined : {...button, 'aria-disabled': isDisabled})}
    >
      <BackChevronIcon color={isDisabled ? defaultColor(ColorType.Base, 3) : undefined} />
    </View>
  );
  if (!onPress) return arrow;
  return (
    <AnalyticsTouchableOpacity
      {...button}
      testID={`change-month-${direction}-button`}
      appAnalyticsId={`${screenName}-${direction}-Arrow`}
      hitSlop={{top: 14, bottom: 14, left: 6, right: 6}}
      style={styles.arrowButton}
      onPress={() => onPress(direction)}
    >
      <TouchArea vertical={14} horizontal={6} />
      {arrow}
    </AnalyticsTouchableOpacity>
  );
}

const INSET = defaultSpacing(SpacingType.Small);
const DAY_SIZE = 34;
const DAY_REACH = 5;

const theme = {
  textDayFontFamily: defaultTypography(FontType.ParaLarge, FontWeight.SemiBold).fontFamily,
  textDayFontWeight: CALENDAR_DAY_FONT_WEIGHT,
  dayTextColor: defaultColor(ColorType.Base, 1),
  todayTextColor: defaultColor(ColorType.Base, 1),
  textDisabledColor: defaultColor(ColorType.Base, 3),
} as const;

// Each day reaches into the room around it, so that a finger meets it.
const themeOfOwnDays = {
  ...theme,
  weekVerticalMargin: 7 - DAY_REACH,
  'stylesheet.calendar.main': {
    // Under the names of the weekdays.
    monthView: {paddingHorizontal: INSET},
    dayContainer: {flex: 1, alignItems: 'stretch'},
  },
  'stylesheet.day.period': {
    container: {alignSelf: 'stretch', alignItems: 'center', paddingVertical: DAY_REACH},
    base: {width: DAY_SIZE, height: DAY_SIZE, alignItems: 'center', justifyContent: 'center'},
    fillers: {
      position: 'absolute',
      top: DAY_REACH,
      right: 0,
      left: 0,
      height: DAY_SIZE,
      flexDirection: 'row',
    },
  },
} as const;

const styles = StyleSheet.create({
  loading: {minHeight: 371},
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 6,
    // The arrows reach over the weekdays.
    zIndex: 1,
    paddingHorizontal: INSET,
  },
  week: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: 5,
    paddingHorizontal: INSET,
  },
  weekday: {flex: 1},
  arrow: {alignItems: 'center', justifyContent: 'center'},
  arrowButton: {width: 32},
  mirrored: {transform: [{scaleX: -1}]},
});
