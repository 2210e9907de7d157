// One-time codes, tokens, accounts and the elevated session.
import {checkCode, sendCode, type CodeCheck} from './codes';
import {ok, refuse, textField, type Answer, type SandboxRequest} from './http';
import type {Person} from './people';
import {signedIn, type Call, type Handler, type Handlers, type SignedInCall} from './calls';
import {endSession, renewSession, startSession} from './tokens';
import type {World} from './world';

/**
 * In milliseconds, as it is added to the world's clock.
 */
const ELEVATED_MS = 5 * 60_000;
const TOO_MANY_CODES = refuse({message: 'Too many codes were asked for. Please try again in 30 minutes.'});

/**
 * The type asks for an entry for each state but "active", so a new state does not compile until it
 * has a flag here.
 */
const stateFlags: Record<Exclude<Person['state'], 'active'>, string> = {
  locked: 'accountLocked',
  suspended: 'accountSuspended',
  withdrawn: 'accountWithdrawn',
  deceased: 'accountDeceased',
};

/**
 * Only the number asked for is put into capitals, so people must be stored with capitals: "s12a"
 * finds "S12A". Gives undefined when nobody has it.
 */
const byNric = (world: World, nric: string) =>
  [...world.people.values()].find(person => person.nric === nric.toUpperCase());

/**
 * The names are passed in because the account routes say otpToken and otpInput, while the token
 * route says otp_token and otp_value.
 */
const enteredCode = ({body}: SandboxRequest, names: {token: string; code: string}) => ({
  token: textField(body, names.token),
  code: textField(body, names.code),
});

/**
 * The checks run from the account to its state to the mobile number, and the first that fails
 * gives the answer. A code is sent only after all three.
 */
const sendLoginCode: Handler = ({world, request}) => {
  const person = byNric(world, textField(request.body, 'nric'));
  if (!person?.hasAccount) return refuse({nric: true, message: 'No account has this identity number'});
  if (person.state !== 'active') return refuse({[stateFlags[person.state]]: true});
  if (person.mobileNumber !== textField(request.body, 'mobileNumber')) {
    return refuse({mobileNumber: true, message: 'The mobile number does not belong to this account'});
  }
  // The person goes along with the number here. A registration's code is sent with the number
  // alone, and createAccount ties it to a person later.
  const sent = sendCode(world, {mobileNumber: person.mobileNumber, person});
  return sent ? ok(sent) : TOO_MANY_CODES;
};

const sendRegistrationCode: Handler = ({world, request}) => {
  const mobileNumber = textField(request.body, 'mobileNumber');
  const known = byNric(world, textField(request.body, 'nric'));
  // Of the states, only "locked" stops a registration here. An unknown number passes, as it is the
  // usual case for somebody new.
  if (known?.state === 'locked') return refuse({accountLocked: true});
  const sent = sendCode(world, {mobileNumber});
  return sent ? ok(sent) : TOO_MANY_CODES;
};

/** The manual form knows nobody through Singpass, so it refuses identity numbers that have an account. */
const sendManualRegistrationCode: Handler = call => {
  const known = byNric(call.world, textField(call.request.body, 'nric'));
  return known?.hasAccount
    ? refuse({nric: ['This NRIC/FIN is already registered.']})
    : sendRegistrationCode(call);
};

/**
 * A wrong code gives the message alone: spreading false adds no field. Only a lock adds the
 * validation status.
 */
const refusedCode = (check: Exclude<CodeCheck, {outcome: 'right'}>) =>
  refuse({message: check.message, ...(check.outcome === 'locked' && {otpValidationStatus: 'LOCKED'})});

/**
 * Only these fields can be written from a request. Others in the body, such as zestCoins or state,
 * are passed over.
 */
const personalFields = [
  'userName',
  'mobileNumber',
  'dateOfBirth',
  'gender',
  'ethnicity',
  'maritalStatus',
  'email',
  'address',
  'postalCode',
  'unitNo',
] as const;

export function savePersonalData(person: Person, body: unknown): void {
  for (const field of personalFields) {
    const value = textField(body, field);
    // Empty and masked values keep what is stored: a mobileNumber of "****4567" changes nothing,
    // "91234567" replaces it.
    if (value && !value.startsWith('****')) (person as Record<typeof field, string>)[field] = value;
  }
}

function createAccount({world, request}: Call, isVerified: boolean): Answer {
  // The code is checked before anybody is looked up or made, so a refused code leaves the world's
  // people as they were.
  const check = checkCode(world, enteredCode(request, {token: 'otpToken', code: 'otpInput'}));
  if (check.outcome !== 'right') return refusedCode(check);

  const nric = textField(request.body, 'nric').toUpperCase();
  // Somebody already known keeps their id, coins and messages; only a number without a person
  // starts from the blank one.
  const person = byNric(world, nric) ?? blankPerson(nric);
  savePersonalData(person, request.body);
  // These flags are set by the server's own decision and not read from the form. Whether the
  // person is verified depends on the route that was called.
  Object.assign(person, {hasAccount: true, isSingpassVerified: isVerified, isLightEdition: false});
  world.people.set(person.id, person);
  // Ties the challenge to the person. exchangeCode looks up this personId to start a session, and
  // without it answers NO_ACCOUNT.
  Object.assign(check.challenge, {personId: person.id, paysForExchange: true});
  return ok({userId: person.id});
}

