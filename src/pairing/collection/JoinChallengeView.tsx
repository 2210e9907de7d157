/*
 * Asks the user to join a challenge or, if they are in it already, to agree to its terms. In the
 * second case a terms row appears, the main button waits for its tick, and the way on may lead to
 * a health declaration before the challenge. The handlers close the sheet through the caller's
 * callbacks and then move the screen beneath it with the navigation they were given.
 */
import React, {useState} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenNavigation} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LargePrimaryButton, LinkMedButton} from '../../ui/buttons/buttons';
import {whileLoading} from '../../ui/overlays/FullScreenLoader';
import {Header3, ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {GAQRequirement, type ChallengeInfo} from '../../challenges/challenge';
import {getMasterTermsAndConditionsUrl} from '../../challenges/challengeTerms';
import {TermsRow} from '../../challenges/consent/TermsRow';
import {useChallengeAddUserConsentEffect} from '../../challenges/consent/useChallengeAddUserConsentEffect';

interface JoinChallengeViewProps {
  challengeToJoin: ChallengeInfo;
  /** In the challenge already, and only asked to agree to its terms. */
  missUserConsent: boolean;
  /**
   * Belongs to the screen under the sheet, so it still works, and can still tell whether that
   * screen is in focus, once the sheet has closed.
   */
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
  // Counts only when consent is missing. For a user who has yet to join, no terms row is drawn and
  // the button is enabled from the start.
  const [isAgreed, setIsAgreed] = useState(false);
  // Home would open without a step of its own, and the challenge follows anyway.
  const {addUserConsent} = useChallengeAddUserConsentEffect(navigation.navigate, () => undefined);
  // Both conditions are needed: a user who has yet to join goes to the challenge page even if the
  // challenge asks for a declaration.
  const needsDeclaration = missUserConsent && challenge.gaqRequirement !== GAQRequirement.NotRequired;

  // Closes the sheet first, then takes one of three ways: to the declaration, to the challenge
  // after sending consent, or straight to the challenge. The sheet may be gone while the consent
  // is still on its way, so nothing after the `await` sets state here.
  const goOn = async () => {
    onAction();
    // No consent is sent on this way. The declaration page gets the whole challenge, not just its
    // id.
    if (needsDeclaration)
      return navigation.navigate(Navigation.ChallengeHealthDeclaration, {challengeData: challenge});
    // Awaited so that the focus check below sees where a failure may have led. A refused consent
    // still ends on the challenge page, as collection.test.tsx expects.
    if (missUserConsent) await addUserConsent(challenge.id);
    // An ended login or a maintenance has led elsewhere.
    if (navigation.isFocused()) navigation.navigate(Navigation.ChallengeDetail, {challengeId: challenge.id});
  };
  // Gets the address before closing the sheet. If there is none, the sheet stays open with its
  // tick as it was; otherwise it closes and the terms page opens.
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
        <TermsRow
          isAgreed={isAgreed}
          setIsAgreed={setIsAgreed}
          openTerms={() => void readTerms()}
          appAnalyticsId="JoinChallengeView-IAgreeTermsAndConditionsCheck"
          termsAnalyticsId="JoinChallenge-TNC-ReadFull"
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

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  message: {
    alignItems: 'center',
    gap: medium,
    paddingHorizontal: medium,
    paddingBottom: defaultSpacing(SpacingType.Large),
  },
});
