import React, {useState} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenNavigation} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {CHALLENGE_MANAGEMENT, DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LargePrimaryButton, LinkMedButton} from '../../ui/buttons/buttons';
import {CheckBox} from '../../ui/inputs/checkBoxes';
import {whileLoading} from '../../ui/overlays/FullScreenLoader';
import {LinkInMiddleText} from '../../ui/text/LinkInMiddleText';
import {Header3, ParaMed} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {GAQRequirement, type ChallengeInfo} from '../../challenges/challenge';
import {getMasterTermsAndConditionsUrl} from '../../challenges/challengeTerms';
import {useChallengeAddUserConsentEffect} from '../../challenges/consent/useChallengeAddUserConsentEffect';

interface JoinChallengeViewProps {
  challengeToJoin: ChallengeInfo;
  /** In the challenge already, and only asked to agree to its terms. */
  missUserConsent: boolean;
  navigation: ScreenNavigation;
  /** Both close the sheet. */
  onAction: () => void;
  onCancel: () => void;
}

/** What stands between the user and an appointment. */
export function JoinChallengeView({
  challengeToJoin: challenge,
  missUserConsent,
  navigation,
  onAction,
  onCancel,
}: JoinChallengeViewProps) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  const [isAgreed, setIsAgreed] = useState(false);
  // Home would open without a step of its own, and the challenge follows anyway.
  const {addUserConsent} = useChallengeAddUserConsentEffect(navigation.navigate, () => undefined);
  const needsDeclaration = missUserConsent && challenge.gaqRequirement !== GAQRequirement.NotRequired;

  const goOn = async () => {
    onAction();
    if (needsDeclaration)
      return navigation.navigate(Navigation.ChallengeHealthDeclaration, {challengeData: challenge});
    if (missUserConsent) await addUserConsent(challenge.id);
    // An ended login or a maintenance has led elsewhere.
    if (navigation.isFocused()) navigation.navigate(Navigation.ChallengeDetail, {challengeId: challenge.id});
  };
  const readTerms = async () => {
    const termsAndConditionsUrl = await whileLoading(() =>
      getMasterTermsAndConditionsUrl(challenge.termsAndConditionsUrl ?? ''),
    );
    if (!termsAndConditionsUrl) return;
    onAction();
    navigation.navigate(Navigation.ChallengeTerms, {termsAndConditionsUrl});
  };

  return (
    <View>
      <View style={styles.message}>
        <Image source={AppAssets.images.icons.celebration} accessibilityIgnoresInvertColors />
        <Header3
          weight={FontWeight.ExtraBold}
          text={t('Appointment-Modal-JoinChallenge-Title', {challengeName: challenge.name ?? ''})}
          textAlign="center"
        />
        <ParaMed
          weight={FontWeight.SemiBold}
          text={t(`Appointment-Modal-JoinChallenge-${missUserConsent ? 'TNCAgreement' : 'Desc'}`)}
          textAlign="center"
        />
        <LinkMedButton
          text={t('Global-CTA-MaybeLater')}
          appAnalyticsId="HomeScreen-JoinChallengeView-MaybeLater"
          onPress={onCancel}
        />
      </View>
      {missUserConsent ? (
        <Agreement
          isAgreed={isAgreed}
          onPress={() => setIsAgreed(!isAgreed)}
          readTerms={() => void readTerms()}
        />
      ) : null}
      <LargePrimaryButton
        text={
          needsDeclaration
            ? t('Appointment-Modal-Text-ReviewHealthStatus')
            : t('Appointment-Modal-JoinChallenge-CTA')
        }
        disabled={missUserConsent && !isAgreed}
        appAnalyticsId="HomeScreen-JoinChallengeView-JoinNow"
        onPress={() => void goOn()}
      />
    </View>
  );
}

interface AgreementProps {
  isAgreed: boolean;
  onPress: () => void;
  readTerms: () => void;
}

function Agreement({isAgreed, onPress, readTerms}: AgreementProps) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  const agreement = t('ChallengeDetail-Checkbox-TermsConditions');
  const terms = t('ChallengeDetail-CTA-TermsConditions');
  return (
    <View style={styles.agreement}>
      <CheckBox
        checked={isAgreed}
        onPress={onPress}
        accessibilityText={`${agreement}${terms}`}
        appAnalyticsId="JoinChallengeView-IAgreeTermsAndConditionsCheck"
      />
      <View style={styles.text}>
        <LinkInMiddleText
          firstHalfText={agreement}
          linkText={terms}
          secondHalfText=""
          color={ColorName.LinenDarkest}
          onPress={readTerms}
        />
      </View>
    </View>
  );
}

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  message: {
    alignItems: 'center',
    gap: medium,
    paddingHorizontal: medium,
    paddingBottom: defaultSpacing(SpacingType.Large),
  },
  agreement: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: defaultSpacing(SpacingType.Small),
    padding: medium,
    backgroundColor: ColorName.LightCuriousBlue,
  },
  text: {flexShrink: 1},
});
