// A journey's own world: a sandbox with the exported app, and a page of a phone's size in a real browser.
import {after, before} from 'node:test';
import path from 'node:path';
import {chromium, type Browser, type BrowserContextOptions, type Page} from 'playwright-core';
import {people, type Person} from '../sandbox/people';
import type {ScenarioName} from '../sandbox/scenarios';
import {startSandbox, type Sandbox} from '../sandbox/start';

const PHONE = {width: 390, height: 844};
const APP = path.join(import.meta.dirname, '../dist/web');

let browser: Browser;
before(async () => {
  browser = await chromium.launch({executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium'});
});
after(() => browser.close());

export interface Visit {
  page: Page;
  sandbox: Sandbox;
  /** What the page complained about; a journey may end with none. */
  faults: string[];
}

interface VisitOptions extends BrowserContextOptions {
  scenario?: ScenarioName;
}

/** Opens the app as on a new phone, and ends everything when the journey has ended. */
export async function visit(
  journey: (visit: Visit) => Promise<void>,
  {scenario, ...context}: VisitOptions = {},
): Promise<void> {
  const sandbox = await startSandbox({appDir: APP, scenario});
  const session = await browser.newContext({viewport: PHONE, locale: 'en-SG', ...context});
  const page = await session.newPage();
  page.setDefaultTimeout(10_000);
  const faults: string[] = [];
  page.on('pageerror', error => faults.push(error.message));
  try {
    await page.goto(sandbox.appUrl);
    await journey({page, sandbox, faults});
    if (faults.length) throw new Error(`The page reported errors:\n${faults.join('\n')}`);
  } finally {
    await session.close();
    sandbox.close();
  }
}

export const personNamed = (id: string): Person => people.find(person => person.id === id)!;

export const enterCode = async (page: Page, code: string) => {
  await page.getByTestId('otp-input-test-id').waitFor({state: 'attached'});
  await page.getByTestId('OTPInputBox_0').click();
  await page.keyboard.type(code);
};

export async function logIn(page: Page, {nric, mobileNumber, code}: Person): Promise<void> {
  await page.getByRole('button', {name: 'Log in'}).click();
  await page.getByTestId('login-nric').fill(nric);
  await page.getByTestId('login-mobile').fill(mobileNumber);
  await page.getByRole('button', {name: 'Log in'}).click();
  await enterCode(page, code);
}
