/*
 * Asks for the code sent to a mobile number and shows what came of it. `useOtpEffect` holds the
 * state and the actions; this component passes a completed code and a press on resend to it and
 * draws the state it returns. While a request runs, the input and the resend section are taken
 * away, and they are mounted anew afterwards.
 */
import React, {useMemo} from 'react';
import {StyleSheet} from 'react-native';
import type {ScreenProps} from '../../core/screenProps';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {useErrorLink} from '../../ui/inputs/FieldErrors';
import {OTPInputView} from '../../ui/inputs/OTPInputView';
import {useHardwareBackPressEffect} from '../../ui/page/backButtonEffects';
import {Page} from '../../ui/page/Page';
import {Announced} from '../../ui/states/Announced';
import {Header2, ParaMed} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import type {OtpRouteParams} from './otpRoute';
import {ResendOtpSection} from './ResendOtpSection';
import {useOtpEffect} from './useOtpEffect';

export function OtpScreen({route}: ScreenProps<'Otp'>) {
  const {t} = useTranslation(USER_MANAGEMENT);
  // The fallback keeps `params` an object, so that the reads below work on a route without
  // parameters.
  const params: OtpRouteParams = route.params ?? {otpToken: ''};
  const {state, actions} = useOtpEffect(params);
  const leave = params.overrideBackButtonAction;
  // Returning true tells React Native that the press is dealt with, so the default step back
  // doesn't follow. Without an override this is undefined. The memo keeps the same function as
  // long as `leave` is the same.
  const leaveByHardware = useMemo(() => leave && (() => (leave(), true)), [leave]);
  useHardwareBackPressEffect(leaveByHardware);
  // Blank while loading, and also the key of `Announced`. When the same error comes twice, the key
  // goes from the message to blank and back, which mounts the element anew, so the second refusal
  // counts as news too.
  const refusal = state.isLoading ? '' : state.inputError;

  // Ties the input to the message: `link.field` goes to the input and `link.id` to the text that
  // explains the error.
  const link = useErrorLink(!!refusal);

  return (
    <Page
      title={t('VerifyOTP-AppHeader')}
      screenName="OtpScreen"
      onBack={leave}
      contentStyle={styles.content}
    >
      <Header2 weight={FontWeight.ExtraBold} text={t('VerifyOTP-Title')} />
      <ParaMed
        weight={FontWeight.SemiBold}
        text={t('VerifyOTP-Desc', {mobileNumber: state.mobileNumber})}
        layout={styles.description}
      />
      {state.isLoading ? null : (
        <OTPInputView
          inputAutoFocus={state.inputAutoFocus}
          errorLink={link.field}
          onFocus={actions.clearInputError}
          onInputCompletion={actions.onInputComplete}
        />
      )}
      {/* The loader still covers the page as the answer comes, and nobody hears what changes below it. */}
      <Announced key={refusal} id={link.id} isNews message={refusal}>
        {refusal ? (
          <ParaMed
            weight={FontWeight.SemiBold}
            color={defaultColor(ColorType.Accent, 0)}
            text={refusal}
            layout={styles.error}
          />
        ) : null}
      </Announced>
      {state.isLoading ? null : <ResendOtpSection {...state} onResendBtnPress={actions.onResendBtnPress} />}
    </Page>
  );
}

const styles = StyleSheet.create({
  content: {gap: 0},
  description: {marginVertical: defaultSpacing(SpacingType.Medium)},
  error: {marginTop: defaultSpacing(SpacingType.Small)},
});
