// Small pages that stand in for the web sites the app leads to.
import {ok, page, type Answer} from '../calls/http';
import type {Handlers} from '../calls/calls';

export const escapeHtml = (text: string) =>
  text.replace(/[&<>"']/g, character => `&#${character.charCodeAt(0)};`);

interface PageParts {
  title: string;
  /** Ready-made HTML. */
  body: string;
  style?: string;
}

export const htmlPage = ({title, body, style = ''}: PageParts): Answer =>
  page(`<!doctype html><html lang="en"><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>${escapeHtml(title)}</title>
<style>body{font:16px/1.5 system-ui;margin:16px;color:#262522}h1{font-size:22px}h2{font-size:18px}
textarea{width:100%;min-height:120px;font:inherit;box-sizing:border-box}
button{min-height:48px;padding:0 24px;margin-top:12px;font:inherit}${style}</style></head><body>${body}</body></html>`);

const terms = `<p>Tavrin is free. We use your data to count your activity and to give you rewards for it.</p>
<h2>What has changed</h2>
<ul><li>You can follow your sleep as well.</li><li>Children can be added to your account.</li>
<li>You may leave at any time; your data is then deleted.</li></ul>
<h2>Your health</h2><p>Ask your doctor before you begin a new activity.</p>`;

const form = (label: string) => `<form action="Thank-you"><p><label for="text">${label}</label></p>
<textarea id="text" name="text" required></textarea><br><button>Send</button></form>`;

const questions = (pairs: Record<string, string>) =>
  Object.entries(pairs)
    .map(([question, answer]) => `<h2>${question}</h2><p>${answer}</p>`)
    .join('');

// The name in the address is the title, with "-" for blanks.
const bodies: Record<string, string> = {
  'Terms-and-conditions': terms,
  'What-is-new-in-our-terms': terms,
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
};
const standIn = '<p>This page of the sandbox stands in for a page of the health portal.</p>';

export const pageUrl = (world: {apiBase: string}, name: string): string => `${world.apiBase}/pages/${name}`;

/** An answer whose whole body is the address of a page. */
export const pageAddress =
  (name: string): Handlers[string] =>
  ({world}) =>
    ok(pageUrl(world, name));

export const pageHandlers: Handlers = {
  'GET /pages/:': ({parts: [name = '']}) => {
    const title = name.replace(/-/g, ' ');
    return htmlPage({title, body: `<h1>${escapeHtml(title)}</h1>${bodies[name] ?? standIn}`});
  },
};
