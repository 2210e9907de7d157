/*
 * Draws a wrapping, centred line that asks about a missing account and offers a link to sign up
 * with Singpass. The link opens the consent screen with the SIGNUP flow and hands on the caller's
 * `showBackButton` unchanged.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {Navigation} from '../core/routeNames';
import {useScreenNavigation} from '../core/screenProps';
import {SingpassUserFlow} from '../core/sharedTypes';
import {joinWithDelimiter} from '../core/text';
import {USER_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {LinkMedButton} from '../ui/buttons/buttons';
import {ParaMed} from '../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../ui/theme/theme';

interface SingpassSignUpEntryPointProps {
  /**
   * Has no effect on this component's own look; it travels as a route parameter to the consent
   * screen.
   */
  showBackButton: boolean;
  /** The first part of the analytics name. */
  screenName: string;
}

/**
 * `screenName` goes in front of 'SignUpWithSingpass' in the analytics id, so presses from
 * different screens can be told apart. Navigation comes from a hook, so the parent need not pass
 * it down.
 */
export function SingpassSignUpEntryPoint({showBackButton, screenName}: SingpassSignUpEntryPointProps) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const navigation = useScreenNavigation();
  return (
    <View style={styles.sentence}>
      <ParaMed weight={FontWeight.SemiBold} text={t('LoginScreen.DontHaveAnAccount')} />
      <LinkMedButton
        text={t('LoginScreen.SignUpWithSingpass')}
        appAnalyticsId={joinWithDelimiter([screenName, 'SignUpWithSingpass'])}
        onPress={() =>
          navigation.navigate(Navigation.SingpassConsentScreen, {
            userFlow: SingpassUserFlow.SIGNUP,
            showBackButton,
          })
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  sentence: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: defaultSpacing(SpacingType.Smallest),
    marginTop: defaultSpacing(SpacingType.Medium),
    paddingVertical: defaultSpacing(SpacingType.Small),
  },
});
