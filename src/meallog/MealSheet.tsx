import React, {useRef} from 'react';
import {Image, StyleSheet, useWindowDimensions, type ImageSourcePropType} from 'react-native';
import {LargePrimaryButton, LinkMedButton, type ButtonProps} from '../ui/buttons/buttons';
import {BottomModalBox} from '../ui/overlays/BottomModalBox';
import {SheetMessage} from '../ui/overlays/SheetMessage';
import {Radius} from '../ui/theme/theme';

interface Way extends Pick<ButtonProps, 'text' | 'accessibilityText' | 'appAnalyticsId'> {
  /** Beside closing the sheet. */
  onPress?: () => void;
}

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
  const isAnswered = useRef(false);
  const answer = ({onPress}: Way) => {
    // The sheet takes presses until it has gone.
    if (isAnswered.current) return;
    isAnswered.current = true;
    BottomModalBox.hideModal();
    onPress?.();
  };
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
      <LinkMedButton {...link} onPress={() => answer(link)} />
      <LargePrimaryButton
        {...button}
        layout={styles.button}
        // The second tap of a double tap on "Save" lands here while the sheet still rises.
        onPress={() => BottomModalBox.isShowComplete() && answer(button)}
      />
    </SheetMessage>
  );
}

const styles = StyleSheet.create({
  smallPicture: {height: 120},
  button: {alignSelf: 'stretch', borderRadius: Radius.Small},
});
