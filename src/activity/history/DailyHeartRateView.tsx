/*
 * Shows one day's heart rate in a full-screen sheet: the active minutes, a line chart, its legend
 * and the info cards. The outer view asks for the day once it has a date and hands the answer to
 * an inner view, which builds the chart from it and from zones worked out by age. Chart and legend
 * share the same three colours, so they agree. A screen from the fetch handler takes the place of
 * all this, and a day without data gets the empty view.
 */
import React from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import Svg, {Circle, Path} from 'react-native-svg';
import {dayjs} from '../../core/dates';
import {joinWithDelimiter} from '../../core/text';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {ACTIVITY_HISTORY} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {TavrLineChartView, type LineChartData} from '../../ui/charts/LineChart';
import {BottomModal} from '../../ui/overlays/BottomModal';
import {FetchHandlerScreen} from '../../ui/states/FetchHandlerScreen';
import {ParaLarge, ParaMed, ParaSmall} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {Legend} from './BarChartDetails';
import {HeartRateInfoCards} from './HeartRateInfoCards';
import {historyApi, type HeartRateDay} from './historyApi';
import {heartRateZones} from './historyCharts';

interface DailyHeartRateViewProps {
  /** As the chart names it; empty until a day was chosen. */
  date: string;
  /**
   * The zone limits are derived from this, so it moves the line's colours, two of the limit lines
   * and the maximum named on the info card.
   */
  age: number;
  show: boolean;
  closeModal: () => void;
  screenName: string;
}

/**
 * Serves the light zone in chart and legend, and also the limit lines and the labels of the x
 * axis.
 */
const grey = defaultColor(ColorType.Base, 3);
const moderateColor = defaultColor(ColorType.Secondary, 0);
const vigorousColor = defaultColor(ColorType.Accent, 0);

/** A day's heart rate, coloured by how hard the heart worked. */
export function DailyHeartRateView({date, age, show, closeModal, screenName}: DailyHeartRateViewProps) {
  // Asked here, and not in the sheet: a day that is opened again stands at once.
  const [day, fetch] = useGetApiEffect(historyApi.fetchHeartRates, {date}, {autoFetch: !!date});
  // The API layer turns an answer without its curve into null, which ends in the empty view. A
  // curve with no points left is still a day and goes to the chart.
  const heartRates = day ? (
    <HeartRates day={day} age={age} screenName={screenName} />
  ) : (
    <EmptyActivityHistoryView />
  );
  // FetchHandlerScreen is called as a function because `??` needs its result: a JSX element is
  // never null, so the heart rates would never show. Any hooks in it run as part of this
  // component, so the call must stay unconditional.
  return (
    <BottomModal
      show={show}
      fullScreen
      showCancelButton
      onCancel={closeModal}
      appAnalyticsId={joinWithDelimiter([screenName, 'DailyHeartRatePopup'])}
    >
      {FetchHandlerScreen({fetch}) ?? heartRates}
    </BottomModal>
  );
}

function chartDataOf(day: HeartRateDay, age: number): LineChartData {
  // At 40 years the maximum is 180, which puts moderate at 115 and vigorous at 136. The line is
  // then grey from 0, changes colour at 115 and again at 136.
  const {moderate, vigorous} = heartRateZones(age);
  // Value and label come from one number, so they cannot drift apart. It has to be whole by then,
  // which is why the day's maximum is floored first: 187.6 reads "187bpm".
  const limit = (value: number) => ({value, label: `${value}bpm`, color: grey});
  // `x` and `y` belong together by index. The API layer has already dropped both halves of a point
  // when either was not a finite number.
  return {
    x: day.x,
    y: day.heartRates,
    visibleXRangeMinimum: day.minX,
    visibleXRangeMaximum: day.maxX,
    xLabelColor: grey,
    unit: 'bpm',
    colors: [
      {value: 0, color: grey},
      {value: moderate, color: moderateColor},
      {value: vigorous, color: vigorousColor},
    ],
    limits: [limit(Math.floor(day.maxHeartRate)), limit(moderate), limit(vigorous)],
  };
}

