// What connects a source of steps: the logins of fitness apps, and what Huawei's user allows. And the
// appointments at which trackers are collected.
import {featureToggleNames} from '../../../src/core/featureToggles';
import {signedIn, type Handler, type Handlers} from '../../calls/calls';
import {ok} from '../../calls/http';
import {htmlPage} from '../../calls/pages';
import {perPerson} from '../../state/perPerson';
import type {Slots} from '../../state/types';
import {appointmentHandlers} from './appointments';
import {fitbitLoginAddress, loginHandlers} from './fitnessApps';

export {trackerCodes} from './trackerCodes';

/**
 * The two states that privacy-permission reports: DENIED covers both somebody who has never linked
 * and somebody who has unlinked.
 */
const GRANTED = 1;
const DENIED = 2;

/**
 * Written by the settings page and read by privacy-permission, so a change on the page shows in
 * the next answer to the same person.
 */
const atHuawei = perPerson(() => ({hasLinked: false}));

/** Huawei's own settings. Its page doesn't know who comes from the app: it takes whoever logged in last. */
const privacySettings: Handler = ({world, request}) => {
  const person = world.people.get([...world.sessions.values()].at(-1)?.personId ?? '');
  // Before the first login there is no session, and so nobody whose settings could be shown.
  if (!person) return htmlPage({title: 'Please log in first', body: '<h1>Please log in first</h1>'});
  const settings = atHuawei({world, person});
  // Has to come before the body, which shows the new state. Without link in the query the page
  // just shows what is set; "on" links, and another value that isn't empty unlinks.
  if (request.query.link) settings.hasLinked = request.query.link === 'on';
  const body = settings.hasLinked
    ? '<p>Your data is shared with Tavrin.</p><button name="link" value="off">Unlink</button>'
    : '<p>Your data isn’t shared with Tavrin yet.</p><button name="link" value="on">Link</button>';
  // The buttons send link back to this same handler by GET.
  return htmlPage({
    title: 'Privacy management (sandbox)',
    body: `<h1>Privacy management</h1><form action="${world.apiBase}/huawei/privacy">${body}</form>`,
  });
};

/**
 * Keys are method and path; of two equal keys in these spreads the later would win.
 */
export const pairingHandlers: Handlers = {
  ...loginHandlers,
  ...appointmentHandlers,
  'POST /fitbit/auth-url': signedIn(({world, person}) => ok({authUrl: fitbitLoginAddress(world, person)})),
  'DELETE /polar/revoke-authorization': signedIn(() => ok({})),
  'GET /huawei/privacy': privacySettings,
  'GET /huawei/privacy-permission': signedIn(call =>
    ok({status: atHuawei(call).hasLinked ? GRANTED : DENIED}),
  ),
};

/**
 * pageNamed finds a page by its key and makes the title from it, so "Vending-machines" is headed
 * "Vending machines".
 */
export const slots: Slots = {
  pages: {
    'Tracker-collection-questions': `<h2>What do I bring?</h2><p>Your code in the app, and the confirmation of
your appointment.</p><h2>May somebody else go?</h2><p>Yes: appoint them in the app and share your code.</p>`,
    'Vending-machines': '<ul><li>Toa Payoh HDB Hub, level 1</li><li>Our Tampines Hub, level 2</li></ul>',
  },
  finished: [
    featureToggleNames.fitbitLoginInAppBrowserToggle,
    featureToggleNames.huaweiHealthSleepTrackerToggle,
    featureToggleNames.collectionToggle,
    featureToggleNames.exchangeToggle,
    featureToggleNames.mvlTrackerNeedHelpToggle,
    featureToggleNames.redirectToShareQRCodeScreenToggle,
    featureToggleNames.tavrEnableHideProxyInBookingSGToggle,
  ],
};
