// What a challenge's page offers: join, come back, look at the progress, or nothing.
import type {Translate} from '../../i18n/textKeys';
import {
  ChallengeStateStatus,
  GAQRequirement,
  isActiveMember,
  isCommunityChallenge,
  type ChallengeInfo,
} from '../challenge';

const {ENDED, NOT_STARTED} = ChallengeStateStatus;

/**
 * A missing type counts as not offline.
 */
export const isOffline = (participationType?: string): boolean => participationType === 'offline';

/**
 * The state plays no part here, so members can still look at their progress after the end.
 */
export const showChallengeProgress = (challenge: ChallengeInfo): boolean =>
  isActiveMember(challenge) && !isOffline(challenge.participationType);

/** Places are given by address. */
export const isMissingCommunityInfo = (challenge: ChallengeInfo): boolean =>
  isCommunityChallenge(challenge) && !(challenge.userPostalCode && challenge.userGRC);

/**
 * A challenge that hasn't started counts as open, so it can be joined ahead of time.
 */
const isOpen = ({
  challengeState,
  registrationClosed,
}: Pick<ChallengeInfo, 'challengeState' | 'registrationClosed'>) =>
  challengeState !== ENDED && !registrationClosed;

/** Joining then also means joining the main challenge. */
export const joinsMainChallenge = ({mainChallenge: main}: ChallengeInfo): boolean =>
  !!main && !isActiveMember(main) && isOpen(main);

/**
 * Derives all flags from the challenge alone, so the bar, the header and the press agree. isShown
 * holds for an ended challenge only if there is progress to see.
 */
export function actionOf(challenge: ChallengeInfo) {
  const {hasRegistered, hasWithdrawn, joinLimitLeft, isEligible} = challenge;
  const hasProgress = showChallengeProgress(challenge);
  // A limit of null or undefined means no limit, as Infinity > 0. It has to be ?? and not ||,
  // because 0 is a real value: no joins left.
  const mayRejoin = (joinLimitLeft ?? Infinity) > 0;
  // The limit counts only for coming back; somebody who never registered can join whatever
  // joinLimitLeft says.
  const canJoin = !hasRegistered || (!!hasWithdrawn && mayRejoin);
  return {
    hasProgress,
    canJoin,
    isShown: isOpen(challenge) || hasProgress,
    asksForTerms: canJoin && !!isEligible,
    hasReachedLimit: !!hasWithdrawn && !mayRejoin,
    hasButton: canJoin || isActiveMember(challenge),
    isPossible: hasProgress || (canJoin && !!isEligible && !isMissingCommunityInfo(challenge)),
    /** What was done before a withdrawal counts again. */
    isRestoreProgress: !!hasRegistered && challenge.challengeState !== NOT_STARTED,
  };
}

/**
 * Membership is checked before eligibility, so a member who is no longer eligible still gets a
 * member's text.
 */
export function getJoinText(challenge: ChallengeInfo) {
  if (isActiveMember(challenge))
    return showChallengeProgress(challenge) ? 'Global-CTA-VewProgress' : 'ChallengeDetails-CTA-Joined';
  if (!challenge.isEligible) return 'Global-CTA-NotEligibleToJoin';
  // Anything but NotRequired leads to "Next", a missing requirement included.
  return challenge.gaqRequirement === GAQRequirement.NotRequired ? 'Global-CTA-JoinNow' : 'Global-CTA-Next';
}

/** With whom the user takes part, a line for each. */
export function getParticipationDetails(
  {keyName, organisationName, teamName, userGRC, userPostalCode}: ChallengeInfo,
  t: Translate<'challenge-management'>,
): string | undefined {
  // Capitals don't matter: 'Corporate' finds corporate. Only a missing or empty name falls back to
  // otherwise; a name without lines, such as 'intrinsic_badge', gives undefined in the end.
  const kind = keyName?.toLowerCase() || 'otherwise';
  const lines: Readonly<Record<string, [label: string, value?: string][]>> = {
    community: [
      ['GRC', userGRC],
      [t('Global-InputLabel-PostalCode'), userPostalCode],
    ],
    corporate: [
      [t('ChallengeDetails-NudgeCard-PrivateChallengeDetails-Org'), organisationName],
      [t('ChallengeDetails-NudgeCard-PrivateChallengeDetails-Team'), teamName],
    ],
    otherwise: [
      ['', organisationName],
      ['', teamName],
    ],
  };
  const shown = lines[kind];
  // All or nothing: a corporate challenge with an organisation but no team shows no details.
  if (!shown?.every(([, value]) => value)) return undefined;
  // An empty label leaves the bare value, without a colon.
  return shown.map(([label, value]) => (label ? `${label}: ${value}` : value)).join('\n');
}
