/*
 * Shows that a fitness app is now connected and offers one way on, to the home screen. The app's
 * name comes from the route when the screen was navigated to, or from a prop when another screen
 * draws this one inside itself. Both texts are translated here, and the name is filled into the
 * lower one.
 */
import React from 'react';
import {Image} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {usePreventHardwareBackPressEffect} from '../../ui/page/backButtonEffects';
import {FullScreen} from '../../ui/page/FullScreen';

declare module '../../core/screenProps' {
  interface RouteParams {
    /** The app's display name. */
    ConnectedFitnessAppSuccess: {app?: string};
  }
}

interface ConnectedFitnessAppSuccessScreenProps {
  /** For screens that draw this one inside themselves; the route's own wins. */
  appName?: string;
  route?: {params?: {app?: string}};
}

export function ConnectedFitnessAppSuccessScreen({route, appName}: ConnectedFitnessAppSuccessScreenProps) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const navigation = useScreenNavigation();
  usePreventHardwareBackPressEffect();
  // `||` passes over empty names as well as missing ones: a route with {app: ''} and no appName
  // still reads 'app', so the sentence is never left with a gap.
  const fitnessApp = route?.params?.app || appName || 'app';
  return (
    <FullScreen
      headerText={t('ConnectNewTracker-Success-FitnessAppNowConnected-Title')}
      subheaderText={t('ConnectNewTracker-Success-FitnessAppNowConnected-Desc', {fitnessApp})}
      icon={<Image source={AppAssets.images.trackers.pairSuccess} accessibilityIgnoresInvertColors />}
      buttonText={t('Global-CTA-GoToHome')}
      onPress={() => navigation.navigate(Navigation.HomeScreen)}
      screenName="ConnectedFitnessAppSuccessScreen"
    />
  );
}
