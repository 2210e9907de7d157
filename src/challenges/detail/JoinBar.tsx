/*
 * Draws the bar below a challenge's page from the flags of actionOf: the terms to agree to, a
 * notice that the limit of joins is reached, and one button. It keeps no state of its own: the
 * tick comes from the page and goes back through setTermsAccepted. When joining would also join a
 * main challenge, a sheet that names it stands between the first press and act.
 */
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {joinWithDelimiter, pascalCase} from '../../core/text';
import {AppAssets} from '../../assets/AppAssets';
import {CHALLENGE_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LargePrimaryButton} from '../../ui/buttons/buttons';
import {BottomModalWithActionButton} from '../../ui/overlays/BottomModalWithActionButton';
import {Header3, ParaMed} from '../../ui/text/text';
import {
  ColorName,
  ColorType,
  defaultColor,
  defaultSpacing,
  FontWeight,
  SpacingType,
} from '../../ui/theme/theme';
import type {ChallengeInfo} from '../challenge';
import {TermsRow} from '../consent/TermsRow';
import {actionOf, getJoinText, joinsMainChallenge} from './detailRules';

interface JoinBarProps {
  challenge: ChallengeInfo;
  termsAccepted: boolean;
  setTermsAccepted: (isAccepted: boolean) => void;
  openTerms: () => void;
  /**
   * Takes no arguments: the page has already bound it to the challenge shown.
   */
  act: () => void;
  screenName: string;
}

/** Agreeing to the terms, and the one thing to do with a challenge. */
export function JoinBar({
  challenge,
  termsAccepted,
  setTermsAccepted,
  openTerms,
  act,
  screenName,
}: JoinBarProps) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  // After a withdrawal with joinLimitLeft 0, a registered user has neither asksForTerms nor
  // hasButton, so the notice stands alone.
  const {asksForTerms, hasReachedLimit, hasButton, hasProgress, isPossible} = actionOf(challenge);
  // A member with progress needs no tick; the others need both a possible action and the tick. An
  // open challenge without the tick has isPossible true and hasProgress false, so the button
  // waits. For a member of an offline challenge isPossible is false, and "Joined" can't be
  // pressed.
  const isDisabled = !isPossible || (!hasProgress && !termsAccepted);
  // A translation key, not the words. It is translated once for the label and once more with
  // English fixed for accessibilityText, whatever language the app is in.
  const text = getJoinText(challenge);
  // The sheet takes the place of the plain button only while the terms are asked for. A member, or
  // somebody who isn't eligible, gets the plain button even if the main challenge is still open to
  // them.
  return (
    <>
      {asksForTerms ? (
        <TermsRow
          isAgreed={termsAccepted}
          setIsAgreed={setTermsAccepted}
          openTerms={openTerms}
          accessibilityText="Checkbox for i agree to the terms and conditions"
          appAnalyticsId={joinWithDelimiter([screenName, 'IAgreeTermsAndConditionsCheck'])}
          termsAnalyticsId={joinWithDelimiter([screenName, 'TermsConditions', 'ReadFull'])}
        />
      ) : null}
      {hasReachedLimit ? (
        <View style={styles.notice}>
          <ParaMed
            weight={FontWeight.SemiBold}
            text={t('ChallengeDetails-MaxJoining-Error')}
            color={defaultColor(ColorType.Accent, 0)}
            textAlign="center"
          />
        </View>
      ) : null}
      {asksForTerms && joinsMainChallenge(challenge) ? (
        <BottomModalWithActionButton
          buttonText={{
            initial: t('Global-CTA-Next'),
            active: [{text: t('Global-CTA-Next')}],
          }}
          isDisabled={isDisabled}
          onSubmit={[act]}
          content={<MainChallengeModalContent challengeName={challenge.mainChallenge?.name} />}
          appAnalyticsId={joinWithDelimiter([screenName, 'MainChallengeModalContent'])}
        />
      ) : hasButton ? (
        <LargePrimaryButton
          text={t(text)}
          accessibilityText={t(text, {lng: 'en'})}
          appAnalyticsId={joinWithDelimiter([screenName, pascalCase(t(text))])}
          disabled={isDisabled}
          onPress={act}
        />
      ) : null}
    </>
  );
}

/**
 * The name is optional because a main challenge may come without one; the title is then translated
 * with challengeName undefined.
 */
function MainChallengeModalContent({challengeName}: {challengeName?: string}) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  return (
    <View style={styles.sheet}>
      <Image source={AppAssets.images.icons.celebration} accessibilityIgnoresInvertColors />
      <Header3
        weight={FontWeight.ExtraBold}
        text={t('ChallengeDetails-Modal-BonusParticipation-Title', {challengeName})}
        textAlign="center"
      />
      <ParaMed
        weight={FontWeight.SemiBold}
        text={t('ChallengeDetails-Modal-BonusParticipation-Desc')}
        textAlign="center"
      />
    </View>
  );
}

/**
 * One value for the padding of the notice and the gap in the sheet, so the two change together.
 */
const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  notice: {padding: medium, backgroundColor: ColorName.LightCuriousBlue},
  sheet: {alignItems: 'center', gap: medium, paddingBottom: defaultSpacing(SpacingType.Large)},
});
