/*
 * Draws a centred card with a picture above a heading and a smaller line. It keeps no state and
 * looks nothing up: both texts are shown as passed in, so any translation has to happen before.
 */
import React from 'react';
import {Image, StyleSheet, View, type ImageSourcePropType} from 'react-native';
import {ParaLarge, ParaSmall} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, Radius, SpacingType} from '../../ui/theme/theme';

interface MealLogTabEmptyViewProps {
  /**
   * The prop must be passed, but its value may be undefined. The picture keeps its 160 by 160 box
   * then, so the texts stay where they are.
   */
  imagePath: ImageSourcePropType | undefined;
  heading: string;
  subHeading: string;
}

export const MealLogTabEmptyView = ({imagePath, heading, subHeading}: MealLogTabEmptyViewProps) => (
  <View style={styles.card}>
    <Image source={imagePath} style={styles.picture} accessibilityIgnoresInvertColors />
    <ParaLarge weight={FontWeight.ExtraBold} text={heading} textAlign="center" />
    <ParaSmall weight={FontWeight.SemiBold} text={subHeading} textAlign="center" />
  </View>
);

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: defaultSpacing(SpacingType.Small),
    padding: defaultSpacing(SpacingType.Large),
    borderRadius: Radius.Medium,
    backgroundColor: ColorName.White,
  },
  picture: {width: 160, height: 160, resizeMode: 'contain'},
});
