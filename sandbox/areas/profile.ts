// The profile, its health declaration and the pages that settings lead to.
import type {UserProfile} from '../../src/api/userApi';
import type {HealthDeclarationStatus} from '../../src/api/userService';
import {signedIn, type Handlers} from '../calls/calls';
import {ok} from '../calls/http';
import {pageAddress, pageUrl} from './pages';
import type {Person} from '../state/people';
import type {World} from '../state/world';

/**
 * 182 days are 26 whole weeks, so the end shown for a declaration falls on the same weekday as
 * today.
 */
const HALF_A_YEAR_MS = 182 * 24 * 60 * 60_000;

/**
 * The order of the checks decides: without a history the answer is 'none', whatever isFit says.
 * Nothing is stored; the status is worked out anew at each call, so the end date moves along with
 * the world's clock.
 */
export function declarationOf(world: World, {hasHistory, isFit}: Person): HealthDeclarationStatus {
  const hasDeclaredToday = false;
  if (!hasHistory) return {status: 'none', validity: 'none', validityText: 'NOT DECLARED', hasDeclaredToday};
  if (!isFit) {
    // An unfit person has a declaration that is running out, and gets a fixed text without a date.
    return {status: 'unfit', validity: 'expiring', validityText: 'EXPIRING SOON', hasDeclaredToday};
  }
  // No time zone is passed, so the machine's own zone decides which day the end falls on.
  const end = new Intl.DateTimeFormat('en-GB', {day: 'numeric', month: 'short', year: 'numeric'});
  // With the clock at noon on 1 January 2026, adding 182 days leads to 2 July, shown as "VALID
  // TILL 2 JUL 2026".
  const validityText = `VALID TILL ${end.format(world.now() + HALF_A_YEAR_MS).toUpperCase()}`;
  return {status: 'fit', validity: 'valid', validityText, hasDeclaredToday};
}

/**
 * One object is shared by every profile that includes it, so it must not be changed for a single
 * person.
 */
export const newTracker = {
  model: 'RUDIV4',
  deviceId: '9001',
  name: 'RUDIV4_9001',
  type: 'MVLTracker',
  displayInformation: {name: 'Rudiv Fit 4'},
};

/**
 * Without a history the spread adds nothing, so those fields are absent from the answer instead of
 * being null. A tracker that isn't there is the other case: softPairedTracker is then an explicit
 * null.
 */
const profileOf = (world: World, person: Person): UserProfile => ({
  name: person.userName,
  nric: person.nric,
  mobileNumber: person.mobileNumber,
  email: person.email,
  gender: person.gender,
  dateOfBirth: person.dateOfBirth,
  ethnicity: person.ethnicity,
  maritalStatus: person.maritalStatus,
  isSingpassVerified: person.isSingpassVerified,
  postalCode: person.postalCode,
  addressLine: person.address,
  unitNumber: person.unitNo,
  ...(person.hasHistory && {
    emergencyContactNumber: '90000091',
    weight: 64,
    height: 168,
    weightGoal: 62,
    workplace: 'Sunbird Library',
    workplaceCluster: 'Education',
    educationInstitute: '',
  }),
  gaqDeclaration: declarationOf(world, person),
  activeSession: {hasActiveSessionAttendance: false},
  softPairedTracker: person.hasNewTracker ? newTracker : null,
  dependents: [],
  showDependentsProfile: true,
});

/**
 * The profile is built at each request from the person as they are then, so a change to the person
 * shows at the next fetch.
 */
export const profileHandlers: Handlers = {
  'GET /users/get-profile': signedIn(({world, person}) => ok(profileOf(world, person))),
  'GET /tracker/latest-tracker-firmware': signedIn(() => ok({status: 'AlreadyOnLatest'})),

  'GET /frequently-asked-questions': pageAddress('App-questions'),
  'GET /frequently-asked-questions-pdr': pageAddress('Step-challenge-questions'),
  'GET /frequently-asked-questions-ntvo': pageAddress('Eating-challenge-questions'),
  'GET /submit-feedback-form-url': pageAddress('Feedback'),
  'GET /request-help/form-sg-url': ({world}) => ok({url: pageUrl(world, 'Ask-the-helpdesk')}),
};
