// The only way to the back end's challenges.
import {needItems, needRecord} from '../api/answers';
import {BFFErrorCodes, isBusinessRejection} from '../api/errorCodes';
import {AuthorizedHttpClient} from '../api/httpClient';
import type {ChallengeInfo, ChallengeListItem} from './challenge';
import {noteConsent} from './consent/givenConsents';
import {fetchPdrScanHistory} from './outlets/outletsApi';
import {progressApi} from './progress/progressApi';

export interface UserConsent {
  challengeId: string;
  healthDeclaration?: string;
}
export interface ChallengeRegistration extends UserConsent {
  entryCode?: string | null;
}
export interface VerifiedEntryCode {
  /** As the back end writes it. */
  entryCode: string;
  teamName?: string;
  organisationName?: string;
}

const client = () => new AuthorizedHttpClient();
const withoutMissing = (body: object) =>
  Object.fromEntries(Object.entries(body).filter(([, value]) => value !== null && value !== undefined));

export const challengeService = {
  ...progressApi,
  fetchPdrScanHistory,

  fetchChallengesData: () => client().get<ChallengeListItem[]>('challenges').then(needItems('id', 'name')),
  fetchChallengeDetails: (challengeId: string) =>
    client().get<ChallengeInfo>('challenge-detail', {challengeId}).then(needRecord()),
  verifyEntryCode: (code: {challengeId: string; entryCode: string}) =>
    client().post<VerifiedEntryCode>('challenge-verify-code', code).then(needRecord('entryCode')),
  fetchBadgeChallengeProgressDetails: () =>
    client().get<{redirectUrl?: string}>('challenge-progress/badge-challenge').then(needRecord()),

  async register(registration: ChallengeRegistration) {
    const result = await client().post(
      'register-challenge',
      withoutMissing({...registration, termsAndConditionsConsent: true}),
    );
    noteConsent(registration.challengeId);
    return result;
  },
  /** For somebody who is in the challenge already. Agreeing twice is agreeing. */
  async addUserConsent(consent: UserConsent) {
    const result = await client()
      .put('register-challenge/add-user-consent', consent)
      .catch((failure: unknown) => {
        const isKnown =
          isBusinessRejection(failure) &&
          failure.error.code === BFFErrorCodes.CHALLENGE_CONSENT_ALREADY_SIGNED;
        if (isKnown) return {data: undefined};
        throw failure;
      });
    noteConsent(consent.challengeId);
    return result;
  },
};
