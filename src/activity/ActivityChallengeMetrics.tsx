// A day's metrics: the arc with a message in its middle, and a cell for each metric below.
import React, {memo, type ReactNode} from 'react';
import {Image, StyleSheet, useWindowDimensions, View} from 'react-native';
import {appToday, BIG_DATE, dayjs} from '../core/dates';
import {useFeatureFlag} from '../core/featureFlags';
import {featureToggleNames} from '../core/featureToggles';
import {useScreenNavigation} from '../core/screenProps';
import {commaSeparateDigits, joinWithDelimiter} from '../core/text';
import {AppAssets} from '../assets/AppAssets';
import {DASHBOARD_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {SymbolButton} from '../ui/buttons/buttons';
import {Touchable} from '../ui/buttons/Touchable';
import {IntegratedProgressBar} from '../ui/charts/IntegratedProgressBar';
import {ParaLarge, ParaMed, ParaSmall, ParaSmallest} from '../ui/text/text';
import {defaultSpacing, FontWeight, Opacity, SpacingType} from '../ui/theme/theme';
import {getLocalisedValue} from './goalValues';
import {showMVPAInformation} from './MVPAInformationModal';
import {getIntegratedDashboardMessage, isPromptAvailable, PromptSource, PromptTemplate} from './prompts';
import {usePromptEffect} from './usePromptEffect';

export interface MetricEntry {
  isDisabled: boolean;
  /** Answers a tap also while disabled. */
  isClickable?: boolean;
  title: string;
  testID: string;
  name: 'Steps' | 'MVPA' | 'Sleep' | 'Calories';
  icon: ReactNode;
  progressValue: number | string | undefined;
  targetDescription: number | string;
  metricColor: string;
  onPress: () => void;
  progressPercentage: number;
}
export type MetricEntries = Record<string, MetricEntry | undefined>;

interface ActivityChallengeMetricsProps {
  /** In the order in which they are shown. */
  metrics: MetricEntries;
  screenName: string;
  /** Nothing counts the user's steps: there are no values. */
  isTrackerAbsent: boolean;
  /** The date above the arc. */
  showHeader?: boolean;
  /** Puts a pencil beside the date. */
  onEditGoals?: () => void;
  /** A tap on the arc. */
  navigationCallBack?: () => void;
  /** "YYYY-MM-DD"; today when missing. */
  selectedDate?: string;
  now?: number;
  /** On the page "My progress"; else at home. */
  isDailyDashboard?: boolean;
}

export function ActivityChallengeMetrics(props: ActivityChallengeMetricsProps) {
  const {metrics, screenName, isTrackerAbsent, navigationCallBack, isDailyDashboard = false} = props;
  const {width} = useWindowDimensions();
  const {message, picture} = useArcMessage(props);
  const entries = Object.values(metrics).filter(entry => !!entry);
  const arc = (
    <IntegratedProgressBar
      width={ARC_SHARE * (width - 48)}
      message={message}
      assetURL={picture}
      data={entries.map(({progressPercentage, metricColor}) => ({progressPercentage, color: metricColor}))}
    />
  );
  return (
    <View style={styles.card}>
      {props.showHeader ? <Header {...props} /> : null}
      {navigationCallBack ? (
        <Touchable
          testID="activity-challenge-metric-arc"
          accessibilityText={joinWithDelimiter(['My progress', message?.trim()], ': ')}
          appAnalyticsId={`${screenName}-activity-challenge-metrics`}
          onPress={navigationCallBack}
        >
          {arc}
        </Touchable>
      ) : (
        arc
      )}
      <View style={styles.cells}>
        {entries.map(entry => (
          <MetricCell
            key={entry.name}
            entry={entry}
            isTrackerAbsent={isTrackerAbsent}
            isDailyDashboard={isDailyDashboard}
            screenName={screenName}
          />
        ))}
      </View>
    </View>
  );
}

const isShownToday = (date: string | undefined, now?: number) => !date || date === appToday(now);

/** The back end's words where it has some for today, else the app's own. */
function useArcMessage({
  metrics,
  isTrackerAbsent,
  selectedDate,
  now,
  isDailyDashboard,
}: ActivityChallengeMetricsProps) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  const hasPrompts = useFeatureFlag(featureToggleNames.promptsAndAnimationToggle);
  const source = isDailyDashboard ? PromptSource.ACTIVITY_DASHBOARD : PromptSource.DASHBOARD;
  const {prompt, fetch} = usePromptEffect(source, PromptTemplate.ARC, isTrackerAbsent);
  const own = getIntegratedDashboardMessage({
    metrics,
    selectedDate,
    isTrackerAbsent,
    isProgressPage: isDailyDashboard,
    hasPrompts,
    now,
  });
  const ownMessage = own.trim() ? t(own) : own;
  if (!hasPrompts || isTrackerAbsent || !isShownToday(selectedDate, now)) return {message: ownMessage};
  if (isPromptAvailable(prompt, fetch.isError)) return {message: prompt.message, picture: prompt.assetUrl};
  const isAwaited = fetch.isLoading || (!prompt && !fetch.isError);
  return {message: isAwaited ? ' ' : ownMessage};
}

