/*
 * Converts between the stored user profile, the PersonalInformation shape and the text on screen.
 * Missing values become empty text on the way in and a dash when shown.
 */
import {BIG_DATE, convertToDateString} from '../../core/dates';
import type {UserProfile} from '../../api/userApi';
import type {PersonalInformation} from './singpassApi';

/**
 * Stands for a missing postal code: mapUserToPersonalInformation removes it, and withDefaults puts
 * it back before validation.
 */
const NO_POSTAL_CODE = '000000';
const NONE = '-';

export const mapUserToPersonalInformation = (user: UserProfile): PersonalInformation => ({
  userName: user.name,
  nric: user.nric ?? '',
  dateOfBirth: user.dateOfBirth ?? '',
  gender: user.gender ?? '',
  ethnicity: user.ethnicity ?? '',
  mobileNumber: user.mobileNumber,
  email: user.email ?? '',
  maritalStatus: user.maritalStatus ?? '',
  address: user.addressLine ?? '',
  postalCode: user.postalCode === NO_POSTAL_CODE ? '' : (user.postalCode ?? ''),
  unitNo: user.unitNumber ?? '',
});

/** What the validation expects where the person left something out. */
export const withDefaults = (person: PersonalInformation): PersonalInformation => ({
  ...person,
  email: person.email || '',
  postalCode: person.postalCode || NO_POSTAL_CODE,
});

/**
 * Without a birth date the result is undefined, and no empty text reaches the date conversion.
 */
export const yearOfBirth = ({dateOfBirth}: PersonalInformation): string | undefined =>
  dateOfBirth ? convertToDateString(dateOfBirth, 'YYYY') : undefined;

export const getCapitalizedString = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

const sexes: Record<string, string> = {M: 'Male', F: 'Female', U: 'Unknown'};

/**
 * With these four keys removed, the remaining values can be handled as text below.
 */
export type ShownField = Exclude<
  keyof PersonalInformation,
  'isSingpassVerified' | 'staged' | 'state' | 'userId'
>;

/** A field as it is shown. */
export function getValueFromPersonalInfo(
  field: ShownField,
  person: PersonalInformation | null | undefined,
): string {
  const value = person?.[field];
  if (!value) return NONE;
  switch (field) {
    case 'nric':
      // Hides the first five characters: ABCDEFGHI is shown as *****FGHI.
      return `*****${value.slice(5)}`;
    case 'dateOfBirth':
      return convertToDateString(value, BIG_DATE);
    case 'gender':
      // A code outside the table is shown as a dash, like a missing value.
      return sexes[value] ?? NONE;
    case 'maritalStatus':
      return getCapitalizedString(value);
    default:
      return value;
  }
}
