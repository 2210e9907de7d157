// Opens every screen of the app: as it is, in a large font with odd items in every list, in Chinese, with
// the back end failing, without a network, with empty data. Each must have something to read and a way out,
// and come to rest.
// A new screen joins by its line in e2e/screens/<area>.ts. A line's `states` name other ways in which it can look, each
// with what leads there; they are seen as it is only. To look at some areas or routes only:
//   SCREENS=profile,MyWallet npm test -- journeys
import assert from 'node:assert/strict';
import {availableParallelism} from 'node:os';
import path from 'node:path';
import {before, test} from 'node:test';
import {launch, longestWait} from './app';
import {findSecrets, readLog, secretsOf} from './log';
import {takePicture} from './pictures';
import {conditions} from './sweep/conditions';
import {examine} from './sweep/examine';
import {unpackPhone, type Phone} from './sweep/phone';
import type {Look} from './sweep/screenLine';
import {
  areas,
  nameOf,
  NOBODY,
  onlyWanted,
  portionsOf,
  readLines,
  statesOf,
  wanted,
  type Line,
  type StateLine,
} from './sweep/screens';

const pictures = path.join(import.meta.dirname, '../dist/screens');

// What needs a start of its own comes first; the others follow on the same phone.
const passes: Look[][] = [
  ['as it is', 'the back end failing', 'no network', 'empty data'],
  ['in a large font, with odd data'],
  ['in Chinese'],
];

function inTime<Value>(work: Promise<Value>): Promise<Value> {
  // One look waits for several things.
  const longestLook = 4 * longestWait();
  let limit: NodeJS.Timeout;
  const tooLate = new Promise<never>((_, reject) => {
    limit = setTimeout(() => reject(new Error('The page no longer answers')), longestLook);
  });
  return Promise.race([work, tooLate]).finally(() => clearTimeout(limit));
}

async function photograph({page}: Phone, line: StateLine, look: Look, isWanted: boolean): Promise<void> {
  const file = `${look}/${nameOf(line)}.png`;
  // What fails does so in its own time, and would never look the same.
  if (!conditions[look]) await takePicture(page, `screens/${file}`);
  else if (isWanted) await page.screenshot({path: path.join(pictures, file)});
}

const flaws: (StateLine & {look: Look; found: string[]})[] = [];
/** What the log has of the people who opened the screens. */
const logged: string[] = [];
let built: string[] = [];
let lines: Line[] = [];
let chosen: Line[] = [];

before(async () => {
  lines = await readLines();
  chosen = onlyWanted(lines);
  const browser = await launch();
  const first = await unpackPhone(browser, 'as it is', NOBODY);
  built = await first.page.evaluate(() => tavrin.builtRoutes());
  await first.close();

  chosen = chosen.filter(({route}) => built.includes(route));
  const waiting = [
    ...portionsOf(chosen.flatMap(statesOf)).map(portion => ({...portion, looks: ['as it is' as Look]})),
    ...passes.flatMap(looks => portionsOf(chosen).map(portion => ({...portion, looks}))),
  ];

  async function work(): Promise<void> {
    for (let portion = waiting.shift(); portion; portion = waiting.shift()) await lookAt(portion);
  }
  async function lookAt({looks, person, lines: theirs}: (typeof waiting)[number]): Promise<void> {
    let phone: Phone | undefined;
    for (const line of theirs) {
      let isLost = false;
      for (const look of looks.filter(name => !line.without?.[name])) {
        let found: string[] = [];
        // Now and then a busy browser loses a page. One that fails twice has failed.
        for (let attempt = 1; attempt <= 2; attempt++) {
          try {
            phone ??= await inTime(unpackPhone(browser, looks[0]!, person));
            found = await inTime(examine(phone, line, look));
            await inTime(photograph(phone, line, look, !!wanted || found.length > 0));
            isLost = false;
            break;
          } catch (error) {
            found = [String(error)];
            isLost = true;
            // A page that no longer answers would hold up the others.
            await phone?.close();
            phone = undefined;
          }
        }
        if (found.length) flaws.push({...line, look, found});
        // It would hang in the other looks as well, until the whole run is ended.
        if (isLost) break;
      }
    }
    if (phone && looks[0] === 'as it is' && person !== NOBODY)
      logged.push(...findSecrets(await readLog(phone.sandbox), secretsOf(person)));
    await phone?.close();
  }
  try {
    await Promise.all(Array.from({length: Math.max(2, availableParallelism() - 2)}, work));
  } finally {
    await browser.close();
  }
});

test('every screen that is built has its line', () => {
  const known = new Set<string>(lines.map(({route}) => route));
  assert.deepEqual(
    built.filter(route => !known.has(route)),
    [],
  );
});

test('the log holds nothing personal, whatever was opened', () => assert.deepEqual(logged, []));

for (const area of areas) {
  test(`the screens of ${area}`, t => {
    if (!chosen.some(line => line.area === area)) return t.skip('not asked for');
    const own = flaws.filter(flaw => flaw.area === area);
    const report = own.map(flaw => `${nameOf(flaw)}, ${flaw.look}: ${flaw.found.join('; ')}`);
    assert.equal(report.join('\n'), '', `See ${pictures}`);
  });
}
