// The only way to the back end's challenges.
import {needItems, needRecord} from '../api/answers';
import {tryOnce} from '../api/attempts';
import {BFFErrorCodes, isBusinessRejection} from '../api/errorCodes';
import {AuthorizedHttpClient, client, harmlessly, quietly} from '../api/httpClient';
import {userService} from '../api/userService';
import {isActiveMember, type ChallengeInfo, type ChallengeListItem} from './challenge';
import {noteConsent} from './consent/givenConsents';
import {fetchPdrScanHistory} from './outlets/outletsApi';
import {progressApi} from './progress/progressApi';

export interface UserConsent {
  challengeId: string;
  healthDeclaration?: string;
}
/**
 * The entry code may be null here, since register drops such fields before sending.
 */
export interface ChallengeRegistration extends UserConsent {
  entryCode?: string | null;
}
export interface VerifiedEntryCode {
  /** As the back end writes it. */
  entryCode: string;
  teamName?: string;
  organisationName?: string;
}

/**
 * Drops null and undefined only; false, 0 and an empty string are still sent. With entryCode null
 * and challengeId "a", just the challengeId is left.
 */
const withoutMissing = (body: object) =>
  Object.fromEntries(Object.entries(body).filter(([, value]) => value !== null && value !== undefined));

const fetchChallengeDetails = (challengeId: string) =>
  client().get<ChallengeInfo>('challenge-detail', {challengeId}).then(needRecord());

/**
 * This one rejection means that the consent stands already, so addUserConsent takes it for a
 * success.
 */
const isSigned = (failure: unknown): boolean =>
  isBusinessRejection(failure) && failure.error.code === BFFErrorCodes.CHALLENGE_CONSENT_ALREADY_SIGNED;

export const challengeService = {
  ...progressApi,
  fetchPdrScanHistory,

  fetchChallengesData: () => client().get<ChallengeListItem[]>('challenges').then(needItems('id', 'name')),
  fetchChallengeDetails,
  // An answer without an entryCode counts as a failure, while the team and the organisation may be
  // missing.
  verifyEntryCode: (code: {challengeId: string; entryCode: string}) =>
    quietly().post<VerifiedEntryCode>('challenge-verify-code', code).then(needRecord('entryCode')),
  fetchBadgeChallengeProgressDetails: () =>
    client().get<{redirectUrl?: string}>('challenge-progress/badge-challenge').then(needRecord()),

  // Both give the health declaration that stands: what has been chosen after a lost answer doesn't count.

  /** Coming back to a challenge is possible only so often. */
  async register(registration: ChallengeRegistration) {
    const {challengeId, healthDeclaration} = registration;
    const result = await tryOnce<string | undefined, object, string | undefined>({
      wish: `join ${challengeId}`,
      again: 'counts',
      about: healthDeclaration,
      // The consent is written after the spread, so it goes out as true whatever the registration
      // holds.
      async send(attempt) {
        const body = withoutMissing({...registration, termsAndConditionsConsent: true});
        await new AuthorizedHttpClient(attempt).post('register-challenge', body);
        return {data: healthDeclaration};
      },
      // Settles whether an earlier attempt went through by asking for the challenge itself. Having
      // registered isn't enough, as that stays true after a withdrawal. The answer carries the
      // declaration kept in "about", which may differ from the one in this call.
      async findOut({about}) {
        const {data} = await fetchChallengeDetails(challengeId);
        return isActiveMember(data) ? {data: about} : undefined;
      },
    });
    // Reached only when the attempt hasn't thrown, so a failed registration leaves no consent
    // behind.
    noteConsent(challengeId);
    return result;
  },
  /** For somebody who is in the challenge already. Agreeing twice is agreeing. */
  async addUserConsent(consent: UserConsent) {
    let {healthDeclaration} = consent;
    try {
      await harmlessly().put('register-challenge/add-user-consent', consent);
    } catch (failure) {
      // When the consent was signed before, the declaration sent now may not be the one that
      // stands, so the user's health status is fetched in its place. Without a declaration in the
      // call there is nothing to look up, and data stays undefined. If the lookup fails, the
      // caller gets that failure and no consent is noted.
      if (!isSigned(failure)) throw failure;
      if (healthDeclaration) healthDeclaration = (await userService.fetchUserHealthStatus()).data.status;
    }
    noteConsent(consent.challengeId);
    return {data: healthDeclaration};
  },
};
