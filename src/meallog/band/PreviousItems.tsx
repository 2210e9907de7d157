/*
 * Lists the saved meals of a band with their energy and no controls. It stands in for the editable
 * cards when the plate is not in edit mode, and takes names and energies from the logged meals
 * alone, without the details that editing would need.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ParaMed} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, Radius, SpacingType} from '../../ui/theme/theme';
import type {LoggedMeal} from '../foodApi';
import {energyOfLog, kcalText} from '../mealItems';

/** What was saved before, where it can't be changed. */
export function PreviousItems({meals}: {meals: LoggedMeal[]}) {
  const {t} = useTranslation(MEAL_LOG);
  return (
    <View style={styles.card}>
      {meals.map(meal => (
        <View key={meal.id} style={styles.row}>
          <ParaMed weight={FontWeight.SemiBold} text={meal.name} layout={styles.name} />
          <ParaMed
            weight={FontWeight.SemiBold}
            text={`${kcalText(energyOfLog(meal))} ${t('MealLog-Label-Kcal')}`}
            textAlign="right"
          />
        </View>
      ))}
    </View>
  );
}

const medium = defaultSpacing(SpacingType.Medium);

/**
 * The name takes the width that the energy leaves over, so a long one wraps instead of pushing the
 * number out.
 */
const styles = StyleSheet.create({
  card: {gap: 12, padding: medium, borderRadius: Radius.Small, backgroundColor: ColorName.White},
  row: {flexDirection: 'row', gap: 12},
  name: {flex: 1},
});
