// What opens each round of goals: an invitation to set the first ones, or the new averages.
import React, {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {useAppState} from '../../core/appState';
import {joinWithDelimiter} from '../../core/text';
import {AppAssets} from '../../assets/AppAssets';
import {ACTIVITY_CHALLENGE_DASHBOARD, COMMON} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {AnimationPlayer} from '../../native/animationPlayer';
import {LargePrimaryButton, LinkMedButton} from '../../ui/buttons/buttons';
import {Header3, ParaMed, ParaSmallest} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, Radius, SpacingType} from '../../ui/theme/theme';
import type {Metric} from '../activityDashboardApi';
import {formatGoalValue, getMetricName, type GoalMap} from '../goalValues';
import {iconOfMetric} from '../metricIcons';
import {SheetContent} from '../SheetContent';
import {getShownGoals, hasBaselineFor, type Baseline} from './goalFlow';

/**
 * Takes the plain Baseline, so neither introduction depends on the id or the present goals in the
 * question.
 */
interface IntroductionProps {
  question: Baseline;
  onNext: () => void;
}

/**
 * Opens the first round. The table has a single column, which holds either averages or recommended
 * goals.
 */
export function ReadyToGetStartedModal({
  question: {eligibleGoals, baselines},
  onNext,
  onWhy,
  screenName,
}: IntroductionProps & {onWhy: () => void; screenName: string}) {
  const {t} = useTranslation(ACTIVITY_CHALLENGE_DASHBOARD);
  // Leaves out the MVPA row for whoever isn't known to be fit, as the cards of the next step do.
  const goals = getShownGoals(eligibleGoals, useAppState('isUserGAQFit'));
  // One metric with an average above 0 is enough to switch the header and all rows together, so
  // the two kinds of values never mix in a column. With 4,000 steps and no sleep on record, the
  // rows read "4,000" and "0.0 hours".
  const hasBaseline = hasBaselineFor(eligibleGoals, baselines);
  return (
    <Introduction
      title={t('ActivityChallenge-ReadyToGetStarted-Modal-Title')}
      description={t('ActivityChallenge-ReadyToGetStarted-Modal-Description')}
      onNext={onNext}
      nextId={joinWithDelimiter([screenName, 'Next'])}
    >
      <LinkMedButton
        text={t('ActivityChallenge-ReadyToGetStarted-Modal-CTA')}
        appAnalyticsId={joinWithDelimiter([screenName, 'WhySetMyGoals'])}
        onPress={onWhy}
      />
      <MetricsGoalTable
        headers={[
          hasBaseline
            ? t('ActivityChallenge-Your-Average')
            : t('ActivityChallenge-ReadyToGetStarted-Recommended-Goals'),
        ]}
        rows={goals.map(({metric, recommended}) => ({
          metric,
          values: [formatGoalValue(hasBaseline ? baselines[metric] : recommended, metric)],
        }))}
      />
    </Introduction>
  );
}

/**
 * Opens a review by putting each new average beside the goal that stands now. For an expired
 * baseline readBaseline leaves every average at 0, so a dash is shown instead, with a line below
 * to explain it; a 0 would look like a measured result. A present goal that is missing is written
 * as 0.
 */
export function BaselineProgressModal({
  question: {eligibleGoals, baselines, isExpiredBaseline},
  currentGoals,
  onNext,
}: IntroductionProps & {currentGoals: Partial<GoalMap>}) {
  const {t} = useTranslation(ACTIVITY_CHALLENGE_DASHBOARD);
  const goals = getShownGoals(eligibleGoals, useAppState('isUserGAQFit'));
  return (
    <Introduction
      title={t('BaselineProgress-Header')}
      description={t('BaselineProgress-Desc')}
      onNext={onNext}
      nextId="Baseline-Progress-Next"
    >
      <MetricsGoalTable
        headers={[t('ActivityChallenge-Your-Average'), t('BaselineProgress-Current-Goal')]}
        rows={goals.map(({metric}) => ({
          metric,
          values: [
            isExpiredBaseline ? '-' : formatGoalValue(baselines[metric], metric),
            formatGoalValue(currentGoals[metric] ?? 0, metric),
          ],
        }))}
      />
      {isExpiredBaseline ? (
        <ParaMed
          weight={FontWeight.Regular}
          text={t('BaselineProgress-Expired-Average')}
          textAlign="center"
        />
      ) : null}
    </Introduction>
  );
}

