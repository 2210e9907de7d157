import React from 'react';
import type {BottomTabBarProps} from '@react-navigation/bottom-tabs';
import {TabSheets} from '../slots/AreaSlots';
import {BottomNavigationBar} from './BottomNavigationBar';

/** Stands only while the selected tab shows its first screen, also when other screens lie over the tabs. */
export function TabBar({state, navigation}: BottomTabBarProps) {
  const depth = state.routes[state.index]?.state?.index ?? 0;
  if (depth > 0) return null;
  return (
    <>
      <BottomNavigationBar
        routeNames={state.routes.map(route => route.name)}
        selectedIndex={state.index}
        navigate={name => navigation.navigate(name)}
      />
      <TabSheets />
    </>
  );
}
