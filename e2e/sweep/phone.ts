// One phone of the sweep: a sandbox and a page of its own, in which one screen after the other is opened.
import type {Browser, Page, Request} from 'playwright-core';
import type {DeveloperConsole} from '../../src/app/navigation/developerConsole';
import {startSandbox, type Sandbox} from '../../sandbox/serve/start';
import {APP, longestWait, openAs, PHONE, until} from '../app';
import {holdStill} from '../pictures';
import {addOddItems} from './conditions';
import type {Look} from './screenLine';
import {keepHomeQuiet, NOBODY} from './screens';

declare global {
  /** In the page, see `src/app/root.web.tsx`. */
  var tavrin: DeveloperConsole;
}

/** The largest that the app follows. It reads the size as soon as it starts; pages within it have their own. */
const LARGE_FONT = `if (self === top) new MutationObserver((_, observer) => {
  if (!document.documentElement) return;
  observer.disconnect();
  document.documentElement.style.fontSize = '24px';
}).observe(document, {childList: true})`;

export interface Phone {
  page: Page;
  sandbox: Sandbox;
  /** Errors and crashes since the last time that somebody asked. */
  takeFaults(): string[];
  /** Until the next answers are asked for. */
  untilAllIsAnswered(): Promise<void>;
  close(): Promise<void>;
}

export async function unpackPhone(browser: Browser, look: Look, person: string): Promise<Phone> {
  const sandbox = await startSandbox({appDir: APP});
  const locale = look === 'in Chinese' ? 'zh-SG' : 'en-SG';
  const context = await browser.newContext({
    viewport: PHONE,
    reducedMotion: 'reduce',
    locale,
    timezoneId: 'Asia/Singapore',
  });
  await holdStill(sandbox.world, context);
  keepHomeQuiet(sandbox.world);
  const page = await context.newPage();
  page.setDefaultTimeout(longestWait());
  // The compiler's own helper, which functions that run in the page ask for.
  await page.addInitScript('globalThis.__name = value => value');
  if (look === 'in a large font, with odd data') {
    await page.addInitScript(LARGE_FONT);
    await addOddItems(page);
  }

  const faults: string[] = [];
  const waiting = new Set<Request>();
  page.on('pageerror', error => faults.push(`error: ${error.message}`));
  page.on('request', request => {
    if (!request.url().includes('/device/')) return void waiting.add(request);
    const report = request.postData() ?? '';
    if (report.startsWith('{"kind":"crash"')) faults.push(`crash: ${report.slice(0, 300)}`);
  });
  page.on('requestfailed', request => void waiting.delete(request));
  // Not when it has finished: an answer whose body nobody reads never does.
  page.on('response', answer => {
    waiting.delete(answer.request());
    if (answer.status() === 501)
      faults.push(`no such call in the sandbox: ${new URL(answer.url()).pathname}`);
  });

  if (person === NOBODY) await page.goto(sandbox.appUrl);
  else await openAs(page, sandbox, person);
  // Some people are sent on to the terms or to the identity login.
  await until(() =>
    page.evaluate(() => ![undefined, null, 'Launch'].includes(globalThis.tavrin?.currentRoute())),
  );

  return {
    page,
    sandbox,
    takeFaults: () => faults.splice(0),
    untilAllIsAnswered: async () => void (await until(() => waiting.size === 0)),
    async close() {
      sandbox.close();
      await context.close();
    },
  };
}
