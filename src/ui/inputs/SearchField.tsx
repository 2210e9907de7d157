import React, {useImperativeHandle, useRef, useState, type ReactNode, type Ref} from 'react';
import {
  Image,
  Pressable,
  StyleSheet,
  TextInput,
  type StyleProp,
  type TextInputProps,
  type View,
  type ViewStyle,
} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {SymbolButton} from '../buttons/buttons';
import {
  ColorName,
  defaultSpacing,
  defaultTypography,
  FontType,
  FontWeight,
  Radius,
  SpacingType,
} from '../theme/theme';
import {staysInside} from './focus';

interface SearchFieldProps extends TextInputProps {
  /** What the clear button says to a screen reader. English. */
  clearLabel: string;
  clearAnalyticsId: string;
  /** Offers to clear the text also while the box hasn't the focus. */
  isActive?: boolean;
  /** In place of emptying the box. */
  onClear?: () => void;
  /** In place of the magnifying glass. */
  icon?: ReactNode;
  layout?: StyleProp<ViewStyle>;
  ref?: Ref<TextInput>;
}

/** A box to search in. A touch anywhere on it begins to type. */
export function SearchField({
  clearLabel,
  clearAnalyticsId,
  isActive = false,
  onClear,
  icon,
  layout,
  ref,
  ...field
}: SearchFieldProps) {
  const box = useRef<View>(null);
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => input.current!);
  const [isFocused, setIsFocused] = useState(false);

  const leave: TextInputProps['onBlur'] = event => {
    // In a browser a press on the clear button takes the focus; the button must outlast it.
    if (staysInside(box.current, event)) return;
    setIsFocused(false);
    field.onBlur?.(event);
  };
  const clear = () => {
    // The button goes with the text, and would take the focus along.
    if (isFocused) input.current?.focus();
    if (onClear) onClear();
    else field.onChangeText?.('');
  };

  return (
    <Pressable
      ref={box}
      style={[styles.box, layout]}
      accessible={false}
      tabIndex={-1}
      onPress={() => input.current?.focus()}
    >
      {icon ?? (
        <Image source={AppAssets.images.icons.search} style={styles.glass} accessibilityIgnoresInvertColors />
      )}
      <TextInput
        placeholderTextColor={ColorName.LinenDark}
        aria-label={field.placeholder}
        autoCorrect={false}
        autoCapitalize="none"
        maxFontSizeMultiplier={1.3}
        {...field}
        ref={input}
        style={styles.input}
        onFocus={event => {
          setIsFocused(true);
          field.onFocus?.(event);
        }}
        onBlur={leave}
      />
      {field.value && (isActive || isFocused) ? (
        <SymbolButton
          accessibilityText={clearLabel}
          appAnalyticsId={clearAnalyticsId}
          onBlur={leave}
          onPress={clear}
        >
          <Image
            source={AppAssets.images.icons.cross}
            style={styles.cross}
            accessibilityIgnoresInvertColors
          />
        </SymbolButton>
      ) : null}
    </Pressable>
  );
}

const HEIGHT = 44;

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: defaultSpacing(SpacingType.Small),
    minHeight: HEIGHT,
    paddingHorizontal: defaultSpacing(SpacingType.Small),
    borderRadius: Radius.Small,
    backgroundColor: ColorName.White,
  },
  glass: {width: 16, height: 16, resizeMode: 'contain'},
  cross: {width: 12, height: 12, resizeMode: 'contain'},
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: HEIGHT,
    paddingVertical: 0,
    color: ColorName.LinenDarkest,
    ...defaultTypography(FontType.ParaMed, FontWeight.SemiBold),
    lineHeight: undefined,
  },
});
