/*
 * Shows the day's metrics on a card, with a row below for the state of the sync and its button,
 * then a support button and a message if there are any. It holds no values of its own: they come
 * in through day, the result of useActivityWidgetEffect, and a press on the sync button calls
 * day.sync. The row joins two sources, the tracker's state on the phone and the back end's
 * summary, and a failure in the summary overrides the phone's wording. A repeated sync that leaves
 * the wording unchanged is announced separately.
 */
import React, {useEffect, useRef, type ComponentProps} from 'react';
import {StyleSheet, View} from 'react-native';
import Svg, {Circle, Path} from 'react-native-svg';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {joinWithDelimiter, pascalCase} from '../../core/text';
import {SupportedLanguages} from '../../i18n/i18n';
import {COMMON, DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {announce} from '../../native/announce';
import {getSyncStatusBarInfo, getTraslatedDateForTracker} from '../../tracker/trackerUtils';
import {SyncLinkButtonText, SyncStatus, SyncStatusText} from '../../tracker/vocabulary';
import {SmallDefaultButton, SmallLoadingButton} from '../../ui/buttons/buttons';
import {Card} from '../../ui/cards/Card';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {WarningIcon} from '../../ui/icons/marks';
import {Announced} from '../../ui/states/Announced';
import {ParaSmall} from '../../ui/text/text';
import {
  ColorName,
  ColorType,
  defaultColor,
  defaultSpacing,
  FontWeight,
  SpacingType,
} from '../../ui/theme/theme';
import type {IntegratedDashboardConfiguration, MealLogSummary} from '../dashboardData';
import {useHomeFetch} from '../homeContexts';
import {IntegratedActivityMetricsView} from './IntegratedActivityMetricsView';
import type {useActivityWidgetEffect} from './useActivityWidgetEffect';

interface DailyActivityBoardProps {
  /**
   * Typed from the hook's return value, so a field renamed or removed there shows up here as a
   * type error.
   */
  day: ReturnType<typeof useActivityWidgetEffect>;
  mealLog?: MealLogSummary;
  config?: IntegratedDashboardConfiguration;
  screenName: string;
}

/** The day's values, how its sync stands, and the button that brings in the newest steps. */
export function DailyActivityBoard({day, mealLog, config, screenName}: DailyActivityBoardProps) {
  const {t} = useTranslation(COMMON);
  const {navigate} = useScreenNavigation();
  const {summary, bluetoothErrorCount} = day;
  return (
    <Card layout={styles.board} appAnalyticsId={screenName}>
      <IntegratedActivityMetricsView
        shouldShowGoals={day.showActivityData}
        values={day.values}
        config={config}
        mealLog={mealLog}
        activitySummary={summary}
        screenName={screenName}
      />
      <SyncRow day={day} screenName={screenName} />
      {day.showGetSupport ? (
        <SmallDefaultButton
          text={t('Global-CTA-GetSupport')}
          testID="getSupportButton"
          appAnalyticsId={joinWithDelimiter([screenName, 'GetSupport'])}
          onPress={() => navigate(Navigation.TrackerSupport, {errorCount: bluetoothErrorCount})}
        />
      ) : null}
      {summary?.message ? (
        <NudgeCard
          behaviour={{status: InfoType.Default}}
          description={summary.message}
          backgroundColor={ColorName.Linen}
          appAnalyticsId={joinWithDelimiter([screenName, 'ActivitySummaryMessageCard'])}
        />
      ) : null}
    </Card>
  );
}

/** A second sync within the same minute leaves the words as they are, and so without a sound. */
function useToldAgain(status: string, syncsMade: number): void {
  // Begins with the present values, so nothing is announced when the row first appears.
  const last = useRef({status, syncsMade});
  // With the same words, a count going from 1 to 2 is announced here; if the words change too,
  // nothing is announced from here. The ref must be updated after the comparison, or no difference
  // would ever be found.
  useEffect(() => {
    const {current} = last;
    if (syncsMade !== current.syncsMade && status === current.status) announce(status);
    last.current = {status, syncsMade};
  }, [status, syncsMade]);
}

function SyncRow({day, screenName}: Pick<DailyActivityBoardProps, 'day' | 'screenName'>) {
  const {t} = useTranslation([DASHBOARD_MANAGEMENT, COMMON]);
  const {summary, isSyncing} = day;
  // The back end's failure to process an upload. day.isError, in contrast, comes from the
  // tracker's state on the phone; either one gives the row its warning look.
  const hasFailed = summary?.status === SyncStatus.FAILED;
  const info = getSyncStatusBarInfo(day.trackerState, day.activeTracker);
  const status = statusOf(info.statusText, hasFailed, summary?.lastSyncedAt);
  const action = hasFailed ? SyncLinkButtonText.TRY_AGAIN : info.actionLinkText;
  // Processing blocks the button only while enableSyncButton isn't set. After a sync the hook
  // keeps a summary with it set, so the user may sync again at once.
  const isBlocked = summary?.status === SyncStatus.PROCESSING && !summary.enableSyncButton;
  const isError = day.isError || hasFailed;
  // Compares the translated words, as these are what the user hears. As a hook, it must stay above
  // the early return.
  useToldAgain(t(status), day.syncsMade);
  if (!status && !action) return null;
  return (
    <View style={styles.row} testID="syncStatusBar">
      {status ? (
        <Announced message={t(status)} style={styles.status}>
          {isError ? <WarningIcon width={16} height={16} /> : <ClockIcon />}
          <ParaSmall
            text={t(status)}
            weight={isError ? FontWeight.SemiBold : FontWeight.Regular}
            color={defaultColor(ColorType.Base, isError ? 1 : 2)}
            layout={styles.text}
          />
        </Announced>
      ) : null}
      {action ? (
        <SyncButton
          text={t(action)}
          accessibilityText={t(action, {lng: SupportedLanguages.EN})}
          testID="syncButton"
          loading={isSyncing}
          disabled={isSyncing || isBlocked}
          appAnalyticsId={joinWithDelimiter([screenName, pascalCase(action)])}
          onPress={() => void day.sync()}
        />
      ) : null}
    </View>
  );
}

/** Waits while home itself is loading. */
function SyncButton({disabled, ...button}: ComponentProps<typeof SmallLoadingButton>) {
  // Taken from the context rather than from day, and joined with the caller's own reason to
  // disable. It is set after the spread, so the joined value is the one that counts.
  const {isLoading} = useHomeFetch();
  return <SmallLoadingButton {...button} disabled={isLoading || disabled} />;
}

/**
 * Looks for the translation key, so it must be given the text before t has been applied.
 */
const isLastUpdate = (text: string) => text.includes('Home-DailyProgress-Label-Updated');

/** The back end's last sync is newer than the phone's when another phone has synced. */
function statusOf(text: string, hasFailed: boolean, lastSyncedAt?: string): string {
  // A failure wins over any date, so the row doesn't show a last update beside the button to try
  // again.
  if (hasFailed) return SyncStatusText.GENERIC_ERROR;
  // Only a last-update text gives way to the back end's date; other states keep their own words,
  // as does a last update when the back end names no date.
  return isLastUpdate(text) && lastSyncedAt ? getTraslatedDateForTracker(lastSyncedAt) : text;
}

/**
 * Hidden from screen readers, as the words beside it say the same. It has the size of the warning
 * icon, so the text doesn't shift when one replaces the other.
 */
const ClockIcon = () => (
  <Svg width={16} height={16} viewBox="0 0 16 16" fill="none" aria-hidden>
    <Circle cx={8} cy={8} r={6.5} stroke={defaultColor(ColorType.Base, 2)} strokeWidth={1.3} />
    <Path d="M8 4.5V8l2.5 1.5" stroke={defaultColor(ColorType.Base, 2)} strokeWidth={1.3} />
  </Svg>
);

/**
 * The status and its text may shrink, so long translations wrap, and the button can move to a line
 * of its own.
 */
const styles = StyleSheet.create({
  board: {gap: defaultSpacing(SpacingType.Medium), padding: defaultSpacing(SpacingType.Medium)},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: 8,
  },
  status: {flexDirection: 'row', alignItems: 'center', gap: 4, flexShrink: 1},
  text: {flexShrink: 1},
});
