// The account side of the back end: one-time codes, accounts, terms, the health declaration,
// dependants, the device record and the language. Each call makes its own client.
import {isDeepEqual} from '../core/equality';
import {KTLRNLogger} from '../core/logger';
import {AsyncStorageUtils, remember, StorageKeys} from '../core/storage';
import {itemsWith, needData, needRecord, textsOf} from './answers';
import {deviceInfoService, type DeviceInfoRecord} from './deviceInfoService';
import type {Attempt} from './changes';
import {isBusinessRejection} from './errorCodes';
import {
  AuthorizedHttpClient,
  client,
  formEncode,
  harmlessly,
  HttpClient,
  quietly,
  TokenHttpClient,
} from './httpClient';
import {logout} from './logout';
import {verificationGate} from './verificationGate';

/** A one-time code is on its way to the user's phone. */
export interface OtpChallenge {
  /**
   * Goes back to the server together with the digits the user typed: `elevateSession` takes
   * `otpToken` and `otpInput` as one object.
   */
  otpToken: string;
  resendRemaining: number;
  mobileNumber?: string;
}

export interface LoginCredentials {
  nric: string;
  mobileNumber: string;
}

/**
 * Both field names are on the list of credentials in masking.ts, so a logged answer shows `***`
 * for them. A token under a new name has to be added there as well.
 */
export interface TokenAnswer {
  access_token: string;
  refresh_token: string;
}

export interface LatestTerms {
  id: string;
  /** Address of the page with the summary. */
  htmlLink: string;
}

/**
 * The empty string belongs to the type, so code that picks texts by this value needs a case for
 * it.
 */
export type LanguagePreference = 'en' | 'zh' | 'ms' | 'ta' | '';

export interface Dependent {
  dependentId: string;
  name: string;
  identifier: string;
  yearOfBirth: number;
  gender: string;
  isAdult: boolean;
}

export interface DependentList {
  dependents: Dependent[];
  config: {maxAge: number; maxCount: number};
}

export interface HealthDeclarationStatus {
  status: string;
  validity: string;
  validityText: string;
  validityInformation?: string;
  hasDeclaredToday: boolean;
}

/**
 * The code of a rejection that `registerUserProgram` passes over in silence: a second registration
 * leaves the user where the first one did.
 */
const ALREADY_REGISTERED = 'USER_ALREADY_REGISTERED';

/**
 * The bare `HttpClient`, not the authorized one: codes for login and registration are asked for
 * before `exchangeForAccessToken` has brought a token.
 */
const plain = () => new HttpClient('quiet');

/**
 * The members of the gate are copied in first, so a member of the same name further down would
 * replace the copy. The gate's own methods call each other through `verificationGate`, not through
 * this object, so replacing a method here doesn't change what they call.
 */
