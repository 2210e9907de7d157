// Whether the app answers a press at once and scrolls without halting, in frames, with a slowed processor.
//   node --import tsx e2e/smooth.bench.ts      prints one line of JSON, measure -> value
// Measures the build that `npm run bench` makes, or the one in TAVRIN_WEB.
import path from 'node:path';
import {chromium} from 'playwright-core';
import {sessionsOf} from '../sandbox/areas/events/timetable';
import {leaveMessage} from '../sandbox/areas/messages';
import {startSandbox} from '../sandbox/serve/start';
import {dayOf, daysAfter, midnight} from '../sandbox/state/calendar';
import {earn} from '../sandbox/state/purse';

const SLOWED_TIMES = 4;
const TIMES = 3;
const ROWS = 1000;
const PERSON = 'amara';
/** As long as a finger stays. */
const PRESS_MS = 120;
/** Lists go on drawing rows ahead of what is seen. */
const REST_MS = 3000;
/** In pixels a frame: a second of quick swiping, when none is lost. */
const SCROLL = {frames: 60, step: 66};

const presses = [
  {at: 'HomeScreen', name: 'Explore'},
  {at: 'HomeScreen', name: 'Rewards'},
  {at: 'Profile', name: 'Messages'},
];
const lists = [
  {name: 'messages', route: 'Messages', row: 'Zestcoins for breakfast'},
  {name: 'transactions', route: 'ZCTransactionHistory', row: 'Steps of the day'},
  {name: 'merchants', route: 'CatalogueItemMerchants', row: 'Heron Market'},
  {name: 'event sessions', route: 'ExploreEvents', row: 'Zumba after Work'},
];

