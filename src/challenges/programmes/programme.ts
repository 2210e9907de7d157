// Challenges, series and partner programmes under one roof, and what is recommended of them.
import {needItems} from '../../api/answers';
import {client} from '../../api/httpClient';
import {BadgeType} from '../../ui/cards/badges';
import {RegistrationStatus, type ProgrammeState} from './vocabulary';

/** What lies outside the app: a web page, or another app. */
export interface ExternalContent {
  name?: string;
  /** "Website" or "Mobile". */
  platform?: string;
  /**
   * Each address may be missing on its own, so whoever opens the content has to pick one that is
   * there.
   */
  link?: {webLink?: string; iosLink?: string; androidLink?: string};
  /** "Nixora", who wants to know the user's id. */
  partnerProgrammeType?: string;
}

interface Shown {
  id: string;
  type: string;
  name: string;
  description?: string;
  /** As it stands. */
  dateRange?: string;
  startDate?: string;
  thumbnailImageUrl?: string;
  dashboardImageUrl?: string;
}

/**
 * The name is declared again because the two parents disagree: one requires it, the other has it
 * optional. TypeScript rejects an interface that inherits both without settling the matter itself.
 */
export interface ProgrammeItem extends Shown, ExternalContent {
  name: string;
  endDate?: string;
  /** Missing for series. */
  challengeType?: string;
  entryCodeRequired?: boolean;
  hasRegistered?: boolean;
  isRecommended?: boolean;
  participationType?: string;
  programmeState?: ProgrammeState;
  registrationStatus?: RegistrationStatus;
  registeredAt?: string;
  metaData?: {userConsent?: boolean; termsAndConditionsUrl?: string};
}

/**
 * Has no registration fields, so code that handles a recommendation can't tell from it whether the
 * user has joined.
 */
export interface RecommendationItem extends Shown, ExternalContent {
  name: string;
}

/**
 * The client is asked for inside each function, at the time of the request, not when the module
 * loads. Both answers go through needItems with the three fields that the types declare as
 * required.
 */
export const programmesApi = {
  fetchAllProgrammes: (query: {includeNotRecommended: 'true'}) =>
    client()
      .get<ProgrammeItem[]>('recommendations/programmes', query)
      .then(needItems('id', 'type', 'name')),
  fetchRecommendationData: () =>
    client()
      .get<RecommendationItem[]>('recommendations')
      .then(needItems('id', 'type', 'name')),
};

export const ProgrammeTabs = {
  AllProgrammes: 'AllProgrammes',
  Joined: 'Joined',
  Recommended: 'Recommended',
} as const;
export type ProgrammeTab = (typeof ProgrammeTabs)[keyof typeof ProgrammeTabs];

/**
 * A missing flag counts as false. With one programme both joined and recommended and a second only
 * recommended, the joined tab lists the first, the recommended tab the second, and the full tab
 * both. An unknown tab name behaves like the full tab.
 */
export const programmesOf = (tab: string, programmes: readonly ProgrammeItem[]): ProgrammeItem[] =>
  programmes.filter(({hasRegistered, isRecommended}) => {
    if (tab === ProgrammeTabs.Joined) return hasRegistered;
    return tab !== ProgrammeTabs.Recommended || (isRecommended && !hasRegistered);
  });

/**
 * The keys double as the ProgrammeStatus type below, so a new status needs its colour here before
 * statusOf may return it.
 */
export const programStatusBadgeMap = {
  JOINED: BadgeType.Success,
  RECOMMENDED: BadgeType.Warning,
  WITHDRAWN: BadgeType.Error,
  ENDED: BadgeType.Info,
  PENDING: BadgeType.Warning,
} as const;
export type ProgrammeStatus = keyof typeof programStatusBadgeMap;

/** What a card's badge says, on each tab what its heading doesn't. */
export function statusOf(
  programme: ProgrammeItem,
  tab: string,
  now = Date.now(),
): ProgrammeStatus | undefined {
  const {hasRegistered, registrationStatus: status, isRecommended, endDate} = programme;
  // Without an end date a programme never counts as ended. An unreadable date parses to NaN, and
  // comparing with NaN is false, so it doesn't either.
  const hasEnded = !!endDate && Date.parse(endDate) < now;
  // Returns early, so neither an end date nor a pending registration shows on this tab.
  if (tab === ProgrammeTabs.Recommended)
    return status === RegistrationStatus.WITHDRAWN ? 'WITHDRAWN' : undefined;
  // Stands before the pending check: a registration still pending when the programme is over reads
  // as ended. Somebody who hasn't joined isn't told about the end.
  if (hasRegistered && hasEnded) return 'ENDED';
  if (status === RegistrationStatus.PENDING) return 'PENDING';
  // Skipped on the joined tab, so a joined and recommended programme is marked as joined on the
  // full tab but as recommended there.
  if (tab !== ProgrammeTabs.Joined) {
    if (hasRegistered) return 'JOINED';
    if (status === RegistrationStatus.WITHDRAWN) return 'WITHDRAWN';
  }
  return isRecommended ? 'RECOMMENDED' : undefined;
}
