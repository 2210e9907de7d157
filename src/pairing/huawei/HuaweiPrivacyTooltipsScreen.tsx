/*
 * Explains why home has no data from Huawei Health, by the privacy status fetched on opening. If
 * access is granted, the tooltip says so and its button leads home. Otherwise its button leads to
 * the Huawei settings and home moves to a link at the bottom. Both views share the same note on
 * delays.
 */
import React from 'react';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {usePreventHardwareBackPressEffect} from '../../ui/page/backButtonEffects';
import {HuaweiHealthPrivacyPermission, huaweiPrivacyApi} from './huaweiPrivacyApi';
import {HuaweiPrivacyTooltipView, HuaweiStatusPage} from './huaweiViews';

/**
 * Adds this route's parameter to the shared type; the page treats a missing one as false.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    /** Whether home shows sleep, which this source doesn't follow. */
    HuaweiPrivacyTooltipsScreen: {showSleepMessage?: boolean};
  }
}

/** Home leads here when Huawei Health has sent nothing. */
export function HuaweiPrivacyTooltipsScreen({navigation, route}: ScreenProps<'HuaweiPrivacyTooltipsScreen'>) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  usePreventHardwareBackPressEffect();
  const [permission, fetch] = useGetApiEffect(huaweiPrivacyApi.fetchPrivacyPermissionStatus);

  const delay = t('PairFitnessApps-HuaweiHealth-PrivacyCheck-DelayMessage');
  // Text and action are kept together because they serve twice: as the main button when access is
  // granted, and as the bottom link when it isn't.
  const goHome = {
    text: t('Global-CTA-GoToHome'),
    onPress: () => navigation.navigate(Navigation.HomeScreen),
  };
  // With showSleepMessage set, the note is the delay text, a line holding a single space, then the
  // sleep text. Without it, just the delay text.
  const common = {
    nudge: route.params?.showSleepMessage ? `${delay}\n \n${t('HealthKitToolTip-Header')}` : delay,
    screenName: 'HuaweiPrivacyTooltip-View',
  };
  // An unknown or missing status takes the second view, so the user is sent to the settings unless
  // access is confirmed.
  return (
    <HuaweiStatusPage fetch={fetch} screenName="HuaweiPrivacyTooltipsScreen">
      {permission?.status === HuaweiHealthPrivacyPermission.Granted ? (
        <HuaweiPrivacyTooltipView
          {...common}
          header={t('PairFitnessApps-HuaweiHealth-PrivacyTooltip-Header')}
          body={t('PairFitnessApps-HuaweiHealth-PrivacyTooltip-Body')}
          ctaText={goHome.text}
          onPress={goHome.onPress}
        />
      ) : (
        <HuaweiPrivacyTooltipView
          {...common}
          header={t('PairFitnessApps-HuaweiHealth-PrivacyNotGrantedTooltip-Header')}
          body={t('PairFitnessApps-HuaweiHealth-PrivacyNotGrantedTooltip-Body')}
          ctaText={t('PairFitnessApps-HuaweiHealth-SetPermission')}
          onPress={() => navigation.navigate(Navigation.ConnectHuaweiPrivacy)}
          bottomLink={goHome}
        />
      )}
    </HuaweiStatusPage>
  );
}
