// The profile, its health declaration, the inbox and the pages that settings lead to.
import {signedIn, type Handlers} from './calls';
import {ok} from './http';
import type {Person} from './people';

export const declarationOf = ({isFit}: Person) => ({
  status: isFit ? 'fit' : 'unfit',
  validity: isFit ? 'valid' : 'expiring',
  validityText: isFit ? 'VALID TILL 30 JUN 2027' : 'EXPIRING SOON',
  hasDeclaredToday: false,
});

export const newTracker = {
  model: 'RUDIV4',
  deviceId: '9001',
  name: 'RUDIV4_9001',
  type: 'MVLTracker',
  displayInformation: {name: 'Rudiv Fit 4'},
};

export const profileHandlers: Handlers = {
  'GET /users/get-profile': signedIn(({person}) =>
    ok({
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
      emergencyContactNumber: '90000011',
      gaqDeclaration: declarationOf(person),
      activeSession: {hasActiveSessionAttendance: false},
      softPairedTracker: person.hasNewTracker ? newTracker : null,
      dependents: [],
      showDependentsProfile: true,
    }),
  ),

  'GET /tracker/latest-tracker-firmware': signedIn(() => ok({status: 'AlreadyOnLatest'})),

  'GET /frequently-asked-questions': ({world}) => ok(`${world.apiBase}/pages/App-questions`),
  'GET /frequently-asked-questions-pdr': ({world}) => ok(`${world.apiBase}/pages/Step-challenge-questions`),
  'GET /frequently-asked-questions-ntvo': ({world}) =>
    ok(`${world.apiBase}/pages/Eating-challenge-questions`),
  'GET /submit-feedback-form-url': ({world}) => ok(`${world.apiBase}/pages/Feedback`),
  'GET /request-help/form-sg-url': ({world}) => ok({url: `${world.apiBase}/pages/Ask-the-helpdesk`}),
};
