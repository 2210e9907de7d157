// Draws the screens that are named as a phone shows them. `npm run phone` starts it.
import {mkdirSync, writeFileSync} from 'node:fs';
import path from 'node:path';
import {parseArgs} from 'node:util';
import {NOBODY, readLines, type Line} from '../e2e/sweep/screens';
import {startSandbox} from '../sandbox/serve/start';
import {drawPhone} from './draw/drawPhone';
import {drawSheet, type NamedPicture} from './draw/sheet';
import {flawsOf} from './flaws';
import {openPhone, type OpenPhone} from './openPhone';

const USAGE = `npm run phone -- MyWallet [more screens or areas] [--iphone] [--as mei] [--font 1.5] [--language ta]
Screens are named as in src/core/routeNames.ts, areas as the files of e2e/screens.`;

const repository = path.join(import.meta.dirname, '..');
const output = path.join(repository, 'dist/phone');

/**
 * Return type `never` lets the checks further down call this as a plain statement: nothing after a
 * failed check runs. It exits with 2, where a finished run exits with 0.
 */
function stop(reason: string): never {
  console.error(`${reason}\n\n${USAGE}`);
  process.exit(2);
}

/**
 * `parseArgs` is strict by default, so a mistyped option or a text option without its value
 * throws, and the user sees that message with the usage instead of a stack trace.
 */
function readOptions() {
  try {
    return parseArgs({
      allowPositionals: true,
      options: {
        iphone: {type: 'boolean'},
        as: {type: 'string'},
        font: {type: 'string'},
        language: {type: 'string'},
      },
    });
  } catch (error) {
    return stop((error as Error).message);
  }
}

const {positionals: names, values: wish} = readOptions();
const known = await readLines();
/**
 * Either column may match, without regard to case or to spaces around the listed name: `mywallet`
 * finds the route `MyWallet`, and an area's name finds every line of that area.
 */
const isNamed = (name: string, {area, route}: Line) =>
  [area, route].some(own => own.trim().toLowerCase() === name.toLowerCase());
/**
 * Wishes are checked before the sandbox starts, so a typing error ends the run at once. All
 * unknown names are gathered for one message.
 */
const unknown = names.filter(name => !known.some(line => isNamed(name, line)));
if (unknown.length) stop(`There is no screen or area named ${unknown.join(', ')}.`);
if (!names.length) stop('Which screen?');
const fontScale = Number(wish.font ?? 1);
// Written as a negation because `Number('big')` is NaN, which fails every comparison: `fontScale
// <= 0` would let it through.
if (!(fontScale > 0)) stop('--font is a number, such as 1.5.');
/**
 * Filtering the known lines, not the names, draws a screen once even if both its area and its
 * route are given, in the order of the list.
 */
const lines = known.filter(line => names.some(name => isNamed(name, line)));

const sandbox = await startSandbox({});
const phones = new Map<string, Promise<OpenPhone>>();

function phoneOf(person: string): Promise<OpenPhone> {
  const phone =
    phones.get(person) ??
    openPhone({
      sandbox,
      platform: wish.iphone ? 'ios' : 'android',
      person: person === NOBODY ? undefined : person,
      fontScale,
      language: wish.language,
    });
  phones.set(person, phone);
  return phone;
}

/**
 * Screens of one person share a phone, so a dialog found after `go` may belong to the previous
 * screen. Then the phone is dropped and the line opened again; the second time `isNew` is true, so
 * this repeats once at most.
 */
async function open(line: Line): Promise<OpenPhone> {
  const {route, params = {}, as = 'amara'} = line;
  const person = wish.as ?? as;
  // Has to be read before `phoneOf`, which enters the person in the map.
  const isNew = !phones.has(person);
  const phone = await phoneOf(person);
  await phone.go(route, typeof params === 'function' ? params(sandbox) : params);
  if (isNew || !phone.dialogs.length) return phone;
  // It may be the screen before that asks, whether people really want to leave it. On a new phone there is none.
  phone.end();
  phones.delete(person);
  return open(line);
}

async function look(line: Line): Promise<NamedPicture> {
  const name = line.route.trim();
  const phone = await open(line);
  const picture = await drawPhone(phone);
  const file = path.join(output, `${name}.png`);
  writeFileSync(file, picture);
  console.log(path.relative(process.cwd(), file));
  const current = phone.currentRoute();
  if (current !== (line.leadsTo ?? line.route)) console.log(`  ${current} is open instead`);
  // `splice(0)` empties the phone's errors while reading them; otherwise the next screen on the
  // same phone would report them again.
  for (const flaw of [...phone.errors.splice(0), ...flawsOf(phone)]) console.log(`  ${flaw}`);
  return {name, picture};
}

mkdirSync(output, {recursive: true});
const pictures: NamedPicture[] = [];
// One after another: two screens of the same person at once would navigate the same phone away
// from each other.
for (const line of lines) pictures.push(await look(line));
if (pictures.length > 1) {
  const file = path.join(output, 'sheet.png');
  writeFileSync(file, await drawSheet(pictures));
  console.log(`All together: ${path.relative(process.cwd(), file)}`);
}
process.exit(0);
