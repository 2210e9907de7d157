import {tryOnce} from '../../api/attempts';
import {userApi} from '../../api/userApi';
import {mapUserToPersonalInformation, withDefaults} from './personalInformation';
import type {PersonalInformation} from './singpassApi';

interface ReviewedRecord extends PersonalInformation {
  /** The account becomes a verified one. Otherwise it is that already. */
  isVerifyFlow?: true;
  termsAndConditionsConsent: true;
  termsAndConditionsId?: string;
}

const changeable = ['mobileNumber', 'email', 'maritalStatus', 'address', 'postalCode', 'unitNo'] as const;

/** Saving uses up the Singpass login, so a second copy is refused: whether the first one worked, the account tells. */
export const saveWithSingpass = (person: ReviewedRecord) =>
  tryOnce<unknown>({
    wish: 'save the record of Singpass',
    again: 'refused',
    send: attempt => userApi.updateUserPrimaryInfoV2(person, attempt),
    async findOut() {
      const {data: user} = await userApi.fetchUserProfile();
      const saved = withDefaults(mapUserToPersonalInformation(user));
      const wanted = withDefaults(person);
      const isSaved = (field: (typeof changeable)[number]) =>
        (saved[field] || '').toLowerCase() === (wanted[field] || '').toLowerCase();
      const stands = user.isSingpassVerified && (person.isVerifyFlow || changeable.every(isSaved));
      return stands ? {data: null} : undefined;
    },
  });
