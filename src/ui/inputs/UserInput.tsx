import React, {useImperativeHandle, useRef, useState, type Ref} from 'react';
import {
  Pressable,
  StyleSheet,
  TextInput,
  useWindowDimensions,
  View,
  type KeyboardTypeOptions,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import {removeSpaces} from '../../core/text';
import {isiOS} from '../theme/deviceMetrics';
import {FieldErrors, useErrorLink} from './FieldErrors';
import {withoutCountryCode} from './phoneNumber';
import {lineSize} from '../text/headingSize';
import {ParaSmall} from '../text/text';
import {
  ColorType,
  defaultColor,
  defaultSpacing,
  defaultTypography,
  FontType,
  FontWeight,
  KTL_MAX_FONT_SIZE_MULTIPLIER,
  opacityToHex,
  SpacingType,
} from '../theme/theme';

interface UserInputProps extends Pick<
  TextInputProps,
  'returnKeyType' | 'submitBehavior' | 'onSubmitEditing'
> {
  label: string;
  value: string;
  onChange: (text: string) => void;
  placeholder?: string;
  autoFocus?: boolean;
  inputTestID?: string;
  /** Blanks don't count. */
  maxLength?: number;
  keyboardType?: KeyboardTypeOptions;
  errors?: string[];
  /** By a banner: nobody wants to hear them twice. */
  areErrorsTold?: boolean;
  /** Only `false` stops a numeric field from showing its digits in groups of four. */
  formatUserInput?: boolean;
  layout?: StyleProp<ViewStyle>;
  editable?: boolean;
  minHeight?: number;
  disabledInput?: boolean;
  disabledInputStyle?: StyleProp<TextStyle>;
  onBlur?: () => void;
  /** Missing while the field takes no input. */
  ref?: Ref<TextInput | null>;
}

const groupInFours = (digits: string) => digits.replace(/(\d{4})\s*/g, '$1 ').trim();
const countBlanks = (text: string) => text.length - removeSpaces(text).length;

export function UserInput({
  label,
  value,
  onChange,
  placeholder,
  autoFocus,
  inputTestID,
  maxLength,
  keyboardType = 'default',
  errors,
  areErrorsTold,
  formatUserInput,
  layout,
  editable,
  minHeight,
  disabledInput,
  disabledInputStyle,
  onBlur,
  ref,
  ...keys
}: UserInputProps) {
  const field = useRef<TextInput>(null);
  const [isFocused, setIsFocused] = useState(false);
  const window = useWindowDimensions();
  useImperativeHandle<TextInput | null, TextInput | null>(ref, () =>
    editable === false ? null : field.current,
  );
  const isNumeric = keyboardType === 'numeric';
  const isRefused = !!errors?.length;
  const link = useErrorLink(isRefused);
  const number = useNumberText({value, onChange, maxLength, isGrouped: formatUserInput !== false});
  const shown = isNumeric ? number.shown : value;
  const hint = shown ? undefined : placeholder;
  // As high as with text, whose letters may be larger than the hint's.
  const ownHeight =
    LINE * Math.min(window.fontScale, KTL_MAX_FONT_SIZE_MULTIPLIER) +
    2 * defaultSpacing(SpacingType.Smallest);

  return (
    <View style={layout}>
      {/* A tap on the label is meant for the field. */}
      <Pressable
        testID="inputContainer"
        accessible={false}
        tabIndex={-1}
        onPress={() => field.current?.focus()}
        style={[styles.container, {borderBottomColor: lineColor(isFocused, isRefused)}]}
      >
        <ParaSmall
          weight={FontWeight.SemiBold}
          text={label}
          color={defaultColor(ColorType.Base, 2)}
          layout={styles.label}
          testID={inputTestID && `${inputTestID}-Label`}
        />
        <TextInput
          ref={field}
          value={shown}
          onChangeText={isNumeric ? number.type : onChange}
          onFocus={() => setIsFocused(true)}
          onBlur={() => {
            onBlur?.();
            setIsFocused(false);
            number.tidy();
          }}
          placeholder={placeholder}
          placeholderTextColor={`${defaultColor(ColorType.Base, 3)}${opacityToHex(0.5)}`}
          autoFocus={autoFocus}
          testID={inputTestID}
          aria-label={label}
          {...link.field}
          // Of a pasted number, the platform would cut what comes after the country code and the blanks.
          maxLength={isNumeric || maxLength === undefined ? undefined : maxLength + countBlanks(shown)}
          keyboardType={keyboardType}
          editable={editable}
          {...keys}
          autoCorrect={false}
          autoComplete="off"
          autoCapitalize={keyboardType === 'email-address' ? 'none' : undefined}
          contextMenuHidden
          maxFontSizeMultiplier={KTL_MAX_FONT_SIZE_MULTIPLIER}
          underlineColorAndroid="transparent"
          style={[
            styles.field,
            hint && {fontSize: lineSize(hint, FONT.fontSize, MARGINS, window)},
            {minHeight: minHeight ?? ownHeight},
            disabledInput && disabledInputStyle,
          ]}
        />
      </Pressable>
      <FieldErrors id={link.id} errors={errors} areTold={areErrorsTold} />
    </View>
  );
}

interface NumberText {
  value: string;
  onChange: (digits: string) => void;
  maxLength?: number;
  isGrouped: boolean;
}

/** A number as it is shown, and what to make of a change to that. */
function useNumberText({value, onChange, maxLength = Infinity, isGrouped}: NumberText) {
  // What is mended in the middle stays as typed until the field is left: grouped anew, the caret would jump
  // to the end, and the next digit with it.
  const [mended, setMended] = useState<string>();
  const grouped = isGrouped && value.length >= 4 ? groupInFours(value) : value;
  const shown = mended !== undefined && removeSpaces(mended) === value ? mended : grouped;

  return {
    shown,
    tidy: () => setMended(undefined),
    type(text: string) {
      const digits = withoutCountryCode(removeSpaces(text));
      // A key too many does nothing; a paste is cut.
      if (digits.length > maxLength && text.length === shown.length + 1) return;
      const isAtEnd = text.startsWith(shown) || shown.startsWith(text);
      setMended(!isAtEnd && text.at(-1) === shown.at(-1) ? text : undefined);
      onChange(digits.slice(0, maxLength));
    },
  };
}

function lineColor(isFocused: boolean, isRefused: boolean): string {
  if (isRefused) return defaultColor(ColorType.Accent, 0);
  return isFocused ? defaultColor(ColorType.Secondary, 1) : defaultColor(ColorType.Base, 2);
}

const FONT = defaultTypography(FontType.ParaLarge, FontWeight.ExtraBold);
const LINE = 1.2 * FONT.fontSize;
const MARGINS = 40;

const styles = StyleSheet.create({
  container: {width: '100%', borderBottomWidth: 1, paddingBottom: isiOS() ? 4 : 0, cursor: 'auto'},
  label: {paddingVertical: defaultSpacing(SpacingType.Small)},
  field: {
    ...FONT,
    color: defaultColor(ColorType.Base, 1),
    padding: defaultSpacing(SpacingType.Smallest),
    // A set line height cuts the text of a field on some phones.
    lineHeight: undefined,
    // The line below shows the focus; a browser's frame would double it.
    outlineWidth: 0,
  },
});
