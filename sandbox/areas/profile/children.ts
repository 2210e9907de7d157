// The children on an account: what the user has added, and what the identity service knows of them.
import type {SingpassDependents} from '../../../src/account/singpass/singpassApi';
import type {Dependent, DependentList} from '../../../src/api/userService';
import {signedIn, type Handlers, type SignedInCall} from '../../calls/calls';
import {ok, refuse, textField, type Answer} from '../../calls/http';
import {midnight, shownDay, yearOf} from '../../state/calendar';
import {nricOf} from '../../state/people';
import {perPerson} from '../../state/perPerson';
import type {Owner} from '../../state/types';
import {choosePerson, personOfGrant, singpassError} from '../singpass';

/**
 * maxAge is both told to the app and used to work out isAdult. maxCount holds back further
 * additions only; the children whom a family starts with are not checked against it.
 */
const config: DependentList['config'] = {maxAge: 18, maxCount: 5};

interface Child {
  identifier: string;
  name: string;
  gender: string;
  dateOfBirth: string;
}

/**
 * The two lists are matched by identifier alone. Requests change who is added, while known stays
 * as it was first made.
 */
interface Family {
  /** Those on the account. */
  added: (Omit<Dependent, 'isAdult'> & Partial<Child>)[];
  /** All whom the identity service knows. */
  known: Child[];
  /**
   * Only ever goes up, so the id of a removed child isn't given out again: after ids 1 and 2,
   * removing 2 and adding a child gives 3.
   */
  nextId: number;
}

/**
 * Makes the family that a person starts with. Adding, removing and importing then change this very
 * object, so they rely on perPerson handing back the same one for the same person.
 */
const familyOf = perPerson<Family>((world, {id, userName, maritalStatus, hasHistory}) => {
  const surname = userName.split(' ').at(-1);
  const born = (yearsAgo: number) => yearOf(world.now()) - yearsAgo;
  // With the clock in 2026, Kit, aged 7, is born in 2019 and in month 7 % 9 + 1 = 8, thus on
  // 2019-08-01, and nricOf gets the digits "1910010". The month stays between 1 and 9, which is
  // why a fixed zero can stand before it.
  const child = (name: string, gender: string, yearsAgo: number, serial: string): Child => ({
    name: `${name} ${surname}`,
    gender,
    dateOfBirth: `${born(yearsAgo)}-0${(yearsAgo % 9) + 1}-01`,
    identifier: nricOf(`${String(born(yearsAgo) % 100).padStart(2, '0')}${serial}`, 'T'),
  });
  // Only a married person with a history has children whom the identity service knows.
  const known =
    hasHistory && maritalStatus === 'Married'
      ? [child('Kit', 'F', 7, '10010'), child('Jay', 'M', 10, '10028'), child('Wren', 'U', 4, '10036')]
      : [];
  // Robin turns 18 this year and so counts as an adult at once. He is not among the known, so an
  // import takes him off the account.
  const grown = id === 'mei' ? [child('Robin', 'M', 18, '10044')] : [];
  // Just the first known child starts on the account, which leaves Jay and Wren for an import to
  // find. Ids count from 1 within each family.
  const added = [...known.slice(0, 1), ...grown].map((one, index) => ({
    ...one,
    dependentId: String(index + 1),
    yearOfBirth: Number(one.dateOfBirth.slice(0, 4)),
  }));
  return {added, known, nextId: added.length + 1};
});

/** As the app is told of them. */
export const childrenOf = (call: Owner): Dependent[] =>
  familyOf(call).added.map(({dependentId, name, identifier, yearOfBirth, gender}) => ({
    dependentId,
    name,
    identifier,
    yearOfBirth,
    gender,
    isAdult: yearOf(call.world.now()) - yearOfBirth >= config.maxAge,
  }));

/**
 * A duplicate is looked for before the count, so adding the same child again is called a duplicate
 * even on a full account. A refusal comes before anything changes and uses up no id. Only the year
 * of birth is kept, so a child added here has no dateOfBirth.
 */
