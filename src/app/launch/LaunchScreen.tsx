import React from 'react';
import {View} from 'react-native';
import type {Navigation} from '../core/routeNames';
import type {ScreenProps} from '../core/screenProps';
import {useLaunchEffect} from './useLaunchEffect';

/** Empty: the splash screen covers it until the launch decision has been taken. */
export function LaunchScreen({navigation}: ScreenProps<typeof Navigation.Launch>) {
  useLaunchEffect(navigation.navigate);
  return <View />;
}
