/*
 * Shows a number of servings between a minus and a plus button. It keeps no count of its own: a
 * press works out the next value and hands it to onChange, and the new number appears once the
 * parent passes it back as servingValue. At a limit onChange isn't called, and the press goes to
 * the handler for that side if the button is still enabled.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {joinWithDelimiter} from '../../core/text';
import {SymbolButton} from '../../ui/buttons/buttons';
import {Announced} from '../../ui/states/Announced';
import {ParaLarge} from '../../ui/text/text';
import {ColorName, FontWeight, Opacity, Radius} from '../../ui/theme/theme';
import {MinusIcon, PlusIcon} from '../icons';
import {fewerServings, isLeast, isMost, moreServings} from '../mealItems';

interface ServingCounterProps {
  servingValue: number;
  onChange: (serving: number) => void;
  screenName: string;
  /** Pressed although there is no further way down, or up. */
  disabledMinusPressedHandler: () => void;
  disabledPlusPressedHandler: () => void;
}

export function ServingCounter({
  servingValue,
  onChange,
  screenName,
  disabledMinusPressedHandler,
  disabledPlusPressedHandler,
}: ServingCounterProps) {
  // Where saved food can be edited, a button at its limit says why.
  const explainsLimits = useFeatureFlag(featureToggleNames.editMealLogsToggle);
  // With the flag on, a button at its limit has to stay enabled, or its press would never reach
  // the handler that explains the limit.
  const button = (name: 'Minus' | 'Plus', isAtLimit: boolean) => ({
    accessibilityText: name === 'Minus' ? 'Fewer servings' : 'More servings',
    appAnalyticsId: joinWithDelimiter([screenName, 'ServingCounter', name]),
    disabled: isAtLimit && !explainsLimits,
  });
  // Dims the icon only where the button is at its limit yet still enabled. With the flag off the
  // button is disabled instead, and the icon keeps Opacity.Enabled.
  const opacityOf = (isAtLimit: boolean) =>
    isAtLimit && explainsLimits ? Opacity.Disabled : Opacity.Enabled;
  // Worked out once per render, so that the look, the disabled state and the press agree about the
  // limit.
  const [hasLeast, hasMost] = [isLeast(servingValue), isMost(servingValue)];
  return (
    <View style={styles.row}>
      <SymbolButton
        {...button('Minus', hasLeast)}
        onPress={() => (hasLeast ? disabledMinusPressedHandler() : onChange(fewerServings(servingValue)))}
      >
        <MinusIcon color={ColorName.LinenDarkest} opacity={opacityOf(hasLeast)} />
      </SymbolButton>
      <Announced message={String(servingValue)} style={styles.value}>
        <ParaLarge weight={FontWeight.SemiBold} text={String(servingValue)} textAlign="center" />
      </Announced>
      <SymbolButton
        {...button('Plus', hasMost)}
        onPress={() => (hasMost ? disabledPlusPressedHandler() : onChange(moreServings(servingValue)))}
      >
        <PlusIcon width={16} height={16} color={ColorName.LinenDarkest} opacity={opacityOf(hasMost)} />
      </SymbolButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 4},
  value: {
    minWidth: 44,
    minHeight: 24,
    justifyContent: 'center',
    borderRadius: Radius.Small,
    backgroundColor: ColorName.Linen,
  },
});
