/*
 * Draws one run of small text in which only the middle part reacts to a press. The three strings
 * are joined as they are, so spaces around the link must come with the halves.
 */
import React from 'react';
import type {TextStyle} from 'react-native';
import {Para} from './text';
import {ColorName, ColorType, defaultColor, FontType, FontWeight} from '../theme/theme';

interface LinkInMiddleTextProps extends Pick<
  TextStyle,
  'fontSize' | 'lineHeight' | 'fontFamily' | 'fontWeight'
> {
  firstHalfText: string;
  linkText: string;
  secondHalfText: string;
  onPress: () => void;
  color?: string;
}

const look = {type: FontType.ParaSmall, weight: FontWeight.SemiBold};

/** One text with a link in its middle. */
export function LinkInMiddleText({
  firstHalfText,
  linkText,
  secondHalfText,
  onPress,
  color = ColorName.LinenDark,
  fontSize = 12,
  lineHeight = 16.8,
  fontFamily,
  fontWeight,
}: LinkInMiddleTextProps) {
  // Both texts need it: the nested Para sets a size of its own, 12 on 16, and so would not take
  // over the outer one. A given font family or weight goes to the outer text alone.
  const size = {fontSize, lineHeight};
  return (
    <Para
      {...look}
      color={color}
      layout={[{...size, paddingRight: 16}, !!fontFamily && {fontFamily}, !!fontWeight && {fontWeight}]}
    >
      {firstHalfText}
      <Para
        {...look}
        text={linkText}
        color={defaultColor(ColorType.Primary, 0)}
        textDecorationType="underline"
        layout={size}
        onPress={onPress}
      />
      {secondHalfText}
    </Para>
  );
}
