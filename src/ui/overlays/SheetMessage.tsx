import React, {isValidElement, type ReactElement, type ReactNode} from 'react';
import {Image, StyleSheet, View, type ImageSourcePropType} from 'react-native';
import {joinWithDelimiter, pascalCase} from '../../core/text';
import {LinkMedButton, NormalPrimaryButton} from '../buttons/buttons';
import {Header3, ParaMed} from '../text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../theme/theme';

interface SheetMessageProps {
  picture?: ImageSourcePropType | ReactElement;
  title: string;
  text?: string;
  /** Between the text and the buttons. */
  children?: ReactNode;
  /** The first is the way on and stands last, the others are links above it. */
  buttons?: {text: string; onPress: () => void; accessibilityText?: string; appAnalyticsId?: string}[];
  /** The sheet's part of the buttons' analytics identifiers. */
  screenName: string;
}

/** What most sheets hold: a picture, a heading, a text, and the ways on. */
export const SheetMessage = ({
  picture,
  title,
  text,
  children,
  buttons = [],
  screenName,
}: SheetMessageProps) => (
  <View style={styles.message}>
    {isValidElement(picture) ? picture : null}
    {picture && !isValidElement(picture) ? (
      <Image source={picture as ImageSourcePropType} accessibilityIgnoresInvertColors />
    ) : null}
    <Header3 weight={FontWeight.ExtraBold} text={title} textAlign="center" />
    {text ? <ParaMed weight={FontWeight.SemiBold} text={text} textAlign="center" /> : null}
    {children}
    {buttons
      .map((button, index) => {
        const Button = index === 0 ? NormalPrimaryButton : LinkMedButton;
        return (
          <Button
            key={button.text}
            appAnalyticsId={joinWithDelimiter([screenName, pascalCase(button.text)])}
            {...button}
            layout={index === 0 ? styles.button : undefined}
          />
        );
      })
      .reverse()}
  </View>
);

const styles = StyleSheet.create({
  message: {
    alignItems: 'center',
    gap: defaultSpacing(SpacingType.Medium),
    paddingHorizontal: defaultSpacing(SpacingType.Medium),
    paddingBottom: defaultSpacing(SpacingType.Large),
  },
  button: {alignSelf: 'stretch'},
});
