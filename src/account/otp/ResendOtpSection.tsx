/*
 * Draws the row for asking for another code, with a countdown while the button has to wait, and
 * below it a hint when few requests are left. It keeps no state: the caller counts the seconds and
 * the requests and handles the press.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkMedButton} from '../../ui/buttons/buttons';
import {ParaMed} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';

interface ResendOtpSectionProps {
  resendBtnDisabled: boolean;
  /** Why the button is off. */
  secondsLeft?: number;
  onResendBtnPress: () => void;
  /**
   * Undefined means that the number isn't known: the button stays and no hint is shown.
   */
  resendRemaining?: number;
}

/**
 * The limit is included: 5 left shows the hint, 6 left doesn't.
 */
const HINT_FROM = 5;

export function ResendOtpSection({
  resendBtnDisabled,
  secondsLeft = 0,
  onResendBtnPress,
  resendRemaining,
}: ResendOtpSectionProps) {
  const {t} = useTranslation(USER_MANAGEMENT);
  // Compared with 0 exactly, since undefined is falsy too and would otherwise hide the button.
  const isUsedUp = resendRemaining === 0;
  // Undefined here means "no hint", for an unknown number as well as for one above the limit. 0
  // passes and selects the message about the maximum. The countdown is written for less than a
  // minute: 7 seconds give 0:07.
  const remaining =
    resendRemaining !== undefined && resendRemaining <= HINT_FROM ? resendRemaining : undefined;
  return (
    <View style={styles.section}>
      {isUsedUp ? null : (
        <View style={styles.row}>
          <ParaMed weight={FontWeight.SemiBold} text={t('VerifyOTP-Desc-DidntReceiveCode')} />
          <LinkMedButton
            text={t('VerifyOTP-CTA-Resend')}
            disabled={resendBtnDisabled}
            appAnalyticsId="ResendOtp-VerifyOtp-Resend"
            onPress={onResendBtnPress}
          />
          {secondsLeft > 0 ? (
            <ParaMed
              weight={FontWeight.SemiBold}
              color={defaultColor(ColorType.Base, 2)}
              text={`0:${String(secondsLeft).padStart(2, '0')}`}
            />
          ) : null}
        </View>
      )}
      {remaining === undefined ? null : (
        <ParaMed
          weight={FontWeight.SemiBold}
          color={defaultColor(ColorType.Accent, 0)}
          text={
            isUsedUp
              ? t('VerifyOTP-InputError-MaxRequestsReached')
              : t('VerifyOTP-InputError-RequestsRemaining', {remaining})
          }
        />
      )}
    </View>
  );
}

const small = defaultSpacing(SpacingType.Small);

/**
 * The minimum height keeps the row from changing its height when the countdown goes away.
 */
const styles = StyleSheet.create({
  section: {gap: small, marginTop: defaultSpacing(SpacingType.Base)},
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: small, minHeight: 44},
});
