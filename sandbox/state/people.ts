// The people of the sandbox. Their names are made up and their identity numbers belong to nobody,
// but carry a right check letter.
import {randomInt} from 'node:crypto';

export interface Person {
  id: string;
  userName: string;
  nric: string;
  mobileNumber: string;
  /** The one-time code that this person always gets, so that the demo can print it. */
  code: string;
  /** What the person shows in the demo. */
  note: string;
  dateOfBirth: string;
  gender: 'F' | 'M';
  ethnicity: string;
  maritalStatus: string;
  email: string;
  address: string;
  postalCode: string;
  unitNo: string;
  /** False for somebody whom only Singpass knows. */
  hasAccount: boolean;
  isSingpassVerified: boolean;
  state: 'active' | 'locked' | 'suspended' | 'withdrawn' | 'deceased';
  /** Registered with the light edition of the app. */
  isLightEdition: boolean;
  terms: {consentRequired: boolean; showSummary: boolean};
  languagePreference: '' | 'en' | 'zh' | 'ms' | 'ta';
  zestCoins: number;
  unreadMessages: number;
  isFit: boolean;
  hasNewTracker: boolean;
  isInProgram: boolean;
  /** Counts steps, holds rewards, has joined and booked things. */
  hasHistory: boolean;
}

const WEIGHTS = [2, 7, 6, 5, 4, 3, 2];
const CHECK_LETTERS = 'JZIHGFEDCBA';

/** An identity number with its check letter. Those born from 2000 on have the "T" series. */
function nricOf(digits: string, series: 'S' | 'T' = 'S'): string {
  const start = series === 'T' ? 4 : 0;
  const sum = WEIGHTS.reduce((total, weight, index) => total + weight * Number(digits[index]), start);
  return `${series}${digits}${CHECK_LETTERS[sum % 11]}`;
}

const usual: Omit<
  Person,
  'id' | 'userName' | 'nric' | 'mobileNumber' | 'code' | 'note' | 'gender' | 'email'
> = {
  dateOfBirth: '1986-04-17',
  ethnicity: 'Others',
  maritalStatus: 'Married',
  address: '12 Sunbird Walk',
  postalCode: '560012',
  unitNo: '08-21',
  hasAccount: true,
  isSingpassVerified: true,
  state: 'active',
  isLightEdition: false,
  terms: {consentRequired: false, showSummary: false},
  languagePreference: '',
  zestCoins: 1250,
  unreadMessages: 0,
  isFit: true,
  hasNewTracker: false,
  isInProgram: false,
  hasHistory: true,
};

const unused = {zestCoins: 0, hasHistory: false};
const tenYearsAgo = new Date().getFullYear() - 10;

/** Somebody who signs up by the manual form, unknown until then. */
export const newPerson = (nric: string): Person => ({
  ...usual,
  id: `new-${nric}`,
  userName: '',
  nric,
  mobileNumber: '',
  code: String(randomInt(10_000)).padStart(4, '0'),
  note: 'signed up in this sandbox',
  dateOfBirth: '',
  gender: 'F',
  ethnicity: '',
  maritalStatus: '',
  email: '',
  address: '',
  postalCode: '',
  unitNo: '',
  isSingpassVerified: false,
  ...unused,
});

export const people: Person[] = [
  {
    ...usual,
    id: 'amara',
    userName: 'Amara Sunbird',
    nric: nricOf('8604171'),
    mobileNumber: '90000001',
    code: '1111',
    note: 'active every day',
    gender: 'F',
    email: 'amara@people.example.com',
    unreadMessages: 2,
  },
  {
    ...usual,
    id: 'noel',
    userName: 'Noel Kingfisher',
    nric: nricOf('9911022'),
    mobileNumber: '90000002',
    code: '2222',
    note: 'brand-new, nothing done yet',
    gender: 'M',
    email: 'noel@people.example.com',
    ...unused,
  },
  {
    ...usual,
    id: 'irma',
    userName: 'Irma Heron',
    nric: nricOf('7203083'),
    mobileNumber: '90000003',
    code: '3333',
    note: 'unwell, declared unfit',
    gender: 'F',
    email: 'irma@people.example.com',
    isFit: false,
  },
  {
    ...usual,
    id: 'tan',
    userName: 'Theo Oriole',
    nric: nricOf('8812124'),
    mobileNumber: '90000004',
    code: '4444',
    note: 'has just been issued a tracker',
    gender: 'M',
    email: 'theo@people.example.com',
    hasNewTracker: true,
  },
  {
    ...usual,
    id: 'mei',
    userName: 'Mei Swallow',
    nric: nricOf('7907075'),
    mobileNumber: '90000005',
    code: '5555',
    note: 'full inbox, reads Chinese',
    gender: 'F',
    email: 'mei@people.example.com',
    languagePreference: 'zh',
    unreadMessages: 23,
    zestCoins: 48200,
  },
  {
    ...usual,
    id: 'olga',
    userName: 'Olga Plover',
    nric: nricOf('6505056'),
    mobileNumber: '90000006',
    code: '6666',
    note: 'old account, not yet verified through Singpass',
    gender: 'F',
    email: 'olga@people.example.com',
    isSingpassVerified: false,
  },
  {
    ...usual,
    id: 'tessa',
    userName: 'Tessa Tern',
    nric: nricOf('9001017'),
    mobileNumber: '90000007',
    code: '7777',
    note: 'must agree to new terms',
    gender: 'F',
    email: 'tessa@people.example.com',
    terms: {consentRequired: true, showSummary: true},
  },
  {
    ...usual,
    id: 'lock',
    userName: 'Loke Bittern',
    nric: nricOf('8008088'),
    mobileNumber: '90000008',
    code: '8888',
    note: 'account locked',
    gender: 'M',
    email: 'loke@people.example.com',
    state: 'locked',
  },
  {
    ...usual,
    id: 'sana',
    userName: 'Sana Wagtail',
    nric: nricOf('9509099'),
    mobileNumber: '90000009',
    code: '9999',
    note: 'no account yet: sign up with Singpass',
    gender: 'F',
    email: 'sana@people.example.com',
    hasAccount: false,
    ...unused,
  },
  {
    ...usual,
    id: 'lina',
    userName: 'Lina Lapwing',
    nric: nricOf('9110110'),
    mobileNumber: '90000010',
    code: '1010',
    note: 'uses the light edition',
    gender: 'F',
    email: 'lina@people.example.com',
    hasAccount: false,
    isLightEdition: true,
    ...unused,
  },
  {
    ...usual,
    id: 'timo',
    userName: 'Timo Robin',
    nric: nricOf(`${tenYearsAgo % 100}09127`, 'T'),
    mobileNumber: '90000011',
    code: '1212',
    note: 'no account: too young to sign up',
    gender: 'M',
    email: 'timo@people.example.com',
    dateOfBirth: `${tenYearsAgo}-09-12`,
    maritalStatus: 'Single',
    hasAccount: false,
    ...unused,
  },
  {
    ...usual,
    id: 'maya',
    userName: 'Maya Myna',
    nric: nricOf('8306128'),
    mobileNumber: '90000012',
    code: '1313',
    note: 'no account: Singpass lacks her date of birth',
    gender: 'F',
    email: 'maya@people.example.com',
    dateOfBirth: '',
    hasAccount: false,
    ...unused,
  },
];
