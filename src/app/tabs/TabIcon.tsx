/*
 * Draws the icon of one tab, coloured by whether the tab is focused, with a red dot over it on
 * request. The route name picks the icon from a fixed table, so a new tab needs an entry there
 * before it shows anything.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {
  ExploreTabIcon,
  HomeTabIcon,
  ProfileTabIcon,
  RedDotIcon,
  RewardTabIcon,
  ScanTabIcon,
} from '../../ui/icons/TabIcons';
import {ColorType, defaultColor} from '../../ui/theme/theme';

const icons: Record<string, typeof HomeTabIcon> = {
  [Navigation.Home]: HomeTabIcon,
  [Navigation.Explore]: ExploreTabIcon,
  [Navigation.Scan]: ScanTabIcon,
  [Navigation.Rewards]: RewardTabIcon,
  [Navigation.Profile]: ProfileTabIcon,
};

interface TabIconProps {
  routeName: string;
  focused: boolean;
  showRedDot: boolean;
}

export function TabIcon({routeName, focused, showRedDot}: TabIconProps) {
  const Icon = icons[routeName];
  // The table's type promises an icon for every string, but a route outside it gives undefined,
  // which React can't render.
  if (!Icon) return null;
  return (
    <View style={styles.box}>
      {showRedDot ? (
        <View style={styles.redDot}>
          <RedDotIcon />
        </View>
      ) : null}
      <Icon color={focused ? defaultColor(ColorType.Secondary, 1) : defaultColor(ColorType.Base, 5)} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {paddingHorizontal: 5},
  redDot: {position: 'absolute', top: -3, right: 0},
});
