import React, {useEffect, useState} from 'react';
import {Animated, StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {useReducedMotion} from '../../native/assistance';
import {keepsGrounds} from '../../native/contrastTheme';
import {ColorType, defaultColor, Radius} from '../theme/theme';

interface FilledBarProps {
  /** From 0 to 1; whatever is beyond leaves the bar empty or full, as does a missing number. */
  progress?: number;
  height?: number;
  borderRadius?: number;
  color?: string;
  trackColor?: string;
  /** Moves to each new value. */
  isAnimated?: boolean;
  layout?: StyleProp<ViewStyle>;
  /** What the bar says. Without it, screen readers pass over: say its value in a text beside it. */
  accessibilityText?: string;
  testID?: string;
}

/** How far something has come, as a straight bar. */
export function FilledBar({
  progress = 0,
  height = 16,
  borderRadius = Radius.Small,
  color = defaultColor(ColorType.Secondary, 1),
  trackColor = defaultColor(ColorType.Base, 4),
  isAnimated = false,
  layout,
  accessibilityText,
  testID,
}: FilledBarProps) {
  const share = Math.min(1, Math.max(0, progress || 0));
  const isMoving = !useReducedMotion() && isAnimated;
  const [filled] = useState(() => new Animated.Value(isMoving ? 0 : share));
  useEffect(() => {
    if (isMoving) Animated.timing(filled, {toValue: share, duration: 1000, useNativeDriver: false}).start();
    else filled.setValue(share);
  }, [filled, share, isMoving]);

  return (
    <View
      {...keepsGrounds}
      style={[styles.track, {height, borderRadius, backgroundColor: trackColor}, layout]}
      testID={testID}
      {...(accessibilityText
        ? // Not a "progressbar": its percentage would be read as well, and of a timeline it means nothing.
          {accessible: true, role: 'img', 'aria-label': accessibilityText}
        : {'aria-hidden': true})}
    >
      <Animated.View
        style={{
          height,
          borderRadius,
          backgroundColor: color,
          width: filled.interpolate({inputRange: [0, 1], outputRange: ['0%', '100%']}),
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({track: {overflow: 'hidden'}});
