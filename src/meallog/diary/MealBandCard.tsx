/*
 * Shows one meal of the day as a card that can be pressed, with its picture, its times and its
 * name. The energy stands beside the name only once something has been logged. Two independent
 * facts decide the look: whether the day can still be changed, which also governs pressing and the
 * add badge, and whether the band has meals. The card keeps no state, so its parent decides what a
 * press does.
 */
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {joinWithDelimiter, removeSpaces} from '../../core/text';
import {MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Card} from '../../ui/cards/Card';
import {pictureByName} from '../../ui/progress/cardSettings';
import {ParaMed, ParaSmall} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import type {MealBand} from '../foodApi';
import {AddBadge} from '../icons';
import {kcalText} from '../mealItems';

interface MealBandCardProps {
  band: MealBand;
  isEditable: boolean;
  onPress: () => void;
}

export function MealBandCard({band, isEditable, onPress}: MealBandCardProps) {
  const {t} = useTranslation(MEAL_LOG);
  const hasMeals = band.meals.length > 0;
  // Worked out for an empty band as well, but shown only when there are meals, so a meal without
  // food has no total instead of a zero.
  const energy = `${kcalText(band.totalEnergy)} ${t('MealLog-Label-Kcal')}`;
  return (
    <Card
      onPress={onPress}
      disabled={!isEditable}
      opacity={0.9}
      layout={styles.card}
      appAnalyticsId={joinWithDelimiter([
        'MealLogScreen',
        'WhatIHaveConsumed',
        removeSpaces(band.name),
        'Card',
      ])}
    >
      <Image
        source={pictureByName(AppAssets.images.icons, band.icon)}
        style={[styles.picture, !isEditable && styles.faded, !hasMeals && styles.pale]}
        accessibilityIgnoresInvertColors
      />
      <View style={[styles.texts, !isEditable && styles.faded]}>
        <ParaSmall
          weight={FontWeight.SemiBold}
          color={defaultColor(ColorType.Base, 2)}
          text={band.timeInterval}
        />
        <ParaMed weight={FontWeight.ExtraBold}>
          {band.name}
          {hasMeals ? (
            <ParaMed weight={FontWeight.Regular} text={` | ${t('MealLog-Label-Logged')}: ${energy}`} />
          ) : null}
        </ParaMed>
      </View>
      {isEditable ? <AddBadge /> : null}
    </Card>
  );
}

/**
 * The picture lists `pale` after `faded`, and the later style wins: an empty meal on a locked day
 * has a picture at 0.3, not at 0.6 or at their product. The texts only ever take `faded`.
 */
const styles = StyleSheet.create({
  card: {flexDirection: 'row', alignItems: 'center', gap: defaultSpacing(SpacingType.Medium)},
  picture: {width: 48, height: 48},
  texts: {flex: 1, gap: 4},
  pale: {opacity: 0.3},
  faded: {opacity: 0.6},
});
