/*
 * Lets the user pick a meal band from a list that folds out under a field. Only the open state
 * lives here; the band shown comes from the parent's mealBandId, so a press on an item reports the
 * band and the label changes once the parent passes a new id. While the list is open, the hardware
 * back button closes it.
 */
import React, {useCallback, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {Touchable} from '../../ui/buttons/Touchable';
import {ChevronDownIcon} from '../../ui/icons/chevrons';
import {useHardwareBackPressEffect} from '../../ui/page/backButtonEffects';
import {ParaMed} from '../../ui/text/text';
import {
  ColorName,
  ColorType,
  defaultColor,
  defaultSpacing,
  FontWeight,
  SpacingType,
} from '../../ui/theme/theme';
import type {MealBand} from '../foodApi';

interface MealBandMenuDropDownProps {
  mealBands: MealBand[];
  /** Its band is shown; a choice alone changes nothing. */
  mealBandId: number;
  /**
   * Also called when the band that is already selected is pressed, so the parent has to cope with
   * the same id.
   */
  onPress: (band: MealBand) => void;
  isDisabled?: boolean;
}

/**
 * Used for the field and the items alike: name 'Lunch' with timeInterval '11-14' reads 'Lunch
 * (11-14)'.
 */
const labelOf = ({name, timeInterval}: MealBand) => `${name} (${timeInterval})`;

export function MealBandMenuDropDown({
  mealBands,
  mealBandId,
  onPress,
  isDisabled,
}: MealBandMenuDropDownProps) {
  const [isOpen, setIsOpen] = useState(false);
  // Undefined when no band has this id; the field then gets no text instead of failing in labelOf.
  const shown = mealBands.find(({id}) => id === mealBandId);
  // True tells React Native's back handling that the press is used up, so the page itself stays.
  // The callback is memoized to keep its identity between renders.
  const close = useCallback(() => {
    setIsOpen(false);
    return true;
  }, []);
  // Registered only while the list is open; a closed menu leaves the back button to the page.
  useHardwareBackPressEffect(isOpen ? close : undefined);

  return (
    // One part of the page: whoever has chosen is led back to what shows the choice.
    <View>
      <Touchable
        style={styles.field}
        disabled={isDisabled}
        opacity={1}
        appAnalyticsId="SearchAndAddMealScreen-MealBandMenu"
        accessibilityState={{expanded: isOpen}}
        onPress={() => setIsOpen(!isOpen)}
      >
        <ParaMed
          weight={FontWeight.ExtraBold}
          text={shown && labelOf(shown)}
          textAlign="center"
          layout={styles.shrinking}
        />
        {isDisabled ? null : <ChevronDownIcon style={isOpen && styles.turned} />}
      </Touchable>
      {isOpen ? (
        <ScrollView style={styles.list}>
          {mealBands.map(band => (
            <Touchable
              key={band.id}
              style={styles.item}
              appAnalyticsId="SearchAndAddMealScreen-MealBandMenu-Item"
              accessibilityState={{selected: band.id === mealBandId}}
              onPress={() => {
                // The list folds up before the parent hears of the choice, so it is closed even if
                // the parent answers with a question and keeps the old band.
                setIsOpen(false);
                onPress(band);
              }}
            >
              <ParaMed weight={FontWeight.SemiBold} text={labelOf(band)} textAlign="center" />
            </Touchable>
          ))}
        </ScrollView>
      ) : null}
    </View>
  );
}

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: defaultSpacing(SpacingType.Small),
    minHeight: 48,
    paddingHorizontal: medium,
    backgroundColor: defaultColor(ColorType.LightPrimary, 0),
  },
  shrinking: {flexShrink: 1},
  turned: {transform: [{rotate: '180deg'}]},
  list: {flexGrow: 0, flexShrink: 0, maxHeight: 500, backgroundColor: ColorName.Linen},
  item: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: medium,
    borderBottomWidth: 1,
    borderBottomColor: ColorName.LinenDark,
  },
});
