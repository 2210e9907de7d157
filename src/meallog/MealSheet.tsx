import React from 'react';
import {Image, StyleSheet, useWindowDimensions, type ImageSourcePropType} from 'react-native';
import {LargePrimaryButton, LinkMedButton, type ButtonProps} from '../ui/buttons/buttons';
import {SheetMessage} from '../ui/overlays/SheetMessage';
import {Radius} from '../ui/theme/theme';

type Way = Pick<ButtonProps, 'text' | 'accessibilityText' | 'appAnalyticsId' | 'disabled' | 'onPress'>;

interface MealSheetProps {
  picture: ImageSourcePropType;
  title: string;
  text?: string;
  link: Way;
  button: Way;
  screenName: string;
}

const NARROW = 330;

/** A question of the food diary: the usual answer as a button, the other one as a link above it. */
export function MealSheet({picture, link, button, ...message}: MealSheetProps) {
  const isNarrow = useWindowDimensions().width < NARROW;
  return (
    <SheetMessage
      {...message}
      picture={
        <Image
          source={picture}
          style={isNarrow && styles.smallPicture}
          resizeMode="contain"
          accessibilityIgnoresInvertColors
        />
      }
    >
      <LinkMedButton {...link} />
      <LargePrimaryButton {...button} layout={styles.button} />
    </SheetMessage>
  );
}

const styles = StyleSheet.create({
  smallPicture: {height: 120},
  button: {alignSelf: 'stretch', borderRadius: Radius.Small},
});
