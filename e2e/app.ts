// A journey's own world: a sandbox with the exported app, and a page of a phone's size in a real browser.
import {after} from 'node:test';
import path from 'node:path';
import {chromium, type Browser, type BrowserContextOptions, type Page} from 'playwright-core';
import type {ScenarioName} from '../sandbox/state/scenarios';
import {startSandbox, type Sandbox} from '../sandbox/serve/start';
import {slowdown} from '../scripts/lib/slowdown.mjs';
import {ahead, moveClock} from '../src/testing/firstMoment';

export {enterCode, fillInLogin, logIn, personNamed} from './logIn';

export const PHONE = {width: 390, height: 844};
/** The exported app: `npm test` has it in a folder of its own. */
export const APP = process.env.TAVRIN_WEB ?? path.join(import.meta.dirname, '../dist/web');

/** Only what hangs takes so long. In milliseconds. */
export const longestWait = () => 20_000 * slowdown();

export const launch = (args: string[] = []): Promise<Browser> =>
  chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    args,
    timeout: 3 * longestWait(),
    // It would keep this process alive when a run is broken off. The browser ends with it by itself.
    handleSIGTERM: false,
  });

let browser: Promise<Browser> | undefined;
after(async () => (await browser)?.close());

export interface Visit {
  page: Page;
  sandbox: Sandbox;
  /** What the page complained about; a journey may end with none. */
  faults: string[];
}

interface VisitOptions extends BrowserContextOptions {
  scenario?: ScenarioName;
  /** For a browser of its own. */
  args?: string[];
}

/** Opens the app as on a new phone, and ends everything when the journey has ended. */
export async function visit(
  journey: (visit: Visit) => Promise<void>,
  {scenario, args, ...context}: VisitOptions = {},
): Promise<void> {
  const sandbox = await startSandbox({appDir: APP, scenario});
  const ownBrowser = args && (await launch(args));
  browser ??= launch();
  const session = await (ownBrowser ?? (await browser)).newContext({
    viewport: PHONE,
    locale: 'en-SG',
    timezoneId: 'Asia/Singapore',
    ...context,
  });
  await session.addInitScript(`(${moveClock})(globalThis, ${ahead})`);
  const page = await session.newPage();
  page.setDefaultTimeout(longestWait());
  const faults: string[] = [];
  page.on('pageerror', error => faults.push(error.message));
  try {
    await page.goto(sandbox.appUrl);
    await journey({page, sandbox, faults});
    if (faults.length) throw new Error(`The page reported errors:\n${faults.join('\n')}`);
  } finally {
    await session.close();
    await ownBrowser?.close();
    sandbox.close();
  }
}

/** Does what a button of the device panel does, and gives what the panel then shows. */
export async function panel(sandbox: Sandbox, action?: object): Promise<PanelState> {
  const [path, request] = action
    ? ['panel/action', {method: 'POST', body: JSON.stringify(action)}]
    : ['panel/state', {}];
  return (await fetch(sandbox.panelUrl + path, request)).json() as Promise<PanelState>;
}

export interface PanelState {
  /** What the app told outside services, the newest first. */
  reports: {kind: string; [detail: string]: unknown}[];
}

/** Asks until the answer is there. */
export async function until<Answer>(
  ask: () => Promise<Answer | undefined | false> | Answer | undefined | false,
) {
  for (const end = Date.now() + longestWait(); Date.now() < end;) {
    const answer = await ask();
    if (answer) return answer;
    await new Promise(resolve => setTimeout(resolve, 50));
  }
  throw new Error(`Waited in vain: ${ask}`);
}

/** The app as somebody finds it who logged in earlier. */
export const openAs = (page: Page, sandbox: Sandbox, id: string) =>
  page.goto(`${sandbox.appUrl}/sandbox/log-in?person=${id}`);
