/*
 * Shows a centred heading, a tick, a text and one button, all worded by the caller. It holds no
 * state and leaves the next step to onButtonPress.
 */
import React from 'react';
import {Image, ScrollView, StyleSheet} from 'react-native';
import {pascalCase} from '../core/text';
import {AppAssets} from '../assets/AppAssets';
import {NormalPrimaryButton} from '../ui/buttons/buttons';
import {Header1, ParaLarge} from '../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../ui/theme/theme';

interface SuccessViewProps {
  headingText: string;
  contentText: string;
  /**
   * Also passed through pascalCase to form the analytics id, so rewording or translating the label
   * changes the id that is reported.
   */
  buttonText: string;
  onButtonPress: () => void;
}

/** Something has ended well; the button is the only way on. */
export const SuccessView = ({headingText, contentText, buttonText, onButtonPress}: SuccessViewProps) => (
  <ScrollView contentContainerStyle={styles.page}>
    <Header1 weight={FontWeight.ExtraBold} text={headingText} textAlign="center" lineHeight={33} />
    <Image source={AppAssets.images.icons.reportSuccessTick} />
    <ParaLarge weight={FontWeight.SemiBold} text={contentText} textAlign="center" />
    <NormalPrimaryButton
      text={buttonText}
      layout={styles.button}
      appAnalyticsId={`SuccessView-${pascalCase(buttonText)}`}
      onPress={onButtonPress}
    />
  </ScrollView>
);

/**
 * flexGrow lets the content fill a tall screen and still grow past a short one. The button
 * stretches itself because the page centres its children, which would otherwise shrink it to its
 * label.
 */
const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    gap: 40,
    // A shorter screen scrolls.
    paddingTop: 170,
    paddingHorizontal: defaultSpacing(SpacingType.Large),
    paddingBottom: defaultSpacing(SpacingType.Large),
  },
  button: {alignSelf: 'stretch'},
});
