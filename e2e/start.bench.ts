// How soon an exported app can be used after a first start, beside another one.
//   node --import tsx e2e/start.bench.ts <folder> <folder>
// prints one line of JSON: the median of each until its first button stands, in ms.
import {chromium} from 'playwright-core';
import {startSandbox} from '../sandbox/serve/start';

const LOADS = 11;
const SLOWED_TIMES = 6;

const browser = await chromium.launch({executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium'});

const contenders = await Promise.all(
  process.argv.slice(2).map(async appDir => {
    const sandbox = await startSandbox({appDir});
    // No simulated devices: outside of development there are none.
    sandbox.world.buildConfig.SIMULATOR_URL = '';
    return {sandbox, times: [] as number[]};
  }),
);

async function timeToUsable(address: string): Promise<number> {
  const visit = await browser.newContext({viewport: {width: 390, height: 844}});
  const page = await visit.newPage();
  const processor = await visit.newCDPSession(page);
  await processor.send('Emulation.setCPUThrottlingRate', {rate: SLOWED_TIMES});
  const began = performance.now();
  await page.goto(address, {waitUntil: 'commit'});
  // At each frame: by itself, Playwright soon asks twice a second only.
  await page.waitForFunction(() => document.querySelector('[role=button]'), undefined, {polling: 'raf'});
  const time = performance.now() - began;
  await visit.close();
  return time;
}

// By turns, so that a busy moment of the machine hits both.
for (let load = 0; load < LOADS; load++) {
  for (const {sandbox, times} of contenders) {
    times.push(await timeToUsable(sandbox.appUrl));
  }
}

const median = (times: number[]) => times.sort((a, b) => a - b)[Math.floor(LOADS / 2)]!;
console.log(JSON.stringify(contenders.map(({times}) => Math.round(median(times)))));
await browser.close();
for (const {sandbox} of contenders) sandbox.close();
