/*
 * Draws the page on which the user types the passcode that the tracker shows. It holds no state of
 * its own: the hook keeps the passcode, checks the typed digits, talks to the tracker and hands
 * back the error to display. A completed input goes to the hook for checking, the link below it
 * asks for a new passcode, and the error card, when there is one, stands above the instructions
 * and offers to repeat the failed step.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {joinWithDelimiter} from '../../core/text';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkMedButton} from '../../ui/buttons/buttons';
import {OTPInputView} from '../../ui/inputs/OTPInputView';
import {Page} from '../../ui/page/Page';
import {ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {BluetoothErrorCard} from './errorCards';
import {InstructionsHeader, TrackerImage} from './instructions';
import {useInputTrackerPasscodeEffect} from './useInputTrackerPasscodeEffect';

/**
 * Names the page and also begins the analytics identifiers below, so changing it changes both.
 */
const SCREEN_NAME = 'InputTrackerPasscodeScreen';

/** Step 3 of 3: what the tracker shows proves that the user holds it. */
export function InputTrackerPasscodeScreen() {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const {topError, clearError, onInputCompletion, resendPasscode, retry} = useInputTrackerPasscodeEffect();
  // The promises are dropped with void because the hook turns failures of the tracker steps into a
  // card or a banner itself. The digits come as a list, so 0, 9, 3, 0 is joined to "0930" before
  // the check. Focusing the input takes an old error card away.
  return (
    <Page title={t('PairViaBluetooth-AppHeader')} screenName={SCREEN_NAME}>
      {topError ? (
        <BluetoothErrorCard
          error={topError}
          appAnalyticsId={joinWithDelimiter([SCREEN_NAME, 'ErrorCard'])}
          linkName="TryAgainLink"
          onPress={() => void retry()}
        />
      ) : null}
      <InstructionsHeader
        steps={t('PairViaBluetooth-Label-Step', {stepNo: 3, noSteps: 3})}
        title={t('PairViaBluetooth-Title-InputPasscode')}
        subtitle={t('PairViaBluetooth-Desc-InputPasscode')}
      >
        <TrackerImage text={'XX\nXX'} />
      </InstructionsHeader>
      <OTPInputView
        label={t('PairViaBluetooth-Title-InputPasscode')}
        onFocus={clearError}
        onInputCompletion={digits => void onInputCompletion(digits.join(''))}
        layout={styles.digits}
      />
      <View style={styles.resend}>
        <ParaMed weight={FontWeight.Regular} text={t('PairViaBluetooth-Label-DidntReceiveCode')} />
        <LinkMedButton
          text={t('PairViaBluetooth-Button-Resend')}
          appAnalyticsId={joinWithDelimiter([
            SCREEN_NAME,
            'InputTrackerPasscode',
            'PairViaBluetooth',
            'Resend',
          ])}
          onPress={() => void resendPasscode()}
        />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  digits: {alignSelf: 'center'},
  resend: {alignItems: 'center', gap: defaultSpacing(SpacingType.Smallest)},
});
