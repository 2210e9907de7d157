import React from 'react';
import {StyleSheet, View} from 'react-native';
import type {ScreenProps} from '../../core/screenProps';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {KeyboardAwareScrollView} from '../../ui/inputs/KeyboardAwareScrollView';
import {OTPInputView} from '../../ui/inputs/OTPInputView';
import {NavigationBar} from '../../ui/page/NavigationBar';
import {ScreenContainer} from '../../ui/page/ScreenContainer';
import {Header2, ParaMed} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import type {OtpRouteParams} from './otpRoute';
import {ResendOtpSection} from './ResendOtpSection';
import {useOtpEffect} from './useOtpEffect';

export function OtpScreen({route}: ScreenProps<'Otp'>) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const params: OtpRouteParams = route.params ?? {otpToken: ''};
  const {state, actions} = useOtpEffect(params);

  return (
    <ScreenContainer>
      <NavigationBar
        title={t('VerifyOTP-AppHeader')}
        showBackButton
        screenName="OtpScreen"
        disableDefaultBackButtonAction={!!params.overrideBackButtonAction}
        backButtonAction={params.overrideBackButtonAction}
      />
      <KeyboardAwareScrollView contentContainerStyle={styles.content}>
        <Header2 weight={FontWeight.ExtraBold} text={t('VerifyOTP-Title')} />
        <ParaMed
          weight={FontWeight.SemiBold}
          text={t('VerifyOTP-Desc', {mobileNumber: state.mobileNumber})}
          layout={styles.description}
        />
        {state.isLoading ? null : (
          <View>
            <OTPInputView
              inputAutoFocus={state.inputAutoFocus}
              onFocus={actions.clearInputError}
              onInputCompletion={actions.onInputComplete}
            />
            {state.inputError ? (
              <View aria-live="polite" style={styles.error}>
                <ParaMed
                  weight={FontWeight.SemiBold}
                  color={defaultColor(ColorType.Accent, 0)}
                  text={state.inputError}
                />
              </View>
            ) : null}
            <ResendOtpSection {...state} onResendBtnPress={actions.onResendBtnPress} />
          </View>
        )}
      </KeyboardAwareScrollView>
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({
  content: {padding: defaultSpacing(SpacingType.Medium)},
  description: {marginVertical: defaultSpacing(SpacingType.Medium)},
  error: {marginTop: defaultSpacing(SpacingType.Small)},
});
