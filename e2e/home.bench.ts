// How soon home stands after a cold start with yesterday's page in store, and what it asks until it rests.
//   node --import tsx e2e/home.bench.ts      prints one line of JSON, measure -> value
// Measures the build that `npm run bench` makes; that command runs this file too.
import path from 'node:path';
import {chromium} from 'playwright-core';
import {startSandbox} from '../sandbox/serve/start';
import {logIn, personNamed} from './logIn';

const STARTS = 7;
const SLOWED_TIMES = 6;
const REST_MS = 1000;

const sandbox = await startSandbox({appDir: path.join(import.meta.dirname, '../dist/bench/web')});
const browser = await chromium.launch({executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium'});
const page = await browser.newPage({viewport: {width: 390, height: 844}});
const announcement = page.getByText('Sleep Better Week').first();

await page.goto(sandbox.appUrl);
await logIn(page, personNamed('amara'));
await announcement.waitFor();

const processor = await page.context().newCDPSession(page);
await processor.send('Emulation.setCPUThrottlingRate', {rate: SLOWED_TIMES});
let requests: string[] = [];
page.on('request', request => {
  if (request.resourceType() === 'xhr') requests.push(`${request.method()} ${request.url()}`);
});

/** The dashboard takes seconds to answer, so what stands before that is yesterday's page. */
async function startCold() {
  requests = [];
  sandbox.world.faults.push({kind: 'slow', path: '/dashboard'});
  const dashboard = page.waitForResponse(response => response.url().includes('/dashboard?'));
  const began = performance.now();
  await page.reload({waitUntil: 'commit'});
  await announcement.waitFor();
  const shownAfter = performance.now() - began;
  await dashboard;
  await page.waitForTimeout(REST_MS);
  sandbox.world.faults.length = 0;
  return shownAfter;
}

const times: number[] = [];
for (let count = 0; count < STARTS; count++) times.push(await startCold());
times.sort((a, b) => a - b);

console.log(
  JSON.stringify({
    'home from a cold start with a stored copy, ms (median, processor slowed six times)': Math.round(
      times[Math.floor(STARTS / 2)]!,
    ),
    'requests until home rests': requests.length,
    'requests sent more than once': requests.length - new Set(requests).size,
  }),
);
await browser.close();
sandbox.close();
