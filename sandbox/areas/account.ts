// Logging in, accounts and the elevated session that protected writes need.
import {signedIn, type Call, type Handler, type Handlers, type SignedInCall} from '../calls/calls';
import {checkCode, isLockedOut, LOCKED_OUT_MESSAGE, sendCode, type CodeCheck} from '../calls/codes';
import {ok, refuse, textField, type Answer, type SandboxRequest} from '../calls/http';
import {SIGNED_UP, newPerson, personByNric, type Person} from '../state/people';
import {TERMS_ID} from './system';
import {endSession, renewSession, startSession} from '../calls/tokens';

/**
 * In milliseconds; elevate adds it to the world's clock to get the session's deadline.
 */
const ELEVATED_MS = 5 * 60_000;
const TOO_MANY_CODES = refuse({message: 'Too many codes were asked for. Please try again in 30 minutes.'});

const stateFlags: Record<Exclude<Person['state'], 'active'>, string> = {
  locked: 'accountLocked',
  suspended: 'accountSuspended',
  withdrawn: 'accountWithdrawn',
  deceased: 'accountDeceased',
};

const enteredCode = ({body}: SandboxRequest, names: {token: string; code: string}) => ({
  token: textField(body, names.token),
  code: textField(body, names.code),
});
const refusedCode = (check: Exclude<CodeCheck, {outcome: 'right'}>) =>
  refuse({message: check.message, ...(check.outcome === 'locked' && {otpValidationStatus: 'LOCKED'})});

/**
 * Each check gives its own answer, and the first that fails decides. The code goes to the stored
 * number, which by then equals the one typed in.
 */
const sendLoginCode: Handler = ({world, request}) => {
  const person = personByNric(world, textField(request.body, 'nric'));
  if (!person?.hasAccount) return refuse({nric: true, message: 'No account has this identity number'});
  if (person.state !== 'active') return refuse({[stateFlags[person.state]]: true});
  // A lockout is asked for by identity number and apart from the person's state, so an active
  // person can be refused here as well.
  if (isLockedOut(world, person.nric)) return refuse({accountLocked: true});
  if (person.mobileNumber !== textField(request.body, 'mobileNumber')) {
    return refuse({mobileNumber: true, message: 'The mobile number does not belong to this account'});
  }
  const sent = sendCode(world, {purpose: 'login', nric: person.nric, mobileNumber: person.mobileNumber});
  return sent ? ok(sent) : TOO_MANY_CODES;
};

const sendRegistrationCode: Handler = ({world, request}) => {
  // Put into capitals before it goes into the challenge, because createAccount compares it with a
  // number in capitals.
  const nric = textField(request.body, 'nric').toUpperCase();
  const isLocked = personByNric(world, nric)?.state === 'locked' || isLockedOut(world, nric);
  if (isLocked) return refuse({accountLocked: true});
  const mobileNumber = textField(request.body, 'mobileNumber');
  const sent = sendCode(world, {purpose: 'account', nric, mobileNumber});
  return sent ? ok(sent) : TOO_MANY_CODES;
};

/** The manual form knows nobody through Singpass, so it refuses identity numbers that have an account. */
const sendManualRegistrationCode: Handler = call =>
  personByNric(call.world, textField(call.request.body, 'nric'))?.hasAccount
    ? refuse({nric: ['This NRIC/FIN is already registered.']})
    : sendRegistrationCode(call);

/**
 * The only fields that a request can write; savePersonalData passes over everything else in the
 * body.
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

/** Takes the fields that the body has; the app sends a number that it shows masked back as it is. */
export function savePersonalData(person: Person, body: unknown): void {
  // A missing body counts as an empty one, and then nothing is changed.
  const given = (body ?? {}) as Record<string, unknown>;
  for (const field of personalFields) {
    const value = given[field];
    // An empty string is taken and clears the field, while a missing or masked one keeps it:
    // {email: "", mobileNumber: "****4567"} empties the email and leaves the number.
    if (typeof value === 'string' && !value.startsWith('****'))
      (person as Record<typeof field, string>)[field] = value;
  }
}

export function acceptTerms(person: Person, body: unknown): void {
  // Consent to any other version of the terms is passed over without an error, and the person's
  // terms stay as they were.
  if (textField(body, 'termsAndConditionsId') !== TERMS_ID) return;
  person.terms = {consentRequired: false, showSummary: false};
}

/**
 * isVerified comes from the calling code and never from the body, so a form cannot claim it.
 * Nothing is written until the code and the details have been checked.
 */
export function createAccount({world, request}: Call, {isVerified}: {isVerified: boolean}): Answer {
  const nric = textField(request.body, 'nric').toUpperCase();
  const known = personByNric(world, nric);
  // A verified caller may go on with an existing account, which is then updated. Without
  // verification, the request ends before its code is looked at.
  if (known?.hasAccount && !isVerified) {
    return refuse({message: 'This NRIC/FIN is already registered.'});
  }
  const check = checkCode(world, enteredCode(request, {token: 'otpToken', code: 'otpInput'}), 'account');
  if (check.outcome !== 'right') return refusedCode(check);
  // The challenge holds the details for which the code was sent. If that was for 91234567 and the
  // form now says 98765432, the account is refused.
  const {challenge} = check;
  // The code proves one number of one person, whatever the form says now.
  if (challenge.nric !== nric || challenge.mobileNumber !== textField(request.body, 'mobileNumber')) {
    return refuse({message: 'The code was sent for other details. Please ask for a new one.'});
  }

  // Somebody known without an account is kept, with their id and whatever else is stored; only an
  // unknown number gets a new person.
  const person = known ?? newPerson(nric, textField(request.body, 'yearOfBirth'));
  savePersonalData(person, request.body);
  // Has to stand before the next line, which sets hasAccount: after it, the note would never be
  // written.
  if (!person.hasAccount) person.note = SIGNED_UP;
  Object.assign(person, {hasAccount: true, isSingpassVerified: isVerified, isLightEdition: false});
  acceptTerms(person, request.body);
  // A new person enters the world only here, so the refusals above leave nobody half made behind.
  world.people.set(person.id, person);
  return ok({userId: person.id});
}

