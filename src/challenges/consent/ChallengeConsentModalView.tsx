/*
 * Lays out the sheet that asks for consent to a challenge's terms: a message, a row with the
 * checkbox and the link to the terms, and the main button. It holds no state, so the tick lives
 * with the parent and comes back as a prop after each change. The trigger chooses between two
 * wordings, and the health declaration decides what the main button says. What the links and
 * buttons lead to is left to the callbacks.
 */
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {CHALLENGE_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LargePrimaryButton, LinkMedButton} from '../../ui/buttons/buttons';
import {Header3, ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {TermsRow} from './TermsRow';

interface ChallengeConsentModalViewProps {
  challengeName: string;
  /**
   * True while the consent is being sent; the main button is disabled meanwhile, so a second press
   * can't send it again.
   */
  isLoading: boolean;
  isTermsAndConditionsAccepted: boolean;
  setIsTermsAndConditionsAccepted: (isAccepted: boolean) => void;
  gotoTNC: () => void;
  /**
   * Runs only with the box ticked. The parent decides whether it sends the consent or leads to the
   * health declaration first, and gaqNotRequired has to match that choice, as it sets the button's
   * text.
   */
  gotoDetail: () => void;
  /** No health declaration stands between the consent and the progress. */
  gaqNotRequired: boolean;
  /** "PostSync" when a sync has brought the sheet up. */
  trigger?: string;
  /**
   * Used only after a sync, where the link is shown; it is disabled once the box is ticked, since
   * agreeing and not wanting to be asked exclude each other.
   */
  doNotShowAgain?: () => void;
}

/** Asks somebody who is in a challenge to agree to its terms. */
export function ChallengeConsentModalView({
  challengeName,
  isLoading,
  isTermsAndConditionsAccepted: isAccepted,
  setIsTermsAndConditionsAccepted: setIsAccepted,
  gotoTNC,
  gotoDetail,
  gaqNotRequired,
  trigger,
  doNotShowAgain,
}: ChallengeConsentModalViewProps) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  // Any other trigger, or none, gives the plain wording without the link for not being asked
  // again.
  const isAfterSync = trigger === 'PostSync';
  // For a challenge named "Walk 3" this reads "Walk 3 has started" in English. After a sync it
  // becomes the second line of the title, below the news that the sync is complete.
  const hasStarted = `${challengeName} ${t('ChallengeProgress-Modal-Title-SyncComplete-2')}`;
  return (
    <View>
      <View style={styles.message}>
        <Image source={AppAssets.images.icons.celebration} accessibilityIgnoresInvertColors />
        <Header3
          weight={FontWeight.ExtraBold}
          text={
            isAfterSync ? `${t('ChallengeProgress-Modal-Title-SyncComplete-1')}\n${hasStarted}` : hasStarted
          }
          textAlign="center"
          lineHeight={28}
        />
        <ParaMed
          weight={FontWeight.SemiBold}
          text={
            isAfterSync
              ? t('ChallengeProgress-Modal-AgreeTnCs-Desc-2')
              : t('ChallengeProgress-Modal-AgreeTnCs-Desc-1')
          }
          textAlign="center"
        />
        {isAfterSync ? (
          <LinkMedButton
            text={t('Global-CTA-DoNotAskAgain')}
            disabled={isAccepted}
            onPress={doNotShowAgain}
            appAnalyticsId="ChallengeConsentModalBox-DoNotAsk"
          />
        ) : null}
      </View>
      <TermsRow
        isAgreed={isAccepted}
        setIsAgreed={setIsAccepted}
        openTerms={gotoTNC}
        appAnalyticsId="ChallengeConsentModal-IAgreeTermsAndConditionsCheck"
        termsAnalyticsId="ChallengeConsentModalBox-TNC-ReadFull"
      />
      <LargePrimaryButton
        text={
          gaqNotRequired
            ? t('ChallengeDetails-CTA-GoToChallengeProgress')
            : t('Global-CTA-ReviewHealthStatus')
        }
        disabled={!isAccepted || isLoading}
        onPress={gotoDetail}
        appAnalyticsId="ChallengeConsentModalBox-GoToDetail"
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