export const userService = {
  ...verificationGate,
  logout,

  sendLoginOTP: (credentials: LoginCredentials) =>
    plain().post<OtpChallenge>('/users/login/send-otp', credentials),
  sendUserRegistrationOTP: (form: object) => plain().post<OtpChallenge>('/users/register/send-otp', form),
  sendUserRegistrationOTPV2: (person: object) =>
    plain().post<OtpChallenge>('/users/v2/register/send-otp', person),
  /** The code pays once. */
  exchangeForAccessToken: (fields: Record<string, string>) =>
    new TokenHttpClient('unaskable').post<TokenAnswer>('/token', formEncode({...fields})),
  /** Nobody is logged in who could ask for the account: the exchange of the code tells whether it stands. */
  createUser: (account: object) => new HttpClient('unaskable').post<object>('/users/create-user', account),
  createUserV2: (account: object) =>
    new HttpClient('unaskable').post<object>('/users/v2/create-user', account),
  /** Opens the elevated session that protected requests need; without a code it sends one. */
  elevateSession: (code?: {otpToken: string; otpInput: string}) =>
    quietly().post<OtpChallenge>('/users/elevate-session', code),
  isVeroZivoUser: (nric: string) => plain().post<{isVeroZivoUser: boolean}>('users/isVeroZivoUser', {nric}),

  fetchSignUpTermsUrl: () => client().get<string>('/users/sign-up/terms-and-conditions').then(needData),
  fetchSingpassTermsUrl: () =>
    client().get<string>('/users/singpass/sign-up/terms-and-conditions?version=V4').then(needData),
  // Both fields are named as needed: an acknowledgement has to carry the id of its terms, and
  // without the link there is no page to open.
  fetchTnCSummary: () =>
    client().get<LatestTerms>('/terms-and-conditions/latest').then(needRecord('id', 'htmlLink')),
  fetchTermsAndConditionsHtml: (address: string) => plain().get<string>(address).then(needData),
  // The literal `true` types leave no way to send a refusal. Whoever has read the summary but
  // wasn't asked for consent is sent with `consentAcknowledged` left out.
  saveTermsAndConditionsAcknowledgement: (acknowledgement: {
    termsAndConditionsId: string;
    summarySeen: true;
    consentAcknowledged?: true;
  }) => harmlessly().post('/users/terms-and-conditions/acknowledgement', acknowledgement),
  // Rebuilds the answer instead of passing it on: `details` goes through `textsOf`, while the
  // spread before it keeps the title as it came. The order matters, since a spread placed after
  // `details` would put the raw list back.
  async fetchEmergencyConsentLearnDetails() {
    const answer = client().get<{title: string; details: string[]}>('/users/emergency-consent-learn-more');
    const {data} = await answer.then(needRecord());
    return {data: {...data, details: textsOf(data.details)}};
  },
  // The number of days is optional, so an empty object is a valid body.
  updateUserEmergencyExpiry: (extension: {extendExpiryInDays?: number}) =>
    harmlessly().post('/users/emergency-expiry', extension),

  // The caller supplies the attempt and it goes to the client unread. `createUser` and
  // `deactivateAccount` have none to give and pass 'unaskable' instead.
  declareUserHealthStatus: (declaration: {status: string}, attempt: Attempt) =>
    new AuthorizedHttpClient(attempt).post('/users/health-declaration', declaration),
  fetchUserHealthStatus: () =>
    client().get<HealthDeclarationStatus>('/users/health-declaration').then(needRecord()),
  fetchGAQUrl: () => client().get<string>('/users/health-declaration/gaq').then(needData),
  // Answers with a record of statuses by key. It isn't passed through `needRecord` as the status
  // above is, so callers get `data` just as it came.
  getDailyGaqHealthDeclarationStatus: (range: {startDate: string; endDate: string}) =>
    client().get<Record<string, {status: string}>>('/users/health-declaration/daily-history', range),
  fetchSleepPilotEligibility: () => client().get<{isEligible: boolean}>('/users/sleep/iseligible'),

  // Only the list is filtered, by the two fields named here; `config` is carried over by the
  // spread. The number of dependants shown can therefore be smaller than the number the server
  // sent, which matters when it is compared with `maxCount`.
  async fetchDependents() {
    const {data} = await client().get<DependentList>('/users/dependent').then(needRecord());
    return {data: {...data, dependents: itemsWith(data.dependents, 'dependentId', 'name')}};
  },
  // The id is encoded so that it stays one segment of the path: `a/b` becomes `a%2Fb` and can't
  // lead to another address.
  fetchDependentInfo: (id: string) =>
    client()
      .get<Dependent>(`/users/dependent/${encodeURIComponent(id)}`)
      .then(needRecord('name')),
  addNewDependent: (dependent: object, attempt: Attempt) =>
    new AuthorizedHttpClient(attempt).post('/users/dependent', dependent),
  /** The back end removes on a POST to the dependant, not on a DELETE. */
  removeDependent: (id: string, attempt: Attempt) =>
    new AuthorizedHttpClient(attempt).post(`/users/dependent/${encodeURIComponent(id)}`, {}),
  // Brings the age limit without the list; `fetchDependents` delivers it too, next to `maxCount`.
  getDependentConfig: () =>
    client().get<{maxAge: number}>('/users/dependent/config').then(needRecord('maxAge')),
  addNewSingpassDependentsToUserProfile: (changes: object, attempt: Attempt) =>
    new AuthorizedHttpClient(attempt).post('/users/dependents/sync', changes),
  deactivateAccount: () => new AuthorizedHttpClient('unaskable').post('/users/deactivate', {}),

  // Only `qr` is named as needed. A caller that plans its next refresh by `refreshTimeInSec`
  // should be ready for an answer without it.
  getProfileQR: () =>
    client().get<{qr: string; refreshTimeInSec: number}>('/users/qr').then(needRecord('qr')),
  updateLanguagePreference: (preference: {languagePreference: string}) =>
    harmlessly().put('/users/language-preference', preference),
  // Two answers mean that no language is set: a missing field and an empty string.
  getLanguagePreference: () =>
    client().get<{languagePreference?: LanguagePreference}>('/users/language-preference'),

  /** Sends the device record when it has changed. Never fails; the next call tries again. */
  async saveDeviceInfo(): Promise<void> {
    // The block spans the reads as well as the request, so a failure in storage or in collecting
    // the record also ends in the log and the promise still resolves.
    try {
      const sent = await AsyncStorageUtils.getObject<DeviceInfoRecord>(StorageKeys.USER_DEVICE_INFO);
      const device = await deviceInfoService.getDeviceInfoAsObject();
      // Compared by content, because the stored record and the fresh one are different objects
      // even when every field agrees.
      if (isDeepEqual(sent, device)) return;
      await quietly().post('/users/device-info', device);
      // Stored only after the request has succeeded. The other way round, a failed request would
      // leave a record that looks sent, and the next call would return early without sending it.
      await remember(StorageKeys.USER_DEVICE_INFO, device);
    } catch (error) {
      KTLRNLogger.error('Brisko', {message: 'Failed to save device info', error});
    }
  },

  /** Returns at once and never fails. */
  registerUserProgram(program: {programKey: string}): void {
    // The promise is not handed to the caller, so its failure has to be caught here or it would
    // surface as an unhandled rejection.
    quietly()
      .post('/users/register-program', program)
      .catch((failure: unknown) => {
        // The first test also narrows the type, which makes `failure.error` readable in the
        // second. A business rejection with any other code is logged below; failures of other
        // kinds return here without a line in the log.
        if (!isBusinessRejection(failure) || failure.error.code === ALREADY_REGISTERED) return;
        KTLRNLogger.error('Brisko', failure.error.message);
      });
  },
};
