import React, {useState} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {joinWithDelimiter, pascalCase} from '../../core/text';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {useRefocusEffect} from '../../api/useRefocusEffect';
import {AppAssets} from '../../assets/AppAssets';
import {CHALLENGE_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LargePrimaryButton} from '../../ui/buttons/buttons';
import {CheckBox} from '../../ui/inputs/checkBoxes';
import {BottomModalWithActionButton} from '../../ui/overlays/BottomModalWithActionButton';
import {whileLoading} from '../../ui/overlays/FullScreenLoader';
import {Page} from '../../ui/page/Page';
import {LinkInMiddleText} from '../../ui/text/LinkInMiddleText';
import {Header3, ParaMed} from '../../ui/text/text';
import {
  ColorName,
  ColorType,
  defaultColor,
  defaultSpacing,
  FontWeight,
  SpacingType,
} from '../../ui/theme/theme';
import {isCommunityChallenge, isGaqNotRequired, type ChallengeInfo} from '../challenge';
import {challengeService} from '../challengeService';
import {getMasterTermsAndConditionsUrl} from '../challengeTerms';
import {useChallengeRegisterEffect} from '../join/useChallengeRegisterEffect';
import {ChallengeContentView} from './ChallengeContent';
import {actionOf, getJoinText, joinsMainChallenge} from './detailRules';
import {progressPageOf} from './viewChallengeProgress';

declare module '../../core/screenProps' {
  interface RouteParams {
    ChallengeDetail: {
      challengeId?: string;
      /** These three come from an entry code. */
      entryCode?: string;
      teamName?: string;
      organisationName?: string;
      /** Before joining: the list of programmes loads anew. */
      refreshProgrammes?: () => void;
      hasRegistered?: boolean;
      hasWithdrawn?: boolean;
    };
  }
}

const SCREEN_NAME = 'ChallengeDetailScreen';

/** One challenge, and the one thing to do with it. */
export function ChallengeDetailScreen({navigation, route}: ScreenProps<'ChallengeDetail'>) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  const {challengeId = '', entryCode, teamName, organisationName, refreshProgrammes} = route.params ?? {};
  const [record, fetch] = useGetApiEffect(challengeService.fetchChallengeDetails, challengeId);
  useRefocusEffect(fetch.retry);
  const challenge = record && teamName && organisationName ? {...record, teamName, organisationName} : record;

  const register = useChallengeRegisterEffect(record, {
    isRestoreProgress: !!record && actionOf(record).isRestoreProgress,
  });
  const openTerms = async () => {
    const address = record?.termsAndConditionsUrl ?? '';
    const termsAndConditionsUrl = await whileLoading(() => getMasterTermsAndConditionsUrl(address));
    if (termsAndConditionsUrl) navigation.navigate(Navigation.ChallengeTerms, {termsAndConditionsUrl});
  };
  const act = (current: ChallengeInfo) => {
    const {hasProgress, isRestoreProgress} = actionOf(current);
    if (hasProgress) {
      const page = progressPageOf(current);
      return navigation.navigate(page.route, page.params as never);
    }
    const code = isCommunityChallenge(current) ? current.userPostalCode : entryCode;
    if (isGaqNotRequired(current)) {
      refreshProgrammes?.();
      return register({challengeId: current.id, entryCode: code});
    }
    navigation.navigate(Navigation.ChallengeHealthDeclaration, {
      challengeData: current,
      entryCode: code,
      isRestoreProgress,
      refreshProgrammes,
    });
  };
  const hasAction = challenge && !fetch.isLoading && !fetch.isError && actionOf(challenge).isShown;
  return (
    <Page
      title={t('ChallengeDetails-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      request={fetch}
      picture={challenge?.mainImageUrl?.uri ? challenge.mainImageUrl : undefined}
      bottom={
        hasAction ? (
          <JoinBar challenge={challenge} openTerms={() => void openTerms()} act={() => act(challenge)} />
        ) : null
      }
    >
      {challenge ? (
        <ChallengeContentView
          challenge={challenge}
          openTerms={() => void openTerms()}
          screenName={SCREEN_NAME}
        />
      ) : null}
    </Page>
  );
}

interface JoinBarProps {
  challenge: ChallengeInfo;
  openTerms: () => void;
  act: () => void;
}

function JoinBar({challenge, openTerms, act}: JoinBarProps) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  const [termsAccepted, setTermsAccepted] = useState(false);
  const {asksForTerms, hasReachedLimit, hasButton, hasProgress, isPossible} = actionOf(challenge);
  const isDisabled = !isPossible || (!hasProgress && !termsAccepted);
  const text = getJoinText(challenge);
  return (
    <>
      {asksForTerms ? (
        <View style={styles.strip}>
          <CheckBox
            checked={termsAccepted}
            onPress={() => setTermsAccepted(!termsAccepted)}
            accessibilityText="Checkbox for i agree to the terms and conditions"
            appAnalyticsId={joinWithDelimiter([SCREEN_NAME, 'IAgreeTermsAndConditionsCheck'])}
          />
          <LinkInMiddleText
            firstHalfText={t('ChallengeDetail-Checkbox-TermsConditions')}
            linkText={t('ChallengeDetail-CTA-TermsConditions')}
            secondHalfText=""
            color={ColorName.LinenDarkest}
            onPress={openTerms}
          />
        </View>
      ) : null}
      {hasReachedLimit ? (
        <View style={styles.strip}>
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
          buttonText={{initial: t('Global-CTA-Next'), active: [{text: t('Global-CTA-Next')}]}}
          isDisabled={isDisabled}
          onSubmit={[act]}
          content={<MainChallengeModalContent challengeName={challenge.mainChallenge?.name} />}
          appAnalyticsId={joinWithDelimiter([SCREEN_NAME, 'MainChallengeModalContent'])}
        />
      ) : hasButton ? (
        <LargePrimaryButton
          text={t(text)}
          accessibilityText={t(text, {lng: 'en'})}
          appAnalyticsId={joinWithDelimiter([SCREEN_NAME, pascalCase(t(text))])}
          disabled={isDisabled}
          onPress={act}
        />
      ) : null}
    </>
  );
}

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

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    padding: medium,
    backgroundColor: ColorName.LightCuriousBlue,
  },
  sheet: {alignItems: 'center', gap: medium, paddingBottom: defaultSpacing(SpacingType.Large)},
});
