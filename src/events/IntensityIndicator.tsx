/*
 * Draws a label and a picture for a session's intensity, in a small or a large form. The level
 * picks the pair of pictures, and a level without a pair draws nothing.
 */
import React from 'react';
import {Image, StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {Intensity} from '../api/myScheduleApi';
import {AppAssets} from '../assets/AppAssets';
import {ParaSmallest} from '../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../ui/theme/theme';

interface IntensityIndicatorProps {
  /**
   * A plain text rather than the enum, so values outside the table can arrive here.
   */
  intensity?: string;
  /**
   * Also sets the label in a heavier weight.
   */
  showLargeImage?: boolean;
  /**
   * Comes last in the style list, so it overrides the component's own styles.
   */
  layout?: StyleProp<ViewStyle>;
}

/** How hard a session is. Nothing for a session without a level. */
export function IntensityIndicator({intensity, showLargeImage, layout}: IntensityIndicatorProps) {
  // A missing level and an unknown one end the same way: no picture, and so no label either.
  const picture = pictures[intensity ?? ''];
  if (!picture) return null;
  return (
    <View
      accessible
      role="img"
      aria-label={`Intensity: ${intensity}`}
      style={[showLargeImage ? styles.large : styles.small, layout]}
    >
      {/* In English in every language. */}
      <ParaSmallest
        text="Intensity:"
        color={ColorName.LinenDark}
        weight={showLargeImage ? FontWeight.SemiBold : FontWeight.Regular}
      />
      <Image source={showLargeImage ? picture.large : picture.small} />
    </View>
  );
}

const {event} = AppAssets.images;

/**
 * A further level needs both sizes here to be shown at all. The table may stand below the
 * component because it is read only on drawing, when the module has finished loading.
 */
const pictures: Record<
  string,
  {small: typeof event.intensityLowSmall; large: typeof event.intensityLowSmall}
> = {
  [Intensity.LOW]: {small: event.intensityLowSmall, large: event.intensityLowBig},
  [Intensity.MODERATE]: {small: event.intensityModerateSmall, large: event.intensityModerateBig},
  [Intensity.VIGOROUS]: {small: event.intensityVigorousSmall, large: event.intensityVigorousBig},
};

/**
 * One gap between label and picture for both forms.
 */
const small = defaultSpacing(SpacingType.Smallest);

const styles = StyleSheet.create({
  small: {flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: small},
  large: {flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: small},
});
