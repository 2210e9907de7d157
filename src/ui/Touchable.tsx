// The pressable base of every button and card. Each press is logged at once; the action runs once
// per burst, so that an impatient double tap does nothing twice.
import React, {useEffect, useMemo, useRef, type ReactNode, type Ref} from 'react';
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
import {AnalyticsEvents, logAnalyticsEvent} from '../app/core/analytics';
import {debounce} from '../app/core/debounce';
import {Opacity} from './theme';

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
  onPress,
  ...props
}: AnalyticsTouchableOpacityProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      {...props}
      onPress={event => {
        onPress?.(event);
        logAnalyticsEvent({
          name: AnalyticsEvents.Clicked,
          params: {eventName: appAnalyticsId, ...appAnalyticsParams},
        });
      }}
    />
  );
}

export interface TouchableProps extends AnalyticsProps {
  /** Runs 100 ms after the last press of a burst. */
  onPress?: () => void;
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
  reach,
  children,
  ...rest
}: TouchableProps) {
  const newest = useRef(onPress);
  useEffect(() => {
    newest.current = onPress;
  });
  const runOnce = useMemo(() => debounce(() => newest.current?.(), BURST_MS), []);

  return (
    <AnalyticsTouchableOpacity
      {...rest}
      activeOpacity={isStatic ? 1 : PRESSED_OPACITY}
      disabled={disabled}
      onPress={runOnce}
      style={[style, {opacity: disabled ? opacity || Opacity.Disabled : Opacity.Enabled}]}
      testID={testID}
      accessibilityLabel={accessibilityText}
      accessibilityRole={accessibilityRole}
      accessibilityState={{disabled, ...accessibilityState}}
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
});
