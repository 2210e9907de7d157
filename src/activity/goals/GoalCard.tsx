// One metric's goal, with the buttons that step through what can be chosen.
import React, {useState} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {joinWithDelimiter} from '../../core/text';
import {AppAssets} from '../../assets/AppAssets';
import {ACTIVITY_CHALLENGE_DASHBOARD, COMMON} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {AnalyticsTouchableOpacity, TouchArea} from '../../ui/buttons/Touchable';
import {Announced} from '../../ui/states/Announced';
import {ParaMed, ParaSmall} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, Radius, SpacingType} from '../../ui/theme/theme';
import type {Metric} from '../activityDashboardApi';
import {formatGoalValue, getMetricName} from '../goalValues';
import {iconOfMetric} from '../metricIcons';

/**
 * The parent owns the value; a step goes out through onChange and comes back as a new value.
 */
interface GoalCardProps {
  metric: Metric;
  /** The user's average; left out where it says nothing. */
  average?: number;
  /** Rising. */
  range: number[];
  value: number;
  onChange: (value: number) => void;
  disabled: boolean;
  screenName: string;
}

/**
 * The keys are the values of reachedEnd, so the end that was reached picks its message directly.
 */
const endMessages = {
  least: 'ActivityChallenge-Goals-Modal-Min-Error-Message',
  most: 'ActivityChallenge-Goals-Modal-Max-Error-Message',
} as const;

/**
 * Keeps no goal of its own, only whether the last step landed on an end of the range. The message
 * about that end takes the place of the average below the card.
 */
export function GoalCard({metric, average, range, value, onChange, disabled, screenName}: GoalCardProps) {
  const {t} = useTranslation(ACTIVITY_CHALLENGE_DASHBOARD);
  const {t: tCommon} = useTranslation(COMMON);
  // Only a step onto an end says so; a goal that starts there doesn't.
  const [reachedEnd, setReachedEnd] = useState<'least' | 'most' | null>(null);
  // A disabled card shows no message, even if an end was reached before.
  const end = disabled ? null : reachedEnd;
  const label = tCommon(`Global-Label-${getMetricName(metric)}`);
  // The buttons and the value add their own ending, as in
  // "ActivityGoal-UpdateGoalsPopup-STEPS-card-range-control-minus".
  const prefix = joinWithDelimiter([screenName, metric, 'card', 'range-control']);

  // The nearest lower choice, which relies on the range rising. It is found by comparison, not by
  // index, so a value outside the range works too: with 6, 7 and 8 to choose from, 6.5 leads down
  // to 6 and up to 7. At the lowest choice it is undefined, which disables the minus button.
  const lower = range.findLast(step => step < value);
  // The same upwards: the first larger choice is the nearest one.
  const higher = range.find(step => step > value);
  // Passes the new value up and notes whether it is the end in that direction. With 6, 7 and 8,
  // going from 7 to 6 shows the message for the least, and going back to 7 clears it. With only 6
  // and 7, each step lands on an end and shows a message.
  const step = (next: number | undefined, last: number | undefined, atEnd: 'least' | 'most') => {
    // The button is disabled in this case; the check also narrows the type for onChange.
    if (next === undefined) return;
    onChange(next);
    setReachedEnd(next === last ? atEnd : null);
  };
  return (
    <View>
      <View style={styles.card}>
        <View style={styles.name}>
          {iconOfMetric(metric)}
          <ParaSmall weight={FontWeight.SemiBold} text={label} layout={styles.label} />
        </View>
        <StepButton
          isPlus={false}
          label={label}
          id={`${prefix}-minus`}
          disabled={disabled || lower === undefined}
          onPress={() => step(lower, range[0], 'least')}
        />
        <Announced message={formatGoalValue(value, metric)}>
          <ParaMed
            weight={FontWeight.ExtraBold}
            text={formatGoalValue(value, metric)}
            textAlign="center"
            layout={styles.value}
            testID={`${prefix}-value`}
          />
        </Announced>
        <StepButton
          isPlus
          label={label}
          id={`${prefix}-plus`}
          disabled={disabled || higher === undefined}
          onPress={() => step(higher, range.at(-1), 'most')}
        />
      </View>
      {average !== undefined && !end ? (
        <ParaSmall
          weight={FontWeight.Regular}
          textAlign="right"
          text={`${t('ActivityChallenge-Goal-Options-Footer-Prefix')} ${formatGoalValue(average, metric)}`}
        />
      ) : null}
      {end ? (
        <Announced isNews message={t(endMessages[end])}>
          <ParaSmall
            weight={FontWeight.SemiBold}
            color={defaultColor(ColorType.Error, 0)}
            textAlign="right"
            text={t(endMessages[end])}
          />
        </Announced>
      ) : null}
    </View>
  );
}

/**
 * The id serves both the tests and analytics, and the label names the metric for screen readers.
 */
interface StepButtonProps {
  isPlus: boolean;
  label: string;
  id: string;
  disabled: boolean;
  onPress: () => void;
}

const pictures = AppAssets.images.activityChallengeDashboard;

/**
 * One button for both directions. It knows nothing of ranges: the card decides when it is disabled
 * and what a press does.
 */
function StepButton({isPlus, label, id, disabled, onPress}: StepButtonProps) {
  // Four pictures, by direction and by state, since the disabled look is an image of its own and
  // not a style.
  const picture = isPlus
    ? disabled
      ? pictures.rangePlusDisable
      : pictures.rangePlus
    : disabled
      ? pictures.rangeMinusDisable
      : pictures.rangeMinus;
  // The picture carries no text, so the spoken label says what the button does, for instance
  // "Lower the goal: Steps".
  return (
    <AnalyticsTouchableOpacity
      testID={id}
      appAnalyticsId={id}
      accessibilityLabel={`${isPlus ? 'Raise' : 'Lower'} the goal: ${label}`}
      disabled={disabled}
      onPress={onPress}
      style={styles.sign}
    >
      <TouchArea vertical={6} horizontal={6} />
      <Image source={picture} />
    </AnalyticsTouchableOpacity>
  );
}

/**
 * The name takes the space that is left and may shrink. The value has a minimum width, so that the
 * buttons stay in place while shorter texts change, as from "9,500" to "10,000".
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: defaultSpacing(SpacingType.Small),
    borderRadius: Radius.Small,
    backgroundColor: defaultColor(ColorType.Base, 4),
  },
  name: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: defaultSpacing(SpacingType.Small)},
  label: {flexShrink: 1},
  value: {minWidth: 90},
  sign: {padding: defaultSpacing(SpacingType.Smallest)},
});
