import React from 'react';
import type {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {PatientLoader} from '../navigation/PatientLoader';
import {useLaunchEffect} from './useLaunchEffect';

/** The splash screen covers it until the launch decision has been taken; the gate may need longer. */
export function LaunchScreen({navigation}: ScreenProps<typeof Navigation.Launch>) {
  useLaunchEffect(navigation.navigate);
  return <PatientLoader delayMs={1000} />;
}
