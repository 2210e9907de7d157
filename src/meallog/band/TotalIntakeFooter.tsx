/*
 * Shows a meal's total energy, if there is one to show, above the button that saves the meal. It
 * holds no state: the parent decides about the total, whether saving is possible and what a press
 * does.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LargePrimaryButton} from '../../ui/buttons/buttons';
import {ParaMed} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {kcalText} from '../mealItems';

interface TotalIntakeFooterProps {
  timeband: string;
  /** kcal; without it there is no line for it. */
  totalEnergy?: number;
  /**
   * False disables the button but leaves it in its place.
   */
  canSave: boolean;
  onSave: () => void;
}

export function TotalIntakeFooter({timeband, totalEnergy, canSave, onSave}: TotalIntakeFooterProps) {
  const {t} = useTranslation(MEAL_LOG);
  // The check is for undefined and not for any falsy value, so a total of 0 still gets its line.
  return (
    <>
      {totalEnergy === undefined ? null : (
        <View style={styles.total}>
          <ParaMed
            weight={FontWeight.SemiBold}
            text={`${t('MealLog-Timeband-Label-TotalIntake', {timeband})}: `}
            numberOfLines={2}
            shrinksToFit
            textAlign="center"
          />
          <ParaMed
            weight={FontWeight.ExtraBold}
            text={`${kcalText(totalEnergy)} ${t('MealLog-Label-Kcal')}`}
          />
        </View>
      )}
      <LargePrimaryButton
        text={t('MealLog-CTA-SaveItems')}
        accessibilityText="Save item(s)"
        appAnalyticsId="SearchAndAddMealScreen-SaveItems"
        disabled={!canSave}
        onPress={onSave}
      />
    </>
  );
}

/**
 * flexWrap lets the number move below a long label, such as a meal name with a date in it.
 */
const styles = StyleSheet.create({
  total: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    padding: defaultSpacing(SpacingType.Small),
    backgroundColor: ColorName.White,
  },
});
