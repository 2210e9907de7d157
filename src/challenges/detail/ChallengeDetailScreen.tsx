/*
 * Fetches one challenge, lays over it what an entry code or a join just made has added, and offers
 * the single action that actionOf allows. The merged challenge feeds both the content and the
 * JoinBar, while registering and opening the terms start from the fetched record. A press on the
 * bar ends in act, which goes to the progress, registers at once or leads to the health
 * declaration. The tick for the terms is kept here, and JoinBar only shows and sets it.
 */
import React, {useState} from 'react';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {useNewDayEffect} from '../../core/useNewDayEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {CHALLENGE_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {whileLoading} from '../../ui/overlays/FullScreenLoader';
import {Page} from '../../ui/page/Page';
import {barColors} from '../barColors';
import {isCommunityChallenge, isGaqNotRequired, type ChallengeInfo} from '../challenge';
import {challengeService} from '../challengeService';
import {getMasterTermsAndConditionsUrl} from '../challengeTerms';
import {useChallengeRegisterEffect} from '../join/useChallengeRegisterEffect';
import {ChallengeContentView} from './ChallengeContent';
import {actionOf} from './detailRules';
import {JoinBar} from './JoinBar';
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
  useNewDayEffect(fetch.retry, {alsoOnReturn: true});
  const [termsAccepted, setTermsAccepted] = useState(false);
  // Offline challenges lead nowhere, so the page has to know by itself that its record is out of date.
  const [joined, setJoined] = useState<ChallengeInfo>();
  // The names from the entry code count only as a pair. joined is compared by identity: as soon as
  // another record object takes the place of the one that was joined, the three flags are no
  // longer laid over it and the fetched values count again.
  const challenge = record && {
    ...record,
    ...(teamName && organisationName && {teamName, organisationName}),
    ...(joined === record && {hasRegistered: true, hasWithdrawn: false, userConsent: true}),
  };

  // isRestoreProgress comes from the record, not from the merged challenge: there, hasRegistered
  // is set after a join, which would make a first join look like a return.
  const register = useChallengeRegisterEffect(record, {
    isRestoreProgress: !!record && actionOf(record).isRestoreProgress,
    onSuccess: () => setJoined(record ?? undefined),
  });
  const openTerms = async () => {
    const address = record?.termsAndConditionsUrl ?? '';
    const termsAndConditionsUrl = await whileLoading(() => getMasterTermsAndConditionsUrl(address));
    // Loading the address takes time. Somebody who has left the page meanwhile is not pulled to
    // the terms, and without an address nothing opens.
    if (termsAndConditionsUrl && navigation.isFocused())
      navigation.navigate(Navigation.ChallengeTerms, {termsAndConditionsUrl});
  };
  // Progress is checked first, since a member who has it needs neither a code nor a declaration.
  // The others register here or go on to the declaration.
  const act = (current: ChallengeInfo) => {
    const {hasProgress, isRestoreProgress} = actionOf(current);
    if (hasProgress) {
      const page = progressPageOf(current);
      // The route is known only at run time, so the compiler can't match the params to it, and the
      // cast skips that check. Whoever changes the params of a progress page has to change
      // progressPageOf by hand.
      return navigation.navigate(page.route, page.params as never);
    }
    // For a community challenge the postal code takes the place of the entry code, even if the
    // route brought one.
    const code = isCommunityChallenge(current) ? current.userPostalCode : entryCode;
    if (isGaqNotRequired(current)) {
      refreshProgrammes?.();
      return register({challengeId: current.id, entryCode: code});
    }
    // This way doesn't pass through register, so isRestoreProgress has to travel along with the
    // challenge and the code.
    navigation.navigate(Navigation.ChallengeHealthDeclaration, {
      challengeData: current,
      entryCode: code,
      isRestoreProgress,
      refreshProgrammes,
    });
  };
  // There is no bar during a request or after a failed one, even if a record is still there,
  // because the action depends on what the request brings.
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
          <JoinBar
            challenge={challenge}
            termsAccepted={termsAccepted}
            setTermsAccepted={setTermsAccepted}
            openTerms={() => void openTerms()}
            act={() => act(challenge)}
            screenName={SCREEN_NAME}
          />
        ) : null
      }
      {...barColors}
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
