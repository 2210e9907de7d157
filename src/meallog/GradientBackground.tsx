import React, {useId, type ReactNode} from 'react';
import {StyleSheet, View, type ViewProps} from 'react-native';
import Svg, {Defs, LinearGradient, Rect, Stop} from 'react-native-svg';

interface GradientBackgroundProps extends ViewProps {
  /** At the top. */
  fromColor: string;
  toColor: string;
  opacityColor1?: number;
  opacityColor2?: number;
  children?: ReactNode;
}

export function GradientBackground({
  fromColor,
  toColor,
  opacityColor1 = 1,
  opacityColor2 = 1,
  children,
  ...view
}: GradientBackgroundProps) {
  // A browser looks for it in all of its page, and may find that of a hidden screen. A "#" would end the reference.
  const id = `grad${fromColor}+${toColor}${useId()}`.replace(/[^a-z\d ]/gi, '');
  return (
    <View {...view}>
      <View style={[StyleSheet.absoluteFill, styles.behind]}>
        <Svg width="100%" height="100%">
          <Defs>
            <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
              <Stop offset="0" stopColor={fromColor} stopOpacity={opacityColor1} />
              <Stop offset="1" stopColor={toColor} stopOpacity={opacityColor2} />
            </LinearGradient>
          </Defs>
          <Rect width="100%" height="100%" fill={`url(#${id})`} />
        </Svg>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({behind: {pointerEvents: 'none'}});
