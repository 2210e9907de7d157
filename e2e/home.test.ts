/*
 * Tests home in a real browser: what it shows while the dashboard is slow or the network is gone,
 * how its announcements turn, what can be pressed around its header, where it stands when its
 * window is taken up again, and what a double tap sets off. The tests steer the back end through
 * `sandbox.world`, with faults, balances and a date moved ahead, and the browser through routes,
 * the network switch and the page's clock. Old and new content are told apart by values changed
 * between two loads.
 */
import assert from 'node:assert/strict';
import {test} from 'node:test';
import type {Locator, Page} from 'playwright-core';
import {goalsOf} from '../sandbox/state/goals';
import {logIn, openAs, personNamed, PHONE, until, visit} from './app';

test('yesterday’s page stands at once, and today’s replaces it quietly', () =>
  visit(async ({page, sandbox}) => {
    const amara = personNamed('amara');
    await logIn(page, amara);
    await page.getByText('1,250').waitFor();
    await page.getByText('Sleep Better Week').first().waitFor();

    // Changed only after the first page has been shown: from here on, 1,250 can come only from the
    // stored copy and 1,300 only from a new answer.
    sandbox.world.people.get(amara.id)!.zestCoins = 1300;
    sandbox.world.faults.push({kind: 'slow', path: '/dashboard'});
    const asked: string[] = [];
    page.on('request', request => {
      if (request.resourceType() === 'xhr') asked.push(`${request.method()} ${request.url()}`);
    });
    // Until then the page before goes on asking.
    page.once('framenavigated', () => (asked.length = 0));
    await page.reload();
    await page.getByText('1,250').waitFor();
    await page.getByRole('button', {name: 'Health tips'}).waitFor();
    // Doesn't wait, and so looks while the slow dashboard is still pending: the stored page must
    // stand without a loading sign.
    assert.equal(await page.getByLabel('Loading').count(), 0);
    await page.getByText('1,300').waitFor();
    // Home itself loads once more when the sheets that greet its user are through.
    const once = asked.filter(request => !request.includes('/dashboard?'));
    // The set drops repeats, so the two lists are equal only if no request occurs twice; on
    // failure the difference names the one that does.
    assert.deepEqual(once, [...new Set(once)], 'Each request is sent once');

    await page.getByRole('button', {name: 'Health tips'}).click();
    await page.frameLocator('iframe').getByRole('heading', {name: 'Health tips'}).waitFor();
    await page.getByTestId('page-back-button').click();
    await page.getByRole('button', {name: 'Notification Message'}).waitFor();
  }));

test('without a network the page says so, keeps the balance, and loads once the network is back', () =>
  visit(async ({page}) => {
    await logIn(page, personNamed('mei'));
    await page.getByText('48,200').waitFor();
    // She has earned as much as anybody may.
    await page.getByTestId('cancelModalButton').click();
    await page.getByRole('tab', {name: 'Explore'}).click();
    await page.getByText('Programmes', {exact: true}).first().waitFor();
    await page.context().setOffline(true);
    await page.getByRole('tab', {name: 'Home'}).click();
    await page.getByText('Check your connection').waitFor();
    assert.equal(await page.getByText('48,200').isVisible(), true);
    await page.context().setOffline(false);
    await page.getByText('Please try again').click();
    await page.getByText('Sleep Better Week').first().waitFor();
  }));

test('announcements start at the first one, and go on when the one on the screen is withdrawn', () =>
  visit(async ({page, sandbox}) => {
    // The route reads this for each answer, so a lower number withdraws announcements at the next
    // load of the dashboard.
    let count = 3;
    await page.route('**/dashboard?*', async route => {
      const response = await route.fetch();
      const body = await response.json();
      const {announcements} = body.data ?? body;
      const [first] = announcements.data;
      // Copies of the first announcement that differ only in their ids, "0", "1" and so on.
      announcements.data = Array.from({length: count}, (_, i) => ({...first, announcementId: `${i}`}));
      await route.fulfill({response, json: body});
    });
    // Home is drawn under another screen, where a browser scrolls nothing.
    await page.goto(`${sandbox.appUrl}/sandbox/log-in?person=amara&open=AboutScreen`);
    await page.getByText('Version 1.0.0').waitFor();
    await page.getByRole('button', {name: 'back'}).last().click();
    const announcements = page.getByTestId('announcements');
    const showsPage = (number: number) =>
      until(() => announcements.evaluate((list, at) => list.scrollLeft === at * list.clientWidth, number));
    await showsPage(1);

    await announcements.evaluate(list => (list.scrollLeft = 3 * list.clientWidth));
    await showsPage(3);
    count = 2;
    await page.getByRole('tab', {name: 'Explore'}).click();
    await page.getByText('Programmes', {exact: true}).first().waitFor();
    await page.getByRole('tab', {name: 'Home'}).click();
    // With two announcements left, the third page is gone, and the list has to settle on the last
    // one that remains.
    await showsPage(2);
    // It turns by itself, over its end to the first page.
    await showsPage(1);
  }));

