/*
 * Asks the user to let a connected app share its sleep data, and stores that the question has been
 * answered. Next does what the tracker model in the route calls for and stores the answer only if
 * that didn't fail. The link to the home screen stores it too, so declining counts as an answer.
 * Both buttons end in the same error banner when something rejects.
 */
import React from 'react';
import {Image, StyleSheet} from 'react-native';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {AsyncStorageUtils, StorageKeys} from '../../core/storage';
import {AppAssets} from '../../assets/AppAssets';
import {COMMON} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkMedButton, NormalPrimaryButton} from '../../ui/buttons/buttons';
import {BannerNotification} from '../../ui/overlays/banners';
import {ScreenContainer} from '../../ui/page/ScreenContainer';
import {RefreshableScrollView} from '../../ui/states/RefreshableLists';
import {Header1, ParaLarge} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {useConnectFitbitOAuthEffect} from '../../tracker/fitbitAuthorisation';
import {requestHealthKitPermission} from '../../tracker/pairingSession';
import {TrackerModels} from '../../tracker/vocabulary';

/** Asks for sleep data that a connected fitness app keeps to itself. Offered until it is answered. */
export function RequestTrackerSleepPermissionsScreen({
  navigation,
  route,
}: ScreenProps<'RequestTrackerSleepPermissionsScreen'>) {
  const {t} = useTranslation(COMMON);
  const opensInBrowser = useFeatureFlag(featureToggleNames.fitbitLoginInAppBrowserToggle);
  const [, {generateAuthUrl}] = useConnectFitbitOAuthEffect();

  // A model that is neither Fitbit nor Apple Health, or a missing one, falls through the switch.
  // The promise still resolves, so the press is remembered although nothing was asked.
  const ask = async () => {
    switch (route.params?.trackerModel) {
      case TrackerModels.FITBIT:
        // Awaited so that a failure to start the login reaches the caller's catch and the answer
        // isn't stored. The other branch only opens a page and returns at once, so there the
        // answer is stored before the user has logged in.
        if (opensInBrowser) await generateAuthUrl();
        else navigation.navigate(Navigation.ConnectFitbit);
        return;
      case TrackerModels.HEALTH_KIT:
        // The result isn't looked at: a refusal that resolves counts as answered just like a
        // consent. Only a rejection skips remember and shows the banner.
        await requestHealthKitPermission();
    }
  };
  // Returns the promise of the write, so that both buttons can catch its failure.
  const remember = () =>
    AsyncStorageUtils.setObject(StorageKeys.USER_CONSENT_POP_UP_SHOWN_SLEEP_PERMISSION_MODAL, true);
  const fail = () => BannerNotification.genericError();

  return (
    <ScreenContainer>
      <RefreshableScrollView layout={styles.room} contentContainerStyle={styles.content}>
        <Header1
          weight={FontWeight.ExtraBold}
          text={t('Global-HealthKitTooltip-Content-Header')}
          textAlign="center"
        />
        <Image source={AppAssets.images.trackers.activeLarge} accessibilityIgnoresInvertColors />
        <ParaLarge
          weight={FontWeight.SemiBold}
          text={t('Global-HealthKitTooltip-Content-Para1')}
          textAlign="center"
        />
        <NormalPrimaryButton
          text={t('Global-CTA-Next')}
          layout={styles.button}
          appAnalyticsId="RequestTracker-SleepPermissions-Next"
          onPress={() => void ask().then(remember).catch(fail)}
        />
        <LinkMedButton
          text={t('Global-CTA-BackToHome')}
          appAnalyticsId="RequestTracker-SleepPermissions-GoToHome"
          onPress={() => {
            // Leaves first and stores afterwards, so a slow or failing write can't hold the user
            // on this screen. If it fails, the banner shows and no answer has been stored.
            navigation.navigate(Navigation.HomeScreen);
            void remember().catch(fail);
          }}
        />
      </RefreshableScrollView>
    </ScreenContainer>
  );
}

const large = defaultSpacing(SpacingType.Large);

const styles = StyleSheet.create({
  room: {flex: 1},
  content: {flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: large, padding: large},
  button: {alignSelf: 'stretch'},
});
