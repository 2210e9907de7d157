// The national identity service: a page on which one chooses a person and approves, refuses or lets
// it fail, and the calls that use what it hands back.
import {randomUUID} from 'node:crypto';
import {acceptTerms, createAccount, elevated, savePersonalData} from './account';
import type {Call, Handler, Handlers, SignedInCall} from '../calls/calls';
import {ok, refuse, textField, type Answer} from '../calls/http';
import {escapeHtml, htmlPage, returnPage} from '../calls/pages';
import {ageOf} from '../state/calendar';
import type {Person} from '../state/people';
import {sessionOf} from '../calls/tokens';
import type {SingpassGrant, World} from '../state/types';
import type {PersonalInformation} from '../../src/account/singpass/singpassApi';

/**
 * Ten minutes, counted from the choice on the login page. The checks use >=, so a grant still
 * holds at the very millisecond it expires.
 */
const GRANT_MS = 10 * 60_000;
/**
 * Compared with <, so somebody who is exactly 15 passes.
 */
const YOUNGEST = 15;

const style = `body{margin:0;background:#f5f4f1}header{background:#d6001c;color:#fff;padding:16px;font-weight:700}
main{padding:16px;max-width:420px;margin:auto}
label{display:flex;gap:12px;align-items:center;min-height:48px;border-bottom:1px solid #ddd}
button{width:100%;border-radius:6px;border:1px solid #d6001c;background:#fff}
button[value=approve]{background:#d6001c;color:#fff}`;

/** Whoever logged in last, else the first who could sign up. */
function likelyPerson({sessions, people}: World): string | undefined {
  // A Map yields its values in the order they were added, so the last one is the newest session.
  const last = [...sessions.values()].at(-1)?.personId;
  return last ?? [...people.values()].find(person => !person.hasAccount)?.id;
}

/**
 * The form names no method, so the browser sends a GET and the chosen person and outcome reach
 * returnToApp in the query.
 */
export const choosePerson: Handler = ({world}) => {
  const likely = likelyPerson(world);
  const rows = [...world.people.values()].map(
    ({id, userName, nric, note}) =>
      `<label><input type="radio" name="person" value="${escapeHtml(id)}" ${id === likely ? 'checked' : ''}>
      <span>${escapeHtml(userName)}<br><small>${escapeHtml(nric)}, ${escapeHtml(note)}</small></span></label>`,
  );
  const body = `<header>Identity login of the sandbox</header>
<main><form action="${world.apiBase}/singpass/oauth/return"><p>Who is logging in?</p>${rows.join('')}
<button name="outcome" value="approve">Agree and share my data</button>
<button name="outcome" value="refuse">Refuse</button>
<button name="outcome" value="fail">Agree, but let it fail</button></form></main>`;
  return htmlPage({title: 'Identity login (sandbox)', style, body});
};

/**
 * The grant is stored under authToken, while state is a second random value. personOfGrant wants
 * both; loginBehind later searches by state alone.
 */
function grantFor(world: World, personId: string, hasNoData: boolean): SingpassGrant {
  const expiresAt = world.now() + GRANT_MS;
  const grant = {authToken: randomUUID(), state: randomUUID(), personId, expiresAt, hasNoData};
  world.grants.set(grant.authToken, grant);
  return grant;
}

const returnToApp: Handler = ({world, request}) => {
  const {person = '', outcome} = request.query;
  // 'fail' counts as a login here: the app is told of success, and hasNoData makes the later
  // request for data go wrong. An unknown person is treated like a refusal.
  const isLogin = outcome !== 'refuse' && world.people.has(person);
  const grant = isLogin ? grantFor(world, person, outcome === 'fail') : undefined;
  const query = new URLSearchParams(
    grant
      ? {success: 'true', authToken: grant.authToken, state: grant.state}
      : {success: 'false', errorTitle: 'Login refused', errorDescription: 'The login was not completed'},
  ).toString();
  return returnPage(world, 'singpass-oauth', query);
};

