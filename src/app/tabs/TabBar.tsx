import React from 'react';
import type {BottomTabBarProps} from '@react-navigation/bottom-tabs';
import {TabSheets} from '../slots/AreaSlots';
import {BottomNavigationBar} from './BottomNavigationBar';

// One element for good: the sheets aren't drawn again with the bar.
const sheets = <TabSheets />;

/** Stands only while the selected tab shows its first screen, also when other screens lie over the tabs. */
export function TabBar({state, navigation}: BottomTabBarProps) {
  const depth = state.routes[state.index]?.state?.index ?? 0;
  if (depth > 0) return null;
  return (
    <>
      <BottomNavigationBar
        routeNames={state.routeNames}
        selectedIndex={state.index}
        navigate={navigation.navigate}
      />
      {sheets}
    </>
  );
}
