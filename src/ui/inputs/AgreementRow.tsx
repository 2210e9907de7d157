/*
 * Shows a check box beside a sentence with a link in its middle. The row keeps no state: a press
 * on the box hands the opposite of `isAgreed` to the caller, who must pass the new value back
 * before the box changes. The link opens the terms and logs the click, and leaves the agreement as
 * it is.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {AnalyticsEvents, logAnalyticsEvent} from '../../core/analytics';
import {LinkInMiddleText} from '../text/LinkInMiddleText';
import {ColorName, defaultSpacing, SpacingType} from '../theme/theme';
import {CheckBox} from './checkBoxes';

interface AgreementRowProps {
  /** The sentence beside the box. The link in its middle opens the terms. */
  texts: {firstHalfText: string; linkText: string; secondHalfText: string};
  isAgreed: boolean;
  setIsAgreed: (isAgreed: boolean) => void;
  openTerms: () => void;
  /** The sentence when missing. */
  accessibilityText?: string;
  /**
   * Of the check box.
   */
  appAnalyticsId: string;
  /** Of the link. */
  termsAnalyticsId: string;
}

/** The strip above a button that needs an agreement first. */
export const AgreementRow = ({
  texts,
  isAgreed,
  setIsAgreed,
  openTerms,
  accessibilityText = texts.firstHalfText + texts.linkText + texts.secondHalfText,
  appAnalyticsId,
  termsAnalyticsId,
}: AgreementRowProps) => (
  <View style={styles.row}>
    <CheckBox
      checked={isAgreed}
      onPress={() => setIsAgreed(!isAgreed)}
      accessibilityText={accessibilityText}
      appAnalyticsId={appAnalyticsId}
    />
    <View style={styles.text}>
      <LinkInMiddleText
        {...texts}
        color={ColorName.LinenDarkest}
        onPress={() => {
          // The terms open first; if `openTerms` throws, no click is logged.
          openTerms();
          logAnalyticsEvent({name: AnalyticsEvents.Clicked, params: {eventName: termsAnalyticsId}});
        }}
      />
    </View>
  </View>
);

/**
 * `flexShrink` on the text lets a long sentence wrap beside the box; by default React Native
 * doesn't shrink it.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: defaultSpacing(SpacingType.Small),
    padding: defaultSpacing(SpacingType.Medium),
    backgroundColor: ColorName.LightCuriousBlue,
  },
  text: {flexShrink: 1},
});
