/*
 * Gives cards their common parts: a title, a description, a link and a layer for the disabled
 * state. The texts fix their own weight and leave colour and layout to the card, while the layer
 * is drawn over them as a sibling.
 */
import React from 'react';
import {StyleSheet, View, type StyleProp, type TextStyle} from 'react-native';
import {splitLines} from '../../core/text';
import {BulletPara} from '../text/BulletPara';
import {ParaMed, ParaSmall} from '../text/text';
import {ColorName, FontType, FontWeight, Opacity} from '../theme/theme';
import {Touchable, type AnalyticsProps} from '../buttons/Touchable';

interface CardTextProps {
  text: string;
  color?: string;
  /**
   * In `CardDescription` it counts for each paragraph by itself: with a limit of 2, a text of
   * three lines can take 6.
   */
  numberOfLines?: number;
  layout?: StyleProp<TextStyle>;
}

export const CardTitle = (props: CardTextProps) => <ParaMed weight={FontWeight.ExtraBold} {...props} />;

/** One paragraph for each line of the text; a line that starts with a bullet is drawn as one. */
export const CardDescription = ({text, ...props}: CardTextProps) => (
  <>
    {splitLines(text).map((line, index) => (
      <BulletPara key={index} type={FontType.ParaSmall} weight={FontWeight.SemiBold} text={line} {...props} />
    ))}
  </>
);

interface CardUrlProps extends CardTextProps, AnalyticsProps {
  onPress?: () => void;
  textAlign?: TextStyle['textAlign'];
  testID?: string;
  disabled?: boolean;
  /** The opacity while disabled. */
  opacity?: number;
}

/**
 * Without `onPress` the link is static. The role and the reach come after the spread props, so a
 * caller can't replace them.
 */
export const CardUrl = ({
  text,
  color = ColorName.CuriousBlue,
  textAlign,
  layout,
  onPress,
  ...touchable
}: CardUrlProps) => (
  <Touchable
    {...touchable}
    onPress={onPress}
    static={!onPress}
    accessibilityRole="link"
    reach={{vertical: 14}}
  >
    <ParaSmall weight={FontWeight.SemiBold} text={text} color={color} textAlign={textAlign} layout={layout} />
  </Touchable>
);

interface DisabledLayerProps {
  borderRadius?: number;
  color?: string;
}

/** Covers a whole card, so that nothing in it can be pressed. */
export const DisabledLayer = ({borderRadius, color = ColorName.White}: DisabledLayerProps) => (
  <View style={[styles.layer, {borderRadius, backgroundColor: color}]} />
);

/**
 * With all four edges at 0 it fills the card without moving the content; it has to come after that
 * content to lie on top.
 */
const styles = StyleSheet.create({
  layer: {position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, opacity: Opacity.Disabled},
});
