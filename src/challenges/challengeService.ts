// The only way to the back end's challenges.
import {needItems, needRecord} from '../api/answers';
import {tryOnce} from '../api/attempts';
import {BFFErrorCodes, isBusinessRejection} from '../api/errorCodes';
import {AuthorizedHttpClient} from '../api/httpClient';
import {isActiveMember, type ChallengeInfo, type ChallengeListItem} from './challenge';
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

const fetchChallengeDetails = (challengeId: string) =>
  client().get<ChallengeInfo>('challenge-detail', {challengeId}).then(needRecord());

interface Step {
  wish: string;
  send: () => Promise<unknown>;
  /** Asked of the challenge when the answer gets lost: coming back to one is possible only so often. */
  hasWorked: (challenge: ChallengeInfo) => boolean;
}

/** Gives the declaration that stands: what has been chosen after a lost answer doesn't count. */
async function takeStep({challengeId, healthDeclaration}: UserConsent, {wish, send, hasWorked}: Step) {
  const result = await tryOnce<string | undefined, string | undefined>({
    wish: `${wish} ${challengeId}`,
    lookBefore: async () => healthDeclaration,
    send: async () => {
      await send();
      return {data: healthDeclaration};
    },
    async findOut({before}) {
      const {data} = await fetchChallengeDetails(challengeId);
      return hasWorked(data) ? {data: before} : undefined;
    },
  });
  noteConsent(challengeId);
  return result;
}

export const challengeService = {
  ...progressApi,
  fetchPdrScanHistory,

  fetchChallengesData: () => client().get<ChallengeListItem[]>('challenges').then(needItems('id', 'name')),
  fetchChallengeDetails,
  verifyEntryCode: (code: {challengeId: string; entryCode: string}) =>
    client().post<VerifiedEntryCode>('challenge-verify-code', code).then(needRecord('entryCode')),
  fetchBadgeChallengeProgressDetails: () =>
    client().get<{redirectUrl?: string}>('challenge-progress/badge-challenge').then(needRecord()),

  register: (registration: ChallengeRegistration) =>
    takeStep(registration, {
      wish: 'join',
      send: () =>
        client().post(
          'register-challenge',
          withoutMissing({...registration, termsAndConditionsConsent: true}),
        ),
      hasWorked: isActiveMember,
    }),
  /** For somebody who is in the challenge already. Agreeing twice is agreeing. */
  addUserConsent: (consent: UserConsent) =>
    takeStep(consent, {
      wish: 'agree to',
      send: () =>
        client()
          .put('register-challenge/add-user-consent', consent)
          .catch((failure: unknown) => {
            const isKnown =
              isBusinessRejection(failure) &&
              failure.error.code === BFFErrorCodes.CHALLENGE_CONSENT_ALREADY_SIGNED;
            if (!isKnown) throw failure;
          }),
      hasWorked: ({userConsent}) => userConsent === true,
    }),
};
