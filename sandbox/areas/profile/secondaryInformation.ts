// What people tell about themselves beyond their identity, and the organisations they can choose from.
import type {UserProfile} from '../../../src/api/userApi';
import {signedIn, type Handlers, type SignedInCall} from '../../calls/calls';
import {ok, refuse, textField, type Answer} from '../../calls/http';
import {perPerson} from '../../state/perPerson';

type SecondaryInformation = Pick<
  UserProfile,
  | 'emergencyContactNumber'
  | 'weight'
  | 'height'
  | 'weightGoal'
  | 'workplace'
  | 'workplaceCluster'
  | 'educationInstitute'
>;

/**
 * New people start with an empty object, so their profile lacks these fields until they save some.
 * Saving changes this same object, which the profile then spreads into its answer.
 */
export const secondaryInformationOf = perPerson<SecondaryInformation>((_world, {hasHistory}) =>
  hasHistory
    ? {
        emergencyContactNumber: '90000091',
        weight: 64,
        height: 168,
        weightGoal: 62,
        workplace: 'Sunbird Library',
        workplaceCluster: 'Education',
        educationInstitute: '',
      }
    : {},
);

/**
 * The keys are also the names of the fields that save checks, so renaming one here would stop its
 * check from finding the value sent.
 */
const organisations = {
  workplace: [
    ...['Sunbird Library', 'Sunbird Primary School', 'Heron Hospital', 'Heron Harbour', 'Oriole Bakery'],
    ...['Oriole Buses', 'Kingfisher Bank', 'Plover Post', 'Tern Towers', 'Others'],
  ],
  workplaceCluster: ['Education', 'Health care', 'Finance', 'Food', 'Transport', 'Public service', 'Others'],
  educationInstitute: ['Lapwing Polytechnic', 'Robin College', 'Myna University', 'Others'],
};

const search =
  (names: string[]): Handlers[string] =>
  ({request}) => {
    // Without a search the text is empty, and as every name contains the empty text, the whole
    // list comes back.
    const wanted = (request.query.search ?? '').trim().toLowerCase();
    // Ids are given before filtering, so an organisation has the same id whatever is searched for:
    // "heron" finds Heron Hospital as 3 and Heron Harbour as 4.
    const items = names.map((name, index) => ({id: index + 1, name}));
    return ok({items: items.filter(({name}) => name.toLowerCase().includes(wanted))});
  };

/**
 * Everything is checked before anything is written, so a refused save leaves the person as they
 * were. The reasons are collected instead of stopping at the first, so the app can show them all
 * together.
 */
function save(call: SignedInCall): Answer {
  const {person, request} = call;
  const body = request.body as SecondaryInformation & Pick<UserProfile, 'postalCode'>;
  const {emergencyContactNumber, postalCode} = body;
  // Holds a reason for each field at fault, and something falsy for the others.
  const refusals: Record<string, string | false | undefined> = {
    emergencyContactNumber:
      emergencyContactNumber === person.mobileNumber && 'Please give the number of somebody else',
    postalCode: postalCode === '000000' && 'There is no such postal code',
  };
  for (const [field, names] of Object.entries(organisations)) {
    const name = textField(body, field);
    // An empty choice is accepted. Anything else has to equal a name on the list, capitals
    // included; "Others" is on all three.
    refusals[field] = !!name && !names.includes(name) && 'Please choose from the list';
  }
  // Falsy entries drop out here. Giving one's own mobile number together with postal code 000000
  // leaves two entries.
  const invalidParams = Object.entries(refusals).flatMap(([name, reason]) =>
    reason ? [{name, reason}] : [],
  );
  if (invalidParams.length) return refuse({type: 'validation', invalidParams});

  // This is the stored object itself, so it has to be changed in place. Object.assign copies
  // undefined values as well, and that is how a measure left out gets emptied.
  const kept = secondaryInformationOf(call);
  // A measure that is left out has been emptied; a number that is left out has not changed.
  Object.assign(kept, {
    weight: body.weight,
    height: body.height,
    weightGoal: body.weightGoal,
    workplace: body.workplace,
    workplaceCluster: body.workplaceCluster,
    educationInstitute: body.educationInstitute,
    ...(emergencyContactNumber && {emergencyContactNumber}),
  });
  // The three parts of an address change together or not at all, so a new postal code never stands
  // beside an old street. They belong to the person, and the neighbourhood race reads the postal
  // code: one that begins with 4 moves the person to Bishan East.
  if (postalCode) {
    person.postalCode = postalCode;
    person.address = textField(body, 'addressLine');
    person.unitNo = textField(body, 'unitNumber');
  }
  return ok({});
}

export const secondaryInformationHandlers: Handlers = {
  'POST /users/secondary-info': signedIn(save),
  'GET /organizations/workplaces': search(organisations.workplace),
  'GET /organizations/workplace-clusters': search(organisations.workplaceCluster),
  'GET /organizations/education-institutes': search(organisations.educationInstitute),
  // Also asked for before login.
  'GET /users/emergency-consent-learn-more': () =>
    ok({
      title: 'Why we ask for an emergency contact',
      details: [
        'When you take part in an activity and need help, we call the person whom you name here.',
        'Please ask that person first, and keep the number up to date.',
        'We use the number in an emergency only.',
      ],
    }),
};
