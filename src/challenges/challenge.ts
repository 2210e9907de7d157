// A challenge as the back end describes it. Any field may be missing.

export const ChallengeStateStatus = {
  NOT_STARTED: 'NOT_STARTED',
  STARTED: 'STARTED',
  ENDED: 'ENDED',
} as const;
export const GAQRequirement = {
  NotRequired: 'not_required',
  Optional: 'optional',
  Required: 'required',
} as const;
/** Which progress page it has: the stamp passport, or cards that the back end lays out. */
export const SchemaVersion = {VERSION1: 'v1', VERSION2: 'v2'} as const;
export const ChallengeType = {
  CHALLENGE: 'CHALLENGE',
  NTVO_CHALLENGE: 'NTVO_CHALLENGE',
  INSTRINSIC_BADGE_CHALLENGE: 'INSTRINSIC_BADGE_CHALLENGE',
} as const;

/** The challenge that this one is a bonus to. */
interface MainChallenge {
  name?: string;
  gaqRequirement?: string;
  hasRegistered?: boolean;
  hasWithdrawn?: boolean;
  challengeState?: keyof typeof ChallengeStateStatus;
  registrationClosed?: boolean;
}

export interface ChallengeInfo {
  id: string;
  name?: string;
  /** "intrinsic_badge", "corporate", or with "community" in it. */
  keyName?: string;
  description?: string;
  details?: string;
  startDate?: string;
  dateRange?: string;
  criteria?: string;
  mainImageUrl?: {uri: string; width?: number; height?: number};
  challengeState?: keyof typeof ChallengeStateStatus;
  schemaVersion?: string;
  /** "offline" challenges have no progress page. */
  participationType?: string;
  gaqRequirement?: string;
  mainChallenge?: MainChallenge;
  isEligible?: boolean;
  /** Stays true after a withdrawal. */
  hasRegistered?: boolean;
  hasWithdrawn?: boolean;
  registrationClosed?: boolean;
  /** How often the user may still come back. Missing: as often as they like. */
  joinLimitLeft?: number | null;
  /** False for a member who hasn't agreed to the terms yet. */
  userConsent?: boolean;
  termsAndConditionsUrl?: string;
  userPostalCode?: string;
  /** The constituency. */
  userGRC?: string;
  organisationName?: string;
  teamName?: string;
  phone?: string;
  email?: string;
  website?: string;
}

export interface ChallengeListItem {
  id: string;
  name: string;
  dateRange?: string;
  tagline?: string;
  /** "JOINED", "WITHDRAWN", "PENDING" or "ENDED", shown as it stands. */
  statusText?: string;
  fullThumbnailImageUrls?: {uri: string} | {uri: string}[];
  hasRegistered?: boolean;
  hasWithdrawn?: boolean;
  entryCodeRequired?: boolean;
}

type Membership = Pick<ChallengeInfo, 'hasRegistered' | 'hasWithdrawn'>;
export const isActiveMember = ({hasRegistered, hasWithdrawn}: Membership): boolean =>
  !!hasRegistered && !hasWithdrawn;

/** Neither the challenge nor its main one asks for a health declaration. */
export const isGaqNotRequired = (challenge?: ChallengeInfo): boolean =>
  !challenge ||
  (challenge.gaqRequirement === GAQRequirement.NotRequired &&
    (!challenge.mainChallenge || challenge.mainChallenge.gaqRequirement === GAQRequirement.NotRequired));

export const isCommunityChallenge = ({keyName = ''}: ChallengeInfo): boolean => /community/i.test(keyName);
