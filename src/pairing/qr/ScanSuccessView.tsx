/*
 * Announces that a source of steps is connected, with one wording for fitness apps and another for
 * trackers. The button and the hardware back key share one handler, which resets the navigation to
 * the home tabs instead of going back one screen.
 */
import React, {useCallback} from 'react';
import {Image} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {AppAssets} from '../../assets/AppAssets';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {useHardwareBackPressEffect, useResetNavigationEffect} from '../../ui/page/backButtonEffects';
import {FullScreen} from '../../ui/page/FullScreen';
import type {ActiveTracker} from '../../tracker/activeTracker';
import {TrackerType} from '../../tracker/vocabulary';

/** Every way on leads home: the scanner beneath would read the same box again. */
export function ScanSuccessView({type, name}: Pick<ActiveTracker, 'type' | 'name'>) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const {resetNavigation} = useResetNavigationEffect();
  const goHome = useCallback(() => {
    resetNavigation([{routeName: Navigation.BottomTab}]);
    // Tells the back key's handler that the press has been dealt with, so the default step back
    // doesn't follow. The button makes no use of it.
    return true;
  }, [resetNavigation]);
  useHardwareBackPressEffect(goHome);

  // The name appears in the fitness app's text alone; a tracker's text does without it.
  const texts =
    type === TrackerType.FITNESS_APP
      ? {
          headerText: t('ConnectNewTracker-Success-FitnessAppNowConnected-Title'),
          subheaderText: t('ConnectNewTracker-Success-FitnessAppNowConnected-Desc', {fitnessApp: name}),
        }
      : {
          headerText: t('ConnectNewTracker-Success-TrackerNowConnected-Title'),
          subheaderText: t('ConnectNewTracker-Success-TrackerNowConnected-Desc'),
        };
  return (
    <FullScreen
      {...texts}
      icon={<Image source={AppAssets.images.trackers.pairSuccess} accessibilityIgnoresInvertColors />}
      buttonText={t('Global-CTA-GoToHome')}
      onPress={goHome}
      screenName="RegisterTrackerScreen"
    />
  );
}
