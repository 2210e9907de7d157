import React, {memo, useCallback} from 'react';
import {StyleSheet, View} from 'react-native';
import {useAppState} from '../../core/appState';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import {COMMON} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {isiOS, isiPhoneX} from '../../ui/theme/deviceMetrics';
import {ColorType, defaultColor, defaultShadow} from '../../ui/theme/theme';
import {TabItem} from './TabItem';

const tabLabels = {
  [Navigation.Home]: 'Global-Nav-Home',
  [Navigation.Explore]: 'Global-Nav-Explore',
  [Navigation.Scan]: 'Global-Nav-Scan',
  [Navigation.Rewards]: 'Global-Nav-Rewards',
  [Navigation.Profile]: 'Global-Nav-Profile',
} as const;
type TabName = keyof typeof tabLabels;

interface BottomNavigationBarProps {
  routeNames: string[];
  selectedIndex: number;
  navigate: (routeName: string) => void;
}

export const BottomNavigationBar = memo(function BottomNavigationBar({
  routeNames,
  selectedIndex,
  navigate,
}: BottomNavigationBarProps) {
  const {t} = useTranslation(COMMON);
  const unreadMessagesCount = useAppState('unreadMessagesCount');
  const rewardStatus = useAppState('rewardStatus');
  // With the toggle on, the home screen's bell tells of unread messages instead.
  const isBellOnHome = useFeatureFlag(featureToggleNames.showNotificationMessageBellToggle);
  const redDots: Record<string, boolean> = {
    [Navigation.Profile]: !isBellOnHome && !!unreadMessagesCount,
    [Navigation.Rewards]: !!rewardStatus,
  };
  // The scanner rises over the current tab, so the Scan tab is never selected.
  const open = useCallback(
    (name: string) => navigate(name === Navigation.Scan ? Navigation.ScanTavrQR : name),
    [navigate],
  );

  return (
    <View style={styles.bar} accessibilityRole="tablist">
      {routeNames.map((name, index) => (
        <TabItem
          key={name}
          routeName={name}
          routeLabelText={t(tabLabels[name as TabName])}
          isFocus={index === selectedIndex}
          showRedDot={redDots[name] ?? false}
          onPress={open}
        />
      ))}
    </View>
  );
});

const ROW_HEIGHT = isiOS() ? 49 : 53;
const NOTCH_ROOM = 34;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    height: ROW_HEIGHT + (isiPhoneX() ? NOTCH_ROOM : 0),
    paddingBottom: isiPhoneX() ? NOTCH_ROOM : 0,
    borderTopWidth: 1,
    borderTopColor: 'transparent',
    backgroundColor: defaultColor(ColorType.Base, 5),
    ...defaultShadow,
  },
});
