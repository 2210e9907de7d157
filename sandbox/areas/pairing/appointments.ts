// Who may collect or exchange a tracker, and the site where the appointment is booked.
import type {Eligibility, RequiredChallenge} from '../../../src/pairing/collection/appointmentApi';
import {AppointmentType, EligibleStatus} from '../../../src/pairing/collection/appointmentTypes';
import {signedIn, type Handler, type Handlers, type SignedInCall} from '../../calls/calls';
import {ok} from '../../calls/http';
import {escapeHtml, htmlPage} from '../../calls/pages';
import {consentsOf} from '../../state/consents';
import {trackersOf} from '../tracker/registry';

const {ELIGIBLE, NOT_ELIGIBLE, MISS_USER_CONSENT, NOT_JOINED_CHALLENGE} = EligibleStatus;

const stepChallenge: RequiredChallenge = {
  id: '1',
  name: 'National Steps Challenge',
  gaqRequirement: 'not_required',
  termsAndConditionsUrl: 'Master_TnC',
};

/** What stands between some people and an appointment, until they agree to it. */
const neededOf = ({person: {id}}: SignedInCall, wantsExchange: boolean): Eligibility | undefined => {
  const needsDeclaration = {...stepChallenge, gaqRequirement: 'required'};
  if (id === 'mei') return {eligibleStatus: MISS_USER_CONSENT, requiredChallenge: stepChallenge};
  if (id !== 'irma') return undefined;
  return wantsExchange
    ? {eligibleStatus: NOT_JOINED_CHALLENGE, requiredChallenge: stepChallenge}
    : {eligibleStatus: MISS_USER_CONSENT, requiredChallenge: needsDeclaration};
};

/** Whoever has a tracker can exchange it, and everybody else collect one. */
const eligibility = (wantsExchange: boolean) =>
  signedIn(call => {
    const needed = consentsOf(call).has(stepChallenge.id) ? undefined : neededOf(call, wantsExchange);
    const hasTracker = trackersOf(call).active?.type === 'MVLTracker';
    return ok(needed ?? {eligibleStatus: hasTracker === wantsExchange ? ELIGIBLE : NOT_ELIGIBLE});
  });

const style = 'label,select{display:block;margin-top:12px}select{min-height:40px;font:inherit}';

const bookingSite: Handler = ({world, request}) => {
  const {type = AppointmentType.GeneralSupport, hideProxy, centre, time, on = 'me'} = request.query;
  const options = (values: string[]) => values.map(value => `<option>${value}</option>`).join('');
  const body =
    centre && time
      ? `<h1>Booked</h1><p>${escapeHtml(type)}: ${escapeHtml(centre)}, ${escapeHtml(time)}, for ${escapeHtml(on)}.</p>
<p>You will get a text message. Go back to the app with its arrow.</p>`
      : `<h1>${escapeHtml(type)}</h1><form action="${world.apiBase}/booking-site">
<input type="hidden" name="type" value="${escapeHtml(type)}">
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
  'GET /make-appointment/start-appointment': signedIn(({world, request}) => {
    const query = new URLSearchParams(request.query);
    return ok({appointmentUrl: `${world.apiBase}/booking-site?${query}`});
  }),
  'GET /booking-site': bookingSite,
};
