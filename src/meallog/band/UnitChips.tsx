/*
 * Lays out units as a wrapping row of chips and colours the chosen one. The choice belongs to the
 * parent: a press only passes the unit to onChoice, and the colour moves when a new name comes
 * back as chosen.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {Touchable} from '../../ui/buttons/Touchable';
import {ParaSmall} from '../../ui/text/text';
import {ColorName, ColorType, defaultColor, defaultShadow, FontWeight} from '../../ui/theme/theme';
import type {FoodUnit} from '../foodApi';

interface UnitChipsProps {
  /**
   * Sorted in a copy, because sort works in place and would reorder the caller's array. Factors of
   * 100, 1 and 15 come out as 1, 15, 100.
   */
  units: FoodUnit[];
  /** A unit's name. */
  chosen: string;
  onChoice: (unit: FoodUnit) => void;
}

/** The smallest unit first. */
export const UnitChips = ({units, chosen, onChoice}: UnitChipsProps) => (
  <View style={styles.row}>
    {[...units]
      .sort((a, b) => a.multiplicationFactor - b.multiplicationFactor)
      .map(unit => {
        // Matched by name, so names must differ within units for a single chip to be marked.
        const isChosen = unit.name === chosen;
        return (
          <Touchable
            key={unit.id}
            style={[styles.chip, isChosen && styles.chosen]}
            reach={{vertical: 6}}
            accessibilityState={{selected: isChosen}}
            appAnalyticsId="LoggedItems-PortionTab-Card"
            onPress={() => onChoice(unit)}
          >
            <ParaSmall weight={FontWeight.SemiBold} text={unit.name} />
          </Touchable>
        );
      })}
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 12},
  chip: {
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 16,
    backgroundColor: ColorName.White,
    ...defaultShadow,
  },
  chosen: {backgroundColor: defaultColor(ColorType.Secondary, 1)},
});
