import React from 'react';
import {StyleSheet, View} from 'react-native';
import {CHALLENGE_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {CheckBox} from '../../ui/inputs/checkBoxes';
import {LinkInMiddleText} from '../../ui/text/LinkInMiddleText';
import {ColorName, defaultSpacing, SpacingType} from '../../ui/theme/theme';

interface TermsRowProps {
  isAccepted: boolean;
  setIsAccepted: (isAccepted: boolean) => void;
  openTerms: () => void;
  /** The text beside the box when missing. */
  accessibilityText?: string;
  appAnalyticsId: string;
}

/** Agreeing to a challenge's terms, with a way to read them. */
export function TermsRow({
  isAccepted,
  setIsAccepted,
  openTerms,
  accessibilityText,
  appAnalyticsId,
}: TermsRowProps) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  const agreement = t('ChallengeDetail-Checkbox-TermsConditions');
  const terms = t('ChallengeDetail-CTA-TermsConditions');
  return (
    <View style={styles.row}>
      <CheckBox
        checked={isAccepted}
        onPress={() => setIsAccepted(!isAccepted)}
        accessibilityText={accessibilityText ?? `${agreement}${terms}`}
        appAnalyticsId={appAnalyticsId}
      />
      <View style={styles.text}>
        <LinkInMiddleText
          firstHalfText={agreement}
          linkText={terms}
          secondHalfText=""
          color={ColorName.LinenDarkest}
          onPress={openTerms}
        />
      </View>
    </View>
  );
}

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
