// A process of screens.test.ts: opens the screens that it is given, one after the other, and tells what is wrong.
import {mkdirSync, writeFileSync} from 'node:fs';
import path from 'node:path';
import type {RouteName} from '../src/core/routeNames';
import {keepHomeQuiet, NOBODY, readLines, type Line} from '../e2e/sweep/screens';
import {startSandbox, type Sandbox} from '../sandbox/serve/start';
import {drawPhone} from './draw/drawPhone';
import {isWebView} from './engine/fields';
import {flawsOf} from './flaws';
import {openPhone, type OpenPhone} from './openPhone';
import {textOf} from './phone';
import type {Box, Platform} from './types';

export interface Screen {
  area: string;
  route: RouteName;
}
/** Of one person, on one phone. */
export interface Portion {
  platform: Platform;
  fontScale?: number;
  language?: string;
  person: string;
  screens: Screen[];
}
export interface Result extends Screen {
  flaws: string[];
}

const HEADER_HEIGHT = 44;

const pictures = path.join(import.meta.dirname, '../dist/screens');

// Each screen's Result goes out on its own; this closes the portion with an empty string, or with
// the stack of whatever stopped it. Nothing queues portions, so a second one would run beside the
// first.
process.on('message', (portion: Portion) => {
  const end = (failure: string) => process.send!({end: failure});
  openAll(portion).then(
    () => end(''),
    (error: Error) => end(error.stack ?? String(error)),
  );
});

/**
 * One sandbox and one phone serve the whole portion, so what one screen leaves behind is there for
 * the next.
 */
async function openAll({screens, person, ...device}: Portion): Promise<void> {
  const sandbox = await startSandbox({});
  keepHomeQuiet(sandbox.world);
  const phone = await openPhone({...device, person: person === NOBODY ? undefined : person, sandbox});
  const lines = await readLines();
  for (const screen of screens) {
    const line = lines.find(({route}) => route === screen.route)!;
    // Accepted flaws are found by their words, so rewording a message in look or webPageFlaws
    // brings an accepted one back.
    const flaws = (await look(phone, sandbox, line)).filter(flaw => !line.accepts?.includes(flaw));
    if (flaws.length || process.env.SCREENS) await photograph(phone, screen);
    process.send!({...screen, flaws} satisfies Result);
  }
  phone.end();
  sandbox.close();
}

async function look(phone: OpenPhone, sandbox: Sandbox, line: Line): Promise<string[]> {
  const {route, params, after, leadsTo = route} = line;
  const given = typeof params === 'function' ? params(sandbox) : params;
  if (after) await phone.go(after.route, after.params);
  // Requests before this index belong to earlier screens or to the one opened first, and are not
  // held against this screen.
  const earlier = phone.requests.length;
  await phone.go(route, given);
  // Some ask whether they may be left.
  const question = phone.dialogs.at(-1);
  if (question) {
    // The last button is taken as the one that lets people leave. The route is then asked for
    // again, since the question came up in its place.
    question.answer(question.buttons.at(-1)!);
    await phone.go(route, given);
  }
  const current = phone.currentRoute();
  // The entries are worked out from top to bottom, so webPageFlaws, which types and goes back,
  // runs after the paint has been read. Errors and unknown things are emptied as they are read, or
  // the next screen would report them again.
  const flaws = [
    // Some ask another app before they lead on.
    ...(current === leadsTo || current === route ? [] : [`${current} is open instead`]),
    ...(current !== leadsTo || hasContent(phone) ? [] : ['there is nothing to read']),
    ...phone.errors.splice(0).map(error => `error: ${error.slice(0, 600)}`),
    ...takeAll(phone.unknown).map(what => `phones don’t have ${what}`),
    ...phone.requests
      .slice(earlier)
      .filter(({status}) => status === 501)
      .map(({url}) => `no such call in the sandbox: ${url}`),
    ...flawsOf(phone),
    ...(await webPageFlaws(phone)),
  ];
  // Else it would do so over the next screen.
  if (current === route) await phone.waitFor(() => phone.currentRoute() === leadsTo);
  return flaws;
}

/** Besides the title in the bar. What a web page shows is not drawn. */
function hasContent(phone: OpenPhone): boolean {
  const {insets, around} = phone.device;
  const isBelowBar = (box: Box) => box.y >= insets.top + HEADER_HEIGHT;
  const seen = phone.paint.filter(box => box.opacity > 0.01 && phone.isOnScreen(box) && isBelowBar(box));
  // Two letters in a row, of any script, count as something to read: "OK" does, "12:30" does not.
  return seen.some(box => /\p{L}{2}/u.test(textOf(box))) || around.pages.some(({html}) => !!html);
}

/** An iPhone's web views scroll their fields above the keyboard by themselves. */
async function webPageFlaws(phone: OpenPhone): Promise<string[]> {
  const isPage = ({node}: Box) => isWebView(node);
  if (phone.device.platform === 'ios' || !phone.find(isPage)) return [];
  await phone.type(isPage, '');
  await phone.rest();
  // The page is looked up anew, since its box may have changed with the keyboard.
  const {y, height} = await phone.waitFor(isPage);
  // A page at y 100 with a height of 600 ends at 700; with the keyboard's top at 500, 200 points
  // are hidden. Zero or less means that it ends above the keyboard.
  const hidden = Math.round(y + height - phone.keyboardTop);
  // Takes the keyboard away.
  await phone.back();
  return hidden > 0 ? [`the keyboard hides the last ${hidden} points of the web page`] : [];
}

function takeAll(counts: Map<string, number>): string[] {
  // Copied first, because clearing the map would leave nothing to name.
  const names = [...counts.keys()];
  counts.clear();
  return names;
}

async function photograph(phone: OpenPhone, {route}: Screen): Promise<void> {
  const {platform, fontScale, language} = phone.device;
  // Gives "ios large en" for a scale above 1, else "ios en".
  const folder = path.join(pictures, [platform, ...(fontScale > 1 ? ['large'] : []), language].join(' '));
  mkdirSync(folder, {recursive: true});
  writeFileSync(path.join(folder, `${route.trim()}.png`), await drawPhone(phone, {scale: 1}));
}