test('what lies below home’s folded header, and at the top of a list, can be pressed', () =>
  visit(
    async ({page}) => {
      await logIn(page, personNamed('amara'));
      await page.getByText('1,250').waitFor();
      await page.getByText('Sleep Better Week').first().waitFor();
      // Gives the text of the button that a press at this point would reach, or an empty text if
      // there is none.
      const controlAt = (x: number, y: number) =>
        page.evaluate(
          at => document.elementFromPoint(at.x, at.y)?.closest('[role=button]')?.textContent ?? '',
          {x, y},
        );
      assert.match(await controlAt(100, 110), /My Zestcoins/);
      assert.equal(await controlAt(195, 130), '');
      // The wheel acts on what lies under the mouse, so the mouse is first moved over the page.
      await page.mouse.move(100, 300);
      await page.mouse.wheel(0, 400);
      await until(async () => !/Zestcoins/.test(await controlAt(100, 60)));
      // The wheel scrolls smoothly, and the header still folds.
      await until(async () => /1,250/.test(await controlAt(100, 30)));
    },
    {viewport: {width: 390, height: 500}},
  ));

test('home stays where it is when its window is taken up again', () =>
  visit(async ({page, sandbox}) => {
    await openAs(page, sandbox, 'amara');
    const tab = page.getByRole('button', {name: 'Recommended', exact: true});
    await tab.click();
    await page.mouse.move(195, 400);
    await page.mouse.wheel(0, -3000);
    const place = async () => (await tab.boundingBox())!.y;
    // The tab now lies below the window, so any scrolling towards it would show in its position.
    await until(async () => (await place()) > PHONE.height);
    const before = await place();
    // Without it, each page believes that it has the focus.
    const session = await page.context().newCDPSession(page);
    await session.send('Emulation.setFocusEmulationEnabled', {enabled: false});
    const hasFocus = () => page.evaluate(() => document.hasFocus());
    await (await page.context().newPage()).bringToFront();
    // The other page must really have taken the focus first; otherwise the return to this one
    // would prove nothing.
    await until(async () => !(await hasFocus()));
    await page.bringToFront();
    await until(hasFocus);
    // The click above had left the focus on the tab. Had the browser scrolled to it on return, its
    // position would differ.
    assert.equal(await place(), before);
    // Whoever moves by key is led there.
    await page.keyboard.press('Shift+Tab');
    await page.keyboard.press('Tab');
    await until(async () => (await place()) < PHONE.height);
  }));

/** As an impatient finger does; the page's own clock stands still between the taps, however slow the machine is. */
async function tapTwice(page: Page, control: Locator) {
  // Measured once, before the first tap. `mouse.click` then presses that point whatever lies there
  // by now, where a click on the locator would look for the control again.
  const {x, y, width, height} = (await control.boundingBox())!;
  const tap = () => page.mouse.click(x + width / 2, y + height / 2);
  // A moment that has gone by before the page hears of it would be refused.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 10_000));
  await tap();
  await page.clock.runFor(200);
  await tap();
  await page.clock.runFor(200);
  await page.clock.resume();
  // Lets the caller press the same point later, to show that what now lies there does answer a tap
  // of its own.
  return tap;
}

test('the second tap of a double tap answers nothing on the sheet or the page that the first has opened', () =>
  visit(async ({page, sandbox}) => {
    // Next month her goals are to be reviewed.
    const {world} = sandbox;
    // 32 days are longer than any month, so the date falls in a later month whatever day the test
    // runs.
    world.ahead = 32 * 24 * 60 * 60_000;
    // No goal is recommended like this one: there is something to save on every day.
    goalsOf({world, person: world.people.get('amara')!}).step = 9999;
    const saved: string[] = [];
    page.on('request', request => {
      if (request.method() === 'PUT' && request.url().endsWith('/goals')) saved.push(request.url());
    });
    // Has to come before `tapTwice`, which pauses this clock and runs it on by hand.
    await page.clock.install();
    await openAs(page, sandbox, 'amara');
    const next = page.getByRole('button', {name: 'Next', exact: true});
    // Waits until the sheet has risen.
    await next.hover();
    const tapAgain = await tapTwice(page, next);
    const save = page.getByRole('button', {name: 'Save'});
    await save.hover();
    // The second tap fell on the sheet that the first had opened, and nothing was saved. The tap
    // that follows at the same point does save, so the place itself was not dead.
    assert.deepEqual(saved, []);
    await tapAgain();
    await until(() => saved.length === 1);
    await save.waitFor({state: 'hidden'});

    await page.getByRole('tab', {name: 'Profile'}).click();
    const card = page.getByText('Health Declaration', {exact: true});
    await card.hover();
    const tapAnswer = await tapTwice(page, card);
    const unfit = page.getByRole('radio', {name: /^No, /});
    await unfit.hover();
    // The same check on a page: the second tap fell where "No" now stands and left "Yes" chosen,
    // while the later tap there does choose "No".
    assert.equal(await page.getByRole('radio', {name: /^Yes, I verify/}).isChecked(), true);
    await tapAnswer();
    await until(() => unfit.isChecked());
  }));
