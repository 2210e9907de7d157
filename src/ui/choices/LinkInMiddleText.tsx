/*
 * Nests the link's text in the outer one, so that all three parts wrap as a single paragraph while
 * only the middle answers to a press.
 */
import React from 'react';
import {Text, type TextStyle} from 'react-native';
import {ColorName, ColorType, defaultColor, KTL_MAX_FONT_SIZE_MULTIPLIER} from '../theme';

interface LinkInMiddleTextProps {
  /**
   * The parts are joined without spaces, so these belong in the texts themselves.
   */
  firstHalfText: string;
  linkText: string;
  secondHalfText: string;
  onPress: () => void;
  color?: string;
  fontSize?: number;
  lineHeight?: number;
  /**
   * For the outer text only: the link keeps `FAMILY`, though it inherits `fontWeight`.
   */
  fontFamily?: string;
  fontWeight?: TextStyle['fontWeight'];
}

const FAMILY = 'ZonaPro-SemiBold';

/** One text with a link in its middle. */
export function LinkInMiddleText({
  firstHalfText,
  linkText,
  secondHalfText,
  onPress,
  color = ColorName.LinenDark,
  fontSize = 12,
  lineHeight = 16.8,
  fontFamily = FAMILY,
  fontWeight,
}: LinkInMiddleTextProps) {
  const size = {fontSize, lineHeight};
  return (
    <Text
      maxFontSizeMultiplier={KTL_MAX_FONT_SIZE_MULTIPLIER}
      style={{...size, color, fontFamily, fontWeight, paddingRight: 16}}
    >
      {firstHalfText}
      <Text
        role="link"
        onPress={onPress}
        style={{...size, fontFamily: FAMILY, color: defaultColor(ColorType.Primary, 0)}}
      >
        {linkText}
      </Text>
      {secondHalfText}
    </Text>
  );
}
