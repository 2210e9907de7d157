// Who may collect or exchange a tracker, and the site where the appointment is booked.
import {GAQRequirement, isActiveMember} from '../../../src/challenges/challenge';
import type {Eligibility} from '../../../src/pairing/collection/appointmentApi';
import {AppointmentType, EligibleStatus} from '../../../src/pairing/collection/appointmentTypes';
import {signedIn, type Handler, type Handlers, type SignedInCall} from '../../calls/calls';
import {ok} from '../../calls/http';
import {escapeHtml, htmlPage} from '../../calls/pages';
import {consentsOf} from '../../state/consents';
import {perPerson} from '../../state/perPerson';
import {challengeOf} from '../challenges';
import {trackersOf} from '../tracker/registry';

const {ELIGIBLE, NOT_ELIGIBLE, MISS_USER_CONSENT, NOT_JOINED_CHALLENGE} = EligibleStatus;

/** Members who must agree to the terms first, with a look at their health or without. */
const consentTo = (call: SignedInCall, gaqRequirement: string): Eligibility | undefined => {
  const challenge = challengeOf(call, 'step-season-7');
  if (consentsOf(call).has(challenge.id)) return undefined;
  const requiredChallenge = {...challenge, gaqRequirement, userConsent: false};
  return {eligibleStatus: MISS_USER_CONSENT, requiredChallenge};
};

const joining = (call: SignedInCall): Eligibility | undefined => {
  const requiredChallenge = challengeOf(call, 'park-volunteers');
  return isActiveMember(requiredChallenge)
    ? undefined
    : {eligibleStatus: NOT_JOINED_CHALLENGE, requiredChallenge};
};

/** What stands between some people and an appointment. */
const neededOf: Record<string, (call: SignedInCall) => Eligibility | undefined> = {
  mei: call => consentTo(call, GAQRequirement.NotRequired),
  irma: call => consentTo(call, GAQRequirement.Optional),
  tan: joining,
};

/** Whoever has a tracker can exchange it, and everybody else collect one. */
const eligibility = (wantsExchange: boolean) =>
  signedIn(call => {
    const hasTracker = trackersOf(call).active?.type === 'MVLTracker';
    const eligibleStatus = hasTracker === wantsExchange ? ELIGIBLE : NOT_ELIGIBLE;
    return ok(neededOf[call.person.id]?.(call) ?? {eligibleStatus});
  });

const style = 'label,select{display:block;margin-top:12px}select{min-height:40px;font:inherit}';

/** By type. */
const bookingsOf = perPerson(() => new Map<string, string>());

const bookingSite: Handler = ({world, request}) => {
  const {
    type = AppointmentType.GeneralSupport,
    hideProxy,
    centre,
    time,
    on = 'me',
    user = '',
  } = request.query;
  const person = world.people.get(user);
  const booked = person ? bookingsOf({world, person}) : new Map<string, string>();
  if (request.query.act === 'cancel') booked.delete(type);
  if (centre && time) booked.set(type, `${centre}, ${time}, for ${on}`);
  const booking = request.query.act === 'change' ? undefined : booked.get(type);
  const hidden = Object.entries({type, user, ...(hideProxy && {hideProxy})})
    .map(([name, value]) => `<input type="hidden" name="${name}" value="${escapeHtml(value)}">`)
    .join('');
  const options = (values: string[]) => values.map(value => `<option>${value}</option>`).join('');
  const body =
    booking !== undefined
      ? `<h1>Booked</h1><p>${escapeHtml(type)}: ${escapeHtml(booking)}.</p>
<p>You will get a text message. Go back to the app with its arrow.</p>
<form action="${world.apiBase}/booking-site">${hidden}
<button name="act" value="change">Change</button> <button name="act" value="cancel">Cancel the appointment</button></form>`
      : `<h1>${escapeHtml(type)}</h1><form action="${world.apiBase}/booking-site">${hidden}
<label for="centre">Where?</label><select name="centre" id="centre">${options(['Toa Payoh', 'Tampines', 'Jurong East'])}</select>
<label for="time">When?</label><select name="time" id="time">${options(['tomorrow at 10:00', 'tomorrow at 14:30'])}</select>
${hideProxy ? '' : `<label for="on">For whom?</label><select name="on" id="on">${options(['me', 'somebody whom I appoint'])}</select>`}
<button>Book</button></form>`;
  return htmlPage({title: 'Appointments (sandbox)', body, style});
};

export const appointmentHandlers: Handlers = {
  'POST /make-appointment/collection-v3': eligibility(false),
  'POST /make-appointment/exchange-tracker-v3': eligibility(true),
  'POST /make-appointment/general-support-v2': signedIn(() => ok({eligibleStatus: ELIGIBLE})),
  'GET /make-appointment/start-appointment': signedIn(({world, person, request}) => {
    const query = new URLSearchParams({...request.query, user: person.id});
    return ok({appointmentUrl: `${world.apiBase}/booking-site?${query}`});
  }),
  'GET /booking-site': bookingSite,
};