export const singpassError = (number: 1 | 2 | 3 | 5 | 6 | 7, message: string) =>
  refuse({code: `Tavr-BFF-SINGPASS-00${number}`, message});

/**
 * Gives one and the same error for an unknown, expired or empty grant and for a wrong state.
 * Callers tell the two results apart by 'status', which only the Answer has.
 */
export function personOfGrant({world, request}: Call): {person: Person; grant: SingpassGrant} | Answer {
  const {authToken = '', state} = request.query;
  const grant = world.grants.get(authToken);
  const person = grant && world.people.get(grant.personId);
  const isGood = grant && !grant.hasNoData && grant.state === state && grant.expiresAt >= world.now();
  return isGood && person ? {person, grant} : singpassError(6, 'Global-Error-Desc-MyInfoSystemIssue');
}

/** Its token serves once. */
function spendGrant(call: Call): ReturnType<typeof personOfGrant> {
  const found = personOfGrant(call);
  if ('status' in found) return found;
  if (found.grant.isSpent) return singpassError(6, 'Global-Error-Desc-MyInfoSystemIssue');
  // The grant is marked and not deleted, because loginBehind must still find it when the app sends
  // the record back. It is marked before objection runs, so a person who is turned down has used
  // up the token too.
  found.grant.isSpent = true;
  return found;
}

/** Why this person can't use the app with what Singpass knows; undefined when nothing is wrong. */
function objection({world, request}: Call, person: Person): Answer | undefined {
  // Somebody without a session skips this check, since signing up comes before any login.
  const session = sessionOf(world, request.headers.authorization);
  if (session && session.personId !== person.id) {
    return singpassError(5, 'The Singpass login belongs to somebody else. Please use your own.');
  }
  // Has to come before the age check, which needs a date to count from.
  if (!person.dateOfBirth) return singpassError(2, 'Date of birth');
  if (ageOf(person.dateOfBirth, world.now()) < YOUNGEST) {
    return singpassError(1, `You must be at least ${YOUNGEST} years old.`);
  }
  // A locked account may pass, as may a person without an account; any other state is named in the
  // message.
  const isBarred = person.hasAccount && !['active', 'locked'].includes(person.state);
  return isBarred ? singpassError(1, `This account has been ${person.state}.`) : undefined;
}

const personalInformation: Handler = call => {
  const found = spendGrant(call);
  if ('status' in found) return found;
  const {person, grant} = found;
  const information: PersonalInformation = {
    // Whoever uses the light edition is known too; the app then warns of the change.
    ...((person.hasAccount || person.isLightEdition) && {
      userId: person.id,
      isSingpassVerified: person.isSingpassVerified,
    }),
    userName: person.userName,
    nric: person.nric,
    dateOfBirth: person.dateOfBirth,
    gender: person.gender,
    ethnicity: person.ethnicity,
    mobileNumber: person.mobileNumber,
    email: person.email,
    maritalStatus: person.maritalStatus.toLowerCase(),
    address: person.address,
    postalCode: person.postalCode,
    unitNo: person.unitNo,
    // Who is logged in needn't be told that there is an account already.
    staged: !!sessionOf(call.world, call.request.headers.authorization),
    state: grant.state,
  };
  // An objection replaces the whole record, so none of the personal data goes out with it.
  return objection(call, person) ?? ok(information);
};

const MOST_ACCOUNTS_PER_NUMBER = 1;
const NUMBER_IN_USE = 'This mobile number is already used by another account.';

/**
 * The person's own record, recognised by nric, doesn't count, so they can keep their number. With
 * a limit of 1, no other holder gives 0 < 1 and the number is free; one other gives 1 < 1 and it
 * is taken.
 */
function isNumberFree(world: World, {mobileNumber, nric}: {mobileNumber: string; nric: string}): boolean {
  const others = [...world.people.values()].filter(
    person => person.hasAccount && person.mobileNumber === mobileNumber && person.nric !== nric,
  );
  return others.length < MOST_ACCOUNTS_PER_NUMBER;
}

