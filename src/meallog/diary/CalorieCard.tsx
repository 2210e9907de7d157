/*
 * Shows a day's total energy on a card that opens the daily summary when pressed. The summary is
 * handed over whole as a route param, so the page it opens can draw the day from the same data.
 * The card keeps nothing itself and shows whatever data it is given.
 */
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {joinWithDelimiter} from '../../core/text';
import {MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Touchable} from '../../ui/buttons/Touchable';
import {Header3, ParaSmall} from '../../ui/text/text';
import {
  ColorType,
  colors,
  defaultColor,
  defaultShadow,
  defaultSpacing,
  FontWeight,
  Radius,
  SpacingType,
} from '../../ui/theme/theme';
import type {DailyMealSummary} from '../foodApi';
import {GradientBackground} from '../GradientBackground';
import {kcalText} from '../mealItems';

interface CalorieCardProps {
  data: DailyMealSummary;
  /**
   * Part of the analytics id, so that presses on different pages can be told apart.
   */
  screenName: string;
}

export function CalorieCard({data, screenName}: CalorieCardProps) {
  const {t} = useTranslation(MEAL_LOG);
  const navigation = useScreenNavigation();
  return (
    <Touchable
      static
      style={styles.card}
      appAnalyticsId={joinWithDelimiter([screenName, 'CalorieCard', 'DailySummary'])}
      onPress={() => navigation.navigate(Navigation.DailySummaryScreen, {dashboardSummary: data})}
    >
      <GradientBackground fromColor={colors.hawkesBlue} toColor={colors.white} style={styles.content}>
        <Image source={AppAssets.images.icons.qqh} style={styles.plate} accessibilityIgnoresInvertColors />
        <View style={styles.energy}>
          <Header3 weight={FontWeight.ExtraBold} text={kcalText(data.totalEnergy)} />
          <ParaSmall weight={FontWeight.SemiBold} text={t('MealLog-Label-Kcal')} />
        </View>
        {/* The whole card is the button, and a button can't hold another. */}
        <ParaSmall
          weight={FontWeight.SemiBold}
          color={defaultColor(ColorType.Primary, 0)}
          text={t('MealLog-CTA-ViewDailySummary')}
          textAlign="center"
        />
      </GradientBackground>
    </Touchable>
  );
}

const base = defaultSpacing(SpacingType.Base);

/**
 * The picture is 96 wide and sits 24 beyond the right and bottom edges, so before it is rotated 96
 * - 24 = 72 of it lies inside, the same as the side padding that keeps the text clear of it. The
 * content clips the rest. The shadow is on the outer card because on iOS a view that clips its
 * content clips its own shadow too; both repeat the radius so that their corners match.
 */
const styles = StyleSheet.create({
  card: {borderRadius: Radius.Small, backgroundColor: colors.white, ...defaultShadow},
  content: {
    alignItems: 'center',
    gap: defaultSpacing(SpacingType.Small),
    paddingVertical: base,
    // Beside the plate.
    paddingHorizontal: 72,
    borderRadius: Radius.Small,
    overflow: 'hidden',
  },
  energy: {flexDirection: 'row', alignItems: 'baseline', gap: 4},
  plate: {
    position: 'absolute',
    right: -24,
    bottom: -24,
    width: 96,
    height: 96,
    opacity: 0.8,
    transform: [{rotate: '-15deg'}],
  },
});
