import {AppAssets} from '../../assets/AppAssets';
import {phoneYear} from '../../core/dates';

const {icons} = AppAssets.images;

/** By gender; greyed for a child that can't be chosen. */
export function getDependentIcon(gender: string, status?: string) {
  switch (gender) {
    case 'M':
      return status ? icons.greyedMaleDependent : icons.maleDependent;
    case 'F':
      return status ? icons.greyedFemaleDependent : icons.femaleDependent;
    case 'U':
      return status ? icons.greyedUnknownDependent : icons.unknownDependent;
    default:
      return undefined;
  }
}

/** The same word in every language. */
export const genderWord = (gender: string): string | undefined =>
  ({M: 'Male', F: 'Female'})[gender as 'M' | 'F'];

/** Counts calendar years: a child born last December is 1 in January. None without a year of birth. */
export function ageOf(yearOfBirth: number | string | undefined, thisYear = phoneYear()): number | undefined {
  const year = Number(yearOfBirth);
  return year ? thisYear - year : undefined;
}

/** From the text: read as a date, 1 January can fall into the year before. */
export const birthYearOf = (dateOfBirth: string): string => /\d{4}/.exec(dateOfBirth)?.[0] ?? '';

const HIDDEN = 5;
export const maskedIdentifier = (identifier: string): string =>
  `${'•'.repeat(HIDDEN)}${identifier.slice(HIDDEN)}`;

export const DependentProfileStatus = {
  PROFILE_UNAVAILABLE: 'PROFILE UNAVAILABLE',
  ADDED_TO_ACCOUNT: 'ADDED TO YOUR ACCOUNT',
  PROFILE_UPDATED: 'PROFILE UPDATED',
} as const;
export type DependentProfileStatus = (typeof DependentProfileStatus)[keyof typeof DependentProfileStatus];

/** Undefined for a child that can be chosen. */
export const profileStatusOf = ({status}: {status?: string}): DependentProfileStatus | undefined =>
  Object.values(DependentProfileStatus).find(known => known === status);
