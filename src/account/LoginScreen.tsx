import React, {useEffect} from 'react';
import {Keyboard, StyleSheet} from 'react-native';
import {useFeatureFlag} from '../core/featureFlags';
import {featureToggleNames} from '../core/featureToggles';
import {KTLRNLogger} from '../core/logger';
import {Navigation} from '../core/routeNames';
import type {ScreenProps} from '../core/screenProps';
import {userService} from '../api/userService';
import {SupportedLanguages} from '../i18n/i18n';
import {USER_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {NeedHelpEntryPoint} from '../ui/page/NeedHelpEntryPoint';
import {usePreventHardwareBackPressEffect} from '../ui/page/backButtonEffects';
import {NormalPrimaryButton, NormalSecondaryButton} from '../ui/buttons/buttons';
import {UserInput} from '../ui/inputs/UserInput';
import {Page} from '../ui/page/Page';
import {Header2, ParaMed} from '../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../ui/theme/theme';
import {SingpassSignUpEntryPoint} from './SingpassSignUpEntryPoint';
import {useLoginEffect} from './useLoginEffect';

declare module '../core/screenProps' {
  interface RouteParams {
    Login: {showBackButton?: boolean};
  }
}

const SCREEN_NAME = 'LoginScreen';

export function LoginScreen({navigation, route}: ScreenProps<'Login'>) {
  const showBackButton = route.params?.showBackButton ?? false;
  const {t} = useTranslation(USER_MANAGEMENT);
  const isDebugging = useFeatureFlag(featureToggleNames.tavrAppDebugViewToggle);
  const login = useLoginEffect();
  usePreventHardwareBackPressEffect();

  useEffect(() => {
    // The next login asks afresh whether its user is verified.
    void userService
      .clearCachedUserVerifiedStatus()
      .then(() => KTLRNLogger.info('Brisko', 'Clear the singpass verify cache'));
  }, []);

  return (
    <Page
      title={t('LoginScreen.NavbarTitle')}
      showBackButton={showBackButton}
      screenName={SCREEN_NAME}
      contentStyle={styles.content}
    >
      <Header2 weight={FontWeight.ExtraBold} text={t('LoginScreen.Header')} />
      <ParaMed weight={FontWeight.SemiBold} text={t('LoginScreen.Description')} layout={styles.description} />
      <UserInput
        label={t('LoginScreen.InputTitle.NRIC')}
        inputTestID="login-nric"
        maxLength={9}
        {...login.nricField}
      />
      <UserInput
        label={t('LoginScreen.InputTitle.Mobile')}
        inputTestID="login-mobile"
        keyboardType="numeric"
        maxLength={8}
        {...login.mobileNumberField}
      />
      <NormalPrimaryButton
        text={t('LoginScreen.LoginButtonText')}
        accessibilityText={t('LoginScreen.LoginButtonText', {lng: SupportedLanguages.EN})}
        appAnalyticsId={`${SCREEN_NAME}-SignIn`}
        disabled={!login.canSubmit}
        onPress={() => {
          Keyboard.dismiss();
          login.submit();
        }}
      />
      <SingpassSignUpEntryPoint showBackButton={showBackButton} screenName={SCREEN_NAME} />
      <NeedHelpEntryPoint
        screenName={SCREEN_NAME}
        screenToNavigate={Navigation.GetHelp}
        translationKey="SignIn-Link-NeedHelp"
        namespace={USER_MANAGEMENT}
      />
      {isDebugging ? (
        <NormalSecondaryButton
          text="Sign Up (Debug View)"
          appAnalyticsId={`${SCREEN_NAME}-SignUp`}
          onPress={() => navigation.navigate(Navigation.SignUp)}
        />
      ) : null}
    </Page>
  );
}

const styles = StyleSheet.create({
  content: {gap: defaultSpacing(SpacingType.Small)},
  description: {marginBottom: defaultSpacing(SpacingType.Medium)},
});
