import React from 'react';
import {StyleSheet} from 'react-native';
import {AnalyticsEvents, logAnalyticsEvent} from '../app/core/analytics';
import {Navigation} from '../app/core/routeNames';
import {useScreenNavigation} from '../app/core/screenProps';
import {SingpassUserFlow} from '../app/core/sharedTypes';
import {joinWithDelimiter} from '../app/core/text';
import {USER_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {ParaMed} from '../ui/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../ui/theme';

interface SingpassSignUpEntryPointProps {
  showBackButton: boolean;
  /** The first part of the analytics name. */
  screenName: string;
}

export function SingpassSignUpEntryPoint({showBackButton, screenName}: SingpassSignUpEntryPointProps) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const navigation = useScreenNavigation();
  const signUp = () => {
    const eventName = joinWithDelimiter([screenName, 'SignUpWithSingpass']);
    logAnalyticsEvent({name: AnalyticsEvents.Clicked, params: {eventName}});
    navigation.navigate(Navigation.SingpassConsentScreen, {
      userFlow: SingpassUserFlow.SIGNUP,
      showBackButton,
    });
  };
  return (
    <ParaMed weight={FontWeight.SemiBold} textAlign="center" layout={styles.sentence}>
      {`${t('LoginScreen.DontHaveAnAccount')} `}
      <ParaMed
        weight={FontWeight.SemiBold}
        color={defaultColor(ColorType.Primary, 0)}
        text={t('LoginScreen.SignUpWithSingpass')}
        onPress={signUp}
      />
    </ParaMed>
  );
}

const styles = StyleSheet.create({
  sentence: {
    marginTop: defaultSpacing(SpacingType.Medium),
    paddingVertical: defaultSpacing(SpacingType.Small),
  },
});
