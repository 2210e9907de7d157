import React, {useEffect, useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {useFeatureFlag} from '../app/core/featureFlags';
import {featureToggleNames} from '../app/core/featureToggles';
import {KTLRNLogger} from '../app/core/logger';
import {Navigation, type RouteName} from '../app/core/routeNames';
import type {ScreenProps} from '../app/core/screenProps';
import {AsyncStorageUtils, StorageKeys} from '../app/core/storage';
import {useGetApiEffect} from '../api/useGetApiEffect';
import {userService} from '../api/userService';
import {getAppLanguage, SupportedLanguages} from '../i18n/i18n';
import {useLanguageEffect} from '../i18n/useLanguageEffect';
import {useTranslation} from '../i18n/useTranslation';
import {BannerNotification} from '../ui/banners';
import {NormalPrimaryButton} from '../ui/buttons';
import {VerticalRadioButton} from '../ui/choices/radioButtons';
import {Loader} from '../ui/Loader';
import {NavigationBar} from '../ui/NavigationBar';
import {ScreenContainer} from '../ui/ScreenContainer';
import {defaultSpacing, SpacingType} from '../ui/theme';

declare module '../app/core/screenProps' {
  interface RouteParams {
    ChangeLanguageScreen: {backTo: RouteName};
  }
}

/** Each language in its own script, whatever the app speaks. */
const languages = [
  {text: 'English', code: SupportedLanguages.EN},
  {text: '中文', code: SupportedLanguages.ZH},
  {text: 'Bahasa Melayu', code: SupportedLanguages.MS},
  {text: 'தமிழ்', code: SupportedLanguages.TA},
];

const SCREEN_NAME = 'ChangeLanguageScreen';

export function ChangeLanguageScreen({navigation, route}: ScreenProps<typeof SCREEN_NAME>) {
  const backTo = route.params?.backTo ?? Navigation.Welcome;
  const isLoggedIn = backTo === Navigation.Settings;
  const {t} = useTranslation();
  const {changeAppLanguage} = useLanguageEffect(useFeatureFlag(featureToggleNames.multilingualToggle));
  const [initial, setInitial] = useState<string>();
  const [selected, setSelected] = useState<string>();
  const [isSaving, setIsSaving] = useState(false);

  const start = (code: string | undefined) => {
    if (!code) return;
    setInitial(code);
    setSelected(code);
  };
  const [preference] = useGetApiEffect(
    userService.getLanguagePreference,
    undefined,
    {autoFetch: isLoggedIn},
    () => BannerNotification.genericError('Error refreshing the page'),
  );
  useEffect(() => start(preference?.languagePreference), [preference]);
  useEffect(() => {
    if (!isLoggedIn) void getAppLanguage().then(start);
  }, [isLoggedIn]);

  const confirm = async () => {
    if (!selected) return;
    setIsSaving(true);
    try {
      if (isLoggedIn) await userService.updateLanguagePreference({languagePreference: selected});
    } catch (error) {
      BannerNotification.genericError(t('Global-Notification-Error-ChangeLanguage'));
      KTLRNLogger.error('Brisko', {message: 'Failed to update user language preference', error});
      return navigation.navigate(backTo);
    }
    await changeAppLanguage(selected);
    await AsyncStorageUtils.setObject(StorageKeys.APP_LANGUAGE, selected);
    BannerNotification.success(t('Global-Notification-ChangeLanguage'));
    navigation.navigate(backTo);
  };

  return (
    <ScreenContainer>
      <NavigationBar
        title={t('Global-CTA-Change-Language')}
        showBackButton
        disableDefaultBackButtonAction
        backButtonAction={() => navigation.navigate(backTo)}
        screenName={SCREEN_NAME}
      />
      {isSaving ? (
        <Loader />
      ) : (
        <ScrollView contentContainerStyle={styles.content}>
          <VerticalRadioButton
            screenName={SCREEN_NAME}
            radioButtons={languages.map(({text, code}) => ({
              text,
              checked: code === selected,
              onPress: () => setSelected(code),
            }))}
          />
          <NormalPrimaryButton
            text={t('Global-CTA-Confirm')}
            disabled={selected === initial}
            appAnalyticsId={`${SCREEN_NAME}-Confirm`}
            onPress={() => void confirm()}
          />
        </ScrollView>
      )}
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({
  content: {padding: defaultSpacing(SpacingType.Medium), gap: defaultSpacing(SpacingType.Medium)},
});
