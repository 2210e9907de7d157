// Draws the screens that are named as a phone shows them. `npm run phone` starts it.
import {mkdirSync, readdirSync, writeFileSync} from 'node:fs';
import path from 'node:path';
import {parseArgs} from 'node:util';
import type {ScreenLine, ScreenLines} from '../e2e/sweep/screenLine';
import {startSandbox} from '../sandbox/serve/start';
import {drawPhone} from './draw/drawPhone';
import {drawSheet, type NamedPicture} from './draw/sheet';
import {flawsOf} from './flaws';
import {openPhone, type OpenPhone} from './openPhone';

const USAGE = `npm run phone -- MyWallet [more screens or areas] [--iphone] [--as mei] [--font 1.5] [--language ta]
Screens are named as in src/core/routeNames.ts, areas as the files of e2e/screens.`;

const repository = path.join(import.meta.dirname, '..');
const output = path.join(repository, 'dist/phone');

interface Line extends ScreenLine {
  area: string;
  route: string;
}

async function readLines(): Promise<Line[]> {
  const areas = readdirSync(path.join(repository, 'e2e/screens')).map(file => path.parse(file).name);
  const lines = areas.map(async area => {
    const {screens} = (await import(`../e2e/screens/${area}.ts`)) as {screens: ScreenLines};
    return Object.entries(screens).map(([route, line]) => ({...line, area, route: route.trim()}));
  });
  return (await Promise.all(lines)).flat();
}

function stop(reason: string): never {
  console.error(`${reason}\n\n${USAGE}`);
  process.exit(2);
}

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
const isNamed = (name: string, {area, route}: Line) =>
  [area, route].some(own => own.toLowerCase() === name.toLowerCase());
const unknown = names.filter(name => !known.some(line => isNamed(name, line)));
if (unknown.length) stop(`There is no screen or area named ${unknown.join(', ')}.`);
if (!names.length) stop('Which screen?');
const lines = known.filter(line => names.some(name => isNamed(name, line)));

const sandbox = await startSandbox({appDir: path.join(repository, 'dist/web')});
const phones = new Map<string, Promise<OpenPhone>>();

function phoneOf(person: string): Promise<OpenPhone> {
  const phone =
    phones.get(person) ??
    openPhone({
      sandbox,
      platform: wish.iphone ? 'ios' : 'android',
      person: person === 'nobody' ? undefined : person,
      fontScale: Number(wish.font ?? 1),
      language: wish.language,
    });
  phones.set(person, phone);
  return phone;
}

async function look({route, params = {}, as = 'amara'}: Line): Promise<NamedPicture> {
  const phone = await phoneOf(wish.as ?? as);
  const before = phone.errors.length;
  await phone.go(route, typeof params === 'function' ? params(sandbox) : params);
  const picture = await drawPhone(phone);
  const file = path.join(output, `${route}.png`);
  writeFileSync(file, picture);
  console.log(path.relative(process.cwd(), file));
  for (const flaw of [...phone.errors.slice(before), ...flawsOf(phone)]) console.log(`  ${flaw}`);
  return {name: route, picture};
}

mkdirSync(output, {recursive: true});
const pictures: NamedPicture[] = [];
for (const line of lines) pictures.push(await look(line));
if (pictures.length > 1) {
  const file = path.join(output, 'sheet.png');
  writeFileSync(file, await drawSheet(pictures));
  console.log(`All together: ${path.relative(process.cwd(), file)}`);
}
process.exit(0);
