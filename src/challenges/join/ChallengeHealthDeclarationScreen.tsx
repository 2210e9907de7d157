/*
 * Asks how the user is before a challenge is joined, and sends the answer along with the joining.
 * The outer component takes the challenge from the route, shows an empty view when there is none,
 * and hands the rest to Declaration, which can then rely on having one. The answer given in the
 * section is held by the health declaration hook and decides whether the button works. A press
 * goes one of two ways: an active member whose consent is still false gives that consent, and
 * everyone else is registered.
 */
import React, {useRef} from 'react';
import type {ScrollView} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation, type ScreenProps} from '../../core/screenProps';
import {useNewest} from '../../core/useNewest';
import {HealthDeclaration} from '../../activity/health/healthDeclaration';
import {HealthDeclarationSection} from '../../activity/health/HealthDeclarationSection';
import {useHealthDeclarationEffect} from '../../activity/health/useHealthDeclarationEffect';
import {CHALLENGE_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LargePrimaryButton} from '../../ui/buttons/buttons';
import {Page} from '../../ui/page/Page';
import {EmptyView} from '../../ui/states/EmptyView';
import {barColors} from '../barColors';
import {ChallengeStateStatus, GAQRequirement, isActiveMember, type ChallengeInfo} from '../challenge';
import {useChallengeAddUserConsentEffect} from '../consent/useChallengeAddUserConsentEffect';
import {ChallengeContentHeader} from '../detail/ChallengeContent';
import {useChallengeRegisterEffect} from './useChallengeRegisterEffect';
import {useLeaveEffect} from './useLeaveEffect';

declare module '../../core/screenProps' {
  interface RouteParams {
    ChallengeHealthDeclaration: DeclarationParams;
  }
}
interface DeclarationParams {
  challengeData?: ChallengeInfo;
  entryCode?: string;
  isRestoreProgress?: boolean;
  /** Before joining: the list of programmes loads anew. */
  refreshProgrammes?: () => void;
  /** After a consent; home opens without it. */
  onSuccess?: () => void;
  /** Once the page has closed, whichever way. */
  backButtonAction?: () => void;
}

const SCREEN_NAME = 'ChallengeHealthDeclarationScreen';

/** Joins a challenge that wants to know how its members are. */
export function ChallengeHealthDeclarationScreen({route}: ScreenProps<'ChallengeHealthDeclaration'>) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  // backButtonAction is taken out here because leaving is handled at this level; what remains in
  // params fits the props of Declaration. The hook stands before the branch, so closing the empty
  // view runs the action as well.
  const {challengeData: challenge, backButtonAction, ...params} = route.params ?? {};
  useLeaveEffect(backButtonAction);
  return challenge ? (
    <Declaration challenge={challenge} {...params} />
  ) : (
    <Page title={t('HealthDeclaration-AppHeader')} screenName={SCREEN_NAME} {...barColors}>
      <EmptyView title={t('Global-Label-SthWentWrong')} />
    </Page>
  );
}

type DeclarationProps = Omit<DeclarationParams, 'challengeData' | 'backButtonAction'> & {
  challenge: ChallengeInfo;
};

function Declaration({
  challenge,
  entryCode,
  isRestoreProgress,
  refreshProgrammes,
  onSuccess,
}: DeclarationProps) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  const navigation = useScreenNavigation();
  const scroll = useRef<ScrollView>(null);
  const [{fetch, healthDeclaration}, {setHealthDeclaration}] = useHealthDeclarationEffect();
  // With replaces the progress page takes the place of this one, so going back from there doesn't
  // lead to the declaration again.
  const register = useChallengeRegisterEffect(challenge, {replaces: true, isRestoreProgress});
  const {addUserConsent} = useChallengeAddUserConsentEffect(navigation.navigate, () => {
    // Whoever has left the page meanwhile stays where they are.
    if (!navigation.isFocused()) return;
    if (onSuccess) onSuccess();
    else navigation.navigate(Navigation.HomeScreen);
  });

  // A requirement on either challenge counts: if the main challenge alone is Required, this is
  // true. Without a main challenge the comparison is with undefined and adds nothing.
  const isRequired = [challenge, challenge.mainChallenge].some(
    one => one?.gaqRequirement === GAQRequirement.Required,
  );
  // Being unfit stops the user just where a declaration is required; elsewhere that answer is sent
  // like any other.
  const isRefused = isRequired && healthDeclaration === HealthDeclaration.unfit;
  // A button acts a moment after its press: by then the answer pressed before it counts.
  const newest = useNewest({healthDeclaration, isRefused});
  const join = () => {
    const answer = newest.current;
    if (answer.isRefused) return;
    const challengeId = challenge.id;
    // The consent has to be exactly false. An active member whose userConsent is undefined goes on
    // to the registration below.
    if (isActiveMember(challenge) && challenge.userConsent === false)
      return void addUserConsent(challengeId, answer.healthDeclaration);
    // Runs before the request is sent, so the list is told to load even if the registration then
    // fails. The consent path has returned by now and doesn't come here.
    refreshProgrammes?.();
    register({challengeId, entryCode, healthDeclaration: answer.healthDeclaration});
  };
  // An ended challenge gets no button at all. An image without a uri is passed as no picture. The
  // header is given a copy with hasRegistered set to false, also for a member who has just the
  // consent left to give; the challenge itself stays unchanged.
  return (
    <Page
      title={t('HealthDeclaration-AppHeader')}
      screenName={SCREEN_NAME}
      picture={challenge.mainImageUrl?.uri ? challenge.mainImageUrl : undefined}
      scrollRef={scroll}
      bottom={
        challenge.challengeState === ChallengeStateStatus.ENDED ? null : (
          <LargePrimaryButton
            text={t('Global-CTA-JoinNow')}
            appAnalyticsId={`${SCREEN_NAME}-JoinNow`}
            disabled={fetch.isLoading || !healthDeclaration || isRefused}
            onPress={join}
          />
        )
      }
      {...barColors}
    >
      <ChallengeContentHeader challenge={{...challenge, hasRegistered: false}} />
      <HealthDeclarationSection
        healthDeclaration={healthDeclaration}
        setHealthDeclaration={setHealthDeclaration}
        isGAQRequired={isRequired}
        disabled={fetch.isLoading}
        navigation={navigation}
        onWarningShown={() => scroll.current?.scrollToEnd()}
      />
    </Page>
  );
}
