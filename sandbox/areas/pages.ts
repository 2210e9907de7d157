// The web pages of the sandbox: small ones that stand in for the sites the app leads to, and the app's
// own pictures, served as the back end serves its pictures.
import {existsSync, readFileSync} from 'node:fs';
import path from 'node:path';
import type {Handlers} from '../calls/calls';
import type {Answer} from '../calls/http';
import {inLanguageOf} from '../calls/languages';
import {escapeHtml, htmlPage} from '../calls/pages';
import type {Slots, World} from '../state/types';

const terms = (
  heading: string,
) => `<p>Tavrin is free. We use your data to count your activity and to give you rewards for it.</p>
<h2>${heading}</h2>
<ul><li>You can follow your sleep.</li><li>Children can be added to your account.</li>
<li>You may leave at any time. What was collected until then remains with MVL.</li></ul>
<h2>Your health</h2><p>Ask your doctor before you begin a new activity.</p>`;

const form = (label: string) => `<form action="Thank-you"><p><label for="text">${label}</label></p>
<textarea id="text" name="text" required></textarea><br><button>Send</button></form>`;

const questions = (pairs: Record<string, string>) =>
  Object.entries(pairs)
    .map(([question, answer]) => `<h2>${question}</h2><p>${answer}</p>`)
    .join('');

export const slots: Slots = {
  pages: {
    'Terms-and-conditions': terms('What you can do'),
    'What-is-new-in-our-terms': terms('What has changed'),
    'App-questions': questions({
      'Why do my steps arrive late?': 'They are counted once your tracker has synced with the app.',
      'What do I need to sign up?': 'A Singpass account, and to be at least 15 years old.',
    }),
    'Step-challenge-questions': questions({
      'When does the season end?': 'The app shows the last day on the page of the challenge.',
    }),
    'Eating-challenge-questions': questions({
      'Where can I scan?': 'At the counters that show the sign of the challenge.',
    }),
    'Rewards-questions': questions({'Do Zestcoins expire?': 'Yes. The wallet lists what expires next.'}),
    'Privacy-statement': '<p>Your data stays in this sandbox, and it forgets everything when it ends.</p>',
    'Report-a-vulnerability': form('What have you found?'),
    Feedback: form('What should we do better?'),
    'Ask-the-helpdesk': form('How can we help you?'),
    'Thank-you': '<p>Your message has arrived.</p>',
  },
};
const standIn = '<p>This page of the sandbox stands in for a page of the health portal.</p>';

/** The name in the address is the title, with "-" for blanks. */
function pageNamed({slots}: World, name: string): Answer {
  const title = name.replace(/-/g, ' ');
  const body = slots.map(({pages}) => pages?.[name]).find(Boolean) ?? standIn;
  return htmlPage({title, body: `<h1>${escapeHtml(title)}</h1>${body}`});
}

/** The sandbox's own, of events and challenges, or one of the app's. */
const pictureFile = (name: string) =>
  [`sandbox/pictures/${name}.png`, `src/assets/pictures/${name}@3x.png`]
    .map(file => path.join(process.cwd(), file))
    .find(existsSync);

/** Where the web libraries lie that pages load from a public network. */
const libraries: Record<string, string> = {
  jquery: 'jquery/dist',
  survey: 'survey-jquery',
  leaflet: 'leaflet/dist',
  markercluster: 'leaflet.markercluster/dist',
};

export const pageHandlers: Handlers = {
  'GET /libraries/:/:': ({parts: [library = '', name = '']}) => {
    const folder = libraries[library];
    const file = path.join(process.cwd(), 'node_modules', folder ?? '', name);
    // Nothing but a plain name leads to a file.
    if (!folder || !/^[\w.-]+\.(js|css)$/.test(name) || !existsSync(file)) return {status: 404};
    const text = readFileSync(file, 'utf8');
    return name.endsWith('.js')
      ? {status: 200, body: text, contentType: 'text/javascript; charset=utf-8'}
      : // The sandbox loads nothing from outside, fonts included.
        {
          status: 200,
          body: text.replace(/@font-face\s*{[^}]*}/g, ''),
          contentType: 'text/css; charset=utf-8',
        };
  },
  'GET /pages/:': ({world, parts: [name = '']}) => pageNamed(world, name),
  'GET /pages/:/:': ({world, request, parts: [language = '', name = '']}) =>
    inLanguageOf({...request, headers: {'accept-language': language}}, pageNamed(world, name)),
  'GET /pictures/:': ({parts: [name = '']}) => {
    // Nothing but a plain name leads to a file.
    const file = /^[\w-]+$/.test(name) ? pictureFile(name) : undefined;
    return file
      ? {status: 200, body: readFileSync(file), contentType: 'image/png'}
      : {status: 404, body: {message: `There is no picture "${name}"`}};
  },
};
