// Toggles, both configurations, health, time, terms, the language and the phone's registrations: what
// the app asks before and beside its features.
import {ExternalConfigs} from '../../src/core/externalConfigs';
import {featureToggleNames} from '../../src/core/featureToggles';
import {signedIn, type Handlers} from '../calls/calls';
import {ok, refuse, textField} from '../calls/http';
import {libraryUrl, pageAddress, pageUrl} from '../calls/pages';
import {sessionOf} from '../calls/tokens';
import type {Slots, World} from '../state/types';
import {addressesOf} from './pairing/fitnessApps';

/**
 * The acknowledgement route compares with this id, so changing it makes consents sent for the
 * former id be refused.
 */
export const TERMS_ID = 'terms-2026-12';

const TRACKER_LINE = '1800 000 0001';

/**
 * Served without a login, and again within allConfigs. The tracker phone is a JSON string inside
 * the configuration, with one text per language, so a reader has to parse it separately.
 */
const publicConfigs = (world: World) => ({
  TAVR_APP_NEED_HELP_CONTACT_US_EMAIL: 'help@tavrin.example',
  TAVR_APP_NEED_HELP_CONTACT_US_PHONE: '1800 000 0000',
  TAVR_APP_MVL_TRACKER_NEED_HELP_CONTACT_US_EMAIL: 'trackers@tavrin.example',
  TAVR_APP_MVL_TRACKER_NEED_HELP_CONTACT_US_PHONE: JSON.stringify({
    value: {
      en: `${TRACKER_LINE} (Mon to Fri, 8am to 6pm)`,
      zh: `${TRACKER_LINE}（周一至周五，上午8时至下午6时）`,
      ms: `${TRACKER_LINE} (Isnin hingga Jumaat, 8 pagi hingga 6 petang)`,
      ta: `${TRACKER_LINE} (திங்கள் முதல் வெள்ளி வரை, காலை 8 முதல் மாலை 6 வரை)`,
    },
  }),
  TAVR_APP_MVL_TRACKER_NEED_HELP_FAQ_LINK: pageUrl(world, 'Tracker-collection-questions'),
  TAVR_APP_MVL_TRACKER_VENDING_MACHINE_GO_WHERE_LINK: pageUrl(world, 'Vending-machines'),
});

/**
 * Later entries win: the app's own defaults come first, and the sandbox's addresses replace those
 * with the same key. Moving the first spread to the end would bring the defaults back.
 */
const allConfigs = (world: World) => ({
  ...ExternalConfigs,
  ...publicConfigs(world),
  ...addressesOf(world),
  TAVR_APP_JQUERY_LINK: libraryUrl(world, 'jquery', 'jquery.min.js'),
  TAVR_APP_SURVEYJS_CSS_LINK: libraryUrl(world, 'survey', 'defaultV2.min.css'),
  TAVR_APP_SURVEYJS_JAVASCRIPT_LINK: libraryUrl(world, 'survey', 'survey.jquery.min.js'),
  TAVR_APP_LEAFLET_LINK: libraryUrl(world, 'leaflet'),
  TAVR_APP_MARKERCLUSTER_LINK: libraryUrl(world, 'markercluster'),
  TAVR_APP_REWARD_FAQ: pageUrl(world, 'Rewards-questions'),
  TAVR_APP_PRIVACY_STATEMENT: pageUrl(world, 'Privacy-statement'),
  TAVR_APP_SLEEP_TIPS: pageUrl(world, 'Sleep-tips'),
  TAVR_APP_SLEEP_FAQ: pageUrl(world, 'Sleep-questions'),
  TAVR_APP_PELMORA_WEBSITE: pageUrl(world, 'Sleep-and-health'),
  TAVR_APP_GLINTARA_NUDGE_CONTENT: JSON.stringify({
    ...JSON.parse(ExternalConfigs.TAVR_APP_GLINTARA_NUDGE_CONTENT),
    url: pageUrl(world, 'Glintara'),
  }),
  TAVR_APP_REPORT_VULNERABILITY: pageUrl(world, 'Report-a-vulnerability'),
  TAVR_APP_BLUETOOTH_CLEAR_CACHE: pageUrl(world, 'Clear-the-Bluetooth-cache'),
});

/**
 * The anchors demand the whole code, so 'en' passes and 'en-SG' doesn't. As a type guard it lets
 * the language handler store the text without a cast.
 */
const isLanguage = (text: string): text is 'en' | 'zh' | 'ms' | 'ta' => /^(en|zh|ms|ta)$/.test(text);

export const slots: Slots = {
  finished: [featureToggleNames.multilingualToggle, featureToggleNames.tavrAppEnableFeedbackToggle],
};

/**
 * Routes wrapped in signedIn get the person; the bare ones can be called before login. The server
 * time is cut down to whole seconds, so 1999 ms is sent as 1.
 */
export const systemHandlers: Handlers = {
  'GET /app-toggles': ({world}) => ok(world.toggles),
  'GET /external-configs/public': ({world}) => ok(publicConfigs(world)),
  'GET /external-configs': signedIn(({world}) => ok(allConfigs(world))),
  'GET /healthz': () => ok({code: 200}),
  'GET /server-time': ({world}) => ok({timestamp: Math.floor(world.now() / 1000)}),

  // Whoever is signing up has seen no earlier ones.
  'GET /terms-and-conditions/latest': ({world, request}) => {
    // No session is no error here; it merely selects the page for newcomers. The id is the same in
    // both cases.
    const isKnown = sessionOf(world, request.headers.authorization);
    const page = isKnown ? 'What-is-new-in-our-terms' : 'Terms-and-conditions';
    return ok({id: TERMS_ID, htmlLink: pageUrl(world, page)});
  },
  'GET /users/sign-up/terms-and-conditions': pageAddress('Terms-and-conditions'),
  'GET /users/singpass/sign-up/terms-and-conditions': pageAddress('Terms-and-conditions'),
  'GET /users/terms-and-conditions/acknowledgement': signedIn(({person}) => ok(person.terms)),
  'POST /users/terms-and-conditions/acknowledgement': signedIn(({person, request}) => {
    // Consent to other terms is refused before anything is stored.
    if (textField(request.body, 'termsAndConditionsId') !== TERMS_ID) {
      return refuse({message: 'These are not the latest terms'});
    }
    // Only the boolean true counts; the text 'true' or a missing field means no consent.
    const hasConsented = (request.body as {consentAcknowledged?: boolean}).consentAcknowledged === true;
    // Consent once given stays given: false && anything is false. Somebody who still owes it and
    // sends none keeps consentRequired true, yet showSummary goes off either way.
    person.terms = {consentRequired: person.terms.consentRequired && !hasConsented, showSummary: false};
    return ok({});
  }),

  'GET /users/language-preference': signedIn(({person}) =>
    ok({languagePreference: person.languagePreference}),
  ),
  'PUT /users/language-preference': signedIn(({person, request}) => {
    const language = textField(request.body, 'languagePreference');
    // An unsupported code leaves the stored preference as it was.
    if (!isLanguage(language)) return refuse({message: 'No such language'});
    person.languagePreference = language;
    return ok({});
  }),

  'POST /users/device-info': signedIn(() => ok({})),
  'POST /users/register-program': signedIn(({person}) => {
    // A second registration gets a code of its own, by which a caller can tell it from other
    // refusals.
    if (person.isInProgram) return refuse({code: 'USER_ALREADY_REGISTERED', message: 'Already registered'});
    person.isInProgram = true;
    return ok({});
  }),
  'DELETE /notifications': signedIn(() => ok({})),
};