function add(call: SignedInCall, child: unknown): Answer {
  const family = familyOf(call);
  // Capitals make an identifier typed in small letters match the same one already on the account.
  const identifier = textField(child, 'identifier').toUpperCase();
  if (family.added.some(one => one.identifier === identifier))
    return refuse({message: 'This child has already been added to your account'});
  if (family.added.length >= config.maxCount)
    return refuse({message: `You can add up to ${config.maxCount} children`});
  const dependentId = String(family.nextId++);
  const yearOfBirth = Number(textField(child, 'yearOfBirth'));
  const [name, gender] = [textField(child, 'name'), textField(child, 'gender')];
  family.added.push({dependentId, identifier, yearOfBirth, name, gender});
  return ok({dependentId});
}

const addSelected = (call: SignedInCall): Answer => {
  const {dependentsToCreate = []} = call.request.body as {dependentsToCreate?: object[]};
  // Each child is tried, even after one has been refused, and those that fit stay added. With four
  // on the account and two new ones sent, the first becomes the fifth, the second is refused, and
  // that refusal is the answer.
  const refusal = dependentsToCreate.map(child => add(call, child)).find(({status}) => status !== 200);
  return refusal ?? ok({});
};

export function removeChild(id: string, call: SignedInCall): void {
  const family = familyOf(call);
  // An id that matches nobody leaves the list as it was.
  family.added = family.added.filter(({dependentId}) => dependentId !== id);
}

/** Whoever the identity service doesn't know is taken off the account. */
function importFromSingpass(call: SignedInCall): Answer {
  // The result is either a ready answer, told by its status, or the person who logged in. Both
  // checks come before the family is touched, so a failed or foreign login changes nothing.
  const found = personOfGrant(call);
  if ('status' in found) return found;
  if (found.person !== call.person)
    return singpassError(5, 'The Singpass login belongs to somebody else. Please use your own.');

  const family = familyOf(call);
  const isKnown = ({identifier}: {identifier: string}) =>
    family.known.some(child => child.identifier === identifier);
  // Must be gathered before the next line drops these children, or there would be nobody left to
  // report as unavailable.
  const gone = family.added.filter(child => !isKnown(child));
  family.added = family.added.filter(isKnown);
  const dependents = [
    ...family.known.map(child => {
      // A child who isn't on the account gets no status key at all, and newDependentsFound below
      // counts on that absence. When a family starts with Kit, an import marks Kit as added and
      // leaves Jay and Wren without a status, so the flag is true.
      const isAdded = family.added.some(({identifier}) => identifier === child.identifier);
      const dateOfBirth = shownDay(midnight(child.dateOfBirth));
      return {...child, dateOfBirth, ...(isAdded && {status: 'ADDED TO YOUR ACCOUNT'})};
    }),
    ...gone.map(({identifier, name, gender, yearOfBirth, dateOfBirth}) => ({
      ...{identifier, name, gender},
      dateOfBirth: dateOfBirth ? shownDay(midnight(dateOfBirth)) : String(yearOfBirth),
      status: 'PROFILE UNAVAILABLE',
    })),
  ];
  const answer: SingpassDependents = {
    dependents,
    nric: call.person.nric,
    newDependentsFound: dependents.some(child => !('status' in child)),
    allowedMaxAge: config.maxAge,
  };
  return ok(answer);
}

export const childrenHandlers: Handlers = {
  'GET /users/dependent': signedIn(call => ok({dependents: childrenOf(call), config})),
  'POST /users/dependent': signedIn(call => add(call, call.request.body)),
  'GET /users/dependent/config': signedIn(() => ok({maxAge: config.maxAge})),
  'POST /users/dependents/sync': signedIn(addSelected),
  'GET /users/dependent/:': signedIn(call => {
    // Looks among the caller's own children only, as ids start from 1 for each person and repeat
    // between accounts.
    const child = childrenOf(call).find(({dependentId}) => dependentId === call.parts[0]);
    return child ? ok(child) : refuse({message: 'There is no such child'});
  }),
  'GET /singpass/oauth/dependents-auth-url': choosePerson,
  'GET /singpass/dependents/sync': signedIn(importFromSingpass),
};
