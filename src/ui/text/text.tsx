// Nearly all text of the app is drawn by these controls. Screen readers read the visible text unless
// an English `accessibilityText` replaces it.
import React, {type ReactNode} from 'react';
import {
  StyleSheet,
  Text,
  useWindowDimensions,
  type LayoutChangeEvent,
  type Role,
  type StyleProp,
  type TextStyle,
} from 'react-native';
import {i18n, SupportedLanguages} from '../../i18n/i18n';
import {useHeading} from '../../native/readingPlace';
import {pressByKey} from '../../native/keyPress';
import {fixedTextSize} from '../../native/textSize';
import {keyOfFitted, shrinkToFit} from '../../native/shrinkToFit';
import {
  ColorType,
  defaultColor,
  defaultTypography,
  FontType,
  FontWeight,
  KTL_MAX_FONT_SIZE_MULTIPLIER,
} from '../theme/theme';
import {headingSize} from './headingSize';

// Tamil letters reach below the lines of the type scale, where phones and clamped texts cut them off.
const TAMIL_LINE = 1.36;
const roomForTamil = ({
  fontSize,
  lineHeight,
}: {
  fontSize: number;
  lineHeight: number;
}): TextStyle | undefined =>
  i18n.language === SupportedLanguages.TA
    ? {lineHeight: Math.max(lineHeight, Math.ceil(fontSize * TAMIL_LINE))}
    : undefined;

interface TextProps {
  text?: string | number;
  weight: FontWeight;
  color?: string;
  textAlign?: TextStyle['textAlign'];
  layout?: StyleProp<TextStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
  testID?: string;
  /** English, whatever the app's language. */
  accessibilityText?: string;
  /** Leaves the visible text to the screen reader, which is the default. */
  readChildAccessibleText?: boolean;
  /** The phone's font-size setting never enlarges this text. */
  disableDynamicFont?: boolean;
}

export interface ParaProps extends TextProps {
  type: FontType;
  textDecorationType?: TextStyle['textDecorationLine'];
  numberOfLines?: number;
  /** For one line that must keep its end: a long text is drawn smaller. */
  shrinksToFit?: boolean;
  /** For narrow places: a text of up to three words is drawn smaller before one of them would break. */
  keepsWord?: boolean;
  onPress?: () => void;
  accessibilityRole?: Role;
  /** Shown when `text` is empty; nested texts form one run. */
  children?: ReactNode;
}

type Look = Pick<ParaProps, 'type' | 'weight' | 'disableDynamicFont'> &
  Pick<TextStyle, 'color' | 'textAlign' | 'textDecorationLine'>;

const looks = new Map<string, TextStyle>();

/** Texts that look the same share a style: browsers then know it by name, instead of reading it for each text. */
function styleOf({type, weight, disableDynamicFont, ...rest}: Look): TextStyle {
  const key = [type, weight, disableDynamicFont, ...Object.values(rest), i18n.language].join();
  const known = looks.get(key);
  if (known) return known;
  const typography = defaultTypography(type, weight);
  const {look} = StyleSheet.create({
    look: {
      ...typography,
      ...roomForTamil(typography),
      ...(disableDynamicFont && fixedTextSize(typography)),
      ...rest,
    },
  });
  looks.set(key, look);
  return look;
}

const countWords = (text: string | number = '') => String(text).trim().split(/\s+/).length;

const fontScaleCap = (isFixed?: boolean) => (isFixed ? 1 : KTL_MAX_FONT_SIZE_MULTIPLIER);

export function Para({
  type,
  weight,
  text,
  color = defaultColor(ColorType.Base, 1),
  textAlign = 'auto',
  textDecorationType = 'none',
  numberOfLines,
  shrinksToFit,
  keepsWord,
  layout,
  onPress,
  onLayout,
  testID,
  accessibilityText,
  accessibilityRole,
  disableDynamicFont,
  children,
}: ParaProps) {
  const role = accessibilityRole ?? (onPress ? 'link' : undefined);
  const words = keepsWord ? countWords(text) : Infinity;
  const keepsWords = words <= 3;
  const isFitted = shrinksToFit || keepsWords;
  const lines = keepsWords ? Math.min(words, numberOfLines ?? words) : numberOfLines;
  return (
    <Text
      key={isFitted ? keyOfFitted(text) : undefined}
      {...(onPress && pressByKey(role))}
      style={[
        styleOf({type, weight, disableDynamicFont, color, textDecorationLine: textDecorationType, textAlign}),
        layout,
      ]}
      maxFontSizeMultiplier={fontScaleCap(disableDynamicFont)}
      textBreakStrategy="simple"
      numberOfLines={lines}
      ellipsizeMode={lines ? 'tail' : undefined}
      onPress={onPress}
      onLayout={onLayout}
      {...(isFitted && shrinkToFit)}
      testID={testID}
      aria-label={accessibilityText}
      role={role}
    >
      {text === undefined || text === '' ? children : text}
    </Text>
  );
}

type StyledParaProps = Omit<ParaProps, 'type'>;
const para = (type: FontType) =>
  function StyledPara(props: StyledParaProps) {
    return <Para {...props} type={type} />;
  };

export const Head0 = para(FontType.Head0);
export const Head1 = para(FontType.Head1);
export const Head2 = para(FontType.Head2);
export const Head3 = para(FontType.Head3);
export const ParaLarge = para(FontType.ParaLarge);
export const ParaMed = para(FontType.ParaMed);
export const ParaSmall = para(FontType.ParaSmall);
export const ParaSmallest = para(FontType.ParaSmallest);
export const ParaTiniest = para(FontType.ParaTiniest);

export enum UIMode {
  /** Dark text on a light background. */
  Light = 0,
  Dark = 1,
}

export interface HeaderProps extends TextProps {
  mode?: UIMode;
  /** Without one, the font's natural line height. */
  lineHeight?: number;
}

const header = (type: FontType, level: number) =>
  function Header({
    text,
    weight,
    mode = UIMode.Light,
    color,
    textAlign,
    lineHeight,
    layout,
    ...rest
  }: HeaderProps) {
    const heading = useHeading(text);
    const window = useWindowDimensions();
    const {fontSize, fontFamily} = defaultTypography(type, weight);
    const modeColor =
      mode === UIMode.Dark ? defaultColor(ColorType.Base, 5) : defaultColor(ColorType.Base, 1);
    return (
      <Text
        ref={heading}
        // Browsers need the level; phones ignore it.
        {...(text !== undefined && text !== '' && {role: 'heading', 'aria-level': level})}
        aria-label={rest.accessibilityText}
        testID={rest.testID}
        onLayout={rest.onLayout}
        maxFontSizeMultiplier={fontScaleCap(rest.disableDynamicFont)}
        style={[
          {
            fontSize: headingSize(text, fontSize, window),
            fontFamily,
            color: color ?? modeColor,
            textAlign,
            lineHeight,
          },
          layout,
        ]}
      >
        {text}
      </Text>
    );
  };

export const Header1 = header(FontType.Head1, 1);
export const Header2 = header(FontType.Head2, 2);
export const Header3 = header(FontType.Head3, 3);
