// The only way to the back end's challenges.
import {AuthorizedHttpClient} from '../api/httpClient';
import {fetchPdrScanHistory} from './outlets/outletsApi';
import {progressApi} from './progress/progressApi';

export interface UserConsent {
  challengeId: string;
  healthDeclaration?: string;
}

export const challengeService = {
  ...progressApi,
  fetchPdrScanHistory,
  addUserConsent: (consent: UserConsent) =>
    new AuthorizedHttpClient().put('register-challenge/add-user-consent', consent),
};
