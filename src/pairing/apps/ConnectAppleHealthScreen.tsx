import React from 'react';
import {Image, StyleSheet} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {TavrLibSettings} from '../../native/systemSettings';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {SuccessBadge} from '../../ui/cards/badges';
import {BannerNotification} from '../../ui/overlays/banners';
import {FullScreen} from '../../ui/page/FullScreen';
import {Page} from '../../ui/page/Page';
import {BackgroundType} from '../../ui/page/ScreenContainer';
import {Header1, ParaLarge, ParaMed} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import {leaveApp} from './leaveApp';
import {useConnectAppleHealthEffect} from './useConnectAppleHealthEffect';

const SCREEN_NAME = 'ConnectAppleHealthScreen';
const {icons, trackers} = AppAssets.images;

/** Sets up Apple Health, says that it is connected, or what is missing. */
export function ConnectAppleHealthScreen({navigation}: ScreenProps<'ConnectAppleHealth'>) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const {granted, register} = useConnectAppleHealthEffect();
  const appName = t('PairFitnessApps-AppleHealth-AppHeader');

  if (granted === false)
    return (
      <FullScreen
        backgroundType={BackgroundType.light}
        headerText={t('ConnectNewTracker-Error-PairingNotSuccessful-Title')}
        subheaderText={t('PairFitnessApps-AppleHealth-Error-Desc')}
        icon={<Image source={trackers.pairFailed} accessibilityIgnoresInvertColors />}
        buttonText={t('Global-CTA-GoToSettings')}
        onPress={() => void TavrLibSettings.openSettings().catch(() => BannerNotification.genericError())}
        link={{text: t('Global-CTA-BackToFitnessApp'), onPress: () => leaveApp(navigation)}}
        screenName={SCREEN_NAME}
      />
    );
  return (
    <Page title={appName} screenName={SCREEN_NAME} contentStyle={styles.content}>
      <Header1
        weight={FontWeight.ExtraBold}
        textAlign="center"
        text={t(`PairFitnessApps-AppleHealth-${granted ? 'ManageApp' : 'SettingUp'}-Title`)}
      />
      <Image source={icons.fitnessAppAppleHealthLarge} accessibilityIgnoresInvertColors />
      <ParaLarge weight={FontWeight.SemiBold} text={appName} />
      {granted ? (
        <>
          <SuccessBadge text={t('Global-StatusLabel-Connected')} />
          <NormalPrimaryButton
            text={t('Global-CTA-GoToHome')}
            layout={styles.button}
            appAnalyticsId="PairFitnessApps-AppleHealthSuccess-GoToHome"
            onPress={() => navigation.navigate(Navigation.HomeScreen)}
          />
        </>
      ) : (
        <>
          <NormalPrimaryButton
            text={t('Global-CTA-SetUp')}
            layout={styles.button}
            appAnalyticsId="PairFitnessApps-AppleHealth-SetUp"
            onPress={() => void register()}
          />
          <ParaMed
            weight={FontWeight.Regular}
            text={t('PairFitnessApps-AppleHealth-SettingUp-Desc')}
            textAlign="center"
          />
        </>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  content: {alignItems: 'center'},
  button: {alignSelf: 'stretch'},
});