const appDir = process.env.TAVRIN_WEB ?? path.join(import.meta.dirname, '../dist/bench/web');
const sandbox = await startSandbox({appDir});
const browser = await chromium.launch({executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium'});
const page = await browser.newPage({viewport: {width: 390, height: 844}});
// tsx marks functions with it, those too that go to the page.
await page.addInitScript('globalThis.__name = action => action');
const devTools = await page.context().newCDPSession(page);

async function open(route: string, text: string): Promise<void> {
  await devTools.send('Emulation.setCPUThrottlingRate', {rate: 1});
  await page.goto(`${sandbox.appUrl}/sandbox/log-in?person=${PERSON}&open=${route}`);
  await page.getByText(text).filter({visible: true}).first().waitFor();
  await page.waitForTimeout(REST_MS);
  await devTools.send('Emulation.setCPUThrottlingRate', {rate: SLOWED_TIMES});
}

/** In milliseconds. */
type Answer = [looksPressed: number, hasNews: number];

/** Until what is pressed looks pressed, and from the finger's leaving until there is anything new on the page. */
function watchPress() {
  const timeUntil = (event: string, isAnswer: (change: MutationRecord, pressed: Element) => boolean) =>
    new Promise<number>(resolve => {
      const begin = ({target, timeStamp}: Event) => {
        const pressed = (target as Element).closest('[tabindex]') ?? (target as Element);
        new MutationObserver((changes, observer) => {
          if (!changes.some(change => isAnswer(change, pressed))) return;
          observer.disconnect();
          requestAnimationFrame(time => resolve(time - timeStamp));
        }).observe(document, {subtree: true, childList: true, attributes: true, characterData: true});
      };
      addEventListener(event, begin, {capture: true, once: true});
    });
  const press = Promise.all([
    timeUntil('pointerdown', ({target}, pressed) => pressed.contains(target)),
    timeUntil(
      'pointerup',
      ({target, addedNodes}, pressed) => addedNodes.length > 0 && !pressed.contains(target),
    ),
  ]);
  Object.assign(window, {press});
}

async function press({at, name}: (typeof presses)[number]): Promise<Answer> {
  await open(at, name);
  await page.evaluate(watchPress);
  await page.getByText(name, {exact: true}).last().click({delay: PRESS_MS});
  return page.evaluate(() => (window as unknown as {press: Promise<Answer>}).press);
}

/** Scrolls as a quick finger does, the same way in each frame, and gives when the frames came. */
function scrollOn({frames, step}: typeof SCROLL): Promise<number[]> {
  const list = Array.from(document.querySelectorAll('*'))
    .filter(element => getComputedStyle(element).overflowY === 'auto' && element.checkVisibility())
    .sort((a, b) => b.scrollHeight - a.scrollHeight)[0]!;
  if (list.scrollHeight <= list.clientHeight) throw new Error('Nothing here can be scrolled.');
  return new Promise(resolve => {
    const times: number[] = [];
    const next = (time: number) => {
      times.push(time);
      if (times.length > frames) return resolve(times);
      list.scrollTop += step;
      requestAnimationFrame(next);
    };
    requestAnimationFrame(next);
  });
}

interface Halts {
  /** Beside the frames that were drawn. */
  lost: number;
  longestMs: number;
}

async function scroll(): Promise<Halts> {
  const times = await page.evaluate(scrollOn, SCROLL);
  const gaps = times.slice(1).map((time, i) => time - times[i]!);
  const lost = gaps.reduce((sum, gap) => sum + Math.max(0, framesIn(gap) - 1), 0);
  return {lost, longestMs: Math.max(...gaps)};
}

const framesIn = (ms: number) => Math.max(1, Math.round((ms * 60) / 1000));
const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]!;

async function lengthenLists(): Promise<void> {
  const {world} = sandbox;
  const person = world.people.get(PERSON)!;
  for (let i = 0; i < ROWS; i++) {
    leaveMessage({world, person}, 'Zestcoins for breakfast');
    earn({world, person}, `Steps of the day ${i}`, 1);
  }
  const sessions = sessionsOf(world);
  const day = dayOf(world.now());
  const today = sessions.findLast(({start}) => dayOf(start) === day)!;
  // What has begun isn't listed.
  const start = midnight(daysAfter(day, 1)) - 60_000;
  for (let i = 0; i < ROWS; i++)
    sessions.push({...today, event: {...today.event}, id: `${today.id}-${i}`, start});
  await page.route('**/catalogue/fetch-merchants*', async route => {
    if (route.request().method() !== 'GET') return route.continue();
    const response = await route.fetch();
    const merchants = (await response.json()) as object[];
    const json = Array.from({length: ROWS}, (_, i) => merchants[i % merchants.length]);
    return route.fulfill({response, json});
  });
}

const measures: Record<string, string> = {};
const slowed = `processor slowed ${SLOWED_TIMES} times`;

async function measureScrolling(name: string): Promise<void> {
  const runs: Halts[] = [];
  for (let time = 0; time < TIMES; time++) runs.push(await scroll());
  const lost = median(runs.map(run => run.lost));
  const longest = Math.round(median(runs.map(run => run.longestMs)));
  measures[`${ROWS} ${name}: frames lost, longest halt (${slowed})`] =
    `${lost} of ${SCROLL.frames + lost}, ${longest} ms`;
}

await lengthenLists();
for (const one of presses) {
  const answers: Answer[] = [];
  for (let time = 0; time < TIMES; time++) answers.push(await press(one));
  const [looksPressed, hasNews] = [0, 1].map(i => framesIn(median(answers.map(answer => answer[i]!))));
  measures[`press on ${one.name}: frames until it looks pressed (${slowed})`] = String(looksPressed);
  measures[`press on ${one.name}: frames from letting go to something new`] = String(hasNews);
}
for (const {name, route, row} of lists) {
  await open(route, row);
  await measureScrolling(name);
}
// What the browser itself loses.
const rows = Array.from({length: ROWS}, (_, i) => `<p>Row ${i}</p>`).join('');
await page.setContent(`<div style="height: 100vh; overflow-y: auto">${rows}</div>`);
await measureScrolling('rows of plain text');

console.log(JSON.stringify(measures));
await browser.close();
sandbox.close();
process.exit(0);
