/*
 * Walks the ways into an account in a real browser: login by code, sign-up, verification of an old
 * account, new terms, a changed mobile number and a locked account. Each test gets its own sandbox
 * and page from `visit` and acts on the page as a user would. Several then read `sandbox.world`,
 * to see that the back end has changed and not just the screen. The tests that go through the
 * identity login share `passSingpass`, which returns only when that login's window has closed.
 */
import assert from 'node:assert/strict';
import {test} from 'node:test';
import type {Page} from 'playwright-core';
import {enterCode, fillInLogin, logIn, openAs, personNamed, visit} from './app';

const homeTab = (page: Page) => page.getByRole('tab', {name: 'Home'});

/** Goes through the identity login's own window and gives the app what it returns. */
async function passSingpass(page: Page, name: string, outcome = 'Agree and share my data') {
  // Starts listening before the click and is awaited after it; begun later, it could miss a window
  // that opens at once.
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', {name: 'Retrieve Myinfo with Singpass'}).click();
  const login = await opened;
  await login.getByText(name).click();
  assert.equal(await login.evaluate(() => window.opener), null, 'another site could reach the app');
  // The next login would open in the same window, were it still there.
  const closed = login.waitForEvent('close');
  await login.getByRole('button', {name: outcome}).click();
  await closed;
}

test('a wrong code is refused with the tries left, the right one leads home', () =>
  visit(async ({page}) => {
    const amara = personNamed('amara');
    // The wrong code overrides the right one in a copy, so `amara.code` is still there for the
    // second try.
    await logIn(page, {...amara, code: '0000'});
    await page.getByText('Incorrect code. 4 tries left.').waitFor();
    // The boxes have the focus again.
    await page.keyboard.type(amara.code);
    await homeTab(page).waitFor();
  }));

test('whoever logs in after a login has ended finds nothing of the last person', () =>
  visit(async ({page, sandbox}) => {
    await logIn(page, personNamed('amara'));
    await page.getByText('1,250').waitFor();
    // The login has ended on the phone first: else home, asking meanwhile, would open another page.
    await page.evaluate(() => sessionStorage.removeItem('login'));
    // This is the server's half of the ended login; the page's half has been removed from its
    // storage above.
    sandbox.world.sessions.clear();
    const login = page.getByTestId('login-nric');
    // Home may find out by itself.
    await page.getByRole('tab', {name: 'Profile'}).or(login).first().click();

    await login.waitFor();
    // With the dashboard failing, no new figures can cover up old ones: a balance left over from
    // amara would stay in sight.
    sandbox.world.faults.push({kind: 'server error', path: '/dashboard'});
    await fillInLogin(page, personNamed('noel'));
    await homeTab(page).waitFor();
    await page.getByText('Something went wrong').first().waitFor();
    // `count` doesn't wait, so it means something only after the error message has been awaited.
    assert.equal(await page.getByText('1,250').count(), 0);
  }));

test('a new user signs up with Singpass, agrees to the terms and arrives home', () =>
  visit(async ({page, sandbox}) => {
    const sana = personNamed('sana');
    await page.getByRole('button', {name: 'Sign up with Singpass'}).click();
    await passSingpass(page, sana.userName);
    await page.getByText(`Hi ${sana.userName}`).waitFor();
    await page.getByRole('button', {name: 'Next'}).click();
    await page.getByText('Ask your doctor').scrollIntoViewIfNeeded();
    await page.getByRole('checkbox').click();
    await page.getByRole('button', {name: 'Next'}).click();
    await enterCode(page, sana.code);
    await homeTab(page).waitFor();
    assert.equal(sandbox.world.people.get('sana')?.hasAccount, true);
  }));

test('an old account is verified: refused first, then with a one-time code', () =>
  visit(async ({page, sandbox}) => {
    const olga = personNamed('olga');
    await logIn(page, olga);
    await page.getByText('Verify your profile with Myinfo').waitFor();
    // After a refusal the same button has to work again, as the next call goes the whole way once
    // more in a new window.
    await passSingpass(page, olga.userName, 'Refuse');
    await passSingpass(page, olga.userName);
    await page.getByRole('button', {name: 'Next'}).click();
    await page.getByText('Ask your doctor').scrollIntoViewIfNeeded();
    await page.getByRole('checkbox').click();
    await page.getByRole('button', {name: 'Next'}).click();
    await enterCode(page, olga.code);
    await homeTab(page).waitFor();
    assert.equal(sandbox.world.people.get('olga')?.isSingpassVerified, true);
  }));

test('new terms can be agreed to once their end has been seen', () =>
  visit(
    async ({page, sandbox}) => {
      await openAs(page, sandbox, 'tessa');
      await page.getByText('What is new in our terms').click();
      // Needs the low window set below: with a height of 500 the end of the terms is out of sight
      // at first.
      assert.ok(await page.getByRole('checkbox').isDisabled());
      await page.getByText('Ask your doctor').scrollIntoViewIfNeeded();
      await page.getByRole('checkbox').click();
      await page.getByRole('button', {name: 'Next'}).click();
      await homeTab(page).waitFor();
      assert.equal(sandbox.world.people.get('tessa')?.terms.consentRequired, false);
    },
    {viewport: {width: 390, height: 500}},
  ));

test('a user whose mobile number changed gets in with the number that Singpass knows', () =>
  visit(async ({page, sandbox}) => {
    // Taken from the sandbox's world, so that the last assertion reads the number that the world
    // then holds.
    const noel = sandbox.world.people.get('noel')!;
    await page.getByRole('button', {name: 'Log in'}).click();
    await page.getByText('Need help?').click();
    await page.getByRole('button', {name: 'I have changed my mobile number'}).click();
    await passSingpass(page, noel.userName);
    await page.getByRole('button', {name: 'Okay'}).click();
    await page.getByTestId('personal-mobile').press('9');
    await page.getByTestId('personal-mobile').fill('98765432');
    await page.getByRole('button', {name: 'Next'}).click();
    // The last four digits of 98765432 show that the code goes to the new number.
    await page.getByText('****5432').waitFor();
    await enterCode(page, sandbox.world.textMessages[0]!.text.slice(-4));
    await homeTab(page).waitFor();
    assert.equal(noel.mobileNumber, '98765432');
  }));

test('a locked account says so', () =>
  visit(async ({page}) => {
    const loke = personNamed('lock');
    await page.getByRole('button', {name: 'Log in'}).click();
    await page.getByTestId('login-nric').fill(loke.nric);
    await page.getByTestId('login-mobile').fill(loke.mobileNumber);
    await page.getByRole('button', {name: 'Log in'}).click();
    await page.getByText('Account locked').waitFor();
  }));
