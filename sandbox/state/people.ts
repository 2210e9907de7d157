// The people of the sandbox. Their names are made up and their identity numbers belong to nobody,
// but carry a right check letter.
import {randomInt} from 'node:crypto';
import {yearOf} from './calendar';

/**
 * What `perPerson` keeps is keyed by the object itself, so change a person in place. A copy put
 * into the world's map would begin again with a newly made past.
 */
export interface Person {
  /**
   * The key in a world's map of people, and what a session refers to. It must be unique: a second
   * person with the same id would replace the first.
   */
  id: string;
  userName: string;
  /**
   * Must be held in capitals, because `personByNric` raises the case of what it is asked for, but
   * not of this.
   */
  nric: string;
  /**
   * Eight digits without a country code in the list below; empty at first for somebody who signs
   * up by the form.
   */
  mobileNumber: string;
  /** The one-time code that this person always gets, so that the demo can print it. */
  code: string;
  /** What the person shows in the demo. */
  note: string;
  /**
   * Year, month and day with dashes, or empty as for `maya`, so whatever reckons an age from it
   * must allow for none.
   */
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
  /**
   * Independent of `hasAccount`: `olga` has an account and is not verified, `sana` is the reverse.
   */
  isSingpassVerified: boolean;
  state: 'active' | 'locked' | 'suspended' | 'withdrawn' | 'deceased';
  /** Registered with the light edition of the app. */
  isLightEdition: boolean;
  /**
   * The acknowledgement call answers with this object as it stands, so its field names are part of
   * what the app receives.
   */
  terms: {consentRequired: boolean; showSummary: boolean};
  /**
   * Empty until a choice is made. The language call takes only the four codes, so it can't be
   * emptied again that way.
   */
  languagePreference: '' | 'en' | 'zh' | 'ms' | 'ta';
  /**
   * The current balance. On first use the purse works its opening entry out from it: 1250 with
   * booked effects of 400 leaves 850 "From last season". Later changes belong in `earn`,
   * `earnOnce` and `spend`, since a direct write would leave balance and history apart.
   */
  zestCoins: number;
  /** Of those that wait in the inbox when the sandbox starts. */
  unreadMessages: number;
  isFit: boolean;
  hasNewTracker: boolean;
  isInProgram: boolean;
  /** Counts steps, holds rewards, has joined and booked things. */
  hasHistory: boolean;
  /** From then on, somebody here plays them. Until then their phone syncs by itself, and life goes on. */
  playedSince?: number;
}

/**
 * One for each of the seven digits, by position.
 */
const WEIGHTS = [2, 7, 6, 5, 4, 3, 2];
/**
 * Looked up by a remainder from 0 to 10, so there must be eleven, in this order.
 */
const CHECK_LETTERS = 'JZIHGFEDCBA';

/** An identity number with its check letter. Those born from 2000 on have the "T" series. */
export function nricOf(digits: string, series: 'S' | 'T' = 'S'): string {
  // The "T" series starts four higher, so the same digits get another letter than in the "S"
  // series.
  const start = series === 'T' ? 4 : 0;
  // For "8604171" this adds 16 + 42 + 0 + 20 + 4 + 21 + 2 = 105, which leaves 6 when divided by 11
  // and so gives "E"; as "T" it would be 109, remainder 10, "A". There must be exactly seven
  // digits: with fewer the sum is not a number and no letter is found, and an eighth would not be
  // weighed.
  const sum = WEIGHTS.reduce((total, weight, index) => total + weight * Number(digits[index]), start);
  return `${series}${digits}${CHECK_LETTERS[sum % 11]}`;
}

/**
 * Spread first into each person, so that their own fields win. The type leaves out what each must
 * state, and the compiler then asks for it. A spread copies only the top level: records made from
 * this share one `terms` object, which is why `terms` should be replaced whole and not changed
 * inside.
 */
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

/**
 * Has to be spread after `usual` to win over it. The two fields belong together: without a history
 * the purse starts with no transactions, so any other balance would have nothing to explain it.
 */
