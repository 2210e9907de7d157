import React, {useEffect, useRef, useState} from 'react';
import {
  AccessibilityInfo,
  Keyboard,
  Pressable,
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import {hasKeyboardOnScreen} from '../../native/keyboardOnScreen';
import {AccessibilityLabels} from '../icons/accessibilityLabels';
import type {ErrorLink} from './FieldErrors';
import {Head1} from '../text/text';
import {ColorType, defaultColor, FontWeight} from '../theme/theme';

interface OTPInputViewProps {
  digitalCount?: number;
  /** Read when the control is created; show a fresh control to mark a refused code. */
  isError?: boolean;
  inputAutoFocus?: boolean;
  /** A change to true clears the digits. */
  shouldClear?: boolean;
  onFocus?: () => void;
  onBlur?: () => void;
  onInputChange?: (digits: string[]) => void;
  onInputCompletion: (digits: string[]) => void;
  /** Of the field; that of a one-time code when missing. */
  label?: string;
  /** The name of a PIN. It is shown in dots, and no text message can fill it in. */
  pinName?: string;
  /** From `useErrorLink`, when the last code has been refused. */
  errorLink?: ErrorLink['field'];
  layout?: StyleProp<ViewStyle>;
}

const USUAL_COUNT = 4;

/** A row of digit boxes over one field that nobody sees. */
export function OTPInputView({
  digitalCount,
  isError = false,
  inputAutoFocus = true,
  shouldClear,
  onFocus,
  onBlur,
  onInputChange,
  onInputCompletion,
  label = 'One-time code',
  pinName,
  errorLink,
  layout,
}: OTPInputViewProps) {
  const count = digitalCount || USUAL_COUNT;
  const [digits, setDigits] = useState<string[]>([]);
  const [isMarked, setIsMarked] = useState(isError);
  const [isFocused, setIsFocused] = useState(false);
  const field = useRef<TextInput>(null);
  /** Where no keyboard has to go away, people can type on. The digits stay until they do. */
  const [isReadyForNext, setIsReadyForNext] = useState(false);

  useEffect(() => {
    if (shouldClear) setDigits([]);
  }, [shouldClear]);

  useEffect(() => {
    // A tap on a box brings a hidden keyboard back only to a field without the focus.
    const subscription = Keyboard.addListener('keyboardDidHide', () => field.current?.blur());
    return () => subscription.remove();
  }, []);

  const shownOf = (entered: string[]) => (pinName ? entered.map(() => '•') : entered);
  const shown = shownOf(digits);

  const enter = (text: string) => {
    // A filled-in code may be longer than the boxes.
    const entered: string[] = text.slice(0, count).match(/\d/g) ?? [];
    setDigits(entered);
    setIsReadyForNext(false);
    if (!entered.length) return;
    // Phones' screen readers leave out the field, which nobody sees. Browsers read it as it is typed into.
    AccessibilityInfo.announceForAccessibility(shownOf(entered).join(' '));
    onInputChange?.(entered);
    if (entered.length < count) return;
    onInputCompletion(entered);
    if (hasKeyboardOnScreen()) field.current?.blur();
    else setIsReadyForNext(true);
  };

  /** Every tap starts the entry afresh. */
  const startAgain = () => {
    field.current?.focus();
    onFocus?.();
    setDigits([]);
    setIsMarked(false);
  };

  return (
    <View testID="OTPInputView" style={[layout, styles.row]}>
      {Array.from({length: count}, (_, index) => (
        <Pressable
          key={index}
          testID={`OTPInputBox_${index}`}
          accessibilityLabel={`${AccessibilityLabels.OTP_INPUT_BOX} ${index}`}
          accessibilityRole="button"
          accessibilityValue={{text: shown[index]}}
          // The field itself takes the keyboard's focus.
          tabIndex={-1}
          onPress={startAgain}
          style={[
            styles.box,
            {
              width: `${Math.floor(100 / (count + 1))}%`,
              borderBottomColor: boxColor(isMarked, !!digits[index]),
            },
          ]}
        >
          <Head1 weight={FontWeight.ExtraBold} text={shown[index]} disableDynamicFont />
          {isFocused && index === (isReadyForNext ? 0 : digits.length) ? (
            <View style={[styles.cursor, isReadyForNext && styles.beforeDigit]} />
          ) : null}
        </Pressable>
      ))}
      <View style={styles.hidden}>
        <TextInput
          ref={field}
          testID="otp-input-test-id"
          aria-label={pinName ?? label}
          secureTextEntry={!!pinName}
          value={isReadyForNext ? '' : digits.join('')}
          onChangeText={enter}
          // The field itself is empty by then, and would tell of no change.
          onKeyPress={({nativeEvent}) => isReadyForNext && nativeEvent.key === 'Backspace' && enter('')}
          onFocus={() => setIsFocused(true)}
          onBlur={() => {
            setIsFocused(false);
            onBlur?.();
          }}
          maxLength={count}
          keyboardType="number-pad"
          inputMode="numeric"
          textContentType={pinName ? 'none' : 'oneTimeCode'}
          autoComplete={pinName ? 'off' : 'one-time-code'}
          autoFocus={inputAutoFocus}
          {...errorLink}
          underlineColorAndroid="transparent"
        />
      </View>
    </View>
  );
}

function boxColor(isMarked: boolean, isFilled: boolean): string {
  if (isMarked) return defaultColor(ColorType.Accent, 0);
  return isFilled ? defaultColor(ColorType.Secondary, 1) : defaultColor(ColorType.Base, 3);
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', justifyContent: 'space-between', width: 240},
  box: {height: 50, alignItems: 'center', justifyContent: 'center', borderBottomWidth: 1},
  cursor: {
    position: 'absolute',
    width: 2,
    height: 28,
    backgroundColor: defaultColor(ColorType.Primary, 0),
    // It goes when the field loses the focus, and would take with it a press that began on it.
    pointerEvents: 'none',
  },
  beforeDigit: {left: 8},
  hidden: {position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, opacity: 0, pointerEvents: 'none'},
});
