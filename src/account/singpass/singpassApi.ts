// The back end's calls that use what a Singpass login handed over. During sign-up they go out without
// a token.
import type {SingpassUserFlow} from '../../core/sharedTypes';
import {needRecord} from '../../api/answers';
import {client, quietly} from '../../api/httpClient';

interface SingpassLogin {
  authToken: string;
  state: string;
}

/** The MyInfo record of a person, with the user's edits. Further fields travel along unread. */
export interface PersonalInformation {
  /** There is an account for this identity number. */
  userId?: string;
  userName: string;
  nric: string;
  dateOfBirth: string;
  gender: string;
  ethnicity: string;
  mobileNumber: string;
  email: string;
  maritalStatus: string;
  address: string;
  /** "000000" stands for none. */
  postalCode: string;
  unitNo: string;
  isSingpassVerified?: boolean;
  /** True keeps the "profile already exists" alert away. */
  staged?: boolean;
  state?: string;
}

export interface SingpassDependents {
  dependents: {identifier: string; name: string; dateOfBirth: string; gender: string; status?: string}[];
  nric: string;
  newDependentsFound?: boolean;
  allowedMaxAge?: number;
}

export const singpassApi = {
  fetchPersonalInformationFromSingpass: (login: SingpassLogin & {userFlow: SingpassUserFlow}) =>
    client().getOnce<PersonalInformation>('/singpass/user-info', login).then(needRecord()),
  validateSingpassPersonalInformationV2: (person: PersonalInformation & {userFlow: SingpassUserFlow}) =>
    quietly().post('/singpass/v2/validations', person),
  fetchAndSyncUsersDependendentsFromSingpass: (login: SingpassLogin) =>
    client().getOnce<SingpassDependents>('/singpass/dependents/sync', login),
  validateTokenFromSingpass: (login: SingpassLogin) => client().getOnce('/singpass/token', login),
};
