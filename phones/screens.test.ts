// Opens every screen of the app on an Android phone and on an iPhone: nothing may fail there, be asked of the phone
// in vain, lack room or be out of reach. To look at some areas or routes only:
//   SCREENS=profile,MyWallet npm test -- phones
import assert from 'node:assert/strict';
import {fork, type ChildProcess} from 'node:child_process';
import {availableParallelism} from 'node:os';
import path from 'node:path';
import {before, test} from 'node:test';
import {areas, onlyWanted, portionsOf, readLines} from '../e2e/sweep/screens';
import {slowdown} from '../scripts/lib/slowdown.mjs';
import {bundleFor} from './bundle';
import type {Portion, Result, Screen} from './screensWorker';

type Look = Pick<Portion, 'platform' | 'fontScale' | 'language'> & {name: string};
const looks: Look[] = [
  {name: 'Android', platform: 'android'},
  {name: 'iPhone', platform: 'ios'},
  // The largest that the app follows.
  {name: 'Android in large letters', platform: 'android', fontScale: 1.5},
  {name: 'iPhone in large letters', platform: 'ios', fontScale: 1.5},
  // The longest words.
  {name: 'Android in Tamil', platform: 'android', language: 'ta'},
];
/** Only what hangs takes so long. In milliseconds. */
const longestLook = () => 30_000 * slowdown();

// A process needs 100 MB, but would let the phones that it has ended pile up.
const execArgv = [...process.execArgv, '--max-old-space-size=400', '--max-semi-space-size=8'];

const found: (Result & {look: string})[] = [];

/** One process opens what is left. A screen that ends it or blocks it is named, and a new process goes on. */
async function work(waiting: (Portion & {name: string})[]): Promise<void> {
  let worker: ChildProcess | undefined;
  for (let portion = waiting.shift(); portion; portion = waiting.shift()) {
    const {name: look, screens} = portion;
    worker ??= fork(path.join(import.meta.dirname, 'screensWorker.ts'), {execArgv});
    const {seen, failure} = await lookAt(worker, portion);
    found.push(...seen.map(result => ({...result, look})));
    const [lost, ...rest] = screens.slice(seen.length);
    if (!lost) continue;
    found.push({...lost, look, flaws: [failure]});
    worker.kill('SIGKILL');
    worker = undefined;
    // Where not even the first one opens, the phone itself is at fault.
    if (seen.length && rest.length) waiting.push({...portion, screens: rest});
  }
  worker?.kill();
}

interface Seen {
  seen: Result[];
  /** Why there is nothing of the others. */
  failure: string;
}

function lookAt(worker: ChildProcess, portion: Portion): Promise<Seen> {
  const seen: Result[] = [];
  return new Promise(resolve => {
    const end = (failure: string) => {
      clearTimeout(limit);
      worker.removeAllListeners();
      resolve({seen, failure});
    };
    const limit = setTimeout(() => end('the app hangs'), longestLook());
    worker.on('exit', () => end('the app ends its process'));
    worker.on('message', (message: Result | {end: string}) => {
      limit.refresh();
      if ('end' in message) end(message.end);
      else seen.push(message);
    });
    worker.send(portion);
  });
}

let chosen: Screen[] = [];

before(async () => {
  // Each process would make its own.
  await bundleFor('android');
  await bundleFor('ios');
  chosen = onlyWanted(await readLines());
  const waiting = looks.flatMap(look =>
    portionsOf(chosen).map(({person, lines}) => ({
      ...look,
      person,
      // What else a line holds can't go to another process.
      screens: lines.map(({area, route}) => ({area, route})),
    })),
  );
  await Promise.all(Array.from({length: availableParallelism()}, () => work(waiting)));
});

for (const area of areas) {
  test(`the screens of ${area} on phones`, t => {
    if (!chosen.some(screen => screen.area === area)) return t.skip('not asked for');
    const flawed = found.filter(result => result.area === area && result.flaws.length);
    const report = flawed.map(({look, route, flaws}) => `${route}, ${look}: ${flaws.join('; ')}`);
    assert.equal(report.join('\n'), '', 'See dist/screens');
  });
}