const exchangeCode = ({world, request}: Call): Answer => {
  const check = checkCode(world, enteredCode(request, {token: 'otp_token', code: 'otp_value'}), 'exchange');
  if (check.outcome !== 'right') {
    const error = check.outcome === 'locked' ? 'ACCOUNT_LOCKED' : 'INVALID_CODE';
    return refuse({error, error_description: check.message});
  }
  // The person is looked up at the time of the exchange, by what the challenge holds. If the
  // account's mobile number has changed since the code was sent, the answer is NO_ACCOUNT.
  const {nric, mobileNumber} = check.challenge;
  const person = personByNric(world, nric);
  return person?.hasAccount && person.mobileNumber === mobileNumber
    ? ok(startSession(world, person))
    : refuse({error: 'NO_ACCOUNT', error_description: 'No account has these details'});
};

const giveTokens: Handler = call => {
  const {world, request} = call;
  if (textField(request.body, 'client_id') !== 'tavr') return refuse({error: 'invalid_client'});
  const grantType = textField(request.body, 'grant_type');
  // A password grant carries a one-time code here, not a password, and goes to exchangeCode. Grant
  // types other than this and refresh_token end in invalid_grant.
  if (grantType === 'password') return exchangeCode(call);
  const renewed =
    grantType === 'refresh_token' && renewSession(world, textField(request.body, 'refresh_token'));
  return renewed ? ok(renewed) : refuse({error: 'invalid_grant', error_description: 'Please log in again'});
};

/**
 * Undefined stands for two cases, a lockout and a code that could not be sent. Both callers answer
 * either with LOCKED.
 */
const sendStepUpCode = ({world, person: {nric, mobileNumber}}: SignedInCall) =>
  isLockedOut(world, nric) ? undefined : sendCode(world, {purpose: 'step-up', nric, mobileNumber});
const LOCKED = refuse({otpValidationStatus: 'LOCKED', message: LOCKED_OUT_MESSAGE});

function elevate(call: SignedInCall): Answer {
  const {world, request, session, person} = call;
  // The first call comes without an otpToken and gets a code; the second brings the token and the
  // code back.
  if (!textField(request.body, 'otpToken')) {
    const sent = sendStepUpCode(call);
    return sent ? ok(sent) : LOCKED;
  }
  const check = checkCode(world, enteredCode(request, {token: 'otpToken', code: 'otpInput'}), 'step-up');
  if (check.outcome !== 'right') return refusedCode(check);
  // A code that is right may still have been sent for another person, and must not elevate this
  // session.
  if (check.challenge.nric !== person.nric) return refuse({message: 'This code belongs to somebody else.'});
  session.elevatedUntil = world.now() + ELEVATED_MS;
  return ok({elevated: true});
}

/** A protected write is answered with a challenge until the session has been elevated. */
export const elevated = (handler: (call: SignedInCall) => Answer): Handler =>
  signedIn(call => {
    // The deadline itself is already too late. A session that ends at 300,000 passes at 299,999
    // and is challenged at 300,000.
    if (call.session.elevatedUntil > call.world.now()) return handler(call);
    const sent = sendStepUpCode(call);
    // The challenge is sent as a refusal, so the app can tell it from a finished write. The
    // handler has not run, and the write must be repeated after elevate.
    return sent ? refuse({...sent, mobileNumber: call.person.mobileNumber}) : LOCKED;
  });

export const accountHandlers: Handlers = {
  'POST /users/isVeroZivoUser': ({world, request}) =>
    personByNric(world, textField(request.body, 'nric'))?.isLightEdition
      ? refuse({code: 'Tavr-BFF-SCAN-29', message: 'Registered with the light edition'})
      : ok({isVeroZivoUser: false}),
  'POST /users/login/send-otp': sendLoginCode,
  'POST /users/register/send-otp': sendManualRegistrationCode,
  'POST /users/v2/register/send-otp': sendRegistrationCode,
  'POST /users/create-user': call => createAccount(call, {isVerified: false}),

  'POST /auth/ktl/token': giveTokens,
  'POST /auth/ktl/logout': ({world, request}) => {
    endSession(world, textField(request.body, 'refresh_token'));
    return ok({});
  },

  'POST /users/elevate-session': signedIn(elevate),
  'DELETE /users/elevate-session': signedIn(({session}) => {
    // Ends the elevation at once, while the session itself goes on.
    session.elevatedUntil = 0;
    return ok({});
  }),
  'GET /users/verified-status': signedIn(({person}) => ok({isSingpassVerified: person.isSingpassVerified})),
};
