// Who may collect or exchange a tracker, and the site where the appointment is booked.
import {GAQRequirement, isActiveMember} from '../../../src/challenges/challenge';
import type {Eligibility} from '../../../src/pairing/collection/appointmentApi';
import {AppointmentType, EligibleStatus} from '../../../src/pairing/collection/appointmentTypes';
import {signedIn, type Handler, type Handlers, type SignedInCall} from '../../calls/calls';
import {ok} from '../../calls/http';
import {escapeHtml, htmlPage} from '../../calls/pages';
import {HOUR_MS, dayOf, daysAfter, midnight, shownClock, shownDay} from '../../state/calendar';
import {consentsOf} from '../../state/consents';
import {perPerson} from '../../state/perPerson';
import type {Owner, World} from '../../state/types';
import {challengeOf} from '../challenges';
import {trackersOf} from '../tracker/registry';

const {ELIGIBLE, NOT_ELIGIBLE, MISS_USER_CONSENT, NOT_JOINED_CHALLENGE} = EligibleStatus;

/** Members who must agree to the terms first, with a look at their health or without. */
const consentTo = (call: SignedInCall, gaqRequirement: string): Eligibility | undefined => {
  const challenge = challengeOf(call, 'step-season-7');
  if (consentsOf(call).has(challenge.id)) return undefined;
  // A copy, so the challenge that challengeOf returned keeps its own gaqRequirement. userConsent
  // is false to agree with the status beside it.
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
  // The keys are ids of people. For anybody who isn't listed, the optional call in eligibility
  // gives undefined, and the tracker decides.
  mei: call => consentTo(call, GAQRequirement.NotRequired),
  irma: call => consentTo(call, GAQRequirement.Optional),
  tan: joining,
};

/** Whoever has a tracker can exchange it, and everybody else collect one. */
export const hasTracker = (owner: Owner) => trackersOf(owner).active?.type === 'MVLTracker';

/**
 * Serves both directions: collecting passes false, exchanging true. With an active MVLTracker,
 * collecting compares true with false and gives NOT_ELIGIBLE; exchanging compares true with true
 * and gives ELIGIBLE.
 */
const eligibility = (wantsExchange: boolean) =>
  signedIn(call => {
    const eligibleStatus = hasTracker(call) === wantsExchange ? ELIGIBLE : NOT_ELIGIBLE;
    // A personal obstacle goes before the tracker's answer: without consent, mei gets
    // MISS_USER_CONSENT for collecting and exchanging alike.
    return ok(neededOf[call.person.id]?.(call) ?? {eligibleStatus});
  });

const style = 'label,select{display:block;margin-top:12px}select{min-height:40px;font:inherit}';

interface Appointment {
  type: string;
  centre: string;
  start: number;
  /** "me", or somebody else. */
  on: string;
}

/**
 * The array sits in an object because bookingSite puts a new array in its place, and later reads
 * have to find that one.
 */
const everyAppointmentOf = perPerson<{all: Appointment[]}>(() => ({all: []}));

/** Those to come; one of each type. */
export const appointmentsOf = (owner: Owner): Appointment[] =>
  everyAppointmentOf(owner).all.filter(({start}) => start > owner.world.now());

const shownStart = (start: number) => `${shownDay(start)}, ${shownClock(start)}`;

/** Tomorrow's. */
const freeTimes = ({now}: World) =>
  [10, 14.5].map(hour => midnight(daysAfter(dayOf(now()), 1)) + hour * HOUR_MS);

/**
 * Shows, books, changes and cancels at one address, since its forms come back to it by GET. It
 * first applies what the query asks for, then draws the page from the result. The person is the
 * one named by user, which start-appointment puts into the query and the hidden fields carry on.
 */
const bookingSite: Handler = ({world, request}) => {
  const {type = AppointmentType.GeneralSupport, hideProxy, centre, on = 'me', user = '', act} = request.query;
  // A missing start becomes NaN, which is falsy like 0, so nothing is booked without a time.
  const start = Number(request.query.start);
  const person = world.people.get(user);
  if (person && (act === 'cancel' || (centre && start))) {
    const book = everyAppointmentOf({world, person});
    // Takes out the booking of this type first, so that a new one replaces it. Cancelling is this
    // step alone, as the form with that button sends neither centre nor start.
    book.all = book.all.filter(one => one.type !== type);
    if (centre && start) {
      book.all.push({type, centre, start, on});
      const text = `Tavrin: your appointment is on ${shownStart(start)}, at ${centre}. Show this message there.`;
      world.textMessages.unshift({mobileNumber: person.mobileNumber, text, sentAt: world.now()});
    }
  }
  // Read after the change above, or the page would show the old state. A booking whose time has
  // passed isn't found.
  const booking = person && appointmentsOf({world, person}).find(one => one.type === type);
  // A GET form replaces the query of its address with its own fields, so without these type, user
  // and hideProxy would be lost at the next click.
  const hidden = Object.entries({type, user, ...(hideProxy && {hideProxy})})
    .map(([name, value]) => `<input type="hidden" name="${name}" value="${escapeHtml(value)}">`)
    .join('');
  const options = (values: string[]) => values.map(value => `<option>${value}</option>`).join('');
  const times = freeTimes(world).map(time => `<option value="${time}">${shownStart(time)}</option>`);
  // With act=change the form appears though a booking exists, and that booking stays until a new
  // one is sent.
  const body =
    booking && act !== 'change'
      ? `<h1>Booked</h1><p>${escapeHtml(`${type}: ${booking.centre}, ${shownStart(booking.start)}, for ${booking.on}`)}.</p>
<p>You have got a text message. Go back to the app with its arrow.</p>
<form action="${world.apiBase}/booking-site">${hidden}
<button name="act" value="change">Change</button> <button name="act" value="cancel">Cancel the appointment</button></form>`
      : `<h1>${escapeHtml(type)}</h1><form action="${world.apiBase}/booking-site">${hidden}
<label for="centre">Where?</label><select name="centre" id="centre">${options(['Toa Payoh', 'Tampines', 'Jurong East'])}</select>
<label for="start">When?</label><select name="start" id="start">${times.join('')}</select>
${hideProxy ? '' : `<label for="on">For whom?</label><select name="on" id="on">${options(['me', 'somebody whom I appoint'])}</select>`}
<button>Book</button></form>`;
  return htmlPage({title: 'Appointments (sandbox)', body, style});
};

export const appointmentHandlers: Handlers = {
  'POST /make-appointment/collection-v3': eligibility(false),
  'POST /make-appointment/exchange-tracker-v3': eligibility(true),
  'POST /make-appointment/general-support-v2': signedIn(() => ok({eligibleStatus: ELIGIBLE})),
  'GET /make-appointment/start-appointment': signedIn(({world, person, request}) => {
    // user comes last, so the person who is signed in replaces a user that the request's own query
    // may hold.
    const query = new URLSearchParams({...request.query, user: person.id});
    return ok({appointmentUrl: `${world.apiBase}/booking-site?${query}`});
  }),
  'GET /booking-site': bookingSite,
};
