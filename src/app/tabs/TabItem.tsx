/*
 * Draws one pressable tab, its icon above its label. It keeps no state: the parent says which tab
 * is in focus and whether it has a red dot, and a press hands the route name back to the parent.
 */
import React, {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import {isiOS} from '../../ui/theme/deviceMetrics';
import {ParaSmallest} from '../../ui/text/text';
import {ColorType, defaultColor, FontWeight} from '../../ui/theme/theme';
import {AnalyticsTouchableOpacity} from '../../ui/buttons/Touchable';
import {TabIcon} from './TabIcon';

interface TabItemProps {
  routeName: string;
  routeLabelText: string;
  isFocus: boolean;
  showRedDot: boolean;
  /**
   * Gets the tab's own route name, so one function can serve a whole row of tabs.
   */
  onPress: (routeName: string) => void;
}

/**
 * memo compares the props shallowly, so a parent that makes a new onPress on each render has its
 * tabs drawn again each time.
 */
export const TabItem = memo(function TabItem({
  routeName,
  routeLabelText,
  isFocus,
  showRedDot,
  onPress,
}: TabItemProps) {
  // The red dot is only a picture, so the accessibility label puts it into words: "Rewards" with a
  // dot is read as "Rewards, new".
  return (
    <AnalyticsTouchableOpacity
      style={styles.item}
      activeOpacity={1}
      accessibilityRole="tab"
      accessibilityState={{selected: isFocus}}
      accessibilityLabel={showRedDot ? `${routeLabelText}, new` : routeLabelText}
      appAnalyticsId={`BottomTabNavigation-${routeName}`}
      testID={`tab-${routeName}`}
      onPress={() => onPress(routeName)}
    >
      <View style={styles.icon}>
        <TabIcon routeName={routeName} focused={isFocus} showRedDot={showRedDot} />
      </View>
      <ParaSmallest
        weight={FontWeight.SemiBold}
        text={routeLabelText}
        color={defaultColor(ColorType.Base, 1)}
        disableDynamicFont
        keepsWord
        layout={styles.label}
      />
    </AnalyticsTouchableOpacity>
  );
});

const styles = StyleSheet.create({
  // Long names beside each other stay two words.
  item: {flex: 1, alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 3},
  icon: {flex: 1, justifyContent: 'center', paddingTop: isiOS() ? 0 : 4},
  label: {marginBottom: 4},
});