/** What is wrong with a number that somebody wants: with half of one, nobody could log in again. */
function objectionToNumber(world: World, wanted: {mobileNumber: string; nric: string}): string | undefined {
  // Eight digits beginning with 8 or 9: 91234567 passes, while 61234567 or a number with spaces
  // doesn't.
  if (!/^[89]\d{7}$/.test(wanted.mobileNumber)) return 'validation.Mobile';
  return isNumberFree(world, wanted) ? undefined : NUMBER_IN_USE;
}

const validate: Handler = ({world, request}) => {
  const mobileNumber = textField(request.body, 'mobileNumber');
  const problem = objectionToNumber(world, {mobileNumber, nric: textField(request.body, 'nric')});
  return problem ? singpassError(3, problem) : ok({});
};

/** The login by which the app got the record that it now sends back. */
function loginBehind({world, request}: Call): SingpassGrant | undefined {
  // Searches by the state that user-info put into the record, as the body carries that and not the
  // authToken.
  const grant = [...world.grants.values()].find(one => one.state === textField(request.body, 'state'));
  const owner = grant && world.people.get(grant.personId);
  // The nric sent must be that of the person who logged in, so one person's login can't serve to
  // register another. Small letters in it are accepted.
  const isOwn = owner?.nric === textField(request.body, 'nric').toUpperCase();
  return grant && isOwn && grant.expiresAt >= world.now() ? grant : undefined;
}
const SESSION_EXPIRED = singpassError(7, 'The Singpass session has expired');

const createVerifiedAccount: Handler = call => {
  const grant = loginBehind(call);
  if (!grant) return SESSION_EXPIRED;
  const answer = createAccount(call, {isVerified: true});
  // Deleted only on success: after a refusal, the same login can be used again until it expires.
  if (answer.status === 200) call.world.grants.delete(grant.authToken);
  return answer;
};

const saveVerifiedData = (call: SignedInCall): Answer => {
  const {world, person, request} = call;
  const grant = loginBehind(call);
  // Also catches a missing grant, as undefined differs from every id. Below this line the grant
  // exists and belongs to the signed-in person.
  if (grant?.personId !== person.id) return SESSION_EXPIRED;
  savePersonalData(person, request.body);
  acceptTerms(person, request.body);
  person.isSingpassVerified = true;
  // Sending the same record a second time now gets SESSION_EXPIRED.
  world.grants.delete(grant.authToken);
  return ok({});
};

const changeContactDetails = ({world, person, request}: SignedInCall): Answer => {
  const mobileNumber = textField(request.body, 'mobileNumber');
  const email = textField(request.body, 'email');
  // The app leaves out a number that it knows only masked.
  const problem = mobileNumber && objectionToNumber(world, {mobileNumber, nric: person.nric});
  // Gathers both problems, so the app can mark both fields at once. An empty number or email adds
  // no entry.
  const invalidParams = [
    ...(problem ? [{name: 'mobileNumber', reason: problem}] : []),
    ...(email && !email.includes('@') ? [{name: 'email', reason: 'validation.Email'}] : []),
  ];
  // Comes before saving, so one bad field keeps the other from being stored as well.
  if (invalidParams.length) return refuse({type: 'validation', invalidParams});
  savePersonalData(person, request.body);
  return ok({});
};

export const singpassHandlers: Handlers = {
  'GET /singpass/oauth/registration-auth-url': choosePerson,
  'GET /singpass/oauth/return': returnToApp,
  'GET /singpass/user-info': personalInformation,
  'POST /singpass/v2/validations': validate,
  'GET /singpass/token': call => {
    // Spends the grant just as user-info does, so one login serves one of these two routes, not
    // both.
    const found = spendGrant(call);
    return 'status' in found ? found : (objection(call, found.person) ?? ok({}));
  },

  'POST /users/v2/create-user': createVerifiedAccount,
  'POST /users/v2/primary-info': elevated(saveVerifiedData),
  'PATCH /users/v2/primary-info': elevated(changeContactDetails),
};
