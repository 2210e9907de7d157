import React, {useEffect, type ReactNode} from 'react';
import {StatusBar, StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {Opening} from '../states/Opening';
import {ColorType, defaultColor, defaultSpacing, SpacingType} from '../theme/theme';

export enum BackgroundType {
  light = 'light',
  dark = 'dark',
}

interface ScreenContainerProps {
  /** White; wins over a background in `style`. */
  backgroundType?: BackgroundType;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
}

/** The ground of a screen. It doesn't scroll: scrolling screens put a list or a scroll view inside. */
export const ScreenContainer = ({backgroundType, style, testID, children}: ScreenContainerProps) => (
  <View
    testID={testID}
    style={[styles.screen, style, backgroundType === BackgroundType.light && styles.light]}
  >
    <StatusBar barStyle="dark-content" />
    <Opening>{children}</Opening>
  </View>
);

export const ScreenContent = ({style, children}: Pick<ScreenContainerProps, 'style' | 'children'>) => (
  <View style={[styles.content, style]}>{children}</View>
);

interface NavigationScreenContainerProps extends ScreenContainerProps {
  route: {params?: object};
}

/** Also tells whoever opened the screen for a launch link that it is now shown. */
export function NavigationScreenContainer({route, ...container}: NavigationScreenContainerProps) {
  const callback = (route.params as {callback?: unknown} | undefined)?.callback;
  useEffect(() => {
    // A link can put a text here.
    if (typeof callback === 'function') callback();
  }, [callback]);
  return <ScreenContainer {...container} />;
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: defaultColor(ColorType.Base, 4)},
  light: {backgroundColor: defaultColor(ColorType.Base, 5)},
  content: {flex: 1, paddingHorizontal: defaultSpacing(SpacingType.Medium)},
});
