/*
 * Shows a full-screen sheet in which the user picks a range of days and, if there are times to
 * offer, one start time. The sheet starts from the given filters but keeps its picks in its own
 * state, so taps reach nobody else. `tapDay` turns each tap into a range, `markedDays` turns that
 * range into marks for the calendar, and "Apply" closes the range with `closedRange`, hands days
 * and time to `applyFilter` together and then closes the sheet.
 */
import React, {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {dayjs, phoneToday} from '../../../core/dates';
import {joinWithDelimiter} from '../../../core/text';
import {EVENT_MANAGEMENT} from '../../../i18n/namespaces';
import {useTranslation} from '../../../i18n/useTranslation';
import {LargePrimaryButton} from '../../../ui/buttons/buttons';
import {CustomCalendar} from '../../../ui/inputs/CustomCalendar';
import {BottomModal} from '../../../ui/overlays/BottomModal';
import {Announced} from '../../../ui/states/Announced';
import {Capsule} from '../../../ui/tabs/Capsule';
import {Header3, ParaMed} from '../../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../../ui/theme/theme';
import type {EventFilterGroup} from '../../eventsService';
import {DAYS_AHEAD, daysAfter, getDateByDefaultTimeZone, type EventFilters} from '../exploreRules';
import {closedRange, markedDays, tapDay, type DayRange} from './filterRules';

interface EventsFilterCalendarProps extends SheetProps {
  showModal: boolean;
}
interface SheetProps {
  /**
   * Called both on cancel and after applying, so it must only hide the sheet and not touch the
   * filters.
   */
  close: () => void;
  /** Ranges like "09:00 - 12:00". */
  times: EventFilterGroup['filters'];
  filters: EventFilters;
  /**
   * Gets both keys each time. One with nothing chosen is undefined, which the receiver has to read
   * as "remove it" and not as "leave it as it was".
   */
  applyFilter: (choices: Pick<EventFilters, 'eventDate' | 'eventTime'>) => void;
  screenName: string;
}

/** On which days, and when they start. Closing it without applying changes nothing. */
export const EventsFilterCalendar = ({showModal, ...sheet}: EventsFilterCalendarProps) => (
  <BottomModal
    show={showModal}
    fullScreen
    showCancelButton
    onCancel={sheet.close}
    appAnalyticsId={joinWithDelimiter([sheet.screenName, 'CalendarPopup'])}
  >
    <DaysAndTime {...sheet} />
  </BottomModal>
);

/**
 * Joins the stored pair and splits it again, so it has to match the text of the options exactly:
 * ['09:00', '12:00'] becomes "09:00 - 12:00", which is compared with `filterValue`. With other
 * spacing no option would show as selected.
 */
const TIMES = ' - ';

function DaysAndTime({close, times, filters, applyFilter, screenName}: SheetProps) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  // Without stored days both are undefined, which is the empty range that `tapDay` and
  // `markedDays` accept.
  const [startDate, endDate] = filters.eventDate ?? [];
  // The filters are read for the first draw only; a later change of the prop doesn't move a range
  // that is being picked.
  const [range, setRange] = useState<DayRange>({startDate, endDate});
  // Kept as one text and not as a pair, so that it can be compared with an option directly.
  // Undefined matches none, and `findIndex` then gives -1.
  const [time, setTime] = useState(filters.eventTime?.join(TIMES));
  // The first day that can be picked. It is compared with the phone's day as text: only if the
  // phone is still on an earlier day does that day get a mark of its own.
  const today = getDateByDefaultTimeZone();

  return (
    <View style={styles.sheet}>
      <View style={styles.choices}>
        <Header3 text={t('FilterEvents-Heading-EventDate')} weight={FontWeight.ExtraBold} />
        <View style={styles.row}>
          <ChosenDay label={t('Global-CTA-From')} day={range.startDate} />
          <ChosenDay label={t('Global-CTA-To')} day={range.endDate} />
        </View>
        <CustomCalendar
          now={dayjs(today)}
          minDate={today}
          maxDate={daysAfter(today, DAYS_AHEAD)}
          markedDates={{
            ...(phoneToday() < today && {[phoneToday()]: gone}),
            ...Object.fromEntries(
              Object.entries(markedDays(range)).map(([day, mark]) => [day, {...mark, ...chosen}]),
            ),
          }}
          onDayPress={({dateString}) => setRange(last => tapDay(last, dateString))}
          screenName={screenName}
        />
        {times.length ? (
          <>
            <Header3 text={t('FilterEvents-Heading-EventStartTime')} weight={FontWeight.ExtraBold} />
            <Capsule
              items={times}
              selectedIndex={times.findIndex(({filterValue}) => filterValue === time)}
              onSelected={index => setTime(times[index]?.filterValue)}
              customCapsuleViewStlye={styles.times}
              appAnalyticsId={joinWithDelimiter([screenName, 'Calendar', 'StartTime'])}
            />
          </>
        ) : null}
      </View>
      <LargePrimaryButton
        text={t('Global-CTA-Apply')}
        onPress={() => {
          // The day is asked for anew, as midnight may have passed since the last draw: 2 to 4
          // March, applied on 3 March, becomes 3 to 4 March. A single day is given as both start
          // and end, and no day at all gives undefined.
          applyFilter({
            eventDate: closedRange(range, getDateByDefaultTimeZone()),
            eventTime: time?.split(TIMES) as EventFilters['eventTime'],
          });
          close();
        }}
        layout={styles.apply}
        appAnalyticsId="EventsFilterCalendar-ApplyFilter"
      />
    </View>
  );
}

/**
 * Shows one end of the range, or a hint in a paler colour while it is open. The day is both read
 * and written in UTC, so the phone's time zone can't shift it to a neighbouring date.
 */
function ChosenDay({label, day}: {label: string; day?: string}) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const text = day ? dayjs.utc(day).format('DD MMMM YYYY') : t('FilterEvents-InputText-SelectDateBelow');
  return (
    <Announced message={`${label.trim()}: ${text}`} style={styles.day}>
      <ParaMed text={`${label.trim()}:`} weight={FontWeight.SemiBold} keepsWord />
      <ParaMed
        text={text}
        weight={day ? FontWeight.ExtraBold : FontWeight.SemiBold}
        color={day ? undefined : ColorName.LinenDark}
        keepsWord
      />
    </Announced>
  );
}

// The widget draws the phone's own day as if it could be chosen, which west of Singapore may be yesterday.
const gone = {disabled: true, customContainerStyle: {paddingTop: 0}};
/**
 * Added to each day from `markedDays`, so a range from 3 to 5 March has one colour on all three
 * days, while the flags for its first and last day stay. These marks come after `gone`, so a day
 * that is in both looks chosen.
 */
const chosen = {color: ColorName.DelightGreen, textColor: ColorName.White};
const medium = defaultSpacing(SpacingType.Medium);

/**
 * The sheet grows to the height it is given, and the automatic margin above the button takes up
 * what is left, which keeps "Apply" at the bottom under short content.
 */
const styles = StyleSheet.create({
  sheet: {flexGrow: 1, gap: medium},
  choices: {gap: medium, paddingHorizontal: medium},
  row: {flexDirection: 'row', gap: medium},
  day: {flex: 1, gap: 4},
  times: {flexWrap: 'wrap', justifyContent: 'flex-start'},
  apply: {marginTop: 'auto'},
});
