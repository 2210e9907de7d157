import React, {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {sha256Hex} from '../../core/signing';
import {PARTNER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LargePrimaryButton} from '../../ui/buttons/buttons';
import {CheckBox} from '../../ui/inputs/checkBoxes';
import {LinkInMiddleText} from '../../ui/text/LinkInMiddleText';
import {ColorName, defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {useConnectPartnerEffect} from './useConnectPartnerEffect';

interface PartnerLoginSectionProps {
  partnerId: string;
  partnerDisplayName: string;
  partnerKeyName: string;
  isLinked: boolean;
  openTerms: () => void;
  screenName: string;
}

/** The way to the partner's login, once its terms have been agreed to. */
export function PartnerLoginSection({
  partnerId,
  partnerDisplayName,
  partnerKeyName,
  isLinked,
  openTerms,
  screenName,
}: PartnerLoginSectionProps) {
  const {t} = useTranslation(PARTNER_MANAGEMENT);
  const [isAgreed, setIsAgreed] = useState(false);
  const {startLogin} = useConnectPartnerEffect(partnerId, partnerDisplayName, partnerKeyName);
  const agreement = {
    firstHalfText: t('Global-Label-AgreeTermsAndConditions1'),
    linkText: t('Global-Label-AgreeTermsAndConditions2'),
    secondHalfText: t('Global-Label-AgreeTermsAndConditions3'),
  };
  return (
    <>
      {isLinked ? null : (
        <View style={styles.strip}>
          <CheckBox
            checked={isAgreed}
            onPress={() => setIsAgreed(!isAgreed)}
            accessibilityText={Object.values(agreement).join('')}
            appAnalyticsId={`${screenName}-IAgreeTermsAndConditionsCheck`}
          />
          <View style={styles.text}>
            <LinkInMiddleText {...agreement} color={ColorName.LinenDarkest} onPress={openTerms} />
          </View>
        </View>
      )}
      <LargePrimaryButton
        text={isLinked ? t('PartnerDetails-Label-LinkedPartner') : t('PartnerDetails-CTA-GoToPartnerLogin')}
        disabled={isLinked || !isAgreed}
        onPress={startLogin}
        appAnalyticsId={`${screenName}-Login`}
        appAnalyticsParams={{partnerId: sha256Hex(partnerId)}}
      />
    </>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: defaultSpacing(SpacingType.Small),
    padding: defaultSpacing(SpacingType.Medium),
    backgroundColor: ColorName.LightCuriousBlue,
  },
  text: {flexShrink: 1},
});