/**
 * What differs between the two introductions; the rest of the look lies in the frame itself.
 */
interface FrameProps {
  title: string;
  description: string;
  onNext: () => void;
  /**
   * Passed in whole, since one introduction builds it from the screen name and the other uses a
   * fixed text.
   */
  nextId: string;
  children: ReactNode;
}

/**
 * The frame both introductions share: an animation that plays once, title, description, then
 * whatever the caller adds. The Next button goes to SheetContent separately, not among the
 * children, just as the save button does in the goal cards' sheet.
 */
function Introduction({title, description, onNext, nextId, children}: FrameProps) {
  const {t} = useTranslation(ACTIVITY_CHALLENGE_DASHBOARD);
  return (
    <SheetContent
      button={<LargePrimaryButton text={t('Global-CTA-Next')} appAnalyticsId={nextId} onPress={onNext} />}
    >
      <AnimationPlayer
        source={AppAssets.images.animations.threeWayButtons}
        loop={false}
        style={styles.animation}
      />
      <Header3 weight={FontWeight.ExtraBold} text={title} textAlign="center" />
      <ParaMed weight={FontWeight.Regular} text={description} textAlign="center" />
      {children}
    </SheetContent>
  );
}

/**
 * Both lists are matched by position, so the values of a row must come in the order of the
 * headers.
 */
interface MetricsGoalTableProps {
  headers: string[];
  /** One value for each header. */
  rows: {metric: Metric; values: string[]}[];
}

/**
 * Draws a header row with an empty corner, then a row for each metric. Headers double as React
 * keys and must therefore differ from each other, and a metric may appear in one row only.
 */
export function MetricsGoalTable({headers, rows}: MetricsGoalTableProps) {
  const {t} = useTranslation(COMMON);
  // Keeps the metric's column at about a third of the width either way: a single value column
  // takes two shares beside its one, and two value columns take one share each. A lone header is
  // both first and last, so both of its outer corners are rounded.
  const valueCell = [styles.cell, styles.value, {flex: headers.length === 1 ? 2 : 1}];
  return (
    <View style={styles.table}>
      <View style={styles.row}>
        <View style={styles.corner} />
        {headers.map((header, index) => (
          <View
            key={header}
            style={[valueCell, index === 0 && styles.first, index === headers.length - 1 && styles.last]}
          >
            <ParaSmallest weight={FontWeight.SemiBold} text={header} textAlign="center" />
          </View>
        ))}
      </View>
      {rows.map(({metric, values}) => (
        <View key={metric} style={styles.row}>
          <View style={[styles.cell, styles.label]}>
            {iconOfMetric(metric)}
            <ParaSmallest
              weight={FontWeight.SemiBold}
              text={t(`Global-Label-${getMetricName(metric)}`)}
              layout={styles.shrinking}
            />
          </View>
          {values.map((value, index) => (
            <View key={headers[index]} style={valueCell}>
              <ParaMed weight={FontWeight.SemiBold} text={value} textAlign="center" />
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * The rounded corners are given as start and end, not left and right, so they follow the writing
 * direction. The same gap of 2 parts both rows and cells, which makes the lines of the table
 * without any borders.
 */
const styles = StyleSheet.create({
  animation: {width: 160, height: 160, alignSelf: 'center'},
  table: {gap: 2},
  row: {flexDirection: 'row', gap: 2},
  // As wide as the cells below it, whose padding counts too.
  corner: {flex: 1, padding: defaultSpacing(SpacingType.Small)},
  cell: {
    justifyContent: 'center',
    padding: defaultSpacing(SpacingType.Small),
    backgroundColor: defaultColor(ColorType.Base, 4),
  },
  value: {alignItems: 'center'},
  first: {borderTopStartRadius: Radius.Small},
  last: {borderTopEndRadius: Radius.Small},
  label: {flex: 1, flexDirection: 'row', justifyContent: 'flex-start', alignItems: 'center', gap: 8},
  shrinking: {flexShrink: 1},
});