/** "18:00", from minutes after midnight. */
function timeOf(minutes: number): string {
  // 1110 minutes give 18 and 30. Fractions are dropped, so 90.5 gives 1 and 30, and nothing wraps
  // at the end of the day: 1440 becomes 24 and 0.
  const [hour, minute] = [Math.floor(minutes / 60), Math.floor(minutes % 60)];
  // Two digits for each part, so 1 and 5 read "01:05".
  return [hour, minute].map(part => String(part).padStart(2, '0')).join(':');
}

function HeartRates({day, age, screenName}: {day: HeartRateDay; age: number; screenName: string}) {
  const {t} = useTranslation(ACTIVITY_HISTORY);
  // The chart's height follows the window's width and is worked out again when that changes: a
  // width of 376 gives 0.75 * 360, which is 270.
  const {width} = useWindowDimensions();
  // The new names double as the keys under which `t` receives the numbers, so renaming one also
  // changes what the translated text has to ask for.
  const {totalMvpaMins: totalMVPA, moderateMvpaMins: moderateMVPA, vigorousMvpaMins: vigorousMVPA} = day;
  return (
    <View style={styles.day}>
      <View style={styles.head}>
        <View style={styles.column}>
          <ParaSmall
            weight={FontWeight.SemiBold}
            text={dayjs(day.date).format('DD MMM, YYYY')}
            accessibilityRole="heading"
          />
          <ParaLarge
            weight={FontWeight.ExtraBold}
            text={t('ActivityHistory-Modal-MVPACalc-Title', {totalMVPA})}
          />
        </View>
        <View>
          <ParaSmall
            weight={FontWeight.SemiBold}
            textAlign="right"
            text={t('ActivityHistory-Modal-MVPACalc-Label-ModerateCalc', {moderateMVPA})}
          />
          <ParaSmall
            weight={FontWeight.SemiBold}
            textAlign="right"
            text={t('ActivityHistory-Modal-MVPACalc-Label-VigorousCalc', {vigorousMVPA})}
          />
        </View>
      </View>
      <TavrLineChartView
        data={chartDataOf(day, age)}
        style={{height: 0.75 * (width - 16)}}
        accessibilityText="Heart rate"
        testID="line-chart"
        xLabelOf={timeOf}
      />
      <Legend
        isLine
        items={[
          {color: grey, label: 'ActivityHistory-Label-light'},
          {color: moderateColor, label: 'ActivityHistory-Label-Moderate'},
          {color: vigorousColor, label: 'ActivityHistory-Label-Vigorous'},
        ]}
      />
      <HeartRateInfoCards
        maxHeartRate={`${heartRateZones(age).maximum}bpm`}
        screenName={joinWithDelimiter([screenName, 'DailyHeartRate'])}
      />
    </View>
  );
}

/** For a day of which nothing is known. */
export function EmptyActivityHistoryView() {
  const {t} = useTranslation(ACTIVITY_HISTORY);
  const color = defaultColor(ColorType.Base, 1);
  // The drawing is hidden from screen readers, so the text below it carries the message alone.
  return (
    <View style={styles.empty}>
      <Svg width={65} height={65} viewBox="0 0 65 65" fill="none" aria-hidden>
        <Circle cx={32.5} cy={32.5} r={30} stroke={color} strokeWidth={3} />
        <Circle cx={22} cy={25} r={3.5} fill={color} />
        <Circle cx={43} cy={25} r={3.5} fill={color} />
        <Path d="M20 47c3-6 7.5-9 12.5-9S42 41 45 47" stroke={color} strokeWidth={3} strokeLinecap="round" />
      </Svg>
      <ParaMed
        weight={FontWeight.SemiBold}
        text={t('ActivityHistory-Modal-EmptyState')}
        color={defaultColor(ColorType.Base, 2)}
        textAlign="center"
        accessibilityRole="heading"
      />
    </View>
  );
}

const medium = defaultSpacing(SpacingType.Medium);

/**
 * `minHeight` keeps the empty view from shrinking to its content where the parent leaves no height
 * for `flex` to fill.
 */
const styles = StyleSheet.create({
  day: {gap: medium, padding: medium},
  head: {flexDirection: 'row', alignItems: 'flex-end', gap: defaultSpacing(SpacingType.Small)},
  column: {flex: 1},
  empty: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: medium, minHeight: 300},
});
