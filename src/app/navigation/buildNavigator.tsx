// Draws the static tree with the library's own navigators.
import React, {type ComponentType} from 'react';
import {createBottomTabNavigator, type BottomTabBarProps} from '@react-navigation/bottom-tabs';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {TabBar} from '../tabs/TabBar';
import {swipeBackOff} from './routeLists';
import {screenOf} from './screens';
import type {NavigatorNode} from './tree';

export type RouterOverride = (node: NavigatorNode, isRoot: boolean) => (original: object) => object;

const ROOT = '';

// The library types each navigator by its own parameter list; this tree holds navigators of every kind.
interface AnyNavigator {
  Navigator: ComponentType<Record<string, unknown>>;
  Screen: ComponentType<Record<string, unknown>>;
}

/** Each navigator is put together when it is first drawn: a start shows two of them. */
export function buildNavigator(node: NavigatorNode, override: RouterOverride, name = ROOT): ComponentType {
  let Built: ComponentType | undefined;
  return function Navigator() {
    Built ??= build(node, override, name);
    return <Built />;
  };
}

function build(node: NavigatorNode, override: RouterOverride, name: string): ComponentType {
  const create = node.kind === 'tabs' ? createBottomTabNavigator : createNativeStackNavigator;
  const {Navigator, Screen} = create() as unknown as AnyNavigator;

  const screens = Object.entries(node.routes).map(([route, inner]) => {
    // Built once: a new component on each draw would discard the screens inside.
    const component = inner ? buildNavigator(inner, override, route) : screenOf(route);
    const options = swipeBackOff[name]?.includes(route) ? {gestureEnabled: false} : undefined;
    return <Screen key={route} name={route} component={component} options={options} />;
  });

  const isModalStack = 'GlobalModalScreen' in node.routes;
  const screenOptions = {
    headerShown: false,
    ...(node.kind === 'switch' && {animation: 'none'}),
    // An iPhone's own modals lie over all that the app draws elsewhere: a scan's result would stand behind
    // the scanner.
    ...(isModalStack && {animation: 'slide_from_bottom'}),
  };
  const router = override(node, name === ROOT);

  return function TreeNavigator() {
    return (
      <Navigator
        initialRouteName={node.initial}
        screenOptions={screenOptions}
        UNSTABLE_router={router}
        // The library calls this as a function; what stands in the bar has hooks of its own.
        {...(node.kind === 'tabs' && {tabBar: (props: BottomTabBarProps) => <TabBar {...props} />})}
      >
        {screens}
      </Navigator>
    );
  };
}
