// The login pages of four fitness apps. Each lets its user choose an account, and allow or refuse; then the
// back end, here too, hands the app the link that ends the login.
import type {Handler, Handlers} from '../../calls/calls';
import type {Answer} from '../../calls/http';
import {escapeHtml, htmlPage, returnPage} from '../../calls/pages';
import type {Person} from '../../state/people';
import type {World} from '../../state/types';
import {SOMEBODY_ELSES} from '../tracker/registry';

/**
 * The keys also build the callback's path, the name of the returning link and the key of the
 * account, so a new one needs its routes in loginHandlers.
 */
const apps = {
  fitbit: 'Fitbit',
  garmin: 'Garmin Connect',
  polar: 'Polar Flow',
  huawei: 'HUAWEI Health',
};
type App = keyof typeof apps;

export const addressesOf = ({apiBase}: World) => ({
  TAVR_APP_FITBIT_BASE_URL: `${apiBase}/fitbit`,
  TAVR_APP_POLAR_BASE_URL: `${apiBase}/polar`,
  TAVR_APP_HUAWEI_BASE_URL: `${apiBase}/huawei`,
  TAVR_APP_HUAWEI_HEALTH_PRIVACY: `${apiBase}/huawei/privacy`,
});

/**
 * The person's id travels as state: the login page hides it in its form, and the callback finds
 * the person by it.
 */
export const fitbitLoginAddress = ({apiBase}: World, person: Person): string =>
  `${apiBase}/fitbit/oauth2/authorize?state=${encodeURIComponent(person.id)}`;

function loginPage(world: World, app: App, userId: string): Answer {
  const name = apps[app];
  const account = (value: string, text: string, isChosen = false) =>
    `<label><input type="radio" name="code" value="${escapeHtml(value)}" ${isChosen ? 'checked' : ''}> ${text}</label>`;
  // The first account is chosen beforehand, so a code such as "tan-at-fitbit" goes along even when
  // Refuse is pressed; that button adds error to it.
  const body = `<h1>${name}</h1><p>Tavrin asks for your steps and your heart rate.</p>
<form action="${world.apiBase}/${app}-authorization-callback">
<input type="hidden" name="state" value="${escapeHtml(userId)}">
${account(`${userId}-at-${app}`, 'My account', true)}
${account(`${app}-account${SOMEBODY_ELSES}`, 'An account that already counts for somebody else')}
<button>Allow</button> <button name="error" value="access_denied">Refuse</button></form>`;
  return htmlPage({title: `${name} (sandbox)`, body, style: 'label{display:block;min-height:40px}'});
}

/**
 * Garmin's route has the person in its path; the other three have no such part, so state from the
 * query steps in.
 */
const login =
  (app: App): Handler =>
  ({world, request, parts: [userId = request.query.state ?? '']}) =>
    loginPage(world, app, userId);

const callback =
  (app: App): Handler =>
  ({world, request}) => {
    const {code = '', state = '', error} = request.query;
    // error has to be looked at as well, because Refuse sends a code too. A state that names
    // nobody in the world ends like a refusal.
    const isAllowed = !error && code && world.people.has(state);
    const query = isAllowed
      ? {[`${app}UserId`]: code}
      : {
          errorTitle: `Could not connect to ${apps[app]}`,
          errorDescription: 'You have not allowed us to read your data. Please try again.',
        };
    // For tan at Fitbit, Allow gives the name "fitbit-oauth" and the query
    // "fitbitUserId=tan-at-fitbit"; otherwise errorTitle and errorDescription stand in the query.
    return returnPage(world, `${app}-oauth`, new URLSearchParams(query).toString());
  };

export const loginHandlers: Handlers = {
  'GET /fitbit/oauth2/authorize': login('fitbit'),
  'GET /garmin/oauth/:': login('garmin'),
  'GET /polar/oauth2/authorization': login('polar'),
  'GET /huawei/oauth2/v3/authorize': login('huawei'),
  'GET /fitbit-authorization-callback': callback('fitbit'),
  'GET /garmin-authorization-callback': callback('garmin'),
  'GET /polar-authorization-callback': callback('polar'),
  'GET /huawei-authorization-callback': callback('huawei'),
};