const unused = {zestCoins: 0, hasHistory: false};
/**
 * Worked out once, when the module loads, by the machine's clock and not by a world's. In 2026 it
 * is 2016, so `timo` is nine until 12 September and ten from then on, and his digits are
 * "1609127".
 */
const tenYearsAgo = yearOf(Date.now()) - 10;

/** An identity number tells the year of those who were born here. */
const yearFrom = (nric: string) => `${nric.startsWith('S') ? 19 : 20}${nric.slice(1, 3)}`;

/** The note of whoever has made an account here. */
export const SIGNED_UP = 'signed up in this sandbox';

/** Somebody who signs up by the manual form, unknown until then; Singpass knows more than the form asks. */
export const newPerson = (nric: string, yearOfBirth = ''): Person => ({
  ...usual,
  id: `new-${nric}`,
  userName: '',
  nric,
  mobileNumber: '',
  code: String(randomInt(10_000)).padStart(4, '0'),
  note: SIGNED_UP,
  dateOfBirth: `${yearOfBirth || yearFrom(nric)}-06-15`,
  gender: 'F',
  maritalStatus: 'Single',
  email: '',
  address: '',
  postalCode: '',
  unitNo: '',
  isSingpassVerified: false,
  ...unused,
});

/**
 * The starting cast. `createWorld` clones each entry, so nothing that happens in a world comes
 * back here. Whoever is added needs an id, a number and a mobile number of their own, and digits
 * that begin with the last two of their year of birth, because `yearFrom` reads the year there.
 */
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
    dateOfBirth: '1999-11-02',
    ethnicity: 'Chinese',
    maritalStatus: 'Single',
    address: '41 Kingfisher Road',
    postalCode: '520041',
    unitNo: '03-117',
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
    dateOfBirth: '1972-03-08',
    ethnicity: 'Indian',
    maritalStatus: 'Widowed',
    address: '8 Heron Road',
    postalCode: '310008',
    unitNo: '12-04',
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
    dateOfBirth: '1988-12-12',
    ethnicity: 'Chinese',
    maritalStatus: 'Married',
    address: '230 Oriole Crescent',
    postalCode: '680230',
    unitNo: '05-62',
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
    dateOfBirth: '1979-07-07',
    ethnicity: 'Chinese',
    maritalStatus: 'Married',
    address: '17 Swallow Street',
    postalCode: '160017',
    unitNo: '21-09',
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
    dateOfBirth: '1965-05-05',
    ethnicity: 'Eurasian',
    maritalStatus: 'Divorced',
    address: '3 Plover Lane',
    postalCode: '460003',
    unitNo: '02-18',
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
    dateOfBirth: '1990-01-10',
    ethnicity: 'Others',
    maritalStatus: 'Single',
    address: '66 Tern Avenue',
    postalCode: '730066',
    unitNo: '09-33',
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
    dateOfBirth: '1980-08-08',
    ethnicity: 'Malay',
    maritalStatus: 'Married',
    address: '94 Bittern Drive',
    postalCode: '640094',
    unitNo: '07-210',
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
    dateOfBirth: '1995-09-09',
    ethnicity: 'Malay',
    maritalStatus: 'Single',
    address: '5 Wagtail Close',
    postalCode: '550005',
    unitNo: '11-46',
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
    dateOfBirth: '1991-10-11',
    ethnicity: 'Indian',
    maritalStatus: 'Married',
    address: '72 Lapwing Link',
    postalCode: '820072',
    unitNo: '16-08',
    hasAccount: false,
    isSingpassVerified: false,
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
    address: '29 Robin Rise',
    postalCode: '380029',
    unitNo: '04-75',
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
    ethnicity: 'Malay',
    maritalStatus: 'Single',
    address: '108 Myna Terrace',
    postalCode: '600108',
    unitNo: '10-01',
    dateOfBirth: '',
    hasAccount: false,
    ...unused,
  },
];

/**
 * Searches the world's own map, so people added to it later are found as well, and takes any
 * object that has such a map. Small letters will do: "s8604171e" finds `amara`. Undefined when
 * nobody has the number.
 */
export const personByNric = ({people}: {people: Map<string, Person>}, nric: string): Person | undefined =>
  [...people.values()].find(person => person.nric === nric.toUpperCase());
