import React, {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {Card} from '../../ui/cards/Card';
import {ParaSmall} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import type {UsualServing} from '../foodApi';
import {AddBadge} from '../icons';
import {kcalText} from '../mealItems';

interface FoodRowProps {
  name: ReactNode;
  food: UsualServing;
  /** Before the name. */
  icon?: ReactNode;
  appAnalyticsId: string;
  disabled?: boolean;
  onPress: () => void;
}

/** A food that a press puts on the plate. */
export const FoodRow = ({name, food, icon, ...press}: FoodRowProps) => (
  <View style={styles.row}>
    <Card {...press} layout={[styles.card, !!icon && styles.besideIcon]}>
      <View style={styles.texts}>
        {name}
        <ParaSmall
          weight={FontWeight.SemiBold}
          color={defaultColor(ColorType.Base, 2)}
          text={`${kcalText(food.energy)} kcal for ${food.defaultNoOfServing} ${food.portion}`}
        />
      </View>
      <AddBadge />
    </Card>
    {/* Beside the card: a button can't hold another. */}
    {icon ? <View style={styles.icon}>{icon}</View> : null}
  </View>
);

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  row: {paddingHorizontal: medium, paddingBottom: defaultSpacing(SpacingType.Small)},
  card: {flexDirection: 'row', alignItems: 'center', gap: medium},
  besideIcon: {paddingLeft: 48},
  icon: {position: 'absolute', left: medium + 8, top: 0, bottom: 8, justifyContent: 'center'},
  texts: {flex: 1, gap: 4},
});
