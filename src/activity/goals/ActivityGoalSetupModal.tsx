// The sheet's content in which goals are set, reviewed or edited: a card for each, and a button to save.
import React, {useState} from 'react';
import {useAppState} from '../../core/appState';
import {joinWithDelimiter} from '../../core/text';
import {ACTIVITY_CHALLENGE_DASHBOARD, COMMON} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LargePrimaryButton, LinkMedButton} from '../../ui/buttons/buttons';
import {CheckBoxWithText} from '../../ui/inputs/checkBoxes';
import {Header3, ParaMed} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import {BaselineType, type EligibleGoal, type MetricGoal} from '../activityDashboardApi';
import {getMetricName, getReason, Reason, type GoalMap} from '../goalValues';
import {SheetContent} from '../SheetContent';
import {GoalCard} from './GoalCard';
import {getKeptGoals, getRange, getShownGoals, hasBaselineFor, type Baseline} from './goalFlow';

/**
 * Extends the baseline, so a whole question can be spread into the props.
 */
interface ActivityGoalSetupModalProps extends Baseline {
  title: string;
  description: string;
  /** Leads to what goals are recommended. */
  onHelp: () => void;
  /** What is chosen at first. */
  selectedGoals: MetricGoal[];
  /**
   * Left out in the first round. Where given, it widens the range of the cards and supplies what
   * the checkbox restores.
   */
  currentGoals?: Partial<GoalMap>;
  /** Nothing can be saved before something has changed. */
  isEditMode?: boolean;
  /** Offers to leave all goals as they are. */
  canKeepGoals?: boolean;
  onSubmit: (goals: MetricGoal[]) => void;
  screenName: string;
}

/**
 * Compares without regard to order, because choose moves the changed metric to the end of the
 * list. The reason counts too: the same value with another reason is a change.
 */
const isSameSelection = (a: MetricGoal[], b: MetricGoal[]) =>
  a.length === b.length &&
  a.every(goal =>
    b.some(
      ({metric, value, reason}) => metric === goal.metric && value === goal.value && reason === goal.reason,
    ),
  );

/**
 * Holds the selection for all cards and passes it to onSubmit as a whole. It may contain goals
 * without a card, such as the MVPA goal of somebody unfit, and these are submitted as well.
 */
export function ActivityGoalSetupModal(props: ActivityGoalSetupModalProps) {
  const {selectedGoals, currentGoals, eligibleGoals, baselines, screenName, isEditMode, onSubmit} = props;
  const {t} = useTranslation(ACTIVITY_CHALLENGE_DASHBOARD);
  const {t: tCommon} = useTranslation(COMMON);
  const isUserGAQFit = useAppState('isUserGAQFit');
  // Only the first selectedGoals are taken in, so a parent that renders again with a new array
  // doesn't undo the user's choices.
  const [selection, setSelection] = useState(selectedGoals);
  const [isKept, setIsKept] = useState(false);

  // A goal whose reason is notFound can be saved untouched, even in edit mode.
  const isUnchanged =
    isEditMode &&
    isSameSelection(selection, selectedGoals) &&
    !selection.some(({reason}) => reason === Reason.notFound);
  // An expired baseline has no average worth showing. A re-evaluated one shows its averages even
  // when all are 0; any other needs at least one above 0.
  const showsAverage =
    !props.isExpiredBaseline &&
    (props.baselineType === BaselineType.REEVALUATED || hasBaselineFor(eligibleGoals, baselines));

  // Judges the value against the range on the card, not the options alone, so a present goal that
  // is no longer an option counts as custom. With 7 recommended and a range of 6 and 7, stepping
  // down gives 6 as custom, and stepping back up gives 7 as recommended.
  const choose = (goal: EligibleGoal, range: number[], value: number) => {
    const metric = getMetricName(goal.metric)!;
    const chosen = {metric, value, reason: getReason(value, {...goal, options: range}) || Reason.custom};
    // Removes the metric's earlier entry first, so that no metric is in the list twice. The
    // updater form builds on the latest selection.
    setSelection(others => [...others.filter(other => other.metric !== metric), chosen]);
  };
  // isKept still has its value from before the tap. Ticking replaces the whole selection with the
  // present goals; unticking returns to the first suggestion, and steps taken before are gone.
  const keep = () => {
    setIsKept(!isKept);
    setSelection(isKept ? selectedGoals : getKeptGoals(currentGoals ?? {}));
  };
  // No entry, or one of 0, falls back to the recommended value; getRange doesn't add a present
  // goal of 0 either.
  const valueOf = ({metric, recommended}: EligibleGoal) =>
    selection.find(goal => goal.metric === getMetricName(metric))?.value || recommended;
  // Also makes the ids: "Save" gives "Save-testId", and a text of several words is split for the
  // analytics id.
  const saveText = tCommon('Global-CTA-Save');

  return (
    <SheetContent
      button={
        <LargePrimaryButton
          text={saveText}
          testID={`${saveText}-testId`}
          appAnalyticsId={joinWithDelimiter([screenName, ...saveText.split(' ')])}
          disabled={!selection.length || isUnchanged}
          onPress={() => onSubmit(selection)}
        />
      }
    >
      <Header3 weight={FontWeight.ExtraBold} text={props.title} textAlign="center" />
      <ParaMed weight={FontWeight.Regular} text={props.description} textAlign="center" />
      <LinkMedButton
        text={t('ActivityChallenge-Goal-Option-Header-CTA')}
        testID="my-personal-goal-link"
        appAnalyticsId={joinWithDelimiter([screenName, 'WhatGoalsShouldISet'])}
        onPress={props.onHelp}
      />
      {getShownGoals(eligibleGoals, isUserGAQFit).map(goal => {
        // The same range goes to the card and to choose, so the buttons and the reason agree about
        // what can be chosen.
        const range = getRange(goal, currentGoals);
        return (
          <GoalCard
            key={goal.metric}
            metric={goal.metric}
            average={showsAverage ? baselines[goal.metric] : undefined}
            range={range}
            value={valueOf(goal)}
            onChange={value => choose(goal, range, value)}
            disabled={isKept}
            screenName={screenName}
          />
        );
      })}
      {props.canKeepGoals ? (
        <CheckBoxWithText
          centerCheckBox
          checked={isKept}
          onPress={keep}
          text={t('ActivityChallenge-Retain-Goals-Desc')}
          appAnalyticsId={joinWithDelimiter([screenName, 'retainGoalsCheck'])}
        />
      ) : null}
    </SheetContent>
  );
}
