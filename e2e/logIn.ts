// Getting in as one of the sandbox's people.
import type {Page} from 'playwright-core';
import {people, type Person} from '../sandbox/state/people';

export const personNamed = (id: string): Person => people.find(person => person.id === id)!;

/** Every code page has its cursor in the first box. */
export const enterCode = async (page: Page, code: string) => {
  await page.locator('[data-testid=otp-input-test-id]:focus').waitFor({state: 'attached'});
  await page.keyboard.type(code);
};

/** From the welcome page. */
export async function logIn(page: Page, person: Person): Promise<void> {
  await page.getByRole('button', {name: 'Log in'}).click();
  await fillInLogin(page, person);
}

export async function fillInLogin(page: Page, {nric, mobileNumber, code}: Person): Promise<void> {
  await page.getByTestId('login-nric').fill(nric);
  await page.getByTestId('login-mobile').fill(mobileNumber);
  await page.getByRole('button', {name: 'Log in'}).click();
  await enterCode(page, code);
}