/**
 * The id is made from the identity number, so the same number gives the same id. createAccount
 * overwrites the personal fields that the form fills, and the account flags.
 */
const blankPerson = (nric: string): Person => ({
  id: `new-${nric}`,
  userName: '',
  nric,
  mobileNumber: '',
  code: '0000',
  note: '',
  dateOfBirth: '',
  gender: 'F',
  ethnicity: '',
  maritalStatus: '',
  email: '',
  address: '',
  postalCode: '',
  unitNo: '',
  hasAccount: true,
  isSingpassVerified: false,
  state: 'active',
  isLightEdition: false,
  terms: {consentRequired: false, showSummary: false},
  languagePreference: '',
  zestCoins: 0,
  unreadMessages: 0,
  isFit: true,
  hasNewTracker: false,
});

const createVerifiedAccount: Handler = call => {
  const {world, request} = call;
  const grant = [...world.grants.values()].find(one => one.state === textField(request.body, 'state'));
  // The grant has to belong to the person whose number the form gives; otherwise one person's
  // grant could verify another's account.
  const isOwn =
    grant && world.people.get(grant.personId)?.nric === textField(request.body, 'nric').toUpperCase();
  // A grant still counts at the very millisecond in which it expires. A missing, foreign or
  // expired one gets the same answer.
  if (!grant || !isOwn || grant.expiresAt < world.now()) {
    return refuse({code: 'Tavr-BFF-SINGPASS-007', message: 'The Singpass session has expired'});
  }
  return createAccount(call, true);
};

const exchangeCode = ({world, request}: Call): Answer => {
  const check = checkCode(world, enteredCode(request, {token: 'otp_token', code: 'otp_value'}));
  if (check.outcome !== 'right') {
    // Errors of the token route have the form error and error_description, unlike the refusals of
    // the other routes.
    const error = check.outcome === 'locked' ? 'ACCOUNT_LOCKED' : 'INVALID_CODE';
    return refuse({error, error_description: check.message});
  }
  const person = check.challenge.personId && world.people.get(check.challenge.personId);
  return person
    ? ok(startSession(world, person))
    : refuse({error: 'NO_ACCOUNT', error_description: 'No such account'});
};

const giveTokens: Handler = call => {
  const {world, request} = call;
  if (textField(request.body, 'client_id') !== 'tavr') return refuse({error: 'invalid_client'});
  const grantType = textField(request.body, 'grant_type');
  if (grantType === 'password') return exchangeCode(call);
  // Any other grant type makes this false, so it ends in the same invalid_grant as a refresh token
  // that cannot be renewed.
  const renewed =
    grantType === 'refresh_token' && renewSession(world, textField(request.body, 'refresh_token'));
  return renewed ? ok(renewed) : refuse({error: 'invalid_grant', error_description: 'Please log in again'});
};

function elevate({world, request, session, person}: SignedInCall): Answer {
  // The route serves two steps: without an otpToken it sends a code, and with one it checks the
  // code and elevates the session.
  if (!textField(request.body, 'otpToken')) {
    const sent = sendCode(world, {mobileNumber: person.mobileNumber, person});
    return sent ? ok(sent) : TOO_MANY_CODES;
  }
  const check = checkCode(world, enteredCode(request, {token: 'otpToken', code: 'otpInput'}));
  if (check.outcome !== 'right') return refusedCode(check);
  session.elevatedUntil = world.now() + ELEVATED_MS;
  return ok({elevated: true});
}

/** A protected write is answered with a challenge until the session has been elevated. */
export const elevated = (handler: (call: SignedInCall) => Answer): Handler =>
  signedIn(call => {
    const {world, session, person} = call;
    // The moment of expiry itself no longer counts. Elevated at 1,000,000, a session passes until
    // 1,299,999 and is challenged at 1,300,000.
    if (session.elevatedUntil > world.now()) return handler(call);
    const sent = sendCode(world, {mobileNumber: person.mobileNumber, person});
    if (!sent) return refuse({otpValidationStatus: 'LOCKED', message: 'Please try again in 30 minutes.'});
    // The handler has not run, so the write has to be sent again once the session is elevated.
    return refuse({...sent, mobileNumber: person.mobileNumber});
  });

export const accountHandlers: Handlers = {
  'POST /users/isVeroZivoUser': ({world, request}) =>
    byNric(world, textField(request.body, 'nric'))?.isLightEdition
      ? refuse({code: 'Tavr-BFF-SCAN-29', message: 'Registered with the light edition'})
      : ok({isVeroZivoUser: false}),
  'POST /users/login/send-otp': sendLoginCode,
  'POST /users/register/send-otp': sendManualRegistrationCode,
  'POST /users/v2/register/send-otp': sendRegistrationCode,
  'POST /users/create-user': call => createAccount(call, false),
  'POST /users/v2/create-user': createVerifiedAccount,

  'POST /auth/ktl/token': giveTokens,
  'POST /auth/ktl/logout': ({world, request}) => {
    endSession(world, textField(request.body, 'refresh_token'));
    return ok({});
  },

  'POST /users/elevate-session': signedIn(elevate),
  'DELETE /users/elevate-session': signedIn(({session}) => {
    // Zero lies before the present, so the next protected write is challenged again.
    session.elevatedUntil = 0;
    return ok({});
  }),
  'GET /users/verified-status': signedIn(({person}) => ok({isSingpassVerified: person.isSingpassVerified})),
};
