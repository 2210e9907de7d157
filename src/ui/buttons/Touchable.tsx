// The pressable base of every button and card. Each press is logged at once; the action runs once
// per burst, so that an impatient double tap does nothing twice.
import React, {useEffect, useMemo, type ReactNode, type Ref} from 'react';
import {
  StyleSheet,
  TouchableOpacity,
  View,
  type AccessibilityRole,
  type AccessibilityState,
  type StyleProp,
  type TouchableOpacityProps,
  type ViewStyle,
} from 'react-native';
import {AnalyticsEvents, logAnalyticsEvent} from '../../core/analytics';
import {debounce} from '../../core/debounce';
import {noteGone, notePressed} from '../../native/readingPlace';
import {pressByKey} from '../../native/keyPress';
import {Opacity} from '../theme/theme';
import {noteFinger} from './fingerRest';

const PRESSED_OPACITY = 0.8;
const BURST_MS = 100;

export interface AnalyticsProps {
  appAnalyticsId: string;
  appAnalyticsParams?: Record<string, unknown>;
}

export type AnalyticsTouchableOpacityProps = TouchableOpacityProps & AnalyticsProps & {ref?: Ref<View>};

/** The platform's fading touchable, which also logs "clicked" with its identifier. */
export function AnalyticsTouchableOpacity({
  appAnalyticsId,
  appAnalyticsParams,
  accessibilityRole = 'button',
  onPress,
  ...props
}: AnalyticsTouchableOpacityProps) {
  useEffect(() => noteGone, []);
  return (
    <TouchableOpacity
      // As on phones. A browser would wait for three frames before the control looks pressed.
      delayPressIn={0}
      {...props}
      {...pressByKey(accessibilityRole)}
      {...stateForBrowsers(accessibilityRole, props.accessibilityState)}
      accessibilityRole={accessibilityRole}
      onPress={event => {
        noteFinger(event);
        notePressed(event);
        onPress?.(event);
        logAnalyticsEvent({
          name: AnalyticsEvents.Clicked,
          params: {eventName: appAnalyticsId, ...appAnalyticsParams},
        });
      }}
    />
  );
}

/** Browsers don't read `accessibilityState`, and know buttons as pressed, not as selected. */
const stateForBrowsers = (role: AccessibilityRole, state: AccessibilityState = {}) => ({
  'aria-disabled': state.disabled,
  'aria-checked': state.checked,
  'aria-expanded': state.expanded,
  'aria-busy': state.busy,
  [role === 'button' ? 'aria-pressed' : 'aria-selected']: state.selected,
});

export interface TouchableProps extends AnalyticsProps {
  /** Runs 100 ms after the last press of a burst. */
  onPress?: () => void;
  /** In a browser, where a press takes the focus. */
  onBlur?: TouchableOpacityProps['onBlur'];
  disabled?: boolean;
  /** The opacity while disabled. */
  opacity?: number;
  /** No fade while pressed. */
  static?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** English. Without it the screen reader reads the texts inside. */
  accessibilityText?: string;
  readChildAccessibleText?: boolean;
  accessibilityRole?: AccessibilityRole;
  accessibilityState?: AccessibilityState;
  /** Off for a card that does nothing: keyboards and screen readers then go straight to what it holds. */
  isControl?: boolean;
  /** Room that the touch area takes beyond the drawn size, for controls smaller than a finger. */
  reach?: {vertical?: number; horizontal?: number};
  ref?: Ref<View>;
  children?: ReactNode;
}

export function Touchable({
  onPress,
  disabled = false,
  opacity,
  static: isStatic,
  style,
  testID,
  accessibilityText,
  accessibilityRole = 'button',
  accessibilityState,
  isControl = true,
  reach,
  children,
  ...rest
}: TouchableProps) {
  const runOnce = useMemo(() => debounce((action: TouchableProps['onPress']) => action?.(), BURST_MS), []);

  return (
    <AnalyticsTouchableOpacity
      {...rest}
      activeOpacity={isStatic ? 1 : PRESSED_OPACITY}
      disabled={disabled}
      onPress={() => runOnce(onPress)}
      style={[
        {opacity: Opacity.Enabled},
        // Also dims what looks off and still answers a press.
        style,
        disabled && {opacity: opacity || Opacity.Disabled},
        !isControl && styles.content,
      ]}
      testID={testID}
      accessibilityLabel={accessibilityText}
      accessible={isControl}
      focusable={isControl}
      accessibilityRole={isControl ? accessibilityRole : 'none'}
      accessibilityState={isControl ? {disabled, ...accessibilityState} : undefined}
      hitSlop={reach && reachAround(reach)}
    >
      {reach ? <TouchArea {...reach} /> : null}
      {children}
    </AnalyticsTouchableOpacity>
  );
}

const reachAround = ({vertical = 0, horizontal = 0}: NonNullable<TouchableProps['reach']>) => ({
  top: vertical,
  bottom: vertical,
  left: horizontal,
  right: horizontal,
});

/** Browsers know no touch area beyond a control, so a transparent view inside it reaches out. */
export function TouchArea({vertical = 0, horizontal = 0}: NonNullable<TouchableProps['reach']>) {
  return (
    <View style={[styles.area, {top: -vertical, bottom: -vertical, left: -horizontal, right: -horizontal}]} />
  );
}

const styles = StyleSheet.create({
  area: {position: 'absolute'},
  content: {cursor: 'auto'},
});
