// The inbox, the profile and partner links.
import {itemsWith, needItems, needRecord} from './answers';
import {whileChanging, type Attempt} from './changes';
import type {ApiErrorBody} from './errorCodes';
import {AuthorizedHttpClient, client, harmlessly, quietly} from './httpClient';
import type {Dependent, HealthDeclarationStatus, OtpChallenge} from './userService';

export interface MessageSummary {
  messageId: string;
  sendDateTime: string;
  category: string;
  shortText: string;
  read: boolean;
}

/**
 * Messages come grouped under date labels, while `unreadCount` is a single number beside the
 * groups.
 */
export interface MessageHistory {
  sections: {dateLabel: string; items: MessageSummary[]}[];
  unreadCount: number;
}

export interface Message {
  messageId: string;
  category: string;
  type: string;
  title: string;
  text: string;
  link?: string;
  read: boolean;
  clicked: boolean;
  useful?: boolean;
}

/**
 * Only the name, the mobile number and the Singpass flag are required; a screen has to cope with
 * the absence of the rest.
 */
export interface UserProfile {
  name: string;
  nric?: string;
  dateOfBirth?: string;
  gender?: string;
  ethnicity?: string;
  email?: string;
  maritalStatus?: string;
  mobileNumber: string;
  isSingpassVerified: boolean;
  emergencyContactNumber?: string;
  postalCode?: string;
  addressLine?: string;
  unitNumber?: string;
  weight?: number;
  height?: number;
  weightGoal?: number;
  workplace?: string;
  workplaceCluster?: string;
  educationInstitute?: string;
  gaqDeclaration?: HealthDeclarationStatus;
  activeSession?: {hasActiveSessionAttendance: boolean};
  dependents?: Dependent[];
  showDependentsProfile?: boolean;
  softPairedTracker?: {model: string; displayInformation?: {name: string}} | null;
}

/**
 * `partnerUserId` is what `unlinkPartner` compares to tell whether a link still exists.
 */
export interface LinkedPartner {
  partnerId: string;
  partnerName: string;
  keyName: string;
  partnerUserId: string;
  linkedDate: string;
}

/** A protected write may answer with the challenge that has to be passed first. */
export type ProtectedWriteRefusal = ApiErrorBody & Partial<OtpChallenge> & {otpValidationStatus?: 'LOCKED'};

/**
 * Encoding keeps an id within one path segment: "a/b" becomes "a%2Fb" and can't reach another
 * endpoint.
 */
const messagePath = (id: string) => `/messages/${encodeURIComponent(id)}`;

/**
 * Reads that reshape their answer wrap it in `{data}` again, since the request hooks take `data`
 * from whatever a service resolves to.
 */
export const userApi = {
  /** Marks it as read. */
  fetchMessage: (id: string) =>
    whileChanging(() => client().get<Message>(messagePath(id)).then(needRecord())),
  async fetchMessageHistory() {
    const {data} = await client().get<MessageHistory>('/users/messages').then(needRecord());
    // Handled on two levels, first the sections and then the messages within each. `unreadCount`
    // is passed on as received and isn't counted again from the resulting items.
    const sections = itemsWith(data.sections, 'dateLabel').map(section => ({
      ...section,
      items: itemsWith(section.items, 'messageId'),
    }));
    return {data: {...data, sections}};
  },
  setMessageLinkClickedState: (id: string) => quietly().post(`${messagePath(id)}/clicked`),
  // The verdict lies in the path, not in a body: this and the next operation differ only in their
  // last segment.
  setMessageUsefulState: (id: string) => harmlessly().post(`${messagePath(id)}/useful`),
  setMessageNotUsefulState: (id: string) => harmlessly().post(`${messagePath(id)}/not_useful`),

  async fetchUserProfile() {
    const {data} = await client().get<UserProfile>('/users/get-profile').then(needRecord());
    // Replaces the optional list with what `itemsWith` makes of it; the other profile fields pass
    // through as they came.
    return {data: {...data, dependents: itemsWith(data.dependents, 'dependentId', 'name')}};
  },
  // The attempt goes to the client's constructor, so a client is made for each call and not shared
  // between writes.
  updateUserPrimaryInfoV2: (person: object, attempt: Attempt) =>
    new AuthorizedHttpClient(attempt).post('/users/v2/primary-info', person),
  // Same path as the write above but with PATCH. The mobile number may be left out; email and
  // marital status may not.
  patchUserPrimaryInfo: (changes: {mobileNumber?: string; email: string; maritalStatus: string}) =>
    harmlessly().patch('/users/v2/primary-info', changes),
  updateUserSecondaryInfo: (info: object) => harmlessly().post('/users/secondary-info', info),

  getPartnerUserLinked: () =>
    client().get<LinkedPartner[]>('/partners/user-linked').then(needItems('partnerId', 'partnerName')),
  /** Gives whether the account is unlinked now. The back end denies it of one that was unlinked before. */
  async unlinkPartner(partner: Pick<LinkedPartner, 'partnerUserId' | 'partnerId' | 'keyName'>) {
    const {data} = await harmlessly().post<{status?: boolean} | null>('/partners/user-unlink', partner);
    // Fetches the list anew, so it tells the state after the unlink request.
    const isLinked = async () =>
      (await userApi.getPartnerUserLinked()).data.some(
        ({partnerUserId}) => partnerUserId === partner.partnerUserId,
      );
    // A status of true settles it without a second request. With false, or a null body, the list
    // decides: partner absent gives true, still listed gives false. If that list can't be fetched,
    // the whole operation rejects.
    return {data: {status: data?.status === true || !(await isLinked())}};
  },
  getEncryptedUserId: () => client().get<{userId: string}>('/me/encryptUserId').then(needRecord('userId')),
};
