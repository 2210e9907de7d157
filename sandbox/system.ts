// Toggles, both configurations, health, time, terms and the language: what the app asks before and
// beside its features.
import {ExternalConfigs} from '../src/app/core/externalConfigs';
import {ok, page, textField} from './http';
import {signedIn, type Handlers} from './calls';

/**
 * Handed out with the latest terms and expected back when they are acknowledged.
 */
const TERMS_ID = 'terms-2026-12';

/**
 * Answered without a login, so only what anybody may read belongs here. In the signed-in answer
 * these are spread last and win over `ExternalConfigs` where names meet.
 */
const publicConfigs = {
  TAVR_APP_NEED_HELP_CONTACT_US_EMAIL: 'help@tavrin.example',
  TAVR_APP_NEED_HELP_CONTACT_US_PHONE: '1800 000 0000',
  TAVR_APP_MVL_TRACKER_NEED_HELP_CONTACT_US_EMAIL: 'trackers@tavrin.example',
};

/**
 * One text for every page of terms; only the title differs, in the tab and in the heading.
 */
export const termsPage = (title: string) => `<!doctype html>
<html lang="en"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${title}</title>
<style>body{font:16px/1.5 system-ui;margin:16px;color:#262522}h1{font-size:22px}h2{font-size:18px}</style></head>
<body><h1>${title}</h1>
<p>Tavrin is free. We use your data to count your activity and to give you rewards for it.</p>
<h2>What has changed</h2>
<ul><li>You can follow your sleep as well.</li><li>Children can be added to your account.</li>
<li>You may leave at any time; your data is then deleted.</li></ul>
<h2>Your health</h2><p>Ask your doctor before you begin a new activity.</p></body></html>`;

/**
 * Handlers wrapped in `signedIn` work on the person who calls; the others need no login. The
 * server time follows the world's clock, `ahead` included, in whole seconds: 1999 ms give 1.
 */
export const systemHandlers: Handlers = {
  'GET /app-toggles': ({world}) => ok(world.toggles),
  'GET /external-configs/public': () => ok(publicConfigs),
  'GET /external-configs': signedIn(() => ok({...ExternalConfigs, ...publicConfigs})),
  'GET /healthz': () => ok({code: 200}),
  'GET /server-time': ({world}) => ok({timestamp: Math.floor(world.now() / 1000)}),

  'GET /terms-and-conditions/latest': ({world}) =>
    ok({id: TERMS_ID, htmlLink: `${world.apiBase}/pages/terms-summary`}),
  'GET /users/sign-up/terms-and-conditions': ({world}) => ok(`${world.apiBase}/pages/terms`),
  'GET /pages/terms-summary': () => page(termsPage('What is new in our terms')),
  'GET /pages/terms': () => page(termsPage('Terms and conditions')),
  'GET /pages/:': ({parts}) => page(termsPage(parts[0]!.replace(/-/g, ' '))),
  'GET /users/terms-and-conditions/acknowledgement': signedIn(({person}) => ok(person.terms)),
  'POST /users/terms-and-conditions/acknowledgement': signedIn(({person, request}) => {
    // Comes before any change, so an acknowledgement of other terms leaves the person's state as
    // it was.
    if (textField(request.body, 'termsAndConditionsId') !== TERMS_ID)
      return {status: 400, body: {code: 'Tavr-BFF-000'}};
    // Only a real `true` counts; the text "true" or a missing field is no consent.
    const hasConsented = (request.body as {consentAcknowledged?: boolean}).consentAcknowledged === true;
    // Consent that is still owed stays owed until it is given, but the summary goes away with any
    // acknowledgement. A new object is set because the old one may be shared through `usual`.
    person.terms = {consentRequired: person.terms.consentRequired && !hasConsented, showSummary: false};
    return ok({});
  }),

  'GET /users/language-preference': signedIn(({person}) =>
    ok({languagePreference: person.languagePreference}),
  ),
  'PUT /users/language-preference': signedIn(({person, request}) => {
    const language = textField(request.body, 'languagePreference');
    // The whole text must match, in small letters: "EN", "english" and an empty text are refused.
    if (!/^(en|zh|ms|ta)$/.test(language)) return {status: 400, body: {message: 'No such language'}};
    // The cast only satisfies the type; any of the four codes may be stored.
    person.languagePreference = language as 'en';
    return ok({});
  }),

  'POST /users/device-info': signedIn(() => ok({})),
  'POST /users/register-program': signedIn(() => ok({})),
  'DELETE /notifications': signedIn(() => ok({})),
};