function Header({
  selectedDate,
  now,
  onEditGoals,
  isTrackerAbsent,
  screenName,
}: ActivityChallengeMetricsProps) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  return (
    <View style={styles.header}>
      <ParaLarge
        weight={FontWeight.ExtraBold}
        text={
          isShownToday(selectedDate, now)
            ? t('Home-ChallengeProgress-Label-DateToday')
            : dayjs(selectedDate).format(BIG_DATE)
        }
      />
      {onEditGoals ? (
        <SymbolButton
          testID="edit-goals"
          accessibilityText="Edit goals"
          disabled={isTrackerAbsent}
          appAnalyticsId={`${screenName}-EditGoals`}
          onPress={onEditGoals}
        >
          <Image source={AppAssets.images.icons.editPencil} style={styles.pencil} />
        </SymbolButton>
      ) : null}
    </View>
  );
}

interface MetricCellProps {
  entry: MetricEntry;
  isTrackerAbsent: boolean;
  isDailyDashboard: boolean;
  screenName: string;
}

/** The arc's message comes and goes without it. */
const MetricCell = memo(function MetricCell({
  entry,
  isTrackerAbsent,
  isDailyDashboard,
  screenName,
}: MetricCellProps) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  const navigation = useScreenNavigation();
  const {fontScale} = useWindowDimensions();
  const {isDisabled, isClickable, title, testID, name, icon, progressValue, onPress} = entry;

  const press = () => {
    if (isDailyDashboard || !isDisabled) onPress();
    else if (name === 'MVPA') showMVPAInformation(navigation);
  };
  const target = () => {
    const {targetDescription} = entry;
    if (isTrackerAbsent) return '/ -';
    if (name === 'Calories') return String(targetDescription);
    if (typeof targetDescription !== 'number') return '/ -';
    if (name === 'MVPA') return `/ ${targetDescription} ${t('Home-DailyProgress-Label-MVPAMins')}`;
    if (name === 'Sleep') return `/ ${targetDescription} ${t('Home-DailyProgress-Label-SleepHrs')}`;
    return `/ ${commaSeparateDigits(targetDescription)}`;
  };
  // "Consumed" is long in some languages. In a large font it takes two lines: drawn small enough for one, nobody
  // could read it.
  const isConsumed = name === 'Calories' && !/\s/.test(target());
  const takesTwoLines = isConsumed && fontScale > 1 && target().length > SHORT_WORD;
  return (
    <Touchable
      testID={testID}
      disabled={isDisabled && !isClickable}
      appAnalyticsId={joinWithDelimiter([screenName, name])}
      onPress={press}
      style={[styles.cell, {opacity: isDisabled ? Opacity.Disabled : Opacity.Enabled}]}
    >
      {icon}
      <ParaSmall
        weight={FontWeight.SemiBold}
        text={title}
        textAlign="center"
        keepsWord
        layout={styles.title}
      />
      <ParaMed
        weight={FontWeight.ExtraBold}
        text={isTrackerAbsent ? '-' : getLocalisedValue(progressValue, name.toUpperCase())}
        textAlign="center"
        testID={`progressValue-${testID}`}
      />
      <ParaSmallest
        weight={FontWeight.Regular}
        text={target()}
        textAlign="center"
        numberOfLines={2}
        keepsWord={!takesTwoLines}
        shrinksToFit
        layout={isConsumed && (fontScale > 1 ? styles.title : styles.longWord)}
        testID={`targetDescription-${testID}`}
      />
    </Touchable>
  );
});

const ARC_SHARE = 0.75;
const SHORT_WORD = 12;

const styles = StyleSheet.create({
  card: {gap: defaultSpacing(SpacingType.Medium)},
  // The pencil's height: it comes once the goals are known, and what stands below may not move then.
  header: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 32},
  pencil: {width: 20, height: 20},
  // From the top: a long unit takes a second line, and the icons stay in one row.
  cells: {flexDirection: 'row', alignItems: 'flex-start', gap: 6},
  cell: {flex: 1, alignItems: 'center', gap: 4},
  // Into the gaps beside the cell.
  title: {maxWidth: '104%', marginHorizontal: -1},
  // Into the room beside the cell: the next one's target is short.
  longWord: {maxWidth: '135%', marginHorizontal: -12},
});
