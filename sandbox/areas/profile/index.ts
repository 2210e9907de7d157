// The profile, its health declaration and the pages that settings lead to.
import {randomUUID} from 'node:crypto';
import type {UserProfile} from '../../../src/api/userApi';
import {featureToggleNames} from '../../../src/core/featureToggles';
import {signedIn, type Handlers, type SignedInCall} from '../../calls/calls';
import {ok, type Answer} from '../../calls/http';
import {pageAddress, pageUrl} from '../../calls/pages';
import {declarationOf} from '../../state/declarations';
import type {Person} from '../../state/people';
import type {Slots, World} from '../../state/types';
import {cancelBookingsWith} from '../events/bookings';
import {trackersOf} from '../tracker/registry';
import {childrenHandlers, childrenOf, removeChild} from './children';
import {calendar, panel} from './panel';
import {partnerHandlers} from './partners';
import {reportHandlers} from './reports';
import {secondaryInformationHandlers, secondaryInformationOf} from './secondaryInformation';

/**
 * The app gets this with each code, and every request makes a new random code.
 */
const QR_SECONDS = 30;

/**
 * Brings together what several areas keep for the person: secondary information, declaration,
 * trackers and children. Each is asked at every call and nothing is copied into the person, so a
 * change made through their own routes shows at the next fetch. The tracker that waits becomes
 * null when there is none.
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
  ...secondaryInformationOf({world, person}),
  gaqDeclaration: declarationOf({world, person}),
  activeSession: {hasActiveSessionAttendance: false},
  softPairedTracker: trackersOf({world, person}).waiting ?? null,
  dependents: childrenOf({world, person}),
  showDependentsProfile: true,
});

/**
 * The person stays in the world but is marked, and the races then leave them out, as they rank
 * active people only.
 */
const withdraw = ({world, person}: SignedInCall): Answer => {
  person.state = 'withdrawn';
  // Ends all sessions of the person, not just the one that asked, so other phones are signed out
  // too. A Map allows entries to be deleted while it is being walked through.
  for (const [token, {personId}] of world.sessions) if (personId === person.id) world.sessions.delete(token);
  return ok({});
};

/**
 * Bookings are cancelled while the child is still on the account, and the child is taken off after
 * that. removeChild passes over an unknown id, so it brings no refusal of its own.
 */
function takeChildOff(call: SignedInCall): Answer {
  const [id = ''] = call.parts;
  cancelBookingsWith(id, call);
  removeChild(id, call);
  return ok({});
}

/**
 * The calendar device and the panel belong together: the panel shows the events that the device
 * was last given. The value in build is the text 'true', not a boolean.
 */
export const slots: Slots = {
  finished: [featureToggleNames.profileQRToggle, featureToggleNames.shortenInboxMsgLinkToggle],
  build: {ACCOUNT_WITHDRAWAL_V2: 'true'},
  devices: {calendar},
  panel,
};

/**
 * In an object literal the later key wins, so a route written out here would replace one of the
 * same name from the four spread in above. Taking a child off concerns bookings as well as
 * children, hence its route is here and not among childrenHandlers.
 */
export const profileHandlers: Handlers = {
  ...childrenHandlers,
  ...partnerHandlers,
  ...secondaryInformationHandlers,
  ...reportHandlers,
  'GET /users/get-profile': signedIn(({world, person}) => ok(profileOf(world, person))),
  'GET /users/qr': signedIn(() => ok({qr: `tavr-person:${randomUUID()}`, refreshTimeInSec: QR_SECONDS})),
  'POST /users/dependent/:': signedIn(takeChildOff),
  'POST /users/deactivate': signedIn(withdraw),

  'GET /frequently-asked-questions': pageAddress('App-questions'),
  'GET /frequently-asked-questions-pdr': pageAddress('Step-challenge-questions'),
  'GET /frequently-asked-questions-ntvo': pageAddress('Eating-challenge-questions'),
  'GET /submit-feedback-form-url': pageAddress('Feedback'),
  'GET /request-help/form-sg-url': ({world}) => ok({url: pageUrl(world, 'Ask-the-helpdesk')}),
};
