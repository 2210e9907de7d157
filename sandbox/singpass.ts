// The national identity service: a page on which one chooses a person and approves, refuses or lets
// it fail, and the calls that use what it hands back.
import {randomUUID} from 'node:crypto';
import {elevated, savePersonalData} from './account';
import {ok, page, refuse, textField, type Answer} from './http';
import type {Person} from './people';
import type {Call, Handler, Handlers} from './calls';
import {sessionOf} from './tokens';
import type {SingpassGrant, World} from './world';

/**
 * Ten minutes on the world's clock: a grant made at 1,000,000 still holds at 1,600,000 and is
 * refused a millisecond later.
 */
const GRANT_MS = 10 * 60_000;
const YOUNGEST = 15;

/**
 * Writes these five characters as numeric references, "&" as "&#38;" for example, so that a quote
 * in an id can't end the attribute it stands in.
 */
const escapeHtml = (text: string) => text.replace(/[&<>"']/g, character => `&#${character.charCodeAt(0)};`);

const style = `body{font:16px/1.5 system-ui;margin:0;color:#262522;background:#f5f4f1}
header{background:#d6001c;color:#fff;padding:16px;font-weight:700}main{padding:16px;max-width:420px;margin:auto}
label{display:flex;gap:12px;align-items:center;min-height:48px;border-bottom:1px solid #ddd}
button{width:100%;min-height:48px;margin-top:12px;border-radius:6px;border:1px solid #d6001c;background:#fff;font:inherit}
button[value=approve]{background:#d6001c;color:#fff}`;

/**
 * The form names no method, so the browser sends a GET: the chosen id and the pressed button reach
 * returnToApp as the query fields "person" and "outcome".
 */
const choosePerson: Handler = ({world}) => {
  // Index 0 is falsy, so the first person starts out checked and a button pressed at once still
  // sends somebody.
  const rows = [...world.people.values()].map(
    ({id, userName, nric, hasAccount}, index) =>
      `<label><input type="radio" name="person" value="${escapeHtml(id)}" ${index ? '' : 'checked'}>
      <span>${escapeHtml(userName)}<br><small>${nric}${hasAccount ? '' : ', no account yet'}</small></span></label>`,
  );
  return page(`<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Identity login (sandbox)</title><style>${style}</style><header>Identity login of the sandbox</header>
<main><form action="${world.apiBase}/singpass/oauth/return"><p>Who is logging in?</p>${rows.join('')}
<button name="outcome" value="approve">Agree and share my data</button>
<button name="outcome" value="refuse">Refuse</button><button name="outcome" value="fail">Let it fail</button></form></main>`);
};

/**
 * Stores the grant under its authToken, the key by which personOfGrant finds it. The state is a
 * second random value that has to come back with the token.
 */
function grantFor(world: World, personId: string): SingpassGrant {
  const grant = {authToken: randomUUID(), state: randomUUID(), personId, expiresAt: world.now() + GRANT_MS};
  world.grants.set(grant.authToken, grant);
  return grant;
}

/** Hands the return link to the app: to the window that opened this page, or to the phone. */
const returnToApp: Handler = ({world, request}) => {
  const {person = '', outcome} = request.query;
  // Anything but "approve" for a known person leaves this undefined, so refusing, failing and an
  // unknown id all take the same success=false branch below.
  const grant = outcome === 'approve' && world.people.has(person) ? grantFor(world, person) : undefined;
  const query = new URLSearchParams(
    grant
      ? {success: 'true', authToken: grant.authToken, state: grant.state}
      : {success: 'false', errorTitle: 'Login refused', errorDescription: 'The login was not completed'},
  ).toString();
  // The query travels as one encoded string inside the JSON. The page below stringifies that JSON
  // again, which makes it a string literal in the script: an opener gets the text as it is, while
  // the phone's branch parses it to reach the query.
  const link = JSON.stringify({path: 'singpass-oauth', query, message_key: 'deep_link'});
  return page(`<!doctype html><html lang="en"><meta charset="utf-8"><title>Back to Tavrin</title><p>Going back to Tavrin …</p>
<script>const link=${JSON.stringify(link)};
if(window.opener){window.opener.postMessage({deepLink:link},'*');window.close()}
else location.replace('tavr://singpass-oauth?'+JSON.parse(link).query)</script>`);
};

const ageOf = (world: World, {dateOfBirth}: Person) =>
  new Date(world.now()).getFullYear() - new Date(dateOfBirth).getFullYear();

/**
 * Gives either the grant with its person or a finished refusal. Callers tell them apart by
 * "status", so the successful result must never gain a field of that name. Looking a grant up
 * doesn't remove it, so the token call and the user-info call can both use it.
 */
function personOfGrant({world, request}: Call): {person: Person; grant: SingpassGrant} | Answer {
  const {authToken = '', state} = request.query;
  const grant = world.grants.get(authToken);
  const person = grant && world.people.get(grant.personId);
  // One refusal covers an unknown token, a person who is not in the world, a wrong or absent state
  // and an expired grant, so the app can't tell which it was.
  if (!grant || !person || grant.state !== state || grant.expiresAt < world.now()) {
    return refuse({code: 'Tavr-BFF-SINGPASS-006', message: 'Global-Error-Desc-MyInfoSystemIssue'});
  }
  return {person, grant};
}

const personalInformation: Handler = call => {
  const found = personOfGrant(call);
  if ('status' in found) return found;
  const {world, request} = call;
  const {person, grant} = found;
  const session = sessionOf(world, request.headers.authorization);
  // Without a session there is nobody to compare with and the check is skipped, so people without
  // an account can get their data too.
  if (session && session.personId !== person.id) {
    return refuse({
      code: 'Tavr-BFF-SINGPASS-005',
      message: 'The Singpass login belongs to somebody else. Please use your own.',
    });
  }
  if (ageOf(world, person) < YOUNGEST) {
    return refuse({code: 'Tavr-BFF-SINGPASS-001', message: `You must be at least ${YOUNGEST} years old.`});
  }
  // Spreading false adds nothing: without an account, userId and isSingpassVerified are absent
  // rather than empty. The grant's state goes back unchanged.
  return ok({
    ...(person.hasAccount && {userId: person.id, isSingpassVerified: person.isSingpassVerified}),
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
    state: grant.state,
  });
};

const MOST_ACCOUNTS_PER_NUMBER = 1;

const validate: Handler = ({world, request}) => {
  const mobileNumber = textField(request.body, 'mobileNumber');
  const nric = textField(request.body, 'nric');
  // People without an account don't hold a number, and the same nric is left out so that nobody is
  // refused over their own.
  const others = [...world.people.values()].filter(
    person => person.hasAccount && person.mobileNumber === mobileNumber && person.nric !== nric,
  );
  // With a limit of 1, no other account passes (0 < 1) and a single one is refused (1 < 1 is
  // false).
  if (others.length < MOST_ACCOUNTS_PER_NUMBER) return ok({});
  return refuse({
    code: 'Tavr-BFF-SINGPASS-003',
    message: 'This mobile number is already used by another account.',
  });
};

/**
 * Paths are written without the API prefix, which is cut off before a request gets here.
 */
export const singpassHandlers: Handlers = {
  'GET /singpass/oauth/registration-auth-url': choosePerson,
  'GET /singpass/oauth/return': returnToApp,
  'GET /singpass/user-info': personalInformation,
  'POST /singpass/v2/validations': validate,
  'GET /singpass/token': call => {
    // Checks the grant alone: unlike user-info it compares no session and no age.
    const found = personOfGrant(call);
    return 'status' in found ? found : ok({});
  },

  'POST /users/v2/primary-info': elevated(({person, request}) => {
    savePersonalData(person, request.body);
    // PATCH below saves the same way but leaves this flag as it was; user-info reports it for
    // people with an account.
    person.isSingpassVerified = true;
    return ok({});
  }),
  'PATCH /users/v2/primary-info': elevated(({person, request}) => {
    savePersonalData(person, request.body);
    return ok({});
  }),
};
